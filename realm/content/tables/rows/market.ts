/*
 * Sets up the market: its menu entry and link, the category and sorting lists, the limits on
 * listings, and the messages around a sale. The constants at the top feed both the settings and
 * the rules shown to players, so changing one there keeps the two in step.
 */
import { marketTables } from '../../../../src/modules/market/tables';
import { EVERYTHING, ID_MARKET, MARKET, MarketSetting } from '../../../../src/modules/market/terms';
import { ID_TO_SALE_BUY, SaleSetting } from '../../../../src/modules/tosalebuy/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { color } from '../../../../src/ui/theme';
import { marked, questions, rows, settingRows, texts, tips } from '../rows';
import { links, system } from '../systems';

/**
 * Shared by the market and the sale recommendation, so both open together.
 */
const LEVEL = 32;
/**
 * In hours here and in the rules, but the setting takes it times 60: 48 becomes 2880.
 */
const HOURS_ON_SALE = 48;
/**
 * In percent for the rules; the setting holds the fraction, 0.05.
 */
const FEE_PERCENT = 5;
const MOST_LISTINGS = 8;

/** By main type; the sub-types count from 1, behind "all". `marketCategories` names them for items. */
const categories: [name: string, subTypes: string[]][] = [
  ['全部', []],
  ['装备', ['武器', '头盔', '衣服', '项链', '护腕', '披风', '护腿', '戒指', '腰带', '靴子']],
  ['材料', ['锻造', '武学', '养成', '杂物']],
  ['道具', ['药品', '宝箱']],
];

/**
 * Keys are the names under which `gameSet` rows are written, so renaming one makes a different
 * setting.
 */
const settings = {
  AuctionDefaultShow: EVERYTHING,
  AuctionSellTime: HOURS_ON_SALE * 60,
  // Above what the dearest thing is worth: a gem of the last level.
  AuctionSellPriceMax: 9_999_999,
  AuctionPoundage: FEE_PERCENT / 100,
  AuctionMaxCount: MOST_LISTINGS,
  [MarketSetting.TreasureRatio]: 500,
  [MarketSetting.DiamondRatio]: 1,
  [SaleSetting.salePhase]: '3,20',
  [SaleSetting.recommendLimiting]: 1,
  [SaleSetting.saleCD]: 300,
  [SaleSetting.toSaleCloseCD]: 10,
};

/**
 * These four pieces build the two trade records, for the seller and for the buyer. Their
 * placeholders are filled in later and must keep their names: `{param0}` is the count, `{param1}`
 * the sum, and `{param2}`, in the seller's text, the fee.
 */
const when = marked('{time}', color.faint);
const whom = marked('{otherplayer}', color.link);
const what = '<a href="event:{itemID}"><u>{itemName}</u></a>×{param0}';
const sum = marked('{param1}');

/**
 * Main and sub-types are positions in `categories`, with "all" put first as sub-type 0: medicine
 * becomes main type 3, sub-type 1. Inserting a category in the middle therefore renumbers those
 * behind it. The lines of the rules are joined by a backslash and an "n", two characters, not by a
 * real line break.
 */
export default [
  ...system({
    id: ID_MARKET,
    name: '市场',
    level: LEVEL,
    icon: 'bazaar',
    window: MARKET,
    menu: { place: 'top', sort: 230 },
  }),
  ...system({ id: ID_TO_SALE_BUY, name: '出售推荐', level: LEVEL }),
  links({ 39: { name: '市场', icon: 'bazaar', system: ID_MARKET, opens: [MARKET] } }),
  rows(
    marketTables.tbMarketTypeList,
    categories.flatMap(([mainName, subNames], mainType) =>
      ['全部', ...subNames].map((subName, subType) => ({ mainType, mainName, subType, subName })),
    ),
  ),
  rows(marketTables.tbMarketSortList, [
    { type: 1, info: '单价从低到高', skin: 'up' },
    { type: 2, info: '单价从高到低', skin: 'down' },
    { type: 3, info: '品阶从低到高', skin: 'up' },
    { type: 4, info: '品阶从高到低', skin: 'down' },
  ]),
  rows(userTables.gameSet, settingRows(settings)),
  texts({
    3123: '上 架',
    3124: '重新上架',
    3143: '下 架',
    3144: '取 回',
    3147: '已下架，可取回',
    3150: '剩余',
    3151: '输入物品名称',
    3152: `${when}<br>${whom}买走了你的${what}，你获得${sum}铜钱（已扣手续费{param2}）`,
    3153: `${when}<br>你从${whom}手中买下${what}，花费${sum}铜钱`,
    3529: '已有更好的装备，可出售',
    3530: '前往出售',
    3548: `确定花费${marked('{num}')}铜钱购买吗？`,
  }),
  questions({ 664: '可交易的铜钱不足，是否花费{gold}元宝兑换{num}铜钱并购买？' }),
  tips({
    662: [
      `1. 未绑定的物品可以上架，最多同时上架${MOST_LISTINGS}件。`,
      `2. 上架${HOURS_ON_SALE}小时后自动下架，可重新上架或取回。`,
      `3. 售出时扣除总价${FEE_PERCENT}%的手续费，离线也能收到铜钱。`,
      '4. 参考价是市场上同一物品的最低单价；无人出售时，按商城价格折算。',
    ].join('\\n'),
    25_110: '该物品不能交易',
    25_111: '该物品已售出或已下架',
    25_112: '价格已变动，请重新确认',
    25_113: '不能购买自己上架的物品',
    25_114: '上架成功',
    25_115: '你上架的{prop}已售出',
  }),
];
