/*
 * Plays whole fights between clients and monsters in a test realm and checks both what the clients
 * hear and what the realm itself holds. A test usually takes a field, lets heroes join at FIELD
 * and spawns monsters at offsets in tiles from there; the fight then advances through realm.pass,
 * in milliseconds. Casts go in through use, which hands back the answer, while blows that need an
 * exact strength or come from a monster go straight through strike. Messages are read from the
 * client with last, heard, order and tips, so a test that asks about new ones first calls forget.
 * Health, foes, chants and places are read from the fighters and sprites, which a test may also
 * set by hand to reach a situation at once.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PkModeEnum, ResultTypeEnum } from '#proto/base';
import { CS154_PlayerMoveSchema, CS3_InitEyeShotSchema, SC155_CorrectPositionSchema } from '#proto/common';
import * as skill from '#proto/skill';
import { RevivePlace } from '../../../src/core/RevivePlace';
import { MapConst } from '../../../src/world/map/MapConst';
import { marks, monsterSkill } from '../../content/tables/skills/monsterSkills';
import { setAmounts } from '../amounts';
import { BossFight } from '../bosses/BossFight';
import { fieldRows } from '../bosses/bossStates';
import { hasBuff } from '../combat/buffs';
import type { Fighter } from '../combat/Fighter';
import { markOf } from '../combat/marks';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { takeFreeRevival } from '../combat/revival';
import { Knock, strike } from '../combat/strike';
import { bossesOf } from '../combat/testBoss';
import { field, FIELD, kindOf, use } from '../combat/testField';
import type { Deed } from '../rules/deeds';
import { groundDistance, tilesBetween } from '../scene/places';
import { sceneOf } from '../scene/Scene';

const TIP_FELL_AWAY = 13_009;
const TIP_RECOVERS = 13_010;
const [FIREBALL, ICE_SPEAR, FIRE_RAIN] = ['110000', '110100', '110300'];
const [SWEEP, CHARGE, QUAKE, WAR_CRY, HEAL] = ['120100', '120200', '120300', '120400', '130200'];

afterEach(() => void vi.restoreAllMocks());

/**
 * Keeps the order of the answer and drops entries whose status is 0, such as a heal, so an empty
 * list means that nobody was hurt.
 */
const hurtIn = ({ attackResultData }: skill.SC351_UseSkill) =>
  attackResultData.filter(({ status }) => status).map(({ id }) => id);

test('a newcomer fells a boar in a few blows; it fights back, lies, goes and returns', () => {
  const deeds: Deed[] = [];
  const slain = vi.fn();
  // Both hooks are recorded, so that the test can show one kill reported once as a deed and once
  // as a slaying.
  const { realm, map, join, spawn } = field({ happened: (_, deed) => deeds.push(deed), slain });
  const [hero, onlooker] = [join({ lv: 7 }), join()];
  const boar = spawn('野猪', 8, 0, { respawn: 12_000 });

  expect(use(hero, FIREBALL, boar)).toMatchObject({ result: 1, realId: '0.5', currentPoint: FIELD });
  expect(hurtIn(onlooker.last(skill.SC351_UseSkillSchema)!)).toEqual([boar.id]);
  hero.forget();
  // Two seconds let the boar walk the 8 tiles and strike back.
  realm.pass(2000);
  expect(hero.last(skill.SC351_UseSkillSchema)).toMatchObject({ id: boar.id, skillId: '200000' });
  expect(hero.order.indexOf(351)).toBeLessThan(hero.order.indexOf(353));

  // Starts at 1 because the first fireball has already been cast. The limit of 10 only ends the
  // loop should the boar never die; the real bound is the 5 below.
  let blows = 1;
  for (; !boar.isDead && blows < 10; blows++) {
    realm.pass(900);
    use(hero, FIREBALL, boar);
  }
  expect(blows).toBeLessThanOrEqual(5);
  expect(hero.state.currentExp).toBeGreaterThan(0);
  expect(deeds.filter(({ kind }) => kind === 'kill')).toEqual([
    { kind: 'kill', monsterId: boar.template.id, mapId: '1002' },
  ]);
  // Each call is reduced to the ids of its two arguments, the slain monster first and then the
  // slayer; the single pair also shows that there was just one call.
  expect(slain.mock.calls.map((both) => both.map(({ id }) => id))).toEqual([[boar.id, hero.player.id]]);
  // The death is told some time after the last blow: message 354 is still absent here and has come
  // 3200 ms later.
  expect(hero.order).not.toContain(354);
  realm.pass(3200);
  expect(hero.last(skill.SC354_DeathSchema)?.id).toBe(boar.id);
  // Now 13,200 ms have passed since the death, more than the 12,000 of the respawn. The list holds
  // the health of every monster on the map, so one full value means that the old body is gone and
  // just one boar is back.
  realm.pass(10_000);
  expect([...map.sprites.values()].flatMap((one) => (one instanceof Monster ? one.hp : []))).toEqual([
    boar.maxHp,
  ]);
});

