import { expect, test } from 'vitest';
import { openRealm } from './playAs';
import { Player } from './Player';

const realm = await openRealm();

test('a newcomer registers, makes a character and enters; the next visit knows the account', async () => {
  const player = await Player.open(realm.address);
  await player.enterAsNewcomer('wanderer');

  const again = await Player.open(realm.address, player);
  expect((await again.see('input_account')).text).toBe('wanderer');
  await again.click('btn_enter', 'btn_notice');
  await again.see('html_notice', /千嶂问月/);
  await again.click('btn_close', 'btn_enterGame');
  await again.seeWorld();

  // Who only loads the page anew goes on in the world.
  await again.reload();
  await again.seeWorld();
});

test('a wrong password is refused in words, and the form stays', async () => {
  const player = await Player.open(realm.address);
  await player.type('input_account', 'wanderer');
  await player.type('input_password', 'wrong12');
  await player.click('btn_enter');
  await player.see('html_info');
  await player.see('btn_enter');
});
