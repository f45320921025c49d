// Which pieces may be recycled, and which of them the player's settings take. Reached as members of `Global.model.props`.

import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import { GameEnum } from '../../core/GameEnum';
import { UIEnum } from '../../ui/UIEnum';
import { isRecyclable, type RecycleVo, type RecycleVoNew } from './RecycleVo';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;

/** A limit that stands for none. */
const ANY = 10;

export interface RecycleFilter {
  /** The best quality, and the highest rebirth level. */
  readonly quality: number;
  readonly rebirthLevel: number;
  /** Also pieces that beat the worn ones, and those that are not bound. */
  readonly withBetter: boolean;
  readonly withUnbound: boolean;
}

function piecesIn(container: number): readonly ItemInfo[] {
  const { bagEquipDic, treasureStoreDic } = Global.model.props;
  return { [BACKPACK]: bagEquipDic, [LotteryStore]: treasureStoreDic }[container]?.values ?? [];
}

/** Ordinary pieces of no great quality, in the bag or the treasure hunt's store. */
export function canRecovery(container: number = BACKPACK): ItemInfo[] {
  return piecesIn(container).filter(({ id }) => isRecyclable(Global.model.props.equipVos[id]));
}

/** Ordinary pieces of any quality. */
export function canRecoveryForce(
  container: number = BACKPACK,
  withBetter = false,
  withUnbound = false,
): ItemInfo[] {
  const { props } = Global.model;
  return piecesIn(container).filter((piece) => {
    if (props.equipVos[piece.id]?.subType !== GameEnum.NOMAL_EQUIP) return false;
    const isBound = piece.bind && !props.ignoreBind.includes(piece.id);
    return (withUnbound || isBound) && (withBetter || !props.isBetter(piece));
  });
}

/** What `canRecovery` has, the highest rebirth level first, then the best quality. */
export function sortedRecovery(container: number = BACKPACK): ItemInfo[] {
  const { equipVos } = Global.model.props;
  const rank = ({ id }: ItemInfo) => equipVos[id].rct * 10 + equipVos[id].quality;
  return canRecovery(container).sort((a, b) => rank(b) - rank(a));
}

/** Those of the candidates that a filter takes. */
export function filterRecovery(candidates: readonly ItemInfo[], filter: RecycleFilter): ItemInfo[] {
  const { props } = Global.model;
  const allows = (limit: number, value: number) => limit === ANY || value <= limit;
  return candidates.filter((piece) => {
    const { quality, rct } = props.equipVos[piece.id];
    if (!allows(filter.quality, quality) || !allows(filter.rebirthLevel, rct)) return false;
    return (filter.withUnbound || piece.bind) && (filter.withBetter || !props.isBetter(piece));
  });
}

/** Selects anew what is to be recycled, and answers how many pieces that is. */
export function showinfo(
  quality: number,
  rebirthLevel: number,
  withBetter: boolean,
  withUnbound: boolean,
): number {
  const filter = { quality, rebirthLevel, withBetter, withUnbound };
  return Global.model.equipRecycle.preselect(filterRecovery(sortedRecovery(UIEnum.itemType), filter));
}

export function rewardtable(quality: number, rebirthLevel: number): RecycleVoNew | undefined {
  return Global.model.props.recycleNew[`${rebirthLevel}_${quality}`];
}

/** What a tooltip tells of a piece's worth. */
export function getRecycleVo({ phase, poss }: EquipVo): RecycleVo | undefined {
  return Object.values(Global.model.props.recycle).find(
    ({ lv, pos }) => lv === phase && pos.includes(String(poss[0])),
  );
}
