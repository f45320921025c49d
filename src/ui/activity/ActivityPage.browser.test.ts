/*
 * Opens a window with one event page on a test stage and records each event id that the page
 * requests. The page is given a tab, not an id, so it looks up the first listed event each time it
 * takes its choice. Changing the list before `NEW_DAY` therefore shows up as a new id in `asked`.
 */
import { beforeAll, expect, test } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TbMainActivity } from '../../core/tables/TbMainActivity';
import { giveModels } from '../../core/testModels';
import { box, view } from '../../kit/display/layout';
import type { Stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { fakeContent } from '../testing/fakeContent';
import { ActivityModule } from './ActivityModule';
import { ActivityPage } from './ActivityPage';
import { ActivityPanelVo } from './ActivityPanelVo';

const PageUI = view('test.ActivityPageUI', box({ width: 100, height: 100 }));

class Page extends ActivityPage<InstanceType<typeof PageUI>> {
  protected override initMdr() {
    this._view = new PageUI();
  }
  protected onUpDateInfo() {}
}

class Events extends ActivityModule {
  protected override readonly pages = [async () => Page];
  protected override readonly choices = [{ tabType: 1, panelType: 1 }];
}

let stage: Stage;
beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
});

test('at midnight an open page turns to the event that its tab lists now, and asks how it stands', async () => {
  const asked: string[] = [];
  // The stub reads this variable at each call, so reassigning it changes what the tab lists.
  let listed = ['yesterday'];
  contributions.timedEvents = {
    getMainDataByTabAndView: () => listed.map((id) => Object.assign(new TbMainActivity(), { id })),
    getActivityPanelInfoByMainId: (mainId) => new ActivityPanelVo(mainId, []),
    activityRqst: (id) => void asked.push(id),
    rewardActivity() {},
  };
  // With no rows, `mainData` is undefined, which `showHeading` accepts.
  giveModels({ tabBase: { tbMainActivityData: {}, tbSysRelevancyData: {} } });
  const window = new Events(stage);
  window.show();
  // Polled because the page's class comes from an async loader.
  await expect.poll(() => asked).toEqual(['yesterday']);
  listed = ['today'];
  MessageManager.event(EventEnum.NEW_DAY);
  // Not polled: the request must go out while the event is being dispatched.
  expect(asked).toEqual(['yesterday', 'today']);
  window.hide();
  MessageManager.event(EventEnum.NEW_DAY);
  // Still two: a hidden page must not ask.
  expect(asked).toHaveLength(2);
});
