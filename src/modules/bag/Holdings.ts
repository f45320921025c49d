import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { TIP_SHORT } from '../../core/commonWords';
import { Dictionary } from '../../core/Dictionary';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { RecordType } from '../../core/helpers/itemInfo';
import { type Stack, usedUpFirst } from '../../core/helpers/room';
import { Lang } from '../../core/Lang';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { ItemVo } from '../../core/tables/ItemVo';
import { equipPosNames } from './equipPosNames';
import { ItemContainControl } from './ItemContainControl';
import { ItemIds } from './ItemIds';
import { HEALING, restoredBy } from './terms';

const { BACKPACK, WAREHOUSE, LotteryStore, runeStore, HeroEquip1, HeroEquip5, ShengXiao, NULL } =
  ItemContainerTypeEnum;

export const isEquipId = (id: string) => id.startsWith('E');

/** All that the player holds, by container, and the questions that the game asks of it. Changes nothing but itself. */
export class Holdings extends ItemIds {
  /** The bag by cell, items and equipment alike. */
  readonly allBags = new Dictionary<number, ItemInfo>();
  /** The equipment in the bag, by `realId`: a list for each kind of it. */
  readonly bagEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagSxEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagSjEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagTjEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagZxEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagLzEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagYyEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagSwEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagBhEquipDic = new Dictionary<string, ItemInfo>();
  readonly bagFengHaoDic = new Dictionary<string, ItemInfo>();
  /** By cell, and by `realId`. */
  readonly warehousePosDic = new Dictionary<number, ItemInfo>();
  readonly warehouseIdDic = new Dictionary<string, ItemInfo>();
  /** The treasure hunt's store, and the one of runes, by cell. */
  readonly treasureStoreDic = new Dictionary<number, ItemInfo>();
  readonly runeBag: Record<number, ItemInfo | undefined> = {};
  /** What is worn, by container and slot. */
  readonly allEquips: Record<number, Record<number, ItemInfo | undefined>> = {};
  /** What slots are called. */
  equipPosName: Record<number, string> = {};

  private readonly _bagItemDic = new Dictionary<string, ItemInfo>();
  private readonly _itemNum: Record<string, number> = {};
  private readonly _equipDics = new Map<string, Dictionary<string, ItemInfo>>([
    [GameEnum.NOMAL_EQUIP, this.bagEquipDic],
    [GameEnum.SHENGXIAO_EQUIP, this.bagSxEquipDic],
    [GameEnum.SHEJI_EQUIP, this.bagSjEquipDic],
    [GameEnum.TEJIE_EQUIP, this.bagTjEquipDic],
    [GameEnum.ZHUXIAN_EQUIP, this.bagZxEquipDic],
    [GameEnum.DRAGON_EQUIP, this.bagLzEquipDic],
    [GameEnum.WING_EQUIP, this.bagYyEquipDic],
    [GameEnum.SWORD_EQUIP, this.bagSwEquipDic],
    [GameEnum.BAIHU_EQUIP, this.bagBhEquipDic],
    [GameEnum.FASHION_TITLE, this.bagFengHaoDic],
  ]);

  /** Forgets all that was held. The server tells it anew on each connection. */
  init() {
    const stores = [this.warehousePosDic, this.warehouseIdDic, this.treasureStoreDic];
    for (const one of [this.allBags, this._bagItemDic, ...this._equipDics.values(), ...stores]) one.clear();
    for (const id in this._itemNum) delete this._itemNum[id];
    for (const position in this.runeBag) delete this.runeBag[position];
    delete this.allEquips[ShengXiao];
    for (let container = HeroEquip1; container <= HeroEquip5; container++) this.allEquips[container] = {};
    for (const container of ItemContainControl.hero1EquipContainer) this.allEquips[container] = {};
    this.equipPosName = equipPosNames();
  }

  // ---------------------------------------------------------------- filing

  /** Files a record where it says it lies, and answers the one whose place it takes: the same item with another count. */
  put(record: ItemInfo): ItemInfo | undefined {
    const { itemContainerType: container, position } = record;
    switch (container) {
      case BACKPACK:
        this.allBags.set(position, record);
        return record.type === RecordType.ITEM ? this.addItem(record) : this.addBagEquip(record);
      case WAREHOUSE:
        this.warehousePosDic.set(position, record);
        this.warehouseIdDic.set(record.realId, record);
        return undefined;
      case LotteryStore:
        this.treasureStoreDic.set(position, record);
        return undefined;
      case runeStore:
        this.runeBag[position] = record;
        return undefined;
      default:
        if (ItemContainControl.isWorn(container)) (this.allEquips[container] ??= {})[position] = record;
        return undefined;
    }
  }

