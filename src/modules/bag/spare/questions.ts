// Questions to `Global.model.props` that no window asks yet.
import { type ItemInfo } from '#proto/item';
import { PickBy } from '../../../core/choosingEquipment';
import { RANDOM_SCROLL } from '../../../core/commonItems';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { readItems } from '../../../core/helpers/goods';
import { goodsInfo, itemInfo, RecordType } from '../../../core/helpers/itemInfo';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { qualityLooks } from '../../../ui/cells/quality';
import type { Pair } from '../costs';
import { bestOf, powerOf, rivalsOf, templateOf, wornAt } from '../heldPieces';
import { isEquipId } from '../Holdings';
import type { ResolveItemVo } from '../ResolveItemVo';

const { WING_EQUIP, SWORD_EQUIP, NVSHEN_EQUIP } = GameEnum;

/** Wing pieces up to this grade are materials. */
const WING_MATERIAL_PHASE = 10;
/** A note among the player's settings: the items of the quick slots. */
const GAME_SETTING_SHORTCUT_PROP = 10_001;

const ordinaryPieces = (id: string) =>
  Global.model.props.bagEquipDic.values.filter((piece) => piece.id === id);

// ---------------------------------------------------------------- items

export function getPropIcon({ id, type }: ItemInfo): string {
  const { itemVos, equipVos } = Global.model.props;
  const template = type === RecordType.ITEM ? itemVos[id] : equipVos[id];
  return template ? Global.iconPath + template.icon : '';
}

export function getSkillProps(ids: readonly string[]): ItemInfo[] {
  return Global.model.props.bagItems.filter(({ id }) => ids.includes(id));
}

export function getItemRealIdByIds(ids: readonly string[]): string[] {
  return getSkillProps(ids).map(({ realId }) => realId);
}

/** Whether any of them is held. */
export function checkHaveCondition(records?: readonly { readonly id: string }[] | null): boolean {
  return !!records?.some(({ id }) => Global.model.props.getPropCount(id) > 0);
}

/** Whether all of them are held; false for none. */
export function checkBagHaveCondition(pairs?: readonly Pair[] | null): boolean {
  const { props } = Global.model;
  return !!pairs?.length && pairs.every(([id, count]) => props.getPropCount(String(id)) >= Number(count));
}

/** One of each item; equipment as its template. */
export function formatItemCondition(ids: readonly string[]): (ItemInfo | EquipVo | undefined)[] {
  return ids.map((id) => (isEquipId(id) ? Global.model.props.getEquipVoById(id) : itemInfo(id)));
}

export function formatItems(pairs: readonly Pair[]): ItemInfo[] {
  return pairs.map(([id, count]) => goodsInfo(readItems(String(id), count)));
}

/** The frame of a quality (part 1), its effect (2), or both with "#" between them (0). */
export function getBgColorByQuality(quality: number, part = 0): string {
  const { frame, effect } = qualityLooks[quality] ?? qualityLooks[0];
  if (part === 0) return `${frame}#${effect}`;
  return part === 1 ? frame : effect;
}

// ---------------------------------------------------------------- equipment

export function isOnBody(record: ItemInfo): boolean {
  return Object.values(Global.model.props.allEquips).some((slots) => Object.values(slots).includes(record));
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

/** Items and pieces without a grade may always be taken apart; other pieces once as strong a one is worn. */
export function isresolve(id: string): boolean {
  const { props } = Global.model;
  const template = props.getEquipVoById(id);
  if (!id.includes('E') || template?.phase === 0) return true;
  if (!template || template.subType === NVSHEN_EQUIP || !props.getEquiporItemcount(id)) return false;
  return rivalsOf(template).some((worn) => worn && worn.fight >= template.fight);
}

/** How many of a thing can be taken apart now. What a feature still has use for is kept. */
export function resolvable({ consumparams: id }: ResolveItemVo): number {
  const { props } = Global.model;
  const piece = props.getEquipVoById(id);
  const isWanted = Object.values(contributions.ownPrompts ?? {}).some(
    ({ isFor, isSpent }) => piece && isFor(piece) && isSpent && !isSpent(id),
  );
  return !isWanted && isresolve(id) ? props.getEquiporItemcount(id) : 0;
}

// ---------------------------------------------------------------- the bag

/** Whether so many cells are free. If not, it offers to recycle. */
export function enoughCell(count: number, tip = true): boolean {
  const { props } = Global.model;
  const isEnough = props.emptyCellNum >= count;
  if (!isEnough && tip) props.checkAlertFull();
  return isEnough;
}

/** The items of the quick slots; "" for an empty one. */
export function getShortcutProps(): string[] {
  const stored = Global.model.gameSetting.getData(GAME_SETTING_SHORTCUT_PROP)?.split(';') ?? [];
  return [RANDOM_SCROLL, '', ''].map((item, index) => stored[index] ?? item);
}

export function setShortcutProps(index: number, value: string) {
  const items = getShortcutProps().with(index, value).join(';');
  Global.model.gameSetting.setData(GAME_SETTING_SHORTCUT_PROP, items, true, EventEnum.SKILL_PROPS_UPDATE);
}

declare module '../../../core/EventEnum' {
  interface EventData {
    /** The quick slots hold other items. */
    SKILL_PROPS_UPDATE: [];
  }
}
