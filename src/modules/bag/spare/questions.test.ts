/*
 * These tests run the bag's questions and the item menu against one PropsModel that is filled
 * once, while the module loads. Templates come from plain objects, records go in through `put`,
 * and the settings live in a map. Only that map is emptied between tests, so bag, worn pieces and
 * templates carry over and the order of the tests counts. The menu test, for one, needs the `Es1`
 * template that the sword test adds.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../../core/contributions';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { itemInfo, RecordType } from '../../../core/helpers/itemInfo';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { giveModels } from '../../../core/testModels';
import { UIManager } from '../../../ui/UIManager';
import { wornAt } from '../heldPieces';
import { PropsModel } from '../PropsModel';
import type { ResolveItemVo } from '../ResolveItemVo';
import { MenuManager } from './MenuManager';
import * as bag from './questions';

vi.mock('../../../ui/UIManager', () => ({ UIManager: { show: vi.fn(), isShow: vi.fn() } }));

const { BACKPACK, WAREHOUSE, HeroEquip1 } = ItemContainerTypeEnum;
/**
 * Level and phase are the same number, so a wing level of 12 admits phase 12 but not phase 13.
 */
const wing = (phase: number) => ({ subType: GameEnum.WING_EQUIP, poss: [40], phase, lv: phase, rct: 0 });
/**
 * Takes phase 1 from `wing(1)`. With phase 0 `isresolve` would say yes before it looked at what is
 * worn.
 */
const plain = (fight: number) => ({
  ...wing(1),
  subType: GameEnum.NOMAL_EQUIP,
  poss: [1],
  fight,
  starFight: (star: number) => fight + star,
});
/**
 * Phase 0 makes `isresolve` true at once, which leaves the number of cards to `isSpent` alone.
 */
const card = { ...plain(0), subType: '400', phase: 0 };
const equipVos = {
  Ew1: wing(11),
  Ew2: wing(12),
  Ew3: wing(13),
  Elow: { ...plain(10), icon: 'low.png' },
  Ehigh: plain(20),
  Ecard: card,
};

const props = PropsModel.Instance;
const isSpent = vi.fn();
// Only `Ecard` has this subType. `resolvable` asks `isFor` first, so `isSpent` is called for cards
// and for nothing else.
contributions.ownPrompts = {
  1: { isFor: ({ subType }) => subType === card.subType, isWanted: () => true, isSpent },
};
const settings = new Map<number, string>();
/**
 * An unset key gives undefined, from which the quick slots fall back to their defaults. The
 * further arguments of `setData` are ignored here.
 */
const gameSetting = {
  getData: (key: number) => settings.get(key),
  setData: (key: number, value: string) => void settings.set(key, value),
};
// Own properties of the instance hide what its class offers under these names. They can't be
// reassigned, but the objects inside stay open, and later tests add templates to them.
Object.defineProperty(props, 'itemVos', { value: { I1: { icon: 'a.png' }, I2: { icon: 'b.png' } } });
Object.defineProperty(props, 'equipVos', { value: equipVos });
giveModels({ props, gameSetting, user: { userData: { gold: 0, bindMoney: 0 } } });

/**
 * The realId is the id followed by the position: I2 in cell 0 becomes "I20".
 */
const put = (id: string, position: number, itemContainerType: number = BACKPACK) =>
  props.put(
    Object.assign(itemInfo(id), { position, realId: `${id}${position}`, itemContainerType }) as ItemInfo,
  );
// The index is the cell, so the two `Elow` pieces lie in cells 4 and 5 as separate records.
for (const [position, id] of ['I2', 'Ew1', 'Ew2', 'Ew3', 'Elow', 'Elow', 'Ecard'].entries())
  put(id, position);
// Worn in slot 1, the slot of the plain pieces, with a fight of 20 against the 10 of `Elow`.
put('Ehigh', 1, HeroEquip1);

beforeEach(() => settings.clear());

test('pairs are held in full, and an empty list is not', () => {
  const pairs = [
    ['I1', '2'],
    ['I2', '1'],
  ];
  // One I2 is held and no I1. The full list fails on I1, the slice passes, and the empty list is
  // false although `every` alone would call it true.
  expect([pairs, pairs.slice(1), []].map(bag.checkBagHaveCondition)).toEqual([false, true, false]);
  expect([[{ id: 'I1' }], [{ id: 'I1' }, { id: 'I2' }]].map(bag.checkHaveCondition)).toEqual([false, true]);
  expect(bag.formatItems([['_I1', '3']])).toMatchObject([{ id: 'I1', count: 3, bind: false }]);
});

