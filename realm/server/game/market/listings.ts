import { EVERYTHING, MarketTerms, OFF_SALE } from '../../../../src/modules/market/terms';
import { userTables } from '../../../../src/modules/user/tables';
import type { GameServer } from '../../GameServer';
import { type Held, templateOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { rowsOf } from '../../tables';

export interface Listing {
  id: string;
  sellerId: string;
  /** It is in nobody's bag meanwhile. */
  held: Held;
  /** Of one. */
  price: number;
  time: number;
  isTakenOff?: boolean;
  /** A resident's: it comes to be only when it is bought. */
  isStock?: boolean;
}

export const terms = new MarketTerms((key) => rowsOf(userTables.gameSet)[key]?.value);

/** The oldest listing first. */
export const marketOf = (game: GameServer) =>
  game.keep('market', () => ({ listings: [] as Listing[], lastId: 0 }));

export const listingsOf = (player: Player) =>
  marketOf(player.game).listings.filter(({ sellerId }) => sellerId === player.id);

export const isOnSale = (game: GameServer, { isTakenOff, time }: Listing) =>
  !isTakenOff && game.now() - time < terms.saleTime;

const categoryOf = ({ held }: Listing) => templateOf(held.id)?.marketInfo ?? '';

export function isIn(category: string, listing: Listing): boolean {
  const own = categoryOf(listing);
  return [EVERYTHING, own, `${own.split(',')[0]},0`].includes(category);
}

export function addListing(game: GameServer, listing: Omit<Listing, 'id' | 'time'>) {
  const market = marketOf(game);
  market.listings.push({ ...listing, id: String(++market.lastId), time: game.now() });
}

export function removeListings(game: GameServer, goes: (listing: Listing) => boolean) {
  const market = marketOf(game);
  market.listings = market.listings.filter((listing) => !goes(listing));
}

export const describe = (game: GameServer, listing: Listing) => ({
  id: listing.id,
  itemid: listing.held.id,
  count: listing.held.count,
  singleprice: listing.price,
  state: isOnSale(game, listing) ? 0 : OFF_SALE,
  auctiontime: listing.time,
});
