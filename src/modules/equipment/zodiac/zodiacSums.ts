import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { PropertyType } from '../../../core/attributes/PropertyType';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import type { Outfit } from '../../bag/Outfit';

const { MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP } = PropertyType;

/** What the worn signs and their active suits give together. */
export function zodiacSums(outfit: Outfit) {
  const model = AttributeModel.instance;
  // In this order, the first three lines are attack, defence and health.
  const sum = [MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP].map((key): { key: string; value: number } => ({
    key,
    value: 0,
  }));
  model.calcProperty(sum, outfit.within(EquipPosEnum.SX_SHU, EquipPosEnum.SX_ZHU).propertys);
  const [attack, defense, hp] = model.mergeMaxMinPropertys(sum).map(({ value }) => returnStr(value));
  return { attack, defense, hp, power: model.getPowerByAttarr(sum) };
}

/** A fraction is a rate. */
function returnStr(value: number | string): string {
  const isRate = typeof value === 'number' && value > 0 && value < 1;
  return isRate ? `${NumberUtils.cut(value * 100, 2)}%` : String(value);
}
