// Finding pieces in the bag, and holding them against what is worn. Reached as members of `Global.model.props`.
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { PickBy } from '../../core/choosingEquipment';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { RecordType } from '../../core/helpers/itemInfo';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { RecycleVo } from './RecycleVo';

const { BACKPACK, LotteryStore, HeroEquip1 } = ItemContainerTypeEnum;
const { NOMAL_EQUIP, SHENGXIAO_EQUIP, SHEJI_EQUIP, TEJIE_EQUIP, ZHUXIAN_EQUIP } = GameEnum;
const { DRAGON_EQUIP, WING_EQUIP, SWORD_EQUIP, BAIHU_EQUIP, NVSHEN_EQUIP } = GameEnum;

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

/** Wing pieces up to this grade are materials. */
const WING_MATERIAL_PHASE = 10;

const templateOf = (piece?: ItemInfo): EquipVo | undefined => piece && Global.model.props.equipVos[piece.id];
const powerOf = (piece: ItemInfo) => templateOf(piece)?.starFight(piece.star) ?? 0;
const ordinaryPieces = (id: string) =>
  Global.model.props.bagEquipDic.values.filter((piece) => piece.id === id);
const wornAt = (slot: number, container: number = HeroEquip1) =>
  Global.model.props.getEquipByTypePos(container, slot);

/** What is worn at each slot of a template, at its rebirth level. */
function rivalsOf(template: EquipVo): (EquipVo | undefined)[] {
  const container = Global.model.props.getEquipContainerType(template);
  return template.poss.map((slot) => templateOf(wornAt(slot, container)));
}

/** The first of those that rate highest, and above 0. */
function bestOf(pieces: readonly ItemInfo[], rate: (piece: ItemInfo) => number): ItemInfo | undefined {
  let best: ItemInfo | undefined;
  for (const piece of pieces) if (rate(piece) > (best ? rate(best) : 0)) best = piece;
  return best;
}

// ---------------------------------------------------------------- lookups

/** All equipment of the bag but titles, kind by kind. */
export function getEquips(): ItemInfo[] {
  return listedKinds.flatMap((kind) => Global.model.props.getEquipsByPos(kind));
}

/** An ordinary piece for a slot whose grade lies in the range: the first one, or the strongest. */
export function getEquipItemByPos(
  slot: number,
  [low, high]: readonly number[],
  isBest = false,
): ItemInfo | undefined {
  const fitting = Global.model.props.bagEquipDic.values.filter((piece) => {
    const template = templateOf(piece);
    return template?.poss.includes(slot) && template.phase >= low && template.phase <= high;
  });
  return isBest ? bestOf(fitting, powerOf) : fitting[0];
}

export function getEquipCountByStar(id: string, star = 0): number {
  return ordinaryPieces(id).reduce((sum, piece) => (piece.star === star ? sum + piece.count : sum), 0);
}

/** The stars with which a template is held, by "id_star"; nothing when it is not held. */
export function equipArrToStar(id: string): Record<string, [id: string, star: string]> | undefined {
  const pieces = ordinaryPieces(id);
  if (!pieces.length) return undefined;
  return Object.fromEntries(pieces.map(({ star }) => [`${id}_${star}`, [id, String(star)]]));
}

/** The highest piece for a slot of the wings that their level allows, and that is no lower than the worn one. */
export function getWingEquip(slot: number, wingLevel = 0): ItemInfo | undefined {
  const least = Math.max(templateOf(wornAt(slot))?.phase ?? 0, WING_MATERIAL_PHASE + 1);
  return bestOf(Global.model.props.getEquipsByPos(WING_EQUIP), (piece) => {
    const template = templateOf(piece);
    return template?.poss.includes(slot) && template.phase >= least && template.lv <= wingLevel
      ? template.phase
      : 0;
  });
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

/** Pieces that may be used up as material: none of them beats what is worn. */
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
  const groupOf = (one: number) => (sameSuit ? EquipPosEnum.getEquipSuitType(one) : one);
  const fits = (piece: ItemInfo) => {
    const template = templateOf(piece);
    if (!template || (rebirthLevel >= 0 && template.rct !== rebirthLevel)) return false;
    if (quality >= 0 && template.quality !== quality) return false;
    if (slot > 0 && groupOf(slot) !== groupOf(template.poss[0])) return false;
    return !compareWithWear(piece, container);
  };
  return (container === BACKPACK ? getEquips() : stored).filter(fits).slice(0, most);
}

// ---------------------------------------------------------------- comparing

/** A lighter `isBetter`: it looks at the first slot only, and not at the player's rebirth level. */
export function compareWithWear(item: ItemInfo, source = -1): boolean {
  const { props, user } = Global.model;
  const template = templateOf(item);
  if (item.type === RecordType.ITEM || !template || template.autoUseTip <= 0 || template.lv > user.lv)
    return false;
  if ((template.jobs && template.jobs !== user.data.vocation) || props.checkIsNormalEquipCont(source))
    return false;
  const worn = wornAt(template.poss[0], props.getEquipContainerType(template));
  return !worn || powerOf(worn) < powerOf(item);
}

/** Whether the bag has a higher sword for that slot. */
export function isSwordBetter(slot: number): boolean {
  const spare = templateOf(Global.model.props.getEquipByPos(slot, SWORD_EQUIP, PickBy.QUALITY));
  const worn = templateOf(wornAt(slot));
  return !!spare && (!worn || spare.phase > worn.phase);
}

export function isShengxiaoBetter(item: ItemInfo): boolean {
  const template = templateOf(item);
  if (item.type !== RecordType.ZODIAC || !template) return false;
  return template.poss.some((slot) => (templateOf(wornAt(slot))?.quality ?? -1) < template.quality);
}

/** Whether one of the template's slots is empty, or holds a lower grade. */
export function EquipContrast(template: EquipVo): boolean {
  return rivalsOf(template).some((worn) => !worn || worn.phase < template.phase);
}

/** True when what is worn is at least as strong as one of the bag's pieces of that template. */
export function isBetterByStar(id: string): boolean {
  return ordinaryPieces(id).some((piece) =>
    templateOf(piece)?.poss.some((slot) => {
      const worn = wornAt(slot);
      return worn && powerOf(worn) >= powerOf(piece);
    }),
  );
}

/** True when making that zodiac or zhuxian piece would gain nothing: as high a one is worn, or lies in the bag. */
export function synthesisIsBetter(id: string): boolean {
  const { props } = Global.model;
  const template = props.getEquipVoById(id);
  if (template?.subType !== SHENGXIAO_EQUIP && template?.subType !== ZHUXIAN_EQUIP) return false;
  const spares = props
    .getEquipsByPos(template.subType)
    .map(templateOf)
    .filter((spare) => spare?.poss.some((slot) => template.poss.includes(slot)));
  return [...rivalsOf(template), ...spares].some((held) => held && held.phase >= template.phase);
}

/** Items and pieces without a grade may always be taken apart; other pieces once as strong a one is worn. */
export function isresolve(id: string): boolean {
  const { props } = Global.model;
  const template = props.getEquipVoById(id);
  if (!id.includes('E') || template?.phase === 0) return true;
  if (!template || template.subType === NVSHEN_EQUIP || !props.getEquiporItemcount(id)) return false;
  return rivalsOf(template).some((worn) => worn && worn.fight >= template.fight);
}

/** What a tooltip tells of a piece's worth. */
export function getRecycleVo({ phase, poss }: EquipVo): RecycleVo | undefined {
  return Object.values(Global.model.props.recycle).find(
    ({ lv, pos }) => lv === phase && pos.includes(String(poss[0])),
  );
}
