/*
 * Plays bounties, recycling, courses, trials and targets through test clients in a realm of their
 * own. Requests go in as client messages, while deeds such as kills are reported straight to the
 * game; commands set the level or the story task, and `pass` moves the clock. The checks read the
 * last reply, the tips, the red dots and the goods in hand, so the order of the requests within a
 * test matters.
 */
import { describe, expect, test } from 'vitest';
import { CS326_BuyGoodsSchema } from '#proto/item';
import {
  CS728_BountyTaskShowSchema,
  CS729_BountyTaskAcceptSchema,
  CS730_BountyTaskSubmitSchema,
  CS742_RecycleTaskAcceptSchema,
  CS743_RecycleTaskSubmitSchema,
  CS751_LilianTaskShowSchema,
  CS752_LilianTaskRewardSchema,
  CS770_CourseTaskShowSchema,
  CS771_CourseTaskRewardSchema,
  CS772_CourseCompleteSchema,
  CS780_TargetSystemShowSchema,
  CS781_TargetSystemRewardSchema,
  SC728_BountyTaskShowSchema,
  SC741_RecycleTaskShowSchema,
  SC751_LilianTaskShowSchema,
  SC770_CourseTaskShowSchema,
  SC772_CourseCompleteSchema,
  SC780_TargetSystemShowSchema,
  TaskStatusEnum,
} from '#proto/task';
import { TIP_NONE_LEFT_TODAY } from '../../../src/core/commonWords';
import { DAY } from '../../../src/core/timeUnits';
import { bountyTables } from '../../../src/modules/bountyTask/tables';
import { mainTask } from '../../content/tables/tasks/story';
import { trialsOf } from '../../content/tables/tasks/trials';
import { type Deed, did } from '../rules/deeds';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;
const TIP_LEVEL = 18;

/**
 * Each deed gets a turn of its own, so ten kills are ten separate reports and not one with a
 * count.
 */
function does(hero: TestClient, deed: Deed, times = 1) {
  for (let i = 0; i < times; i++) hero.player.game.turn.run(() => did(hero.player, deed));
}
const kills = (hero: TestClient, times: number, monsterId = '20001') =>
  does(hero, { kind: 'kill', monsterId, mapId: '1002' }, times);

describe('bounties', () => {
  const take = (hero: TestClient, taskId: string) => hero.ask(CS729_BountyTaskAcceptSchema, { taskId });
  // Asks anew each time, so it shows the present state and not an older message.
  const board = (hero: TestClient) => hero.ask(CS728_BountyTaskShowSchema).last(SC728_BountyTaskShowSchema);
  function hunt(hero: TestClient, id: string) {
    // Prey and number come from the bounty's own row, so the hunt fits whatever the table demands.
    const [prey, count] = rowsOf(bountyTables.bountyIdTask)[id].conditionpars;
    kills(hero, Number(count), prey);
  }

  test('are of the player’s own band, one at a time, and pay once', () => {
    const realm = testRealm();
    expect(take(realm.play({ lv: 19 }), 'TD101').tips).toEqual([TIP_LEVEL]);
    const hero = realm.play({ lv: 20 });
    // The band has an upper end, too: at level 20 TD001 is no longer given.
    expect(board(take(hero, 'TD001'))?.taskData).toBeUndefined();
    // The second request changes nothing while TD101 runs, as the board shows below.
    take(take(hero, 'TD101'), 'TD102');
    // Neither the wrong prey nor an early hand-in moves the bounty: it stays on the board with a
    // count of 0.
    kills(hero, 30, 'another');
    expect(board(hero.ask(CS730_BountyTaskSubmitSchema))?.taskData).toMatchObject({
      id: 'TD101',
      completedCount: 0,
    });
    hunt(hero, 'TD101');
    expect(hero.redDots).toMatchObject({ BountyTask_0: 1 });
    // The second hand-in finds nothing to pay, hence one bounty counted and one piece of goods.
    hero.ask(CS730_BountyTaskSubmitSchema).ask(CS730_BountyTaskSubmitSchema);
    expect([board(hero)?.count, hero.count('I0200002')]).toEqual([1, 1]);
  });

  test('may be given up for a better paid one of a higher level, unless they are done', () => {
    const hero = testRealm().play({ lv: 20 });
    // Returns what the board holds after the request, which is the old bounty if the new one was
    // refused.
    const taken = (id: string) => board(take(hero, id))?.taskData?.id;
    taken('TD101');
    hero.command('@level 30');
    // TD102 is no step up from TD101 and is refused, TD111 replaces it, and TD112 is again no step
    // up from TD111.
    expect([taken('TD102'), taken('TD111'), taken('TD112')]).toEqual(['TD101', 'TD111', 'TD111']);
    hunt(hero, 'TD111');
    hero.command('@level 45');
    // Level 45 would allow TD121, but the finished TD111 must be handed in first.
    expect(taken('TD121')).toBe('TD111');
  });

  test('run out for the day, and come back at midnight', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 30 });
    // Three rounds use up the day's allowance, so the fourth request only brings the tip. One deed
    // with a count of 2 completes a round.
    for (let i = 0; i < 3; i++) {
      hero.ask(CS742_RecycleTaskAcceptSchema, { taskId: 'HS001' });
      does(hero, { kind: 'recycle', count: 2 });
      hero.ask(CS743_RecycleTaskSubmitSchema);
    }
    expect(hero.ask(CS742_RecycleTaskAcceptSchema, { taskId: 'HS001' }).tips).toEqual([TIP_NONE_LEFT_TODAY]);
    realm.pass(DAY);
    // Read without asking: the realm has to send the new count by itself when the day turns.
    expect(hero.last(SC741_RecycleTaskShowSchema)?.count).toBe(0);
  });
});

