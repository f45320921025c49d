/*
 * Checks in a browser that the VIP trial page moves on to the second floor when the server reports
 * the first as finished. The page is shown first and hears the faked message afterwards, so the
 * choice has to follow from the message.
 */
import { expect, test } from 'vitest';
import { SC490_OpenVipTrialPanelSchema } from '#proto/vip';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { Global } from '../../core/Global';
import { testStage } from '../../kit/testing/stage';
import { fakeServer } from '../../net/testMessages';
import { AppModule } from '../../ui/AppModule';
import { VipCopyMediator } from './VipCopyMediator';

await testStage();
await standWithoutGame();

test('the floor with something left to do is chosen once the server has told how far he has come', async () => {
  const { tabBase, user, vipCopy, vipCopyProxy } = Global.model;
  user.data.vipLv = 15;
  const hear = fakeServer();
  vipCopyProxy.init();
  const page = AppModule.getInstance().showView(VipCopyMediator)!;
  // The message must not come before the page is shown, or the test would prove nothing about an
  // open page.
  await expect.poll(() => page.isShow).toBe(true);
  const [first, second] = vipCopy.vipCopyCengs;
  // The last stage is cleared and, below, each threshold is reported as received, so the first
  // floor has nothing left to do.
  const guanka = vipCopy.vipCopyLevelVos[first]!.at(-1)!.id;
  const receiveId = tabBase.vipCopyVos[first].awardCount.map(Number);
  hear(SC490_OpenVipTrialPanelSchema, {
    vipTrialData: [{ ceng: first, guanka, receiveId }],
    isSwitchTab: true,
  });
  expect(page.getView().list_guanqia.array).toEqual(vipCopy.vipCopyLevelVos[second]);
});
