/*
 * Runs the market between players: selling moves an item from a bag into a listing, and buying
 * moves it on to another player for money. Purchases by players and the nightly ones by residents
 * both end in close, which removes the listing, pays the seller and writes a record for each side.
 * A seller changes his own listings through changeOwn, and has to have one off sale before he can
 * take it back. Letters tell him later of what ran out or was sold unheard.
 */
import * as auction from '#proto/auction';
import { ItemContainerTypeEnum } from '#proto/item';
import { TIP_MONEY_SHORT } from '../../../../src/core/commonWords';
import { AuctionShowType, RecordType, ID_MARKET } from '../../../../src/modules/market/terms';
import { refuse, tell } from '../../amounts';
import { on, onQuestion } from '../../feature';
import type { GameServer } from '../../GameServer';
import { equipTemplate, inventoryOf, isCount, templateOf } from '../../items/Inventory';
import { handTo, isTradable, TIP_NOT_TRADABLE } from '../../items/tradable';
import type { Player } from '../../Player';
import { chance, oneOf } from '../../rules/draws';
import { post } from '../../rules/post';
import { residentsOf } from '../../rules/residents';
import { demandOpen } from '../../rules/systems';
import { TIP_INVALID } from '../../rules/tips';
import { trade } from '../../rules/trade';
import {
  addListing,
  findListings,
  describe,
  isIn,
  isOnSale,
  type Listing,
  listingsOf,
  market,
  terms,
} from './listings';
import { restock, SPREAD } from './stock';

const { BACKPACK } = ItemContainerTypeEnum;
const MOST_RECORDS = 50;
/** The newest of a category. */
const MOST_SHOWN = 500;
/** The share of fairly priced gear. */
const SOLD_BY_NIGHT = 0.6;

const Tip = {
  TOO_MANY: 135,
  GONE: 25_111,
  PRICE_CHANGED: 25_112,
  OWN: 25_113,
  LISTED: 25_114,
  SOLD: 25_115,
} as const;

interface Deal {
  type: number;
  time: number;
  itemId: string;
  buyPlayerName: string;
  params: string[];
  /** A sale that its seller has not heard of. */
  isNews?: boolean;
}

// ---------------------------------------------------------------- what a player sees

/** The newest first. */
const recordsOf = (player: Player) => player.keep('marketRecords', (): Deal[] => []);

/** What he could buy, so none of his own. */
function showCategory(player: Player, category: string) {
  const { game } = player;
  const listings = findListings(
    game,
    (one) => one.sellerId !== player.id && isOnSale(game, one) && isIn(category, one),
  );
  // Listings come oldest first, so the newest are at the end: of 620 that fit, the first 120 are
  // left out.
  const dataList = listings.slice(-MOST_SHOWN).map((one) => describe(game, one));
  player.send(auction.SC667_AuctionAllInfoSchema, { typeStr: category, dataList });
}

function showOwn(player: Player) {
  const dataList = listingsOf(player).map((one) => describe(player.game, one));
  player.send(auction.SC668_AuctionMyInfoSchema, { dataList });
}

function showRecords(player: Player) {
  player.send(auction.SC669_AuctionRecordInfoSchema, { dataList: recordsOf(player) });
}

/**
 * Listings that have run out or been taken off count too, until they are taken back.
 */
const isAtLimit = (player: Player) => listingsOf(player).length >= terms.mostListings;

// ---------------------------------------------------------------- buying

function buy(buyer: Player, { id, singleprice: seenPrice, gold }: auction.CS670_AuctionBuy) {
  const { game } = buyer;
  const listing = market.get(game, id);
  const seller = listing && game.character(listing.sellerId);
  if (!demandOpen(buyer, ID_MARKET)) return;
  if (!seller || !isOnSale(game, listing)) return tell(buyer, Tip.GONE);
  if (seller === buyer) return tell(buyer, Tip.OWN);
  // The seller may have relisted it since the buyer looked. If he saw 100 and it is now 120, he is
  // told so and not charged.
  if (listing.price !== seenPrice) return tell(buyer, Tip.PRICE_CHANGED);

  // Delivery is tried only after the payment has succeeded.
  close(buyer, seller, listing, (total) => pay(buyer, total, gold) && deliver(buyer, listing));
}

