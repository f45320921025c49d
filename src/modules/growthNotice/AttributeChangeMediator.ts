/*
 * Shows risen attributes as a column that grows upwards. opened puts texts in a queue, and a check
 * on each frame releases at most one per interval. A released line fades in at the bottom, is
 * pushed up by its followers, and flies off after its stay. The mediator hides itself once the
 * queue and the set of shown lines are both empty.
 */
import { Global } from '../../core/Global';
import { PoolUtils } from '../../core/load/PoolUtils';
import { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { AttributeChangeItemRender as Cell } from './AttributeChangeItemRender';

const SIGN = 'AttributeChangeItemRender';
/** Lines that stand before new ones wait, and how many more may wait. */
const MOST_STANDING = 5;
const MOST_BEYOND = 2;
const LINE_STEP = 40;
const GONE_AT = -300;

// Milliseconds
const INTERVAL = 300;
const FADE_IN = 400;
const MAKE_ROOM = 80;
const STAY = 1000;
const FADE_OUT = 300;

/** A column of the attributes that have risen, one line after another. */
export class AttributeChangeMediator extends UIBase<Node, readonly string[]> {
  /** What waits, the oldest first. */
  private _infoList: string[] = [];
  /** The lines that have faded in, the oldest first. */
  private _list: Cell[] = [];
  private readonly _shown = new Set<Cell>();
  /**
   * So the very first check doesn't have to wait for the interval.
   */
  private _prevTime = -Infinity;

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'AttributeChangeMediator';
  }

  protected override initMdr() {
    this._view = Object.assign(new Node(), { mouseEnabled: false });
  }

  protected override registerN() {
    LayoutManager.add(this._view.size(0, 0), 0, 2, 250, -300);
  }

  protected override opened(texts: readonly string[]) {
    const all = [...this._infoList, ...texts];
    const room = MOST_STANDING + MOST_BEYOND - this._list.length;
    // The oldest texts are dropped when there are too many: nine with no line standing leave the
    // last seven. Without the lower bound, five texts and room for seven would start at -2 and
    // keep just two.
    this._infoList = all.slice(Math.max(0, all.length - room));
    timer.frameLoop(1, this, this.check);
  }

  private check() {
    const now = Global.serverTime;
    if (now - this._prevTime < INTERVAL) return;
    this._prevTime = now;
    if (this._list.length >= MOST_STANDING) return;
    const text = this._infoList.shift();
    if (text !== undefined) return this.addLine(text);
    timer.clear(this, this.check);
    this.hideIfDone();
  }

  private addLine(text: string) {
    // Comes before the new line joins _shown, or that line would be pushed up as well.
    this.makeRoom();
    const cell = this._view.addChild(PoolUtils.getItemByClass(SIGN, Cell)).pos(0, 0);
    this._shown.add(cell);
    cell.fill(text);
    cell.alpha = 0;
    Tween.to(cell, { alpha: 1 }, FADE_IN, { onComplete: () => void this._list.push(cell) });
    // Starts at 1000 ms, well after the fade-in has ended at 400, so the two never pull at alpha
    // together. A line is gone after 1300.
    Tween.to(cell, { y: GONE_AT, alpha: 0 }, FADE_OUT, {
      delay: STAY,
      onComplete: () => {
        this.removeLine(cell);
        this.hideIfDone();
      },
    });
  }

  /** Before the next one comes: two in one place would read as one number. */
  private makeRoom() {
    // A line enters _list at full alpha, so one in there with less is on its way out; moving it
    // would fight with its last flight. One that is still fading in isn't in the list yet and does
    // move.
    const isLeaving = (cell: Cell) => cell.alpha < 1 && this._list.includes(cell);
    const standing = [...this._shown].filter((cell) => !isLeaving(cell));
    // Three lines go to -120, -80 and -40, which leaves 0 free for the newcomer.
    standing.forEach((cell, i) => Tween.to(cell, { y: (i - standing.length) * LINE_STEP }, MAKE_ROOM));
  }

  private removeLine(cell: Cell) {
    // A tween left running would go on moving the cell after the pool has lent it out again.
    Tween.stopAll(cell);
    this._list = this._list.filter((one) => one !== cell);
    this._shown.delete(cell);
    PoolUtils.recover(SIGN, cell.removeSelf());
  }

  private hideIfDone() {
    if (!this._shown.size && !this._infoList.length) this.hide();
  }

  override hide() {
    timer.clear(this, this.check);
    this._infoList = [];
    for (const cell of this._shown) this.removeLine(cell);
    super.hide();
  }
}
