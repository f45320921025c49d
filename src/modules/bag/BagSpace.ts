import type { ItemInfo } from '#proto/item';
import { TIP_BAG_FULL, TIP_FULL_RECYCLE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { cellsFor, type Load } from '../../core/helpers/room';
import { storage } from '../../kit/host/Storage';
import { BAG_CELL, type PropGridVo, WAREHOUSE_CELL } from '../../ui/cells/PropGridVo';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { Holdings, isEquipId, stackOf } from './Holdings';
import { priceOfCells } from './tables';

const TIP_FULL_OFFER = 7;
const TIP_NEARLY_FULL = 431;

/** As few free cells are worth a warning. */
const FEW_CELLS = 5;
/** Milliseconds until the player is told again that the bag is full. */
const FULL_TIP_PAUSE = 10_000;

/** Packed grids end with full rows of five, and have at least so many cells. */
const PACKED_ROW = 5;
const PACKED_LEAST = 30;

/** Room in the bag and the warehouse, and the grids that windows show. */
export class BagSpace extends Holdings {
  private _tipFullShowTime = -Infinity;
  private _alertFullShowTime = -Infinity;

  get emptyCellNum(): number {
    return Global.model.user.userData!.packIndex - this.allBags.keys.length;
  }

  get wareHouseCount(): number {
    return Global.model.user.userData!.storeIndex;
  }

  /** The most cells that a bag can have. */
  get MaxCell(): number {
    return Number(Global.model.user.getGameSetVo('bagNumMax')?.value);
  }

  /** Without the week card, its own cells stay out of reach. */
  get bagCanExtendNum(): number {
    const card = Global.model.weekMonthCard;
    return this.MaxCell - (card.hasWeekCard ? 0 : card.weekVo.bagExtend);
  }

  /** Gold for a bag of `cell` cells, of which `extend` come with the week card for nothing. */
  costGoldNumber(cell: number, extend: number): number {
    return priceOfCells(this.bagExtends, Global.model.user.userData!.packIndex, cell, extend);
  }

  get emptyWarehouseCellNum(): number {
    return this.wareHouseCount - this.warehousePosDic.keys.length;
  }

  // ---------------------------------------------------------------- is there room?

  /** The free cells that gains need: those of money and of what joins a stack are none. What is paid makes room. */
  cellsFor(gains: readonly Load[], costs: readonly Load[] = []): number {
    return this.cellsIn(this.allBags.values, gains, costs);
  }

  private cellsIn(records: readonly ItemInfo[], gains: readonly Load[], costs: readonly Load[] = []): number {
    const touched = new Set([...gains, ...costs].map((load) => ('id' in load ? load.id : '')));
    const stacks = records.filter(({ id }) => touched.has(id)).map(stackOf);
    return cellsFor(gains, stacks, (id) => this.stackSize(id), costs);
  }

  private stackSize(id: string): number {
    return isEquipId(id) ? 1 : this.itemVos[id]?.maxNum || 1;
  }

  hasRoomInWarehouse(record: ItemInfo): boolean {
    return this.cellsIn(this.warehousePosDic.values, [record]) <= this.emptyWarehouseCellNum;
  }

  /**
   * Whether gains find room in the bag, or anything that takes so many cells; asked before every action that brings
   * some. Without room, equipment is recycled if the player wants that; else, or when there is none to recycle, the
   * player is told. `updateCdTime` tells it less often.
   */
  checkBagCellNum(wanted: number | readonly Load[], updateCdTime = false, jumpToRecycle = false): boolean {
    if (UIManager.isShow(UIEnum.EQUIPRECOVERY) || this.hasRoom(wanted)) return true;
    if (jumpToRecycle) this.checkAlertFull();
    if (this.makeRoom() || jumpToRecycle) return false;
    const now = Date.now();
    if (updateCdTime && now - this._alertFullShowTime < FULL_TIP_PAUSE) return false;
    this._alertFullShowTime = now;
    Global.model.tips.showTip(TIP_FULL_RECYCLE, openRecycling);
    this.showTipBagFull();
    return false;
  }

  hasRoom(wanted: number | readonly Load[]): boolean {
    if (typeof wanted === 'number') return wanted <= 0 || this.emptyCellNum >= wanted;
    // Automatic play asks for each drop, again and again: mostly there is a cell for each.
    const needsOneEach = wanted.every((load) => !('id' in load) || load.count <= this.stackSize(load.id));
    if (needsOneEach && this.emptyCellNum >= wanted.length) return true;
    return this.hasRoom(this.cellsFor(wanted));
  }

  /** A question has closed: the one of a full bag leaves the player in peace for a while. */
  beginAlertPause() {
    this._alertFullShowTime = Date.now();
  }

  /** A full bag makes room by itself, where it can. */
  get makesRoom(): boolean {
    return !!contributions.roomMakers?.some((maker) => maker.isOn());
  }

  /** True when room is being made. */
  makeRoom(): boolean {
    return !!contributions.roomMakers?.some((maker) => maker.isOn() && maker.make());
  }

  checkAlertFull() {
    Global.model.tips.showTip(TIP_FULL_OFFER, openRecycling);
  }

  showTipBagFull() {
    const now = Date.now();
    if (now - this._tipFullShowTime < FULL_TIP_PAUSE) return;
    this._tipFullShowTime = now;
    Global.model.tips.showTip(TIP_BAG_FULL);
  }

  /** Warns when only a few cells are left: once a minute, or at once if forced. */
  showBagNotEnoughTip(isForce = false) {
    if ((!isForce && !CDManager.bagTipReady()) || this.emptyCellNum > FEW_CELLS) return;
    CDManager.lastBagTipTime = Global.serverTime;
    Global.model.tips.showTip(TIP_NEARLY_FULL);
  }

  // ---------------------------------------------------------------- pages of the warehouse

  private get pageSize(): number {
    return gameSetNumber('storeRowNum', 0) * gameSetNumber('storeColNum', 0);
  }

  /** A free cell of that page, from 0 on; below 0 when there is none. */
  getEmptyPosByPage(page: number): number {
    const { pageSize } = this;
    const end = Math.min((page + 1) * pageSize, this.wareHouseCount);
    for (let position = page * pageSize; position < end; position++)
      if (!this.warehousePosDic.get(position)) return position;
    return -1;
  }

  getItemPageByPos(position: number): number {
    return Math.floor(position / this.pageSize);
  }

  // ---------------------------------------------------------------- grids

  /** Every place of the bag, also those still locked. */
  get allBag(): PropGridVo[] {
    const { packIndex } = Global.model.user.userData!;
    return cells(this.MaxCell, (position) => ({
      data: this.allBags.get(position),
      lock: position >= packIndex,
      pos: position + 1 - packIndex,
      propType: BAG_CELL,
    }));
  }

  allBagEquipment(): PropGridVo[] {
    return this.packed(({ id }) => isEquipId(id) && !!this.equipVos[id]);
  }

  /** What can be used. */
  get allBagItem(): PropGridVo[] {
    return this.packed(({ id }) => !isEquipId(id) && this.itemVos[id]?.use === 1);
  }

  get allWarehouse(): PropGridVo[] {
    const { wareHouseCount } = this;
    return cells(gameSetNumber('storeNumMax', 0), (position) => ({
      data: this.warehousePosDic.get(position),
      lock: position >= wareHouseCount,
      propType: WAREHOUSE_CELL,
    }));
  }

  /** The items in the bag, as a list of one's own. */
  getItems(): ItemInfo[] {
    return [...this.bagItems];
  }

  /** Some of the bag's records without gaps, in the order of their cells. */
  private packed(isWanted: (record: ItemInfo) => boolean): PropGridVo[] {
    const { packIndex } = Global.model.user.userData!;
    const found = [...this.allBags.values].filter(isWanted).sort((a, b) => a.position - b.position);
    const rows = Math.ceil(found.length / PACKED_ROW) * PACKED_ROW;
    const length = rows > packIndex ? packIndex : Math.max(rows, PACKED_LEAST);
    return cells(Math.max(length, found.length), (index) => ({
      data: found[index],
      lock: false,
      pos: index < found.length ? index : index + 1 - length,
      propType: BAG_CELL,
    }));
  }

  // ---------------------------------------------------------------- what the player has chosen and seen

  /** A record's red dot shows until it is switched off here; that lasts between visits. */
  updateBagItemHongdian(realId: string, show = true) {
    if (show) storage.remove(seenKey(realId));
    else storage.set(seenKey(realId), '1');
  }

  getBagItemHongdian(realId: string): boolean {
    return !storage.get(seenKey(realId));
  }
}

const seenKey = (realId: string) => `${Global.model.user.id}BagItemHongdian_${realId}`;

const cells = (length: number, make: (index: number) => PropGridVo) =>
  Array.from({ length }, (_, index) => make(index));

function openRecycling(yes: boolean) {
  if (yes) UIManager.show(UIEnum.EQUIPRECOVERY);
}
