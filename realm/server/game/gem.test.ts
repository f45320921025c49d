/*
 * Plays one hero through setting, upgrading and removing gems, and checks holes, tips and bag
 * counts after the steps. The steps build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { CS1241_BaoShiSchema, SC1240_BaoShiInfoSchema } from '#proto/equippos';
import { GemOperation } from '../../../src/modules/gem/terms';
import { gemId } from '../../content/tables/gemKinds';
import { inventoryOf } from '../items/Inventory';
import { testRealm } from '../testRealm';
import { TIP_NO_GEM_FITS, TIP_TOO_FEW_GEMS } from './gem';

const { INSET, UPGRADE, TAKE_OFF, INSET_ALL } = GemOperation;
const realm = testRealm();

test('only a fitting gem goes into an open hole, and none is lost or doubled', () => {
  const [weak, strong, holy] = [gemId(1, 1), gemId(1, 2), gemId(4, 1)];
  const hero = realm.play({ lv: 50, items: { [weak]: 3, [strong]: 1, [holy]: 1 } });
  const act = (optType: number, pos: number, gem?: string) => {
    // A gem that is not held yields undefined, as do the operations that name none.
    const realId = inventoryOf(hero.player)
      .all()
      .find(({ id }) => id === gem)?.realId;
    const { info } = hero
      .ask(CS1241_BaoShiSchema, { id: 1, optType, pos, realId })
      .last(SC1240_BaoShiInfoSchema)!;
    return info[0].map.map(({ value }) => value);
  };
  const none = ['', '', '', ''];
  expect([act(INSET, 1, holy), hero.tips]).toEqual([none, [TIP_NO_GEM_FITS]]);
  expect(act(INSET, 4, holy)).toEqual(none);
  act(INSET, 1, strong);
  expect([act(UPGRADE, 1)[0], hero.tips, hero.count(weak)]).toEqual([strong, [TIP_TOO_FEW_GEMS], 3]);
  // Setting the weak gem returns the strong one to the bag and leaves 2 weak ones. The upgrade
  // uses those 2 and the one in the hole, hence 0 weak and 2 strong after taking off.
  expect([act(INSET, 1, weak)[0], act(UPGRADE, 1)[0]]).toEqual([weak, strong]);
  expect([act(TAKE_OFF, 1), act(TAKE_OFF, 1)]).toEqual([none, none]);
  expect([hero.count(weak), hero.count(strong), hero.redDots.Equipment_Gems]).toEqual([0, 2, 1]);
  hero.command(`@item ${weak} 1`);
  expect(act(INSET_ALL, 0)[0]).toBe(strong);
  expect([hero.count(strong), hero.count(holy), hero.redDots.Equipment_Gems]).toEqual([0, 1, 0]);
});
