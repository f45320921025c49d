/*
 * Drives buffs, traps and skill branches through test clients on a field, and checks both the
 * state of the fighters and the messages that the clients hear. Places are given as tile offsets
 * from FIELD, and `realm.pass` moves the clock on, so the expected times follow from the sums of
 * these calls. Where a test needs a boss, a safe place or another rule for a buff, it spies on a
 * getter or method, and the hook after each test restores it. The last test is about the bonus to
 * experience that comes from the world's level.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PkModeEnum, SpriteTypeEnum } from '#proto/base';
import * as common from '#proto/common';
import { CS2_PlayerLoginSchema, SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import { SC351_UseSkillSchema, SC392_UpdateBuffSchema } from '#proto/skill';
import { Branch } from '../../../src/modules/skill/terms';
import { propertyOf } from '../amounts';
import { branchesOf } from '../combat/branches';
import { buffRow, giveBuff, hasBuff, takeBuff } from '../combat/buffs';
import type { Fighter } from '../combat/Fighter';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { field, FIELD, use } from '../combat/testField';
import { middleOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { TestClient } from '../testRealm';

const [FIREBALL, ICE_SPEAR, THUNDER, ICE_SHIELD] = ['110000', '110100', '110200', '110400'];
const [WAR_CRY, POISON, HEAL, TAIJI] = ['120400', '130100', '130200', '130400'];

afterEach(() => void vi.restoreAllMocks());

/**
 * Shortens each buff message to carrier, buff and count; a count of 0 says that the buff has gone.
 */
const told = (hero: TestClient) =>
  hero.heard(SC392_UpdateBuffSchema).map(({ id, info }) => [id, info!.id, info!.count]);
const beside = (dx: number) => ({ x: FIELD.x + dx, y: FIELD.y });
/**
 * The path begins at FIELD wherever the hero stands. A walk that is refused shows as a SC155
 * correction in what he hears.
 */
const walk = (hero: TestClient, dx: number) =>
  hero.ask(common.CS154_PlayerMoveSchema, { mapId: '1002', point: [FIELD, beside(dx)] });

test('a stun holds a monster for its time, and all see it come and go; nothing holds a boss', () => {
  const { realm, join, spawn } = field();
  const [hero, onlooker] = [join(), join()];
  const [boar, boss] = [spawn('野猪', 9), spawn('野猪', 10)];
  boar.hp = boar.maxHp = boss.hp = boss.maxHp = 9000;
  // An ordinary boar plays the boss: only the getter is faked, so the stun must be turned away by
  // that alone.
  vi.spyOn(boss, 'isBoss', 'get').mockReturnValue(true);
  use(hero, THUNDER, boar);
  expect(boar.describe().monsterData!.commonData!.buffs).toMatchObject([{ id: 'stun', lastTime: 2000 }]);
  realm.pass(1700);
  // At 1.7 of the 2 seconds the boar is still on its tile. The single message also proves that the
  // boss, hit by the same thunder, got no stun.
  expect([boar.tile, told(onlooker)]).toEqual([beside(9), [[boar.id, 'stun', 1]]]);
  realm.pass(1000);
  expect(told(onlooker).at(-1)).toEqual([boar.id, 'stun', 0]);
  expect(boar.tile).not.toEqual(beside(9));
});

test('who comes later is told of the buffs of a player, with the time that is left', () => {
  const { realm, join } = field();
  const hero = join().command('@buff shield');
  realm.pass(5000);
  // The shield lasts 15 seconds: 5 are gone when the second client joins, and 10,000 ms are left.
  expect(join().last(SC392_UpdateBuffSchema)).toMatchObject({
    id: hero.player.id,
    info: { id: 'shield', count: 1, lastTime: 10_000 },
  });
});

test('who has loaded the page anew in a fight of his own is told the time that his shield has kept meanwhile', () => {
  const { realm, join } = field();
  const hero = join();
  sceneOf(hero.player).send(hero.player, sceneOf(hero.player).open('1002'));
  hero.ask(common.CS3_InitEyeShotSchema).command('@buff shield');
  realm.pass(2000);
  // From here on the fight stands still, so the 9 seconds below don't count: 15,000 less the first
  // 2,000 leaves 13,000.
  fighterOf(hero.player).sprite.isReady = false;
  realm.pass(9000);
  hero.ask(common.CS3_InitEyeShotSchema);
  // The last two messages belong together: the buff is first taken with count 0 and then given
  // anew, since the client would give a buff that it knows its whole time again.
  const [gone, back] = hero.heard(SC392_UpdateBuffSchema).slice(-2);
  expect([gone.info, back.info]).toMatchObject([{ count: 0 }, { id: 'shield', count: 1, lastTime: 13_000 }]);
});

