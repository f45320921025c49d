import { midnightOf, mondayOf } from '../../../src/core/helpers/days';
import { groupBy } from '../../../src/core/helpers/groupBy';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbMainActivity } from '../../../src/core/tables/TbMainActivity';
import { HOUR } from '../../../src/core/timeUnits';
import { openActivityTables } from '../../../src/modules/openActivity/tables';
import type { TbSubActivity } from '../../../src/ui/activity/TbSubActivity';
import type { GameServer } from '../GameServer';
import { calendarOf } from '../rules/calendar';
import { rowsOf } from '../tables';

export const mainRow = (id: string): TbMainActivity | undefined =>
  rowsOf(sharedTables.tbMainActivityData)[id];
export const mainRows = () => Object.values(rowsOf(sharedTables.tbMainActivityData));

let subsByMain: Map<string, TbSubActivity[]> | undefined;

export function subRows(mainId: string): readonly TbSubActivity[] {
  subsByMain ??= groupBy(
    Object.values(rowsOf(openActivityTables.tbSubActivityData)).sort((a, b) => a.sort - b.sort),
    (row) => row.mainId,
  );
  return subsByMain.get(mainId) ?? [];
}

/** When the round of an event began that runs at a moment; nothing while none does. */
export function roundOf(game: GameServer, row: TbMainActivity, now = game.now()): number | undefined {
  const { start, end } = row.datesOn(calendarOf(game));
  if (row.disable || !(start <= now)) return undefined;
  if (row.cyclenumber > 0) {
    const thisWeek = midnightOf(mondayOf(now), row.cyclenumber - 1);
    const began = thisWeek <= now ? thisWeek : midnightOf(thisWeek, -7);
    return now < midnightOf(began, Math.ceil(row.endtime / 24)) ? began : undefined;
  }
  if (now >= end) return undefined;
  return row.isLoop ? row.roundAt(start, now).start : start;
}

interface Running {
  readonly key: string;
  readonly rounds: ReadonlyMap<TbMainActivity, number>;
}

const known = new WeakMap<GameServer, Running>();

/** The events that run, each with its round. Every kill asks, and they change only with the hour. */
export function runningRounds(game: GameServer): Running['rounds'] {
  const { serverOpenTime, hefuTime, today } = calendarOf(game);
  // The timer of midnight may be late. A round that began before it would take the place of one not yet paid.
  const now = Math.min(game.now(), midnightOf(today, 1) - 1);
  const key = `${serverOpenTime} ${hefuTime} ${Math.floor((now - serverOpenTime) / HOUR)}`;
  let running = known.get(game);
  if (running?.key !== key) {
    const rounds = new Map<TbMainActivity, number>();
    for (const row of mainRows()) {
      const round = roundOf(game, row, now);
      if (round !== undefined) rounds.set(row, round);
    }
    known.set(game, (running = { key, rounds }));
  }
  return running.rounds;
}
