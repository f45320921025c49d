import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { bringSamplePlayer } from '../../../../gallery/samplePlayer';
import { AttInfoVo } from '../../../core/attributes/AttributeModel';
import { PropertyType } from '../../../core/attributes/PropertyType';
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { Lang } from '../../../core/Lang';
import { PropTypeEnum } from '../../../core/PropTypeEnum';
import { EquipVo } from '../../../core/tables/EquipVo';
import { ItemVo } from '../../../core/tables/ItemVo';
import { SuitVo } from '../../../core/tables/SuitVo';
import { writeTable, writeTables } from '../../../core/tables/writeTable';
import { giveModels } from '../../../core/testModels';
import { Dialog } from '../../../kit/display/Dialog';
import { dialogs } from '../../../kit/display/DialogManager';
import type { Stage } from '../../../kit/stage/Stage';
import { pointer, testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { wearOut } from '../../../ui/testing/leftovers';
import { color } from '../../../ui/theme';
import { UIManager } from '../../../ui/UIManager';
import { suitState } from '../suits/suitState';
import { TipManager } from '../TipManager';
import { equipSections, pieceOf, powerOf } from './equipText';
import type { ItemTipMediator } from './ItemTipMediator';

const { BACKPACK, WAREHOUSE, HeroEquip1, ShengXiao, ForSale } = ItemContainerTypeEnum;
/**
 * The buttons of a tooltip carry these numbers as their names, which is how `actions` reads them
 * back.
 */
const {
  ITEM_TIP_SHIYONG: USE,
  ITEM_TIP_XIAOHUI: DESTROY,
  ITEM_TIP_CUNRU: STORE,
  ITEM_TIP_QUCHU: TAKE_OUT,
  EQUIP_TIP_CHUANDAI: WEAR,
  EQUIP_TIP_XIEXIA: TAKE_OFF,
} = GameEnum;

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, HURT_RATIO, RHURT_RATIO } = PropertyType;

const tips = TipManager.instance;
let stage: Stage;
/**
 * The `isShow` spy reads it on each call, so a test opens the warehouse by assigning it.
 */
let isWarehouseOpen = false;

beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
  // Suits 7 and 8 have the same `equipId` string and so become tiers of one block; suit 9 has a
  // list of its own. The `subType` of E2 and the `tip` of E5 are the keys under which tests below
  // register contributions.
  Global.initTable(
    writeTables([
      [
        'item_item_1',
        writeTable('item_item_1', ItemVo, [
          { id: 'I1', name: '药', useMenus: [USE, DESTROY].map(String), lv: 190 },
          { id: 'I2', name: '弹劾令', useMenus: [String(USE)], subType: PropTypeEnum.FAMILY_ACCUSE },
        ]),
      ],
      [
        'item_suit_1',
        writeTable('item_suit_1', SuitVo, [
          {
            id: 7,
            count: 1,
            equipId: 'E1;E4;E4',
            Mcount: 2,
            attributeNames: [HURT_RATIO, RHURT_RATIO],
            attributeValues: ['0.07', '0.1'],
          },
          { id: 8, count: 3, equipId: 'E1;E4;E4', specialDescs: ['破甲'] },
          { id: 9, count: 4, equipId: 'E1;E4;E4;E3' },
        ]),
      ],
      [
        'unlike_serverConfig_3',
        writeTable('unlike_serverConfig_3', AttInfoVo, [
          ...Object.entries({ [HP]: '生命', [MIN_ATK]: '攻击', [MIN_DEF]: '防御' }).map(([id, attName]) => ({
            id,
            attName,
            powerRate: 1,
          })),
          ...Object.entries({ [HURT_RATIO]: '加深', [RHURT_RATIO]: '减免' }).map(([id, attName]) => ({
            id,
            attName,
            showType: 2,
            convertRate: 1,
          })),
        ]),
      ],
      [
        'item_equip_1',
        writeTable('item_equip_1', EquipVo, [
          {
            id: 'E1',
            name: '剑',
            posStr: '1',
            subType: '0',
            suitIdStr: '7;8',
            attributeNames: [MIN_ATK, MAX_ATK],
            attributeValues: ['10', '20'],
          },
          { id: 'E4', name: '戒', posStr: '4;5', lv: 199 },
          { id: 'E5', name: '传奇', posStr: '2', rct: 3, tip: 2 },
          { id: 'E2', name: '卡', posStr: '0', subType: '400', des: '用它激活，七天有效' },
          { id: 'E3', name: '名剑', posStr: '241', lv: 199 },
        ]),
      ],
    ]),
  );
  bringSamplePlayer();
  // The sword and one ring are worn, though the suits list the ring twice. That makes two of three
  // members: enough for suit 7, which needs 1, but not for suit 8, which needs 3.
  Global.model.props.fill(HeroEquip1, [
    held('E1', HeroEquip1),
    held('E4', HeroEquip1, { position: 5, realId: 'ring' }),
  ]);
  // Any other window counts as closed. The name has to match this spelling, or the warehouse would
  // never seem open.
  vi.spyOn(UIManager, 'isShow').mockImplementation(
    (name) => isWarehouseOpen && String(name) === 'WarehouseMdiator',
  );
});
beforeEach(() => {
  // Dialogs outlive a test, and one left open would spoil the checks of `topmost`.
  dialogs.closeAll();
  isWarehouseOpen = false;
});

