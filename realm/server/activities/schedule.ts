import { midnightOf } from '../../../src/core/helpers/days';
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

interface Running {
  readonly key: string;
  readonly rounds: ReadonlyMap<TbMainActivity, number>;
}

const known = new WeakMap<GameServer, Running>();

/** The events that run, each with its round. Every kill asks, and they change only with the hour. */
export function runningRounds(game: GameServer): Running['rounds'] {
  const calendar = calendarOf(game);
  const { serverOpenTime, hefuTime, today } = calendar;
  // The timer of midnight may be late. A round that began before it would take the place of one not yet paid.
  const now = Math.min(game.now(), midnightOf(today, 1) - 1);
  const key = `${serverOpenTime} ${hefuTime} ${Math.floor((now - serverOpenTime) / HOUR)}`;
  let running = known.get(game);
  if (running?.key !== key) {
    const rounds = new Map<TbMainActivity, number>();
    for (const row of mainRows()) {
      if (row.runsAt(now, calendar)) rounds.set(row, row.round(now, calendar).from);
    }
    known.set(game, (running = { key, rounds }));
  }
  return running.rounds;
}
