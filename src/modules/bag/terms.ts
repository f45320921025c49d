// What client and realm agree on.
import { GameEnum } from '../../core/GameEnum';
import { fitsSlot, type GradedPiece } from '../../core/helpers/wearing';

/** The VIP level that opens the rest of the warehouse. */
export const WAREHOUSE_VIP = 6;

/** The privilege to open the warehouse from anywhere, and who keeps it in the town. */
export const REMOTE_WAREHOUSE = 9;
export const WAREHOUSE_KEEPER = 1014;

interface WornPiece extends GradedPiece {
  /** Each rebirth level wears its own: a piece of another one takes no place from it. */
  readonly rct: number;
}

/** Whether making a zodiac or zhuxian piece would gain nothing: as high a one is held already. */
export function isOutdone(
  product: WornPiece & { readonly subType: string },
  held: readonly (WornPiece | undefined)[],
): boolean {
  const kinds: readonly string[] = [GameEnum.SHENGXIAO_EQUIP, GameEnum.ZHUXIAN_EQUIP];
  const rivals = held.filter((one) => one?.rct === product.rct);
  return (
    kinds.includes(product.subType) &&
    rivals.some((one) => one && product.poss.some((slot) => fitsSlot(one, slot, [product.phase, Infinity])))
  );
}

/** The most of it that are made at once: one, where that outdoes the next. */
export const mostMade = (product: Parameters<typeof isOutdone>[0] | undefined) =>
  product && isOutdone(product, [product]) ? 1 : Infinity;

/** How many of a stack one use takes, of as many as are wanted: most items are used one by one. */
export const usedAtOnce = ({ batch }: { readonly batch: number }, held: number, wanted = held) =>
  batch > 0 ? Math.max(1, Math.min(held, wanted)) : 1;

/** What healing potions do. Nobody drinks them in a fight with another player. */
export const HEALING = 'M_Hp';

/** What a potion gives back: so much, or of a strong player the share in percent that stands behind it. */
export function restoredBy(parameter: string, most: number): number {
  const [least, percent = 0] = parameter.split(',').map(Number);
  return Math.max(least, Math.round((most * percent) / 100));
}

/** The pause after a use, in milliseconds. Items that do the same share it, by this key. */
export const restAfter = ({ useMagicProId, cdTime }: { useMagicProId: string; cdTime: string }) => ({
  key: `use ${useMagicProId}`,
  ms: Number(cdTime) || 0,
});