/**
 * `more` is spread last, so it can replace the default slot 1 and the default `realId`.
 */
const held = (id: string, itemContainerType: ItemContainerTypeEnum, more: Partial<ItemInfo> = {}) =>
  Object.assign(itemInfo(id), { itemContainerType, realId: 'r', position: 1, ...more });

/**
 * Only its `realId` sets it apart from the sword that the player wears, which has `r`.
 */
const theirs = held('E1', HeroEquip1, { realId: 'theirs' });

/**
 * Tags go first, then each run of hard spaces shrinks to one blank, so expectations don't depend
 * on colours or column gaps.
 */
const plain = (html: string) => html.replace(/<.*?>/g, '').replace(/(&nbsp;)+/g, ' ');

/**
 * Works only once `propsTip` has opened a tooltip.
 */
const tipView = () => (tips.curTooltip as ItemTipMediator).getView();

/** The actions of the open tooltip, from below. */
const actions = () =>
  tipView()
    .buttons.children.filter(({ visible }) => visible)
    .map(({ name }) => Number(name));

// The columns are the item, whether the warehouse is open, and the buttons from the lowest up.
// Container and warehouse decide together: I1 in the bag has two buttons, and gets `STORE` below
// them once the warehouse is open.
test.each<[string, string | ItemInfo, boolean, number[]]>([
  ['a template', 'I1', false, []],
  ['an item of the bag', held('I1', BACKPACK), false, [USE, DESTROY]],
  ['the same beside the warehouse', held('I1', BACKPACK), true, [STORE, USE, DESTROY]],
  ['an item of the warehouse', held('I1', WAREHOUSE), true, [TAKE_OUT]],
  ['an item on the market', held('I1', ForSale), false, [GameEnum.ITEM_TIP_SALE]],
  ['a piece of the bag', held('E1', BACKPACK), true, [STORE, WEAR, DESTROY]],
  ['a piece that is used, not worn', held('E2', BACKPACK), false, [USE, DESTROY]],
  ['a sword', held('E3', BACKPACK), false, [WEAR, DESTROY]],
  ['a worn piece', held('E1', HeroEquip1), false, [TAKE_OFF]],
  ["another player's piece", theirs, false, []],
  ['a piece of the warehouse', held('E1', WAREHOUSE), true, [TAKE_OUT]],
])('%s has its buttons', async (_name, item, warehouse, expected) => {
  isWarehouseOpen = warehouse;
  await tips.propsTip(item);
  expect(actions()).toEqual(expected);
});

test('a tap on the text closes it, a button that is refused does not', async () => {
  await tips.propsTip(held('I1', BACKPACK));
  // Replaced after the tooltip is open, so that only messages caused by the taps are recorded. The
  // 190 expected below is the `lv` of I1.
  const showTip = vi.spyOn(tips, 'showTip').mockReturnValue();
  const view = tipView();
  const tap = (node: typeof view.box_tips) => {
    // The pointer clicks at stage coordinates, so a point inside the node has to be converted
    // first.
    const { x, y } = node.localToGlobal(30, 20);
    pointer(stage).click({ x, y });
  };
  tap(view.buttons.children[0]);
  expect([showTip.mock.calls, view.isPopup]).toEqual([[[401, null, 190]], true]);
  tap(view.box_tips);
  expect(view.isPopup).toBe(false);
});

