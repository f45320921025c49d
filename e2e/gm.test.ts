/*
 * Plays the in-game command window through a real page and checks its effect on both sides. Taps
 * and typed values go in through the client; the outcome is read from the realm's inventory and
 * the client's user data.
 */
import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a double tap opens the commands; one with values is obeyed, one with too few is refused', async () => {
  const { player, inRealm } = await playAs(realm);
  const { x, y } = await player.see('buffMarkBtn');
  // A busy page may hear the two taps too far apart.
  await expect
    .poll(
      async () => {
        // Taps again only while `list1` is missing, so a retry never lands on the window once it
        // is open.
        if (!(await player.find('list1'))) await player.page.mouse.dblclick(x, y);
        return player.find('list1');
      },
      { interval: 1000 },
    )
    .toBeDefined();

  const item = 'list2["获得物品"]';
  await player.click('list1["物品"]');
  await player.type(`${item} > txt_input`, 'I0200002');
  await player.click(`${item} > button`);
  await player.seeText('参数不匹配');
  await player.type(`${item} > txt_input`, 'I0200002,7');
  await player.click(`${item} > button`);
  // Exactly 7 also shows that the refused try, with an id and no count, added nothing.
  await expect.poll(() => inventoryOf(inRealm).count('I0200002')).toBe(7);
  await player.shot('gm');

  await player.click('list1["角色"]');
  await player.type('list2["设置等级"] > txt_input', '4');
  await player.click('list2["设置等级"] > button', 'list1["物品"]');
  await expect.poll(() => player.ask(({ user }) => user.lv)).toBe(4);
  await player.see(`${item} > txt_input`, 'I0200002,7');
});
