import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { worldBonus, worldLevelTables } from '../../../src/modules/buff/tables';
import { ID_WORLDLEVEL } from '../../../src/modules/buff/terms';
import { setAmounts } from '../amounts';
import type { Player } from '../Player';
import { serverDay } from '../rules/calendar';
import { highestLevel } from '../rules/growth';
import { isOpen } from '../rules/systems';
import { rowsOf } from '../tables';

/** The world's level on the first day, and what each further day adds. */
const FIRST_LEVEL = 40;
const DAILY_RISE = 3;

const worldLv = ({ game }: Player) =>
  Math.min(FIRST_LEVEL + DAILY_RISE * (serverDay(game) - 1), highestLevel());

export const enter = (player: Player) => setAmounts(player, { worldLv: worldLv(player) });
export const newDay = enter;

/** Who lags behind gains more experience. */
export function boosts(player: Player) {
  if (!isOpen(player, ID_WORLDLEVEL)) return [];
  const bonus = worldBonus(rowsOf(worldLevelTables.worldLvVos), worldLv(player) - player.common.lv);
  return [{ key: PropertyType.EXP_RATE, value: bonus / 10_000 }];
}
