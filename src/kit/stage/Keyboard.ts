import { timer } from '../time/Timer';
import type { Stage } from './Stage';

/** Page pixels between a field and the keyboard. */
const GAP = 8;
/** Milliseconds in which a keyboard has gone for certain. */
const GOING = 700;
/**
 * Milliseconds in which the stage stays where it is. After a tap the browser also sends a mouse's press to that place,
 * and the new field keeps the focus only if it still lies there.
 */
const TAP_ENDS = 100;

/**
 * The keyboard that a phone shows while a field has the focus. It covers the page or makes it lower. The stage keeps
 * its size and turn all the same, and is lifted until the field stands above the keyboard.
 */
export class Keyboard {
  /** Page pixels by which the stage is lifted. */
  lift = 0;
  private _field: HTMLElement | undefined;
  private _isGoing = false;
  /** The page has changed while the stage kept its size. */
  private _isLate = false;
  private _pageWidth = 0;
  private _pageHeight = 0;

  constructor(private readonly _stage: Stage) {
    for (const type of ['resize', 'scroll'])
      window.visualViewport?.addEventListener(type, () => this.showField());
  }

  /** Somebody writes, on a phone or not. */
  get isOpen(): boolean {
    return !!this._field;
  }

  open(field: HTMLElement) {
    this._field = field;
    timer.once(TAP_ENDS, this, this.showField);
  }

  /** Whoever writes is interrupted; what he has written stays. */
  leave() {
    this._field?.blur();
  }

  close(field: HTMLElement) {
    if (this._field !== field) return;
    this._field = undefined;
    this._isGoing = true;
    timer.once(GOING, this, this.gone);
    timer.once(TAP_ENDS, this, this.showField);
  }

  /** Whether a change of the page is only the keyboard's doing. Else notes the size that the stage now takes. */
  takesRoom(): boolean {
    const { innerWidth, innerHeight } = window;
    const isLower = innerWidth === this._pageWidth && innerHeight <= this._pageHeight;
    this._isLate = isLower && (!!this._field || this._isGoing);
    if (this._isLate) return true;
    this._pageWidth = innerWidth;
    this._pageHeight = innerHeight;
    return false;
  }

  private gone() {
    this._isGoing = false;
    if (this._field) return;
    // The browser may have moved the page by itself.
    window.scrollTo(0, 0);
    if (this._isLate) this._stage.fit();
  }

  private showField() {
    const { _field: field, _stage: stage } = this;
    const seen = window.visualViewport;
    let lift = 0;
    if (field && seen) {
      const { top, bottom } = field.getBoundingClientRect();
      const [room, over] = [top - seen.offsetTop, bottom - seen.offsetTop - seen.height];
      // A field that is higher than the room shows its beginning.
      lift = Math.max(0, Math.round(this.lift + Math.min(over + GAP, room - GAP)));
    }
    if (lift === this.lift) return;
    this.lift = lift;
    stage.canvas.style.top = `${-lift}px`;
    if (field) field.style.top = stage.canvas.style.top;
  }
}
