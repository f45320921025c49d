import { ItemChangeSource, type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { IfBetter } from '../../core/choosingEquipment';
import { contributions } from '../../core/contributions';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo, RecordType } from '../../core/helpers/itemInfo';
import { sumByKey } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { PromptKind } from '../../core/quickUse';
import { single } from '../../core/single';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { ItemVo } from '../../core/tables/ItemVo';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import * as costs from './costs';
import { EquipChoice } from './EquipChoice';
import * as lookups from './equipLookups';
import * as actions from './itemActions';
import * as display from './itemDisplay';
import * as levelItems from './levelItems';
import { countsAs, suitsOf } from './Outfit';
import * as suits from './suits';
import { restAfter, usedAtOnce } from './terms';
import { useProps } from './useProps';

const { NULL, BACKPACK } = ItemContainerTypeEnum;

const TIP_ITEM_GAINED = 4;
const TIP_EQUIPMENT_GAINED = 5;
const TIP_EQUIPMENT_CHANGED = 734;

/** Which list of a bag change records come from: things that came or went, or those that changed. */
export const NEW = 0;
export const CHANGED = 1;
type ListKind = typeof NEW | typeof CHANGED;

/** Of changes that bring nothing: one stack may grow by what another has lost, also in the warehouse. */
const MOVES: readonly ItemChangeSource[] = [
  ItemChangeSource.ITEMSPLIT,
  ItemChangeSource.ITEMMOVE,
  ItemChangeSource.ITEMCLEARUP,
];

const rules = {
  ...costs,
  ...display,
  ...lookups,
  ...suits,
  ...levelItems,
  ...actions,
  countsAs,
  suitsOf,
  useProps,
  usedAtOnce,
  restAfter,
  formatItem: itemInfo,
};
/** Callers find them as members of `Global.model.props`. */
const Ruled = class extends EquipChoice {} as new () => EquipChoice & typeof rules;
Object.assign(Ruled.prototype, rules);

/**
 * Everything the player holds, as the server tells it, reached as `Global.model.props`. Its base classes, one file
 * each, hold the records (`Holdings`), count the room (`BagSpace`) and compare equipment (`EquipChoice`); here the
 * server's changes are applied, and the player hears what they bring. All other rules stand in plain files, whose
 * functions are its members.
 */
export class PropsModel extends Ruled {
  static get Instance(): PropsModel {
    return single(PropsModel);
  }

  /** Stacks that were offered for use already, by `realId`. */
  readonly curItemRealIDS = new Set<string>();
  /** How many level fragments `ExpFragment` saw last. */
  _count = 0;
  /** The stack that an item's own window was opened for, and how many of it are to be used. */
  curLinkUsePropID?: string;
  userAllCount?: number;
  /** What a jump leaves for the bag's page: the name of the button to begin with. */
  _paramtype = '';

  /** The pieces that left their slots in the change that is being applied, by slot. */
  private _curDelEquip: Record<number, ItemInfo> = {};

  // ---------------------------------------------------------------- changes

  /** Frees the places of what went, or of what moved. */
  delFromBag(records: readonly ItemInfo[], kind: ListKind, source = ItemChangeSource.NONE) {
    const touched = new Set<number>();
    if (kind === NEW && !MOVES.includes(source)) noteLosses(records);
    for (const record of records) {
      let { itemContainerType: container, position } = record;
      if (kind === CHANGED) {
        const { oldItemContainerType, oldPosition } = record;
        const old = oldItemContainerType === NULL ? container : oldItemContainerType;
        if (old === container && oldPosition === position) continue;
        [container, position] = [old, oldPosition];
      }
      if (container === BACKPACK) this.updateBagItemHongdian(record.realId);
      const worn = this.take(container, position, record);
      if (worn) this._curDelEquip[position] = worn;
      if (this.allEquips[container]) touched.add(container);
    }
    this.tellWorn(touched);
  }

  /** Files what came, or what moved or changed, and tells the player of a gain. */
  addToBag(records: readonly ItemInfo[], kind: ListKind, source = ItemChangeSource.NONE) {
    const touched = new Set<number>();
    const isGain = !MOVES.includes(source);
    for (const record of records) {
      const { itemContainerType: container } = record;
      const old = this.put(record);
      if (container === BACKPACK) {
        if (record.type === RecordType.ITEM) this.gainItem(record, old, kind, isGain);
        else this.gainEquipment(record, kind, isGain);
      } else if (this.allEquips[container]) {
        const replaced = this._curDelEquip[record.position]?.id ?? '';
        MessageManager.event(EventEnum.PIECE_WORN, record, replaced);
        touched.add(container);
      }
    }
    this.tellWorn(touched, true);
    this._curDelEquip = {};
  }

