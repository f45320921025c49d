import { PropertyType as A } from '../../../src/core/attributes/PropertyType';
import { levelTable } from '../../../src/modules/user/LevelVo';
import type { Feature } from '../feature';
import { isResident } from '../rules/residents';
import { settleResidents } from '../rules/settleResidents';
import { rowsOf } from '../tables';

/** A player of that level has raised as much in his systems as the level itself gives him. */
const LEVEL_OF_ONE_SHARE = 40;
const MOST_SHARES = 2;

/** The realm's own people raise nothing by themselves, and are as strong as players of their levels all the same. */
export const attributes: Feature['attributes'] = (player) => {
  if (!isResident(player)) return [];
  const { lv } = player.common;
  const { hp, minAttack, maxAttack, minDefense, maxDefense } = rowsOf(levelTable)[lv];
  const shares = Math.min(lv / LEVEL_OF_ONE_SHARE, MOST_SHARES);
  return Object.entries({
    [A.HP]: hp,
    [A.MIN_ATK]: minAttack,
    [A.MAX_ATK]: maxAttack,
    [A.MIN_DEF]: minDefense,
    [A.MAX_DEF]: maxDefense,
  }).map(([key, value]) => ({ key, value: Math.round(value * shares) }));
};

/** They grow with the realm's days. */
export const midnight = settleResidents;
