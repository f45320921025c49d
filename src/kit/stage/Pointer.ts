import type { Node, PointerInput } from '../display/Node';
import { nearControl, THUMB } from './nearControl';
import type { Stage } from './Stage';

/** One finger, or the mouse. */
interface Finger {
  index: number;
  /** Milliseconds. */
  pressedAt: number;
  /** What has come since then was not aimed at: a press in a first moment was aimed before that. */
  aimedAt: number;
  /** What it pressed, while it is down. */
  pressed: Node | undefined;
  /** It finishes a double click on that, whatever has come over it since. */
  isSecond: boolean;
  clickable: boolean;
}

/** Two clicks on one node within this time, in ms, are a double click. */
const doubleClickTime = 300;
/** Stage pixels between two clicks that are on one spot. */
const SPOT = 16;
/**
 * Milliseconds in which a place takes no press after something has been seen to come or go there: whoever presses has
 * aimed at what was there before.
 */
const FIRST_MOMENT = 300;
/**
 * The same where he has just pressed, for the second press is meant for what was there; and for a row that his press has moved, as
 * his hand may be on its way to the next.
 */
const HAND = 700;
/** Milliseconds after which it counts as seen, also where nothing is drawn. */
const LONGEST_FRAME = 5000;
/** Milliseconds after a click in which what comes may be its answer. */
const ANSWER = 1000;
/** Pixels in a wheel's unit: pixels, lines or pages, as the browser counts them. */
const wheelUnits = [1, 33, 400];

/** What has just come to its parent, or gone from it. */
interface Change {
  readonly view: Node;
  readonly parent: Node;
  readonly time: number;
  /** Not before it is drawn, which a busy device may do a second later. */
  seenAt: number;
  /** Nobody had pressed anything that could have called it. */
  readonly isUnasked: boolean;
  /** Milliseconds for which it takes no press once it is seen. */
  readonly moment: number;
}

/**
 * Turns the page's pointer events into events of the nodes under them. Every event goes to the node that was
 * hit, then to its ancestors up to the stage. Each finger presses and clicks on its own, so that a skill can be
 * tapped while the other thumb holds the joystick; `stage.mouseX` and `mouseY` follow only one, mostly the first,
 * but tell of each click where it was.
 */
export class Pointer {
  private readonly _fingers = new Map<number, Finger>();
  private _followed = 0;
  private _over: Node[] = [];
  private _lastClick: { target: Node; time: number; x: number; y: number } | undefined;
  /** Where the last finger has lifted. */
  private _released = { x: 0, y: 0 };
  private _releasedAt = -Infinity;
  private _changes: Change[] = [];

  constructor(private readonly _stage: Stage) {
    const { canvas } = _stage;
    canvas.style.touchAction = 'none';
    canvas.addEventListener('pointerdown', (event) => this.down(event));
    window.addEventListener('pointermove', (event) => this.move(event));
    window.addEventListener('pointerup', (event) => this.up(event));
    window.addEventListener('pointercancel', (event) => this.cancel(event));
    canvas.addEventListener('pointerleave', (event) => {
      if (event.pointerType === 'mouse' && !event.buttons) this.setOver(undefined, event);
    });
    canvas.addEventListener('wheel', (event) => this.wheel(event), { passive: false });
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }

  /** Until it lifts, `stage.mouseX` and `mouseY` tell where that finger is. */
  follow({ finger, stageX, stageY }: PointerInput) {
    this._followed = finger;
    Object.assign(this._stage, { mouseX: stageX, mouseY: stageY });
  }

  /** The press that goes on will not end in a click: it has become a drag. */
  cancelClick(finger = 0) {
    for (const one of this._fingers.values()) if (one.index === finger) one.clickable = false;
  }

  /** Whether the press that goes on may still end in a click: nobody has dragged anything by it. */
  mayClick(finger: number): boolean {
    for (const one of this._fingers.values()) if (one.index === finger) return one.clickable;
    return false;
  }

