/*
 * Drives the one shared bag model with hand-made item records and checks what it holds, what it
 * tells the player and what it offers him. Templates, fight values and user data are small
 * fixtures, and the windows and tips are mocks whose calls are the evidence. Before each test the
 * mocks are emptied and the model is initialised again, but templates and fight values that a test
 * adds are not taken back there. Changes go through `apply`, which calls the model in the order
 * that a move between cells needs.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ItemChangeSource, ItemContainerTypeEnum, type ItemInfo, ItemInfoSchema } from '#proto/item';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { standIns } from '../../core/helpers/goods';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ItemContainControl } from './ItemContainControl';
import { MixtureFuncVo, MixtureItemVo } from './MixtureVo';
import { CHANGED, NEW, PropsModel } from './PropsModel';
import { BagExtendsVo } from './tables';

// Vitest lifts this call above the imports, so the model gets the mock from the start. `isShow`
// answers false: no window ever counts as open.
vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn(), isShow: () => false } }));

const { BACKPACK, WAREHOUSE, HeroEquip1, NULL } = ItemContainerTypeEnum;
const model = PropsModel.Instance;
const showTip = vi.fn();
/**
 * Settings arrive as texts. A warehouse page has 5 × 5 = 25 cells.
 */
const settings: Record<string, string> = {
  bagNumMax: '300',
  storeNumMax: '200',
  storeRowNum: '5',
  storeColNum: '5',
};

/**
 * The limits that the cases below run into: level 30, vocation 1, rebirth level 0, 60 open bag
 * cells and 55 open warehouse cells.
 */
const user = {
  id: 'me',
  lv: 30,
  data: { vocation: 1 },
  userData: { packIndex: 60, storeIndex: 55, zhuanshengLv: 0, playerData: { commonData: { lv: 30 } } },
  getGameSetVo: (key: string) => ({ value: settings[key] }),
};

/**
 * The key becomes the row's `id`, unless the row brings its own, which is spread later and wins.
 */
function rows<T extends object>(type: new () => T, values: Record<string, Partial<T>>) {
  return Object.fromEntries(
    Object.entries(values).map(([id, row]) => [id, Object.assign(new type(), { id, ...row })]),
  );
}

// Own properties are found before accessors of the prototype, so these rows hide whatever the
// class would read. They can't be assigned anew; tests that need more templates add them to the
// same object with `Object.assign`.
Object.defineProperties(model, {
  itemVos: { value: rows(ItemVo, { I1: { use: 1, autoUseTip: 1, maxNum: 5 }, I2: {} }) },
  equipVos: {
    value: rows(EquipVo, {
      E1: { posStr: '1', subType: '0', autoUseTip: 1, phase: 1 },
      E2: { posStr: '1', subType: '0', autoUseTip: 1, phase: 1 },
      ring1: { posStr: '8;9', subType: '0', autoUseTip: 1 },
      EZodiac: { posStr: '101', subType: '1' },
      EOdd: { posStr: '1', subType: '77' },
    }),
  },
});
/**
 * Tests may add to this; a template without an entry fights with 5.
 */
const fights: Record<string, number> = { E1: 10, E2: 20 };
// A `function`, not an arrow, because `this` has to be the piece whose getter is read.
vi.spyOn(EquipVo.prototype, 'fight', 'get').mockImplementation(function (this: EquipVo) {
  return fights[this.id] ?? 5;
});

/**
 * Runs on through the whole file, so that no two records made by `item` share a `realId`.
 */
let lastId = 0;
/**
 * The first letter of the template decides the type: "E" gives 2, equipment, and anything else 1.
 * Fields in `more` are spread last and override the defaults.
 */
const item = (id: string, position: number, more: MessageInitShape<typeof ItemInfoSchema> = {}): ItemInfo =>
  create(ItemInfoSchema, {
    id,
    realId: `r${++lastId}`,
    type: id.startsWith('E') ? 2 : 1,
    count: 1,
    itemContainerType: BACKPACK,
    position,
    ...more,
  });

/** The same record after a change. */
const moved = (record: ItemInfo, more: MessageInitShape<typeof ItemInfoSchema>): ItemInfo =>
  create(ItemInfoSchema, {
    ...record,
    oldItemContainerType: NULL,
    oldPosition: record.position,
    ...more,
  });

