/*
 * Plays the row of skill slots and buttons at the foot of the screen in a real browser page, while
 * the realm that answers it runs in the test's own process. Each test lets playAs bring its
 * characters into the shared realm and then holds two ends of each: the page, for taps, and the
 * character as the server keeps him, for reading or changing his state. The two ends meet over a
 * connection, so an effect is mostly polled for, not read once.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PkModeEnum, SpritePointSchema } from '#proto/base';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { setProperties } from '../realm/server/amounts';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { inventoryOf } from '../realm/server/items/Inventory';
import type { Player as Character } from '../realm/server/Player';
import { GameEnum } from '../src/core/GameEnum';
import { LOW_HEALTH } from '../src/modules/tips/terms';
import { UIEnum } from '../src/ui/UIEnum';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const [ICE_SHIELD, POTION, STONE, SPARE] = ['110400', 'I0100001', 'I0100002', 'E1010000'];

/** Open ground, far from all monsters. */
const onTheMeadow = (x: number) => (character: Character) =>
  Object.assign(character.common, { mapId: '1002', point: create(SpritePointSchema, { x, y: 190 }) });

/** Taps until something has come of it: a tap while a cast runs is dropped. */
const tapUntil = (player: Player, path: string, isDone: () => boolean) =>
  expect.poll(async () => isDone() || (await player.click(path), false)).toBe(true);

/** A finger beside the mouse. */
const touch = (player: Player, type: 'down' | 'move' | 'up', clientX: number) =>
  player.page.evaluate(
    ([name, place]) => {
      // One pointer id for down, move and up makes the page take the three events for the same
      // finger, apart from the mouse that taps meanwhile. The height stays at 400, so a move goes
      // purely sideways.
      const finger = { pointerId: 9, pointerType: 'touch', bubbles: true, clientY: 400, ...place };
      document.querySelector('canvas')!.dispatchEvent(new PointerEvent(`pointer${name}`, finger));
    },
    [type, { clientX }] as const,
  );

test('the row swipes to further skills, a slot casts and cools down, and the switch shows the menu', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 30,
    commands: ['@skills'],
    prepare: onTheMeadow(70),
  });
  const hero = fighterOf(inRealm);
  await player.see('box_skill4 > ShortcutarItem');
  // A drag of 100 pixels to the left, in three steps so that the page sees the pointer travel. It
  // brings the fifth slot, tapped below, into reach.
  await player.page.mouse.move(1200, 650);
  await player.page.mouse.down();
  await player.page.mouse.move(1100, 650, { steps: 3 });
  await player.page.mouse.up();
  // One thumb steers while the other casts. He stands for that, and walks on.
  await touch(player, 'down', 400);
  await player.see('MainRockerPhoneMediator > btn_control');
  await touch(player, 'move', 460);
  // The finger is still down, 60 pixels right of where it landed, so this cast falls in the middle
  // of a walk.
  await tapUntil(player, 'box_skill5', () => hero.cooldowns.has(ICE_SHIELD));
  await player.see('box_skill5 > lb_cd', /^\d+$/);
  const column = () => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.positionComponent.tile_x);
  const there = await column();
  // From column 75 he would have to pass 77. The start was read after the cast, so a walk that the
  // cast had ended would fail here.
  await expect.poll(column).toBeGreaterThan(there + 2);
  await touch(player, 'up', 460);
  await player.seeGone('MainRockerPhoneMediator > btn_control');
  // Exactly one skill cools down: neither the swipe across the row nor the steering thumb has set
  // off another.
  expect([...hero.cooldowns.keys()]).toEqual([ICE_SHIELD]);
  await player.shot('bar-cooling');

  await player.click('btn_assist');
  await player.see('auto_attack');
  // In the town there is nobody to fight.
  await player.seeGone('auto_attack');

  await player.click('btn_qiehuan');
  await player.seeGone('box_skill');
  await player.click('box_line3 > btn205');
  await player.click(`${UIEnum.SHOP} > btn_close`);
  // The menu stays as he has left it, until he needs his skills.
  await player.see('box_line3 > btn205');
  await player.click('btn_qiehuan');
  await player.see('box_skill4 > ShortcutarItem');
  await player.reload();
  await player.see('box_skill4 > ShortcutarItem');
});