  /**
   * Whether the click that is being told of is the second half of a double click, whatever the first has hit. One that
   * code has made is none.
   */
  isRepeated(click: PointerInput | undefined): boolean {
    const last = this._lastClick;
    if (!last || !click) return false;
    const { stageX, stageY, time } = click;
    return time - last.time < doubleClickTime && Math.hypot(stageX - last.x, stageY - last.y) < SPOT;
  }

  /**
   * Something that covers others has come, or goes: for a moment no press is taken where it takes any. One for a button
   * that is covered just then still reaches it, unless that may have called what covers it.
   */
  spare(view: Node, parent: Node) {
    this.note(view, parent, { isUnasked: !this.isAnswer, moment: FIRST_MOMENT });
  }

  /** In that place now stands what stood elsewhere: for a moment it takes no press, which was meant for another. */
  hasMoved(view: Node) {
    if (!view.parent) return;
    this.note(view, view.parent, { isUnasked: false, moment: this.isAnswer ? HAND : FIRST_MOMENT });
  }

  private get isAnswer() {
    return performance.now() - this._releasedAt <= ANSWER;
  }

  private note(view: Node, parent: Node, kind: Pick<Change, 'isUnasked' | 'moment'>) {
    const time = performance.now();
    this._changes = this._changes.filter((change) => change.view !== view && isFresh(change, time, HAND));
    this._changes.push({ view, parent, time, seenAt: Infinity, ...kind });
  }

  /** A frame has been drawn: what has come or gone since the last can be seen now. */
  drawn() {
    // Counted, as in each frame: an iterator would take memory.
    for (let i = 0; i < this._changes.length; i++)
      if (this._changes[i].seenAt === Infinity) this._changes[i].seenAt = performance.now();
  }

  /** Whether a press at that point of the stage, made now or at `time`, is still meant for something else. */
  isTooEarly(x: number, y: number, time = performance.now()): boolean {
    return this.changesAt(x, y, time).length > 0;
  }

  private changesAt(x: number, y: number, time: number): Change[] {
    const isSpot =
      Math.hypot(x - this._released.x, y - this._released.y) < (THUMB / 2) * this._stage.pageScale;
    return this._changes.filter((change) => {
      const isAfterPress = isSpot && change.time >= this._releasedAt;
      if (!isFresh(change, time, isAfterPress ? HAND : change.moment)) return false;
      const place = change.parent.globalToLocal(x, y);
      return !!change.view.hit(place.x, place.y);
    });
  }

  private down(event: PointerEvent) {
    this.cancel(event);
    const { x, y } = this._stage.fromPage(event.clientX, event.clientY);
    const taken = new Set([...this._fingers.values()].map((finger) => finger.index));
    let index = 0;
    while (taken.has(index)) index++;
    const begun = this.halfClicked(event, x, y);
    const pressedAt = madeAt(event);
    const isEarly = !begun && this.isTooEarly(x, y, pressedAt);
    const changes = isEarly ? this.changesAt(x, y, pressedAt) : [];
    if (!changes.every(isCover)) return;
    const aimedAt = Math.min(pressedAt, ...changes.map(({ time }) => time));
    const target = begun ?? this.hitBelow(event, index, aimedAt);
    if (isEarly && !isButton(target, this._stage)) return;
    const finger = { index, pressedAt, aimedAt, pressed: target, isSecond: !!begun, clickable: true };
    this._fingers.set(event.pointerId, finger);
    if (index === 0) this.setOver(target, event);
    this.send('down', target, event, index);
  }

  /** What waits for the second half of a double click that this press would be. */
  private halfClicked({ timeStamp }: PointerEvent, x: number, y: number): Node | undefined {
    const last = this._lastClick;
    if (!last?.target.onStage || timeStamp - last.time >= doubleClickTime) return undefined;
    const isOnSpot = Math.hypot(x - last.x, y - last.y) < SPOT;
    return isOnSpot && isHeard('doubleclick', last.target, this._stage) ? last.target : undefined;
  }

