/*
 * Holds the state of one trade: the partner, both offers by slot and the status of each side,
 * besides the queue of invitations. The proxy writes it from the server's messages, and the
 * windows and item cells read it. Status setters raise their events themselves, while the methods
 * that change items raise none and leave that to the caller. What the bag can still offer is not
 * stored but worked out at each call from the tradable items less my offer.
 */
import { ItemContainerTypeEnum, type ItemInfo } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { type Check, refuse, runChecks } from '../../core/helpers/checks';
import { copyFor, tradableItems } from '../../core/helpers/tradable';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { MAX_TRADE_NUM, TradeEnum, TradeTip as Tip, ID_TRADE } from './TradeEnum';

const { STATUS, CONTAINER_TYPE } = TradeEnum;
const { ForTrade } = ItemContainerTypeEnum;

export interface Trader {
  readonly playerId: string;
  readonly playerName: string;
}

export interface TradeBagEntry {
  readonly propData: ItemInfo;
  /** It is on offer already. */
  readonly gray: boolean;
}

type Slots = (ItemInfo | undefined)[];

/**
 * BEFORE_LOCK has no entry, because going back to it is announced to nobody.
 */
const myEvents = new Map([
  [STATUS.LOCK, EventEnum.LOCK_MY_TRADE],
  [STATUS.BEFORE_TRADE, EventEnum.ENTER_BEFORE_TRADE],
  [STATUS.TRADE, EventEnum.I_CONFIRM_TRADE],
  [STATUS.TRADE_SUCCESS, EventEnum.TRADE_SUCCESS],
] as const);

/**
 * Leaves out the empty slots, so the result can be shorter than the offer and its indexes are no
 * slot numbers.
 */
const itemsOf = (slots: Slots) => slots.flatMap((item) => item ?? []);
/**
 * The added 1 turns the -1 of a failed search into 0, so the result can be tested as a truth
 * value. An item at index 2 gives 3; take 1 off again before sending a slot to the server.
 */
const placeIn = (slots: Slots, realId: string) => slots.findIndex((item) => item?.realId === realId) + 1;
/**
 * Gives the lists a fixed length with null for an empty slot: with only slot 1 filled, the result
 * is null, the item, null, null.
 */
const allOf = (slots: Slots) => Array.from({ length: MAX_TRADE_NUM }, (_, slot) => slots[slot] ?? null);

const neededLevel = () => Number(Global.model.tabBase.tbSysOpenData[ID_TRADE].termValue);

const checks = {
  checkMyTradeOpen: () =>
    Global.model.systemPrem.isSatisfyTerm(ID_TRADE) || refuse(Tip.MY_LEVEL, neededLevel()),
  // An unknown level refuses: `Number('undefined')` is NaN, and no comparison with NaN holds.
  checkHisTradeOpen: (lv) => Number(lv) >= neededLevel() || refuse(Tip.HIS_LEVEL, neededLevel()),
  isInMyEye: (id) => !!Global.model.entityMgr.getEntity(id) || refuse(Tip.OUT_OF_SIGHT),
  lessThanMaxTradeNum: (): boolean =>
    itemsOf(TradeModel.instance.myProps).length < MAX_TRADE_NUM || refuse(Tip.FULL, MAX_TRADE_NUM),
  iNotLock: (): boolean => TradeModel.instance.myStatus < STATUS.LOCK || refuse(Tip.LOCKED),
  myEnoughBag: (): boolean => {
    const { props } = Global.model;
    // His items come in as mine go out, so the room is worked out from both offers.
    const { myProps, otherProps } = TradeModel.instance;
    return props.hasRoom(props.cellsFor(itemsOf(otherProps), itemsOf(myProps))) || refuse(Tip.BAG_FULL);
  },
} satisfies Record<string, Check>;

/** The running trade as the server tells it, and those who wait for an answer. */
export class TradeModel extends Single {
  static get instance(): TradeModel {
    return single(TradeModel);
  }

  readonly maxTradeNum = MAX_TRADE_NUM;
  curTradeTarget: Trader | null = null;
  /** The oldest first. They outlast trades. */
  readonly applyInfo: Trader[] = [];
  /**
   * The index is the server's slot, from 0, and there may be gaps between items.
   */
  myProps: Slots = [];
  otherProps: Slots = [];
  myStatus: number = STATUS.BEFORE_LOCK;
  otherStatus: number = STATUS.BEFORE_LOCK;

  isRepeatApply(id: string): boolean {
    return this.applyInfo.some(({ playerId }) => playerId === id);
  }

