/*
 * Checks which day the login page selects as claims come in. `hear` plays the server: it marks
 * days as claimed in the shared panel state, tells the page, and returns the selected index.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { ActivityRewardStatusEnum, SC816_OpenPanelSchema } from '#proto/activity';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { MainId } from '../../ui/activity/terms';
import { NewActivityLoginAwardMediator } from './NewActivityLoginAwardMediator';

await testStage();
await standWithoutGame();
vi.spyOn(ClientSocket, 'send').mockReturnValue();

test('the day that the player has picked stays until a claim leads on; days are counted from 1, whatever their rows sort by', () => {
  const page = new NewActivityLoginAwardMediator();
  const panel = Global.model.openActivity.getActivityPanelInfoByMainId(MainId.LOGIN);
  // Done before the page is shown. A label made from `sort` would now be off by ten, while one
  // counted by position still reads 2 at index 1.
  for (const { subData } of panel.subActivityInfo) Object.assign(subData, { sort: subData.sort + 10 });
  page.show(MainId.LOGIN);
  const { list_activity: days } = page.getView();
  const hear = (...claimed: number[]) => {
    const activityInfo = claimed
      .map((day) => panel.subActivityInfo[day])
      .map(({ subid: id }) => ({ id, rewardStatus: ActivityRewardStatusEnum.RECEIVE }));
    panel.update(create(SC816_OpenPanelSchema, { activityInfo }));
    MessageManager.event(EventEnum.ACTIVITY_INFO, MainId.LOGIN);
    return days.selectedIndex;
  };
  expect(hear(0)).toBe(1);
  expect(days.getCell(1)?.lb_day.text).toBe('第2天');
  days.selectedIndex = 5;
  // The first call brings no new claim, so index 5 stays. The second adds the claim of index 5,
  // and the selection goes to 1, the first day left unclaimed.
  expect([hear(0), hear(0, 5)]).toEqual([5, 1]);
  page.hide();
});
