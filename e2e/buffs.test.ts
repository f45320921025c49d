/*
 * Puts buffs, monsters and a trap straight into the realm and checks what the players' pages make
 * of them. The server's fighter is the source: giveBuff and takeBuff change him, and buffsOn or
 * the buff window reads what has arrived in a page. Durations are stretched to ten minutes, or a
 * trap's blows to Infinity, while something has to be seen, and cut short when its end is due, so
 * that a slow machine does not decide the outcome.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SpritePointSchema } from '#proto/base';
import { giveBuff, takeBuff } from '../realm/server/combat/buffs';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { kindOf } from '../realm/server/combat/testField';
import { Trap } from '../realm/server/combat/Trap';
import type { Player as Character } from '../realm/server/Player';
import { command } from '../realm/server/rules/commands';
import { GameEnum } from '../src/core/GameEnum';
import type * as bullets from '../src/world/combat/bullet/BulletSystem';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
/**
 * Ten minutes in milliseconds, longer than a test needs. The window's countdown thus starts just
 * under 10:00, which is why it is matched as 09 and two digits.
 */
const LONG = 10 * 60_000;

/** The ids of the buffs that a client shows on somebody. */
const buffsOn = (player: Player, id: string) => () =>
  player.ask(
    ({ entityMgr }, [key, slot]) =>
      entityMgr
        .getEntity(key)
        ?.getComponent(slot)
        ?.buffs.map((buff) => buff.id),
    [id, ComponentConst.BUFF] as const,
  );

/** Open ground, where a tap meets nobody. */
function onTheMeadow({ common }: Character) {
  Object.assign(common, { mapId: '1002', point: create(SpritePointSchema, { x: 70, y: 190 }) });
}

/**
 * Selecting and reading back happen in one step, repeated until they agree, because the page may
 * not know the entity yet when the server has just spawned it.
 */
const select = (player: Player, id: string) =>
  expect.poll(() => player.ask(({ scene }, key) => (scene.setSelObj(0, key), scene.selectId), id)).toBe(id);

test('the buff window lists bonuses and buffs, counts down, and follows the server', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 32, commands: ['@vip 2'] });
  const hero = fighterOf(inRealm);
  giveBuff(hero, 'shield', { lasts: LONG });
  await player.click('buffMarkBtn');
  await player.seeText('侠名2级加成');
  // He is level 32 and the row speaks of eight levels more, so he is measured against level 40.
  // The s flag lets the dots run across line breaks in the html.
  await player.see('BuffWorldLvItem > html', /高出你8级.*15\.00%/s);
  await player.see('BuffPanel["寒冰护体"] > sTxt', /^09:\d\d$/);
  const first = await player.find('BuffPanel["寒冰护体"] > sTxt');
  await expect
    .poll(() => player.find('BuffPanel["寒冰护体"] > sTxt'))
    .not.toMatchObject({ text: first!.text });

  giveBuff(hero, 'warCry', { lasts: LONG, count: 2 });
  await player.see('BuffPanel["战神怒吼"] > cengTxt', '层数：2');
  giveBuff(hero, 'pet_add_damage');
  await player.seeText('灵宠助战');
  command('@vip 3');
  await player.seeText('侠名3级加成');
  await player.shot('buff-window');
  takeBuff(hero, 'warCry');
  await player.seeGone('BuffPanel["战神怒吼"]');

  // A fresh page has no memory of the buffs, so the shield must come from the server again. Other
  // buffs may still run, hence toContain.
  await player.reload();
  await expect.poll(buffsOn(player, hero.id)).toContain('shield');
});

