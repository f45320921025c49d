import { expect, test } from 'vitest';
import { command } from '../realm/server/rules/commands';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const patience = { timeout: 30_000 };

test('a closed system says what is missing, and opens with a level-up', async () => {
  const { player, inRealm } = await playAs(realm);
  const tryIt = () =>
    player.ask(({ systemPrem }, id: number) => systemPrem.checkSysOpen(id, true), GameEnum.ID_VIP);
  expect(await tryIt()).toBe(false);
  await player.seeText('达到10级后开放');
  command(inRealm, '@level 10');
  await expect.poll(tryIt, patience).toBe(true);
});
