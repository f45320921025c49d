// What client and realm must agree on.
import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { type Amount, type Items, readItemPair } from '../../core/helpers/goods';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { ACTIVATION_PHASE, type WingBaseVo, type WingDanYaoVo, type WingEquioVo } from './tables';

/** Its windows. */
export const WING = 'Wing';
export const OTHERWING = 'Wing_other';

const { ATTRIBUTEALL, RHURT_RATIO } = PropertyType;

/** The number of a grade's look, which is also the name of its model. */
export const lookOfGrade = (grade: number) => 600_000 + grade;

export const valueOf = (key: string, list: readonly Attribute[]) =>
  list.find((one) => one.key === key)?.value ?? 0;

/** One entry for each key. */
export function summed(list: readonly Attribute[]): Attribute[] {
  const sum: Attribute[] = [];
  AttributeModel.instance.calcProperty(sum, list);
  return sum;
}

export function pillAttributes(pill: WingDanYaoVo | undefined, count: number): Attribute[] {
  if (!pill || count <= 0) return [];
  return [...pill.propertys, ...pill.addOthertys].map(({ key, value }) => ({ key, value: value * count }));
}

/** The pills' attributes, and what their bonus on all attributes adds to the level's own. */
export function pillBonus(level: WingBaseVo, ofPills: readonly Attribute[]): Attribute[] {
  const share = valueOf(ATTRIBUTEALL, summed(ofPills));
  const added = level.propertys.map(({ key, value }) => ({
    key,
    value: key === RHURT_RATIO || key === ATTRIBUTEALL ? value * share : NumberUtils.cut(value * share),
  }));
  return summed(share > 0 ? [...ofPills, ...added] : ofPills);
}

export interface SlotStep {
  /** That the wing must have. */
  readonly grade: number;
  readonly cost: readonly [coins: Amount, material: Items];
  readonly pieceId: string;
}

/** Whether a slot takes a spare piece as it is. One of the first phase is the material of its activation until then. */
export const takesPiece = (phase: number, isActive: boolean) => isActive || phase > ACTIVATION_PHASE;

export const allowsStep = (wingGrade: number, { grade }: SlotStep) => wingGrade >= grade;

/** The raise of a worn piece of that phase, or without one the slot's activation. Nothing at the last phase. */
export function slotStep(
  rows: Record<string, WingEquioVo | undefined>,
  slot: number,
  phase?: number,
): SlotStep | undefined {
  const row = rows[`${slot}_${phase ?? ACTIVATION_PHASE}`];
  if (!row?.conditionPars.length) return undefined;
  const column = phase === undefined ? 1 : 0;
  const [coins, material] = row.propertyValues.slice(2 * column);
  return {
    grade: Number(row.conditionPars[column]),
    cost: [{ of: 'bindMoney', count: Number(coins) }, readItemPair(material)],
    pieceId: column ? row.currentequipid : row.nextequipid,
  };
}
