import type { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import { LoginLan } from '../src/net/login/LoginLan';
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

  // Who only loads the page anew goes on in the world, also before the realm knows that his line is dead.
  const [{ connection }] = realm.game.players.values();
  (connection!['_socket'] as unknown as EventEmitter).removeAllListeners('close');
  await again.reload();
  await again.seeWorld();

  // His phone throws the page away; he plays on at the computer, and is not thrown out there.
  await again.page.goto('about:blank');
  await player.confirm(LoginLan.ID_13);
  await player.click('btn_enter', 'btn_enterGame');
  await player.seeWorld();
  await again.visit(realm.address);
  await again.shot('login-elsewhere');
  await again.confirm(LoginLan.ID_13);
  await again.see('btn_enter');
  await player.see('layHudContainer');
  expect(realm.game.players.size).toBe(1);
});

test('a wrong password is refused in words, and the form stays', async () => {
  const player = await Player.open(realm.address);
  await player.type('input_account', 'wanderer');
  await player.type('input_password', 'wrong12');
  await player.click('btn_enter');
  await player.see('html_info');
  await player.see('btn_enter');
});
