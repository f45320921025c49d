import { i8, str, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A setting of the player. */
export class SetVo extends record({
  id: u32,
  /** Page of the settings window, and group within it. */
  mainType: i8,
  subType: i8,
  /** The item or skill that it is about. */
  itemId: str,
  itemsSection: str,
  /** Holds while the player has chosen nothing. */
  defValue: str,
  /** Written by "restore defaults". */
  default: str,
  typeDescribe: str,
  funDescribe: str,
  /** 1: "restore defaults" leaves it alone. */
  forbidRecover: i8,
  condition: str,
  conditionParam: u32,
  /** Of sliders. */
  isInteger: i8,
  minValue: str,
  maxValue: str,
}) {}
