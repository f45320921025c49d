import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the gift of the desktop client is claimed once, and the link of the group opens a new page', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 25 });
  await player.click('btn725');
  const opened = player.page.context().waitForEvent('page');
  await player.click('lb_enter');
  const page = await opened;
  await page.getByText('群号：').waitFor();
  expect(await page.evaluate('opener')).toBeNull();
  await page.close();
  await player.click('ZemloQun > btn_close');

  const before = inventoryOf(inRealm).count('I0200001');
  await player.click('btn724', 'btn_award');
  await player.seeGone('btn724');
  expect(inventoryOf(inRealm).count('I0200001')).toBe(before + 10);
  await player.reload();
  await player.see('btn725');
  await player.seeGone('btn724');
});
