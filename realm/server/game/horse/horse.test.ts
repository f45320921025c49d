/*
 * Plays mounts, skins and suit nodes through the requests of a test client. Where luck would
 * decide how far a mount has come, the tests write its row and progress straight into the stable,
 * so that the next request has a known start. The expected numbers depend on the table rows.
 */
import { expect, test } from 'vitest';
import { CS1157_RideHorseSchema } from '#proto/fashion';
import * as m from '#proto/horse';
import { PropertyType } from '#proto/property';
import { propertyOf } from '../../amounts';
import { TIP_LADDER_TOP } from '../../rules/Ladder';
import { type TestClient, testRealm } from '../../testRealm';
import { stableOf, TIP_ACTIVATED, TIP_NOT_ACTIVATED } from './stable';

/**
 * REINS pays for the activation of the mount, FODDER for its promotions and SOUL for the skin.
 */
const [FODDER, REINS, SOUL] = ['I2312000', 'I2312001', 'I2312011'];
/**
 * Both rows belong to mount type 1. Row 100 is there to be paid for; the activated mount starts on
 * row 101.
 */
const [FIRST_ROW, LAST_ROW] = [100, 130];

const activate = (hero: TestClient, horseId = FIRST_ROW) =>
  hero.ask(m.CS1171_HorseActivateSchema, { horseId });
const promote = (hero: TestClient) => hero.ask(m.CS1173_HorseLevelUpSchema, { horseId: 1 });
/**
 * What others are told of a rider: the type of his mount, his skin and whether he rides.
 */
const seat = ({ player }: TestClient) =>
  [PropertyType.avatorHorseId, PropertyType.equippedSkin, PropertyType.isRideHorse].map((type) =>
    propertyOf(player, type),
  );

test('a mount is activated once and only by its first row, then promoted up to its last row', () => {
  const hero = testRealm().play({ lv: 60, items: { [REINS]: 2, [FODDER]: 99 } });
  const { power } = hero.state;
  expect(promote(hero).tips).toEqual([TIP_NOT_ACTIVATED]);
  // The last row isn't the first of its type, so the request is dropped without a reply.
  expect(activate(hero, LAST_ROW).last(m.SC1171_HorseActivateSchema)).toBeUndefined();
  expect(activate(hero).last(m.SC1171_HorseActivateSchema)?.horseInfo).toMatchObject({
    horseId: 101,
    progress: 0,
  });
  expect(activate(hero).tips).toEqual([TIP_ACTIVATED]);
  // Of 2 REINS one is left: the second activation was refused before it cost anything.
  expect([hero.count(REINS), hero.state.existActivatedHorse]).toEqual([1, 1]);
  expect(hero.state.power).toBeGreaterThan(power);

  // From 29 on, whatever is drawn has to lift the mount by a row at least. How far it gets is
  // luck, hence the loose check of the id.
  stableOf(hero.player).mounts[1] = { rowId: 101, progress: 29 };
  const raised = promote(hero).last(m.SC1173_HorseLevelUpSchema)?.horseInfo;
  expect([raised?.horseId, hero.count(FODDER)]).toEqual([expect.toSatisfy((id) => id > 101), 98]);

  // What is beyond the bar counts at the top, too: the page tells all that was gained.
  stableOf(hero.player).mounts[1] = { rowId: LAST_ROW - 1, progress: 309 };
  const top = promote(hero).last(m.SC1173_HorseLevelUpSchema)?.horseInfo;
  expect(top).toMatchObject({ horseId: LAST_ROW, progress: expect.toSatisfy((n) => n >= 9) });

  // There is nothing more to gain.
  stableOf(hero.player).mounts[1] = { rowId: LAST_ROW, progress: 0 };
  // The promotion at row 129 took 5 of the 98 that were left; the refused one at the top takes
  // nothing, so 93 remain.
  expect([promote(hero).tips, hero.count(FODDER)]).toEqual([[TIP_LADDER_TOP], 93]);
});

test('only what is owned is worn and ridden; riding is faster, and adds no power', () => {
  const hero = testRealm().play({ lv: 60, items: { [REINS]: 1, [SOUL]: 1 } });
  const ride = (ride: boolean) => hero.ask(CS1157_RideHorseSchema, { ride });
  const speed = () => propertyOf(hero.player, PropertyType.moveSpeed);
  const onFoot = speed();
  // Without a mount or a skin the wish to ride is ignored.
  expect(seat(ride(true))).toEqual([0, 0, 0]);
  expect(hero.ask(m.CS1172_HorseChangeSchema, { horseType: 1 }).tips).toEqual([TIP_NOT_ACTIVATED]);
  expect(hero.ask(m.CS1176_SkinChangeSchema, { skinId: 1 }).tips).toEqual([TIP_NOT_ACTIVATED]);

  // Power is read after the activation, so that the comparison below covers the riding alone.
  const { power } = activate(hero).state;
  // The order of the elements matters: the speed is read on foot, then he mounts, then it is read
  // again.
  expect([speed(), seat(ride(true)), speed(), hero.state.power]).toEqual([
    onFoot,
    [1, 0, 1],
    onFoot + 80,
    power,
  ]);
  hero.ask(m.CS1175_SkinActivateSchema, { skinId: 1 }).ask(m.CS1176_SkinChangeSchema, { skinId: 1 });
  // The skin takes the mount's place, so its 120 replaces the 80 and isn't added to it. What he
  // wears and that he rides outlast a new login.
  expect([seat(hero.logOut().logIn()), hero.player.data.equippedSkin, speed()]).toEqual([
    [0, 1, 1],
    1,
    onFoot + 120,
  ]);
  expect([seat(ride(false)), speed()]).toEqual([[0, 0, 0], onFoot]);
  ride(true);
  // Dead, he can still be set down, but he can't mount again.
  hero.player.common.death = true;
  expect([seat(ride(false)), seat(ride(true))]).toEqual([
    [0, 0, 0],
    [0, 0, 0],
  ]);
  expect(hero.ask(m.CS1177_SkinPanelInfoSchema).last(m.SC1177_SkinPanelInfoSchema)).toMatchObject({
    equippedSkinId: 1,
    activatedSkinIds: [1],
  });
});

test('suit nodes are activated in order, once reached', () => {
  const hero = activate(testRealm().play({ lv: 60, items: { [REINS]: 1 } }));
  const light = (suitId: number) => hero.ask(m.CS1179_HorseSuitActivateSchema, { suitId });
  // Row 105 is level 5, counted from row 100. That is enough for nodes 1 and 2 but not for 3, so
  // the first `light(2)` fails only because node 1 comes before it.
  stableOf(hero.player).mounts[1] = { rowId: 105, progress: 0 };
  expect([light(2).tips.length, stableOf(hero.player).suitId]).toEqual([1, 0]);
  const { power } = hero.state;
  expect(light(1).last(m.SC1179_HorseSuitAttrInfoSchema)).toMatchObject({
    level: 1,
    params: [0.004, 0.002, 0.003],
  });
  expect(hero.state.power).toBeGreaterThan(power);
  expect(light(2).last(m.SC1178_HorseSuitInfoSchema)).toMatchObject({ activatedId: 2, totalLv: 5 });
  // The reply tells what node 2 adds to node 1, not its whole values; here both steps are equally
  // large.
  expect(hero.last(m.SC1179_HorseSuitAttrInfoSchema)?.params).toEqual([0.004, 0.002, 0.003]);
  expect([light(3).tips.length, light(2).tips.length, stableOf(hero.player).suitId]).toEqual([1, 1, 2]);
});
