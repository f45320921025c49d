// Cells in each of their states, and cards of offers.

import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { DAY } from '../../core/timeUnits';
import { box, embed } from '../../kit/display/layout';
import { type Scenes, sceneIn } from '../testing/sceneIn';
import { myself } from '../Wearer';
import { equipSlot } from '../widgets/EquipSlot';
import { type Good, GoodsCell, goodsCellSize } from '../widgets/GoodsCell';
import { PassCard, passCardSize } from '../widgets/PassCard';
import { rebirthTabs } from '../widgets/RebirthTabs';
import { slotGroup } from '../widgets/SlotGroup';
import { playerLine } from './PlayerLine';
import { BAG_CELL, WAREHOUSE_CELL } from './PropGridVo';
import { PropsView } from './PropsView';
import { PropsViewWithAffiliation } from './PropsViewWithAffiliation';
import { PropsViewWithBg } from './PropsViewWithBg';
import { PropsViewWithNeedNum1 } from './PropsViewWithNeedNum1';
import { Showpiece } from './Showpiece';
import { skillTemplate } from './SkillIcon';
import { SkillIconView } from './SkillIconView';
import { WheelPrize } from './WheelPrize';

/**
 * Starts empty. `scene` is bound to this object, and the four calls below run as the module loads.
 */
export const samples: Scenes = {};
const scene = sceneIn(samples);

/**
 * Shared by several cells and by the worn piece, so that the same item can be compared in
 * different frames.
 */
const PIECE = 'E0020002';
const SKILL = '110100003';
/**
 * Top left corner of a place in a grid of 90 by 100: `at(3, 2)` gives x 270, y 200.
 */
const at = (column: number, row: number) => ({ x: column * 90, y: row * 100 });

// The names given to the parts are the keys by which the callback finds them on `ui`, so a name
// has to change in both places.
scene(
  'cells',
  box({ width: 800, height: 480 }, [
    embed(PropsView, { name: 'plain', ...at(0, 0) }),
    embed(PropsView, { name: 'starred', ...at(1, 0) }),
    embed(PropsView, { name: 'glorious', ...at(2, 0) }),
    embed(PropsView, { name: 'lasting', ...at(3, 0) }),
    embed(PropsViewWithNeedNum1, { name: 'enough', ...at(4, 0) }),
    embed(PropsViewWithNeedNum1, { name: 'short', ...at(5, 0) }),
    embed(PropsViewWithAffiliation, { name: 'owners', ...at(0, 1) }),
    embed(PropsViewWithAffiliation, { name: 'everybodys', ...at(1, 1) }),
    embed(WheelPrize, { name: 'won', ...at(2, 1) }),
    embed(WheelPrize, { name: 'open', ...at(3, 1) }),
    embed(SkillIconView, { name: 'skill', ...at(4, 1) }),
    embed(PropsViewWithBg, { name: 'packed', ...at(0, 2) }),
    embed(PropsViewWithBg, { name: 'stored', ...at(1, 2) }),
    embed(PropsViewWithBg, { name: 'priced', ...at(2, 2) }),
    embed(PropsViewWithBg, { name: 'locked', ...at(3, 2) }),
    embed(Showpiece, { name: 'showpiece', x: 600, y: 100 }),
    playerLine({ name: 'friend', y: 320, width: 360 }),
    playerLine({ name: 'away', y: 400, width: 360 }),
  ]),
  (ui) => {
    // A count of five digits, to see how a long number fits into the cell.
    ui.plain.dataSource = itemInfo('I0300001', 12_345);
    ui.starred.dataSource = itemInfo(`_${PIECE}`);
    ui.starred.star = 2;
    ui.glorious.dataSource = itemInfo(PIECE);
    // `Object.assign` sets the fields one by one on the live view, so any setters run just as with
    // single assignments.
    Object.assign(ui.glorious, { star: 7, superStar: true, hasLock: true });
    // Ends one day after the server's present time. It is reckoned from now, so the sample doesn't
    // run out as a fixed date would.
    ui.lasting.dataSource = Object.assign(itemInfo('I0200001'), { dispearTime: Global.serverTime + DAY });
    // Empty places of the bag become `[]` and vanish in the flattening, so this is the first item
    // really held. With an empty bag `owned` is undefined, and the two spreads below give records
    // with a count alone.
    const [owned] = Global.model.props.bagItems.flatMap((item) => item ?? []);
    // A copy, so that the other count doesn't reach the record in the model's bag.
    ui.enough.dataSource = { ...owned, count: 1 };
    ui.short.dataSource = { ...owned, count: 20_000 };
    // The two differ in `affiliation`, which the second leaves out. The data is written as id and
    // count: three of I0200001.
    ui.owners.dataSource = { data: 'I0200001,3', affiliation: true };
    ui.everybodys.dataSource = { data: 'I0200002,3' };
    ui.won.show('I0200001,3', true);
    ui.open.show('I0200002,3', false);
    ui.skill.dataSource = skillTemplate(SKILL);
    const packed = Object.assign(itemInfo(PIECE), { itemContainerType: ItemContainerTypeEnum.BACKPACK });
    // Here the item goes inside a wrapper, beside the settings of the cell, and not straight into
    // `dataSource`.
    ui.packed.dataSource = { data: packed, propType: BAG_CELL, star: 1 };
    ui.stored.dataSource = { data: itemInfo('I0300002', 5), propType: WAREHOUSE_CELL, showBagNum: true };
    // Both have no `data`. This one and the next differ only in `pos`, 2 against 9, so any
    // difference between them comes from the position.
    ui.priced.dataSource = { propType: BAG_CELL, lock: true, pos: 2 };
    ui.locked.dataSource = { propType: BAG_CELL, lock: true, pos: 9 };
    ui.showpiece.show(PIECE, 3);
    // What both lines have in common; each spreads it and adds its own online state.
    const player = { name: '沈青崖', sex: 1, lv: 120, familyname: '青云门' };
    ui.friend.show({ ...player, online: true }, true);
    ui.away.show({ ...player, online: false, offlineTime: Global.serverTime - 3 * DAY });
  },
);

