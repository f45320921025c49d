/*
 * Checks which requests, tips and links an action on a held record leads to. The fake models and
 * contributions write their calls as lines of text into `done`, and several of their checks answer
 * from `state`, so a case names only what differs from the defaults. For each case `beforeEach`
 * restores the defaults, the case's own lacks are laid over them, `runAction` runs once, and the
 * whole log is compared, so an extra, absent or misplaced call fails as well.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test } from 'vitest';
import { ItemContainerTypeEnum, ItemInfoSchema } from '#proto/item';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import type { EquipVo } from '../../core/tables/EquipVo';
import { giveModels } from '../../core/testModels';
import { runAction } from './itemActions';

const { BACKPACK, WAREHOUSE, LotteryStore, HeroEquip1 } = ItemContainerTypeEnum;
/**
 * Cells 0 to 24 make page 0, 25 to 49 page 1, and 50 to 74 page 2. The positions 7, 30 and 60
 * below each lie on a different one of them.
 */
const PER_PAGE = 25;

/**
 * The closures below all write to this one array, so it is emptied in place and not replaced.
 */
const done: string[] = [];
/**
 * Makes an object whose methods do nothing but log their own name and arguments. `note` is
 * declared further down, which works because nothing calls it before the tests run.
 */
const doer = (names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, (...values: unknown[]) => note(name, ...values)]));
const note = (name: string, ...values: unknown[]) => {
  // A record is written as its `realId`, so the log reads `sendDrop it`. Null is dropped, but
  // undefined would stay and leave an empty word, because `join` writes it as nothing.
  const words = values
    .map((one) => (one as { realId?: string })?.realId ?? one)
    .filter((one) => one !== null);
  done.push([name, ...words].join(' '));
};

/** What he lacks in each case. */
const state = { bag: true, store: true, noble: 3, isBetter: false, yes: true, freeCell: 30 };
/**
 * Each item leads to one branch: `herb` can be sold through its `marketInfo`, `potion` has no link
 * to follow, and `map` has two, of which the first counts. `crate` has both a link and an `open`
 * of its own, which shows that the latter goes first.
 */
const items: Record<string, object> = {
  potion: { id: 'potion', openLink: [] },
  herb: { id: 'herb', marketInfo: '1,2' },
  map: { id: 'map', openLink: ['75', '76'] },
  crate: { id: 'crate', openLink: ['7'], subType: 3001 },
};
/**
 * The player's level is 30, so `sword` just passes and `relic` fails by one. A nonzero `rct` makes
 * `sword` recyclable. `robe` has a use of its own for its `typeFlg` and a link as well, and the
 * use must win; `card` has only the link.
 */
const pieces: Record<string, object> = {
  sword: { lv: 30, poss: [1, 2], rct: 4 },
  relic: { lv: 31, poss: [1] },
  robe: { lv: 1, typeFlg: 5, opentype: '90' },
  card: { lv: 1, typeFlg: 6, opentype: '91' },
};

beforeEach(() => {
  done.length = 0;
  // These repeat the defaults of `state` above, so both places have to change together. Without
  // this, what one case lacks would leak into the next.
  Object.assign(state, { bag: true, store: true, noble: 3, isBetter: false, yes: true, freeCell: 30 });
  // The default `noble` of 3 just meets this, and the case with 2 is refused with `tip 155 3`.
  contributions.itemPlaces = { [LotteryStore]: { nobleToTakeOut: () => 3 } } as never;
  contributions.pieceUses = { 5: () => note('dresses') } as never;
  contributions.itemUses = {
    3001: { open: ({ id }: { id: string }, count: number) => note('opens', id, count) },
  } as never;
  giveModels({
    assist: doer(['toLink']),
    equipRecycle: { gainsOf: ({ rct }: EquipVo) => (rct ? [{ id: 'coin', count: 9 }] : []) },
    props: {
      getItemVoById: (id: string) => items[id],
      getEquipVoById: (id: string) => pieces[id],
      getPropVoByID: (id: string) => ({ name: id, ...items[id], ...pieces[id] }),
      // Differs from the 5 in the records on purpose of the check: `opens crate 9` shows that
      // using all takes the count held, not that of the one stack.
      getPropCount: () => 9,
      hasRoom: () => state.bag,
      hasRoomInWarehouse: () => state.store,
      isBetter: () => state.isBetter,
      // With position 7 the next page is 0 + 1 = 1, where the default free cell 30 lies, so the
      // move goes to 30. With the free cell at 60, page 1 answers -1 and the tip comes instead.
      getItemPageByPos: (position: number) => Math.floor(position / PER_PAGE),
      getEmptyPosByPage: (page: number) =>
        page === Math.floor(state.freeCell / PER_PAGE) ? state.freeCell : -1,
    },
    propsProxy: doer([
      'sendMove',
      'sendDrop',
      'sendDelete',
      'sendGetOff',
      'useProp',
      'commonUseItem',
      'send304_EquipPutOn',
    ]),
    tips: {
      tipVos: { 25007: {}, 25008: {} },
      // Answers at once, so a confirmed `sendDelete` stands right behind its tip in the log.
      showTip(id: number, answer: ((yes: boolean) => void) | null | undefined, ...values: unknown[]) {
        note('tip', id, ...values);
        answer?.(state.yes);
      },
    },
    user: {
      lv: 30,
      data: {
        // A getter, because a case changes `state` after the models are given: a plain value would
        // stay at the default.
        get nobleLv() {
          return state.noble;
        },
      },
    },
  });
});

