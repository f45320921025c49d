import { expect, test } from 'vitest';
import { standWithoutGame } from '../../app/gallery/standWithoutGame';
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
    const pack = { id, expireTime: Global.serverTime + hours * HOUR, rewardEnum: 0 } as never;
    targetGiftBag.put([pack]);
    return pack;
  };
  const first = offer(2, 2);
  const window = new TargetGiftBagModule();
  window.show(first);
  const { btn_buy } = window.getView();
  const price = btn_buy.button.label;
  MessageManager.event(EventEnum.TargetGiftBagNotice, offer(1, 1));
  expect([btn_buy.button.label, price.includes('30')]).toEqual([price, true]);
  window.hide();
});