beforeEach(() => {
  showTip.mockReset();
  vi.mocked(UIManager.show).mockReset();
  // The models come before `init`, and `curItemRealIDS` is a new list for each test.
  giveModels({
    props: model,
    autoUse: { curItemRealIDS: [], getEquipMdrNameByType: () => '', getEquipModuleNameByType: () => '' },
    systemPrem: { checkSysOpen: () => true },
    tips: { showTip },
    user,
  });
  contributions.roomMakers = [];
  // One test below changes the number of open cells on this shared object.
  user.userData.packIndex = 60;
  model.init();
  // A second round, so the tests that count calls would also notice work that repeated
  // initialising had doubled.
  model.init();
});

/** Applies one change as the protocol does. */
function apply({
  add = [],
  change = [],
  remove = [],
  source,
}: Partial<Record<'add' | 'change' | 'remove', ItemInfo[]>> & { source?: ItemChangeSource }) {
  // Changed records are all taken from their old places before any is put into its new one. When
  // two records swap cells, each new place is the other's old place, so adding one before removing
  // the other would mix them up.
  model.delFromBag(remove, NEW, source);
  model.delFromBag(change, CHANGED);
  model.addToBag(change, CHANGED, source);
  model.addToBag(add, NEW, source);
}

describe('changes of the bag', () => {
  test('a gain is told, and a stack that grew tells by how much', () => {
    const stack = item('I2', 0, { count: 3 });
    apply({ add: [stack] });
    expect([model.getPropCount('I2'), showTip.mock.calls]).toEqual([3, [[4, null, 3, 'I2']]]);
    expect([3, 4].map((count) => model.checkItemEnough('I2', count))).toEqual([true, false]);
    apply({ change: [moved(stack, { count: 7 })] });
    // The third argument is the gain, 7 - 3 = 4; the leading 4 is the same for both tips. The drop
    // to 2 afterwards adds no call.
    expect([model.getPropCount('I2'), showTip.mock.lastCall]).toEqual([7, [4, null, 4, 'I2']]);
    apply({ change: [moved(stack, { count: 2 })] });
    expect([model.getPropCount('I2'), showTip.mock.calls.length]).toEqual([2, 2]);
  });

  test('what leaves the bag for good is noted, by kinds; what only moves is not', () => {
    const noted = vi.fn();
    MessageManager.on(EventEnum.ITEM_GAINED, null, noted);
    const [stack, ...others] = [0, 1, 2].map((place) => item('I2', place, { count: 9 }));
    model.fill(BACKPACK, [stack, ...others]);
    apply({ remove: others, source: ItemChangeSource.ITEMMOVE });
    apply({ remove: others, change: [moved(stack, { count: 4 })] });
    // Taken off before the expectation, so that a failure leaves no listener behind for later
    // tests.
    MessageManager.off(EventEnum.ITEM_GAINED, null, noted);
    // The two removed stacks of 9 are summed into one call with -18. The stack that shrank from 9
    // to 4 follows in a call of its own. The removal marked ITEMMOVE made no call.
    expect(noted.mock.calls).toEqual([
      ['I2', -18],
      ['I2', -5],
    ]);
  });

  test('a stack that grows by another in the bag or the warehouse is no gain', () => {
    const [stack, other] = [item('I2', 0, { count: 3 }), item('I2', 5, { count: 4 })];
    model.fill(BACKPACK, [stack, other]);
    const source = ItemChangeSource.ITEMCLEARUP;
    // The 4 of the removed stack are the 4 by which the other grows, so the total stays 7 and no
    // tip may appear.
    apply({ remove: [other], change: [moved(stack, { count: 7 })], source });
    expect([model.getPropCount('I2'), showTip.mock.calls]).toEqual([7, []]);
  });

  test('records that swap cells, or come from elsewhere, are no gain and leave nothing behind', () => {
    const [a, b] = [item('I2', 0, { count: 5 }), item('E1', 1)];
    model.fill(BACKPACK, [a, b]);
    // Both records keep NULL as their old container, which here goes with a move inside the same
    // container; only the positions differ.
    apply({ change: [moved(a, { position: 1 }), moved(b, { position: 0 })] });
    expect([0, 1].map((cell) => model.allBags.get(cell)?.id)).toEqual(['E1', 'I2']);
    // Built from the first state of `a`, whose position was 0. After the swap it lies in cell 1,
    // so `oldPosition` has to be given by hand, or the wrong cell would be named as the one it
    // left.
    const stored = moved(a, {
      oldItemContainerType: BACKPACK,
      oldPosition: 1,
      itemContainerType: WAREHOUSE,
      position: 9,
    });
    apply({ change: [stored] });
    expect([model.getPropCount('I2'), model.getPropCountInWh('I2'), model.allBags.keys]).toEqual([0, 5, [0]]);
    expect(showTip).not.toHaveBeenCalled();
  });

  test('a worn piece and the one from the bag change places, and each container tells once each way', () => {
    const old = item('E1', 1, { itemContainerType: HeroEquip1 });
    const better = item('E2', 4);
    model.put(old);
    model.fill(BACKPACK, [better]);
    // Listening begins after the bag and the slot are filled, so only the exchange itself is
    // counted.
    const heard = vi.fn();
    MessageManager.on(EventEnum.EQUIP_CHANGE, null, heard);
    apply({
      change: [
        moved(better, { itemContainerType: HeroEquip1, position: 1, oldItemContainerType: BACKPACK }),
        moved(old, { itemContainerType: BACKPACK, position: 4, oldItemContainerType: HeroEquip1 }),
      ],
    });
    MessageManager.off(EventEnum.EQUIP_CHANGE, null, heard);
    expect([model.getEquipByTypePos(HeroEquip1, 1)?.id, model.allBags.get(4)?.id]).toEqual(['E2', 'E1']);
    // One call for the worn container as the old piece leaves and one as the new piece enters; the
    // bag's side of the exchange makes none.
    expect(heard.mock.calls).toEqual([[HeroEquip1], [HeroEquip1]]);
    expect([model.isInwear('E2'), model.isInwear('E1')]).toEqual([1, 0]);
  });

  test('equipment is filed by its kind, unknown kinds with the ordinary pieces', () => {
    model.fill(BACKPACK, [item('EZodiac', 0), item('EOdd', 1), item('ENoTemplate', 2)]);
    const ids = (list: readonly ItemInfo[]) => list.map(({ id }) => id);
    // EZodiac has subType 1 and goes to the zodiac's list; EOdd, with the unknown 77, to the
    // ordinary one. ENoTemplate has no row and is in neither, yet it still takes up a cell, as the
    // three keys show.
    expect([ids(model.bagSxEquipDic.values), ids(model.bagEquipDic.values)]).toEqual([['EZodiac'], ['EOdd']]);
    expect(model.allBags.keys).toHaveLength(3);
  });

  test('what can be used is offered once, and again after the bag was sorted', () => {
    const box = item('I1', 0);
    apply({ add: [box] });
    const offer = [UIEnum.AUTO_USE_PROP, [0, 0, 0, box]];
    expect(vi.mocked(UIManager.show).mock.calls).toEqual([offer]);
    // The box is offered a second time, while the record that lies in the warehouse is passed
    // over.
    model.checkAutoUse([box, item('I1', 3, { itemContainerType: WAREHOUSE })]);
    expect(vi.mocked(UIManager.show).mock.calls).toEqual([offer, offer]);
  });
});

