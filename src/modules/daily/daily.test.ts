/*
 * Checks the schedules of timed activities and the state and order of daily tasks, on rows built
 * in the tests instead of the game's tables. Time stands still at what `setClock` last gave, and
 * the getters work out their answers anew from it, so one row can be asked at several moments. The
 * user data and the set of closed activities are shared objects that the models refer to; they are
 * put back before each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Row } from '../../core/tables/record';
import { giveModels, tableOf } from '../../core/testModels';
import { DailyModel } from './DailyModel';
import { HuodongTempVo } from './HuodongTempVo';
import { BuyStatus } from './HuoyueduTaskViewVo';
import { ScheduleKind } from './LimitActivityVo';
import { HuoYueDuTaskMainEnum as Main, HuoyueduTaskVo } from './tables';

vi.mock('../../ui/hongdian/HongdianManager', () => ({}));

const { NONE, ACCEPTED, COMPLETED } = TaskStatusEnum;

/** In January 2030, whose first day is a Tuesday. */
const at = (day: number, hour = 0, minute = 0) => new Date(2030, 0, day, hour, minute).getTime();
/**
 * Replaces the getter, so a later call simply moves the clock.
 */
const setClock = (time: number) => vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(time);
const userData = { serverOpenTime: at(1), hefuTime: 0 };

const serverCloseStatus = new Set<string>();

beforeEach(() => {
  serverCloseStatus.clear();
  userData.hefuTime = 0;
  // At level 50 the player falls short of the 60 that `late` asks for; task 5 below names that
  // activity.
  giveModels({
    user: { lv: 50, userData },
    daily: { huodongVos: { late: { openLv: '60' } }, serverCloseStatus },
  });
  // `nextOpenTime` splits this at ";" and skips the first word, which gives "01月02日".
  vi.spyOn(Lang, 'get').mockReturnValue('年;月;日');
});
afterEach(() => vi.restoreAllMocks());

