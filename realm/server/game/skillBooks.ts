import {
  CS505_SecretInfoSchema,
  CS506_SecretTuJianInfoSchema,
  CS507_SecretReplaceSchema,
  CS508_SecretPutOnSchema,
  SC505_SecretInfoSchema,
  SC506_SecretTuJianInfoSchema,
} from '#proto/secret';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { skillTables, type TbSecretItem } from '../../../src/modules/skill/tables';
import { placeForBook } from '../../../src/modules/skill/terms';
import { refuse, tell } from '../amounts';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Use } from '../items/uses';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_NO_PLACE = 13006;
const TIP_SAME_KIND = 13007;
const TIP_WORN = 13008;

/** The books that he wears, by place, and all that he has ever worn. */
const booksOf = (player: Player) =>
  player.keep('skillBooks', () => ({
    worn: {} as Record<number, string | undefined>,
    collected: [] as string[],
  }));

const bookOf = (id = ''): TbSecretItem | undefined => rowsOf(skillTables.tbSecretItemData)[id];
const allBooks = () => Object.values(rowsOf(skillTables.tbSecretItemData));
const places = () => Object.values(rowsOf(skillTables.tbSecretPosData));

function showWorn(player: Player) {
  const { worn } = booksOf(player);
  player.send(SC505_SecretInfoSchema, { posInfo: places().map(({ id }) => ({ key: id, value: worn[id] })) });
}

function showCollected(player: Player) {
  player.send(SC506_SecretTuJianInfoSchema, { itemId: booksOf(player).collected });
}

const openPlaces = (player: Player) => {
  const { worn } = booksOf(player);
  return places()
    .filter((place) => worn[place.id] || meets(player, place.needGod, place.addExp, false))
    .map((place) => ({ id: place.id, book: bookOf(worn[place.id]) }));
};

/**
 * Wears a book that has left the bag, also in place of the one named. The book that was there goes back. Answers the tip
 * that says why not, else 0.
 */
function wear(player: Player, id: string, insteadOf?: string): number {
  const book = bookOf(id);
  const { worn, collected } = booksOf(player);
  const open = openPlaces(player);
  const given = insteadOf ? open.find((one) => worn[one.id] === insteadOf) : undefined;
  const { place, isNeedless } = book ? placeForBook(book, open, given) : {};
  if (!place) return TIP_NO_PLACE;
  if (isNeedless) return TIP_SAME_KIND;
  if (place.book && !inventoryOf(player).add({ id: place.book.id })) return TIP_BAG_FULL;
  worn[place.id] = id;
  if (!collected.includes(id)) collected.push(id);
  showWorn(player);
  showCollected(player);
  tell(player, TIP_WORN);
  return 0;
}

function wearFromBag(player: Player, id: string, insteadOf?: string) {
  if (!bookOf(id)) return;
  inventoryOf(player).transaction(() => {
    if (!trade(player, [items(id)])) return false;
    const tip = wear(player, id, insteadOf);
    return !tip || refuse(player, tip);
  });
}

/** One, until he wears one as good of its kind, or has a better one. */
export function stillTakes(player: Player, itemId: string): number | undefined {
  const book = bookOf(itemId);
  if (!book) return undefined;
  const isAsGood = (id?: string) => {
    const one = bookOf(id);
    return one?.type === book.type && one.grade >= book.grade;
  };
  const isWorn = Object.values(booksOf(player).worn).some(isAsGood);
  return Number(!isWorn && !inventoryOf(player).holds((id) => id !== itemId && isAsGood(id)));
}

export const uses: Record<string, Use> = {
  M_WearSecret: (player, _parameter, _count, { itemId }) => wear(player, itemId),
};

/** Of the bag's books, one has a free place, or is better than the worn one of its kind. */
export function redDots(player: Player) {
  const held = allBooks().filter(({ id }) => inventoryOf(player).count(id) > 0);
  const open = held.length ? openPlaces(player) : [];
  const isWanted = (book: TbSecretItem) => {
    const { place, isNeedless } = placeForBook(book, open);
    return !!place && !isNeedless;
  };
  return { RoleSkill_2: held.some(isWanted) };
}

export const attributes = (player: Player) =>
  Object.values(booksOf(player).worn).flatMap((id) => bookOf(id)?.propertys ?? []);

export const messages = [
  on(CS505_SecretInfoSchema, showWorn),
  on(CS506_SecretTuJianInfoSchema, showCollected),
  // The book that is worn, then the one of the bag.
  on(CS507_SecretReplaceSchema, (player, { itemId: [old, id] }) => wearFromBag(player, id, old)),
  on(CS508_SecretPutOnSchema, (player, { itemId }) => wearFromBag(player, itemId)),
];
