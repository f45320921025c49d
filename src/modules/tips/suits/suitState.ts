import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { PropertyType as P } from '../../../core/attributes/PropertyType';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { SuitVo } from '../../../core/tables/SuitVo';

export const MOST_BONUSES = 4;

/** The tooltip tells of these alone: amounts and ranges by their texts, and rates. */
const amounts: Record<string, number | undefined> = { [P.HP]: 11, [P.MIN_ATK]: 13, [P.MIN_DEF]: 14 };
const rates: readonly string[] = [P.HP_RATIO, P.ATK_RATIO, P.DEF_RATIO, P.HURT_RATIO, P.RHURT_RATIO, P.PKDEL];

export interface SuitState {
  readonly name: string;
  readonly worn: number;
  readonly needed: number;
  readonly isActive: boolean;
  readonly bonuses: readonly [name: string, value: string][];
}

/** How far the player has come with a suit; or the one whom he looks at. */
export function suitState(suit: SuitVo, isOther: boolean): SuitState {
  const { name, count: needed } = suit;
  // By the rule that gives the attributes.
  const isActive = Global.model.props.getOutfit(isOther).isActive(suit.id);
  return {
    name,
    needed,
    isActive,
    worn: isActive ? needed : wornCount(suit, isOther),
    bonuses: bonusesOf(suit),
  };
}

/** Two members of one kind, such as rings, take its two slots in turn. */
function wornCount({ equipIds, canCheckHigh }: SuitVo, isOther: boolean): number {
  const { props } = Global.model;
  const taken: number[] = [];
  return equipIds.filter((id) => {
    const [first, second] = props.getEquipVoById(id)?.poss ?? [];
    const slot = taken.includes(first) ? second : first;
    taken.push(slot);
    return props.isWearInPos(id, [slot], canCheckHigh, isOther);
  }).length;
}

function bonusesOf({ propertys }: SuitVo): [string, string][] {
  const model = AttributeModel.instance;
  return model
    .mergeMaxMinPropertys(propertys)
    .flatMap(({ key, value }): [string, string][] => {
      const textId = amounts[key];
      if (textId) return [[Lang.get(textId), String(value)]];
      return rates.includes(key) ? [[model.getAttName(key), model.getAttValueByType(key, value)]] : [];
    })
    .slice(0, MOST_BONUSES);
}
