/*
 * Sells goods, exchanges money and tells the client what is on the shelves and how much has been
 * bought. An order is looked up by its id, passes a chain of checks and is then paid and delivered
 * in one transaction. Only after that are the counters raised and the client told, so a failed
 * payment uses up no limit. The counters are kept with the player by day, week or for good, and
 * both the checks and the messages read them.
 */
import {
  CS3020_FastExchangeOpenSchema,
  CS3021_FastExchangeSchema,
  SC3020_FastExchangeOpenSchema,
} from '#proto/exchange';
import {
  CS313_BuyItemSchema,
  CS326_BuyGoodsSchema,
  CS349_LimitShopListSchema,
  SC326_BuyGoodsSchema,
  SC349_LimitShopListSchema,
} from '#proto/item';
import { PropertyType } from '#proto/property';
import {
  CS1142_ShowShopIdListSchema,
  SC1138_EverydayShopInfoSchema,
  SC1142_ShowShopIdListSchema,
  ShopTypeEnum,
} from '#proto/shop';
import { TIP_NONE_LEFT_TODAY, TIP_SOLD_OUT } from '../../../src/core/commonWords';
import { dayNumber, midnightOf } from '../../../src/core/helpers/days';
import { moneyTypes, readEntries } from '../../../src/core/helpers/goods';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { NEW_AT_RANK } from '../../../src/modules/newAtRank/terms';
import { granted } from '../../../src/modules/noble/terms';
import { type Customer, isOfferedTo } from '../../../src/modules/shop/conditions';
import { FastShopVo, MeiritehuiVo, ScretShopVo, shopTables, ShopVo } from '../../../src/modules/shop/tables';
import {
  bought,
  ExchangeType,
  type Good,
  isNoble,
  leftOf,
  limitOf,
  totalOf,
} from '../../../src/modules/shop/terms';
import { userTables } from '../../../src/modules/user/tables';
import { GOLD_PER_POINT, shopSystems } from '../../content/tables/shelves';
import { propertyOf, refuse, tell } from '../amounts';
import { on, onQuestion } from '../feature';
import { equipTemplate, inventoryOf, isCount, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { did } from '../rules/deeds';
import { goodsOf } from '../rules/goodsOf';
import { demandUse, soldTo, usefulOf } from '../rules/needless';
import { boughtToday, nobilityOf } from '../rules/purchases';
import { demandOpen, demandPage, isOpen } from '../rules/systems';
import { items, type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_TOO_MANY = 99;
const TIP_CREDITED = 25_001;
const TIP_NOT_ON_SALE = 25_002;
const TIP_EXCHANGED = 25_003;

/** What `opt` of an exchange's answer says. */
const Answer = { TO_QUESTION: 1, TO_EXCHANGE: 2 };

const { mallVos, familyVos, pointsVos, fastShopVos, scretShopVos, meiritehuiShopVos } = shopTables;

const shops = [
  { type: ShopTypeEnum.MALLSHOP, table: mallVos, system: shopSystems.mall },
  { type: ShopTypeEnum.FAMILYSHOP, table: familyVos, system: shopSystems.family },
  { type: ShopTypeEnum.POINTSSHOP, table: pointsVos, system: shopSystems.points },
];

/**
 * Should two tables share an id, the later shop in the list wins. `goodOf` goes through here as
 * well, so the row sold and the system that must be open belong to the same shop. Undefined for
 * goods of quick buy and the specials.
 */
const shopOf = (shopId: string) => shops.findLast(({ table }) => shopId in rowsOf(table));

/**
 * The first table that has the id decides: the three shops, then the specials, quick buy and last
 * `scretShopVos`. The specials are a list and have to be searched, the others are keyed by id.
 */
function goodOf(shopId: string): Good | undefined {
  const shop = shopOf(shopId);
  if (shop) return rowsOf(shop.table)[shopId];
  const special = rowsOf(meiritehuiShopVos).find((one) => one.shopId === shopId);
  return special ?? rowsOf(fastShopVos)[shopId] ?? rowsOf(scretShopVos)[shopId];
}

// ---------------------------------------------------------------- what has been bought

const noCounts = (): Record<string, number | undefined> => ({});

/**
 * These are the stored records themselves: `buy` writes its new count straight into one of them,
 * so a copy returned here would lose it.
 */
const countsOf = (player: Player) => ({
  day: boughtToday(player),
  week: player.weekly('shopWeek', noCounts),
  ever: player.keep('shopEver', noCounts),
});

/** `spent` is the gold that has not earned a whole point yet. */
const purchases = (player: Player) =>
  player.keep('purchases', (): { count: number; spent?: number } => ({ count: 0 }));

/** Who knows the mall need not buy once more to get to know it. */
export const goals = {
  [TaskConditionType.ZHI_XIAN_PURCHASE]: { stands: (player: Player) => purchases(player).count },
};

/**
 * Puts the three periods into one list without saying which is which. The specials are left out,
 * as they have a message of their own.
 */
function tellCounts(player: Player) {
  const all = Object.values(countsOf(player)).flatMap((counts) => Object.entries(counts));
  const specials = rowsOf(meiritehuiShopVos).map(({ shopId }) => shopId);
  const idCount = all.filter(([key]) => !specials.includes(key)).map(([key, value]) => ({ key, value }));
  player.send(SC349_LimitShopListSchema, { idCount });
}

/** With those at 0, for the client forgets none by itself. */
function tellSpecials(player: Player) {
  // The 0 stands both for a special not bought in its period and for one without a limit, which is
  // counted nowhere.
  const buyCount = rowsOf(meiritehuiShopVos).map((special) => ({
    key: special.shopId,
    value: countsFor(player, special)?.[special.shopId] ?? 0,
  }));
  player.send(SC1138_EverydayShopInfoSchema, { buyCount });
}

/** Where a good's purchases are counted; nowhere for one without a limit. */
function countsFor(player: Player, good: Good) {
  // Quick buy that depends on the nobility is counted by the day whatever its own limit says,
  // since both its grant and its rising price need to know how many were bought today.
  const period = good instanceof FastShopVo && isNoble(good) ? 'day' : limitOf(good)?.period;
  return period && countsOf(player)[period];
}

/**
 * The tighter of two limits, that of the good and that of the nobility; goods without the field
 * `isGuiZhu` have only the first. With a limit of 3 and 2 bought, 1 is left, and an order for 2 is
 * refused.
 */
function leftFor(player: Player, good: Good): number {
  const bought = countsFor(player, good)?.[good.shopId] ?? 0;
  const byNobility = 'isGuiZhu' in good ? granted(nobilityOf(player), good.isGuiZhu, bought) : Infinity;
  return Math.min(leftOf(good, bought), byNobility);
}

// ---------------------------------------------------------------- buying

function customerOf(player: Player): Customer {
  return {
    openDay: dayNumber(player.state.serverOpenTime, player.game.now()),
    level: player.common.lv,
    rebirth: player.state.zhuanshengLv,
    isSystemOpen: (systemId) => isOpen(player, systemId),
    meets: (code, param) => meets(player, code, param),
    // A guard counts as owned when it lies in the bag or is worn. The worn one is known by its
    // avatar number, which is made a string because `avatars` is compared with strings.
    hasGuard: (id) =>
      inventoryOf(player).holds((held) => held === id) ||
      !!equipTemplate(id)?.avatars.includes(String(propertyOf(player, PropertyType.avatorProtect))),
  };
}

/**
 * Goods of the shops have to meet their conditions, specials their day as well. Quick buy and
 * `ScretShopVo` rows have neither, so quick buy sells at level 64 what the mall offers from 65.
 */
function isOnSale(player: Player, good: Good): boolean {
  const customer = customerOf(player);
  if (good instanceof ShopVo) return isOfferedTo(customer, good.conditions, good.conditionPars);
  if (!(good instanceof MeiritehuiVo)) return true;
  // The special gets its time in seconds, the clock of the game runs in milliseconds.
  const isToday = good.isOnSale(midnightOf(player.game.now()) / 1000, customer.openDay);
  // A special has a single condition with its parameters in one comma-separated string; both are
  // wrapped into lists of one to fit the same check as the goods of a shop.
  return isToday && isOfferedTo(customer, [good.conditions], [good.conditionPars.split(',')]);
}

declare module '../feature' {
  interface Feature {
    /** Keeps a good from a player, though its table has it. */
    withholds?(player: Player, shopId: string): boolean;
  }
}

/**
 * What a single purchase brings. The number of purchases is handed over separately, so it must not
 * be multiplied in here.
 */
const soldBy = ({ itemId, count }: Good) => [items(itemId, count)];

/**
 * One objecting feature is enough, and so is an item of no use to the player. The shelf and `buy`
 * share this test, so a good hidden for this reason cannot be bought by its id either.
 */
const isWithheld = (player: Player, { shopId, itemId }: Good) =>
  player.game.hooks('withholds').some((withholds) => withholds(player, shopId)) || !soldTo(player, itemId);

declare module '../feature' {
  interface Feature {
    /** Counts what quick buy has sold at once, and answers whether it does: it never lies in the bag, which may be full. */
    credits?(player: Player, itemId: string, count: number): boolean;
  }
}

/** What so many purchases bring. */
function yieldOf(good: Good, count: number): Terms {
  const { own, extras } = bought(good, count);
  // Only quick buy marked `isUse` takes effect at once; without a template it is delivered as an
  // item like the rest.
  const template = good instanceof FastShopVo && good.isUse ? itemTemplate(good.itemId) : undefined;
  if (!template) return [own, ...extras];
  return [
    { kind: template.useMagicProId, parts: [String(Number(template.useMagicPropar) * own.count)] },
    ...extras,
  ];
}

/**
 * The order of the checks decides which tip the player sees: an unknown good is refused as not on
 * sale whatever the count. No counter is touched before the payment, so each early return leaves
 * them as they were.
 */
function buy(player: Player, shopId: string, count: number) {
  const good = goodOf(shopId);
  // Undefined for an unknown good and for a row whose money type has no name here; both are
  // refused as not on sale.
  const money = good && moneyTypes[good.moneyType];
  if (!money || !isOnSale(player, good) || isWithheld(player, good)) return refuse(player, TIP_NOT_ON_SALE);
  const shop = shopOf(shopId);
  if (shop && !demandOpen(player, shop.system)) return;
  if (good instanceof MeiritehuiVo && !demandPage(player, NEW_AT_RANK)) return;
  const most = good instanceof ScretShopVo ? 1 : good.maxBuyCount;
  // A count of -1 is not above `most`, so `isCount` has to stop it before it turns into a negative
  // price.
  if (!isCount(count) || count > most) return refuse(player, TIP_TOO_MANY);
  // Looks at the whole order: with four boxes of use, five are refused and not cut down to four.
  if (!demandUse(player, soldBy(good), count)) return;
  const counts = countsFor(player, good);
  const bought = counts?.[shopId] ?? 0;
  if (count > leftFor(player, good)) return refuse(player, TIP_SOLD_OUT);

  // Needs what was bought before, because a price may rise: from 10 by 5 each, two cost 25 and the
  // third alone 20.
  const total = totalOf(good, bought, count);
  // Only gold earns points. With 10 gold to a point, a purchase for 5 gives none and keeps 5; the
  // next for 5 makes 10, which gives one and keeps 0.
  const spent = (purchases(player).spent ?? 0) + (money === 'gold' ? total : 0);
  const points = Math.floor(spent / GOLD_PER_POINT);
  const [own, ...extras] = yieldOf(good, count);
  let isCredited = false;
  const isPaid = inventoryOf(player).transaction(() => {
    const credits = good instanceof FastShopVo ? player.game.hooks('credits') : [];
    // Asked before the trade, since the answer decides whether the good itself belongs to the
    // reward. `some` stops at the first feature that takes it, so it is not credited twice.
    isCredited = credits.some((credit) => credit(player, good.itemId, good.count * count));
    // Extras and points are delivered even when the good itself was credited.
    const reward: Terms = [...(isCredited ? [] : [own]), ...extras, { of: 'points', count: points }];
    return trade(player, [{ of: money, count: total }], reward);
  });
  if (!isPaid) return;
  // `bought` was read before the payment, so this sets the count for the whole order at once.
  if (counts) counts[shopId] = bought + count;
  purchases(player).count += count;
  purchases(player).spent = spent % GOLD_PER_POINT;
  // Comes after the total was raised, so that whoever looks at `goals` because of this deed finds
  // the purchase included.
  did(player, { kind: 'purchase', shopId, count });

  player.send(SC326_BuyGoodsSchema, { itemId: good.itemId });
  if (good instanceof MeiritehuiVo) tellSpecials(player);
  else tellCounts(player);
  // The bag tells of items by itself.
  if (isCredited || goodsOf(own)?.of !== 'item') tell(player, TIP_CREDITED);
}

/** The automatic fight has run out of potions. It is told nothing but the change of the bag. */
function buyOnTheWay(player: Player, shopId: string) {
  // These potions have a table of their own and bypass `buy`: no limit, no points and no entry in
  // the counters.
  const good = rowsOf(userTables.suishenShop)[shopId];
  if (!good) return refuse(player, TIP_NOT_ON_SALE);
  // The item is named by the id itself: `SUISHEN_I0100001` brings one `I0100001`. If the money is
  // short, nothing is exchanged and no answer is sent from here.
  trade(player, [{ of: 'bindMoney', count: good.price }], [items(shopId.split('_')[1])]);
}

// ---------------------------------------------------------------- exchanging

const exchangesOf = (player: Player) => player.daily('exchanges', noCounts);

/**
 * An unknown id counts as used up. `exchange` relies on that 0 to turn it away.
 */
function exchangesLeft(player: Player, id: string): number {
  const row = rowsOf(shopTables.fastExchangeVos)[id];
  return row ? row.limit - (exchangesOf(player)[id] ?? 0) : 0;
}

function exchange(player: Player, id: string, type: number) {
  const row = rowsOf(shopTables.fastExchangeVos)[id];
  // Must stay ahead of the lines that read `row`, which is undefined for an unknown id.
  if (exchangesLeft(player, id) <= 0) return refuse(player, TIP_NONE_LEFT_TODAY);
  const isDouble = type === ExchangeType.DOUBLE;
  const cost = readEntries(row.consumeMagic, row.consumePar);
  // The double exchange costs the plain price and this on top: 10,000 bound money and 10 gold, for
  // 200 coins instead of 100 at a `rate` of 2.
  if (isDouble) cost.push(...readEntries(row.moreConsumeMagic, row.moreConsumePar));
  const reward = readEntries(row.getMagic, [Number(row.getPar) * (isDouble ? row.rate : 1)]);
  // Without the gold for the double one the bound money is not taken either, and the day's count
  // stays as it is.
  if (!trade(player, cost, reward)) return;
  const done = exchangesOf(player);
  done[id] = (done[id] ?? 0) + 1;
  tell(player, TIP_EXCHANGED);
}

function tellExchanges(player: Player, id: string, opt: number) {
  player.send(SC3020_FastExchangeOpenSchema, { id, leftCount: exchangesLeft(player, id), opt });
}

// ---------------------------------------------------------------- what the realm calls

export const ready = tellSpecials;

/**
 * The counters of the new day start empty, but the client keeps showing the old ones until it is
 * sent both lists.
 */
export function newDay(player: Player) {
  tellCounts(player);
  tellSpecials(player);
}

/** The daily specials stand beside the contests, and some are free. */
export function redDots(player: Player) {
  // A special calls for attention only while it is free, within its limit and on sale today, so
  // taking the last free one puts the dot out.
  const waits = (special: MeiritehuiVo) =>
    !special.price && leftFor(player, special) > 0 && isOnSale(player, special);
  return { [NEW_AT_RANK]: rowsOf(meiritehuiShopVos).some(waits) };
}

export const messages = [
  on(CS349_LimitShopListSchema, tellCounts),
  onQuestion(CS1142_ShowShopIdListSchema, (player, { shopType }) => {
    // An unknown shop type is still answered, with an empty list.
    const shelf = shops.find(({ type }) => type === shopType)?.table;
    const goods = shelf ? Object.values(rowsOf(shelf)) : [];
    // Quick buy asks for what the mall withholds, too.
    const useful = usefulOf(
      player,
      goods.map((good) => ({ id: good.shopId, sold: soldBy(good) })),
    );
    // Goods whose level or other condition is not met yet stay in the list; it is `buy` that
    // refuses those.
    const showIdList = goods.filter((good) => !isWithheld(player, good)).map(({ shopId }) => shopId);
    player.send(SC1142_ShowShopIdListSchema, { shopType, showIdList, useful });
  }),
  on(CS326_BuyGoodsSchema, (player, { id, count }) => buy(player, id, count)),
  on(CS313_BuyItemSchema, (player, { id }) => buyOnTheWay(player, id)),
  on(CS3021_FastExchangeSchema, (player, { id }) => tellExchanges(player, id, Answer.TO_QUESTION)),
  on(CS3020_FastExchangeOpenSchema, (player, { id, type }) => {
    // The message named after opening is the one that makes the exchange, while
    // `CS3021_FastExchangeSchema` only asks. The count is sent even after a refusal, so the client
    // ends up with the true number.
    exchange(player, id, type);
    tellExchanges(player, id, Answer.TO_EXCHANGE);
  }),
];
