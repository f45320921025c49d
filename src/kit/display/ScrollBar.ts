import { stage } from '../stage/Stage';
import { Ease } from '../time/Ease';
import { timer } from '../time/Timer';
import { Tween } from '../time/Tween';
import { Image } from './Image';
import { Node, type PointerInput } from './Node';

/** Page pixels that a press must move before it is a drag and no longer a click: no finger rests quite still. */
const dragThreshold = 8;
/** Part of the speed that is left after one millisecond of coasting, and of coasting beyond an end. */
const friction = 0.9975;
const brake = 0.98;
/** Pixels per millisecond below which coasting ends. */
const slowest = 0.03;
/** Part of the wheel's way that is scrolled, and the milliseconds in which. */
const wheelShare = 0.6;
const wheelTime = 150;

/** What each finger drags. Of lists within one another the first that moves keeps the finger. */
const dragged = new Map<number, Node>();

/**
 * Scrolls one axis of a list or panel: by drag with a swing, by wheel, by its thumb, or by code. It works without
 * being seen; a skin makes it visible. Event: "change", with each new value.
 */
export class ScrollBar extends Node {
  /** How far a drag may pull beyond the ends. */
  elasticDistance = 0;
  /** Milliseconds in which it swings back. */
  elasticBackTime = 500;
  touchScrollEnable = true;
  mouseWheelEnable = true;
  private _value = 0;
  private _max = 0;
  private _page = 0;
  private _velocity = 0;
  /** The value that a running `tweenTo` has reached, apart from `value`, which others may tween. */
  private readonly _glide = { value: 0 };
  /** Where it leads; NaN when none runs. */
  private _goal = NaN;
  private _finger = -1;
  private _dragging = false;
  private _last = 0;
  private _lastTime = 0;
  private _track: Image | undefined;
  private _thumb: Image | undefined;

  constructor(
    private readonly _target: Node,
    public sideways: boolean,
  ) {
    super();
    _target.on('down', this, this.press);
    _target.on('wheel', this, this.wheel);
    _target.on('undisplay', this, this.rest);
  }

  /** Pixels scrolled from the start; beyond 0 to `max` only while it swings. */
  get value() {
    return this._value;
  }
  set value(value: number) {
    this.halt();
    this.moveTo(Math.max(0, Math.min(value, this._max)));
  }

  get max() {
    return this._max;
  }

  /** Track and thumb: "Common/scroll.png" has its thumb in "Common/scroll$bar.png". Empty hides the bar. */
  get skin() {
    return this._track?.skin ?? '';
  }
  set skin(value: string) {
    this._track ??= this.addChild(new Image());
    if (!this._thumb) {
      this._thumb = this.addChild(new Image());
      this._thumb.on('down', this, this.pressThumb);
    }
    this._track.skin = value;
    this._thumb.skin = value.replace(/(\.\w+)$/, '$$bar$1');
    this._track.on('loaded', this, this.showThumb);
    this.showThumb();
  }

  /** Tells how much there is to scroll, and how much of it is seen. */
  setRange(content: number, page: number) {
    this._max = Math.max(0, Math.ceil(content - page));
    this._page = page;
    if (this._finger < 0 && this._value > this._max) this.value = this._max;
    this.showThumb();
  }

  /** Moves there in some milliseconds. */
  tweenTo(value: number, duration: number, done?: () => void) {
    this.stopScroll();
    const { _glide: glide } = this;
    glide.value = this._value;
    this._goal = Math.max(0, Math.min(value, this._max));
    Tween.to(glide, { value: this._goal }, duration, {
      ease: Ease.cubicOut,
      onUpdate: () => this.moveTo(glide.value),
      onComplete: () => {
        this._goal = NaN;
        done?.();
      },
    });
  }

  stopScroll() {
    Tween.stopAll(this);
    this.halt();
  }

  /** Ends its own movement. */
  private halt() {
    Tween.stopAll(this._glide);
    timer.clear(this, this.coast);
    this._velocity = 0;
    this._goal = NaN;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.showThumb();
  }

  private moveTo(value: number) {
    if (value === this._value) return;
    this._value = value;
    this.showThumb();
    this.event('change');
  }

  private along({ stageX, stageY }: PointerInput) {
    const { x, y } = this._target.globalToLocal(stageX, stageY);
    return this.sideways ? x : y;
  }

