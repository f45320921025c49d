/*
 * Follows two buttons of the top menu: one leads to a second browser page, the other gives a gift
 * and then disappears. A reload checks that the gift stays claimed.
 */
import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the gift of the desktop client is claimed once, and the link of the group opens a new page', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 25 });
  await openMenu(player, 'btn725', 2);
  await player.click('lb_enter');
  const pages = () => player.page.context().pages();
  await expect.poll(() => pages().length).toBe(2);
  const [, page] = pages();
  await expect.poll(() => page.content()).toContain('群号：');
  // The new page has no reference back to the game's window.
  expect(await page.evaluate('opener')).toBeNull();
  await page.close();
  await player.click('ZemloQun > btn_close');

  // Counted beforehand, so the check holds whatever the hero already carries.
  const before = inventoryOf(inRealm).count('I0200001');
  await openMenu(player, 'btn724', 2);
  await player.click('btn_award');
  await player.seeGone('btn724');
  expect(inventoryOf(inRealm).count('I0200001')).toBe(before + 10);
  await player.reload();
  // The menu is unfolded first, and btn725 shows that it is, so the absence of btn724 means
  // something.
  await player.click('btn_more2');
  await player.see('btn725');
  await player.seeGone('btn724');
});
