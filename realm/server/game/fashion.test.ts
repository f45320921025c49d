/*
 * Plays a wardrobe through a test client: appearances are activated and raised, looks are chosen
 * and hidden, and a timed title runs out. Each test sets up a realm of its own, sends the requests
 * a client would send, and compares the replies with the hero's properties, item counts and power.
 * The two helpers return the result of the last reply heard, so a list of calls reads as a list of
 * outcomes in the order they were asked.
 */
import { expect, test } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { CS36_CommonSettingUpdateSchema } from '#proto/common';
import * as m from '#proto/fashion';
import { CS305_EquipGetOffSchema, ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { SetType } from '../../../src/core/SetType';
import { DAY } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { FashionTypes, GuiseType } from '../../../src/modules/fashion/FashionTypes';
import { propertyOf } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { dress } from '../items/looks';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

const [GOWN, SWORD, SABRE, NEWCOMER] = ['E2313001', 'E2313011', 'E2313012', 'E2313021'];
const { SUCCESS, FAILURE } = ResultTypeEnum;
const { HeroEquip1 } = ItemContainerTypeEnum;

const raise = (hero: TestClient, fashionId: string, active: boolean) =>
  hero.ask(m.CS1155_FashionActiveOrUpSchema, { fashionId, active }).last(m.SC1155_FashionActiveOrUpSchema)
    ?.result;
const wear = (hero: TestClient, fashionId: string, fashionType: number = GuiseType.FASHION) =>
  hero
    .ask(m.CS1151_FashionChangeSchema, { fashionId, type: FashionTypes.WEAR_TYPE.WEAR, fashionType })
    .last(m.SC1151_FashionChangeSchema)?.result;

test('an appearance is activated once, and only one with stars is raised', () => {
  const hero = testRealm().play({ lv: 30, items: { [SWORD]: 2, [SABRE]: 2 } });
  const { power } = hero.state;
  // Two swords pay for exactly two successes. A star before the activation is refused, the
  // activation takes the first sword, a second activation is refused, and the star takes the
  // second sword.
  expect([false, true, true, false].map((active) => raise(hero, SWORD, active))).toEqual([
    FAILURE,
    SUCCESS,
    FAILURE,
    SUCCESS,
  ]);
  expect(hero.last(m.SC1150_FashionInfoSchema)?.data).toMatchObject([{ id: SWORD, lv: 2 }]);
  // The sabre is activated with one of two, yet its star is refused while the other is still in
  // the bag: it has no step above the first.
  expect([raise(hero, SWORD, false), raise(hero, SABRE, true), raise(hero, SABRE, false)]).toEqual([
    FAILURE,
    SUCCESS,
    FAILURE,
  ]);
  // The sabre left over must not light the dot of its tab, since nothing can be raised with it.
  expect([hero.count(SWORD), hero.count(SABRE), hero.redDots.Fashion_1 ?? 0]).toEqual([0, 1, 0]);
  expect(hero.state.power).toBeGreaterThan(power);
});

test('a chosen look outlasts the equipment, and hides with its switch', () => {
  const hero = testRealm().play({ lv: 30, items: { [SWORD]: 1 } });
  const look = () => propertyOf(hero.player, PropertyType.avatorWeaponId);
  const show = (value: string) =>
    hero.ask(CS36_CommonSettingUpdateSchema, {
      setting: [{ key: String(SetType.keys.FASHION_WEAPON_VISIBLE), value }],
    });
  // The two ids serve different requests: id names the kind of piece and is what a look is chosen
  // by, while realId names this very piece when it is taken off.
  const { id, realId } = inventoryOf(hero.player).at(HeroEquip1, EquipPosEnum.WUQI)!;
  const own = look();
  // The sword fails both ways: as an appearance because it is not activated yet, and as equipment
  // because he does not wear it.
  expect([wear(hero, SWORD), wear(hero, SWORD, GuiseType.ZS_EQUIP), look()]).toEqual([FAILURE, FAILURE, own]);
  raise(hero, SWORD, true);
  // 21 is the model of the sword. Choosing the weapon he wears brings its own look back by
  // clearing the choice, which is why the list of used looks is empty afterwards.
  expect([wear(hero, SWORD), look(), wear(hero, id, GuiseType.ZS_EQUIP), look()]).toEqual([
    SUCCESS,
    21,
    SUCCESS,
    own,
  ]);
  expect(hero.last(m.SC1150_FashionInfoSchema)?.used).toEqual([]);
  wear(hero, SWORD);
  show(SetType.state.off);
  expect(look()).toBe(own);
  show(SetType.state.on);
  // With the weapon gone, the chosen sword still shows, but the piece can no longer be chosen
  // because it is not worn.
  hero.ask(CS305_EquipGetOffSchema, { itemContainerType: HeroEquip1, position: EquipPosEnum.WUQI, realId });
  expect([look(), wear(hero, id, GuiseType.ZS_EQUIP)]).toEqual([21, FAILURE]);
});

test('the same gown is cut for a man and for a woman', () => {
  const looks = [0, 1].map((sex) => {
    const hero = testRealm().play({ lv: 30, items: { [GOWN]: 1 } });
    // The sex picks the model from the gown's list, so it has to be set before the look is read.
    hero.player.data.sex = sex;
    raise(hero, GOWN, true);
    wear(hero, GOWN);
    return propertyOf(hero.player, PropertyType.avatorBodyId);
  });
  expect(looks).toEqual([101, 102]);
});

test("the look of one's own weapon is no choice: the next weapon shows", () => {
  const hero = testRealm().play({ lv: 30, items: { [SWORD]: 1 } });
  const look = () => propertyOf(hero.player, PropertyType.avatorWeaponId);
  const [own, { id }] = [look(), inventoryOf(hero.player).at(HeroEquip1, EquipPosEnum.WUQI)!];
  // The next weapon needs a look other than the present one, or the last check could pass without
  // any change.
  const next = Object.values(rowsOf(propsTables.equipVos)).find(
    ({ poss, avatars }) => poss.includes(EquipPosEnum.WUQI) && Number(avatars[0]) > own,
  )!;
  raise(hero, SWORD, true);
  wear(hero, SWORD);
  wear(hero, id, GuiseType.ZS_EQUIP);
  // Had the choice of his own weapon been stored by its id, the old look would still show after
  // this.
  dress(hero.player, [[EquipPosEnum.WUQI, next.id]]);
  expect(look()).toBe(Number(next.avatars[0]));
});

test.each(['here', 'away'])('a limited title is lost with all that it gave, while he is %s', (where) => {
  const realm = testRealm();
  const hero = realm.play({ lv: 30, items: { [NEWCOMER]: 1 } });
  const { power } = hero.state;
  raise(hero, NEWCOMER, true);
  wear(hero, NEWCOMER);
  hero.logOut();
  // The title lasts three days. In the first case he returns one second before its end and loses
  // it while online; in the second he returns at the very moment of its end, which already counts
  // as over.
  realm.pass(3 * DAY + (where === 'here' ? -1000 : 0));
  hero.logIn();
  if (where === 'here') {
    expect(propertyOf(hero.player, PropertyType.titleId)).toBe(23_131);
    realm.pass(1000);
  }
  expect(hero.heard(m.SC1154_FashionLoseSchema)).toHaveLength(1);
  // The power must fall back to exactly what it was before the activation.
  expect([propertyOf(hero.player, PropertyType.titleId), hero.state.power]).toEqual([0, power]);
  expect(hero.ask(m.CS1150_FashionInfoSchema).last(m.SC1150_FashionInfoSchema)).toMatchObject({
    data: [],
    used: [],
  });
});
