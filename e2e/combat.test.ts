/*
 * Fights in the page and compares it with the realm: monsters, other players and a breakable jar.
 * A test sets the stage on the server, with places, life points and idle boars, then taps in the
 * page and polls both sides until they show the result. The look and sees helpers read an entity
 * as a page has it, while fighterOf gives the same player as the server has him. Things too brief
 * for polling, such as motions and flying numbers, are recorded inside the page by watchers that
 * must be in place before the first blow.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PkModeEnum, SpritePointSchema } from '#proto/base';
import { qingye } from '../realm/content/maps/layout/qingye';
import { jobSkills } from '../realm/content/tables/skills/jobSkills';
import { Monster, type MonsterOptions } from '../realm/server/combat/Monster';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import type { Player as Character } from '../realm/server/Player';
import { command } from '../realm/server/rules/commands';
import { tileOf } from '../realm/server/scene/places';
import { GameEnum } from '../src/core/GameEnum';
import type * as core from '../src/core/Global';
import type * as cooldowns from '../src/core/helpers/CDManager';
import type { Place } from '../src/core/helpers/tiles';
import type * as numbers from '../src/world/combat/results/BloodEffect';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import { MapConst } from '../src/world/map/MapConst';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const { JOB_TYPE_FUWEN: RUNE_MASTER, JOB_TYPE_SHOUHU: GUARDIAN, JOB_TYPE_QUMO: EXORCIST } = GameEnum;
/** Of the quick bar's slots, so many stand on its first page. */
const SLOTS_IN_SIGHT = 4;
/** Open ground, far from all monsters. */
const MEADOW = { x: 70, y: 190 };
/**
 * Counts tiles from the meadow unless told otherwise: (1, -9) gives column 71, row 181. Smaller
 * rows lie further up.
 */
const beside = (x: number, y: number, from = MEADOW) => ({ x: from.x + x, y: from.y + y });

function fighter(vocation: number, tile: Place = MEADOW, lv = 5, knowsAll = false) {
  const prepare = (character: Character) => {
    character.data.vocation = vocation;
    if (knowsAll) command(character, '@skills');
    Object.assign(character.common, { mapId: '1002', point: create(SpritePointSchema, tile) });
  };
  return playAs(realm, { lv, prepare });
}

/** A boar that stays where it is put until it is hit. */
function boarAt(near: Character, tile: Place, hp: number, options?: MonsterOptions) {
  // The kind is taken from a boar that already lives on this map, so a map without one makes this
  // throw. Life and its maximum are set alike, so "less than the maximum" means that it has been
  // hit.
  const { map } = fighterOf(near);
  const monsters = [...map.sprites.values()].filter((sprite) => sprite instanceof Monster);
  const kind = monsters.find(({ template }) => template.name === '野猪')!.template.id;
  const boar = map.spawn(kind, tile, 0, options);
  boar.hp = boar.maxHp = hp;
  return boar;
}

/** What a player sees of somebody; of himself without a key. */
const look = (player: Player, key = '') =>
  player.ask(
    ({ entityMgr, selection }, { key, slots }) => {
      const entity = key ? entityMgr.getEntity(key) : entityMgr.getMainChar();
      // An entity that the page does not have gives undefined, which callers use to wait until
      // somebody is gone.
      if (!entity) return undefined;
      const { tile_x: x, tile_y: y } = entity.positionComponent;
      return {
        tile: { x, y },
        hp: entity.dataInfo?.curHp,
        isDead: entity.dataInfo?.death,
        isShown: entity.renderComponent.visible,
        isSelected: selection.selectEntity === entity,
        isCasting: !!entity.getComponent(slots.SKILL)?.hasSkillContorl,
        motion: entity.getComponent(slots.MOTION)?.currMotion,
        mark: entity.getComponent(slots.EFFECT)?.effect && entity.getComponent(slots.EFFECT)?.effectID,
      };
    },
    { key, slots: ComponentConst },
  );