/**
 * `does` is the complete log in order, and an empty list means that nothing at all may happen.
 */
type Case = [
  name: keyof typeof GameEnum,
  thing: MessageInitShape<typeof ItemInfoSchema>,
  lacking: Partial<typeof state>,
  does: string[],
];
const potion = { id: 'potion', itemContainerType: BACKPACK, count: 5 };
const stored = { ...potion, itemContainerType: WAREHOUSE, position: 7 };
const won = { ...potion, itemContainerType: LotteryStore };
const sword = { ...potion, id: 'sword' };

// Destroying picks its question by worth: `sword` yields something when recycled and asks 25007,
// unbound `herb` can be sold and asks 25008, and bound `herb` falls back to 55.
test.each<Case>([
  ['ITEM_TIP_CUNRU', potion, {}, [`sendMove it ${WAREHOUSE}`]],
  ['ITEM_TIP_CUNRU', potion, { store: false }, ['tip 188']],
  ['ITEM_TIP_QUCHU', stored, { noble: 0 }, [`sendMove it ${BACKPACK}`]],
  ['ITEM_TIP_QUCHU', stored, { bag: false }, ['tip 121']],
  ['ITEM_TIP_QUCHU', won, {}, [`sendMove it ${BACKPACK}`]],
  ['ITEM_TIP_QUCHU', won, { noble: 2 }, ['tip 155 3']],
  ['ITEM_TIP_PAGEDW', stored, {}, [`sendMove it ${WAREHOUSE} 30`]],
  ['ITEM_TIP_PAGEDW', stored, { freeCell: 60 }, ['tip 61']],
  ['ITEM_TIP_PAGEUP', { ...stored, position: 60 }, {}, [`sendMove it ${WAREHOUSE} 30`]],
  ['ITEM_TIP_PAGEUP', stored, {}, ['tip 60']],
  ['ITEM_TIP_PAGEDW', potion, {}, []],
  ['ITEM_TIP_DIUQI', potion, {}, ['sendDrop it']],
  ['ITEM_TIP_XIAOHUI', potion, {}, ['tip 55 potion 5', 'sendDelete it']],
  ['ITEM_TIP_XIAOHUI', potion, { yes: false }, ['tip 55 potion 5']],
  ['ITEM_TIP_XIAOHUI', { ...potion, id: 'herb' }, {}, ['tip 25008 herb 5', 'sendDelete it']],
  ['ITEM_TIP_XIAOHUI', { ...potion, id: 'herb', bind: true }, {}, ['tip 55 herb 5', 'sendDelete it']],
  ['ITEM_TIP_XIAOHUI', { ...sword, count: 1 }, {}, ['tip 25007 sword 1', 'sendDelete it']],
  ['ITEM_TIP_XIAOHUI', { ...sword, id: 'relic', count: 1 }, {}, ['tip 55 relic 1', 'sendDelete it']],
  ['ITEM_TIP_HECHENG', { ...potion, id: 'map' }, {}, ['toLink 75 true map']],
  ['ITEM_TIP_SHIYONG', potion, {}, ['commonUseItem it']],
  ['ITEM_TIP_SHIYONG', { ...potion, id: 'relic' }, {}, ['tip 401 31']],
  ['ITEM_TIP_SHIYONG', { ...potion, id: 'robe' }, {}, ['dresses']],
  ['ITEM_TIP_SHIYONG', { ...potion, id: 'card' }, {}, ['toLink 91']],
  ['ITEM_TIP_PLSHIYONG', { ...potion, id: 'crate' }, {}, ['opens crate 9']],
  ['ITEM_TIP_PLSHIYONG', { ...potion, id: 'map' }, {}, ['toLink 75 true map']],
  ['ITEM_TIP_PLSHIYONG', potion, {}, []],
  ['ITEM_TIP_SALES', potion, {}, ['useProp it']],
  ['EQUIP_TIP_CHUANDAI', sword, {}, ['send304_EquipPutOn 1 it 4']],
  // It has put itself where it does most good.
  ['EQUIP_TIP_CHUANDAI', sword, { isBetter: true }, []],
  ['EQUIP_TIP_CHUANDAI', { ...potion, id: 'relic' }, {}, ['tip 13 31']],
  ['EQUIP_TIP_XIEXIA', { ...sword, itemContainerType: HeroEquip1 }, {}, ['sendGetOff it']],
  ['EQUIP_TIP_XIEXIA', { ...sword, itemContainerType: HeroEquip1 }, { bag: false }, ['tip 121']],
])('%s of %o, with %o', (name, thing, lacking, does) => {
  Object.assign(state, lacking);
  runAction(Number(GameEnum[name]), create(ItemInfoSchema, { realId: 'it', ...thing }));
  expect(done).toEqual(does);
});
