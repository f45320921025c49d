import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { worldBonus, worldLevelTables } from '../../../src/modules/buff/tables';
import { ID_WORLDLEVEL } from '../../../src/modules/buff/terms';
import { setAmounts } from '../amounts';
import type { Player } from '../Player';
import { serverDay } from '../rules/calendar';
import { leadersLevel } from '../rules/settleResidents';
import { isOpen } from '../rules/systems';
import { rowsOf } from '../tables';

/** So many levels behind the first of the realm's own people one lags behind the world. */
const HEADROOM = 90;

const worldLv = ({ game }: Player) => leadersLevel(serverDay(game)) - HEADROOM;

export const enter = (player: Player) => setAmounts(player, { worldLv: worldLv(player) });
export const newDay = enter;

/** Who lags behind gains more experience. */
export function boosts(player: Player) {
  if (!isOpen(player, ID_WORLDLEVEL)) return [];
  const bonus = worldBonus(rowsOf(worldLevelTables.worldLvVos), worldLv(player) - player.common.lv);
  return [{ key: PropertyType.EXP_RATE, value: bonus / 10_000 }];
}
