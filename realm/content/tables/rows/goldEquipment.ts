/*
 * Builds the tables of the gold bodies, which let a player wear a further set of equipment. There
 * are four, opened one after another by VIP level, and each has levels that raise the grade of
 * equipment it takes. Level rows are worked out from the body's type and the level, paid for with
 * one kind of stone. The first body's system also carries the window, its menu entry and its red
 * dots.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { ShowType } from '../../../../src/core/tables/TbSysOpen';
import { goldEquipmentTables } from '../../../../src/modules/goldEquipment/tables';
import {
  FILL_DOT,
  GOLD_EQUIPMENT,
  goldSystems,
  HAND_IN_STONE,
  RAISE_DOT,
} from '../../../../src/modules/goldEquipment/terms';
import { itemCost, material, worth } from '../ladders';
import { rows, texts, tips } from '../rows';
import { links, redDots, system } from '../systems';
import { goldBodyNames } from '../treasureLooks';
import { TOP_PHASE } from './equipment';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
/**
 * The window, the stone and the link all hang on this system, so they open with the first body.
 */
const FIRST = goldSystems[0];
/**
 * Serves as the stone's place of use and as the sort order in the menu as well.
 */
const LINK = 24_120;
const STONE = 'I2412001';
/**
 * Passed to `HAND_IN_STONE` as its parameter when a stone is used.
 */
const COINS_FOR_SPARE = 5000;

/**
 * What a body takes at level 1. The number of levels follows from here to `TOP_PHASE`, so a new
 * top phase adds a level to every body.
 */
const FIRST_GRADE = 3;
/** The highest grade of equipment that each level takes: the last takes all. */
const grades = Array.from({ length: TOP_PHASE - FIRST_GRADE + 1 }, (_, i) => FIRST_GRADE + i);

/**
 * `type` is the position, from 0, and also picks the name. Level ids start at 101, 201, 301 and
 * 401, which leaves room for a hundred levels per body. Reordering the list would change the
 * types.
 */
const bodies = [
  { sysID: FIRST, vip: 4 },
  { sysID: goldSystems[1], vip: 6 },
  { sysID: goldSystems[2], vip: 8 },
  { sysID: goldSystems[3], vip: 10 },
].map((body, type) => ({ ...body, type, name: goldBodyNames[type], startID: (type + 1) * 100 + 1 }));

/**
 * Only the first body gets the window and menu; the others are set to show always, for the buttons
 * inside it.
 */
export default [
  rows(
    goldEquipmentTables.tbGoldEquipmentTypeData,
    bodies.map(({ type, name, startID, sysID }) => ({ id: type, name, startID, sysID })),
  ),
  rows(
    goldEquipmentTables.tbGoldEquipmentUpLevelData,
    bodies.flatMap(({ type, startID }) =>
      grades.map((grade, step) => {
        // Levels count from 1, `step` from 0.
        const level = step + 1;
        const rates = { [HP]: 200, [MIN_ATK]: 12, [MAX_ATK]: 18, [MIN_DEF]: 8, [MAX_DEF]: 12 };
        // Later bodies give more, half the first one's gain for each type: level 2 has factor 2 on
        // the first body, 3 on the second and 5 on the fourth.
        const [names, values] = worth(rates, level * (1 + type / 2));
        // The cost is for leaving this level, so the last one has none. The first body pays 2
        // stones at level 1, the fourth 5.
        const [costType, costValue] = level < grades.length ? itemCost(STONE, level * (type + 2)) : ['', ''];
        // Two lists matched by position.
        const gives = { attType: names.join(';'), attValue: values.join(';') };
        // The first level's id equals the body's `startID`, and the following ones count up
        // without gaps.
        return { id: startID + step, type, level, ...gives, costType, costValue, maxGrade: `1,${grade}` };
      }),
    ),
  ),
  ...material({
    id: STONE,
    name: '金身舍利',
    icon: 'goldBodyStone',
    quality: 5,
    des: '得道之人留下的舍利，提升金身的材料。',
    price: 30,
    usedAt: LINK,
    system: FIRST,
    subType: PropTypeEnum.JINSHEN_STONE,
    batch: 1,
    useMagicProId: HAND_IN_STONE,
    useMagicPropar: String(COINS_FOR_SPARE),
  }),

  // A gold body is greeted by a popup of its own. The window's buttons show those that are still closed.
  ...bodies.flatMap(({ sysID, name, vip }) =>
    system({
      id: sysID,
      name,
      terms: { checkVipLevel: vip },
      icon: 'goldBody',
      popup: 'none',
      ...(sysID === FIRST
        ? { window: GOLD_EQUIPMENT, dots: [RAISE_DOT, FILL_DOT], menu: { place: 'top', sort: LINK } }
        : { show: ShowType.ALWAYS }),
    }),
  ),
  redDots([{ id: RAISE_DOT }, { id: FILL_DOT }]),
  links({
    [LINK]: { name: '金身', icon: 'goldBody', system: FIRST, opens: [GOLD_EQUIPMENT] },
  }),
  texts({
    3433: '侠名{lv}级开启',
    3434: '{name}：可穿{grade}阶装备',
    3435: '升级后：可穿{grade}阶装备',
    3573: '{name}可额外穿戴{lowest}至{highest}阶的装备',
    3574: '金身每升一级，可穿戴的装备提高一阶',
    3575: '消耗{item}即可提升金身',
    3633: '侠名满{points}开启',
  }),
  tips({
    24_123: '金身尚未圆满，舍利还有用处',
    576: [
      '1. {name}可额外穿戴一套{lowest}至{highest}阶的装备，不限职业，属性全部生效。',
      '2. 金身每升一级，可穿戴的装备提高一阶，并获得额外属性。',
      '3. 点击加号，放入背包中最好的一件，换下的退回背包；放入后只能更换，不能取下。',
    ].join('\\n'),
    754: '侠名{lv}级开启该金身',
    24_120: '该装备不能放入这个位置',
  }),
];
