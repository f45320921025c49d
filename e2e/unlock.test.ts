/*
 * Follows a link to the points shop, first at a level too low for it and then at level 10.
 */
import { expect, test } from 'vitest';
import { shopLinks } from '../realm/content/tables/shelves';
import { command } from '../realm/server/rules/commands';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a link to a closed system says what is missing, and leads there after a level-up', async () => {
  const { player, inRealm } = await playAs(realm);
  const follow = () => player.ask(({ assist }, link: number) => assist.toLink(link), shopLinks.points);
  expect(await follow()).toBe(false);
  await player.seeText('达到10级后开放');

  command(inRealm, '@level 10');
  // Polling follows the link anew at each try, until the client knows of the new level.
  await expect.poll(follow).toBe(true);
  await player.see('Shop > list_goods["回城卷轴"]');
  await player.shot('unlock-points-shop');
});