  /** Frees a place; worn pieces are answered. */
  take(container: number, position: number, record: ItemInfo): ItemInfo | undefined {
    switch (container) {
      case BACKPACK:
        this.allBags.remove(position);
        if (!this.deleteItem(record.realId)) this.delBagEquip(record);
        return undefined;
      case WAREHOUSE:
        this.warehousePosDic.remove(position);
        this.warehouseIdDic.remove(record.realId);
        return undefined;
      case LotteryStore:
        this.treasureStoreDic.remove(position);
        return undefined;
      case runeStore:
        delete this.runeBag[position];
        return undefined;
      default: {
        const worn = this.allEquips[container]?.[position];
        delete this.allEquips[container]?.[position];
        return worn;
      }
    }
  }

  /** Adds to a container, whatever the records themselves say of theirs: it may be told in several parts. */
  fill(container: ItemContainerTypeEnum, records: readonly ItemInfo[]) {
    for (const record of records) this.put(Object.assign(record, { itemContainerType: container }));
  }

  addItem(record: ItemInfo): ItemInfo | undefined {
    const old = this._bagItemDic.get(record.realId);
    if (old) this._itemNum[old.id] -= old.count;
    this._bagItemDic.set(record.realId, record);
    this._itemNum[record.id] = (this._itemNum[record.id] ?? 0) + record.count;
    return old;
  }

  deleteItem(realId: string): boolean {
    const record = this._bagItemDic.get(realId);
    if (record) this._itemNum[record.id] -= record.count;
    return this._bagItemDic.remove(realId);
  }

  /** A piece without a template lies in the bag only. */
  addBagEquip(record: ItemInfo): undefined {
    const template = this.equipVos[record.id];
    if (template) this.equipDic(template.subType).set(record.realId, record);
  }

  delBagEquip({ realId }: ItemInfo): boolean {
    for (const dic of this._equipDics.values()) if (dic.remove(realId)) return true;
    return false;
  }

  /** Kinds without a list of their own lie with the ordinary pieces. */
  protected equipDic(kind: string): Dictionary<string, ItemInfo> {
    return this._equipDics.get(kind) ?? this.bagEquipDic;
  }

  // ---------------------------------------------------------------- templates

  getItemVoById(id: string): ItemVo | undefined {
    return this.itemVos[id];
  }

  getEquipVoById(id: string): EquipVo | undefined {
    return this.equipVos[id];
  }

  getSuitvoById(id: number | string) {
    return this.suitVos[id];
  }

  /** Of an item or a piece of equipment; the mark of the unbound form ("_") may stand in front. */
  getPropVoByID(id: string): ItemVo | EquipVo | undefined {
    return this.getItemInfoById(id.startsWith('_') ? id.slice(1) : id);
  }

  getItemInfoById(id: string): ItemVo | EquipVo | undefined {
    return isEquipId(id) ? this.equipVos[id] : this.itemVos[id];
  }

  /** The first that is worn at that slot. Later rebirths have none for most. */
  pieceFor(slot: number, rebirths = 0): EquipVo | undefined {
    const isOwn = ({ rct, poss }: EquipVo) => rct === rebirths && poss.includes(slot);
    return Object.values(this.equipVos).find((piece) => piece && isOwn(piece));
  }

  // ---------------------------------------------------------------- items in the bag

  get treasureStoreLen(): number {
    return this.treasureStoreDic.keys.length;
  }

  /** The items in the bag, in the order in which they came. */
  get bagItems(): readonly ItemInfo[] {
    return this._bagItemDic.values;
  }

  getItem(realId: string): ItemInfo | undefined {
    return this._bagItemDic.get(realId);
  }

  /** Of several stacks the one that is used up first. */
  getItemByID(id: string): ItemInfo | undefined {
    let first: ItemInfo | undefined;
    for (const item of this.bagItems)
      if (item.id === id && (!first || asUsedUp(item, first) < 0)) first = item;
    return first;
  }

  /** For any healing potion the strongest that he holds and needs whole, else the weakest. */
  getItemOrLike(id: string): ItemInfo | undefined {
    const potions = this.potionsLike(id);
    if (!potions.length) return this.getItemByID(id);
    const { base } = Global.model.user.data;
    const most = base[PropertyType.maxHp];
    const lost = most - (base[PropertyType.nowHp] ?? 0);
    const gain = (held: ItemInfo) => restoredBy(this.itemVos[held.id].useMagicPropar, most);
    potions.sort((one, other) => gain(other) - gain(one) || asUsedUp(one, other));
    return potions.find((held) => gain(held) <= lost) ?? potions.at(-1);
  }

  /** A herb, which heals little, is no potion. */
  private potionsLike(id: string): ItemInfo[] {
    const wanted = this.itemVos[id];
    if (wanted?.useMagicProId !== HEALING) return [];
    return this.bagItems.filter((held) => {
      const { useMagicProId, subType } = this.itemVos[held.id] ?? {};
      return useMagicProId === HEALING && subType === wanted.subType;
    });
  }

  getItemInfoBySubType(subType: number | string): ItemInfo[] {
    return this.bagItems.filter(({ id }) => this.itemVos[id]?.subType === Number(subType));
  }

