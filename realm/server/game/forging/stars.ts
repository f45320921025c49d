/*
 * Raises the stars of equipment slots and reports what those stars give. A place, meaning a
 * rebirth level and a slot, picks a table row; that row yields the price, and the price says how
 * many pieces of which quality are used up besides the other costs. The raising path and the
 * readiness check share the same price and the same search of the bag, but they treat the pieces
 * the player should keep differently. Levels are read and written through the slot helpers, with
 * normal and super stars stored as two separate arts.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { readEntries } from '../../../../src/core/helpers/goods';
import type { EquipVo } from '../../../../src/core/tables/EquipVo';
import { forgingTabBase, type TbForigingUpstarVo } from '../../../../src/modules/forging/tables';
import {
  forgedSlots,
  forgingSystems,
  nextStar,
  starBase,
  starOwn,
  type StarPrice,
  starPrice,
  StarType,
  takesStars,
} from '../../../../src/modules/forging/terms';
import { refuse } from '../../amounts';
import { toWear } from '../../items/gear';
import { equipTemplate, inventoryOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { isOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import {
  levelAt,
  mayForge,
  pieceAt,
  type Place,
  raise,
  rebirthLevels,
  TIP_AT_TOP,
  wornPlaces,
} from './slots';

const { BACKPACK } = ItemContainerTypeEnum;
const TIP_QUALITY = 16_103;
const TIP_NO_MATERIAL = 16_104;

/**
 * Any type other than SUPER counts as the normal star.
 */
const artOf = (type: number) => (type === StarType.SUPER ? 'superStar' : 'star');

/**
 * For rebirth level 2, slot 5 and star 3 the key is "2_5_3". A star beyond the table gives
 * undefined, which nextPrice passes on as having no price.
 */
const rowAt = ({ zhuanshengLv, pos }: Place, star: number): TbForigingUpstarVo | undefined =>
  rowsOf(forgingTabBase.forgingUpstar)[`${zhuanshengLv}_${pos}_${star}`];

/** Nothing at the top, and for a super star that would pass the normal one. */
function nextPrice(player: Player, place: Place, type: number): StarPrice | undefined {
  const next = nextStar(type, levelAt(player, 'star', place), levelAt(player, 'superStar', place));
  const row = next && rowAt(place, next);
  return row ? starPrice(row, type) : undefined;
}

/** The bag's pieces of that rebirth level, suit and quality. */
function fitting(player: Player, { zhuanshengLv, pos }: Place, quality: number) {
  // Pieces are compared by suit type rather than by slot, and just the first slot of a piece
  // decides its suit. The position is kept for taking the piece out, the realId for matching it
  // with the ones the player named.
  const suitType = EquipPosEnum.getEquipSuitType(pos);
  return inventoryOf(player)
    .cells(BACKPACK)
    .flatMap(([position, { id, realId }]) => {
      const piece = equipTemplate(id);
      const fits =
        piece?.rct === zhuanshengLv &&
        piece.quality === quality &&
        EquipPosEnum.getEquipSuitType(piece.poss[0]) === suitType;
      return fits ? { position, realId } : [];
    });
}

/** Whether the stars of its slot use up such pieces. */
export function isStarMaterial({ rct, poss: [pos], quality }: EquipVo): boolean {
  // Judged by the normal price of star 1 alone; the prices of later stars and of super stars play
  // no part.
  const row = rowAt({ zhuanshengLv: rct, pos }, 1);
  return !!row && starPrice(row, StarType.NORMAL).quality === quality;
}

/**
 * Stricter than the raise itself: pieces that toWear lists do not count here, though a player may
 * still name them. With a price of 3 pieces, 4 that fit and 2 of them kept, 2 remain and the
 * answer is false.
 */
function canRaise(player: Player, place: Place, type: number): boolean {
  const price = nextPrice(player, place, type);
  if (!price || !canPay(player, readEntries(price.kinds, price.params))) return false;
  const pieces = fitting(player, place, price.quality);
  if (pieces.length < price.count) return false;
  const kept = toWear(player);
  return pieces.filter(({ realId }) => !kept.has(realId)).length >= price.count;
}

export const stars = {
  /** `named` are the `realId`s of the pieces that it uses up. Answers the new star. */
  raise(player: Player, place: Place, type: number, named: readonly string[]): number | false {
    if (!mayForge(player, forgingSystems.star, place)) return false;
    if (!takesStars(pieceAt(player, place))) return refuse(player, TIP_QUALITY);
    const price = nextPrice(player, place, type);
    if (!price) return refuse(player, TIP_AT_TOP);
    // A piece that is named twice is found once.
    const pieces = fitting(player, place, price.quality).filter(({ realId }) => named.includes(realId));
    // Both counts are needed. For a price of 3, naming a, a, b finds 2 pieces and is refused;
    // naming three good ones and an unknown one finds 3, but 4 were named.
    if (named.length !== price.count || pieces.length !== price.count) return refuse(player, TIP_NO_MATERIAL);
    const inventory = inventoryOf(player);
    // Pieces and other costs are paid in one transaction. The first piece that cannot be taken
    // ends the loop, and the trade is then not tried.
    const isPaid = inventory.transaction(
      () =>
        pieces.every(({ position }) => inventory.take(BACKPACK, position, 1)) &&
        trade(player, readEntries(price.kinds, price.params)),
    );
    // This calls the imported raise from the slots, not the method around it, and it runs just
    // when everything has been paid.
    return isPaid && raise(player, artOf(type), place);
  },

  isReady: (player: Player) =>
    isOpen(player, forgingSystems.star) &&
    wornPlaces(player).some(
      (place) =>
        takesStars(pieceAt(player, place)) &&
        Object.values(StarType).some((type) => canRaise(player, place, type)),
    ),

  attributes: (player: Player) =>
    wornPlaces(player).flatMap((place) => {
      const [star, superStar] = [levelAt(player, 'star', place), levelAt(player, 'superStar', place)];
      // One entry for each star reached, marked while its number is within the super stars. With
      // star 3 and superStar 1, rows 1 to 3 are read and the first alone is marked.
      const own = Array.from({ length: star }, (_, i) => starOwn(rowAt(place, i + 1), i < superStar));
      return star ? [...starBase(rowAt(place, star), rowAt(place, superStar)), ...own.flat()] : [];
    }),

  records: (player: Player) =>
    rebirthLevels(player).map((zhuanshengLv) => ({
      zhuanshengLv,
      posStarMap: forgedSlots.map((pos) => ({
        pos,
        star: levelAt(player, 'star', { zhuanshengLv, pos }),
        holyStar: levelAt(player, 'superStar', { zhuanshengLv, pos }),
      })),
    })),
};
