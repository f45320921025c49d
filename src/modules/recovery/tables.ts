import { i32, list, lists, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** What can be had back of something that was missed, for one band of levels: plainly, or as a VIP. */
export class ResourceVo extends record({
  id: i32,
  taskType: i32,
  par: str,
  name: str,
  level: i32,
  basisTypes: list(';'),
  basisParam: lists(';', ','),
  basisBack: str,
  basisBackParam: str,
  vipTypes: list(';'),
  vipParam: lists(';', ','),
  vipBack: str,
  vipBackParam: str,
}) {}

export const recoveryTables = { resources: inOrder('fuli_4', ResourceVo) };

/** The red dot of the daily window's tab. */
export const RECOVERY_DOT = 'Daily_3';