describe('a timed activity', () => {
  // The icon is needed because `showBtn` is false without one; `more` comes last and may override
  // any field.
  const activity = (openType: number, sections: string[], more: Row<typeof HuodongTempVo> = {}) =>
    tableOf(HuodongTempVo, 'id', [{ id: 'hd', openType, sections, preIconUrl: 'icon', ...more }]).hd;

  test('has its button before it opens, both up to the very end, and again the next day', () => {
    const row = activity(ScheduleKind.DAILY, ['10:00-11:00', '20:00-21:00'], { preview: 10 });
    // The order counts: `showBtn` writes `closeTime`, or -1 without a section, and `isOpen` writes
    // it again only when open. `closeTime` is therefore read last.
    const seen = (time: number) => (setClock(time), [row.showBtn, row.isOpen, row.status, row.closeTime]);
    expect(seen(at(1, 19, 49))).toEqual([false, false, 2, -1]);
    // The lead of 10 minutes puts the button at 19:50, while `isOpen` knows no lead and still says
    // no.
    expect(seen(at(1, 19, 50))).toEqual([true, false, 2, at(1, 21)]);
    expect(seen(at(1, 21))).toEqual([true, true, 1, at(1, 21)]);
    expect(seen(at(1, 21, 30))).toEqual([false, false, 3, -1]);
    // Both sections of the day are past, so the first is taken and moved on by one day.
    expect([row.nextOpenTime, row.nextOpenTimeStamp]).toEqual(['01月02日 10:00-11:00', at(2, 10)]);
    expect(seen(at(2, 10, 30))).toEqual([true, true, 1, at(2, 11)]);
    // At 10:30 the two differ: the text goes by the end and names the section that runs, the stamp
    // goes by the start and gives 20:00.
    expect([row.nextOpenSection, row.nextOpenTimeStamp]).toEqual([' 10:00-11:00', at(2, 20)]);
    expect([at(2, 10, 30), at(2, 21, 30)].map((time) => (setClock(time), row.nextStart))).toEqual([
      '20:00开启',
      '明日10:00开启',
    ]);
  });

  test('whose boss has fallen is no longer running, and comes again with its next section', () => {
    const row = activity(ScheduleKind.DAILY, ['10:00-11:00', '20:00-21:00']);
    serverCloseStatus.add('hd');
    const seen = [10, 12, 20].map((hour) => (setClock(at(1, hour, 5)), [row.status, row.isOverEarly]));
    // At 10:05 the start at 20:00 is still to come, hence 2. At 12:05 nothing runs, so the closed
    // id has no effect. At 20:05 no start is left, hence 3.
    expect(seen).toEqual([
      [2, true],
      [2, false],
      [3, true],
    ]);
  });

  test('that the player has had for the day comes again tomorrow, whether a section runs or not', () => {
    const row = activity(ScheduleKind.DAILY, ['10:00-11:00', '20:00-21:00']);
    contributions.activityRules = { hd: { left: () => 0 } };
    const seen = [9, 10, 12].map((hour) => (setClock(at(1, hour, 5)), [row.status, row.nextStart]));
    // Restoring mocks doesn't reach this plain object. It is emptied before the expectation, so
    // that a failure can't leave the rule to later tests.
    contributions.activityRules = {};
    expect(seen).toEqual([9, 10, 12].map(() => [3, '明日10:00开启']));
  });

  test('of a weekday comes again on a page that stays open', () => {
    const row = activity(ScheduleKind.WEEKLY, ['6,20:00-6,21:00']);
    setClock(at(1));
    // The week of Tuesday the 1st began on Monday, December 31; its sixth day is January 5.
    expect(row.nextOpenTimeStamp).toBe(at(5, 20));
    setClock(at(6));
    // Sunday the 6th still belongs to that week, whose Saturday is past: 7 days more give the
    // 12th, 6 days from now.
    expect([row.nextOpenTimeStamp, row.nextOpenTime]).toEqual([at(12, 20), '01月12日 20:00-21:00']);
    expect(row.nextStart).toBe('6天后20:00开启');
    setClock(at(12, 20, 30));
    expect(row.isOpen).toBe(true);
  });

  test('across midnight never opens, nor shows its button', () => {
    // At 22:52 the lead of 10 minutes already reaches the start at 23:00, and the end at 22:55
    // isn't past. Only the check that the start isn't after the end keeps the button away.
    const row = activity(ScheduleKind.DAILY, ['23:00-22:55'], { preview: 10 });
    setClock(at(1, 22, 52));
    expect([row.isOpen, row.showBtn]).toEqual([false, false]);
  });

  test('of the server’s first days ends for good', () => {
    const row = activity(ScheduleKind.SERVER_DAY, ['1,10:00-3,22:00']);
    setClock(at(2));
    expect([row.isOpen, row.closeTime]).toEqual([true, at(3, 22)]);
    setClock(at(3, 23));
    // Day 3 is still within the last section's `endDay`, so the activity exists, but this kind has
    // no period after which it would come again.
    expect([row.checkOpenServerTime(), row.nextOpenTime, row.nextOpenTimeStamp]).toEqual([true, '', 0]);
    setClock(at(4, 1));
    expect(row.checkOpenServerTime()).toBe(false);
  });

  // The limit day itself doesn't count yet: day 3 is not above 3, day 4 is. After a merge on the
  // 10th, the 11th is day 2 and is held against `hefuDay`; counted from the opening it would be
  // day 11 and pass. Of the dates, the first is included and the last is not.
  test.each<[string, Row<typeof HuodongTempVo>, number, number, boolean]>([
    ['on its limit day', { activeDay: 3 }, 0, at(3, 12), false],
    ['after it', { activeDay: 3 }, 0, at(4, 12), true],
    ['by the days since a merge', { activeDay: 3, hefuDay: 2 }, at(10), at(11, 12), false],
    [
      'within its dates, whatever the day',
      { activeDay: 99, activeTime: [at(2), at(5)] },
      0,
      at(4, 23, 59),
      true,
    ],
    ['from its last date on', { activeTime: [at(2), at(5)] }, 0, at(5), false],
  ])('exists or not: %s', (_name, more, hefuTime, now, exists) => {
    userData.hefuTime = hefuTime;
    setClock(now);
    expect(activity(ScheduleKind.DAILY, ['10:00-11:00'], more).checkOpenServerTime()).toBe(exists);
  });
});

