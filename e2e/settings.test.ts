import { expect, test } from 'vitest';
import type * as core from '../src/core/Global';
import { SetType } from '../src/core/SetType';
import type * as socket from '../src/net/ClientSocket';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const patience = { timeout: 30_000 };
const { BLOCK_TITLE, BLOCK_OTHER_PET } = SetType.keys;

test('a setting survives a reload at once, and one made while the connection is down reaches the realm', async () => {
  const { player, inRealm } = await playAs(realm);
  const isOn = (key: number) => player.ask(({ settings }, one: number) => settings.isOn(one), key);
  expect(await isOn(BLOCK_TITLE)).toBe(false);
  await player.ask(({ settings }, key: number) => settings.setting(key, '1'), BLOCK_TITLE);
  await player.reload();
  expect(await isOn(BLOCK_TITLE)).toBe(true);

  await player.page.evaluate(async (key) => {
    const { ClientSocket } = await eyes.load<typeof socket>('/src/net/ClientSocket.ts');
    const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
    ClientSocket.websocket.close();
    Global.model.settings.setting(key, '1');
    Global.model.gameSetting.saveData();
  }, BLOCK_OTHER_PET);
  const kept = () => inRealm.state.setting.map(({ key }) => Number(key));
  await expect.poll(kept, patience).toEqual([BLOCK_TITLE, BLOCK_OTHER_PET]);
  expect([await isOn(BLOCK_TITLE), await isOn(BLOCK_OTHER_PET)]).toEqual([true, true]);
});
