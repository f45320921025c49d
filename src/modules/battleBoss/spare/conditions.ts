// A boss's entry conditions apart from the level, which its page shows by itself.
import { Global } from '../../../core/Global';
import { requirement } from '../../../core/helpers/requirements';
import { Lang } from '../../../core/Lang';

const LEVEL = 'checkLv';
/** All others always pass. */
const TESTED = [
  LEVEL,
  'checkWingLv',
  'checkItem',
  'checkZhuanShengLv',
  'checkGoldIntoRule',
  'checkSuit',
  'checkMonthCard',
  'checkPrivilegesBoss',
];
const Text = {
  WING: 3131,
  SUIT: 3132,
  REBIRTH: 3133,
  GOLD: 3134,
  PRIVILEGE: 3189,
  MONTH_CARD: 3585,
  BOSS_CARD: 3741,
};

const texts: Record<string, ((value: string, showsHeld: boolean) => string) | undefined> = {
  checkWingLv: (value) => Lang.get(Text.WING, value),
  // The value is "id,count". For "7,3" with one held, the text is the name and "1/3" if
  // `showsHeld`, else the name and "*3".
  checkItem(value, showsHeld) {
    const { props } = Global.model;
    const [id, count] = value.split(',');
    const name = props.getPropVoByID(id)?.name ?? '';
    return showsHeld ? `${name} ${props.getPropCount(id)}/${count}` : `${name}*${count}`;
  },
  checkZhuanShengLv: (value) => Lang.get(Text.REBIRTH, value),
  checkGoldIntoRule: (value) => Lang.get(Text.GOLD, value),
  // The suit's id is the second part of the value: "3,12" looks up 12.
  checkSuit: (value) =>
    Lang.get(Text.SUIT, Global.model.props.getSuitvoById(value.split(',')[1])?.name ?? ''),
  CheckIsTequan: (value) =>
    (Global.model.tabBase.tbPrivilegeList[value]?.name ?? '') + Lang.get(Text.PRIVILEGE),
  checkMonthCard: () => Lang.get(Text.MONTH_CARD),
  checkPrivilegesBoss: () => Lang.get(Text.BOSS_CARD),
};

/**
 * `types` and `values` belong together by index, and a missing value counts as ''. A type outside
 * `TESTED` passes, as does the level while `isExceptLevel` holds. A tested type for which
 * `requirement` finds no function fails.
 */
export function canEnterExceptLevel(
  types: readonly string[],
  values: readonly string[],
  isExceptLevel = true,
): boolean {
  const isTested = (type: string) => TESTED.includes(type) && !(isExceptLevel && type === LEVEL);
  return types.every((type, i) => !isTested(type) || requirement(type)?.(values[i] ?? ''));
}

/**
 * Types without a text yield an empty array, which `flatMap` drops, so no stray commas arise:
 * "checkLv" and "checkItem" give the item's text alone. `isPersonalBoss` decides whether that text
 * shows the number held.
 */
export function getLimitStrExceptLevel(
  types: readonly string[],
  values: readonly string[],
  isPersonalBoss = false,
): string {
  return types.flatMap((type, i) => texts[type]?.(values[i] ?? '', isPersonalBoss) ?? []).join(',');
}
