/*
 * Decides which notice buttons stand in the row, where they stand and what a tap does. Rows of the
 * table come in by two ways, `followRedDots` for systems and red dots and `request` for events
 * from features, and both end in `setPresent`, which adds or recycles a cell. `isShowNotice` on
 * the shared table row carries the state of the mark to the cell, so it has to be set before the
 * cell's `initData` runs.
 */
import { TIP_NOT_HERE } from '../../../core/commonWords';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { removeFrom } from '../../../core/helpers/lists';
import { MessageManager } from '../../../core/MessageManager';
import { Box } from '../../../kit/display/Box';
import type { Node, PointerInput } from '../../../kit/display/Node';
import { FixedPlaces } from '../../../ui/main/FixedPlaces';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { placeButton } from '../../../ui/main/placeButton';
import { UIBase } from '../../../ui/UIBase';
import type { TbNoticeButton } from '../tables';
import { MainNoticeButtonRender, noticeCell, noticeMargin } from './MainNoticeButtonRender';
import { mayShow, presenceOf } from './presence';

/** `clickHide` of a row. */
const OnTap = { REMOVE: 1, UNMARK: 2 };

/**
 * Up to here a `linkID` is a link for `assist`; above it, a key of `noticeActions`.
 */
const LAST_LINK = 99_999;

const { width, height } = mainPlaces.notices;
const cellsOfARow = Math.floor(width / noticeCell);

/** A second row begins above the end of the first, and runs back: above its beginning the panel of advice may stand. */
function place(cell: Node, index: number) {
  const row = Math.floor(index / cellsOfARow);
  const column = index % cellsOfARow;
  // With five cells to a row, index 4 and index 5 both get x = 4 * 74 + 7 = 303, the latter one
  // row higher.
  const x = (row % 2 ? cellsOfARow - 1 - column : column) * noticeCell + noticeMargin;
  placeButton(cell, x, -row * height);
}

/** The row of notice buttons. It lives inside the chat bar, and goes on while that is off the stage. */
export class MainNoticeButtonMediator extends UIBase<Box, Node> {
  private readonly _itemList: MainNoticeButtonRender[] = [];
  /** From the left. */
  private readonly _places = new FixedPlaces<TbNoticeButton>();

  override get mdrName() {
    return 'MainNoticeButtonMediator';
  }

  override show(host: Node) {
    this.parent = host;
    super.show(host);
  }

  /**
   * The early requests come last: they add cells to `_view`, which must exist, and the row already
   * listens when the manager stops doing so, so no request falls between.
   */
  protected override initMdr() {
    this._view = Object.assign(new Box(), { mouseThrough: true });
    this._view.on('click', this, this.onTap);
    MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.followRedDots);
    MessageManager.on(EventEnum.SYS_OPENED, this, this.followRedDots);
    MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, this, this.request);
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => {
      this._places.forget();
      this.arrange();
    });
    for (const kind of Global.model.noticeButtons.takeEarlyRequests()) this.request(true, kind);
  }

  protected override opened() {
    this.followRedDots();
  }

  /**
   * Rows without a presence are skipped, so what a request brought stays.
   */
  private followRedDots() {
    for (const row of Object.values(Global.model.tabBase.tbNoticeButtonData)) {
      const presence = presenceOf(row);
      if (!presence) continue;
      row.isShowNotice = presence.isMarked;
      this.setPresent(row, presence.isPresent);
    }
    // `setPresent` leaves a cell alone that is already there, so a changed mark reaches it here.
    for (const cell of this._itemList) cell.initData(cell.row);
  }

  /**
   * A kind without a row, or one not meant for phones, is dropped silently.
   */
  private request(isShown: boolean, kind: number) {
    const row = Global.model.tabBase.tbNoticeButtonData[kind];
    if (row && mayShow(row)) this.setPresent(row, isShown);
  }

  private setPresent(row: TbNoticeButton, isPresent: boolean) {
    const cells = this._itemList;
    const cell = cells.find((one) => one.row === row);
    // Asking twice for the same state changes nothing, so there is at most one cell to a row.
    if (isPresent === !!cell) return;
    if (!cell) {
      cells.push(this._view.addChild(MainNoticeButtonRender.create().initData(row)));
      return this.arrange();
    }
    // No new arrangement follows, so the neighbours keep their places under the finger until a
    // button is added or a map completes.
    removeFrom(cells, cell);
    cell.recovery();
  }

  private arrange() {
    // Sorts the list itself; the sort is stable, so cells with equal `Sort` keep their order.
    const cells = this._itemList.sort((a, b) => a.Sort - b.Sort);
    this._places.settle(cells.map(({ row }) => row)).forEach((row, index) => {
      const cell = cells.find((one) => one.row === row);
      if (cell) place(cell, index);
    });
  }

  private onTap({ target }: PointerInput) {
    const cell = this._itemList.find((one) => one.contains(target));
    if (!cell) return;
    // Returns before any effect, so the button and its mark outlast a tap in the arena.
    if (Global.model.scene.isInJJC) return void Global.model.tips.showTip(TIP_NOT_HERE);
    const { row } = cell;
    const clock = contributions.noticeClocks?.[row.id];
    // A clock that runs out overrides `clickHide`: ending at 90,000, it unmarks at server time
    // 30,000 and removes from 90,000 on. A waiting clock leaves the choice to the row.
    const whileRunning = clock && clock.end() > Global.serverTime ? OnTap.UNMARK : OnTap.REMOVE;
    const effect = clock && !clock.isWait ? whileRunning : row.clickHide;
    if (effect === OnTap.REMOVE) this.setPresent(row, false);
    else if (effect === OnTap.UNMARK) {
      // Without this the next `initData` would draw the mark again.
      row.isShowNotice = false;
      cell.clearNotice();
    }
    this.act(row, cell);
  }

  /**
   * Row 6 with `linkID` 0 runs action 6, and a `linkID` of 100,001 runs the action of that number.
   * A key without an action does nothing.
   */
  private act({ id, linkID }: TbNoticeButton, button: Node) {
    if (linkID > 0 && linkID <= LAST_LINK) Global.model.assist.toLink(linkID);
    else contributions.noticeActions?.[linkID > 0 ? linkID : id]?.(button);
  }
}