test('what may not be cast is answered with 0, and costs nothing', () => {
  const { realm, join, spawn } = field();
  const hero = join({ lv: 30 });
  const [near, far] = [spawn('黑风寨主', 8), spawn('野猪', 20)];
  const fighter = fighterOf(hero.player);
  // The shape shared by all refusals; toMatchObject compares the empty list exactly, so nobody may
  // have been hit.
  const refused = { result: 0, realId: '0.5', attackResultData: [] };

  // Four grounds are tried in this test: a skill that the hero of this job does not have, a target
  // 20 tiles off, a chanted skill without its chant, and further down a running cool-down or too
  // little mana.
  expect(use(hero, SWEEP, near)).toMatchObject(refused);
  expect(use(hero, ICE_SPEAR, far)).toMatchObject(refused);
  expect(hero.last(skill.SC369_CearCDSchema)?.skillId).toBe(ICE_SPEAR);
  expect(use(hero, FIRE_RAIN, near)).toMatchObject(refused);
  // Checked after three refusals and before the first cast that succeeds, which costs 10.
  expect(fighter.mp).toBe(fighter.maxMp);

  expect(use(hero, ICE_SPEAR, near).attackResultData[0].curMp).toBe(fighter.maxMp - 10);
  expect(use(hero, ICE_SPEAR, near)).toMatchObject(refused);
  // A refusal for a cool-down that really runs must not be followed by the message that clears it,
  // unlike the refusal for distance above.
  expect(hero.order).not.toContain(369);
  realm.pass(4000);
  // Set after the time has passed, so that only the mana can be the ground: 9 is one short of the
  // cost, and 10 is just enough and leaves 0.
  fighter.mp = 9;
  expect(use(hero, ICE_SPEAR, near)).toMatchObject(refused);
  fighter.mp = 10;
  expect([use(hero, ICE_SPEAR, near).result, fighter.mp]).toEqual([1, 0]);
});

test('what is left of a cool-down is told after a refusal and at each login; a cast may come somewhat early', () => {
  const { realm, join, spawn } = field();
  const hero = join();
  const boss = spawn('黑风寨主', 8);
  // Without skills the boss cannot strike, so nothing but the cool-down decides about the casts.
  boss.skills.length = 0;
  // Gathers the messages heard since the last forget into one table from skill to time left; a
  // later message for the same skill replaces an earlier one.
  const told = () =>
    Object.fromEntries(
      hero.heard(skill.SC401_UpdateSkillCdSchema).map(({ skillId, leftTime }) => [skillId, leftTime]),
    );
  use(hero, ICE_SPEAR, boss);
  realm.pass(1000);
  hero.forget();
  expect(use(hero, ICE_SPEAR, boss).result).toBe(0);
  // The cool-down lasts 4000 ms and 1000 have gone. The refused attempt has not started it anew.
  expect(told()).toEqual({ [ICE_SPEAR]: 3000 });
  hero.forget();
  hero.logOut().logIn();
  // What was cast into a dead line is ready.
  expect(told()).toMatchObject({ [ICE_SPEAR]: 3000, [FIRE_RAIN]: 0 });
  // The second cast comes 3200 ms after the first, 800 early, and is accepted.
  realm.pass(2200);
  expect(use(hero, ICE_SPEAR, boss).result).toBe(1);
  // Only 400 ms would be missing if the cool-down ran from the second cast, less than was just
  // forgiven. The refusal shows that time gained by an early cast is not given away: counted from
  // 4000, the skill is ready at 8000, and this is 6800.
  realm.pass(3600);
  expect(use(hero, ICE_SPEAR, boss).result).toBe(0);
});

test('a chant is relayed, and must have lasted', () => {
  const { realm, join, spawn } = field();
  const [hero, onlooker] = [join(), join()];
  const boar = spawn('野猪', 8);
  const chant = () => hero.ask(skill.CS368_YinchangSchema, { skillId: FIRE_RAIN, point: { x: 1, y: 2 } });
  chant();
  expect(onlooker.last(skill.SC368_YinchangSchema)).toMatchObject({ id: hero.player.id, skillId: FIRE_RAIN });
  // No time has passed since the chant began, so the cast is refused, and the onlooker is told to
  // stop showing it.
  expect(use(hero, FIRE_RAIN, boar).result).toBe(0);
  expect(onlooker.last(skill.SC352_StopUseSkillSchema)?.id).toBe(hero.player.id);
  // The failed attempt has used up the first chant, so a new one is begun before waiting.
  chant();
  realm.pass(900);
  // He has run on meanwhile.
  fighterOf(hero.player).sprite.stand({ x: FIELD.x - 12, y: FIELD.y });
  expect(hurtIn(use(hero, FIRE_RAIN, boar))).toEqual([boar.id]);
});

test("a player's chant outlasts a knock, as it does in his client", () => {
  const { realm, join, spawn } = field();
  const hero = join();
  const boar = spawn('野猪', 8);
  hero.ask(skill.CS368_YinchangSchema, { skillId: FIRE_RAIN });
  // Pushes the hero 50 pixels to the right of wherever he stands when the blow lands.
  const knock = { type: Knock.repel, to: ({ sprite }: Fighter) => ({ x: sprite.x + 50, y: sprite.y }) };
  strike(boar, [fighterOf(hero.player)], { skillId: '200000', amount: 1, knock });
  // The chant is not begun again after the knock, so the cast succeeds only if the first one has
  // kept running.
  realm.pass(900);
  expect(hurtIn(use(hero, FIRE_RAIN, boar))).toEqual([boar.id]);
});

