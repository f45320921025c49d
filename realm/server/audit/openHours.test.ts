// What the client lists as open lets a player in, at any age of the server and on each weekday; what it lists as closed doesn't.
import { expect, test } from 'vitest';
import { CS817_ReciveRewardSchema } from '#proto/activity';
import { CS157_SwitchMapFreeSchema, CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { SC451_InterServiceLoginPrepareSchema } from '#proto/interservice';
import { CS715_StartYabiaoSchema } from '#proto/task';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { midnightOf } from '../../../src/core/helpers/days';
import { MINUTE } from '../../../src/core/timeUnits';
import type { HuodongTempVo } from '../../../src/modules/daily/HuodongTempVo';
import { dailyTables } from '../../../src/modules/daily/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { mainTask, story } from '../../content/tables/tasks/story';
import { mainRows, subRows } from '../activities/schedule';
import { escortOf } from '../game/yabiao/Escort';
import { calendarOf } from '../rules/calendar';
import { highestLevel } from '../rules/growth';
import { TIP_NOT_RUNNING } from '../rules/tips';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

/** Days that the server has been open for, one for each day of a week. */
const AGES = [1, 2, 7, 8, 31, 181, 366];
const [{ id: TOWN }] = maps;

const activities = Object.values(rowsOf(dailyTables.huodongVos));
const transfers = Object.entries(rowsOf(sceneTables.transferData));

/** Through the map's own entrance, by a transfer that leads there, or with a ticket for where the servers meet. */
function entersMap(hero: TestClient, mapId: string): boolean {
  const { common } = hero.player;
  if (hero.ask(CS160_InCopyMapSchema, { mapId }).last(SC451_InterServiceLoginPrepareSchema)) return true;
  for (const [id, { mapID }] of transfers)
    if (mapID === mapId && common.mapId !== mapId) hero.ask(CS157_SwitchMapFreeSchema, { id });
  const hasEntered = common.mapId === mapId;
  if (hasEntered) hero.ask(CS3_InitEyeShotSchema).command(`@teleport ${TOWN}`).ask(CS3_InitEyeShotSchema);
  return hasEntered;
}

function setsOut(hero: TestClient): boolean {
  const escort = escortOf(hero.ask(CS715_StartYabiaoSchema).player);
  const hasCart = !!escort.cart;
  escort.end();
  return hasCart;
}

/** Two may share a door: the siege has two schedules. Those without a map are windows, but for the escort. */
const doorOf = ({ id, mapID }: HuodongTempVo) => mapID || (id === ActivityIds.ESCORT ? id : '');

test('who comes when it is listed as open gets in, and nobody else does', () => {
  const realm = testRealm();
  const { game } = realm;
  const hero = realm.play({ lv: highestLevel() });
  const { player } = hero;
  hero.command(`@task ${mainTask(story.at(-1)!.title)}`).command('@guild 问剑阁');
  /** As his client has it. */
  const calendar = () => {
    const { serverOpenTime, hefuTime } = player.state;
    return { now: game.now(), serverOpenTime, hefuTime };
  };
  /** He is away meanwhile, or the realm would move him step by step. */
  const wait = (time: number) => {
    hero.logOut();
    realm.pass(time - game.now());
    hero.logIn();
  };
  const faults: string[] = [];
  const found = new Set<string>();
  const compare = (what: string, isListed: boolean, isLetIn: boolean) => {
    const fault = isListed ? 'listed, but closed' : 'open, but not listed';
    if (isListed !== isLetIn) faults.push(`${what} on ${new Date(game.now())}: ${fault}`);
  };

  for (const [i, age] of AGES.entries()) {
    const midnight = midnightOf(game.now(), 1);
    Object.assign(calendarOf(game), {
      serverOpenTime: midnightOf(midnight, 1 - age),
      hefuTime: i % 2 ? midnightOf(midnight, -3) : 0,
    });
    wait(midnight + MINUTE);
    for (const row of mainRows()) {
      const [sub] = subRows(row.id);
      const { tips } = hero.ask(CS817_ReciveRewardSchema, { id: row.id, index: sub?.id });
      if (sub) compare(row.id, row.runsAt(game.now(), calendar()), !tips.includes(TIP_NOT_RUNNING));
    }

    // A minute after each start and each end, of the last time that a day has it.
    const visits = activities.flatMap((activity) =>
      activity.timeRange
        .slice(-1)
        .flatMap((section) => [section.startAt(calendar()), section.endAt(calendar())])
        .map((edge) => ({ door: doorOf(activity), time: edge + MINUTE })),
    );
    const today = visits.filter(({ time }) => time > game.now() && time < midnightOf(game.now(), 1));
    for (const { door, time } of today.sort((a, b) => a.time - b.time)) {
      if (!door) continue;
      if (time > game.now()) wait(time);
      const behind = activities.filter((one) => doorOf(one) === door);
      const isListed = behind.some((one) => !one.refusal(player.common.lv, calendar()));
      compare(door, isListed, door === ActivityIds.ESCORT ? setsOut(hero) : entersMap(hero, door));
      found.add(`${door} ${isListed}`);
    }
  }
  expect(faults).toEqual([]);
  // Each door open, and closed.
  expect(found.size).toBe(2 * new Set(activities.map(doorOf).filter(Boolean)).size);
});
