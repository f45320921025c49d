import { type ItemInfo, ItemContainerTypeEnum, type SC299_RecycleAutoCommand } from '#proto/item';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { single } from '../../core/single';
import type { EquipVo } from '../../core/tables/EquipVo';
import { readLater } from '../../core/tables/readLater';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import * as recycling from './recycling';
import type { RecycleFilter } from './recycling';
import { recycleTables } from './tables';
import { AUTO_RECYCLING, isRecyclable, type Proceeds, proceedsOf, STONE } from './terms';

const FIRST_QUALITY_ROW = 3;

export interface RecycleEntry {
  readonly realid: string;
  readonly id: string;
  isSelect: boolean;
  /** Where the piece lay when it was selected. */
  readonly pos: number;
}

/** The player's settings, by which recycling goes by itself, and the pieces that he has ticked on its page. */
export class EquipRecycleModel extends readLater(recycleTables) {
  static get instance(): EquipRecycleModel {
    return single(EquipRecycleModel);
  }

  readonly canRecovery = recycling.canRecovery;
  readonly sortedRecovery = recycling.sortedRecovery;
  readonly filterRecovery = recycling.filterRecovery;

  /** It goes by itself: the player's choice, as the server keeps it. */
  isautoRecycle = false;
  /** The container from which he chooses. */
  itemType: number = ItemContainerTypeEnum.BACKPACK;
  /** Also pieces that are better than the worn ones. */
  isForceHigh = false;
  /** Also those that are not bound. */
  isBind = false;
  /** Rows of the quality and rebirth limits. */
  indexQuality = FIRST_QUALITY_ROW;
  indexLevel = 0;

  _RecoveryArr: RecycleEntry[] = [];
  /** A request is on its way. */
  readonly answer = new AwaitedAnswer();
  /** The page is open. */
  isOnShow = false;
  /** The pieces of the requests that are on their way. */
  private readonly _sent = new Set<string>();

  /** The player has set some of these himself: from then on nobody else does. */
  isChosen = false;

  /** What he has chosen on an earlier visit. Without limits, the server keeps none. */
  restore({ isHighPower, isUnBinded, quality, zhuanShengLv }: Partial<SC299_RecycleAutoCommand>) {
    if (this.isChosen || quality === undefined || zhuanShengLv === undefined) return;
    this.isForceHigh = !!isHighPower;
    this.isBind = !!isUnBinded;
    this.indexQuality = this.rowOf('zhuangBeiQuality', quality) ?? this.indexQuality;
    this.indexLevel = this.rowOf('zhuangBeiLevel', zhuanShengLv) ?? this.indexLevel;
    this.isChosen = true;
  }

  /** Bound pieces that are no better than the worn ones, up to the player's own rebirth level. */
  resetSettings() {
    this.isForceHigh = this.isBind = false;
    this.indexQuality = FIRST_QUALITY_ROW;
    this.indexLevel = Global.model.user.userData!.zhuanshengLv + 1;
  }

  /** The best quality that a row of the quality menu takes; 10 for any. */
  getLvQuality(row: number): number {
    return this.limitOf('zhuangBeiQuality', row);
  }

  /** The highest rebirth level that a row of the level menu takes; 10 for any. */
  getLvRelife(row: number): number {
    return this.limitOf('zhuangBeiLevel', row);
  }

  private limitOf(kind: string, row: number): number {
    return this.limits(kind)[row] || 0;
  }

  private rowOf(kind: string, limit: number): number | undefined {
    const row = this.limits(kind).indexOf(limit);
    return row < 0 ? undefined : row;
  }

  private limits(kind: string): number[] {
    return (this.recyclecontent1[kind]?.content ?? '').split(',').map((limit) => parseInt(limit, 10));
  }

  /** The player's choice, with the limits that the rows of its menus stand for. */
  get recycleFilter(): RecycleFilter {
    return {
      withBetter: this.isForceHigh,
      withUnbound: this.isBind,
      quality: this.getLvQuality(this.indexQuality),
      rebirthLevel: this.getLvRelife(this.indexLevel),
    };
  }

  /** What the settings take in the bag, whatever is ticked on the page. */
  private get unwanted(): ItemInfo[] {
    return this.filterRecovery(this.canRecovery(), this.recycleFilter);
  }

  /** How many pieces of the bag the settings would recycle. */
  get canRecycle(): number {
    return this.unwanted.length;
  }

  // ---------------------------------------------------------------- selecting

  /** Selects what the filter takes, and drops all ticks made by hand. */
  showinfo(filter: RecycleFilter) {
    this._RecoveryArr = [];
    for (const piece of this.filterRecovery(this.sortedRecovery(this.itemType), filter))
      this.setArrRecovery(piece);
  }

  /** The same when the bag has changed under the player's eyes: what he has seen keeps its tick, or stays without. */
  selectNew(seen: readonly ItemInfo[]) {
    const ticks = new Map(seen.map((piece) => [piece.realId, this.isSelected(piece)]));
    this.showinfo(this.recycleFilter);
    for (const piece of this.canRecovery(this.itemType)) {
      const isSelected = this.isSelected(piece);
      if ((ticks.get(piece.realId) ?? isSelected) !== isSelected) this.toggle(piece);
    }
  }

