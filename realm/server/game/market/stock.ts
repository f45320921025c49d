// What the residents have on sale, so that the market is never empty.
import {
  BRONZE_BOX,
  GREAT_MANA,
  GREAT_POTION,
  HERB,
  IRON,
  LUCK_STONE,
  MAGIC_CHEST,
  SKILL_PAGE,
  STAR_STONE,
  STONE,
} from '../../../content/items';
import { equipId, tierAt } from '../../../content/tables/rows/equipment';
import type { GameServer } from '../../GameServer';
import { equipTemplate } from '../../items/Inventory';
import { serverDay } from '../../rules/calendar';
import { chance } from '../../rules/draws';
import { residentsOf } from '../../rules/residents';
import { leadersLevel } from '../../rules/settleResidents';
import { addListing, findListings, market } from './listings';

type Ware = readonly [id: string, count: number, price: number];

/** No cheaper than the mall, at the rate at which gold becomes money. */
const goods: Ware[] = [
  [GREAT_POTION, 10, 800],
  [GREAT_MANA, 10, 800],
  [STONE, 5, 2500],
  [IRON, 10, 1000],
  [LUCK_STONE, 2, 12_500],
  [STAR_STONE, 1, 30_000],
  [HERB, 20, 60],
  [BRONZE_BOX, 2, 6000],
  [SKILL_PAGE, 3, 7500],
  [MAGIC_CHEST, 1, 5000],
];

/** Job and slot. */
const pieces = [
  [1, 1],
  [2, 1],
  [3, 1],
  [1, 3],
  [2, 3],
  [3, 3],
  [0, 2],
  [0, 4],
  [0, 8],
  [0, 10],
] as const;

/** A day's price lies up to this share above the least. */
export const SPREAD = 0.3;

export function restock(game: GameServer) {
  const sellers = residentsOf(game);
  const sellerOf = (index: number) => sellers[index % sellers.length];
  // For who is halfway to the first of them, whatever his job.
  const tier = tierAt(leadersLevel(serverDay(game)) / 2);
  const gear = pieces.map(([job, slot]): Ware => {
    const id = equipId(job, slot, tier);
    return [id, 1, equipTemplate(id)?.auctionDefaultPrice ?? 1];
  });
  for (const { id } of findListings(game, ({ isStock }) => !!isStock)) market.remove(game, id);
  [...goods, ...gear].forEach(([id, count, least], index) =>
    addListing(game, {
      sellerId: sellerOf(index).id,
      held: { realId: '', id, count, bind: false },
      price: Math.ceil((least * (1 + chance(game) * SPREAD)) / 10) * 10,
      isStock: true,
    }),
  );
}