describe('the daily tasks', () => {
  function modelWith(rows: Row<typeof HuoyueduTaskVo>[]) {
    // An own property hides the table getter of the class. A new model, not the shared one, is
    // needed because the tasks are built only once, from the rows of the first call.
    return Object.defineProperty(new DailyModel(), 'huoyueduTaskVos', {
      value: tableOf(HuoyueduTaskVo, 'id', rows),
    });
  }

  test('are sorted by what can be done, and tell the day’s bounties', () => {
    const bounties = vi.fn();
    contributions.dailyCounts = { 3: bounties };
    const daily = modelWith([
      { id: 1, sort: 1, taskType: 3 },
      { id: 2, sort: 2, conditions: 'checkLv', condition_params: '60' },
      { id: 3, sort: 3 },
      { id: 4, sort: 0 },
      { id: 5, sort: 5, condition_params: 'late' },
    ]);
    const news = [ACCEPTED, ACCEPTED, COMPLETED, COMPLETED, ACCEPTED].map((status, i) => ({
      id: i + 1,
      status,
      completedCount: 7,
    }));
    daily.initTaskDatas(news, new Map(), new Map());
    // Rewards to claim come first with 3 + 0, then 102 and 105 for the two that aren't open, and
    // 1001 for the accepted one. Tasks 2 and 5 stay NONE although the news calls them accepted.
    expect(daily.taskDatas.map(({ id, status }) => [id, status])).toEqual([
      [3, COMPLETED],
      [2, NONE],
      [5, NONE],
      [1, ACCEPTED],
    ]);
    // Only task 1 has the type that is listened for. Task 4 was left out for its `sort` of 0, so
    // its 7 is not kept.
    expect([bounties.mock.calls, daily.getTaskCount(4)]).toEqual([[[7]], 0]);
  });

  test.each([
    [Main.PERSIONBOSS, 2, 0, BuyStatus.LEFT, [2]],
    [Main.PERSIONBOSS, 0, 5, BuyStatus.NOTHING, [0]],
    [Main.MATERIALCOPY, 0, 4, BuyStatus.CAN_BUY, [4]],
    [Main.MATERIALCOPY, 0, 0, BuyStatus.NEEDS_NOBILITY, [3, 5]],
    [Main.ARENA, 0, 0, BuyStatus.NOTHING, [0]],
  ])('of main type %i with %i left and %i to buy', (taskMainType, left, buyable, buyStatus, countInfo) => {
    // The lowest level that adds anything is 5, where `a` and `c` bring 1 + 2 = 3; the 9 of `b`
    // need level 7 and are left out. `d` has no entry and adds 0, so the arena has nothing to
    // offer.
    const steps: Record<string, number[]> = { a: [1, 5], b: [9, 7], c: [2, 5] };
    const copyWithNoble = { 4: 'a', 5: 'b', 6: 'c', 9: 'd' };
    giveModels({
      noble: { copyWithNoble, getGuiziAddInfoByType: (column: string) => steps[column] ?? [0, 1] },
    });
    const daily = modelWith([{ id: 1, sort: 1, taskMainType }]);
    const news = [{ id: 1, status: ACCEPTED, completedCount: 2 }];
    // The task needs its entry even when the count is 0: without one `setCounts` isn't called and
    // the status stays LEFT.
    daily.initTaskDatas(news, new Map([[1, left]]), new Map([[1, buyable]]));
    expect(daily.taskDatas[0]).toMatchObject({ buyStatus, countInfo, count: 2 });
  });
});
