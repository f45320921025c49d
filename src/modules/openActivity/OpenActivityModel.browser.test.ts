/*
 * Pins down three rules of the timed events: how replies merge into a panel's state, how rankings
 * are ordered, and when a red dot is announced. The tables are made by hand, with rows given only
 * the fields that a rule reads.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC816_OpenPanelSchema } from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Row } from '../../core/tables/record';
import { TbMainActivity } from '../../core/tables/TbMainActivity';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { ActivityPanelVo } from '../../ui/activity/ActivityPanelVo';
import { TbSubActivity } from '../../ui/activity/TbSubActivity';
import { OpenActivityModel } from './OpenActivityModel';
import { SIEGE_LIST_TYPE } from './terms';
import { DAILY_SPECIAL } from './terms';

test('a reply changes only the rewards that it names; before the first, no status is taken', () => {
  const subs = ['a', 'b', 'c'].map((id, sort) => Object.assign(new TbSubActivity(), { id, sort }));
  const panel = new ActivityPanelVo('main', subs);
  // No reply has come yet, so this 2 is dropped: `b` still stands at 0 in the end.
  panel.updateSubActivity('b', 2);
  panel.update(create(SC816_OpenPanelSchema, { activityInfo: [{ id: 'a', rewardStatus: 2 }] }));
  const activityInfo = [{ id: 'c', rewardStatus: 1 }, { id: 'unknown' }];
  panel.update(create(SC816_OpenPanelSchema, { subId: 'c,b', activityInfo }));
  panel.sortSubActivity();
  // Status 1 goes ahead of 0, and 2 goes last, against the rows' own order a, b, c. The second
  // reply does not name `a`, which keeps its 2.
  expect(panel.subActivityInfo.map(({ subid, status }) => subid + status)).toEqual(['c1', 'b0', 'a2']);
  expect(panel.serverActivityInfo?.map(({ subid }) => subid)).toEqual(['b', 'c', 'unknown']);
});

test('rankings list the special, what runs, the siege, and what has ended; a pair stays together', () => {
  const rows: Row<typeof TbMainActivity>[] = [
    { id: 'ended', titleName: 'pair', endtime: 1 },
    { id: 'itsSister', titleName: 'pair' },
    { id: 'third', titleName: 'pair' },
    { id: 'siege', listType: SIEGE_LIST_TYPE },
    { id: 'closed', endtime: 1, closetime: 1 },
    { id: 'special', completeCondition: DAILY_SPECIAL },
  ];
  const running = {
    activityType: '1',
    startTimeInfo: '0',
    endtime: 9,
    closetime: 9,
    panelType: 11,
    tabType: 1,
  };
  // `row` is spread last, so its dates win over those of `running`; `sort` is the position in the
  // list above.
  const events = rows.map((row, sort) => [
    row.id,
    Object.assign(new TbMainActivity(), running, { sort }, row),
  ]);
  giveModels({
    tabBase: { tbMainActivityData: Object.fromEntries(events) },
    user: { userData: { serverOpenTime: Global.serverTime - 2 * HOUR } },
    shop: { getTodayMeiritehuiShopVos: () => [{}] },
  });
  const model = new OpenActivityModel();
  const listed = model.getMainDataByTabAndViewForCloseTime(1, 11).map(({ id }) => id);
  // `closed` is filtered out. `ended` takes the next row of its title along, so `itsSister` lands
  // among the ended although it still runs itself. `third` has the same title, but a pair takes
  // only two, and it counts as running alone.
  expect(listed).toEqual(['special', 'third', 'siege', 'ended', 'itsSister']);
  expect(model.getMainDataByTabAndView(2, 11)).toEqual([]);
});

test("an event's red dot goes with its last claim", () => {
  const model = new OpenActivityModel();
  model.initOpenActivityHongdian([{ id: 'main', index: ['a', 'b'] }]);
  const told = vi.fn();
  // Listens only now, because `initOpenActivityHongdian` raises the same event and would be
  // counted too.
  MessageManager.on(EventEnum.ACTIVITY_HONGDIAN, null, told);
  model.removeOpenActivityHongdian('main', 'a');
  expect(told).not.toHaveBeenCalled();
  model.removeOpenActivityHongdian('main', 'b');
  expect([told.mock.calls.length, model.canRewardMainids?.size]).toEqual([1, 0]);
});