/** `take` charges the buyer and hands it to him. */
function close(buyer: Player, seller: Player, listing: Listing, take: (total: number) => boolean) {
  const { game } = buyer;
  const { id: itemId, count } = listing.held;
  // The price is for one piece: 5 pieces at 200 make 1000, and with a fee of 50 the seller gets
  // 950.
  const total = listing.price * count;
  const fee = terms.feeOf(total);
  // Removing the listing, charging and delivering, and paying the seller belong to one
  // transaction. Its answer decides whether the sale is recorded and announced at all.
  const isSold = inventoryOf(buyer).transaction(() => {
    market.remove(game, listing.id);
    return take(total) && trade(seller, [], [{ of: 'money', count: total - fee }]);
  });
  if (!isSold) return;
  // Each side's record names the other side, so in the buyer's own record buyPlayerName holds the
  // seller's name.
  const note = (player: Player, type: number, other: Player, ...params: number[]) => {
    const deal = { type, time: game.now(), itemId, buyPlayerName: other.character.name };
    recordsOf(player).unshift({ ...deal, params: params.map(String) });
    recordsOf(player).splice(MOST_RECORDS);
  };
  // The order of the numbers matters: enter reads the second one of a sale as what the seller
  // earned, so that has to stay the total less the fee.
  note(buyer, RecordType.BOUGHT, seller, count, total);
  note(seller, RecordType.SOLD, buyer, count, total - fee, fee);
  tell(seller, Tip.SOLD, itemId);
  const soldAt = game.now();
  // The mark goes on the stored record, found again by its type and time; enter gathers the marked
  // ones into a letter.
  seller.ifMissed(() => {
    for (const deal of recordsOf(seller))
      if (deal.type === RecordType.SOLD && deal.time === soldAt) deal.isNews = true;
  });
  showOwn(seller);
  showRecords(seller);
}

/**
 * Items of the same name are mentioned once: two swords and a ring give two names.
 */
const namesOf = (ids: readonly string[]) => [...new Set(ids.map((id) => templateOf(id)?.name))].join('、');

/** What has come off the market unsold since he last heard of it, in one letter. */
export function newDay(player: Player) {
  const { game } = player;
  // What he took off himself is already marked, so he gets no letter about it.
  const unsold = listingsOf(player).filter((one) => !one.isTakenOff && !isOnSale(game, one));
  if (!unsold.length) return;
  // The listings found above are for looking at only, so the change is made on the one that
  // market.get gives. The mark also keeps the next day from reporting it again.
  for (const { id } of unsold) market.get(game, id)!.isTakenOff = true;
  const names = namesOf(unsold.map(({ held }) => held.id));
  post(player, { title: '寄售到期', content: `${names}没有卖出，已经下架，可到市场取回或重新上架。` });
}

/** What was sold without his hearing of it, in one letter. */
export function enter(player: Player) {
  const sold = recordsOf(player).filter(({ isNews }) => isNews);
  if (!sold.length) return;
  // Clearing the marks makes sure that a sale is reported in one letter only.
  for (const deal of sold) delete deal.isNews;
  const names = namesOf(sold.map(({ itemId }) => itemId));
  // The sum is after fees: sales that brought 950 and 380 are reported as 1330.
  const sum = sold.reduce((all, { params }) => all + Number(params[1]), 0);
  post(player, { title: '寄售所得', content: `你不在时，${names}已售出，共得${sum}铜钱。` });
}

/**
 * Each night the realm's own people take some of the gear that is no dearer than their own, so that it also sells
 * where few others play. What they bring home is gone.
 */
function buyForResidents(game: GameServer) {
  // Who sells goes by the reference price, or by theirs.
  const isFair = ({ held, price }: Listing) =>
    price <= (equipTemplate(held.id)?.auctionDefaultPrice ?? 0) * (1 + SPREAD);
  // If SPREAD were 0.2, gear with a reference price of 1000 would be fair up to 1200. An item
  // without an equipment template has a limit of 0, so nothing with a price above that fits. The
  // residents' own stock is left out.
  const wanted = findListings(game, (one) => !one.isStock && isOnSale(game, one) && isFair(one));
  for (const listing of wanted) {
    const seller = game.character(listing.sellerId);
    // The take function just answers true: no resident is charged or given anything, while the
    // seller is paid as in any other sale.
    if (seller && chance(game) < SOLD_BY_NIGHT)
      close(oneOf(game, residentsOf(game)), seller, listing, () => true);
  }
}