const sees = (player: Player, key: string, what: object) =>
  expect.poll(() => look(player, key)).toMatchObject(what);

/** Taps again and again until something has come of it: a tap is dropped during a walk or another cast. */
const castUntil = (cast: () => Promise<unknown>, isDone: () => unknown) =>
  expect
    .poll(async () => {
      // Asked before each tap, so nothing more is cast once the aim is reached.
      if (await isDone()) return true;
      await cast();
      return false;
    })
    .toBe(true);

/** Keeps every motion that a player sees somebody begin: a busy machine shows a short one for a single frame. */
async function watchMotions(player: Player, key: string) {
  await sees(player, key, { isShown: true });
  await player.ask(({ entityMgr }, key) => {
    // The play method of this one figure is wrapped, and each motion's name is added to the page
    // title, which can be read at leisure. The space before each name lets a pattern such as /
    // die/ match the beginning of a name.
    const { char } = entityMgr.getEntity(key)!.renderComponent;
    const play = char.play.bind(char);
    char.play = (motion, ...rest) => {
      document.title += ` ${motion}`;
      return play(motion, ...rest);
    };
  }, key);
  return () => player.page.title();
}

/** The same for the kinds of the numbers that fly. */
async function watchNumbers(player: Player) {
  await player.use('/src/world/combat/results/BloodEffect.ts', ({ BloodEffect }: typeof numbers) => {
    const { prototype } = BloodEffect;
    const start = prototype.start;
    // Changed on the prototype, so it holds for numbers of later blows too. The original runs
    // first, and a number is noted only if it then has a parent.
    prototype.start = function (this: typeof prototype, ...number) {
      start.apply(this, number);
      if (this.parent) document.body.dataset.numbers += ` ${this.number.value}`;
    };
  });
  return () => player.page.evaluate(() => document.body.dataset.numbers ?? '');
}

async function tap(player: Player, key: string) {
  // A figure can be hit by a tap only once its mesh is there. If the page lacks the entity, the
  // empty object stands in and the answer is false, so the wait goes on.
  await expect
    .poll(() =>
      player.ask(({ entityMgr }, key) => {
        const { char, isAwaited } = entityMgr.getEntity(key)?.renderComponent ?? {};
        return !!char?.skinMesh && !isAwaited;
      }, key),
    )
    .toBe(true);
  const { x, y } = await player.ask(
    ({ entityMgr, world }, { key, scale }) => {
      const { x, y } = entityMgr.getEntity(key)!.positionComponent;
      const camera = world.getCameraTopPoint();
      // Turns a place on the map into one on the screen. At a scale of 1, an entity at 1000, 800
      // under a camera at 600, 500 is tapped at 400, 275, the 25 being taken off to aim above its
      // own point.
      return { x: x * scale - camera.x, y: (y - 25) * scale - camera.y };
    },
    { key, scale: MapConst.MAP_SCALE },
  );
  await player.page.mouse.click(x, y);
  await sees(player, key, { isSelected: true });
}

const select = (player: Player, key: string) =>
  expect.poll(() => player.ask(({ scene }, key) => (scene.setSelObj(0, key), scene.selectId), key)).toBe(key);

