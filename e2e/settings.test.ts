/*
 * Works the settings window in a browser page and checks each choice in the window, in the page's
 * model or in the realm's state. The tests share one realm, but each logs in a player of its own,
 * so settings don't leak between them. Reloads and a cut connection stand between a change and its
 * check, so that what is read afterwards must have been kept.
 */
import { expect, test } from 'vitest';
import type * as core from '../src/core/Global';
import { SetType } from '../src/core/SetType';
import type * as kitSound from '../src/kit/sound/SoundManager';
import type * as socket from '../src/net/ClientSocket';
import { EntityType } from '../src/world/entity/EntityType';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const { BLOCK_TITLE, BLOCK_OTHER_PET } = SetType.keys;

test('a setting survives a reload at once, and one made while the connection is down reaches the realm', async () => {
  const { player, inRealm } = await playAs(realm);
  const isOn = (key: number) => player.ask(({ settings }, one: number) => settings.isOn(one), key);
  expect(await isOn(BLOCK_TITLE)).toBe(false);
  await player.ask(({ settings }, key: number) => settings.setting(key, '1'), BLOCK_TITLE);
  await player.reload();
  await expect.poll(() => isOn(BLOCK_TITLE)).toBe(true);

  // The key is handed over as an argument because the function runs in the page, where the test's
  // variables don't exist. Both modules are loaded first: the close, the change and the save then
  // run without an await between them, so no reconnect can slip in.
  await player.page.evaluate(async (key) => {
    const { ClientSocket } = await eyes.load<typeof socket>('/src/net/ClientSocket.ts');
    const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
    ClientSocket.websocket.close();
    Global.model.settings.setting(key, '1');
    Global.model.gameSetting.saveData();
  }, BLOCK_OTHER_PET);
  // The list is compared in order: the first key came before the reload, the second had to wait
  // for a new connection.
  const kept = () => inRealm.state.setting.map(({ key }) => Number(key));
  await expect.poll(kept).toEqual([BLOCK_TITLE, BLOCK_OTHER_PET]);
  expect([await isOn(BLOCK_TITLE), await isOn(BLOCK_OTHER_PET)]).toEqual([true, true]);
});

const isSelected = async (player: Player, path: string) => (await player.see(path)).selected;

test('slider, kinds and filter are kept over a reload; the defaults come back, and the account is switched', async () => {
  const { player } = await playAs(realm);
  const battlePage = () => player.click('btn_set', 'Set > box_tabs[1]');
  const potion = 'list_battle_set["自动服药"]';
  const kind = (name: string) => `list_pick["${name}"] > btn_set`;
  const whiteGear = 'list_0["白色装备"] > btn_check2';

  await battlePage();
  await player.see(`${potion} > lb_num`, '60%');
  const middle = await player.see(`${potion} > box_bar`);
  await player.drag(`${potion} > img_process`, middle);
  await player.see(`${potion} > lb_num`, '50%');
  // Two ways to switch a kind off: 材料 by its own button, 药品 only through 金创药 in the filter. 杂物 is
  // left alone, to show after the reload that the rest stays on.
  await player.click(kind('材料'), 'box_pick', whiteGear, 'list_0["金创药"] > btn_check1');
  await player.shot('settings-filter');
  await player.click('PickupSetMediator > btn_close');
  await expect.poll(() => isSelected(player, kind('药品'))).toBe(false);

  await player.reload();
  await battlePage();
  await player.see(`${potion} > lb_num`, '50%');
  expect([await isSelected(player, kind('材料')), await isSelected(player, kind('杂物'))]).toEqual([
    false,
    true,
  ]);
  await player.click('box_pick');
  await expect.poll(() => isSelected(player, whiteGear)).toBe(false);
  await player.click('PickupSetMediator > btn_close', 'box_default', 'btn_y');
  await player.see(`${potion} > lb_num`, '60%');
  await expect.poll(() => isSelected(player, kind('材料'))).toBe(true);

  await player.click('box_change', 'btn_y');
  await player.seeGone('layHudContainer');
  await player.see('btn_enter');
});

test('a map has its music, which the switch stops and starts; other players vanish at once', async () => {
  const { player, command } = await playAs(realm);
  // An address with "bgm/xishan" in it gives "xishan"; none at all gives "silence".
  const music = () =>
    player.use(
      '/src/kit/sound/SoundManager.ts',
      ({ sound }: typeof kitSound) => /bgm\/(\w+)/.exec(sound['music'].address ?? '')?.[1] ?? 'silence',
    );
  const othersSeen = () =>
    player.ask(
      ({ entityMgr }, type: number) =>
        entityMgr.list.filter((one) => !one.isMain && one.entityType === type && one.headComponent.isShowName)
          .length,
      EntityType.PLAYER,
    );
  await player.click('btn_set');
  await expect.poll(music).toBe('xishan');
  await player.click('list_sound["音乐"]');
  await expect.poll(music).toBe('silence');
  await player.click('list_sound["音乐"]');
  await expect.poll(music).toBe('xishan');

  await playAs(realm);
  // Somebody must be seen first, or the zero after the switch would prove nothing.
  await expect.poll(othersSeen).toBeGreaterThan(0);
  await player.click('Set > box_tabs[2]', 'list_set["隐藏其他玩家"]');
  await expect.poll(othersSeen).toBe(0);

  const effects: boolean[] = [];
  // Listens before the teleport, so that the reply can't be missed. Until one comes, effects[0] is
  // undefined and the poll goes on.
  player.page.on(
    'response',
    (reply) => reply.url().includes('sound/transfer.mp3') && effects.push(reply.ok()),
  );
  command('@teleport 1002');
  await expect.poll(() => effects[0]).toBe(true);
  await expect.poll(music).toBe('qingye');
});