test.each([
  ['rectangle', 1, ICE_SPEAR, ['ahead', 'far']],
  ['sector', 2, SWEEP, ['ahead', 'aside']],
  ['circle', 2, QUAKE, ['ahead', 'aside', 'behind']],
])('the realm judges a %s by itself', (_, job, skillId, hit) => {
  const { join, spawn } = field();
  const hero = join({ job });
  // Offsets in tiles from the hero, who faces right. The expected names follow this order, because
  // the boss spawned first is also listed first.
  const places = { ahead: [4, 0], aside: [4, 3], behind: [-7, 0], far: [16, 0] };
  const names = new Map(Object.entries(places).map(([name, [x, y]]) => [spawn('黑风寨主', x, y).id, name]));
  const { x, y } = fighterOf(hero.player).sprite;
  // No target is named, only a point 100 pixels to the right, so the realm has to find everybody
  // in the shape on its own.
  const result = use(hero, skillId, undefined, { x: x + 100, y });
  expect(hurtIn(result).map((id) => names.get(id))).toEqual(hit);
});

test("knocks and charges move the realm's sprites; a boss stands firm", () => {
  const { join, spawn } = field();
  const hero = join({ job: 2 });
  const { sprite } = fighterOf(hero.player);
  const [guard, boss] = [spawn('遗迹石卫', 4), spawn('黑风寨主', 3)];
  // Gives the type of each result in turn; one body can appear twice, once for the hurt and once
  // for being moved.
  const moves = (skillId: string) => use(hero, skillId, guard).attackResultData.map(({ type }) => type);

  expect(moves(SWEEP)).toEqual([0, 3, 0]);
  // The sweep throws the guard from 4 tiles to 6, while the boss, struck by the same blow, stays
  // at 3.
  expect([guard.tile.x, boss.tile.x]).toEqual([FIELD.x + 6, FIELD.x + 3]);
  expect(moves(WAR_CRY)).toEqual([0, 5, 0]);
  // The war cry works the other way and draws the guard from 6 tiles to 3.
  expect(guard.tile.x).toBe(FIELD.x + 3);
  guard.stand({ x: FIELD.x + 12, y: FIELD.y });
  // The answer names the point where the charge began, although the hero's sprite in the realm has
  // already arrived beside the guard.
  expect(use(hero, CHARGE, guard).currentPoint).toMatchObject(FIELD);
  expect(groundDistance(sprite, guard)).toBeLessThan(30);
});

test('a heal stops at full health, and makes nobody flinch', () => {
  const hero = field().join({ job: 3 });
  const fighter = fighterOf(hero.player);
  // Just 7 points are missing, so the heal has to report 7 and not its full strength.
  fighter.hp -= 7;
  expect(use(hero, HEAL).attackResultData).toMatchObject([{ status: 0, shuxingHp: 7, curHp: fighter.maxHp }]);
});

test('a monster gives up far from home, and is whole again; a fierce one needs no reason', () => {
  const { realm, join, spawn } = field();
  const hero = join({ lv: 5 });
  const { sprite } = fighterOf(hero.player);
  const [wolf, bandit] = [spawn('灰狼', 6, 0, { leash: 300 }), spawn('黑风山贼', -6, 0, { leash: 300 })];
  // Both stand 6 tiles away; only the bandit attacks unprovoked, and the wolf waits until it is
  // struck.
  realm.pass(400);
  expect([wolf.foe?.id, bandit.foe?.id]).toEqual([undefined, hero.player.id]);
  use(hero, FIREBALL, wolf);
  expect(wolf.hp).toBeLessThan(wolf.maxHp);
  // Moves the hero far beyond the leash of 300, so the wolf drops him, and its health is full
  // again.
  sprite.stand({ x: FIELD.x - 25, y: FIELD.y - 25 });
  realm.pass(5000);
  expect([wolf.foe?.id, wolf.hp]).toEqual([undefined, wolf.maxHp]);
});

test('whoever lives beside somebody falls upon nobody who talks to him', () => {
  const { realm, map, join, spawn } = field();
  const { sprite } = fighterOf(join({ lv: 5 }).player);
  // Someone outside the safe areas is needed, since within them the protection could come from the
  // area instead of the person.
  const { x, y } = map.people.map(({ commonData }) => commonData.point).find((tile) => !map.isSafeAt(tile))!;
  // The offset of spawn counts from FIELD, so FIELD is taken off again to place the bandit 6 tiles
  // to the right of the person.
  const bandit = spawn('黑风山贼', x + 6 - FIELD.x, y - FIELD.y);
  // Puts both back in place and clears the foe first, so that the second trial does not inherit
  // anything from the one before.
  const isNoticed = (dx: number) => {
    sprite.stand({ x: x + dx, y });
    bandit.stand({ x: x + 6, y });
    bandit.foe = undefined;
    realm.pass(400);
    return !!bandit.foe;
  };
  // At 3 tiles from the person the hero is also 3 from the bandit, yet is left alone; at 8 he is
  // only 2 from it, but far enough from the person to be attacked.
  expect([isNoticed(3), isNoticed(8)]).toEqual([false, true]);
});

