// Which pieces may be recycled, and which of them the player's settings take. Reached as members of `Global.model.equipRecycle`.

import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { isRecyclable } from './terms';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;

/** A limit that stands for none. */
const ANY = 10;
/** All that he can do without. */
export const DISPENSABLE = { quality: ANY, rebirthLevel: ANY, withBetter: false, withUnbound: true };

export interface RecycleFilter {
  /** The best quality, and the highest rebirth level. */
  readonly quality: number;
  readonly rebirthLevel: number;
  /** Also pieces that he had better keep, and those that are not bound. */
  readonly withBetter: boolean;
  readonly withUnbound: boolean;
}

export function piecesIn(container: number): readonly ItemInfo[] {
  const { bagEquipDic, treasureStoreDic } = Global.model.props;
  return { [BACKPACK]: bagEquipDic, [LotteryStore]: treasureStoreDic }[container]?.values ?? [];
}

/**
 * Ordinary pieces of no great quality in the bag or the treasure hunt's store, and of those that he won't put on also better ones that
 * the table pays for: a server refuses a request whole for one piece that it doesn't take.
 */
export function canRecovery(container: number = BACKPACK): ItemInfo[] {
  const { equipRecycle, props } = Global.model;
  const { equipVos, toWear } = props;
  return piecesIn(container).filter((piece) => {
    const template = equipVos[piece.id];
    const isPaid = !!equipRecycle.recycleNew[`${template?.rct}_${template?.quality}`];
    return isRecyclable(template, isPaid && !toWear.has(piece));
  });
}

/** What `canRecovery` has, the highest rebirth level first, then the best quality. */
export function sortedRecovery(container: number = BACKPACK): ItemInfo[] {
  const { equipVos } = Global.model.props;
  const rank = ({ id }: ItemInfo) => equipVos[id].rct * 10 + equipVos[id].quality;
  return canRecovery(container).sort((a, b) => rank(b) - rank(a));
}

/** Those of the candidates that a filter takes: what the player will wear, or needs as material, only if he says so. */
export function filterRecovery(candidates: readonly ItemInfo[], filter: RecycleFilter): ItemInfo[] {
  const { props } = Global.model;
  const isSpare = filter.withBetter ? () => true : props.dispensable();
  const allows = (limit: number, value: number) => limit === ANY || value <= limit;
  return candidates.filter((piece) => {
    const { quality, rct } = props.equipVos[piece.id];
    if (!allows(filter.quality, quality) || !allows(filter.rebirthLevel, rct)) return false;
    return (filter.withUnbound || piece.bind) && isSpare(piece);
  });
}

/** What pieces that he had better keep are kept for: "升星用的4件、更好的3件". */
export function usesOf(kept: readonly ItemInfo[]): string {
  let left = kept;
  const uses = (contributions.neededPieces ?? []).map(({ use, pieces }) => {
    const needed = new Set(pieces());
    const before = left.length;
    left = left.filter((piece) => !needed.has(piece));
    return { use: `${use}用`, count: before - left.length };
  });
  return [...uses, { use: '更好', count: left.length }]
    .filter(({ count }) => count)
    .map(({ use, count }) => `${use}的${count}件`)
    .join('、');
}
