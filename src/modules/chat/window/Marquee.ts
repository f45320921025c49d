import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';

const START_X = 470;
const REPEATS = 3;
const LAST_ROW = 6;
const FADE = 2000;
/** A row's `time` counts in these milliseconds. */
const TIME_UNIT = 10;

interface Strip {
  readonly sayTxt: { x: number; text: string; readonly width: number };
  readonly clipBg: { alpha: number };
}

/** Scrolls the announcements through the head of the chat window: each text three times, and a pause after a row. */
export class Marquee {
  /** Pixels a second. */
  readonly speed = 80;
  /** How often the current text has been started. */
  private shufflingTime = 0;
  /** The row, and the text in it. */
  private starPos = 1;
  private smallPos = 0;
  private _isPausing = false;

  constructor(private readonly strip: Strip) {}

  start() {
    this.stop();
    this.strip.clipBg.alpha = 1;
    this.scroll();
  }

  /** A row whose pause is cut short counts as finished. */
  stop() {
    Tween.stopAll(this.strip.sayTxt);
    Tween.stopAll(this.strip.clipBg);
    timer.clear(this, this.start);
    if (!this._isPausing) return;
    this._isPausing = false;
    const next = this.starPos + 1;
    this.starPos = next <= LAST_ROW && Global.model.chat.gmContentData[next] ? next : 1;
    this.smallPos = this.shufflingTime = 0;
  }

  private get row() {
    return Global.model.chat.gmContentData[this.starPos];
  }

  private get textId(): string | undefined {
    return this.row?.content.split(',')[this.smallPos];
  }

  private scroll() {
    const { textId, strip } = this;
    const { sayTxt } = strip;
    sayTxt.text = (textId && Lang.get(textId)) ?? '';
    if (!sayTxt.text) return;
    this.shufflingTime++;
    sayTxt.x = START_X;
    const duration = ((sayTxt.width + START_X) / this.speed) * 1000;
    Tween.to(sayTxt, { x: -sayTxt.width }, duration, { onComplete: () => this.scrolled() });
  }

  private scrolled() {
    if (this.shufflingTime >= REPEATS) {
      this.shufflingTime = 0;
      this.smallPos++;
    }
    if (this.textId) return this.scroll();
    this._isPausing = true;
    Tween.to(this.strip.clipBg, { alpha: 0 }, FADE);
    timer.once(this.row.time * TIME_UNIT, this, this.start);
  }
}