test.each([
  ['the side', 12, 3],
  ['behind', 6, 0],
  ['the front', 6, 8],
  ['one spot beside him', 9, 3],
  ['under his feet', 6, 3],
])('a pack that comes from %s stands around its foe, where each is seen', (_, dx, dy) => {
  const { realm, join, spawn } = field();
  const hero = fighterOf(join({ lv: 60 }).player);
  // The hero stands at offset 6, 3, so the rows above place the pack 6 tiles to his right, 3
  // above, 5 below, 3 to the right, or on his own tile.
  hero.sprite.stand({ x: FIELD.x + 6, y: FIELD.y + 3 });
  // All four start on one tile and have to spread out by themselves.
  const pack = [0, 1, 2, 3].map(() => spawn('野猪', dx, dy));
  for (const boar of pack) boar.foe = hero;
  realm.pass(6000);
  const { x, y } = hero.sprite;
  for (const [i, boar] of pack.entries()) {
    // The road is narrow: who finds no room on it strikes over another.
    expect(groundDistance(boar, hero.sprite)).toBeLessThanOrEqual(150);
    expect(groundDistance(boar, hero.sprite)).toBeGreaterThanOrEqual(75);
    // Distance alone would let a boar stand straight above or below him. One higher up on the
    // screen needs 25 pixels to the side, one level with him or lower needs 48.
    expect(Math.abs(boar.x - x)).toBeGreaterThanOrEqual(boar.y < y ? 25 : 48);
    // Slicing from i + 1 compares each pair once and no boar with itself.
    for (const other of pack.slice(i + 1)) expect(groundDistance(boar, other)).toBeGreaterThanOrEqual(60);
  }
});

test('a boss stands off by its own size; from who has run into it, it steps back before its next blow', () => {
  let blows = 0;
  const { realm, join, spawn } = field({ cast: () => void blows++ });
  const hero = fighterOf(join({ lv: 60 }).player);
  const boss = spawn('黑风寨主', 12);
  boss.foe = hero;
  // Nobody is pushed about.
  boss.skills.splice(1);
  // The gap grows with the scale of the boss: at scale 2, for example, it would be 70 * 2 - 20 =
  // 120 pixels.
  const isClear = () => groundDistance(boss, hero.sprite) >= 70 * boss.template.monsterScale - 20;
  realm.pass(6000);
  expect(isClear()).toBe(true);
  for (let i = 0; i < 3; i++) {
    const before = blows;
    // Puts the hero right under the boss, which must have its distance again within 1800 ms and
    // have struck within 4200.
    hero.sprite.stand(boss.tile);
    realm.pass(1800);
    expect(isClear()).toBe(true);
    realm.pass(2400);
    expect(blows).toBeGreaterThan(before);
  }
});

test('a boss that comes from behind steps aside, where its foe does not hide its head', () => {
  const { realm, join, spawn } = field();
  const hero = fighterOf(join({ lv: 60 }).player);
  const boss = spawn('赤鬃猪王', 6, 0);
  // The boss starts 5 tiles straight above him, the place from which it would cover him unless it
  // moved sideways.
  hero.sprite.stand({ x: FIELD.x + 6, y: FIELD.y + 5 });
  boss.foe = hero;
  boss.skills.splice(1);
  realm.pass(4000);
  expect(Math.abs(boss.x - hero.sprite.x)).toBeGreaterThan(70);
});

test('a large body is struck from further off, wherever the client lets it be', () => {
  const { join, spawn } = field();
  const hero = join({ job: 2 });
  // Both stand at the same 10 tiles, so only the size of the body can make the difference.
  const [boar, snake] = [spawn('野猪', 10), spawn('赤练蛇后', 10)];
  expect(use(hero, SWEEP, boar).result).toBe(0);
  expect(hurtIn(use(hero, SWEEP, snake))).toEqual([snake.id]);
});

test('a boss chants its quake, and who runs out of it is spared', () => {
  const { realm, join, spawn } = field();
  const [runner, stayer] = [join({ lv: 20 }), join({ lv: 20 })];
  const boss = spawn('黑风寨主', 7);
  // Whoever is led to him has got there by then.
  realm.pass(3000);
  expect([boss.foe, boss.chant]).toEqual([expect.anything(), undefined]);
  // Stops at most 200 ms after the chant has begun, which leaves the runner nearly all of it to
  // get away.
  for (let i = 0; i < 10 && !boss.chant; i++) realm.pass(200);
  expect(stayer.last(skill.SC368_YinchangSchema)?.skillId).toBe('200200');
  // The first tile that he sees beside the marked ground.
  const away = Math.ceil(marks.bossQuake.radius / MapConst.TILE_SIZE);
  fighterOf(runner.player).sprite.stand({ x: boss.tile.x - away, y: boss.tile.y });
  realm.pass(marks.bossQuake.chant + 200);
  // Both stood in reach when the chant began, but the blow is judged by where they are when it
  // falls: only the one who stayed is hit.
  expect(hurtIn(stayer.last(skill.SC351_UseSkillSchema)!)).toEqual([stayer.player.id]);
  const { hp, maxHp } = fighterOf(stayer.player);
  expect(hp / maxHp).toBeLessThan(0.6);
});

