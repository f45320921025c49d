/*
 * Plays heroes in a test realm through the exchanging, raising and resolving of dragon pieces, and
 * checks what they hold, the red dots and the tips. Each test starts a realm of its own with given
 * items, sends the client's messages and reads the outcome. The expected numbers rest on the
 * game's tables, so a change of prices there shows up here.
 */
import { expect, test } from 'vitest';
import { ActivityRewardStatusEnum, CS816_OpenPanelSchema, SC816_OpenPanelSchema } from '#proto/activity';
import { CS350_ResolveSchema } from '#proto/common';
import { CS327_DragonEquipUpSchema, CS328_DragonChangeSchema } from '#proto/item';
import { DRAGON_SOUL, dragonTables } from '../../../src/modules/dragonEquip/tables';
import { wornAt } from '../items/raiseWorn';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';

const [BLADE, RING] = ['E9150', 'E9153'];

test('only priced offers are exchanged, and a worn piece is raised for its cost', () => {
  const hero = testRealm().play({ lv: 80, items: { [DRAGON_SOUL]: 75 } });
  expect(hero.redDots.DragonEquip_0).toBe(1);
  for (const itemId of ['E915004', 'E915002', BLADE, BLADE]) hero.ask(CS328_DragonChangeSchema, { itemId });
  // Of 75 souls, one blade takes 60. The 15 that are left don't pay for the second, so he holds a
  // single blade.
  expect(['E915004', 'E915002', BLADE, DRAGON_SOUL].map((id) => hero.count(id))).toEqual([0, 0, 1, 15]);

  const raise = () => (hero.ask(CS327_DragonEquipUpSchema, { pos: 150 }), wornAt(hero.player, 150)?.phase);
  // The first raise puts on the blade and the second brings it to phase 2. Together they take 10
  // of the 15 souls; the third changes nothing, with 5 left.
  expect([raise(), raise(), raise()]).toEqual([1, 2, 2]);
  expect([hero.count(BLADE), hero.count(DRAGON_SOUL)]).toEqual([0, 5]);
});

test('a piece of a higher phase calls for being worn, and one that has been outdone for being resolved', () => {
  const hero = testRealm().play({ lv: 80, items: { [BLADE]: 1 } });
  // Read before the raise, because wearing the blade changes the dots.
  const { DragonEquip_1: raise, DragonEquip_2: resolve } = hero.redDots;
  hero.ask(CS327_DragonEquipUpSchema, { pos: 150 });
  expect([raise, resolve, hero.redDots.DragonEquip_1]).toEqual([1, 0, 0]);
  hero.command('@item E915004 1');
  expect([hero.redDots.DragonEquip_1, hero.redDots.DragonEquip_2]).toEqual([1, 0]);
  // The worn blade is no worse than this second one, which is therefore fit only for resolving.
  hero.command(`@item ${BLADE} 1`);
  expect(hero.redDots.DragonEquip_2).toBe(1);
});

test('no piece is offered for souls to who holds as good a one', () => {
  // These leave just the blade's place unfilled, so the dot depends on that one offer, and 60
  // souls are exactly its price.
  const others = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((place) => [`E915${place}`, 1]));
  const hero = testRealm().play({ lv: 80, items: { [DRAGON_SOUL]: 60, ...others } });
  expect(hero.redDots.DragonEquip_0).toBe(1);
  expect(hero.command('@item E915004 1').redDots.DragonEquip_0).toBe(0);
});

test('whoever has raised all pieces to the top has reached every target of the event', () => {
  const hero = testRealm().play({ lv: 100, items: { [DRAGON_SOUL]: 9000 } });
  // Each row is one step of one place, so one raise per row takes every place to its top. The
  // piece of a first step must be exchanged for beforehand, as nothing is worn there yet.
  for (const { pos, id, currentequipid } of Object.values(rowsOf(dragonTables.dragonequipvos))) {
    if (id === 1) hero.ask(CS328_DragonChangeSchema, { itemId: currentequipid });
    hero.ask(CS327_DragonEquipUpSchema, { pos });
  }
  const { activityInfo } = hero
    .ask(CS816_OpenPanelSchema, { id: 'dragonTargets' })
    .last(SC816_OpenPanelSchema)!;
  // The set folds equal statuses together: a single target with another status would add a second
  // member and fail the test.
  expect(new Set(activityInfo.map(({ rewardStatus }) => rewardStatus))).toEqual(
    new Set([ActivityRewardStatusEnum.NORECEIVE]),
  );
});

// A ring yields 18 souls, so three yield 54. Without a count, an id that is named twice still
// takes one piece. The last cases show that one bad entry stops the whole request, even for the
// rings that he holds.
test.each([
  { told: 'one piece of a set', itemId: [RING, RING], itemCount: [], left: 2, souls: 18 },
  { told: 'as many as it names', itemId: [RING], itemCount: [3], left: 0, souls: 54 },
  { told: 'nothing for a count below 0', itemId: [RING], itemCount: [-1], left: 3, souls: 0 },
  {
    told: 'nothing when one of its pieces is not held',
    itemId: [RING, BLADE],
    itemCount: [],
    left: 3,
    souls: 0,
  },
  { told: 'nothing when one has no rule', itemId: [RING, 'I0100001'], itemCount: [], left: 3, souls: 0 },
])('a request to resolve takes $told', ({ itemId, itemCount, left, souls }) => {
  const hero = testRealm().play({ lv: 80, items: { [RING]: 3 } });
  hero.ask(CS350_ResolveSchema, { itemId, itemCount });
  expect([hero.count(RING), hero.count(DRAGON_SOUL)]).toEqual([left, souls]);
  expect(hero.tips).toHaveLength(souls ? 0 : 1);
});
