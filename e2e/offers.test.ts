import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the first top-up is paid and claimed; then "+" leads to the daily packs', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 30, gold: 0 });

  await player.click('btn_add2');
  await player.see('topUpBtn', /6元/);
  await player.shot('first-top-up');
  await player.click('topUpBtn > btn_pay', 'receiveBtn');
  await player.see('FirstCharge > img_has');
  expect(inventoryOf(inRealm).count('I2310002')).toBe(1);
  await player.click('listBtn[1]');
  await player.see('freeBtn');
  await player.shot('first-top-up-tomorrow');
  await player.click('FirstCharge > btn_close', 'btn_add2');
  await player.see('list_pack');
});