  private press(input: PointerInput) {
    if (!this.touchScrollEnable || this._finger >= 0) return;
    const moving = this._velocity !== 0;
    this.stopScroll();
    this._finger = input.finger;
    this._dragging = false;
    this._last = this.along(input);
    this._lastTime = input.time;
    stage.on('move', this, this.drag);
    stage.on('up', this, this.drop);
    // A tap on a running list stops it and chooses nothing.
    if (moving) stage.pointer.cancelClick(input.finger);
  }

  private drag(input: PointerInput) {
    if (input.finger !== this._finger) return;
    const at = this.along(input);
    const distance = this._last - at;
    if (!this._dragging) {
      const isStill = Math.abs(distance) < dragThreshold * stage.pageScale;
      if (isStill || (this._max <= 0 && !this.elasticDistance)) return;
      if ((dragged.get(input.finger) ?? this._target) !== this._target) {
        this.letGo();
        return;
      }
      dragged.set(input.finger, this._target);
      this._dragging = true;
      stage.pointer.cancelClick(input.finger);
    }
    const time = Math.max(1, input.time - this._lastTime);
    this._velocity = this._velocity * 0.4 + (distance / time) * 0.6;
    this._last = at;
    this._lastTime = input.time;
    const next = this._value + (this.isBeyond ? distance / 2 : distance);
    const limit = this.elasticDistance;
    this.moveTo(Math.max(-limit, Math.min(next, this._max + limit)));
  }

  private drop(input: PointerInput) {
    if (input.finger !== this._finger) return;
    this.letGo();
    // A finger that rested before it was lifted throws nothing.
    if (!this._dragging || input.time - this._lastTime > 80) this._velocity = 0;
    this._dragging = false;
    if (this.isBeyond) this.swingBack();
    else if (Math.abs(this._velocity) > slowest) timer.frameLoop(1, this, this.coast);
  }

  /** It left the stage, maybe in the middle of a pull: it comes back in order. */
  private rest() {
    this.letGo();
    this._dragging = false;
    this.value = this._value;
  }

  private letGo() {
    if (dragged.get(this._finger) === this._target) dragged.delete(this._finger);
    this._finger = -1;
    stage.off('move', this, this.drag);
    stage.off('up', this, this.drop);
    stage.off('move', this, this.dragThumb);
  }

  private coast() {
    const { delta } = timer;
    this._velocity *= (this.isBeyond ? brake : friction) ** delta;
    const next = this._value + this._velocity * delta;
    const limit = this.elasticDistance;
    const reached = Math.max(-limit, Math.min(next, this._max + limit));
    this.moveTo(reached);
    if (reached === next && Math.abs(this._velocity) > slowest) return;
    this.stopScroll();
    if (this.isBeyond) this.swingBack();
  }

  private get isBeyond() {
    return this._value < 0 || this._value > this._max;
  }

  private swingBack() {
    this.tweenTo(this._value, this.elasticBackTime);
  }

  private wheel(input: PointerInput) {
    if (!this.mouseWheelEnable || this._max <= 0) return;
    input.stopPropagation();
    // Turns of the wheel add up, also while the way of the last one is not yet covered.
    const from = isNaN(this._goal) ? this._value : this._goal;
    this.tweenTo(from + input.delta * wheelShare, wheelTime);
  }

  private showThumb() {
    const { _track: track, _thumb: thumb } = this;
    if (!track || !thumb) return;
    track.visible = thumb.visible = this._max > 0 && !!track.skin;
    const length = this.sideways ? this.width : this.height;
    const size = Math.max(24, Math.round((length * this._page) / (this._page + this._max)));
    const at = ((length - size) * Math.max(0, Math.min(this._value, this._max))) / (this._max || 1);
    if (this.sideways) {
      track.width = length;
      thumb.width = size;
      thumb.x = at;
    } else {
      track.height = length;
      thumb.height = size;
      thumb.y = at;
    }
  }

  private pressThumb(input: PointerInput) {
    input.stopPropagation();
    this.stopScroll();
    this._finger = input.finger;
    this._last = this.along(input);
    stage.on('move', this, this.dragThumb);
    stage.on('up', this, this.drop);
    stage.pointer.cancelClick(input.finger);
  }

  private dragThumb(input: PointerInput) {
    if (input.finger !== this._finger || !this._thumb) return;
    const at = this.along(input);
    const length = this.sideways ? this.width - this._thumb.width : this.height - this._thumb.height;
    this.value += ((at - this._last) * this._max) / (length || 1);
    this._last = at;
  }
}