  /** What a tap hits, below all that has come unasked since it was aimed. */
  private hitBelow(event: PointerEvent, finger: number, aimedAt: number): Node {
    const covers = this._changes.filter((change) => isCover(change) && change.time >= aimedAt);
    const before = covers.map(({ view }) => view.mouseEnabled);
    for (const { view } of covers) view.mouseEnabled = false;
    const target = this.hit(event, finger, true);
    covers.forEach(({ view }, i) => (view.mouseEnabled = before[i]));
    return target;
  }

  private move(event: PointerEvent) {
    // Another window, or a dialog of the browser, has taken the release.
    if (event.pointerType === 'mouse' && !event.buttons) this.cancel(event);
    const finger = this._fingers.get(event.pointerId);
    if (!finger && event.pointerType !== 'mouse') return;
    const index = finger?.index ?? 0;
    // A finger that drags over the map looks for no button.
    const isPress = finger?.clickable && !!finger.pressed && isButton(finger.pressed, this._stage);
    const target =
      event.target === this._stage.canvas || finger ? this.hit(event, index, isPress) : undefined;
    if (!target) return;
    if (index === 0) this.setOver(target, event);
    this.send('move', target, event, index);
  }

  private up(event: PointerEvent) {
    const finger = this._fingers.get(event.pointerId);
    if (!finger) return;
    this._fingers.delete(event.pointerId);
    const target = this.releasedOn(finger, event);
    this._released = this._stage.fromPage(event.clientX, event.clientY);
    this._releasedAt = performance.now();
    this.send('up', target, event, finger.index);
    this.leave(finger, target, event);
    if (finger.clickable) this.click(finger, target, event);
    this.forget(finger);
    if (event.pointerType !== 'mouse' && finger.index === 0) this.setOver(undefined, event);
  }

  private releasedOn(
    { index, pressedAt, aimedAt, pressed, isSecond, clickable }: Finger,
    event: PointerEvent,
  ): Node {
    if (isSecond && pressed) return pressed;
    // A longer press may itself have called what covers it now.
    const isTap = clickable && madeAt(event) < pressedAt + 2 * FIRST_MOMENT;
    return isTap ? this.hitBelow(event, index, aimedAt) : this.hit(event, index, clickable);
  }

  private click({ pressed, index }: Finger, released: Node, event: PointerEvent) {
    let target: Node | null | undefined = pressed;
    while (target && !target.contains(released)) target = target.parent;
    if (!target || (target === this._stage && pressed !== released)) return;
    if (target !== released && !target.catchesPointer) return;
    const { mouseX, mouseY } = this._stage;
    const place = this._stage.fromPage(event.clientX, event.clientY);
    Object.assign(this._stage, { mouseX: place.x, mouseY: place.y });
    this.send('click', target, event, index);
    Object.assign(this._stage, { mouseX, mouseY });
    const last = this._lastClick;
    const double = last?.target === target && event.timeStamp - last.time < doubleClickTime;
    this._lastClick = double ? undefined : { target, time: event.timeStamp, ...place };
    if (double) this.send('doubleclick', target, event, index);
  }

  /** The page took the finger away, as for a system gesture: whoever drags must let go, and nothing is clicked. */
  private cancel(event: PointerEvent) {
    const finger = this._fingers.get(event.pointerId);
    if (!finger) return;
    this._fingers.delete(event.pointerId);
    this.send('up', this._stage, event, finger.index);
    this.leave(finger, this._stage, event);
    this.forget(finger);
    if (finger.index === 0) this.setOver(undefined, event);
  }

  private forget({ index }: Finger) {
    if (index === this._followed) this._followed = 0;
  }

  private wheel(event: WheelEvent) {
    event.preventDefault();
    this.send('wheel', this.hit(event, 0), event, 0);
  }

