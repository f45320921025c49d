/*
 * Drives real pages against one shared realm in the same process, and holds what the windows show
 * against the realm's own state. A test takes `player` for the page and `inRealm` for the same
 * person on the server, changes something on one side and waits for it on the other. Messages
 * between the two take time, so most checks on the page poll or wait instead of reading once. The
 * tests with blood bars go through `select`, which picks an entity on the page by the id that the
 * realm gave it.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { RENAME_CARD } from '../realm/content/items';
import { propertyOf } from '../realm/server/amounts';
import { giveBuff } from '../realm/server/combat/buffs';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { kindOf } from '../realm/server/combat/testField';
import { inventoryOf } from '../realm/server/items/Inventory';
import { did } from '../realm/server/rules/deeds';
import { GameEnum } from '../src/core/GameEnum';
import { SetType } from '../src/core/SetType';
import type { Node } from '../src/kit/display/Node';
import { ItemContainControl } from '../src/modules/bag/ItemContainControl';
import type * as ui from '../src/ui/UiModel';
import { SEL_TYPE_CLICK } from '../src/world/scene/selTypes';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

/**
 * Opened at the top level because `openRealm` also registers the `afterEach` and `afterAll` hooks,
 * which then hold for every test below.
 */
const realm = await openRealm();
const LONG = 10 * 60_000;

/**
 * The realm knows a newcomer or a fresh monster before the page does, so this first waits until
 * the page has the entity. The id goes in as an argument, because the callback is handed over to
 * the page.
 */
async function select(player: Player, id: string) {
  await expect.poll(() => player.ask(({ entityMgr }, key) => entityMgr.hasEntity(key), id)).toBe(true);
  await player.ask(({ scene }, [how, key]) => scene.setSelObj(how, key), [SEL_TYPE_CLICK, id] as const);
}

/**
 * Gives back a function, so that `expect.poll` can ask again and again. With nothing selected the
 * answer is an empty string.
 */
const selected = (player: Player) => () => player.ask(({ selection }) => selection.selectEntity?.key ?? '');

test('experience brings its text and the three notices, and the sparks bring the new power', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 2 });
  const before = inRealm.state.power;
  // The notices pass within seconds, so the page itself notes what they have shown.
  await player.use('/src/ui/UiModel.ts', ({ UiModel }: typeof ui) => {
    // A set, because the same value is met again on frame after frame. It hangs on `window` so
    // that a later `ask` can still reach it.
    const seen = new Set<string>();
    Object.assign(window, { seen });
    const look = () => {
      for (const name of ['RoleLvUpTipMediator', 'AttributeChangeMediator', 'FightChangeMediator']) {
        // Walks the whole tree under a window and keeps each node that has both a sheet and a
        // value, as the window's name and the number, such as "RoleLvUpTipMediator 2".
        const note = (node: Node) => {
          if ('sheet' in node && 'value' in node) seen.add(`${name} ${node.value}`);
          node.children.forEach(note);
        };
        if (UiModel.allMdr[name]?.isShow) note(UiModel.allMdr[name].getView());
      }
      // Looks once per frame and never stops by itself; it has to be running before the command
      // below, or a short notice could be missed.
      requestAnimationFrame(look);
    };
    look();
  });
  await command('@exp 400');
  await player.shot('player-notices');
  const { power } = inRealm.state;
  await player.see('fc_combatnum', String(power));
  const seen = () => player.ask(() => [...Reflect.get(window, 'seen')]);
  await expect.poll(seen).toContain('RoleLvUpTipMediator 2');
  // The notice tells the gain and not the total: a rise from 500 to 620 would have to appear as
  // "+120".
  await expect.poll(seen).toContain(`FightChangeMediator +${power - before}`);
  await expect.poll(seen).toContain('AttributeChangeMediator 16');
});

