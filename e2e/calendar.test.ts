// Client and realm have one calendar: what the page lists as open, the realm lets in, on each weekday and in every year.
import { expect, test } from 'vitest';
import { runningRounds } from '../realm/server/activities/schedule';
import { calendarOf, stampDates } from '../realm/server/rules/calendar';
import { runningSection } from '../realm/server/rules/schedules';
import { isOpen } from '../realm/server/rules/systems';
import { rowsOf } from '../realm/server/tables';
import { midnightOf } from '../src/core/helpers/days';
import { sharedTables } from '../src/core/tables/TabBaseModel';
import { HOUR } from '../src/core/timeUnits';
import { dailyTables } from '../src/modules/daily/tables';
import { breakLine } from './breakLine';
import { openRealm, playAs, veteran } from './playAs';

const realm = await openRealm();

/** Days that the server has been open for, one for each day of a week. */
const AGES = [1, 2, 7, 8, 31, 181, 366];

test('at any age of the server, client and realm agree on what is open', async () => {
  const { game } = realm;
  const playing = await playAs(realm, { ...veteran, notices: false });
  const { player, inRealm } = playing;
  const found: object[] = [];
  for (const [i, age] of AGES.entries()) {
    // Another hour each day, and no edge: the two clocks are some milliseconds apart.
    const moment = midnightOf(game.now(), 1) + (9 + 2 * i) * HOUR + HOUR / 4;
    game.clock.advance(moment - game.now());
    Object.assign(calendarOf(game), {
      serverOpenTime: midnightOf(game.now(), 1 - age),
      hefuTime: i % 2 ? midnightOf(game.now(), -3) : 0,
    });
    stampDates(inRealm);
    await breakLine(playing);
    const listed = await player.ask(({ daily, systemPrem, tabBase }) => ({
      events: Object.values(tabBase.tbMainActivityData).flatMap((row) => (row.isRunning ? row.id : [])),
      systems: Object.keys(tabBase.tbSysOpenData).filter((id) => systemPrem.isSatisfyTerm(Number(id))),
      activities: Object.values(daily.huodongVos).flatMap((row) => (row.refusal() ? [] : row.id)),
    }));
    const letIn = {
      events: Array.from(runningRounds(game).keys(), ({ id }) => id),
      systems: Object.keys(rowsOf(sharedTables.tbSysOpenData)).filter((id) => isOpen(inRealm, Number(id))),
      activities: Object.keys(rowsOf(dailyTables.huodongVos)).filter((id) => runningSection(game, id)),
    };
    expect({ age, ...listed }).toEqual({ age, ...letIn });
    found.push(letIn);
  }
  // Else nothing of it depends on the date.
  expect(new Set(found.map((one) => JSON.stringify(one))).size).toBe(AGES.length);
});