describe('what is better', () => {
  const wear = (id: string, slot: number) => model.put(item(id, slot, { itemContainerType: HeroEquip1 }));
  // `item` would give type 1, since the id does not begin with "E", so the type is set here.
  const ring = { ...item('ring1', 0), type: 2 };

  // The new ring fights with 5 and fits slots 8 and 9. With ring3 (3) at 8 and ring2 (2) at 9, it
  // goes to 9, where the weaker one is.
  test.each([
    ['an empty slot wins over a weaker piece', ['ring2', undefined], 9],
    ['the weakest of the weaker pieces gives way', ['ring3', 'ring2'], 9],
    ['the first of two equal ones gives way', ['ring2', 'ring2'], 8],
    ['an equal piece stays', ['ring1', 'ring1'], undefined],
  ])('%s', (_name, worn, slot) => {
    Object.assign(fights, { ring1: 5, ring2: 2, ring3: 3 });
    Object.assign(
      model.equipVos,
      rows(EquipVo, { ring2: { posStr: '8;9', subType: '0' }, ring3: { posStr: '8;9', subType: '0' } }),
    );
    worn.forEach((id, i) => id && wear(id, 8 + i));
    expect(model.isBetter(ring, 1)).toBe(slot !== undefined);
    // The third value of the offer is the slot that the piece should go to.
    const offers = slot === undefined ? [] : [[UIEnum.AUTO_USE_PROP, [1, -1, slot, ring, -1]]];
    expect(vi.mocked(UIManager.show).mock.calls).toEqual(offers);
  });

  // Slot 1 is empty, so without the one trait under test the piece would be better.
  // `Object.assign` replaces the whole row, and no trait is carried over from the case before.
  test.each([
    ['of another job', { jobs: 2 }],
    ['above the level', { lv: 31 }],
    ['above the rebirth level', { rct: 1 }],
    ['that is an appearance', { typeFlg: 1 }],
  ])('a piece %s is never better', (_name, more) => {
    Object.assign(
      model.equipVos,
      rows(EquipVo, { EBad: { posStr: '1', subType: '0', autoUseTip: 1, ...more } }),
    );
    expect(model.isBetter(item('EBad', 0))).toBe(false);
  });

  test('a piece that asks for no offer is compared all the same', () => {
    Object.assign(model.equipVos, rows(EquipVo, { EQuiet: { posStr: '31', subType: '4' } }));
    const piece = item('EQuiet', 0);
    // The row has no `autoUseTip`: the empty slot 31 makes the piece better, but no window opens.
    // Once an equal piece is worn there, it is no longer better.
    expect([model.isBetter(piece, 1), vi.mocked(UIManager.show).mock.calls]).toEqual([true, []]);
    wear('EQuiet', 31);
    expect(model.isBetter(piece)).toBe(false);
  });

  test('a sword of the next rebirth level does not make the forging of a first one idle', () => {
    const sword = { posStr: '11', subType: GameEnum.ZHUXIAN_EQUIP, phase: 1 };
    const swords = {
      ESword: sword,
      ESword2: { ...sword, phase: 2 },
      EReborn: { ...sword, phase: 2, rct: 1 },
    };
    Object.assign(model.equipVos, rows(EquipVo, swords));
    model.put(item('EReborn', 0));
    // True means that a higher sword is already held. EReborn has phase 2 but belongs to rebirth
    // level 1, so it does not count against ESword; ESword2, with phase 2 and no rebirth level of
    // its own, does. All three fight with 5, so fight can't be what decides.
    expect(model.synthesisIsBetter('ESword')).toBe(false);
    model.put(item('ESword2', 1));
    expect(model.synthesisIsBetter('ESword')).toBe(true);
  });

  test('what was just taken off is compared, but not offered again', () => {
    // The last argument is the container that the piece came from. With 0 as the second argument
    // the comparison is still made; with 1, which asks for an offer, the answer is false.
    expect([model.isBetter(ring, 0, -1, HeroEquip1), model.isBetter(ring, 1, -1, HeroEquip1)]).toEqual([
      true,
      false,
    ]);
  });
});