/** Gold makes up for what is missing, as far as he has agreed to it: another purchase may have taken his money since. */
function pay(buyer: Player, total: number, agreed: number): boolean {
  // Someone with 700 who buys for 1000 exchanges gold for the missing 300; with enough money the
  // gap is 0.
  const { gold, money } = terms.exchangeFor(Math.max(0, total - buyer.state.money));
  // The limit is the gold amount sent with the purchase. If the gap has grown beyond it, the
  // purchase fails and no more gold is taken.
  if (gold > agreed) return refuse(buyer, TIP_MONEY_SHORT);
  // The gold becomes money first, then the whole total is paid from his money, not just the gap.
  return (
    trade(buyer, [{ of: 'gold', count: gold }], [{ of: 'money', count: money }]) &&
    trade(buyer, [{ of: 'money', count: total }])
  );
}

function deliver(buyer: Player, { held, isStock }: Listing): boolean {
  // A player's listing holds the very item that left his bag, so that one is handed on; stock is
  // created here, unbound.
  if (!isStock) return handTo(buyer, held);
  return trade(buyer, [], [{ of: 'item', id: held.id, count: held.count, bind: false }]);
}

// ---------------------------------------------------------------- selling

const isPrice = (price: number) => isCount(price) && price <= terms.highestPrice;

function sell(player: Player, { indexX, indexY, count, price }: auction.CS671_AuctionSell) {
  const inventory = inventoryOf(player);
  if (!demandOpen(player, ID_MARKET)) return;
  if (indexX !== BACKPACK || !isPrice(price)) return tell(player, TIP_INVALID);
  if (!isTradable(inventory.at(BACKPACK, indexY))) return tell(player, TIP_NOT_TRADABLE);
  if (isAtLimit(player)) return tell(player, Tip.TOO_MANY);
  // The item leaves the bag and enters the market in one transaction, so that it is in one place
  // or the other. If the slot can't give that count, no listing is made.
  inventory.transaction(() => {
    const held = inventory.takeOut(BACKPACK, indexY, count);
    if (!held) return refuse(player, TIP_INVALID);
    addListing(player.game, { sellerId: player.id, held, price });
    tell(player, Tip.LISTED);
    return true;
  });
}

/**
 * The one way to alter a listing on its owner's behalf. A listing that no longer exists and one of
 * somebody else get the same answer. Since the change is made directly on the stored listing, a
 * save is asked for afterwards.
 */
function changeOwn(player: Player, id: string, change: (listing: Listing) => void) {
  const listing = market.get(player.game, id);
  if (listing?.sellerId === player.id) {
    change(listing);
    player.game.turn.mustSave();
  } else tell(player, Tip.GONE);
}

/**
 * The new time starts the sale period afresh. This also works on a listing still on sale, which is
 * how a price changes under a buyer's eyes. The number of listings stays the same, so the limit
 * isn't checked.
 */
function relist(player: Player, listing: Listing, price: number) {
  if (!isPrice(price)) return tell(player, TIP_INVALID);
  Object.assign(listing, { price, time: player.game.now(), isTakenOff: false });
  tell(player, Tip.LISTED);
}

function takeBack(player: Player, listing: Listing) {
  // It has to be taken off or run out first, so nobody can still be buying it.
  if (isOnSale(player.game, listing)) return tell(player, TIP_INVALID);
  inventoryOf(player).transaction(() => {
    market.remove(player.game, listing.id);
    return handTo(player, listing.held);
  });
}

// ---------------------------------------------------------------- what the realm calls

export function start(game: GameServer) {
  // Later starts keep the saved listings and leave the stock to midnight.
  if (market.isNew(game)) restock(game);
}

export function midnight(game: GameServer) {
  buyForResidents(game);
  restock(game);
}

export const messages = [
  onQuestion(auction.CS666_AuctionShowSchema, (player, { type, param }) => {
    if (type === AuctionShowType.CATEGORY) showCategory(player, param);
    else if (type === AuctionShowType.MINE) showOwn(player);
    else showRecords(player);
  }),
  on(auction.CS670_AuctionBuySchema, buy),
  on(auction.CS671_AuctionSellSchema, sell),
  on(auction.CS672_AuctionAgainSellSchema, (player, { id, price }) =>
    changeOwn(player, id, (listing) => relist(player, listing, price)),
  ),
  on(auction.CS673_AuctionNoSellSchema, (player, { id }) =>
    changeOwn(player, id, (listing) => (listing.isTakenOff = true)),
  ),
  on(auction.CS674_AuctionGetBackSchema, (player, { id }) =>
    changeOwn(player, id, (listing) => takeBack(player, listing)),
  ),
  onQuestion(auction.CS677_AuctionIsMaxSchema, (player) =>
    player.send(auction.SC677_AuctionIsMaxSchema, { isMax: isAtLimit(player) }),
  ),
];