test('each kind of boss marks the ground in his own manner, and some do more near their end', () => {
  const { realm, join, spawn, map } = field();
  const hero = join({ lv: 60 });
  const { sprite } = fighterOf(hero.player);
  /** What he marks at first, and how far from the hero, who then runs aside. */
  const marksOf = (name: string, life = 1) => {
    const boss = spawn(name, 3);
    boss.hp = boss.maxHp * life;
    boss.foe = fighterOf(hero.player);
    const seen: [skill: string, distance: number][] = [];
    // Watches for 50 steps of 200 ms, ten seconds in all.
    for (let step = 0; step < 50; step++) {
      // Remembered before time passes, so that a chant lasting several steps is noted once, when
      // it begins.
      const { chant } = boss;
      realm.pass(200);
      // Refilled at each step, so that the hero outlives the blows for the whole watch.
      fighterOf(hero.player).hp = 1e6;
      if (!boss.chant || boss.chant === chant) continue;
      seen.push([boss.chant.skill.row.name, groundDistance(markOf(boss)!, sprite)]);
      // Runs to and fro between two places 9 tiles apart, so a second mark can only be at him if
      // the boss has aimed anew.
      sprite.stand({ x: sprite.tile.x === FIELD.x ? FIELD.x + 9 : FIELD.x, y: FIELD.y });
    }
    // The boss goes and the hero returns to FIELD, so that the next kind starts under the same
    // conditions.
    map.remove(boss);
    sprite.stand(FIELD);
    return seen.map(([skillName, distance]) => `${skillName}${distance < 20 ? ' at him' : ''}`);
  };
  expect(marksOf('啸月狼王')).toEqual(['扑影 at him', '扑影 at him']);
  expect(marksOf('赤练蛇后')).toEqual(['毒沼 at him']);
  expect(marksOf('幽冥鬼帝')).toEqual(['震地', '鬼火 at him']);
  expect(marksOf('金甲蛮王')).toEqual(['震地']);
  // The same boss at 30 percent of its health adds a second mark that it does not use when whole.
  expect(marksOf('金甲蛮王', 0.3)).toEqual(['震地', '狂怒 at him']);
});

/** A boss that knows only one thing besides its plain attack, and a hero some tiles away. */
function duelWith(name: string, art: number, { job = 2, distance = 3 } = {}) {
  // The people of a new realm are drawn by lot: with one number for all, no name would do for the second.
  vi.restoreAllMocks();
  // Made only after the mocks are restored, and anew for each duel, so nothing carries over
  // between duels within one test.
  const arena = field();
  const hero = arena.join({ lv: 60, job });
  const boss = arena.spawn(name, distance);
  // Keeps the first skill, the plain attack, and replaces everything after it with the one art
  // under test.
  boss.skills.splice(1, Infinity, boss.skill(String(art))!);
  // Half its health leaves room for a gain to show.
  boss.hp = boss.maxHp / 2;
  boss.foe = fighterOf(hero.player);
  // They have been at it for long.
  boss.metAt = 0;
  return { ...arena, hero, boss, own: fighterOf(hero.player) };
}

test('falling rocks spare who stands beside their master, and only those', () => {
  const { realm, boss, own } = duelWith('镇洞石王', monsterSkill.rockfall);
  realm.pass(2000);
  // With the hero starting only 3 tiles away the rocks are not begun, so each trial below first
  // moves him 14 tiles off.
  expect(boss.chant).toBeUndefined();
  const struckAt = (dx: number) => {
    // He stands far off until the chant starts and only then goes to the place being tried, since
    // the place at the end of the chant is what counts.
    own.sprite.stand({ x: boss.tile.x - 14, y: FIELD.y });
    own.hp = own.maxHp;
    boss.cooldowns.clear();
    for (let i = 0; i < 20 && !boss.chant; i++) realm.pass(200);
    own.sprite.stand({ x: boss.tile.x + dx, y: FIELD.y });
    realm.pass(marks.bossRockfall.chant + 200);
    // A plain loss would prove nothing, because the boss still has its ordinary attack; only the
    // rocks take more than 40 percent.
    return own.hp < own.maxHp * 0.6;
  };
  // Struck at 14 and 10 tiles, spared at 5 on either side, so the edge of the spared ground lies
  // between 5 and 10 tiles.
  expect([-14, -10, -5, 5].map(struckAt)).toEqual([true, true, false, false]);
});

test('a boss gathers an armour of rock, unless a blow that stuns, throws or poisons breaks it', () => {
  const lossAfter = (strikesWith?: string) => {
    const { realm, hero, boss } = duelWith('太古石王', monsterSkill.armour);
    realm.pass(400);
    expect(boss.chant).toBeDefined();
    if (strikesWith) use(hero, strikesWith, boss);
    // Read at once after the strike, since later the chant would be gone in any case.
    const isBroken = !boss.chant;
    realm.pass(5000);
    // Taken after the wait, so that neither the breaking blow nor its damage counts in the
    // measured loss.
    const before = boss.hp;
    strike(fighterOf(hero.player), [boss], { skillId: '', amount: 1000 });
    return [isBroken, before - boss.hp];
  };
  // The armour lets a quarter through, 250 of 1000. It forms if nobody strikes or if 120000 hits,
  // while the sweep and the charge break the chant and leave the boss open to the full 1000.
  expect([undefined, '120000', SWEEP, CHARGE].map(lossAfter)).toEqual([
    [false, 250],
    [false, 250],
    [true, 1000],
    [true, 1000],
  ]);
});

test('a boss recovers while the idol stands that it has called, for a while', () => {
  const { realm, map, hero, boss, own } = duelWith('拜石教主', monsterSkill.idol);
  const idol = () =>
    [...map.sprites.values()].find((one) => one instanceof Monster && one !== boss) as Monster;
  // Lets time pass and tells whether health has risen; the calls below therefore depend on their
  // order.
  const gains = (time: number) => {
    const before = boss.hp;
    realm.pass(time);
    return boss.hp > before;
  };
  expect(gains(3000)).toBe(true);
  strike(own, [idol()], { skillId: '', amount: 1e6 });
  expect(gains(5000)).toBe(false);
  // Lets the boss call a second idol at once instead of waiting for the skill.
  boss.cooldowns.clear();
  expect(gains(3000)).toBe(true);
  realm.pass(38_000);
  // The entries are evaluated from left to right: the idol is already gone after its time, and
  // three more seconds bring no health.
  expect([idol(), gains(3000)]).toEqual([undefined, false]);
  boss.cooldowns.clear();
  realm.pass(1000);
  // The boss is felled while its third idol stands, and the idol has to vanish with it.
  strike(fighterOf(hero.player), [boss], { skillId: '', amount: 1e9 });
  expect(idol()).toBeUndefined();
});