  getIsHasInBagByItemInfo({ type, realId }: ItemInfo): boolean {
    return !!(type === RecordType.ITEM ? this.getItem(realId) : this.getEquipByRealId(realId));
  }

  /** Items and equipment of a template in the bag. */
  getEquiporItemcount(id: string): number {
    return countOf(this.allBags.values, id);
  }

  getPropCountInWh(id: string): number {
    return countOf(this.warehouseIdDic.values, id);
  }

  getPropCountInTreasure(id: string): number {
    return countOf(this.treasureStoreDic.values, id);
  }

  /** Answers whether the player has as many, of money too, and tells what is missing if wanted. */
  checkItemEnough(id: string, count: number, showTip = false): boolean {
    if (this.getPropCount(id) >= count) return true;
    if (showTip) Global.model.tips.showTip(TIP_SHORT, null, id);
    return false;
  }

  /** How many the player has of anything that has a template, money too. Worn pieces don't count. */
  getPropCount(id: string): number {
    if (id === this.coin_id) return Number(Global.model.user.money);
    if (id === this.gold_id) return Number(Global.model.user.gold);
    return isEquipId(id) ? this.getEquipCount(id) : (this._itemNum[id] ?? 0);
  }

  // ---------------------------------------------------------------- equipment in the bag

  getEquipCount(id: string): number {
    return countOf(this.equipDic(this.equipVos[id]?.subType).values, id);
  }

  getEquipById(id: string): ItemInfo | undefined {
    return this.equipDic(this.equipVos[id]?.subType).values.find((piece) => piece.id === id);
  }

  getEquipByRealId(realId: string): ItemInfo | undefined {
    for (const dic of this._equipDics.values()) if (dic.get(realId)) return dic.get(realId);
    return undefined;
  }

  /** All pieces of a kind. */
  getEquipsByPos(kind: string): readonly ItemInfo[] {
    return this.equipDic(kind).values;
  }

  // ---------------------------------------------------------------- worn equipment

  getEquipmentsByZslv(rebirthLevel: number) {
    return this.allEquips[ItemContainControl.getZsContainType(rebirthLevel)];
  }

  getEquipByTypePos(container: number, slot: number): ItemInfo | undefined {
    return this.allEquips[container]?.[slot];
  }

  getEquipItemInfoByPosTmpId(slot: number, id: string): ItemInfo | undefined {
    return this.findWorn(slot, (piece) => piece.id === id);
  }

  getEquipItemInfoByPosRealId(slot: number, realId: string): ItemInfo | undefined {
    return this.findWorn(slot, (piece) => piece.realId === realId);
  }

  private findWorn(slot: number, fits: (piece: ItemInfo) => boolean): ItemInfo | undefined {
    for (const container of ItemContainControl.hero1EquipContainer) {
      const piece = this.getEquipByTypePos(container, slot);
      if (piece && fits(piece)) return piece;
    }
    return undefined;
  }

  /** Where a piece is worn. */
  getEquipContainerType(template?: { readonly rct: number }): ItemContainerTypeEnum {
    return ItemContainControl.getZsContainType(template?.rct ?? 0);
  }

  checkIsNormalEquipCont(container: number): boolean {
    return ItemContainControl.checkIsHero1(container);
  }

  /** The piece at a slot; a number from 0 on as the first argument asks for that gold-body set. */
  getIsWear(setIndex: number, slot: number, container: number = NULL): ItemInfo | undefined {
    if (setIndex >= 0) return Global.model.goldEquipment.goldEquipmentArr[setIndex]?.equip[slot];
    return this.getEquipByTypePos(container || HeroEquip1, slot);
  }

  /** 1 when a piece of that template is worn at one of its slots. */
  isInwear(id: string): number {
    const slots = this.equipVos[id]?.poss ?? [];
    return slots.some((slot) => this.getEquipItemInfoByPosTmpId(slot, id)) ? 1 : 0;
  }

  /** False when the piece beats what the player wears at a slot of the wings. */
  isWingBetter(id: string, slot: number): boolean {
    const worn = this.getEquipByTypePos(HeroEquip1, slot);
    return (this.equipVos[id]?.phase ?? 0) <= (worn ? (this.equipVos[worn.id]?.phase ?? 0) : 0);
  }

  // ---------------------------------------------------------------- money

  getMoneyNameByType(type: number | string): string {
    return { 0: Lang.get(1055), 1: Lang.get(1056) }[type] ?? '';
  }
}

/** A record as the rules of room know it. */
export const stackOf = ({ dispearTime: expires, ...record }: ItemInfo): Stack => ({ ...record, expires });

const orderOf = ({ bind, star, dispearTime: expires }: ItemInfo) => ({ bind, star, expires });

/** Sorts records as they are used up: of equals, those that he can't sell go first. */
export const asUsedUp = (a: ItemInfo, b: ItemInfo) => usedUpFirst(orderOf(a), orderOf(b));

function countOf(records: readonly ItemInfo[], id: string): number {
  return records.reduce((sum, one) => (one.id === id ? sum + one.count : sum), 0);
}