test('who is stunned neither walks nor casts', () => {
  const { realm, join } = field();
  const hero = join().command('@buff stun');
  expect(use(hero, FIREBALL).result).toBe(0);
  expect(walk(hero, 5).last(common.SC155_CorrectPositionSchema)).toBeDefined();
  realm.pass(2200);
  expect(use(hero, FIREBALL).result).toBe(1);
  // Drops what he heard while stunned, so that the earlier correction can't pass for one of the
  // walk below.
  hero.forget();
  expect(walk(hero, 5).last(common.SC155_CorrectPositionSchema)).toBeUndefined();
});

test('a buff may leave its carrier only the plain attack, or let only some skills hit him', () => {
  const { join, spawn } = field();
  const hero = join();
  const boar = spawn('野猪', 4);
  const isHit = (skillId: string) =>
    use(hero, skillId, boar).attackResultData.some(({ id }) => id === boar.id);
  // The war cry merely carries the rules under test. Its own are replaced by those of the stun,
  // with the fields changed that each case needs.
  const rules = vi.spyOn(buffRow('warCry'), 'displayPar', 'get');
  const { displayPar } = buffRow('stun');
  giveBuff(fighterOf(hero.player), 'warCry');
  rules.mockReturnValue({ ...displayPar, canSkill: true, canMove: true, canDoSkill: false });
  // The fireball still hits because it is this hero's plain attack, which `canDoSkill: false`
  // leaves him.
  expect([THUNDER, FIREBALL].map(isHit)).toEqual([false, true]);
  // The hero must be rid of the buff before the boar gets it, or his own rule would still stop the
  // thunder and hide what the boar's rule does.
  takeBuff(fighterOf(hero.player), 'warCry');
  giveBuff(boar, 'warCry');
  rules.mockReturnValue({ ...displayPar, affectSkillIds: [ICE_SPEAR] });
  expect([THUNDER, ICE_SPEAR].map(isHit)).toEqual([false, true]);
});

test('the end of a stun reaches a client that is still loading its map, and would else stand there for ever', () => {
  const { realm, join } = field();
  const hero = join().command('@buff stun');
  fighterOf(hero.player).sprite.isReady = false;
  realm.pass(2200);
  // The message has to come although `isReady` is false, so this would fail if buff messages
  // waited for the map to load.
  expect(told(hero).at(-1)).toEqual([hero.player.id, 'stun', 0]);
});

test('a poison strikes five times for its caster, and ends sooner with its carrier', () => {
  const { realm, join, spawn } = field();
  const hero = join({ job: 3 });
  const [tough, weak] = [spawn('野猪', 9), spawn('野猪', 10)];
  tough.hp = tough.maxHp = weak.hp = weak.maxHp = 9000;
  use(hero, POISON, tough);
  // The poison was cast at the other boar but reached this one too. With 1 health left its next
  // blow kills, and the buff must go with its carrier.
  weak.hp = 1;
  realm.pass(1300);
  expect([weak.isDead, hasBuff(weak, 'poison')]).toEqual([true, false]);
  realm.pass(6000);
  // Only blows with a `buffId` come from the poison; the filter leaves out any others and those on
  // the weak boar.
  const blows = hero
    .heard(SC351_UseSkillSchema)
    .filter(({ buffId, attackResultData: [{ id }] }) => buffId && id === tough.id);
  expect(blows).toMatchObject(Array(5).fill({ id: hero.player.id, skillId: POISON, buffId: 'poison' }));
  expect(told(hero).at(-1)).toEqual([tough.id, 'poison', 0]);
});

test('a heal works on for its caster, up to full health', () => {
  const { realm, join } = field();
  const hero = join({ job: 3 });
  const own = fighterOf(hero.player);
  // Starting at 1 leaves room for all doses, so that full health doesn't cut them short.
  own.hp = 1;
  use(hero, HEAL);
  // Taken after the cast, to keep what it heals at once apart from the doses that follow.
  const atOnce = own.hp;
  realm.pass(5500);
  // Each dose is rounded by itself: with 1,234 health, 2% is 24.68 and gives 25, so five doses
  // heal 125, not the 123 of a single 10%.
  const dose = Math.round(own.maxHp * 0.02);
  expect(own.hp - atOnce).toBe(5 * dose);
  expect(hasBuff(own, 'heal')).toBe(false);
});

