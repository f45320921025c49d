import { expect, test } from 'vitest';
import { countOf } from '../realm/server/rules/conditions';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the treasure hunt: keys are bought, drawn with, and the prizes taken into the bag', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 60, gold: 250, commands: ['@item I3000001 1'] });
  await openMenu(player, 'btn30101');
  await player.see('lb_key2', '寻宝钥匙1/10');
  await player.see('list_record1[0]', /寻得了/);
  await player.click('Treasure > btn_1', 'ItemUseAwardTipUI > btn_close');
  await player.see('list_record[0]', /寻得了/);

  await player.click('Treasure > btn_2');
  await player.see('BuyItemsTipMediator > lb_value', '10');
  await player.click('BuyItemsTipMediator > btnMax');
  await player.see('BuyItemsTipMediator > lb_value', '12');
  await player.shot('treasure-keys');
  await player.click('BuyItemsTipMediator > btn_buy');
  await player.see('lb_key2', '寻宝钥匙12/10');
  await player.click('Treasure > btn_2', 'ItemUseAwardTipUI > btn_close');
  await expect.poll(async () => (await player.find('list_record'))?.length).toBe(11);
  await player.shot('treasure');

  await player.click('Treasure > box_tabs[1]');
  await player.see('lb_room', /^[1-9]\d?\/200$/);
  await player.shot('treasure-store');
  await player.click('btn_take');
  await player.see('lb_room', '0/200');
  expect(countOf(inRealm, 'I3000001')).toBe(2);
});