test('who comes into the midst of a fight sees the blow that is about to fall; his own fight waits for him with it', () => {
  const { realm, join, spawn } = field();
  const [hero, mate] = [join({ lv: 20 }), join({ lv: 20 })];
  spawn('黑风寨主', 7).metAt = 0;
  // The blow is about to fall when the hero leaves and returns, so his new client must be told of
  // a chant that began before it was there.
  realm.pass(marks.bossQuake.chant - 200);
  hero.logOut().logIn();
  expect(hero.last(skill.SC368_YinchangSchema)?.skillId).toBe('200200');
  realm.pass(400);
  expect(hurtIn(mate.last(skill.SC351_UseSkillSchema)!)).toContain(mate.player.id);

  const cave = sceneOf(realm.game).open('F400');
  sceneOf(realm.game).send(hero.player, cave);
  hero.ask(CS3_InitEyeShotSchema);
  // In a scene of his own nobody else is present, so the fight can wait for him.
  const boss = cave.spawn(kindOf('黑风寨主'), fighterOf(hero.player).sprite.tile);
  boss.metAt = 0;
  realm.pass(marks.bossQuake.chant - 200);
  // This second is longer than what was left of the chant; without the pause the blow would fall
  // while he is away.
  hero.logOut().realm.pass(1000);
  hero.logIn();
  // Nearly a full chant passes after his return and still no blow has come, so the chant started
  // over instead of resuming with its last 200 ms.
  realm.pass(marks.bossQuake.chant - 200);
  expect([!!boss.chant, hero.last(skill.SC351_UseSkillSchema)]).toEqual([true, undefined]);
});

test('a boss of the open land and who need not fell it leave each other alone, until he chooses it', () => {
  // This realm says that the hero has no need to fell that kind of boss; other monsters are not
  // affected.
  const { realm, join, spawn } = field({ hunts: (_, id) => id !== kindOf('黑风寨主') });
  const hero = join({ lv: 20, job: 2 });
  const [boss, bandit] = [spawn('黑风寨主', 3, 0), spawn('黑风山贼', 4, 1)];
  const foes = () => [boss, bandit].map(({ foe }) => foe?.player?.id);
  const { id } = hero.player;
  for (const one of [boss, bandit]) one.skills.length = 0;
  realm.pass(400);
  expect(foes()).toEqual([undefined, id]);
  // The boss stands 3 tiles away, within reach of the quake, but is spared, because the cast was
  // aimed at the bandit.
  expect(hurtIn(use(hero, QUAKE, bandit))).toEqual([bandit.id]);
  // Naming the boss as target counts as choosing it: it is hurt, and takes him for its foe.
  expect(hurtIn(use(hero, SWEEP, boss))).toContain(boss.id);
  expect(foes()).toEqual([id, id]);
});

test('a boss joins in when somebody who has come for him strikes his people before his eyes, whatever their levels', () => {
  const { realm, join, spawn } = field();
  const hero = join({ lv: 60, job: 2 });
  const [boss, bandit] = [spawn('黑风寨主', 12, 0), spawn('黑风山贼', 4, 1)];
  for (const one of [boss, bandit]) one.skills.length = 0;
  const isJoining = () => {
    realm.pass(400);
    return boss.foe?.player === hero.player;
  };
  // The order matters: the first look comes before any strike and finds the boss, 12 tiles off,
  // uninterested. The answer of use is an object and so always truthy; the second look follows it
  // in any case.
  expect([isJoining(), use(hero, QUAKE, bandit) && isJoining()]).toEqual([false, true]);
});

test('players hurt each other only in a mode that allows it, and not in a safe area', () => {
  const { realm, join } = field();
  const [hero, other] = [join(), join()];
  const victim = fighterOf(other.player);
  const hurts = (type: PkModeEnum) => {
    // Waits for the fireball to be ready again, so that a refusal cannot come from its cool-down.
    realm.pass(1000);
    hero.ask(skill.CS360_ChangePkModeSchema, { type });
    return hurtIn(use(hero, FIREBALL, victim)).length > 0;
  };
  const { PEACE, TEAM, FAMILY, NOLIMIT } = PkModeEnum;
  // Tries the four modes one after another and keeps those in which the victim was hurt.
  const hurting = () => [PEACE, TEAM, FAMILY, NOLIMIT].filter(hurts);
  expect(hurting()).toEqual([TEAM, FAMILY, NOLIMIT]);
  hero.player.data.teamId = other.player.data.teamId = 'ours';
  // Members of one team are spared in TEAM mode only; FAMILY still hurts them, as they share no
  // family yet.
  expect(hurting()).toEqual([FAMILY, NOLIMIT]);
  // The teams have to differ again, or TEAM would go on sparing him and hide the effect of the
  // shared family.
  other.player.data.teamId = 'theirs';
  hero.player.common.familyId = other.player.common.familyId = 'ours';
  expect(hurting()).toEqual([TEAM, NOLIMIT]);
  // Both know that they fight each other, until a while after the last blow.
  const inDuel = () => [hero, other].map(({ player }) => hasBuff(fighterOf(player), 'pkzhuangtai'));
  expect(inDuel()).toEqual([true, true]);
  realm.pass(10_000);
  expect(inDuel()).toEqual([false, false]);
  // The teleport brings both into the safe area of the map, where even the mode without limits
  // does no harm and a tip is shown.
  for (const one of [hero, other]) one.command('@teleport 1002').ask(CS3_InitEyeShotSchema);
  expect(hurts(PkModeEnum.NOLIMIT)).toBe(false);
  expect(hero.tips).toEqual([13001]);
  // Nor across its border, from either side.
  const { map, sprite } = victim;
  let inside = sprite.tile;
  // Goes right tile by tile until the next one is no longer safe, so inside ends as the last safe
  // tile of its row.
  while (map.isSafeAt({ ...inside, x: inside.x + 1 })) inside = { ...inside, x: inside.x + 1 };
  const [outside, further] = [1, 2].map((by) => ({ ...inside, x: inside.x + by }));
  const hurtsAcross = [
    [inside, outside],
    [outside, inside],
    [further, outside],
  ].map(([his, own]) => {
    sprite.stand(his);
    fighterOf(hero.player).sprite.stand(own);
    return hurts(PkModeEnum.NOLIMIT);
  });
  // The victim's place comes first in each pair: neither a safe victim nor a safe striker allows
  // harm, and only with both outside does the blow land.
  expect(hurtsAcross).toEqual([false, false, true]);
  hero.ask(skill.CS360_ChangePkModeSchema, { type: PkModeEnum.HIDDENFIRE });
  expect(hero.last(skill.SC360_ChangePkModeSchema)?.result).toBe(ResultTypeEnum.FAILURE);
});

