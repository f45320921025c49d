/*
 * Checks which pieces the recycle model ticks, what it sends, when it acts by itself and when it
 * lights the red dot. Before each test a fresh bag with the same seven pieces and a fresh model
 * are set up; a test then adjusts the limits, the bag or the settings. Results are read back as
 * bag positions through getArrPos, or from two mocks that stand for the server request and the red
 * dot list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { EquipVo } from '../../core/tables/EquipVo';
import { giveModels, tableOf } from '../../core/testModels';
import { PropsModel } from '../bag/PropsModel';
import { EquipRecycleModel } from './EquipRecycleModel';
import { usesOf } from './recycling';
import { canRecoveryForce } from './spare/canRecoveryForce';

vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));
/**
 * Vitest lifts vi.mock above the imports, so a spy that its factory uses has to be created in
 * vi.hoisted; an ordinary const would not be initialised yet.
 */
const { updateHongdianList } = vi.hoisted(() => ({ updateHongdianList: vi.fn() }));
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { updateHongdianList } },
}));

const { BACKPACK } = ItemContainerTypeEnum;
/**
 * Above the highest quality (4) and rebirth level (1) among the templates, so as a limit it
 * excludes nothing.
 */
const ANY = 10;
const templates = tableOf(EquipVo, 'id', [
  { id: 'Eplain', subType: '0' },
  { id: 'Eviolet', subType: '0', quality: 3 },
  { id: 'Ereborn', subType: '0', quality: 2, rct: 1 },
  { id: 'Eorange', subType: '0', quality: 4 },
  { id: 'Ecard', subType: '400' },
  { id: 'Ebetter', subType: '0' },
]);
/** What the rows of the window's menus stand for. */
const limits = { zhuangBeiQuality: { content: `${ANY},1,2,${ANY}` }, zhuangBeiLevel: { content: '0' } };
const sendRecycle = vi.fn();
let props: PropsModel;
let model: EquipRecycleModel;

/**
 * The realId tells apart pieces that share a template id; by default both are the same text.
 */
const piece = (id: string, position: number, realId = id) =>
  Object.assign(itemInfo(id), { realId, position, itemContainerType: BACKPACK });

/** What he will put on. */
const keep = (...ids: string[]) =>
  Object.defineProperty(props, 'toWear', {
    // Worked out anew at each read, so pieces that reach the bag later count too, such as the
    // better loot further down. Being configurable, the property can be replaced when a test calls
    // keep again.
    get: () => new Set(props.bagEquipDic.values.filter(({ id }) => ids.includes(id))),
    configurable: true,
  });

const select = (quality: number, rebirthLevel: number, withBetter: boolean, withUnbound: boolean) =>
  model.showinfo({ quality, rebirthLevel, withBetter, withUnbound });

afterEach(() => {
  // The flag is global and would otherwise leak from the resting case into later tests.
  Global.isRest = false;
});

beforeEach(() => {
  props = Object.defineProperty(new PropsModel(), 'equipVos', { value: templates });
  keep('Ebetter', 'Eorange');
  model = Object.defineProperty(new EquipRecycleModel(), 'recyclecontent1', { value: limits });
  contributions.neededPieces = [];
  giveModels({ props, equipRecycle: model, equipRecycleProxy: { sendRecycle: sendRecycle.mockReset() } });
  // The index becomes the bag position: 0 Eplain, 1 Eviolet, 2 Ereborn, 3 Eorange, 4 Ecard, 5
  // Ebetter, 6 _Eplain. The expected cells below are these numbers, and the last one is the
  // unbound piece.
  props.fill(
    BACKPACK,
    [...Object.keys(templates), '_Eplain'].map((id, position) => piece(id, position)),
  );
});

test.each([
  [ANY, ANY, true, true, [2, 1, 0, 5, 6]],
  [ANY, ANY, false, false, [2, 1, 0]],
  [2, ANY, false, false, [2, 0]],
  [ANY, 0, false, true, [1, 0, 6]],
])(
  'up to quality %i and rebirth %i, better %s, unbound %s: cells %j',
  (quality, rebirth, better, unbound, cells) => {
    select(quality, rebirth, better, unbound);
    // The order matters too: higher rebirth first, then higher quality, then position. Hence
    // Ereborn (2) precedes Eviolet (1), although its quality is lower, and Eplain (0) precedes
    // Ebetter (5).
    expect(model.getArrPos()).toEqual(cells);
  },
);

