/*
 * Plays the wing feature through a test realm: a hero is dealt goods, sends requests and is judged
 * by answers, tips and kept state. One test climbs grades and changes looks, one eats pills, one
 * activates and raises slots. Within a test the steps build on each other's spending, so their
 * order matters.
 */
import { expect, test } from 'vitest';
import { CS36_CommonSettingUpdateSchema } from '#proto/common';
import { CS304_EquipPutOnSchema, CS305_EquipGetOffSchema, ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import {
  CS1680_WingEquipUpSchema,
  CS1681_WingsAdvanceSchema,
  CS1684_UnRideWingsSchema,
  CS1685_ViewWingsInfoSchema,
  CS1686_WingsEatSomethingSchema,
  CS1688_WingsEquipPutOnSchema,
  SC1681_WingsAdvanceSchema,
  SC1685_ViewWingsInfoSchema,
} from '#proto/wings';
import { PropertyType as Attributes } from '../../../src/core/attributes/PropertyType';
import { TIP_MOST_TAKEN } from '../../../src/core/commonWords';
import { SetType } from '../../../src/core/SetType';
import { TIP_GRADE_TOO_LOW } from '../../../src/modules/wing/tables';
import { propertyOf } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { wornAt } from '../items/raiseWorn';
import { attributesOf } from '../rules/attributes';
import { meets } from '../rules/conditions';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { testRealm } from '../testRealm';
import { TIP_ACTIVATE_FIRST, wing } from './wing';

const [FEATHER, SILK, PILL] = ['I1518001', 'I1518002', 'I1518013'];
const TIP_SHORT = 58;

test('a grade is entered at star 0, and only looks that were reached can be worn', () => {
  const hero = testRealm().play({ lv: 80, items: { [FEATHER]: 2 } });
  const look = () => propertyOf(hero.player, PropertyType.avatorWingId);
  const advance = () => hero.ask(CS1681_WingsAdvanceSchema).last(SC1681_WingsAdvanceSchema)?.wingData;
  // Steps are counted from 0: from step 9 the next raise reaches id 11, the last star of grade 1.
  wing.moveTo(hero.player, 9);
  expect(hero.ask(CS1688_WingsEquipPutOnSchema, { level: 2 }).tips).toEqual([TIP_GRADE_TOO_LOW]);
  expect(advance()).toMatchObject({ id: 11, level: 1, star: 10 });
  expect(advance()).toMatchObject({ id: 12, level: 2, star: 0 });
  // Both feathers are spent by now. A refused raise sends no answer, hence undefined; the tips are
  // read after the request, as array elements are evaluated in order.
  expect([advance(), hero.tips]).toEqual([undefined, [TIP_SHORT]]);
  expect(['12', '13'].map((id) => meets(hero.player, 'checkWingLv', id))).toEqual([true, false]);

  hero.ask(CS1688_WingsEquipPutOnSchema, { level: 2 }).ask(CS1684_UnRideWingsSchema, { level: 1 });
  hero.logOut().logIn();
  expect(look()).toBe(600_002);
  const show = (value: string) =>
    hero.ask(CS36_CommonSettingUpdateSchema, {
      setting: [{ key: String(SetType.keys.FASHION_WING_VISIBLE), value }],
    });
  // Hiding sends 0 to the scene but leaves the chosen grade alone, so switching it on again needs
  // no new choice.
  show(SetType.state.off);
  expect(look()).toBe(0);
  show(SetType.state.on);
  expect(look()).toBe(600_002);
  hero.ask(CS1684_UnRideWingsSchema, { level: 2 });
  expect(look()).toBe(0);
});

test('pills are eaten up to the cap of the level, and their bonus on all raises only the wing', () => {
  const hero = testRealm().play({ lv: 80, items: { [PILL]: 3 } });
  const eat = (templateId: string = PILL) => hero.ask(CS1686_WingsEatSomethingSchema, { templateId }).tips;
  // At the first step the cap is 0, whatever the bag holds. An id that names an inherited property
  // of objects must be refused too, not read as an amount.
  expect([eat(), eat('constructor')]).toEqual([[TIP_MOST_TAKEN], [TIP_MOST_TAKEN]]);
  hero.command('@wing 3');
  expect(hero.redDots.Wing_0).toBe(1);
  const before = attributesOf(hero.player)[Attributes.HP]!;
  expect([eat(), eat(), eat()]).toEqual([[], [], [TIP_MOST_TAKEN]]);
  expect(hero.redDots.Wing_0).toBe(0);
  const sums = attributesOf(hero.player);
  // Two pills give 800 flat, plus 2% of the wing's own health, rounded down; the rest of the
  // hero's health isn't multiplied.
  expect(sums[Attributes.HP]).toBe(
    before + 800 + Math.floor(wing.at(hero.player)!.propertyObj[Attributes.HP] * 0.02),
  );
  expect(sums[Attributes.ATTRIBUTEALL]).toBeFalsy();
  const { danYaoData } = hero.ask(CS1685_ViewWingsInfoSchema).last(SC1685_ViewWingsInfoSchema)!;
  expect(danYaoData).toMatchObject([{ key: PILL, value: 2 }]);
});

test('a slot is activated, and raised to the last phase as the wing’s grade allows', () => {
  const hero = testRealm().play({ lv: 80, bindMoney: 310_000, items: { [SILK]: 61, E919010: 1 } });
  const raise = (pos: number) => hero.ask(CS1680_WingEquipUpSchema, { pos }).tips;
  // Slot 181 activates at once, but its first raise and slot 190 ask for a higher grade. Place 1
  // yields no step and so answers like a finished ladder.
  expect([raise(181), raise(181), raise(190), raise(1)]).toEqual([
    [],
    [TIP_GRADE_TOO_LOW],
    [TIP_GRADE_TOO_LOW],
    [TIP_LADDER_TOP],
  ]);
  expect(wornAt(hero.player, 181)?.phase).toBe(10);
  hero.command('@wing 8');
  // Five raises lead from phase 10 to 15, and the sixth finds no step. With the activation they
  // use up exactly the silk and coins dealt above.
  expect(Array.from({ length: 6 }, () => raise(181)).flat()).toEqual([TIP_LADDER_TOP]);
  expect([wornAt(hero.player, 181)?.phase, hero.count(SILK), hero.state.bindMoney]).toEqual([15, 0, 0]);
  // Without the coins, the piece that activates stays in the bag.
  expect(raise(190)).toHaveLength(1);
  expect([wornAt(hero.player, 190), hero.count('E919010')]).toEqual([undefined, 1]);

  // Nor can it simply be put on, until the slot has been paid for.
  const piece = () =>
    inventoryOf(hero.player)
      .all()
      .find(({ id }) => id === 'E919010')!.realId;
  const heroIndex = ItemContainerTypeEnum.HeroEquip1;
  const wear = () => hero.ask(CS304_EquipPutOnSchema, { heroIndex, position: 190, realId: piece() }).tips;
  expect(wear()).toEqual([TIP_ACTIVATE_FIRST]);
  hero.command('@money bindMoney 40000');
  raise(190);
  expect(hero.last(SC1685_ViewWingsInfoSchema)?.activeSlots).toEqual([181, 190]);
  hero.ask(CS305_EquipGetOffSchema, { itemContainerType: heroIndex, position: 190, realId: piece() });
  // The slot is read empty, then the piece goes on without a tip, because the activation outlasts
  // taking it off, and only then is the phase read.
  expect([wornAt(hero.player, 190), wear(), wornAt(hero.player, 190)?.phase]).toEqual([undefined, [], 10]);
});