test('a tapped boar is marked, walked to and struck; it flinches, fights back, dies, fades and returns', async () => {
  const { player, inRealm } = await fighter(GUARDIAN, MEADOW, 12);
  // Upwards, where a reach is shortest.
  const boar = boarAt(inRealm, beside(1, -9), 100_000, { respawn: 0 });
  const motions = await watchMotions(player, boar.id);
  const flown = await watchNumbers(player);
  await tap(player, boar.id);
  await sees(player, boar.id, { mark: 'ef/changjing/xianzemubiao_hong_byte' });

  // The second tap starts the fight.
  await tap(player, boar.id);
  await expect.poll(() => boar.hp).toBeLessThan(boar.maxHp);
  // Row 187 or less on the server shows that he really walked up to the boar from row 190.
  expect(inRealm.common.point!.y).toBeLessThan(MEADOW.y - 2);
  await expect.poll(motions).toMatch(/injured/);
  await expect.poll(motions).toMatch(/attack_01/);
  await expect.poll(flown).toMatch(/ \d+/);
  await expect.poll(flown).toMatch(/ -\d+/);
  await player.shot('combat-boar');

  boar.hp = 1;
  await expect.poll(motions).toMatch(/ die/);
  // The fight runs by itself since the second tap. Left on, it might strike down the boar that
  // returns.
  await player.ask(({ autoPlay }) => autoPlay.stopAll());
  // Falsy covers both ends: the body is hidden, or the page has dropped it altogether.
  await expect.poll(async () => (await look(player, boar.id))?.isShown).toBeFalsy();

  // The successor is known by its home, which is the very same tile object as the old boar's, not
  // merely an equal one.
  const nextBoar = () =>
    [...boar.map.sprites.values()].find(
      (one) => one instanceof Monster && one !== boar && one.home.tile === boar.home.tile,
    );
  await expect.poll(nextBoar).toBeDefined();
  await sees(player, nextBoar()!.id, { isShown: true, isDead: false });
  // The realm is shared, so the boar must not stay for the tests that follow.
  boar.map.remove(nextBoar()!);
});

test.each([RUNE_MASTER, GUARDIAN, EXORCIST])(
  'the five skills of job %i take effect, and cool down',
  async (job) => {
    const { player, inRealm } = await fighter(job, MEADOW, 60, true);
    const me = fighterOf(inRealm);
    for (const [index, { id, hurt, mp }] of jobSkills.get(job)!.entries()) {
      // The fifth skill has index 4 and stands on the second page of the row, so the page is
      // turned first.
      if (index === SLOTS_IN_SIGHT) await player.click('btn_rest');
      // Charges move him about, so each boar is placed eight columns from where he is now, on the
      // side that leads back: at column 79 it gets 71, at column 70 it gets 78.
      const boar = boarAt(inRealm, beside(me.sprite.tile.x > MEADOW.x + 8 ? -8 : 8, 0, me.sprite.tile), 1e8);
      // A boar that is busy for ever and has no skills does nothing of its own, so changes of
      // place and life come from the skill under test.
      boar.busyUntil = Infinity;
      boar.skills.length = 0;
      await select(player, boar.id);
      await castUntil(
        () => player.click(`box_skill${index + 1}`),
        () => me.cooldowns.has(String(id)),
      );
      await sees(player, '', { isCasting: false });
      if (hurt) await expect.poll(() => boar.hp).toBeLessThan(boar.maxHp);
      // Charges and knocks leave both sides of one mind.
      await expect.poll(async () => distance((await look(player))!.tile, me.sprite.tile)).toBeLessThan(2);
      await expect.poll(async () => distance((await look(player, boar.id))!.tile, boar.tile)).toBeLessThan(2);
      me.map.remove(boar);
      // Waiting until the page has lost this boar keeps it out of the way of the next skill.
      await expect.poll(() => look(player, boar.id)).toBeUndefined();
      if (!mp) continue;

      const refusals = await player.use(
        '/src/core/helpers/CDManager.ts',
        async ({ CDManager }: typeof cooldowns, { id, slot }) => {
          const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
          const hero = Global.model.entityMgr.getMainChar()!;
          const skills = hero.getComponent(slot, true);
          const { curMp } = hero.dataInfo!;
          // Three refusals are gathered. The skill has just been cast, so it must not have cooled
          // down. Then the cooldown is lifted and mana set to 1, leaving mana as the sole
          // obstacle; last, mana is restored and the cooldown made endless, leaving the cooldown
          // alone. A single false could not tell which rule had held.
          const hasCooledDown = (CDManager.getCD(id) ?? 0) <= 0;
          CDManager.setCD(id, -1);
          hero.dataInfo!.curMp = 1;
          const castsWithoutMana = skills.useSkill(id);
          hero.dataInfo!.curMp = curMp;
          CDManager.setCD(id, Infinity);
          return [hasCooledDown, castsWithoutMana, skills.useSkill(id)];
        },
        { id: String(id), slot: ComponentConst.SKILL },
      );
      expect(refusals).toEqual([false, false, false]);
    }
  },
);