test('what he has outgrown goes whatever its quality, as far as the table pays for it and his limits let it', () => {
  // With nothing left to put on, Ebetter in cell 5 no longer counts as better and goes even though
  // better pieces are excluded.
  keep();
  select(ANY, ANY, false, false);
  expect(model.getArrPos()).toEqual([2, 1, 0, 5]);
  // Only with this entry does the orange piece in cell 3 join in; the limit of 3 below then shuts
  // it out again, as its quality is 4.
  Object.defineProperty(model, 'recycleNew', { value: { '0_4': {} } });
  select(ANY, ANY, false, false);
  expect(model.getArrPos()).toEqual([2, 3, 1, 0, 5]);
  select(3, ANY, false, false);
  expect(model.getArrPos()).toEqual([2, 1, 0, 5]);
});

test('an old selection follows its pieces, and spares those that lie in their cells now', () => {
  // Ticks Eviolet and Eplain. Both then leave the bag, and only Eviolet returns, in cell 9, while
  // other pieces take cells 0 and 1. The request must therefore name cell 9 alone: ticks hold on
  // to the realId, not to the position.
  select(ANY, 0, false, false);
  props.take(BACKPACK, 0, piece('Eplain', 0));
  props.take(BACKPACK, 1, piece('Eviolet', 1));
  props.fill(BACKPACK, [piece('Eviolet', 9), piece('Ebetter', 0, 'new'), piece('Ereborn', 1, 'newer')]);
  expect(model.Recycle()).toBe(true);
  // Nor is a piece sent again while its answer is awaited.
  select(ANY, 0, false, false);
  expect(model.Recycle()).toBe(false);
  expect(sendRecycle.mock.calls).toEqual([[[9], ['Eviolet'], BACKPACK]]);
});

test.each([
  [false, false, ['Eplain', 'Eviolet', 'Ereborn']],
  [true, false, ['Eplain', 'Eviolet', 'Ereborn', 'Eorange', 'Ebetter']],
  [false, true, ['Eplain', 'Eviolet', 'Ereborn', '_Eplain']],
])('with better pieces %s, with unbound ones %s: %j of any quality', (withBetter, withUnbound, pieces) => {
  // The result follows the bag's order, not the sorting of getArrPos. Eorange is listed once
  // better pieces are allowed, although getArrPos leaves it out under the same permission.
  expect(canRecoveryForce(BACKPACK, withBetter, withUnbound).map(({ realId }) => realId)).toEqual(pieces);
});

test('material that is about to be used up is spared', () => {
  const held = props.bagEquipDic.values;
  contributions.neededPieces = [{ use: '升星', pieces: () => held.filter(({ id }) => id === 'Eviolet') }];
  select(ANY, ANY, false, false);
  // Without the claim on Eviolet this would be cells 2, 1 and 0.
  expect(model.getArrPos()).toEqual([2, 0]);
  expect(usesOf(held.filter(({ id }) => id === 'Eviolet' || id === 'Ebetter'))).toBe(
    '升星用的1件、更好的1件',
  );
});

test('the limits of an earlier visit come back, but never over those that he has set since', () => {
  const kept = { isAuto: true, isHighPower: true, isUnBinded: false, quality: 2, zhuanShengLv: 0 };
  // Stored settings that carry no limits do not count as a choice of his.
  model.restore({ isAuto: true });
  expect(model.isChosen).toBe(false);
  model.restore(kept);
  expect(model.recycleFilter).toEqual({ withBetter: true, withUnbound: false, quality: 2, rebirthLevel: 0 });
  // Setting a row counts as his own choice, so the second restore, which brings quality 2 again,
  // leaves the filter at 1.
  model.indexQuality = 1;
  model.restore(kept);
  expect(model.recycleFilter.quality).toBe(1);
});

