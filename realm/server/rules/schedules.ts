import { SC1003_HuodongIconOpenOrCloseSchema } from '#proto/activity';
import { dailyTables } from '../../../src/modules/daily/tables';
import { refuse } from '../amounts';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { calendarOf } from './calendar';

/** The section of a timed activity that runs now, as the client judges it. */
export const runningSection = (game: GameServer, id: string) =>
  rowsOf(dailyTables.huodongVos)[id]?.sectionAt(now(game));

/** The same for a player who wants to take part; it tells him why not. */
export function demandSection(player: Player, id: string) {
  const activity = rowsOf(dailyTables.huodongVos)[id];
  const calendar = now(player.game);
  const refusal = activity.refusal(player.common.lv, calendar);
  return refusal ? refuse(player, ...refusal) : activity.sectionAt(calendar);
}

const now = (game: GameServer) => ({ ...calendarOf(game), now: game.now() });

/**
 * What is over for him before its time leaves his main screen until the section ends. To be told at `ready` too, for a
 * page that was cut off keeps what it has hidden.
 */
export function showButton(player: Player, id: string, isOver: boolean) {
  const section = runningSection(player.game, id);
  const isOpen = !isOver || !section;
  player.send(SC1003_HuodongIconOpenOrCloseSchema, { huodongId: id, isOpen });
  if (!isOpen) player.setAlarm(`button ${id}`, section.end, () => showButton(player, id, false));
}