test('the dead neither walk nor cast; on the spot they revive free, then for gold, else at the revive point', () => {
  const { join, spawn } = field();
  const [hero, onlooker] = [join({ gold: 15 }), join()];
  const fighter = fighterOf(hero.player);
  const boar = spawn('野猪', 4);
  // A blow far stronger than his health, dealt by the boar, so that the death message can name its
  // killer.
  const die = () => strike(boar, [fighter], { skillId: '200000', amount: 1e6 });
  const revivesAt = () => {
    die();
    const { x, y } = hero
      .ask(skill.CS359_PlayerRebirthSchema, { type: 1 })
      .last(skill.SC357_ReliveSchema)!.point!;
    return [x === FIELD.x && y === FIELD.y ? 'spot' : 'point', hero.state.gold];
  };

  hero.forget();
  die();
  // The dying client hears of his death before the blow that caused it.
  expect(hero.order.slice(0, 2)).toEqual([355, 351]);
  expect(hero.last(skill.SC355_PlayerDeathSchema)).toMatchObject({ name: boar.template.id, count: 3 });
  expect(use(hero, FIREBALL, boar).result).toBe(0);
  hero.ask(CS154_PlayerMoveSchema, { mapId: '1002', point: [FIELD, { ...FIELD, x: FIELD.x + 2 }] });
  expect(hero.last(SC155_CorrectPositionSchema)).toBeDefined();

  // He starts with 15 gold: three revivals are free, the fourth costs 10 and leaves 5, and with
  // those 5 the fifth wish for the spot ends at the revive point.
  expect(Array.from({ length: 5 }, revivesAt)).toEqual([
    ['spot', 15],
    ['spot', 15],
    ['spot', 15],
    ['spot', 5],
    ['point', 5],
  ]);
  expect(onlooker.last(skill.SC357_ReliveSchema)).toMatchObject({ id: hero.player.id, curHp: fighter.maxHp });
  // The living cannot revive, and the request gets no answer at all.
  expect(hero.ask(skill.CS359_PlayerRebirthSchema).order).toEqual([]);

  const revivalPoints = [hero, onlooker].map((client) => {
    strike(boar, [fighterOf(client.player)], { skillId: '200000', amount: 1e6 });
    return client
      .ask(skill.CS359_PlayerRebirthSchema, { type: RevivePlace.point })
      .last(skill.SC357_ReliveSchema)!.point!;
  });
  // Two who revive at the point do not end up on top of each other.
  expect(tilesBetween(revivalPoints[0], revivalPoints[1])).toBeGreaterThan(1);

  die();
  hero.logOut().forget();
  // Leaving while dead ends the death: he returns alive with full health and is told so once, not
  // again at the next login.
  expect(hero.logIn().tips).toEqual([TIP_FELL_AWAY]);
  expect([fighter.isDead, fighter.hp]).toEqual([false, fighter.maxHp]);
  expect(hero.logOut().logIn().tips).toEqual([]);
});