test('a shield takes most of each blow until it breaks', () => {
  const { join, spawn } = field();
  const hero = join();
  const [own, boar] = [fighterOf(hero.player), spawn('野猪', 9)];
  const lost = (amount: number) => strike(boar, [own], { skillId: '200000', amount })[0].lost;
  use(hero, ICE_SHIELD);
  // Of 10 the shield takes 7 and lets 3 through; of 1 it takes nothing after rounding. So 7 of its
  // store are used up before the next blow.
  expect([lost(10), lost(1)]).toEqual([3, 1]);
  // The store is 40% of full health. With 1,000 health it holds 400, of which 393 are left, so a
  // blow of 1,000 costs 607 and breaks the shield. The blow after it is felt in full.
  expect(lost(own.maxHp)).toBe(own.maxHp - (Math.round(own.maxHp * 0.4) - 7));
  expect([told(hero).at(-1), lost(10)]).toEqual([[own.id, 'shield', 0], 10]);
});

test('a buff adds attributes but no power, and its time runs on while he is away', () => {
  const { realm, join } = field();
  const hero = join({ job: 2, lv: 20 });
  const strength = () => [propertyOf(hero.player, PropertyType.maxAttack), hero.state.power];
  const [attack, power] = strength();
  use(hero, WAR_CRY);
  expect(strength()).toEqual([Math.round(attack * 1.25), power]);

  hero.logOut();
  realm.pass(5000);
  // The war cry lasts 12 seconds, and the 5 spent logged out count: 7,000 ms remain.
  expect(hero.logIn().state.buffs).toMatchObject([{ id: 'warCry', lastTime: 7000 }]);
  hero.logOut();
  realm.pass(7000);
  // The login stands first in the array and so runs before `strength`, which then reads the attack
  // without the buff.
  expect([hero.logIn().state.buffs, strength()]).toEqual([[], [attack, power]]);
});

test('who asks late for his data is not told of a buff that has ended since his login', () => {
  const { realm, join } = field();
  const hero = join({ job: 2, lv: 20 });
  use(hero, WAR_CRY);
  hero.logOut();
  hero.logIn();
  // Until he asks, he hears nothing.
  hero.player.isListening = false;
  // The whole 12 seconds go by after the login but before he asks, so an answer built from the
  // state at login would still show the buff.
  realm.pass(12_000);
  expect(hero.ask(CS2_PlayerLoginSchema).last(SC2_PlayerLoginSchema)!.buffs).toEqual([]);
});

test('a renewal is one message; a time of its own comes as a new buff, which a client would else not believe', () => {
  const hero = field().join();
  const own = fighterOf(hero.player);
  // The first gives [1], the renewal without a time of its own [1], and each of the two with 500
  // ms [0, 1]: together 1, 1, 0, 1, 0, 1.
  for (const lasts of [undefined, undefined, 500, 500]) giveBuff(own, 'warCry', { lasts });
  expect(told(hero).map(([, , count]) => count)).toEqual([1, 1, 0, 1, 0, 1]);
});

test('a trap hurts who is in it, bars whom its owner may strike, and goes on time', () => {
  const { realm, join, spawn } = field();
  const [hero, other] = [join({ job: 3 }), join()];
  const boar = spawn('野猪', 9);
  boar.hp = boar.maxHp = 9000;
  use(hero, TAIJI, undefined, middleOf(beside(9)));
  const [{ type, trapData }] = hero.last(common.SC4_BroadcastSpriteSchema)!.list;
  expect([type, trapData]).toMatchObject([
    SpriteTypeEnum.TRAP,
    { templateId: 'taiji', ownerId: hero.player.id },
  ]);
  const isBarred = (one: TestClient) => !!walk(one, 8).last(common.SC155_CorrectPositionSchema);
  // Under the attack mode that the hero starts with, he may not strike the other player, so the
  // ring lets both through.
  expect([other, hero].map(isBarred)).toEqual([false, false]);
  // The walk above took him to tile 8, inside the ring. He has to start outside again for the next
  // one to cross it.
  fighterOf(other.player).sprite.stand(FIELD);
  hero.player.data.attackMode = PkModeEnum.NOLIMIT;
  realm.pass(200);
  // With no limit on whom the hero may strike, the ring now bars the other player, but never its
  // owner.
  expect([other, hero].map(isBarred)).toEqual([true, false]);
  // With the other player gone, the boar is the one left to be hurt.
  other.logOut();
  fighterOf(hero.player).sprite.stand(FIELD);

  realm.pass(5500);
  expect(hero.heard(SC351_UseSkillSchema).filter(({ trapId }) => trapId)).toHaveLength(5);
  // The ring runs through tile 6, three from the trap's middle at 9. The boar makes for the hero
  // at FIELD and gets stuck at 7, the last tile inside.
  expect(boar.tile).toEqual(beside(7));
  realm.pass(2000);
  expect(hero.last(common.SC159_NoticeToLeaveSchema)!.id).toBe(trapData!.id);
  // Once the trap has gone, the boar gets past where the ring was.
  expect(boar.tile.x).toBeLessThan(FIELD.x + 6);
});