test('a course opens round by round, and its points lead to the next', () => {
  const hero = testRealm().play({ lv: 8 });
  const course = () => hero.ask(CS770_CourseTaskShowSchema).last(SC770_CourseTaskShowSchema)!;
  // One task of the first round is already fulfilled at level 8, the other two still wait for
  // deeds.
  expect(course().taskList.map(({ status }) => status)).toEqual([COMPLETED, ACCEPTED, ACCEPTED]);
  hero
    .ask(CS771_CourseTaskRewardSchema, { taskId: 'LC101' })
    .ask(CS771_CourseTaskRewardSchema, { taskId: 'LC101' });
  // Too few points bring no completion message, and the 20 points gathered so far survive the
  // refusal.
  expect(hero.ask(CS772_CourseCompleteSchema).last(SC772_CourseCompleteSchema)).toBeUndefined();
  expect(course().progress).toBe(20);

  // The level and the story task open the later rounds of the same course, whose tasks yield the
  // missing points.
  hero.command('@level 12').command(`@task ${mainTask('更进一步')}`);
  kills(hero, 10);
  for (const { id } of course().taskList) hero.ask(CS771_CourseTaskRewardSchema, { taskId: id });
  // Taken after the last task reward, so that the rise below comes from the completion itself.
  const power = hero.state.power;
  expect(hero.ask(CS772_CourseCompleteSchema).last(SC772_CourseCompleteSchema)?.courseId).toBe(1);
  // The next course begins at 0 points with its own three tasks already listed.
  expect(course()).toMatchObject({ courseId: 1, progress: 0, taskList: [{ id: 'LC201' }, {}, {}] });
  expect(hero.state.power).toBeGreaterThan(power);
});

test('trials raise the VIP level, and the next ones wait for the player’s level', () => {
  const hero = testRealm().play({ lv: 15, gold: 200 });
  // What he has bought before counts, what he has slain doesn't.
  hero.ask(CS326_BuyGoodsSchema, { id: 'SHOP_I0300003', count: 1 });
  kills(hero, 1);
  hero.command(`@task ${mainTask('更进一步')}`).ask(CS751_LilianTaskShowSchema);
  kills(hero, 19);
  expect(hero.redDots.VipLiLian_0).toBe(4);
  kills(hero, 1);
  expect(hero.redDots.VipLiLian_0).toBe(4);
  for (const taskId of trialsOf(1)) hero.ask(CS752_LilianTaskRewardSchema, { taskId });
  const reply = hero.last(SC751_LilianTaskShowSchema)!;
  // Handing in the whole first set gives VIP level 1, and a list of four remains.
  expect([reply.vipLv, reply.vipExp, reply.taskList.length]).toEqual([1, 100, 4]);
  // The command alone brings the longer list: four more trials had waited for level 20.
  expect(hero.command('@level 20').last(SC751_LilianTaskShowSchema)?.taskList).toHaveLength(8);
});

test('targets open with their day', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 122 });
  const statusOf = (id: string) =>
    hero
      .ask(CS780_TargetSystemShowSchema)
      .last(SC780_TargetSystemShowSchema)
      ?.taskList.find((task) => task.id === id)?.status;
  // A target of the second day isn't in the list at all on the first, hence `undefined` and not
  // some status.
  expect([statusOf('105'), statusOf('205')]).toEqual([COMPLETED, undefined]);
  const gold = hero.state.gold;
  // 105 is asked for twice and 205 before its day; together they bring just 20 gold.
  for (const taskId of [105, 105, 205]) hero.ask(CS781_TargetSystemRewardSchema, { taskId });
  expect(hero.state.gold - gold).toBe(20);
  realm.pass(DAY);
  // A paid target stays listed as `SUBMIT`. 205 needs no further deed: it is complete as soon as
  // its day opens it.
  expect([statusOf('105'), statusOf('205')]).toEqual([SUBMIT, COMPLETED]);
  const { taskList } = hero
    .ask(CS781_TargetSystemRewardSchema, { taskId: 205 })
    .last(SC780_TargetSystemShowSchema)!;
  expect(taskList.find(({ id }) => id === '205')?.status).toBe(SUBMIT);

  // Nobody is given the old ones any more; who had one may reach it.
  expect(statusOf('101')).toBeUndefined();
  // Put straight into the kept list, since the realm wouldn't hand it out. The level command
  // afterwards makes it count.
  hero.player.keep('targets', (): unknown[] => []).push({ id: '101', status: ACCEPTED, completedCount: 0 });
  hero.command('@level 114');
  expect(statusOf('101')).toBe(COMPLETED);
  // So may who has one of a day to come: he was in an older realm.
  hero.player.keep('targets', (): unknown[] => []).push({ id: '305', status: ACCEPTED, completedCount: 0 });
  hero.command('@level 146');
  expect(statusOf('305')).toBe(COMPLETED);
});