test('level 150 brings the extra buttons; the bag warns at five free cells, and low life does too', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 149, prepare: onTheMeadow(70) });
  const inventory = inventoryOf(inRealm);
  // Awaited first, so that the two absences below are judged on a bar that is drawn, not on a page
  // still loading.
  await player.see('btn_assist');
  await player.seeGone('btn_extend');
  await player.seeGone('btn_target');
  command('@level 150');
  await player.click('btn_target');
  await player.see(UIEnum.TARGET);
  await player.click('btn_target');
  await player.seeGone(UIEnum.TARGET);
  await player.click('btn_extend', 'btn_ride');
  await player.seeText('请先激活坐骑');
  await player.click(`${UIEnum.HORSE_MODULE} > btn_close`);

  await player.seeGone('badge');
  // With room for 100 and 12 cells taken, 88 are free, and 83 spares leave five. The sum relies on
  // each spare filling a cell of its own.
  const free = inRealm.state.packIndex - inventory.cells(ItemContainerTypeEnum.BACKPACK).length;
  command(`@item ${SPARE} ${free - 5}`);
  await expect.poll(async () => (await player.find('badge'))?.skin).toBe('NewGameMain/tipFull02.png');

  const stones = inventory.count(STONE);
  await player.click('btn_suiji');
  await expect.poll(() => inventory.count(STONE)).toBe(stones - 1);

  await player.ask(({ tips }) => (tips.isshowHptips = true));
  // A potion may end the warning before it was seen.
  const hurt = setInterval(() => setProperties(inRealm, { [PropertyType.nowHp]: 1 }), 1000);
  // The timer has to stop whether or not the warning came, or it would go on setting his life to 1
  // after the test.
  await player.seeLater(LOW_HEALTH).finally(() => clearInterval(hurt));
});

test("another player's blows show his head, a tap on it strikes back, and low life drinks a potion", async () => {
  const [one, other] = await Promise.all(
    [70, 74].map((x) => playAs(realm, { lv: 60, prepare: onTheMeadow(x) })),
  );
  const [attacker, victim] = [fighterOf(one.inRealm), fighterOf(other.inRealm)];
  // Only the attacker changes his mode here. The victim keeps his own until he answers the alert
  // further down.
  await one.player.click('vipMarkBtn', 'box_state3');
  await one.player.ask(({ scene }, id) => scene.selectPlayToFight(id), victim.id);
  const potions = () => inventoryOf(other.inRealm).count(POTION);
  const held = potions();
  // On a busy machine the duel must not end before it was seen.
  const heal = setInterval(() => (victim.hp = Math.round(victim.maxHp / 2)), 100);
  try {
    await other.player.see('FightBackAlertMediator > lb_name', one.inRealm.common.name);
    await other.player.shot('fight-back');
    // His mode is peaceful, until he is asked.
    await other.player.click('FightBackAlertMediator > img_head', `${UIEnum.ALERT} > btn_y`);
    await expect.poll(() => other.player.ask(({ user }) => user.data.attackMode)).toBe(PkModeEnum.TEAM);
    await expect.poll(() => attacker.hp < attacker.maxHp).toBe(true);
    expect(await other.player.ask(({ autoPlay }) => autoPlay.myState)).toBe(GameEnum.AUTO_FIGHT);
    // Nobody taps a potion: the timer holds his life at half, and he drinks by himself. Several
    // may go before the count is read, hence "less than" and no exact number.
    await expect.poll(potions).toBeLessThan(held);
  } finally {
    clearInterval(heal);
  }
});
