// Once a week a gift is on sale for a player, from when he first comes until the week ends. The gifts take turns.
import {
  CS2870_TimeLimitLiBaoEndTimeSchema,
  CS2871_TimeLimitLiBaoSchema,
  CS2872_BuyTimeLimitLiBaoSchema,
  SC2870_TimeLimitLiBaoEndTimeSchema,
  SC2871_TimeLimitLiBaoSchema,
  SC2872_BuyTimeLimitLiBaoSchema,
} from '#proto/shop';
import { midnightOf, mondayOf } from '../../../src/core/helpers/days';
import { moneyTypes } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { limitGiftTables, type TimeLimitGiftShopVo } from '../../../src/modules/limitGift/tables';
import { ID_LIMITGIFT, leftOf } from '../../../src/modules/limitGift/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { demand } from '../rules/conditions';
import { type Deed, did } from '../rules/deeds';
import { itemPairs } from '../rules/itemPairs';
import { demandUse, usefulOf } from '../rules/needless';
import { isOpen } from '../rules/systems';
import { TIP_NOT_FOR_SALE } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

/**
 * The longest that a sale lasts; the end of the week may cut it short.
 */
const ON_SALE = 3 * DAY;

interface Sale {
  turn: number;
  /**
   * 0 until the sale has begun.
   */
  endTime: number;
  /**
   * Bought counts by the id of the row in limitgiftshop.
   */
  bought: Record<string, number>;
}

/**
 * A new week starts with no end time and nothing bought, and takes the turn after that of the
 * newest sale; the first has turn 0.
 */
const saleOf = (player: Player) =>
  player.weekly<Sale>('limitGift', (_, newest) => ({
    turn: (newest?.turn ?? -1) + 1,
    endTime: 0,
    bought: {},
  }));

function giftOf({ turn }: Sale) {
  const gifts = Object.values(rowsOf(limitGiftTables.timelimitGift));
  // After the last gift the first comes round again: with 4 gifts, turn 5 is the gift at index 1.
  return gifts[turn % gifts.length];
}

function showEnd(player: Player) {
  const sale = saleOf(player);
  const now = player.game.now();
  // The end is set once, when the system is open, and later calls keep it. A sale begun on
  // Saturday noon ends after a day and a half, at Monday's midnight, not after three days.
  if (isOpen(player, ID_LIMITGIFT)) sale.endTime ||= Math.min(now + ON_SALE, midnightOf(mondayOf(now), 7));
  // The client gets 0 both for a sale that hasn't begun and for one that is over.
  player.send(SC2870_TimeLimitLiBaoEndTimeSchema, { endTime: sale.endTime > now ? sale.endTime : 0 });
}

const soldBy = ({ itemid, count }: TimeLimitGiftShopVo) => itemPairs(`${itemid},${count}`);

function showGift(player: Player) {
  const sale = saleOf(player);
  const { id, idlist } = giftOf(sale);
  const buyTime = Object.entries(sale.bought).map(([key, value]) => ({ key: Number(key), value }));
  const useful = usefulOf(
    player,
    idlist.map((id) => ({ id: Number(id), sold: soldBy(rowsOf(limitGiftTables.limitgiftshop)[id]) })),
  );
  player.send(SC2871_TimeLimitLiBaoSchema, { libaoId: id, buyTime, useful });
}

export const messages = [
  on(CS2870_TimeLimitLiBaoEndTimeSchema, showEnd),
  on(CS2871_TimeLimitLiBaoSchema, showGift),

  on(CS2872_BuyTimeLimitLiBaoSchema, (player, { shopId, libaoId, count }) => {
    // Here shopId is the gift's id and libaoId a row of limitgiftshop, whereas showGift sends the
    // gift's id under the name libaoId.
    const sale = saleOf(player);
    const { id, idlist } = giftOf(sale);
    const good = rowsOf(limitGiftTables.limitgiftshop)[libaoId];
    const money = moneyTypes[good?.moneyType];
    const bought = sale.bought[libaoId];
    // The idlist holds strings, hence the conversion. An end time of 0 fails the last test, so
    // nothing is sold before the sale begins.
    const isOnSale = shopId === id && idlist.includes(String(libaoId)) && player.game.now() < sale.endTime;
    // An id without a row has no money type and is refused here, so the lines below can rely on
    // the row.
    if (!isOnSale || !money || count > leftOf(good, bought)) return tell(player, TIP_NOT_FOR_SALE);
    if (good.checkmagic && !demand(player, good.checkmagic, good.checkLv)) return;
    const reward = soldBy(good);
    if (!demandUse(player, reward, count)) return;
    // Price and goods are both multiplied by the count. The purchase is written down after this,
    // so a failed trade doesn't use up the limit.
    if (!trade(player, [{ of: money, count: good.price }], reward, { times: count })) return;
    const value = (sale.bought[libaoId] = (bought ?? 0) + count);
    did(player, { kind: 'purchase', shopId: '', count });
    player.send(SC2872_BuyTimeLimitLiBaoSchema, { shopId, buyTime: { key: libaoId, value } });
    showGift(player);
  }),
];

export function happened(player: Player, deed: Deed) {
  // Starts the sale for a player whose new level opens the system; once an end time is set,
  // further levels send nothing.
  if (deed.kind === 'level' && !saleOf(player).endTime && isOpen(player, ID_LIMITGIFT)) showEnd(player);
}

/**
 * On the first day of a week this meets a fresh record and so begins the next sale.
 */
export const newDay = showEnd;