test('the best piece of the wings is one that their level allows', () => {
  // With nothing worn the least phase is 11. Level 10 allows no wing, 12 allows phases 11 and 12
  // and takes the higher, 99 allows all three.
  expect([10, 12, 99].map((level) => bag.getWingEquip(40, level)?.id)).toEqual([undefined, 'Ew2', 'Ew3']);
});

test('pieces may be taken apart once something as strong is worn, cards once they are of no more use', () => {
  const left = (consumparams: string) => bag.resolvable({ consumparams } as ResolveItemVo);
  // The two answers go to the two `Ecard` calls in turn: the first card is still of use and is
  // kept, the second may go.
  isSpent.mockReturnValueOnce(false).mockReturnValueOnce(true);
  // Both `Elow` pieces may go because the worn 20 beats their 10. `Ehigh` gives 0, as its one
  // piece is worn and not in the bag.
  expect(['Elow', 'Ehigh', 'Ecard', 'Ecard'].map(left)).toEqual([2, 0, 0, 1]);
  expect(bag.isBetterByStar('Elow')).toBe(true);
});

test('items are found by their ids, each with its picture', () => {
  expect(bag.getItemRealIdByIds(['I1', 'I2'])).toEqual(['I20']);
  const icons = [itemInfo('I1'), itemInfo('Elow'), itemInfo('I404')].map(bag.getPropIcon);
  expect(icons).toEqual([`${Global.iconPath}a.png`, `${Global.iconPath}low.png`, '']);
  const [item, piece] = bag.formatItemCondition(['I1', 'Elow']);
  expect([item, piece]).toEqual([itemInfo('I1'), equipVos.Elow]);
  const looks = [0, 1, 2].map((part) => bag.getBgColorByQuality(3, part));
  expect(looks).toEqual(['GameMain/color_violet.png#EquipIconEffect03', ...looks[0].split('#')]);
  // Quality 99 has no entry and falls back to that of quality 0, whose frame and effect are empty,
  // so only the separator is left.
  expect([bag.getBgColorByQuality(0), bag.getBgColorByQuality(99)]).toEqual(['#', '#']);
});

test('pieces of one template are told apart by their stars', () => {
  const [first] = props.bagEquipDic.values.filter(({ id }) => id === 'Elow');
  // This changes the record in the bag itself, so one `Elow` now has 3 stars and the other none.
  first.star = 3;
  expect([0, 3, 4].map((star) => bag.getEquipCountByStar('Elow', star))).toEqual([1, 1, 0]);
  expect(bag.equipArrToStar('Elow')).toEqual({ Elow_3: ['Elow', '3'], Elow_0: ['Elow', '0'] });
  expect(bag.equipArrToStar('Enone')).toBeUndefined();
  // The record outlives this test, so its stars are put back.
  first.star = 0;
  // `isOnBody` compares records by identity, not by id.
  expect([first, wornAt(1)!].map(bag.isOnBody)).toEqual([false, true]);
});

test('a higher piece is better, and any is better than none', () => {
  const { SWORD_TIANWEN: first, SWORD_GANJIANG: last, SX_SHU: rat } = EquipPosEnum;
  // Phase and quality are kept equal because `isSwordBetter` picks the spare sword by quality but
  // compares it by phase.
  const sword = (phase: number) => ({
    ...plain(0),
    subType: GameEnum.SWORD_EQUIP,
    poss: [first, last],
    phase,
    quality: phase,
  });
  const zodiac = (quality: number) => ({ ...plain(0), poss: [rat], quality });
  Object.assign(equipVos, { Es1: sword(1), Es2: sword(2), Ez1: zodiac(1), Ez2: zodiac(2) });
  put('Es2', 20);
  put('Es2', first, HeroEquip1);
  // The first slot wears phase 2, which the spare phase 2 doesn't exceed. The last slot is empty,
  // so any sword is better there.
  expect([first, last].map(bag.isSwordBetter)).toEqual([false, true]);
  put('Es1', first, HeroEquip1);
  expect(bag.isSwordBetter(first)).toBe(true);

  const animal = (id: string) => Object.assign(itemInfo(id), { type: RecordType.ZODIAC });
  const better = () => ['Ez1', 'Ez2'].map((id) => bag.isShengxiaoBetter(animal(id)));
  // The same `Ez2` is refused without the zodiac type, even while its slot is empty.
  expect([better(), bag.isShengxiaoBetter(itemInfo('Ez2'))]).toEqual([[true, true], false]);
  put('Ez1', rat, HeroEquip1);
  expect(better()).toEqual([false, true]);
  const template = (phase: number) => ({ ...plain(0), phase }) as unknown as EquipVo;
  // Slot 1 wears `Ehigh` of phase 1: an equal phase is no gain, phase 2 is.
  expect([1, 2].map((phase) => bag.EquipContrast(template(phase)))).toEqual([false, true]);
});