  /**
   * Sets the fields directly and not through the setters, so that clearing raises no event. The
   * invitations are left alone.
   */
  reset() {
    this.myStatus = this.otherStatus = STATUS.BEFORE_LOCK;
    this.myProps = [];
    this.otherProps = [];
    this.curTradeTarget = null;
  }

  /** Each that is tried and fails shows its tip. */
  checkEnough(names: readonly (keyof typeof checks)[], values: readonly string[] = []): boolean {
    return runChecks(checks, names, values, true);
  }

  // ---------------------------------------------------------------- the items

  /** Also what is on offer. */
  getForSaleArr(): TradeBagEntry[] {
    return tradableItems().map((item) => ({
      propData: copyFor(ForTrade, item),
      gray: this.isInMyProps(item.realId) > 0,
    }));
  }

  /** What could still be offered. */
  getMyBagProps(): ItemInfo[] {
    return this.getForSaleArr().flatMap(({ propData, gray }) => (gray ? [] : [propData]));
  }

  /**
   * Searches only what is not yet on offer, so the cell of an offered item yields undefined.
   */
  getPropFromMyBag(position: number): ItemInfo | undefined {
    return this.getMyBagProps().find((item) => item.position === position);
  }

  getMyProps() {
    return allOf(this.myProps);
  }

  getOtherProps() {
    return allOf(this.otherProps);
  }

  /** Its slot, counted from 1; 0 when it is not there. The next two likewise. */
  isInMyProps(realId: string): number {
    return placeIn(this.myProps, realId);
  }

  isInOtherProps(realId: string): number {
    return placeIn(this.otherProps, realId);
  }

  isInMyBagProps(realId: string): number {
    return placeIn(this.getMyBagProps(), realId);
  }

  /** A `CONTAINER_TYPE`, or 0. */
  getContainTypeById(realId: string): number {
    // An item cell that has nothing to act on asks with an empty id.
    if (!realId) return 0;
    // An offered item also lies in the bag, but `getMyBagProps` leaves it out, so it counts as MY
    // and not as BAG.
    if (this.isInMyProps(realId)) return CONTAINER_TYPE.MY;
    if (this.isInMyBagProps(realId)) return CONTAINER_TYPE.BAG;
    return this.isInOtherProps(realId) ? CONTAINER_TYPE.OTHER : 0;
  }

  /** The button of its tooltip, if it has one. */
  getOption(realId: string): number | undefined {
    // From my lock on the offer is fixed, so tooltips lose their button for moving items.
    if (this.myStatus >= STATUS.LOCK) return undefined;
    const container = this.getContainTypeById(realId);
    if (container === CONTAINER_TYPE.MY) return GameEnum.ITEM_TIP_TRADE_OUT;
    return container === CONTAINER_TYPE.BAG ? GameEnum.ITEM_TIP_TRADE_IN : undefined;
  }

  // ---------------------------------------------------------------- changes

  iAddItem(slot: number, position: number) {
    // A slot that is already filled keeps its item. If the cell holds nothing that can be offered,
    // the slot stays undefined and nothing is given away.
    const item = (this.myProps[slot] ??= this.getPropFromMyBag(position));
    if (item) Global.model.autoUse.giveAway(item);
  }

  otherAddItem(slot: number, item: ItemInfo) {
    this.otherProps[slot] = copyFor(ForTrade, item);
  }

  iRemoveItem(slot: number) {
    // `delete` leaves a gap, so the items behind it keep their slot numbers; `splice` would shift
    // them away from the server's.
    delete this.myProps[slot];
  }

  otherRemoveItem(slot: number) {
    delete this.otherProps[slot];
  }

  setMyStatus(status: (typeof STATUS)[keyof typeof STATUS]) {
    // A repeated status raises no second event.
    if (status === this.myStatus) return;
    this.myStatus = status;
    // The type of `myEvents.get` accepts just the four statuses that have an entry, so BEFORE_LOCK
    // must be sorted out first.
    const event = status === STATUS.BEFORE_LOCK ? undefined : myEvents.get(status);
    if (event) MessageManager.event(event);
  }

  setOtherStatus(status: number) {
    if (status === this.otherStatus) return;
    this.otherStatus = status;
    // One event serves his lock and his confirmation alike; listeners read `otherStatus` to tell
    // them apart.
    if (status >= STATUS.LOCK) MessageManager.event(EventEnum.LOCK_OTHER_TRADE);
  }
}