  /** A mouse hits what lies under it. A finger that may still click is wider. */
  private hit(event: MouseEvent, finger: number, mayClick = false): Node {
    const stage = this._stage;
    const point = stage.fromPage(event.clientX, event.clientY);
    if (finger === this._followed) {
      stage.mouseX = point.x;
      stage.mouseY = point.y;
    }
    const hit = stage.hitAt(point.x, point.y);
    const isWide = mayClick && event instanceof PointerEvent && event.pointerType === 'touch';
    return isWide ? nearControl(stage, hit, point.x, point.y) : hit;
  }

  /** "over" and "out" go to each node that the pointer entered or left, without passing on. */
  private setOver(target: Node | undefined, event: MouseEvent) {
    if (target ? this._over[0] === target : !this._over.length) return;
    const path: Node[] = [];
    for (let node: Node | null | undefined = target; node; node = node.parent) path.push(node);
    const before = this._over;
    this._over = path;
    for (const node of before) if (!path.includes(node)) this.sendTo(node, 'out', node, event);
    for (const node of path) if (!before.includes(node)) this.sendTo(node, 'over', node, event);
  }

  /** "out" follows the first finger alone: what another has pressed, and slid off, hears it as that one lifts. */
  private leave({ index, pressed }: Finger, released: Node, event: MouseEvent) {
    if (!index) return;
    for (let node: Node | null | undefined = pressed; node && !node.contains(released); node = node.parent)
      this.sendTo(node, 'out', node, event);
  }

  private sendTo(node: Node, type: string, target: Node, event: MouseEvent) {
    if (node.listeners.has(type)) node.event(type, this.input(type, target, event, 0));
  }

  private send(type: string, target: Node, event: MouseEvent, finger: number) {
    const input = this.input(type, target, event, finger);
    // What is disabled is so with all that it holds.
    // The way up is taken first: a button that closes its window is still heard by the stage.
    const path: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) {
      if (node.disabled) path.length = 0;
      else path.push(node);
    }
    for (const node of path) {
      if (input.stopped) return;
      if (!node.listeners.has(type)) continue;
      input.currentTarget = node;
      node.event(type, input);
    }
  }

  private input(type: string, target: Node, event: MouseEvent, finger: number) {
    const { x, y } = this._stage.fromPage(event.clientX, event.clientY);
    return new Input(
      type,
      target,
      x,
      y,
      event.timeStamp,
      finger,
      event.ctrlKey,
      event instanceof WheelEvent ? event.deltaY * wheelUnits[event.deltaMode] : 0,
    );
  }
}

/** On a busy device that is long before it is told of. Some browsers count from another beginning: they are not believed. */
function madeAt({ timeStamp }: Event): number {
  const now = performance.now();
  return timeStamp <= now && timeStamp > now - LONGEST_FRAME ? timeStamp : now;
}

const isFresh = ({ time, seenAt }: Change, now: number, moment: number) =>
  now < Math.min(seenAt, time + LONGEST_FRAME) + moment;

const isCover = ({ isUnasked, view }: Change) => isUnasked && view.onStage;

/** The map is none: it would lead the player away from what has come. */
const isButton = (target: Node, stage: Stage) => isHeard('click', target, stage);

function isHeard(type: string, target: Node, stage: Stage): boolean {
  for (let node: Node | null = target; node && node !== stage; node = node.parent)
    if (node.listeners.has(type)) return true;
  return false;
}

class Input implements PointerInput {
  currentTarget: Node;
  stopped = false;

  constructor(
    readonly type: string,
    readonly target: Node,
    readonly stageX: number,
    readonly stageY: number,
    readonly time: number,
    readonly finger: number,
    readonly ctrlKey: boolean,
    readonly delta: number,
  ) {
    this.currentTarget = target;
  }

  stopPropagation() {
    this.stopped = true;
  }
}