test('a selected player and a boss have their bars, which follow health and buffs', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 60 });
  const { inRealm: other } = await playAs(realm, { lv: 7, name: '上官云飞独步天涯' });
  // Given before he is selected, so the bar must also show a buff that was there already.
  giveBuff(fighterOf(other), 'shield', { lasts: LONG });
  await select(player, other.id);
  await player.see('PlayerBloodModule > lb_name', '上官云飞独步天涯');
  await player.see('PlayerBloodModule > lb_lv', '7级');
  await player.shot('player-bar');
  await player.click('PlayerBloodModule > box_plate', 'ADD_FRIEND');
  await player.seeGone('ADD_FRIEND');
  await player.click('PlayerBloodModule > buffList[0]');
  await player.see('BufferTips > lb_title', '寒冰护体');

  const hero = fighterOf(inRealm);
  const boss = hero.map.spawn(kindOf('镇洞石王'), hero.sprite.tile, 0, { sight: 0 });
  await select(player, boss.id);
  await player.seeGone('PlayerBloodModule');
  await player.see('BossBloodModule > num_fc', 'x5');
  // The sign of a boss that cannot be hurt.
  expect(await player.find('BossBloodModule > img_status')).toBeUndefined();
  // Half of the health is two and a half of the five bars, and a bar that is begun still counts,
  // hence x3 below.
  strike(hero, [boss], { skillId: '110000', amount: Math.round(boss.maxHp / 2) });

  await player.see('BossBloodModule > num_fc', 'x3');
  await player.shot('boss-bar');
  await player.click('BossBloodModule > btn_close');
  // Closing the bar must also let go of the target, not merely hide the window.
  await expect.poll(selected(player)).toBe('');
  // The realm outlives this test, so the boss is taken off the map again.
  hero.map.remove(boss.sprite);
});

test('the panel of attributes shows his numbers; a card renames him, also for who looks on', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 30, commands: [`@item ${RENAME_CARD} 1`] });
  const { player: onlooker, inRealm: other } = await playAs(realm);
  // The panel shows both bounds in one line, so they are read from the realm as a pair and joined
  // with a hyphen below.
  const [least, most] = [PropertyType.minAttack, PropertyType.maxAttack].map((type) =>
    propertyOf(inRealm, type),
  );
  await player.click('fc_combatnum');
  await player.see('AttributeModule > fc_1', String(inRealm.state.power));
  await player.see('AttributeModule > list[1] > lb_value', `${least}-${most}`);
  await player.shot('attributes');
  await player.click('AttributeModule > list_select[1]');
  await player.seeText('生命加成');
  await player.click('AttributeModule > list_select[2]', 'list_switch["显示时装武器"]');
  await expect
    .poll(() => player.ask(({ settings }, key) => settings.isOn(key), SetType.keys.FASHION_WEAPON_VISIBLE))
    .toBe(false);
  await player.shot('attributes-fashion');
  await player.click('Attribute > btn_close');

  // The onlooker selects him before the renaming, so that a bar which is already open has to
  // change its name.
  await select(onlooker, inRealm.id);
  await player.click('btn2');
  await player.click(RENAME_CARD, String(GameEnum.ITEM_TIP_SHIYONG));
  // The name of the other player is taken, so the realm refuses it. The field stays open, and the
  // second name is typed into the same one.
  await player.type('text_name', other.common.name);
  await player.click('btn_sure');
  await player.seeText('该名称已被使用');
  await player.type('text_name', '一剑霜寒');
  await player.shot('rename');
  await player.click('btn_sure');
  await player.seeGone('text_name');
  await onlooker.see('PlayerBloodModule > lb_name', '一剑霜寒');
  expect(await player.ask(({ user }) => user.playerName)).toBe('一剑霜寒');

  // The bar was told of the change; this asks for his details anew, and `sourceData` is missing
  // until the answer has come.
  await onlooker.ask(({ viewPlayerProxy }, id) => viewPlayerProxy.viewPlayerInfo(id), inRealm.id);
  await expect.poll(() => onlooker.ask(({ viewPlayer }) => viewPlayer.sourceData?.viewName)).toBe('一剑霜寒');
});