test.each([
  ['a piece that is too high to wear', 'E4', true],
  ['an impeachment', 'I2', true],
  ['a piece that is put on', 'E1', false],
])('after the button of %s, it is open: %s %s', async (_name, id, isOpen) => {
  // Stubbed, so that a press is counted but nothing is really worn or used. It is restored below,
  // as the next row spies on the same shared model.
  const run = vi.spyOn(Global.model.props, 'runAction').mockReturnValue();
  await tips.propsTip(held(id, BACKPACK));
  tipView().buttons.children[0].event('click');
  expect([run.mock.calls.length, tipView().isPopup]).toEqual([1, isOpen]);
  run.mockRestore();
});

test('an open tooltip that is filled anew comes to the top', async () => {
  await tips.propsTip('I1');
  // This dialog covers the first tooltip, so the second call must raise the tooltip above it.
  new Dialog().popup();
  await tips.propsTip('I2');
  expect([dialogs.topmost, dialogs.maskAlpha]).toEqual([tipView(), 0.8]);
});

test('a piece with a tooltip of its own is left to its feature', async () => {
  const show = vi.fn();
  // The key 2 is the `tip` of E5. The handler receives the template, and no dialog opens at all.
  contributions.pieceTips = { 2: show };
  await tips.propsTip('E5');
  expect([show.mock.calls, dialogs.topmost]).toEqual([[[Global.model.props.equipVos.E5]], undefined]);
});

test("strengthening counts for what the player wears, runes for all but another's", () => {
  // The range joins the attack line that the sword has already, while HP, which the sword lacks,
  // must get a line of its own.
  const mergePropertys0 = [
    { key: HP, value: 50 },
    { key: MIN_ATK, value: '1-2' },
  ];
  // Each source of power has its own decimal place, so a sum shows what was counted: 1110 is 10 of
  // the sword, 100 of strengthening and 1000 of runes.
  giveModels({
    equipStrengThen: {
      // Slot 1 of the sword and this level 5 lead to the key `1_5` below.
      getStrengthenPosLvByZslv: () => 5,
      getStrengthenPowByLv: () => 100,
      getRunePowByLv: () => 1000,
      roleEquipstrengthenVos: { '1_5': { mergePropertys0 } },
    },
  });
  const told = (record?: ItemInfo) => {
    const piece = pieceOf(Global.model.props.equipVos.E1, record);
    // Index 1 is the section of attributes, so this relies on the order in which `equipSections`
    // answers.
    return [powerOf(piece), ...equipSections(piece)[1]!.lines.map(plain)];
  };
  expect(told(held('E1', HeroEquip1))).toEqual([1110, '攻击 10-20 +(1-2)', '生命 +50']);
  // A bare template keeps the runes but not the strengthening: 10 + 1000.
  expect(told()).toEqual([1010, '攻击 10-20']);
  // Also of a container in which the player has never worn anything, and of a gold-body set, which has none.
  for (const piece of [
    theirs,
    { ...held('E1', ShengXiao), isOther: true },
    { ...itemInfo('E1'), isOther: true },
  ])
    expect(told(piece)).toEqual([10, '攻击 10-20']);
});

