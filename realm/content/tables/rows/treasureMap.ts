/*
 * Defines three kinds of treasure map, the casket they can yield, and the system, prices, links
 * and messages around digging. One list of maps feeds both the item rows and the rows of the
 * digging window, so description and id agree in both. Links join the parts: a map's item opens
 * the unrolling window, and its source leads to the treasurer.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { treasureMapTables } from '../../../../src/modules/treasureMap/tables';
import { TREASURE_MAP_ENTER, TREASURE_MAP_USE } from '../../../../src/modules/treasureMap/terms';
import {
  ADVENCED_TREASURE_MAP,
  COMMON_TREASURE_MAP,
  fieldLinks,
  FIRE_SEED,
  people,
  SUPPER_TREASURE_MAP,
  TREASURE_MAP_SYSTEM,
} from '../../fieldPlay';
import { PRESTIGE_TOKEN } from '../../godPower';
import { IRON, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { questions, rows, texts, tips } from '../rows';
import { quickBuy, shelve } from '../shelves';
import { links, system } from '../systems';
import { usableItem } from '../usableItem';

/**
 * Together they make the link to the treasurer: first a transfer to him, then a walk up to him to
 * use him. His id stands behind each.
 */
const { TRANSFER, AUTO_MOVE_USE } = GameEnum;
/**
 * In bound money. The configuration of the dig and the quick purchase both read it, so the two
 * can't drift apart.
 */
const COMMON_PRICE = 20_000;
/**
 * In gold, and likewise shared by the configuration and the quick purchase.
 */
const ADVANCED_PRICE = 40;

/** Digs bring it. Opening it costs gold, and what it holds is worth more than twice as much. */
const CASKET = 'I0600004';
/**
 * Used in the casket's description as well as in its cost.
 */
const CASKET_PRICE = 10;

/** A dig brings one entry of `award`. */
const maps = [
  {
    id: COMMON_TREASURE_MAP,
    type: 1,
    name: '藏宝图',
    quality: 2,
    des: '泛黄的旧图，标着一处藏宝之地。',
    award: `${STONE},3;${IRON},2;${LUCK_STONE},1;${FIRE_SEED},1;${PRESTIGE_TOKEN},1;${SKILL_PAGE},1;${CASKET},1`,
  },
  {
    id: ADVENCED_TREASURE_MAP,
    type: 2,
    name: '高级藏宝图',
    quality: 3,
    des: '前朝秘库的图纸，宝藏更丰，也更容易挖出密室。',
    award: `${STONE},10;${LUCK_STONE},3;${STAR_STONE},1;${FIRE_SEED},4;${PRESTIGE_TOKEN},5;I0500022,2;${CASKET},2`,
  },
  {
    id: SUPPER_TREASURE_MAP,
    type: 3,
    name: '至尊藏宝图',
    quality: 4,
    des: '必定通往宝藏密室，且不占用每日次数。',
    award: `${STONE},20;${LUCK_STONE},5;${STAR_STONE},2;${FIRE_SEED},6;${PRESTIGE_TOKEN},8;I0500021,3`,
  },
];

/**
 * The description names the contents by hand: 5 stones, 15 iron, 2 skill pages. Whoever changes
 * useMagicPropar must change that line with it.
 */
const casket = usableItem({
  id: CASKET,
  name: '金锁宝匣',
  quality: 3,
  des: `前朝富商埋下的宝匣。花费${CASKET_PRICE}元宝开锁，随机获得一种材料：\n强化石×5，玄铁×15，武学残页×2`,
  icon: 'lockedBox',
  mainType: 4,
  way: [String(fieldLinks.treasure)],
  useMagicProId: 'M_RandomItem',
  useMagicPropar: `${STONE},5;${IRON},15;${SKILL_PAGE},2`,
  consumePropertyId: 'consumGold',
  consumePropertyPar: [String(CASKET_PRICE)],
});

/**
 * A map's `type` also chooses its pictures: type 2 takes treasureMap2, map02 and rod02, and the
 * written zero fits single digits. Awards are "item,count" entries separated by semicolons. The
 * first two maps stand in the configuration, with one common map free, and have quick purchases.
 * The third is in neither and is sold in the mall instead, at most three a week, once the system
 * is open.
 */
export default [
  rows(propsTables.itemVos, [casket]),
  rows(
    propsTables.itemVos,
    maps.map(({ id, type, name, quality, des }) =>
      usableItem({
        id,
        name,
        quality,
        des,
        icon: `treasureMap${type}`,
        mainType: 1,
        subType: PropTypeEnum.TREASURE_MAP,
        openLink: [String(fieldLinks.unrolling)],
        way: [String(fieldLinks.treasure)],
      }),
    ),
  ),
  rows(
    treasureMapTables.tbTreasureMapEnterData,
    maps.map(({ id, type, des, award }) => ({
      id,
      desc: des,
      award,
      type,
      nameBg: `map0${type}`,
      img_top: `rod0${type}`,
      img_down: `rod0${type}`,
    })),
  ),
  rows(treasureMapTables.tbTreasureMapConfigData, [
    { id: 'maxUse', value: '10' },
    { id: 'itemId', value: `${COMMON_TREASURE_MAP};${ADVENCED_TREASURE_MAP}` },
    { id: 'freeCount', value: `${COMMON_TREASURE_MAP},1` },
    { id: 'commonConsume', value: `consumBindMoney;${COMMON_PRICE}` },
    { id: 'advancedConsume', value: `consumGold;${ADVANCED_PRICE}` },
  ]),
  quickBuy(COMMON_TREASURE_MAP, COMMON_PRICE, { money: 'bindMoney' }),
  quickBuy(ADVENCED_TREASURE_MAP, ADVANCED_PRICE),
  shelve('mall', SUPPER_TREASURE_MAP, 180, {
    limit: { week: 3 },
    when: { checkSystemOpen: TREASURE_MAP_SYSTEM },
  }),

  ...system({ id: TREASURE_MAP_SYSTEM, name: '藏宝图', level: 35, icon: 'treasureHunt' }),
  links({
    [fieldLinks.treasure]: {
      name: '摸金老胡',
      icon: 'treasureHunt',
      system: TREASURE_MAP_SYSTEM,
      does: [TRANSFER, people.treasurer, AUTO_MOVE_USE, people.treasurer],
    },
    [fieldLinks.treasureWindow]: {
      name: '藏宝图',
      system: TREASURE_MAP_SYSTEM,
      opens: [TREASURE_MAP_ENTER],
    },
    [fieldLinks.unrolling]: {
      name: '展开藏宝图',
      system: TREASURE_MAP_SYSTEM,
      opens: [TREASURE_MAP_USE],
    },
  }),
  texts({ 3513: '今日赠送{count}张{name}', 3522: '通过藏宝图挖宝获得以下物品' }),
  tips({
    644: '今日挖宝次数已用完',
    645: '此地不能使用藏宝图',
    651: '正在挖宝，请先挖出眼前的宝藏',
    21_200: '挖出了宝藏密室！',
    21_201: '这里没有宝藏，请重新展开藏宝图',
  }),
  questions({ 647: '今日还可以挖宝，是否继续？' }, { mayBeSilenced: true }),
];
