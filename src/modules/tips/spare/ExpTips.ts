/*
 * Shows amounts of experience that fade out one after another. An opening only queues its amount
 * and starts the chain if none is running; the end of each fade calls for the next, until the
 * queue is empty and the view hides.
 */
import { stage } from '../../../kit/stage/Stage';
import { Tween } from '../../../kit/time/Tween';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { ExpTipsUI } from './ExpTipsUI';

const LEFT_OF_MIDDLE = 260;
const TOP = 300;
const FADE = 2000;
const MOST_WAITING = 5;

/** Gains of experience in painted digits, one at a time. They stay below windows. */
export class ExpTips extends UIBase<InstanceType<typeof ExpTipsUI>, string> {
  private readonly _waiting: string[] = [];
  private _isFading = false;

  constructor() {
    super(layers.layHudContainer);
  }

  protected override initMdr() {
    this._view = new ExpTipsUI();
  }

  protected override opened(amount: string) {
    // Drops the oldest. With three waiting the count is -2, which splice takes as none.
    this._waiting.splice(0, this._waiting.length - MOST_WAITING);
    this._waiting.push(amount);
    if (!this._isFading) this.next();
  }

  override hide() {
    // A fade left running would call next after the view is hidden.
    if (this._view) Tween.stopAll(this._view);
    this._waiting.length = 0;
    this._isFading = false;
    super.hide();
  }

  private next() {
    const ui = this._view;
    const amount = this._waiting.shift();
    if (amount === undefined) return this.hide();
    this._isFading = true;
    ui.exp.value = amount;
    ui.pos(stage.width / 2 - LEFT_OF_MIDDLE, TOP).alpha = 1;
    Tween.to(ui, { alpha: 0 }, FADE, { onComplete: () => this.next() });
  }
}