test('a piece tells what keeps him from wearing it, what its card or look gives, and what recycling brings', () => {
  const { phase, poss } = Global.model.props.equipVos.E1;
  // Grade and slots are copied from the sword, so the row fits it whatever values the table gives.
  const row = {
    lv: phase,
    pos: poss.map(String),
    rewardname: ['e_AddItem', 'e_AddItem'],
    reward: ['I1,800', 'I2,3'],
  };
  giveModels({ equipRecycle: { recycle: [row] } });
  const attributes = [{ key: HP, value: 40 }];
  // The key 400 is the `subType` of E2. Its power of 7 is expected unchanged.
  contributions.pieceFacts = { 400: () => ({ kind: '图鉴', power: 7, attributes, effects: ['经验加成'] }) };
  // Answers the text's id followed by its arguments, so the expected strings show which text was
  // asked for and in what order it was filled.
  vi.spyOn(Lang, 'get').mockImplementation((id, ...words) => [id, ...words].join(' '));
  const { E1, E2, E3 } = Global.model.props.equipVos;
  const told = (template: EquipVo) => {
    const piece = pieceOf(template);
    return [powerOf(piece), ...equipSections(piece).flatMap((part) => part?.lines.map(plain) ?? [])];
  };
  expect(told(E1)).toContain('[2101 800 药 2101 3 弹劾令]');
  expect(told(E2)).toEqual([7, '生命 40', '经验加成', '用它激活，七天有效']);
  expect(told(E3)).toEqual([expect.any(Number), expect.stringMatching(/199/)]);
  // Emptied because `contributions` is shared with the tests that follow.
  contributions.pieceFacts = {};
});

test('suits of the same members are tiers of one block, which counts what he wears', () => {
  vi.spyOn(Lang, 'get').mockImplementation((_id, count) => `${String(count)}件`);
  const { E1: sword } = Global.model.props.equipVos;
  // Index 4 is the section of the suits.
  const block = (record?: ItemInfo, template = sword) => equipSections(pieceOf(template, record))[4]!.lines;
  const worn = block(held('E1', HeroEquip1));
  // `Mcount` is 2, so three members fill two lines. Two are worn, hence (2/1) and (2/3), and the
  // rate 0.07 is told as 7%.
  expect(worn.map(plain)).toEqual(['剑 戒', '戒', '1件(2/1)', '加深 7% 减免 10%', '3件(2/3)', '破甲']);
  // One worn ring lights one of the two ring entries; the other stays faint on the second line.
  expect(worn.slice(0, 2).map((line) => line.includes(color.enough))).toEqual([true, false]);
  expect(block(held('E1', BACKPACK)).map(plain)).toContain('3件(2/3)');
  // The changed kind sits on a derived object, so the shared template stays as it was.
  const ofTheTiger = Object.create(sword, { subType: { value: GameEnum.BAIHU_EQUIP } });
  expect(block(held('E1', HeroEquip1), ofTheTiger)).toEqual(worn);
});

test('the suit tooltip goes by the count that a suit needs, and gives each ring its own slot', () => {
  const { suitVos } = Global.model.props;
  const bonuses = [
    ['加深', '7%'],
    ['减免', '10%'],
  ];
  // Two members are worn, but `worn` stops at the one that is needed, unlike the 2/1 in the
  // piece's tooltip.
  expect(suitState(suitVos[7], false)).toMatchObject({ isActive: true, worn: 1, needed: 1, bonuses });
  expect(suitState(suitVos[9], false)).toMatchObject({ isActive: false, worn: 2, needed: 4 });
  expect(suitState(suitVos[7], true)).toMatchObject({ isActive: false, worn: 0 });
});

test('tooltips stay on the stage and leave nothing behind', async () => {
  // So near the lower right corner, a tooltip has no room to the right of the pointer or below it.
  pointer(stage).move({ x: stage.width - 5, y: stage.height - 5 });
  const limited = held('I1', BACKPACK, { dispearTime: Global.serverTime + 60_000 });
  // Kept outside `frames`, so the clock goes on rising from one call to the next.
  let time = 1e7;
  const [early, late] = await wearOut({
    open() {
      void tips.propsTip(limited);
      return tips.curTooltip;
    },
    close: () => tips.hideTips(1),
    frames() {
      for (let i = 0; i < 3; i++) timer.update((time += 500));
      stage.draw();
    },
  });
  // What `wearOut` measures must not grow with repeated opening and closing.
  expect(late).toEqual(early);
  await tips.propsTip(limited);
  const { x, y, displayWidth, displayHeight } = tips.curTooltip!.getView();
  expect(Math.min(x, y)).toBeGreaterThanOrEqual(0);
  expect([x + displayWidth <= stage.width, y + displayHeight <= stage.height]).toEqual([true, true]);
});
