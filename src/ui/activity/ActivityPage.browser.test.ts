import { beforeAll, expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { box, view } from '../../kit/display/layout';
import type { Stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { ActivityPage } from './ActivityPage';

const PageUI = view('test.ActivityPageUI', box({ width: 100, height: 100 }));

class Page extends ActivityPage<InstanceType<typeof PageUI>> {
  protected override initMdr() {
    this._view = new PageUI();
  }
  protected onUpDateInfo() {}
}

let stage: Stage;
beforeAll(async () => void (stage = await testStage()));

test('at midnight an open page turns to the event that its tab lists now, and asks how it stands', () => {
  const asked: string[] = [];
  let listed = ['yesterday'];
  giveModels({
    openActivity: {
      getMainDataByTabAndView: () => listed.map((id) => ({ id })),
      getActivityPanelInfoByMainId: (mainId: string) => ({ mainId, subActivityInfo: [] }),
    },
    openActivityProxy: { activityRqst: (id: string) => asked.push(id) },
  });
  const page = new Page(stage);
  page.show({ tabType: 1, panelType: 1 });
  listed = ['today'];
  MessageManager.event(EventEnum.NEW_DAY);
  expect(asked).toEqual(['yesterday', 'today']);
  page.hide();
  MessageManager.event(EventEnum.NEW_DAY);
  expect(asked).toHaveLength(2);
});