test('a stun stops walking and casting until it ends; a poison is seen by others; a boss tells its traits', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 50, prepare: onTheMeadow });
  const hero = fighterOf(inRealm);
  const start = hero.sprite.tile;
  const tapGround = () => player.page.mouse.click(760, 430);
  // Two signs count as busy: steps left in his path, or a skill in control of him. An empty path
  // has length 0, which falls through to the second sign, and a missing component counts as idle.
  const isBusy = () =>
    player.ask(({ entityMgr }, slots) => {
      const own = entityMgr.getMainChar()!;
      return !!(
        own.getComponent(slots.MOVE)?.movePathArr.length || own.getComponent(slots.SKILL)?.hasSkillContorl
      );
    }, ComponentConst);

  giveBuff(hero, 'stun', { lasts: LONG });
  // He comes when the stun is there already.
  const { player: onlooker } = await playAs(realm, { prepare: onTheMeadow });
  // A boar's poison does not kill him, however slow the machine.
  const boar = hero.map.spawn(kindOf('野猪'), { x: start.x - 8, y: start.y }, 0, { sight: 0 });
  giveBuff(hero, 'poison', { lasts: LONG, caster: boar });
  for (const one of [player, onlooker]) await expect.poll(buffsOn(one, hero.id)).toEqual(['stun', 'poison']);
  await tapGround();
  expect(await isBusy()).toBe(false);
  await player.click('box_skill1');
  expect(await isBusy()).toBe(false);
  // The stun holds back his own deeds, not what is done to him: the poison's loss has to reach his
  // page meanwhile.
  await expect
    .poll(() => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.dataInfo!.curHp))
    .toBeLessThan(hero.maxHp);
  await player.shot('buff-stun');
  // Giving a buff that he already has sets its end anew, so 300 ms take the place of the ten
  // minutes. The pages must then show an empty list; undefined would mean that he or his buff
  // component is missing there.
  for (const id of ['stun', 'poison']) giveBuff(hero, id, { lasts: 300 });
  for (const one of [player, onlooker]) await expect.poll(buffsOn(one, hero.id)).toEqual([]);
  // On a slow machine a tap can count as a hold, which ends its walk.
  await expect.poll(() => tapGround().then(() => hero.sprite.tile)).not.toEqual(start);

  const boss = hero.map.spawn(kindOf('黑风寨主'), { x: start.x - 8, y: start.y + 4 }, 0, { sight: 0 });
  await select(player, boss.id);
  await player.click('BossBloodModule > btn_buff');
  await player.seeText('首领霸体');
  await player.shot('buff-boss');
  // The press that closes them also leads him out of a blow.
  await expect.poll(isBusy).toBe(false);
  // Read again once he stands idle, because the next tap has two effects to prove: it closes the
  // window and also sends him walking.
  const place = hero.sprite.tile;
  await tapGround();
  await player.seeGone('BuffPanel["首领霸体"]');
  await expect.poll(() => hero.sprite.tile).not.toEqual(place);
  await player.click('BossBloodModule > btn_buff');
  await player.seeText('首领霸体');
  hero.map.remove(boss);
  await player.seeGone('BuffPanel["首领霸体"]');
});

test("the exorcist's sword flies and returns, and his trap lies until its last blow", async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 30,
    prepare(character) {
      character.data.vocation = GameEnum.JOB_TYPE_QUMO;
      command(character, '@skills');
    },
  });
  const hero = fighterOf(inRealm);
  const { x, y } = hero.sprite.tile;
  // No place was prepared for him, so the boar's is reckoned from his own tile: same column, seven
  // rows up. A million life points and the stun keep it alive and on the spot for the sword.
  const boar = hero.map.spawn(kindOf('野猪'), { x, y: y - 7 }, 0, { sight: 0 });
  boar.hp = boar.maxHp = 1e6;
  giveBuff(boar, 'stun', { lasts: LONG });
  // It comes into sight with its buff.
  await expect.poll(buffsOn(player, boar.id)).toEqual(['stun']);
  await select(player, boar.id);
  /** A tap during a walk or another cast is dropped. */
  const tapUntil = (slot: string, isDone: () => unknown) =>
    expect.poll(async () => !!(await isDone()) || (await player.click(slot), false)).toBe(true);

  // How far the last sword has been from him, frame by frame.
  await player.use('/src/world/combat/bullet/BulletSystem.ts', ({ BulletSystem }: typeof bullets) => {
    const system = BulletSystem.instance;
    const add = system.add.bind(system);
    // Each new bullet gets its run wrapped before the system takes it over, so no frame is missed.
    // The distances go into the document's data, where the test can read them; a later bullet
    // starts its own list and overwrites the earlier one.
    system.add = (bullet) => {
      const [from, way] = [bullet.getMiddlePoint(), [0]];
      const run = bullet.run.bind(bullet);
      bullet.run = (time) => {
        run(time);
        way.push(Math.round(Math.hypot(bullet.x - from.x, bullet.y - from.y)));
        document.body.dataset.way = way.join();
      };
      add(bullet);
    };
  });
  // With distances 0, 60, 140, 90, 50 the farthest is 140 and the last lies under 70, so the sword
  // has come back. On its way out the last one is the farthest, and before any flight the list is
  // just 0; both give false.
  const hasReturned = async () => {
    const way = await player.page.evaluate(() => document.body.dataset.way?.split(',').map(Number) ?? [0]);
    const farthest = Math.max(...way);
    return farthest > 100 && way.at(-1)! < farthest / 2;
  };
  await tapUntil('box_skill1', hasReturned);
  await player.shot('bullet-sword');

  const trap = () => [...hero.map.sprites.values()].find((sprite) => sprite instanceof Trap);
  // It lies until it has been seen, however slow the machine.
  const keepTrap = async () => {
    await expect.poll(trap).toBeDefined();
    trap()!.blowsLeft = Infinity;
  };
  await player.click('btn_rest');
  // Tapping and keeping run side by side. Were the trap looked for only after the tapping had
  // ended, it could have spent its blows by then.
  await Promise.all([tapUntil('box_skill5', trap), keepTrap()]);
  const { id } = trap()!;
  const isShown = () => player.ask(({ entityMgr }, key) => entityMgr.hasEntity(key), id);
  await expect.poll(isShown).toBe(true);
  await player.shot('trap-taiji');
  // With a single blow left the trap ends at its next one, and the page has to drop it as well.
  trap()!.blowsLeft = 1;
  await expect.poll(isShown).toBe(false);
});