test('a boss has half of its fresh wounds back when whom it has felled gets up, unless he pays for it or another fights on', () => {
  const { realm, join, spawn, boss, own, hero } = duelWith('黑风寨主', monsterSkill.quake);
  const pest = spawn('灰狼', 5);
  // Sets the boss to half its health, has the hero join the fight with one point of damage, lets
  // it end in the given way and returns the boss's health in percent.
  const lifeAfter = (ends: () => void) => {
    boss.hp = boss.maxHp / 2;
    strike(own, [boss], { skillId: '', amount: 1 });
    ends();
    realm.pass(6000);
    return Math.round((boss.hp / boss.maxHp) * 100);
  };
  const warnings: boolean[] = [];
  const falls =
    (type: number, to = boss) =>
    () => {
      hero.forget();
      strike(to, [own], { skillId: '200000', amount: 1e9 });
      warnings.push(hero.tips.includes(TIP_RECOVERS));
      realm.pass(2000);
      hero.ask(skill.CS359_PlayerRebirthSchema, { type });
    };
  const pays = () => {
    // Uses up the free revivals, so that getting up on the spot really costs the 10 gold given
    // next.
    while (takeFreeRevival(hero.player));
    setAmounts(hero.player, { gold: 10 });
    falls(spot)();
  };
  const { spot, point } = RevivePlace;
  const runsAway = () => own.sprite.stand({ x: FIELD.x + 100, y: FIELD.y });
  // Each time it keeps some more of its wounds.
  const ends = [falls(spot), falls(point), falls(point, pest), runsAway, pays];
  // Of 50 percent lost, the first fall gives back half, 25, and the second a quarter, 12.5; the
  // one point of damage keeps that just below 62.5, so it rounds to 62. Falling to the wolf,
  // running away and paying give nothing back.
  expect(ends.map(lifeAfter)).toEqual([75, 62, 50, 50, 50]);
  // By a boss, and before he chooses whether to pay.
  expect(warnings).toEqual([true, true, false, true]);

  const other = join({ lv: 200 });
  // Leaving the map alive is no fall, so the boss gains nothing.
  expect(lifeAfter(() => hero.command('@teleport 1001'))).toBe(50);
  hero.command('@teleport 1002').ask(CS3_InitEyeShotSchema);
  // Brings a second hero into the fight, who fights on when the first falls, and so the boss keeps
  // its wounds.
  strike(fighterOf(other.player), [boss], { skillId: '', amount: 1 });
  expect(lifeAfter(falls(point))).toBe(50);

  // Both fall, and one pays for the other, too.
  const payFirst = () => {
    strike(boss, [fighterOf(other.player)], { skillId: '200000', amount: 1e9 });
    pays();
    other.ask(skill.CS359_PlayerRebirthSchema, { type: point });
  };
  // The second hero revives without paying, but the payment of the first covers both.
  expect(lifeAfter(payFirst)).toBe(50);
});

test('for a moment nobody hurts who has revived', () => {
  const { realm, join } = field();
  const [hero, other] = [join(), join()];
  const victim = fighterOf(other.player);
  hero.ask(skill.CS360_ChangePkModeSchema, { type: PkModeEnum.NOLIMIT });
  strike(fighterOf(hero.player), [victim], { skillId: FIREBALL, amount: 1e6 });
  other.ask(skill.CS359_PlayerRebirthSchema, { type: RevivePlace.spot });
  const hurtsAfter = (time: number) => {
    realm.pass(time);
    return hurtIn(use(hero, FIREBALL, victim)).length > 0;
  };
  // The waits add up: 1500 ms after the revival he is still spared, and at 3500 he can be hurt.
  expect([1500, 2000].map(hurtsAfter)).toEqual([false, true]);
});

test('who strikes at a monster where it is not is told its place; one that is stopped on its way home goes on', () => {
  const { realm, join, spawn } = field();
  const hero = join();
  const boar = spawn('野猪', -6);
  // The boar is put 13 tiles to the right, while the cast below names it but points at the hero's
  // own spot.
  boar.stand({ x: FIELD.x + 13, y: FIELD.y });
  const { x, y } = fighterOf(hero.player).sprite;
  const wish = {
    id: hero.player.id,
    mapId: '1002',
    skillId: FIREBALL,
    mousePoint: { x, y },
    targetId: [boar.id],
  };
  hero.ask(skill.CS351_UseSkillSchema, wish);
  expect(hero.last(SC155_CorrectPositionSchema)).toMatchObject({ id: boar.id, point: boar.tile });
  // Set by hand to stand for a boar halted on its way back; it must find a path again and not stay
  // where it is.
  boar.isReturning = true;
  realm.pass(400);
  expect([boar.isReturning, boar.path.length > 0]).toEqual([true, true]);
});

test('a boss notices who comes near, in the open land sooner who fights already, and in its own place from further away, if it stands at no entrance', () => {
  const { realm, join, spawn } = field();
  const hero = join({ lv: 60 });
  const own = fighterOf(hero.player);
  /** In map pixels. */
  const sightOf = (monster: Monster, isFighting = false) => {
    // Only its sight is measured, so it must not be able to strike.
    monster.skills.length = 0;
    // Approaches from 700 pixels in steps of 10 and returns the first distance at which it is
    // noticed, or 0 if it never is.
    for (let far = 700; far > 0; far -= 10) {
      Object.assign(own.sprite, { x: monster.x - far, y: monster.y });
      // Renewed at each step, so that the hero counts as fighting during the whole approach.
      own.foughtAt = isFighting ? realm.game.now() : undefined;
      realm.pass(200);
      if (monster.foe) return far;
    }
    return 0;
  };
  const seen = [false, true].map((isFighting) => {
    const boss = spawn('黑风寨主', 8);
    const far = sightOf(boss, isFighting);
    // Removed before the next measurement, so that two bosses never watch the same hero.
    boss.map.remove(boss);
    return far;
  });
  realm.game.turn.run(() => BossFight.join(hero.player, fieldRows()[0]));
  hero.ask(CS3_InitEyeShotSchema);
  const [lord] = bossesOf(hero.player);
  const { id } = lord.template;
  // The lord is measured before the second of its kind is spawned on its tile. The lord sees 260
  // pixels far and the other 600, so the difference is not in the kind or the place.
  seen.push(sightOf(lord), sightOf(lord.map.spawn(id, lord.tile)));
  expect(seen).toEqual([220, 450, 260, 600]);
});