test('a client is told whenever the ring of a trap opens or closes for its player', () => {
  const { realm, map, join } = field();
  const [hero, other] = [join({ job: 3 }), join()];
  hero.player.data.attackMode = PkModeEnum.NOLIMIT;
  const stand = (dx: number) => fighterOf(other.player).sprite.stand(beside(dx));
  const isOpen = () => {
    realm.pass(200);
    const told = other.heard(common.SC4_BroadcastSpriteSchema).flatMap(({ list }) => list);
    // Looks for the latest word on the trap among all that was heard, since a client is told only
    // of changes and the last 200 ms may have brought none.
    return told.findLast(({ trapData }) => trapData)!.trapData!.passable;
  };
  use(hero, TAIJI, undefined, middleOf(beside(9)));
  expect(isOpen()).toBe(false);
  // Where the map counts as safe the hero may not strike, so the ring has to open although his
  // attack mode is unchanged.
  const isSafe = vi.spyOn(map, 'isSafeAt').mockReturnValue(true);
  expect(isOpen()).toBe(true);
  expect(walk(other, 8).last(common.SC155_CorrectPositionSchema)).toBeUndefined();
  isSafe.mockRestore();
  stand(9);
  expect(isOpen()).toBe(false);
  // On the ring itself he would else be between four walls.
  stand(6);
  expect(isOpen()).toBe(true);
  const told = other.heard(common.SC4_BroadcastSpriteSchema).length;
  realm.pass(1000);
  // Another second without a change must bring no further message.
  expect(other.heard(common.SC4_BroadcastSpriteSchema)).toHaveLength(told);
});

test('a trap for its prey leaves a boss beside it alone, unless its owner has chosen that', () => {
  const { realm, join, spawn } = field({ hunts: () => false });
  const hero = join({ job: 3 });
  const [boar, boss] = [spawn('野猪', 9), spawn('野猪', 10)];
  boar.hp = boar.maxHp = boss.hp = boss.maxHp = 9000;
  vi.spyOn(boss, 'isBoss', 'get').mockReturnValue(true);
  const areHurt = (target: Fighter) => {
    use(hero, TAIJI, target, middleOf(beside(9)));
    realm.pass(1500);
    return [boar, boss].map(({ hp, maxHp }) => hp < maxHp);
  };
  // Both stand in the trap, but only the monster it was aimed at is hurt; the second call aims at
  // the boss and hurts it.
  expect(areHurt(boar)).toEqual([true, false]);
  realm.pass(30_000);
  expect(areHurt(boss)).toEqual([true, true]);
});

test.each([
  ['a blow', ICE_SPEAR, 1],
  ['a poison', POISON, 3],
  ['a trap', TAIJI, 3],
])('the branch of might makes %s stronger', (_, skillId, job) => {
  const { realm, join, spawn } = field();
  const hero = join({ job, lv: 60 });
  const boar = spawn('野猪', 9);
  // So much health that no blow kills the boar, and no blow is cut short by what it has left.
  boar.maxHp = 1e6;
  const lastBlow = () => {
    boar.hp = 1e6;
    // The boar may have walked meanwhile and has to be back where the skill is aimed.
    boar.stand(beside(9));
    hero.forget();
    use(hero, skillId, boar, middleOf(beside(9)));
    realm.pass(1500);
    const blows = hero.heard(SC351_UseSkillSchema).filter((one) => one.id === hero.player.id);
    // The last blow, not the first: for the poison and the trap this is one that came after the
    // cast, so the branch must reach the later blows as well.
    return blows.at(-1)!.attackResultData.find(({ id }) => id === boar.id)!.shuxingHp;
  };
  const before = lastBlow();
  branchesOf(hero.player)[skillId] = { [Branch.might]: 10 };
  // Long enough for the first poison or trap to have ended, so that its weaker blows can't mix
  // with the new ones.
  realm.pass(30_000);
  // Ten levels of might add 60%. One digit of precision allows for an error below 0.05, which
  // rounding of the damage may cause.
  expect(lastBlow() / before).toBeCloseTo(1.6, 1);
});

test.each([
  [29, 0],
  [30, 0.15],
  [40, 0],
])("at level %i, the world's level adds %f to the experience", (lv, bonus) => {
  const { join, spawn } = field();
  const hero = join({ lv });
  const { player, state } = hero;
  // The world's level is 40 in all three cases, so only the hero's own level decides: 30 gets
  // 0.15, while 29 is still too low and 40 is no longer behind.
  expect([state.worldLv, propertyOf(player, PropertyType.expRate)]).toEqual([40, bonus]);
  strike(fighterOf(player), [spawn('野猪', 4)], { skillId: FIREBALL, amount: 1e6 });
  expect(hero.last(common.SC17_NoticeAddExpSchema)?.rate).toBe(bonus);
});
