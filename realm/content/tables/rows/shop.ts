/*
 * Stocks the shops and states their rules. The mall, the family shop and the points shop are
 * filled item by item, each with its own run of places. Beside them stand quick purchases for when
 * an item is needed at once, the exchange into heavenly coins, and the secret and daily special
 * offers. The helpers from the shelves module make the rows, so this is mostly a list of prices;
 * those that come from `mallPrices` are shared with other code and are changed there.
 */
import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { MeiritehuiVo, shopTables } from '../../../../src/modules/shop/tables';
import { LINK_ID_MORE_PURCHASES, TIP_DOUBLE_EXCHANGE } from '../../../../src/modules/shop/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import {
  BRONZE_BOX,
  COIN_BAG,
  GOLD_BOX,
  GREAT_MANA,
  GREAT_POTION,
  HERB,
  IRON,
  LUCK_STONE,
  MANA_POWDER,
  SKILL_BOOK,
  SKILL_PAGE,
  STAR_STONE,
  STONE,
} from '../../items';
import { rows, spendings, texts, tips } from '../rows';
import {
  GOLD_PER_POINT,
  mallLink,
  quickBuy,
  sell,
  shelve,
  shopLinks,
  shopSystems,
  specialRow,
} from '../shelves';
import { links, system } from '../systems';
import { mallPrices } from '../worth';

/**
 * In bound coins. It stands both in the row of the suishenShop table and in the quick purchase of
 * the same potion, so the player pays the same in either place. Change it here and both follow.
 */
const POTION_PRICE = 50;

/**
 * Spread into each daily special after specialRow, so these two fields win if the helper sets them
 * as well. Put it last in a new offer too. The rows of the secret shop go without it.
 */
const everyDay = { showType: MeiritehuiVo.ST_OPENDAY, showTime: '0#9999' };

/**
 * `sell` gives a list and has to be spread, while `shelve` and `quickBuy` stand as they are. In
 * the mall both `sell` and `shelve` draw on one run of places, 1 to 12, so a new item needs a free
 * number whichever helper it uses. The stone is there twice, as a pack of 20 at place 3 and on its
 * own at place 6; the variant gives the pack an id and name of its own. A limit names its period
 * and its count: { day: 3 } is three a day, and `ever` never refills.
 */