test('too few free cells lead to the recycling, unless nobody wants to be told', () => {
  const ask = vi.spyOn(props, 'checkAlertFull').mockReturnValue();
  vi.spyOn(props, 'emptyCellNum', 'get').mockReturnValue(2);
  // The elements are evaluated from left to right, so the number of calls is read after both
  // questions.
  expect([bag.enoughCell(2), bag.enoughCell(3, false), ask.mock.calls.length]).toEqual([true, false, 0]);
  expect([bag.enoughCell(3), ask.mock.calls.length]).toEqual([false, 1]);
});

test('the menu offers what fits the thing and the place where it lies', () => {
  const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_XIAOHUI: DESTROY, ITEM_TIP_CUNRU: STORE } = GameEnum;
  const { ITEM_TIP_SALES: HAND_IN, EQUIP_TIP_CHUANDAI: WEAR, EQUIP_TIP_XIEXIA: TAKE_OFF } = GameEnum;
  const { LZ_WUQI: dragon, SWORD_TIANWEN: sword } = EquipPosEnum;
  const at = (id: string, itemContainerType: number = BACKPACK, position = 0) =>
    Object.assign(itemInfo(id), { itemContainerType, position }) as ItemInfo;
  const { ins: menu } = MenuManager;
  const STONE = 7;
  // These templates replace the earlier I1 and I2 and have no icon, so the test of the pictures
  // must run before this one.
  Object.assign(props.itemVos, {
    I1: { useMenus: [String(DESTROY), String(USE)], subType: 0 },
    I2: { useMenus: [String(USE)], subType: STONE },
  });
  contributions.itemFacts = { [STONE]: () => ({ isSpare: true }) };
  contributions.itemPlaces = { [WAREHOUSE]: { actions: () => [GameEnum.ITEM_TIP_QUCHU] } };
  const items = () => ['I1', 'I2'].map((id) => menu.itemMenuArr(at(id)));
  // The menu has its own order: I1 lists destroying first, yet using comes out on top. The spare
  // stone is handed in instead of used.
  expect(items()).toEqual([[USE, DESTROY], [HAND_IN]]);
  vi.mocked(UIManager.isShow).mockReturnValue(true);
  expect(items()).toEqual([
    [USE, STORE, DESTROY],
    [STORE, HAND_IN],
  ]);
  expect(menu.equipMenuArr(at('Elow'))).toEqual([WEAR, STORE, DESTROY]);
  // A mocked return value stays until it is set again, and the cases below expect no storing.
  vi.mocked(UIManager.isShow).mockReturnValue(false);

  Object.assign(equipVos, { Elook: { ...plain(0), poss: [0] } });
  expect(['Elook', 'Es1'].map((id) => menu.equipMenuArr(at(id)))).toEqual([[USE, DESTROY], [DESTROY]]);
  // The template is the same in all three, so the slot alone decides whether a piece can be taken
  // off.
  const worn = [1, dragon, sword].map((slot) => menu.equipMenuArr(at('Elow', HeroEquip1, slot)));
  expect(worn).toEqual([[TAKE_OFF], [], []]);
  expect([menu.itemMenuArr(at('I1', WAREHOUSE)), menu.equipMenuArr(at('Elow', WAREHOUSE))]).toEqual([
    [GameEnum.ITEM_TIP_QUCHU],
    [GameEnum.ITEM_TIP_QUCHU],
  ]);
});

test('a quick slot keeps its item beside those of the others', () => {
  expect(bag.getShortcutProps()).toEqual(['I0100002', '', '']);
  // All three slots are written as one text, "I0100002;I2;", so the default of the first slot is
  // stored along with the new item.
  bag.setShortcutProps(1, 'I2');
  expect(bag.getShortcutProps()).toEqual(['I0100002', 'I2', '']);
});