describe('room', () => {
  const fillBag = (count: number) =>
    model.fill(
      BACKPACK,
      Array.from({ length: count }, (_, i) => item('I2', i)),
    );

  // With 60 cells open, tip 431 appears at 5 free cells and not yet at 6.
  test.each([
    [55, 5, [[431]]],
    [54, 6, []],
  ])('with %i cells full, %i are free', (count, free, tips) => {
    fillBag(count);
    model.showBagNotEnoughTip(true);
    expect([model.emptyCellNum, showTip.mock.calls]).toEqual([free, tips]);
  });

  test('a full bag takes what needs no cell, and refuses the rest, saying so', () => {
    fillBag(58);
    expect([model.checkBagCellNum(2), showTip.mock.calls]).toEqual([true, []]);
    fillBag(60);
    // Takes the place of the filler in cell 59, so the bag stays full. I1 stacks up to 5: a gain
    // of 2 fits on the 3, but two such gains make 7 and would need a new cell.
    model.put(item('I1', 59, { count: 3, bind: true }));
    const fits = (...gains: string[]) => model.hasRoom(gains.map((id) => itemInfo(id, 2)));
    expect([fits(), fits(standIns.gold), fits('I1'), fits('I1', 'I1'), fits('E1')]).toEqual([
      true,
      true,
      true,
      false,
      false,
    ]);
    expect(model.checkBagCellNum(1)).toBe(false);
    const told = () => showTip.mock.calls.map(([tip]) => tip as number);
    // Only the refused call has told anything so far; asking `hasRoom` is silent, whatever it
    // answers.
    expect(told()).toEqual([432, 121]);
    model.checkBagCellNum(1);
    model.checkBagCellNum(1, true);
    // The two further refusals add a single tip between them, 432, and do not repeat 121.
    expect(told()).toEqual([432, 121, 432]);
    // It has stood open for long: its pause begins when it closes.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    // The clock stands still a minute ahead, so the pause begins at that moment and the next
    // refusal falls inside it.
    model.beginAlertPause();
    model.checkBagCellNum(1, true);
    clock.mockRestore();
    expect(told()).toEqual([432, 121, 432]);
  });

  test('a full bag recycles instead when the player wants that', () => {
    fillBag(60);
    const Recycle = vi.fn(() => true);
    contributions.roomMakers = [{ isOn: () => true, make: Recycle }];
    // Even when the recycling works, the answer stays false: the caller must not go on as if there
    // were room. Only the tip is left out.
    expect([model.checkBagCellNum(1), Recycle.mock.calls.length, showTip.mock.calls]).toEqual([false, 1, []]);
    model.checkBagCellNum(1, false, true);
    // With the third argument set, the player gets tip 7 although the recycling succeeded.
    expect([Recycle.mock.calls.length, showTip.mock.calls[0][0]]).toEqual([2, 7]);
    // With nothing to recycle, he has to learn why his press did nothing.
    Recycle.mockReturnValue(false);
    expect([model.checkBagCellNum(1), showTip.mock.lastCall?.[0]]).toEqual([false, 432]);
  });

  test('the warehouse has pages, the last of them cut short', () => {
    model.fill(WAREHOUSE, [item('I2', 25, { itemContainerType: WAREHOUSE })]);
    expect(model.getItemPageByPos(26)).toBe(1);
    // Page 1 covers cells 25 to 49, and 25 is taken, so 26 is the first free one. Page 2 ends
    // early, at cell 54, and page 3 would begin at 75, beyond the 55 open cells: -1.
    expect([0, 1, 2, 3].map((page) => model.getEmptyPosByPage(page))).toEqual([0, 26, 50, -1]);
    expect(model.getEmptyPosByPage(-1)).toBeLessThan(0);
  });

  test('the grid shows every place; the lists are packed and end with full rows', () => {
    model.fill(BACKPACK, [item('E1', 3), item('I1', 5), item('E2', 1), item('I2', 0)]);
    const all = model.allBag;
    // The grid shows all 300 cells, of which the first 60 are open. Cell 60 is the first locked
    // one, and locked cells count their `pos` from 1.
    expect([all.length, all[59].lock, all[60].lock, all[60].pos]).toEqual([300, false, true, 1]);
    const ids = model.allBagEquipment().map(({ data }) => data && 'id' in data && data.id);
    // The pieces from cells 1 and 3 close up, in the order of their cells, and empty places follow
    // up to 30.
    expect([ids.length, ids.slice(0, 3)]).toEqual([30, ['E2', 'E1', undefined]]);
    expect(model.allBagItem.filter(({ data }) => data)).toHaveLength(1);
  });

  // 33 pieces are filled up to full rows of 5, which gives 35; with just 32 cells open, the list
  // for 31 pieces stops at 32.
  test.each([
    [33, 60, 35],
    [31, 32, 32],
  ])('%i pieces in %i cells make a list of %i', (pieces, packIndex, length) => {
    user.userData.packIndex = packIndex;
    model.fill(
      BACKPACK,
      Array.from({ length: pieces }, (_, i) => item('E1', i)),
    );
    expect(model.allBagEquipment()).toHaveLength(length);
  });
});