  private tellWorn(containers: ReadonlySet<number>, showTip = false) {
    for (const container of containers) {
      MessageManager.event(EventEnum.EQUIP_CHANGE, container);
      if (showTip) Global.model.tips.showTip(TIP_EQUIPMENT_CHANGED);
    }
  }

  // ---------------------------------------------------------------- gains

  private gainItem(record: ItemInfo, old: ItemInfo | undefined, kind: ListKind, isGain: boolean) {
    const { id, count } = record;
    const gain = count - (old?.count ?? 0);
    // What has come from another cell was there before.
    if (isGain && (kind === NEW || (old && gain > 0 && count > 1))) this.tellGain(TIP_ITEM_GAINED, id, gain);
    if (isGain && gain < 0) MessageManager.event(EventEnum.ITEM_GAINED, id, gain);
    // What is left of a stack is no news.
    if (gain > 0 && !offerOwn(record, this.itemVos[id])) this.onAddProp(record, gain, !old);
  }

  private gainEquipment(record: ItemInfo, kind: ListKind, isGain: boolean) {
    const { id, oldItemContainerType } = record;
    if (isGain && kind === NEW) this.tellGain(TIP_EQUIPMENT_GAINED, id, 1);
    const template = this.equipVos[id];
    if (!template) return;
    offerOwn(record, template);
    const source = kind === NEW ? NULL : oldItemContainerType || BACKPACK;
    if (source === BACKPACK || !isRated(template)) return;
    if (!this.isBetter(record, IfBetter.OFFER, -1, source))
      MessageManager.event(EventEnum.PIECE_OUTCLASSED, record, source);
  }

  private tellGain(tip: number, id: string, count: number) {
    const { tips } = Global.model;
    if (tip === TIP_ITEM_GAINED) tips.showTip(tip, null, count, id);
    else tips.showTip(tip, null, id);
    MessageManager.event(EventEnum.ITEM_GAINED, id, count);
  }

  // ---------------------------------------------------------------- offers

  /** A stack is offered for use, or may be offered again. */
  noteOffer({ realId }: ItemInfo, isOffered = true) {
    if (isOffered) this.curItemRealIDS.add(realId);
    else this.curItemRealIDS.delete(realId);
  }

  /** Offers an item for use that asks for that, once for each stack. */
  onAddProp(record: ItemInfo, amount: number, isNew = false) {
    const template = this.itemVos[record.id];
    if (amount <= 0 || !template || record.id === this.LV_SUIPIAN) return;
    const { lv } = Global.model.user;
    const isAsked = !isNew && this.curItemRealIDS.has(record.realId);
    const { autoUseTip, autoUseLv } = template;
    if (isAsked || autoUseTip <= 0 || (autoUseLv && autoUseLv <= lv) || template.lv > lv) return;
    offer(PromptKind.ITEM, record);
  }

  /** Sorting the bag gives the player another chance at all that could be used. */
  checkAutoUse(records: readonly ItemInfo[]) {
    for (const record of records) {
      if (record.itemContainerType !== BACKPACK) continue;
      const template = this.equipVos[record.id];
      if (record.type === RecordType.ITEM) {
        if (!offerOwn(record, this.itemVos[record.id])) this.onAddProp(record, record.count, true);
      } else if (template) {
        offerOwn(record, template);
        if (isRated(template)) this.isBetter(record, IfBetter.OFFER, -1, 0);
      }
    }
  }
}

/** Pieces with a grade are compared with what is worn; of the others, the spirit of the wings is. */
function isRated({ phase, poss }: EquipVo): boolean {
  return phase !== 0 || poss[0] === EquipPosEnum.WING_SHENGLING;
}

/** By the prompts that features have for things of their own; false when none is for it. */
function offerOwn(record: ItemInfo, template?: ItemVo | EquipVo): boolean {
  const prompts = Object.entries(contributions.ownPrompts ?? {}).filter(
    ([, prompt]) => template && prompt.isFor(template),
  );
  for (const [kind, prompt] of prompts) if (prompt.isWanted(template!)) offer(Number(kind), record);
  return !!prompts.length;
}

function offer(kind: number, record: ItemInfo) {
  UIManager.show(UIEnum.AUTO_USE_PROP, [kind, 0, 0, record]);
}

/** Many pieces of a kind, as they are recycled, make one line. */
function noteLosses(records: readonly ItemInfo[]) {
  const lost = records
    .filter(({ itemContainerType: container }) => container === BACKPACK)
    .map(({ id, count }) => ({ key: id, value: count || 1 }));
  for (const [id, count] of sumByKey(lost)) MessageManager.event(EventEnum.ITEM_GAINED, id, -count);
}