export default [
  ...system({
    id: 205,
    name: '商城',
    icon: 'shop',
    window: UIEnum.SHOP,
    menu: { place: 'bottom' },
    popup: 'none',
    tabs: [
      { id: shopSystems.mall, name: '商城' },
      { id: shopSystems.family, name: '宗门商店' },
      { id: shopSystems.points, name: '积分商店', level: 10 },
    ],
  }),
  links({
    [shopLinks.mall]: mallLink('商城'),
    [shopLinks.family]: {
      name: '宗门商店',
      icon: 'familyShop',
      system: shopSystems.family,
      opens: [UIEnum.SHOP, 2],
    },
    [shopLinks.points]: {
      name: '积分商店',
      icon: 'pointsShop',
      system: shopSystems.points,
      opens: [UIEnum.SHOP, 3],
    },
    [LINK_ID_MORE_PURCHASES]: { name: '贵宾', icon: 'noble', opens: [UIEnum.NOBLE, 1] },
    [shopLinks.contribution]: {
      name: '宗门',
      icon: 'family',
      system: GameEnum.ID_ZHONGMEN,
      opens: [UIEnum.FAMILY],
    },
  }),

  shelve('mall', GOLD_BOX, 88, { place: 1, was: 176, limit: { day: 3 } }),
  shelve('mall', SKILL_BOOK, 255, { place: 2, was: 300, limit: { week: 2 } }),
  shelve('mall', STONE, 30, {
    place: 3,
    count: 20,
    was: 100,
    limit: { ever: 1 },
    variant: { id: 'STONES', name: '强化石礼包' },
  }),
  ...sell(STAR_STONE, mallPrices.starStone, { place: 4 }),
  ...sell(LUCK_STONE, mallPrices.luckStone, { place: 5 }),
  ...sell(STONE, mallPrices.stone, { place: 6 }),
  ...sell(SKILL_PAGE, 15, { place: 7 }),
  shelve('mall', COIN_BAG, mallPrices.tenThousandCoins, { place: 8 }),
  ...sell(GREAT_POTION, mallPrices.fiveGreatPotions, { place: 9, count: 5 }),
  ...sell(GREAT_MANA, 8, { place: 10, count: 5 }),
  ...sell(IRON, mallPrices.iron, { place: 11 }),
  shelve('mall', BRONZE_BOX, 12, { place: 12, when: { checkLevel: 20 } }),

  shelve('family', SKILL_BOOK, 3000, { place: 1, limit: { week: 1 } }),
  shelve('family', STAR_STONE, 640, { place: 2, was: 800, limit: { week: 3 } }),
  shelve('family', LUCK_STONE, 300, { place: 3, limit: { day: 2 } }),
  shelve('family', SKILL_PAGE, 150, { place: 4, limit: { day: 5 } }),
  shelve('family', STONE, 60, { place: 5, limit: { day: 20 } }),
  shelve('family', GREAT_POTION, 80, { place: 6, count: 5 }),
  shelve('family', GREAT_MANA, 80, { place: 7, count: 5 }),
  shelve('family', IRON, 20, { place: 8 }),

  shelve('points', GOLD_BOX, 160, { place: 1, was: 200, limit: { week: 2 } }),
  shelve('points', STAR_STONE, 90, { place: 2, limit: { day: 1 } }),
  shelve('points', LUCK_STONE, 40, { place: 3, limit: { day: 3 } }),
  shelve('points', BRONZE_BOX, 18, { place: 4 }),
  shelve('points', COIN_BAG, 15, { place: 5, limit: { day: 10 } }),
  shelve('points', STONE, 8, { place: 6 }),
  shelve('points', HOME_SCROLL, 2, { place: 7, count: 5 }),
  shelve('points', HERB, 1, { place: 8, count: 5 }),

  rows(userTables.suishenShop, [{ shopId: `SUISHEN_${POTION}`, index: 1, price: POTION_PRICE }]),
  quickBuy(POTION, POTION_PRICE, { money: 'bindMoney' }),
  quickBuy(MANA_POWDER, 50, { money: 'bindMoney' }),
  quickBuy(RANDOM_SCROLL, 100, { money: 'bindMoney' }),
  quickBuy(HOME_SCROLL, 200, { money: 'bindMoney' }),
  quickBuy(SKILL_BOOK, 300),
  quickBuy(COIN_BAG, 10, { isUsed: true }),
  quickBuy(standIns.money, 20, { count: 10_000 }),
  quickBuy(standIns.heavenlyCoin, 20, { count: 100 }),

  rows(shopTables.fastExchangeVos, [
    {
      id: GameEnum.EXCHANGE_HEAVENLY_COIN,
      title: '天币兑换',
      consumeMagic: 'consumBindMoney',
      consumePar: '10000',
      getMagic: 'e_AddHeavenlyCoin',
      getPar: '100',
      limit: 3,
      moreConsumeMagic: 'consumGold',
      moreConsumePar: '10',
      rate: 2,
    },
  ]),
  rows(shopTables.scretShopVos, [
    specialRow('SECRET_STAR', STAR_STONE, 42, { was: 60 }),
    specialRow('SECRET_LUCK', LUCK_STONE, 100, { money: 'heavenlyCoin' }),
    specialRow('SECRET_STONE', STONE, 20_000, { count: 5, money: 'bindMoney' }),
  ]),
  rows(shopTables.meiritehuiShopVos, [
    { ...specialRow('SPECIAL_FREE', COIN_BAG, 0, { limit: { day: 1 } }), ...everyDay },
    { ...specialRow('SPECIAL_STONE', STONE, 20, { count: 10, was: 50, limit: { day: 2 } }), ...everyDay },
    { ...specialRow('SPECIAL_LUCK', LUCK_STONE, 45, { count: 3, was: 75, limit: { day: 1 } }), ...everyDay },
    { ...specialRow('SPECIAL_STAR', STAR_STONE, 42, { was: 60, limit: { day: 1 } }), ...everyDay },
  ]),

  spendings({ [TIP_DOUBLE_EXCHANGE]: '双倍兑换' }),
  texts({
    3160: '每日限购：',
    3161: '每周限购：',
    3704: '永久限购：',
    3385: '次',
    3607: '可获得{num}万绑定铜钱',
    3636: '可获得{num}万铜钱',
    3809: '贵宾{lv}级今日还可购买{num}次',
    3810: '今日次数已用完，贵宾{lv}级可再购买{num}次',
  }),
  tips({
    54: '该页面暂未开放',
    99: '超过单次可购买的数量',
    697: '{name}不足，无法兑换',
    745: '炼制暂未开放',
    903: '该商品已无法购买',
    25_001: '购买成功',
    25_002: '该商品暂未出售',
    25_003: '兑换成功',
    25_004: '算上背包和仓库里的，你最多还用得上{num}件',
    25_005: '多余的{prop}已折成{num}绑定铜钱',
    25_010: [
      '1. 三家商店分别使用元宝、宗门贡献与积分。',
      `2. 购买商品每花费${GOLD_PER_POINT}元宝，可得1积分。`,
      '3. 每日限购的商品于次日零点补货。',
      '4. 购得的物品直接放入背包，请留出空位。',
    ].join('\\n'),
  }),
];
