/*
 * Drives the weapon ladders, the souls and the suit through a test realm. Players are made at a
 * chosen level with chosen items, then either send protocol requests or have a ladder moved
 * directly to a step. The tests compare the last answer, the tips, the red dots, the bag and the
 * power with what is expected. The combat tests set a ladder first, seed the draws where chance
 * decides, and then look at the amounts, kinds or cooldowns that come out.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AttackResultEnum } from '#proto/common';
import { CS320_OneKeyBatchUseSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import * as m from '#proto/shenbing';
import { skillsGiftBagTables } from '../../../src/modules/skillsGiftBag/tables';
import { giftPacks } from '../../../src/modules/weaponCut/tables';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { propertyOf } from '../amounts';
import { cast } from '../combat/casts';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { field } from '../combat/testField';
import { seedDraws } from '../rules/draws';
import { giftBagKeys } from '../rules/giftBags';
import { Ladder, TIP_LADDER_TOP } from '../rules/Ladder';
import { soldTo } from '../rules/needless';
import { items } from '../rules/trade';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { blades } from './dualBlades';
import { souls } from './knifeSoul';
import { bone, cutting } from './weaponCut';

const [WHETSTONE, MARROW, STEEL, ESSENCE] = ['I1515001', 'I1515002', 'I1515003', 'I1515004'];

afterEach(() => vi.restoreAllMocks());

/**
 * Each row joins a ladder with the item that pays for it, its red dot and the request that raises
 * it. `raise` gives undefined when that request brought no answer, so an earlier success cannot
 * pass for a new one.
 */
const ladders = [
  {
    ladder: cutting,
    item: WHETSTONE,
    dot: 'WeaponCut_0',
    raise: (hero: TestClient) => hero.ask(m.CS2341_GetWeaponCutUpSchema).last(m.SC2341_GetWeaponCutUpSchema),
  },
  {
    ladder: bone,
    item: MARROW,
    dot: 'WeaponCut_1',
    raise: (hero: TestClient) => hero.ask(m.CS2351_RemoveBoneUpSchema).last(m.SC2351_RemoveBoneUpSchema),
  },
  {
    ladder: blades,
    item: STEEL,
    dot: 'DualBlades_up',
    raise: (hero: TestClient) => hero.ask(m.CS2343_ShuangRenUpSchema).last(m.SC2343_ShuangRenUpSchema),
  },
];

test.each(ladders)(
  '$dot is paid step by step, enters a level at star 1, and ends',
  ({ ladder, item, dot, raise }) => {
    const realm = testRealm();
    // The first player has the items but too low a level, the second the level but no items. Each
    // refusal must bring exactly one tip and leave the dot dark.
    for (const refused of [realm.play({ lv: 20, items: { [item]: 99 } }), realm.play({ lv: ALL_OPEN })]) {
      expect(raise(refused)).toBeUndefined();
      expect(refused.tips).toHaveLength(1);
      expect(refused.redDots[dot]).toBeFalsy();
    }

    const hero = realm.play({ lv: ALL_OPEN, items: { [item]: 99 } });
    const { power } = hero.state;
    expect(hero.logOut().logIn().redDots[dot]).toBe(1);
    // Ten raises fill level 1, and the eleventh opens level 2 at star 1, not star 0. Logging out
    // and in before the eleventh shows that the step outlasts the session.
    for (let star = 1; star <= 10; star++)
      expect(raise(hero)?.shenBingData).toMatchObject({ level: 1, star });
    expect(raise(hero.logOut().logIn())?.shenBingData).toMatchObject({ level: 2, star: 1 });
    expect(hero.state.power).toBeGreaterThan(power);

    const left = hero.count(item);
    expect(left).toBeLessThan(99);
    // Jumping to the last step spares the test from paying for the whole ladder. The raise that
    // follows must be refused without taking an item.
    ladder.moveTo(hero.player, ladder.steps.length - 1);
    expect(raise(hero)).toBeUndefined();
    expect([hero.tips, hero.count(item)]).toEqual([[TIP_LADDER_TOP], left]);

    const { bindMoney } = hero.state;
    // With the ladder at its top the rest of the item has no further use here, so the batch
    // request takes all of it and adds bound money.
    expect(hero.ask(CS320_OneKeyBatchUseSchema).count(item)).toBe(0);
    expect(hero.state.bindMoney).toBeGreaterThan(bindMoney);
    expect(soldTo(hero.player, item)).toBe(0);
  },
);

// By default a raise from step 1 to 2 pays for the step that is left: 9 - 1 = 8 steel. With the
// cost on the target it pays for step 2, which leaves 7. A ladder that starts below its first step
// pays 1 and only then stands at 1.
test.each([
  [{}, 1],
  [{ costOn: 'target' }, 2],
  [{ startsBelow: true }, 1],
] as const)('a ladder with %o takes %i for its first raise', (rules, cost) => {
  const hero = testRealm().play({ items: { [STEEL]: 9 } });
  const ladder = new Ladder({
    name: 'test',
    steps: () => [1, 2],
    cost: (n) => [items(STEEL, n)],
    attributes: () => [],
    ...rules,
  });
  expect(hero.player.game.turn.run(() => ladder.raise(hero.player))).toBe('raised');
  expect([hero.count(STEEL), ladder.at(hero.player)]).toEqual([9 - cost, 'startsBelow' in rules ? 1 : 2]);
});

