/*
 * Keeps the market's listings in one collection for the whole realm, and tells which are on sale
 * and what category they belong to. A listing carries the goods themselves while they are out of
 * any bag. Nothing happens to it when its time runs out: isOnSale works that out from the clock at
 * each call, so it remains until somebody removes it.
 */
import { EVERYTHING, MarketTerms, OFF_SALE } from '../../../../src/modules/market/terms';
import { userTables } from '../../../../src/modules/user/tables';
import type { GameServer } from '../../GameServer';
import { type Held, templateOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { Collection } from '../../rules/Collection';
import { rowsOf } from '../../tables';

export interface Listing {
  id: string;
  sellerId: string;
  /** It is in nobody's bag meanwhile. */
  held: Held;
  /** Of one. */
  price: number;
  /**
   * When it was listed or last relisted; the sale period counts from here.
   */
  time: number;
  isTakenOff?: boolean;
  /** A resident's: it comes to be only when it is bought. */
  isStock?: boolean;
}

export const terms = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value);

/** The oldest listing first. */
export const market = new Collection<Listing>('market', 'listings');

/** Those that fit, to be looked at. */
export const findListings = (game: GameServer, fits: (listing: Listing) => boolean): readonly Listing[] =>
  game.look(() => market.all(game).filter(fits));

export const listingsOf = (player: Player) =>
  findListings(player.game, ({ sellerId }) => sellerId === player.id);

export const isOnSale = (game: GameServer, { isTakenOff, time }: Listing) =>
  !isTakenOff && terms.timeLeft(time, game.now()) > 0;

const categoryOf = ({ held }: Listing) => templateOf(held.id)?.marketInfo ?? '';

export function isIn(category: string, listing: Listing): boolean {
  const own = categoryOf(listing);
  // An item of category "3,2" is found under "3,2", under "3,0" for the whole group, and under
  // EVERYTHING.
  return [EVERYTHING, own, `${own.split(',')[0]},0`].includes(category);
}

export function addListing(game: GameServer, listing: Omit<Listing, 'id' | 'time'>) {
  market.add(game, { ...listing, id: String(market.newNumber(game)), time: game.now() });
}

export const describe = (game: GameServer, listing: Listing) => ({
  id: listing.id,
  itemid: listing.held.id,
  count: listing.held.count,
  singleprice: listing.price,
  state: isOnSale(game, listing) ? 0 : OFF_SALE,
  auctiontime: listing.time,
});