test('rewards become items, and an unknown kind makes none of them', () => {
  const plain = (kinds: string[], params: string[][]) =>
    model.formatReward(kinds, params).map(({ id, type, count, bind }) => [id, type, count, bind]);
  // The underscore is dropped from the id, and that item comes unbound. Money becomes an item of
  // the bound money template, and the count "2x" is read as 2.
  expect(plain(['e_AddItem', 'e_AddMoney', 'e_AddItem'], [['_I1', '3'], ['500'], ['E1', '2x']])).toEqual([
    ['I1', 1, 3, false],
    [model.coin_id, 1, 500, true],
    ['E1', 2, 2, true],
  ]);
  // One unheard kind empties the whole result, the valid I1 included.
  expect(plain(['e_AddItem', 'e_Unheard'], [['I1', '1'], []])).toEqual([]);
});

test('each rebirth level wears in a container of its own', () => {
  // Level 0 wears in container 3; levels 1 to 9 count on from 11, so that level 9 has 11 + 9 - 1 =
  // 19.
  expect([0, 1, 9].map((level) => ItemContainControl.getZsContainType(level))).toEqual([3, 11, 19]);
  expect([3, 4, 8, 11, 19, 20, 100].map((one) => ItemContainControl.checkIsHero1(one))).toEqual([
    true,
    false,
    false,
    true,
    true,
    false,
    false,
  ]);
});