/**
 * In the order of the cards below, which take their goods by index. In `rewards` the first string
 * holds the kinds and the second their parameters, matched by place between the semicolons: in the
 * second entry `e_AddMoney` is third and gets 5000, an amount without an id. `buy` does nothing,
 * so a press in the sample spends nothing.
 */
const goods: Good[] = [
  {
    rewards: ['e_AddItem', 'I0200001,5'],
    cost: { currency: 1, price: 80, oldPrice: 200, buy() {} },
    limit: { period: 'day', most: 5, left: 3 },
  },
  {
    name: '新年礼包',
    rewards: ['e_AddItem;e_AddItem;e_AddMoney', 'I0200001,5;I0200002,8;5000'],
    cost: { currency: 1, price: 188, buy() {} },
    discount: 3,
    limit: { period: 'week', most: 1, left: 0 },
  },
  { rewards: ['e_AddItem', 'I0300001,2'], cost: { currency: 1, price: 0, buy() {} } },
  { rewards: ['e_AddGold', '300'], cost: { topUp: 1 } },
  { rewards: ['e_AddItem', 'I0300002,2'], cost: { currency: 2, price: 9, buy() {} }, isNeedless: true },
];
/**
 * Ten pixels between cards. The fifth ends at 5 × width + 40, so the box of 970 holds the row
 * while a card is no wider than 186.
 */
const card = (column: number) => ({ x: column * (goodsCellSize.width + 10) });

scene(
  'offers',
  box({ width: 970, height: 284 }, [
    embed(GoodsCell, { name: 'cheaper', ...card(0) }),
    embed(GoodsCell, { name: 'soldOut', ...card(1) }),
    embed(GoodsCell, { name: 'free', ...card(2) }),
    embed(GoodsCell, { name: 'paid', ...card(3) }),
    embed(GoodsCell, { name: 'needless', ...card(4) }),
  ]),
  (ui) => {
    // Pairs by index: `soldOut` is second and gets `goods[1]`, with 0 of 1 left. An entry put into
    // one list needs its partner at the same place in the other.
    [ui.cheaper, ui.soldOut, ui.free, ui.paid, ui.needless].forEach(
      (cell, i) => (cell.dataSource = goods[i]),
    );
  },
);

scene(
  'passes',
  box({ width: 3 * passCardSize.width, height: passCardSize.height }, [
    embed(PassCard, { name: 'running' }),
    embed(PassCard, { name: 'over', x: passCardSize.width }),
    embed(PassCard, { name: 'unknown', x: 2 * passCardSize.width }),
  ]),
  (ui) => {
    // Everything but the end time, so the three cards differ in nothing else. `as const` keeps
    // `daily` a pair of fixed length; without it the type would widen to an array of strings.
    const pass = {
      banner: 'Privilege/card1.png',
      grants: ['经验加成20%', '每日礼包'],
      days: 7,
      daily: ['e_AddItem', 'I0200001,5'] as const,
      isClaimed: true,
      claim() {},
      ended() {},
    };
    // Three days to go, then a day past its end, then 0, which is no moment near the present but a
    // case of its own.
    ui.running.show({ ...pass, endTime: Global.serverTime + 3 * DAY });
    ui.over.show({ ...pass, endTime: Global.serverTime - DAY });
    ui.unknown.show({ ...pass, endTime: 0 });
  },
);

scene(
  'wornPieces',
  box({ width: 700, height: 470 }, [
    slotGroup({ name: 'worn', selectable: true }, [
      equipSlot({ slot: 1 }),
      equipSlot({ slot: 2, x: 90 }),
      equipSlot({ slot: 3, x: 180, sign: 'charm' }),
    ]),
    rebirthTabs({ name: 'levels', y: 90 }),
    rebirthTabs({ name: 'aside', x: 120, y: 90, sideways: true }),
  ]),
  (ui) => {
    // A copy of `myself` with some answers replaced. `worn` is keyed by slot and holds only 2, so
    // slots 1 and 3 have no piece.
    const wearer = { ...myself, isOther: true, zhuanshengLv: 3, worn: () => ({ 2: itemInfo(PIECE) }) };
    ui.worn.show(wearer);
    ui.worn.selected = 2;
    // The test is given a slot's number. Slot 3 gets the dot though it is empty, and slot 2 is
    // selected, so the two marks don't overlap.
    ui.worn.showDots((slot) => slot === 3);
    // One state for both rows of tabs: level 1 is red, level 2 is at its maximum, and any other is
    // neither.
    const state = { wearer, isRed: (level: number) => level === 1, isMax: (level: number) => level === 2 };
    ui.levels.show(1, state);
    ui.aside.show(2, state);
  },
);
