/*
 * Cuts an array into pages and gives the list one page at a time. Both data methods and a swipe go
 * through the `page` setter, which clamps the number, refills the list and moves the dots. One
 * finger at a time is followed on the stage, from its press until it lifts, turns a page or the
 * list leaves.
 */
import type { List } from '../../kit/display/List';
import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { MediatorDisPlayManager } from '../effects/MediatorDisPlayManager';

/** Pixels of a swipe that turn the page. */
const swipeDistance = 100;
const mostDots = 9;

/** Turns the pages of a list by swipes. The second list shows a dot for each page. */
export class NewPageList<C extends Node = Node, D extends Node = Node> {
  private _items: readonly unknown[] = [];
  private _page = 0;
  private _from = 0;
  /**
   * -1 while no finger is followed.
   */
  private _finger = -1;

  constructor(
    private readonly _list: List<C>,
    private readonly _dots?: List<D>,
  ) {
    _list.mouseEnabled = true;
    _list.scrollBar.touchScrollEnable = _list.scrollBar.mouseWheelEnable = false;
    _list.on('down', this, this.press);
    _list.on('undisplay', this, this.letGo);
    if (_dots) _dots.selectEnable = false;
  }

  get page(): number {
    return this._page;
  }
  set page(page: number) {
    // `pageCount` is at least 1, so an empty list stays on page 0.
    this._page = Math.max(0, Math.min(page, this.pageCount - 1));
    const size = this.pageSize;
    this._list.array = this._items.slice(this._page * size, (this._page + 1) * size);
    this.showDots();
  }

  get pageCount(): number {
    return Math.max(1, Math.ceil(this._items.length / this.pageSize));
  }

  /** Shows the first page of new items. */
  initData(items: readonly unknown[]) {
    this._items = items;
    this.page = 0;
  }

  /** Keeps the page, as far as there is one. */
  refreshData(items: readonly unknown[]) {
    this._items = items;
    // Looks idle, but the setter clamps the page to the new count and slices the new items.
    this.page = this._page;
  }

  private get pageSize() {
    return this._list.repeatX * this._list.repeatY;
  }

  private showDots() {
    const dots = this._dots;
    if (!dots) return;
    const { pageCount, _page: page } = this;
    const shown = Math.min(pageCount, mostDots);
    // Keeps the current dot in the middle, except near the ends. Of 20 pages, page 10 shows 6 to
    // 14 with dot 4 selected; page 18 shows 11 to 19 with dot 7.
    const first = Math.max(0, Math.min(page - Math.floor(mostDots / 2), pageCount - shown));
    dots.array = Array.from({ length: shown }, (_, index) => first + index);
    dots.selectedIndex = page - first;
  }

  private press({ stageX, finger }: PointerInput) {
    if (this._finger >= 0) return;
    this._finger = finger;
    this._from = stageX;
    stage.on('move', this, this.drag);
    stage.on('up', this, this.letGo);
  }

  private drag({ stageX, finger }: PointerInput) {
    const distance = stageX - this._from;
    if (finger !== this._finger || Math.abs(distance) <= swipeDistance) return;
    stage.pointer.cancelClick(finger);
    // Before the page turns, so that one swipe turns one page however far it goes on.
    this.letGo();
    const before = this._page;
    this.page += distance < 0 ? 1 : -1;
    // At the first or last page the clamp leaves the number as it was, and nothing slides.
    if (this._page === before) return;
    const { DIR_LETF, DIR_RIGHT } = MediatorDisPlayManager;
    MediatorDisPlayManager.playView(this._list, distance < 0 ? DIR_LETF : DIR_RIGHT, true, 80, 200);
  }

  private letGo(input?: PointerInput) {
    if (input && input.finger !== this._finger) return;
    this._finger = -1;
    stage.off('move', this, this.drag);
    stage.off('up', this, this.letGo);
  }
}
