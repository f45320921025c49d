import { SC2301_GuideIdPushSchema } from '#proto/common';
import { adviceTables } from '../../../src/modules/gameAction/tables';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { rowsOf } from '../tables';

/** The place of the last row whose level he has reached, from 1; 0 for none. */
const adviceAt = (lv: number) =>
  rowsOf(adviceTables.StrategyGuideData).findLastIndex(({ index }) => Number(index) <= lv) + 1;

export function ready(player: Player) {
  const id = adviceAt(player.common.lv);
  if (id) player.send(SC2301_GuideIdPushSchema, { id });
}

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'level' && adviceAt(deed.lv) !== adviceAt(deed.from)) ready(player);
}