/**
 * Declared below the test that uses it, which works because a test's body runs after the whole
 * module has been read.
 */
const distance = (a: Place, b: Place) => Math.hypot(a.x - b.x, a.y - b.y);

test('another player is struck only in free mode; he sees the blow, and walks again after his death', async () => {
  const [one, other] = await Promise.all([
    fighter(GUARDIAN, MEADOW, 60),
    fighter(RUNE_MASTER, beside(3, 0), 60),
  ]);
  const [attacker, victim] = [fighterOf(one.inRealm), fighterOf(other.inRealm)];
  const motions = await watchMotions(other.player, attacker.id);
  const strike = () => one.player.click('box_skill1');
  await tap(one.player, victim.id);
  await strike();
  await one.player.seeText('当前模式不能攻击对方');

  await one.player.click('vipMarkBtn', 'box_state3');
  await expect.poll(() => one.inRealm.data.attackMode).toBe(PkModeEnum.NOLIMIT);
  // A slow machine must not lose the race with the revive window's countdown.
  await other.player.ask(
    ({ user }) => void Object.assign(user.getGameSetVo('autoFreeRebirthTime'), { value: '999' }),
  );
  // Still full life here shows that the refused blow did nothing on the server either.
  expect(victim.hp).toBe(victim.maxHp);
  await castUntil(strike, async () => /attack_0/.test(await motions()));
  await castUntil(strike, () => victim.hp < victim.maxHp);
  await expect.poll(() => other.player.ask(({ scene }) => scene.hurtMeIDs)).toEqual([attacker.id]);
  await castUntil(strike, () => {
    // Lowers him to 1 so that the next blow kills. Taking the smaller value leaves 0 at 0; a plain
    // assignment would undo a death.
    victim.hp = Math.min(victim.hp, 1);
    return victim.isDead;
  });
  for (const { player } of [one, other]) await sees(player, victim.id, { isDead: true, motion: 'die' });
  await other.player.shot('combat-dead');

  await other.player.click('Relive_normal > btn_2');
  for (const { player } of [one, other]) await sees(player, victim.id, { isDead: false, motion: 'stand' });
  const goal = beside(8, 2);
  await other.player.ask(({ systems }, goal) => systems.findPathSystem.currMapFindPath(null, goal), goal);
  // The goal is column 78, row 192. The other player's page must show him there, so the walk has
  // gone through the server.
  await sees(one.player, victim.id, { tile: goal });
});

test('a blow breaks a jar, of which the realm hears nothing', async () => {
  const jar = qingye.objects!.find(({ id }) => id === 'farmJar2')!;
  const { player, inRealm } = await fighter(GUARDIAN, beside(2, 0, tileOf(jar.at)));
  await sees(player, jar.id, { isDead: false });
  await player.ask(
    ({ entityMgr, entityUtils }, key) => entityUtils.mainCharFace2Entity(entityMgr.getEntity(key)!),
    jar.id,
  );
  await player.click('box_skill1');
  // The jar breaks without having been selected: facing it was enough.
  await sees(player, jar.id, { isDead: true, motion: 'die', isSelected: false });
  await sees(player, '', { isCasting: false });
  await player.shot('combat-jar');
  // Read after the cast has ended in the page. A cast that had reached the server would have left
  // a cooldown, as in the skill test above.
  expect(fighterOf(inRealm).cooldowns.size).toBe(0);
});
