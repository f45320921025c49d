// Finding pieces in the bag, and holding them against what is worn. Reached as members of `Global.model.props`.
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../core/contributions';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { fitsSlot } from '../../core/helpers/wearing';
import { bestOf, powerOf, rivalsOf, templateOf } from './heldPieces';
import { asUsedUp } from './Holdings';
import { isOutdone } from './terms';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;
const { NOMAL_EQUIP, SHENGXIAO_EQUIP, SHEJI_EQUIP, TEJIE_EQUIP, ZHUXIAN_EQUIP } = GameEnum;
const { DRAGON_EQUIP, WING_EQUIP, SWORD_EQUIP, BAIHU_EQUIP } = GameEnum;

const listedKinds = [
  NOMAL_EQUIP,
  SHENGXIAO_EQUIP,
  SHEJI_EQUIP,
  TEJIE_EQUIP,
  ZHUXIAN_EQUIP,
  DRAGON_EQUIP,
  WING_EQUIP,
  SWORD_EQUIP,
  BAIHU_EQUIP,
];

// ---------------------------------------------------------------- lookups

/** All equipment of the bag but titles, kind by kind. */
export function getEquips(): ItemInfo[] {
  return listedKinds.flatMap((kind) => Global.model.props.getEquipsByPos(kind));
}

/**
 * An ordinary piece for a slot whose grade lies in the range: the first one, or the strongest. What he would wear himself,
 * be it at a higher level, stays his, until he has declined it.
 */
export function getEquipItemByPos(
  slot: number,
  phases: readonly number[],
  isBest = false,
  isWanted?: (piece: ItemInfo) => boolean,
): ItemInfo | undefined {
  const fitting = Global.model.props.bagEquipDic.values.filter((piece) => {
    const template = templateOf(piece);
    if (!template || !fitsSlot(template, slot, phases)) return false;
    return !isWanted || isWanted(piece);
  });
  if (!fitting.length) return undefined;
  const { autoUse, props } = Global.model;
  const { toWear } = props;
  const free = fitting.filter((piece) => !toWear.has(piece) || autoUse.isDeclined(piece)).sort(asUsedUp);
  return isBest ? bestOf(free, powerOf) : free[0];
}

/**
 * Tells of each piece whether he can do without it: he won't want to wear it, and the next step of no feature uses it up. What
 * one place melts down, no other keeps; but whoever advises him to part with one minds `asShown`, too, what he can't pay yet.
 */
export function dispensable(asShown = false): (piece: ItemInfo) => boolean {
  const needed = new Set(contributions.neededPieces?.flatMap(({ pieces }) => pieces(asShown)));
  const { toWear } = Global.model.props;
  return (piece) => !needed.has(piece) && !toWear.has(piece);
}

/** What is left out asks for any. */
export interface LowerEquipFilter {
  container?: number;
  rebirthLevel?: number;
  slot?: number;
  /** Any slot of the same kind of suit will do (the default). */
  sameSuit?: boolean;
  quality?: number;
  most?: number;
}

/** Pieces that may be used up as material, in that order: none that he will put on. */
export function getLowerEquip(filter: LowerEquipFilter = {}): ItemInfo[] {
  const {
    container = BACKPACK,
    rebirthLevel = -1,
    slot = 0,
    sameSuit = true,
    quality = -1,
    most = 9999,
  } = filter;
  const stored = container === LotteryStore ? Global.model.props.treasureStoreDic.values : [];
  const { toWear } = Global.model.props;
  const groupOf = (one: number) => (sameSuit ? EquipPosEnum.getEquipSuitType(one) : one);
  const fits = (piece: ItemInfo) => {
    const template = templateOf(piece);
    if (!template || (rebirthLevel >= 0 && template.rct !== rebirthLevel)) return false;
    if (quality >= 0 && template.quality !== quality) return false;
    if (slot > 0 && groupOf(slot) !== groupOf(template.poss[0])) return false;
    return !toWear.has(piece);
  };
  return (container === BACKPACK ? getEquips() : stored).filter(fits).sort(asUsedUp).slice(0, most);
}

// ---------------------------------------------------------------- comparing

/** True when making that zodiac or zhuxian piece would gain nothing: as high a one is worn, or lies in the bag. */
export function synthesisIsBetter(id: string): boolean {
  const { props } = Global.model;
  const template = props.getEquipVoById(id);
  if (!template) return false;
  const spares = props.getEquipsByPos(template.subType).map(templateOf);
  return isOutdone(template, [...rivalsOf(template), ...spares]);
}