test('bag cells cost what their rows say, and those of the week card nothing', () => {
  // Prices run 1, 10, 100, 1000, 10000 and begin again, so the digits of a sum tell which cells
  // were charged.
  const cells = Array.from({ length: 60 }, (_, i) => ({ id: i + 1, costValue: 10 ** (i % 5) }));
  // Defined this way, the property can't be redefined with another value on the shared model; a
  // second test that tried would throw.
  Object.defineProperty(model, 'bagExtends', { value: tableOf(BagExtendsVo, 'id', cells) });
  // A copy of the user, so the 40 open cells do not reach the other tests.
  giveModels({
    user: { ...user, userData: { ...user.userData, packIndex: 40 } },
    weekMonthCard: { hasWeekCard: false, weekVo: { bagExtend: 10 } },
  });
  // The 10 cells of the week card are not for sale: 300 - 10 = 290.
  expect(model.bagCanExtendNum).toBe(290);
  // From 40 open cells to 42 are rows 41 and 42: 1 + 10 = 11.
  expect(model.costGoldNumber(42, 0)).toBe(11);
  expect(model.costGoldNumber(43, 10)).toBe(111);
});

test('level fragments are what the tables make pills of, and are of use once there are enough', () => {
  // Group 1 lists the recipe I1, whose first material is "I2,3". That makes I2 the level fragment,
  // with 3 needed for one pill.
  const recipe = { lv: ['1', '99'], consumeitem: ['consumItem'], consumeiteminfo: ['I2,3'] };
  Object.defineProperties(model, {
    mixturefunc: { value: rows(MixtureFuncVo, { 1: { itemidlist: 'I1' } }) },
    mixtureitem: { value: rows(MixtureItemVo, { I1: recipe }) },
  });
  const canMixWith = (count: number) => {
    // The count serves as the cell as well, so the two gains lie apart. They add up in the same
    // bag: 2 are too few, and 1 more makes the 3.
    apply({ add: [item('I2', count, { count })] });
    return model.ExpFragment();
  };
  expect([2, 1].map(canMixWith)).toEqual([false, true]);
});

test.each(['consumMoney', 'consumBindMoney'])('%s is the price of a recipe, and no material', (kind) => {
  // The two lists run in parallel: the second kind is money, so the second entry, 500, is its
  // price, and only "I2,3" is left as a material.
  const costs = { consumeitem: ['consumItem', kind], consumeiteminfo: ['I2,3', '500'] };
  const { I1: recipe } = rows(MixtureItemVo, { I1: costs });
  expect([recipe?.consumBindMoney, recipe?.consumeitemParArr]).toEqual([500, ['I2,3']]);
});