  isSelected({ realId }: ItemInfo): boolean {
    return !!this.entryOf(realId)?.isSelect;
  }

  toggle(piece: ItemInfo) {
    const entry = this.entryOf(piece.realId);
    if (entry) entry.isSelect = !entry.isSelect;
    else this.setArrRecovery(piece);
  }

  private setArrRecovery({ realId, id, position }: ItemInfo) {
    this._RecoveryArr.push({ realid: realId, id, isSelect: true, pos: position });
  }

  private entryOf(realId: string): RecycleEntry | undefined {
    return this._RecoveryArr.find(({ realid }) => realid === realId);
  }

  // ---------------------------------------------------------------- recycling

  /** The selected pieces as they lie now: since they were selected, they may have moved or gone. */
  get selected(): ItemInfo[] {
    const held = new Map(this.canRecovery(this.itemType).map((piece) => [piece.realId, piece]));
    return this._RecoveryArr.flatMap(({ realid, isSelect }) => (isSelect && held.get(realid)) || []);
  }

  get isRecycleing(): boolean {
    return this.answer.isWaiting;
  }

  /** Where the selected pieces lie. */
  getArrPos(): number[] {
    return this.selected.map(({ position }) => position);
  }

  get estimate(): Proceeds {
    return this.proceedsOf(this.selected.map(({ id }) => Global.model.props.equipVos[id]));
  }

  private proceedsOf(pieces: readonly EquipVo[]): Proceeds {
    const { vip, user } = Global.model;
    return proceedsOf(pieces, this.recycleNew, Number(vip.VIPMainVo[user.data.vipLv]?.recycleEquip ?? 0));
  }

  /** As items, without what there is none of. */
  itemsOf({ money, stones }: Proceeds): { id: string; count: number }[] {
    const items = [
      { id: Global.model.props.coin_id, count: money },
      { id: STONE, count: stones },
    ];
    return items.filter(({ count }) => count > 0);
  }

  /** What recycling a piece brings to the player; empty for one that is not taken. Of one that he holds, the record tells. */
  gainsOf(template: EquipVo, record?: ItemInfo): { id: string; count: number }[] {
    const lies = record && recycling.piecesIn(record.itemContainerType).includes(record);
    const isTaken = isRecyclable(template, lies && !Global.model.props.toWear.has(record));
    return isTaken ? this.itemsOf(this.proceedsOf([template])) : [];
  }

  /** The player wants it, and his card still runs. */
  get goesByItself(): boolean {
    return this.isautoRecycle && Global.model.rewardCard.isPrevilegeValid(AUTO_RECYCLING);
  }

  /** While he sits before the page, only his own button recycles. */
  get mayGoByItself(): boolean {
    return this.goesByItself && (!this.isOnShow || Global.isRest);
  }

  /** While the bag fills: recycles if the player wants that. False when he has to be told. */
  keepRoom(): boolean {
    const hasRoom = Global.model.props.emptyCellNum > gameSetNumber('BagRecovery');
    if (!this.mayGoByItself || this.isRecycleing) return hasRoom;
    // With room left, only the settings may say how many pieces are too many.
    if (hasRoom && this.canRecycle <= gameSetNumber('EquipRecovery', Infinity)) return true;
    // He has to be told when the bag is full of what his limits spare.
    return this.recycleUnwanted() || hasRoom;
  }

  /** The red dot: little room and something to recycle, or a lot of it, unless that goes by itself. */
  checkHongdian() {
    const value = Number(!this.goesByItself && this.hasMuch);
    HongdianManager.instance.updateHongdianList([{ key: 'EquipRecovery', value }]);
  }

  private get hasMuch(): boolean {
    const count = this.canRecycle;
    const isFull = Global.model.props.emptyCellNum < gameSetNumber('BackpackCapacity', 6);
    return (isFull && count > 0) || count > gameSetNumber('BackpackEquipment', 39);
  }

  /** Asks to recycle the selection; false when there is none. */
  Recycle(): boolean {
    return this.send(this.selected, this.itemType);
  }

  /** The same with what the settings take in the bag. */
  recycleUnwanted(): boolean {
    return this.send(this.unwanted, ItemContainerTypeEnum.BACKPACK);
  }

  private send(pieces: readonly ItemInfo[], container: number): boolean {
    if (!this.isRecycleing) this._sent.clear();
    // No piece is sent twice: by then its cell may hold another.
    const unsent = pieces.filter(({ realId }) => !this._sent.has(realId));
    if (!unsent.length) return false;
    const ids = unsent.map(({ realId }) => realId);
    for (const id of ids) this._sent.add(id);
    const positions = unsent.map(({ position }) => position);
    Global.model.equipRecycleProxy.sendRecycle(positions, ids, container);
    this.answer.begin();
    return true;
  }
}