test('loot that comes while the player chooses is ticked by the settings, and changes none of his own ticks', () => {
  model.showinfo(model.recycleFilter);
  const seen = model.sortedRecovery();
  // The default limits tick Eplain and Eviolet but not Ereborn, whose rebirth level is 1. So the
  // first toggle removes a tick and the second adds one, and new objects with the same realId are
  // enough to do it.
  model.toggle(piece('Eviolet', 1));
  model.toggle(piece('Ereborn', 2));
  props.fill(BACKPACK, [piece('Eplain', 20, 'loot'), piece('Ebetter', 21, 'better loot')]);
  // The list from before the loot tells which pieces are new. Without it Eviolet, unticked by
  // hand, would be ticked again.
  model.selectNew(seen);
  expect(model.selected.map(({ realId }) => realId).sort()).toEqual(['Eplain', 'Ereborn', 'loot']);
});

test.each([
  ['little room', { free: 10, isauto: true }, [1, true]],
  ['room enough', { free: 11, isauto: true }, [0, true]],
  ['room enough, but too many pieces', { free: 11, isauto: true, many: 0 }, [1, true]],
  ['a card that has run out', { free: 10, isauto: true, hasCard: false }, [0, false]],
  ['no wish that it goes by itself', { free: 10, isauto: false }, [0, false]],
  ['the player choosing', { free: 10, isauto: true, isOnShow: true }, [0, false]],
  ['the player gone from his choice', { free: 10, isauto: true, isOnShow: true, isRest: true }, [1, true]],
])('with %s, a changed bag is recycled, or its owner has to be told', (_name, one, [requests, isSeenTo]) => {
  // A row names only what differs from the usual case: a valid card, a closed window, no rest, and
  // a piece limit of 10.
  const {
    free,
    isauto,
    hasCard = true,
    isOnShow = false,
    isRest = false,
    many = 10,
  } = one as typeof one & { hasCard?: boolean; isOnShow?: boolean; isRest?: boolean; many?: number };
  giveModels({
    user: { getGameSetVo: (key: string) => ({ value: key === 'EquipRecovery' ? many : 10 }) },
    rewardCard: { isPrevilegeValid: () => hasCard },
  });
  model.isautoRecycle = isauto;
  Object.defineProperty(props, 'emptyCellNum', { value: free });
  model.isOnShow = isOnShow;
  Global.isRest = isRest;
  model.toggle(piece('_Eplain', 6));
  // The array is built from left to right, so keepRoom has run before the requests are counted. It
  // returns true as well when there is room enough and nothing needs sending.
  expect([model.keepRoom(), sendRecycle.mock.calls.length]).toEqual([isSeenTo, requests]);
  // What he has ticked by hand is for his own button, and stays so.
  if (requests) expect(sendRecycle.mock.lastCall?.[0]).not.toContain(6);
  expect(model.getArrPos()).toEqual([6]);
});

test.each([
  ['little room', 9, 2, 1],
  ['room, and few pieces', 10, 2, 0],
  ['room, and many pieces', 10, 1, 1],
])('with %s (%i free cells, %i pieces are few) the dot says %i', (_name, emptyCellNum, few, value) => {
  // The dot lights below the limit of free cells: 9 does it, 10 does not. That differs from
  // keepRoom above, which already recycles at exactly 10.
  const limits: Record<string, number> = { BackpackCapacity: 10, BackpackEquipment: few };
  giveModels({ user: { getGameSetVo: (key: string) => ({ value: String(limits[key]) }) } });
  Object.defineProperty(props, 'emptyCellNum', { value: emptyCellNum });
  model.checkHongdian();
  expect(updateHongdianList).toHaveBeenLastCalledWith([{ key: 'EquipRecovery', value }]);
});

test.each([
  [5, 1],
  [6, 0],
])('where the settings name no limits, %i free cells make it say %i', (emptyCellNum, value) => {
  // No setting is found for any key, so the model falls back on its own limit, which lies between
  // 5 and 6 free cells.
  giveModels({ user: { getGameSetVo: () => undefined } });
  Object.defineProperty(props, 'emptyCellNum', { value: emptyCellNum });
  model.checkHongdian();
  expect(updateHongdianList).toHaveBeenLastCalledWith([{ key: 'EquipRecovery', value }]);
});
