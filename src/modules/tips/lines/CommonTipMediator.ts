import { View } from '../../../kit/display/View';
import { pool } from '../../../kit/events/Pool';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { LayoutManager } from '../../../ui/LayoutManager';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { color, text as texts } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { CommonTipUI } from './CommonTipUI';

/** Above the dialogs. */
const zOrder = 1001;
/** Milliseconds between two new lines, of the rise, and until and of the fade. */
const PAUSE = 200;
const RISE = 200;
const STAY = 1600;
const FADE = 400;

/** One kind of lines: how many, how far apart, and how they look. */
export interface LineStyle {
  readonly pool: string;
  readonly limit: number;
  readonly step: number;
  /** One that says the same as the last of those that wait is not shown again: six pieces put on at once are one change. */
  readonly saysOnce?: boolean;
  dress(line: InstanceType<typeof CommonTipUI>): void;
  /** Runs once the text is set. */
  fit(line: InstanceType<typeof CommonTipUI>): void;
}

const floating: LineStyle = {
  pool: 'CommonTipView',
  limit: 5,
  step: 33,
  saysOnce: true,
  dress(line) {
    line.anchorX = line.anchorY = 0.5;
    Object.assign(line.html_info, { ...texts.overlay, color: color.text, align: 'center', y: 8 });
  },
  fit(line) {
    line.img_bg.width = Math.max(line.html_info.textWidth + 240, 400);
    line.img_bg.x = (line.width - line.img_bg.width) / 2;
    line.html_info.width = line.img_bg.width;
    line.html_info.x = line.img_bg.x;
  },
};

/** Where the newest line stands, and the lowest point from which a floating one rises. */
export const LINES_TOP = 200;
export const FLOATING_END = LINES_TOP + floating.step * 1.5;

/** Where it stands while the notice of a new level shows. */
const ABOVE_LEVEL = mainPlaces.levelUp.top - floating.step / 2;

/** Short messages that rise into view, stay a moment and fade, without stopping play. */
export class CommonTipMediator extends UIBase<View, string> {
  protected readonly style: LineStyle = floating;
  private readonly _waiting: string[] = [];
  protected readonly _lines: InstanceType<typeof CommonTipUI>[] = [];
  private _lastTime = -Infinity;

  constructor() {
    super(stage);
  }

  protected override initMdr() {
    this._view = Object.assign(new View(), { zOrder, mouseEnabled: false });
  }

  protected override registerN() {
    // The notice of a new level may come while they show.
    this.subscribe(UIBase.SHOW, this.place);
  }

  override show(text: string) {
    super.show(text);
    if (!this.style.saysOnce || this._waiting.at(-1) !== text) this._waiting.push(text);
    // While somebody speaks, gains wait.
    if (this._waiting.length > this.style.limit * (UiModel.isSpokenTo ? 2 : 1)) this._waiting.shift();
    timer.frameLoop(1, this, this.check);
  }

  protected check() {
    const now = timer.currTimer;
    if (now - this._lastTime < PAUSE) return;
    this._lastTime = now;
    if (this._lines.length >= this.style.limit) return;
    const text = this._waiting.shift();
    if (text === undefined) timer.clear(this, this.check);
    else this.add(text);
  }

  private add(text: string) {
    const { style, _lines: lines } = this;
    let line = pool.take(style.pool) as InstanceType<typeof CommonTipUI> | undefined;
    if (!line) style.dress((line = new CommonTipUI()));
    line.html_info.html = text;
    style.fit(line);
    this._view.addChild(line);
    lines.forEach((one, index) => {
      Tween.to(one, { y: (lines.length - index) * -style.step }, RISE);
    });
    line.alpha = 1;
    line.pos(0, style.step);
    Tween.to(line, { y: 0 }, RISE);
    Tween.to(line, { alpha: 0 }, FADE, { delay: STAY, onComplete: () => this.removeOldest() });
    lines.push(line);
    this.place();
  }

  protected place() {
    // The lines stand on both sides of their container's place.
    this._view.width = 0;
    LayoutManager.add(this._view, 1, 0, 0, UiModel.isLevelTold ? ABOVE_LEVEL : LINES_TOP);
  }

  private removeOldest() {
    const line = this._lines.shift();
    if (!line) return;
    Tween.stopAll(line);
    line.removeSelf();
    line.html_info.html = '';
    pool.put(this.style.pool, line);
    if (this._lines.length) this.place();
    else if (!this._waiting.length) this.hide();
  }
}