test('a rebirth leads through three stages to the token and the result', async () => {
  const { player, command, inRealm } = await playAs(realm, { lv: 80, gold: 9999 });
  const call = 'MainTaskPhoneMediator > list_task["天机已动"]';
  await player.click(call);
  await player.seeLater('Talk > lb_ins1', /要入脱凡之境/);
  await player.shot('rebirth-call');
  // The talk ends by itself.
  await player.seeGone(call);
  await player.click('MainZsBtn > btn_zhuansheng');
  await player.see('img_zsTitle');
  await player.shot('rebirth-start');
  await player.click('btn_start');
  await player.see('lb_lock1', '90级开启');
  // The payment alone brings 10 points, which still count in the rounds of the first stage.
  await player.click('list_task["供奉元宝"] > btn_link', 'Start_alert > btn_y');
  await player.see('box_taskStep > label', '10/100');
  for (const stage of [1, 2, 3]) {
    for (let round = 1; round <= 5; round++) {
      // Reports the kills straight to the rules instead of fighting: 30 for each round of the
      // first stage, 40 in the second and 50 in the third.
      for (let i = 0; i < 20 + 10 * stage; i++) did(inRealm, { kind: 'kill', monsterId: '', mapId: '' });
      await player.click('list_task["已达成"] > btn_link');
      // The first stage starts from the 10 points paid for, so its rounds show 30, 50, 70, 90 and
      // then 100, as 110 is cut off. The other stages go from 20 to 100.
      const points = 20 * round + (stage === 1 ? 10 : 0);
      await player.see('box_taskStep > label', `${Math.min(points, 100)}/100`);
    }
    if (stage === 2) await player.shot('rebirth-tasks');
    await player.click('sp_prop');
    // Only the second stage is locked behind a level. He came with 80 and it asks for 90, so he is
    // raised once, after the first stage.
    if (stage > 1) continue;
    await player.see('lb_taskStepDesc', /^达到90级，开启第2重试炼/);
    await command('@level 100');
  }
  await player.click('btn_openZs');
  await player.seeGone('ZhuanshengTaskMediator');
  await player.see('ZhuanshengOverMediator > btn_zhuansheng');
  await player.shot('rebirth-token');
  await player.click('ZhuanshengOverMediator > btn_zhuansheng');
  await player.see('ZhuanShengResultMediator > "脱凡戒指"');
  await player.shot('rebirth-result');
  await player.click('ZhuanShengResultMediator > btn_sure');
  await player.see('MainPlayerPhoneMediator > lb_lv', '1转1级');
  // What it has brought puts itself on.
  const worn = () =>
    inventoryOf(inRealm)
      .cells(ItemContainControl.getZsContainType(1))
      .map(([, { id }]) => id);
  // So does what else he has for that page.
  await expect
    .poll(worn, { timeout: 20_000 })
    .toEqual(expect.arrayContaining(['E0048100', 'E0058100', 'E0088100']));
});

test('the keeper of the forbidden grounds refuses one map and opens another, whose lord has the golden bar', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 99 });
  await player.ask(({ task, scene }) => task.moveToNpc(scene.npcVos[4210]));
  await player.click('list_mapBtn["男爵禁地"]');
  // A refusal leaves the list open, so the next map can be pressed without talking to the keeper
  // again.
  await player.seeText('爵位不足，无法进入「男爵禁地 1转20级」');
  await player.shot('title-gate');
  await player.click('list_mapBtn["禁地外围"]');
  await expect.poll(() => inRealm.common.mapId).toBe('4211');
  await player.seeGone('list_mapBtn');

  // Taken after the journey, so that `hero.map` is the new map and the lord appears beside him
  // there.
  const hero = fighterOf(inRealm);
  await select(player, hero.map.spawn(kindOf('守界石灵'), hero.sprite.tile, 0, { sight: 0 }).id);
  await player.see('InvincibleBossBloodModule > lb_boss', '守界石灵');
  await player.shot('boss-bar-golden');
});