test('a failed soul keeps its state, costs all the same, and is answered', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: ALL_OPEN, items: { [ESSENCE]: 600 } });
  const raise = (type: number) => hero.ask(m.CS2345_DaoPoUpSchema, { type }).last(m.SC2345_DaoPoUpSchema);
  // Types count from 1 while the array counts from 0, so type 2 below is `souls[1]`. Types 0 and 4
  // lie on either side of the range and get no answer.
  expect([raise(0), raise(4)]).toEqual([undefined, undefined]);
  seedDraws(realm.game, 1);
  const stars = Array.from({ length: 20 }, () => {
    // Put back before each attempt, because a success would move the soul on and the next attempt
    // would begin from another step.
    souls[1].moveTo(hero.player, 26);
    return raise(2)?.shenBingData?.star;
  });
  // Star 1 is the soul that failed and stayed, star 2 the one that rose. Both must turn up among
  // the twenty seeded attempts.
  expect(new Set(stars)).toEqual(new Set([1, 2]));
  // Every attempt costs 6, failed or not: 600 - 120 leaves 480.
  expect(hero.count(ESSENCE)).toBe(600 - 20 * 6);
});

test('the suit wants all three souls, and only the highest counts', () => {
  const { player } = testRealm().play({ lv: ALL_OPEN });
  const bonusAt = (steps: number[]) => {
    player.game.turn.run(() => souls.forEach((soul, i) => soul.moveTo(player, steps[i])));
    return propertyOf(player, PropertyType.attacknozlp);
  };
  // The lowest soul decides: at 5 there is no bonus, at 6 the first, at 11 the second. The last
  // result is 0.02 and not 0.03, so the tiers replace each other instead of adding up.
  expect([bonusAt([11, 11, 5]), bonusAt([11, 11, 6]), bonusAt([11, 11, 11])]).toEqual([0, 0.01, 0.02]);
});

test('some blows of who bears the suit hurt more, and none less', () => {
  const { realm, join, spawn } = field();
  const { player } = join({ lv: ALL_OPEN });
  realm.game.turn.run(() => souls.forEach((soul) => soul.moveTo(player, 11)));
  seedDraws(realm.game, 1);
  const wolf = spawn('野猪', 1);
  const blows = Array.from({ length: 100 }, () => {
    // Refilled before each blow, so that the damage of a hundred blows does not add up on the
    // wolf.
    wolf.hp = wolf.maxHp;
    return strike(fighterOf(player), [wolf], { skillId: '', amount: 100 })[0].amount;
  });
  // An ordinary blow keeps its 100, and a strengthened one deals 130. The minimum proves that none
  // falls below the plain amount.
  expect([Math.min(...blows), Math.max(...blows)]).toEqual([100, 130]);
});

test('the gift packs activate the weapon skills and the bone’s gift', () => {
  const hero = testRealm().play({ lv: ALL_OPEN });
  const gifts = () => [
    hero.ask(m.CS2340_GetWeaponCutInfoSchema).last(m.SC2340_GetWeaponCutInfoSchema)?.giftId,
    hero.ask(m.CS2350_RemoveBoneInfoSchema).last(m.SC2350_RemoveBoneInfoSchema)?.shenBingData[0].isActivate,
  ];
  expect(gifts()).toEqual([[], 0]);
  const { power } = hero.state;
  // The key goes straight into the player's list, so no purchase is involved. Key 5 switches on
  // the bone's gift alone, key 7 further down the three weapon skills.
  giftBagKeys(hero.player).push('5');
  expect(gifts()).toEqual([[], 1]);
  // What the bone's page adds to its own power.
  const pack = rowsOf(skillsGiftBagTables.tbPetSkillsGiftBagBuyData)[giftPacks.bone];
  // Power is read after a new login, and the difference must be exactly the pack's own power, so
  // nothing is counted twice.
  expect(hero.logOut().logIn().state.power - power).toBe(pack.power);
  giftBagKeys(hero.player).push('7');
  expect(gifts()).toEqual([[1, 2, 3], 1]);
});

test('the blades quicken the plain attack, and no skill', () => {
  const { realm, join, spawn } = field();
  const { player } = join({ lv: ALL_OPEN });
  const [hero, wolf] = [fighterOf(player), spawn('野猪', 1)];
  realm.game.turn.run(() => blades.moveTo(player, blades.steps.length - 1));
  const waits = ['110000', '110100'].map((id) => {
    cast(hero, hero.skill(id)!, { origin: hero.sprite, point: wolf.sprite });
    // The cooldown is kept as the moment it ends, so the present time is taken off to get the
    // wait.
    return hero.cooldowns.get(id)! - realm.game.now();
  });
  // The first id is the plain attack, shortened to 763 by the blades at their top; the second is a
  // skill and keeps its 4000.
  expect(waits).toEqual([763, 4000]);
});

test('some blows on a monster are cuts, and count several times', () => {
  const { realm, join, spawn } = field();
  const { player } = join({ lv: ALL_OPEN });
  realm.game.turn.run(() => cutting.moveTo(player, 11));
  seedDraws(realm.game, 1);
  const wolf = spawn('野猪', 1);
  const blows = Array.from({ length: 100 }, () => {
    wolf.hp = wolf.maxHp;
    // A small amount makes the multiple easy to read: a cut turns 2 into 6, three times the blow,
    // and carries its own result kind.
    const [{ kind, amount }] = strike(fighterOf(player), [wolf], { skillId: '', amount: 2 });
    return `${AttackResultEnum[kind]} ${amount}`;
  });
  expect(new Set(blows)).toEqual(new Set(['HIT 2', 'CUTHURT 6']));
});
