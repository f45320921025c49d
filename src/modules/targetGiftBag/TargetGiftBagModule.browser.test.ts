/*
 * Opens the window with one pack on sale, lets another arrive, and checks that the buy button
 * still offers the first.
 */
import { expect, test } from 'vitest';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { HOUR } from '../../core/timeUnits';
import { testStage } from '../../kit/testing/stage';
import { TargetGiftBagModule } from './TargetGiftBagModule';

await testStage();
await standWithoutGame();

test('a pack that comes while the player looks at another leaves that one on sale under his finger', () => {
  const { targetGiftBag } = Global.model;
  const offer = (id: number, hours: number) => {
    targetGiftBag.put([{ id, expireTime: Global.serverTime + hours * HOUR, rewardEnum: 0 } as never]);
    MessageManager.event(EventEnum.TargetGiftBagNotice);
  };
  offer(2, 2);
  const window = new TargetGiftBagModule();
  window.show();
  const { btn_buy } = window.getView();
  const price = btn_buy.button.label;
  // Pack 1 ends an hour sooner, so it sorts ahead of pack 2 and takes the first tab.
  offer(1, 1);
  // Looking for 30 shows that the label was filled in at all; two empty labels would be equal too.
  expect([btn_buy.button.label, price.includes('30')]).toEqual([price, true]);
  window.hide();
});
