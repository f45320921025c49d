import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { type Realm, startRealm } from '../realm/server/main';
import { closeBrowser, closePages, Player } from './Player';

let realm: Realm;

beforeAll(async () => {
  realm = await startRealm();
});
afterEach(closePages);
afterAll(async () => {
  await closeBrowser();
  await realm.stop();
});

test('a newcomer registers, makes a character and enters; the next visit knows the account', async () => {
  const player = await Player.open(realm.address);
  await player.enterAsNewcomer('wanderer');
  expect(player.errors).toEqual([]);

  const again = await Player.open(realm.address, player);
  expect((await again.see('input_account')).text).toBe('wanderer');
  await again.click('btn_enter');
  await again.click('btn_enterGame');
  await again.see('layUiContainer', 60_000);
  expect(again.errors).toEqual([]);
});

test('a wrong password is refused in words, and the form stays', async () => {
  const player = await Player.open(realm.address);
  await player.type('input_account', 'wanderer');
  await player.type('input_password', 'wrong12');
  await player.click('btn_enter');
  await player.see('html_info');
  await player.see('btn_enter');
  expect(player.errors).toEqual([]);
});
