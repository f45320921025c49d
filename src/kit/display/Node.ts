import type { Container } from 'pixi.js';
import { EventDispatcher } from '../events/EventDispatcher';
import { ScissorClip } from '../stage/ScissorClip';
import { Tween } from '../time/Tween';
import { type Docking, dock, dockingEdges, hangsOver } from './Docking';
import { NodeView } from './NodeView';

export interface NodeProps extends Docking {
  /** Makes the node a field of its view, and the name a click on it fires. */
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  scaleX?: number;
  scaleY?: number;
  scale?: number;
  rotation?: number;
  pivotX?: number;
  pivotY?: number;
  anchorX?: number;
  anchorY?: number;
  alpha?: number;
  visible?: boolean;
  zOrder?: number;
  gray?: boolean;
  disabled?: boolean;
  clip?: boolean;
  blend?: 'normal' | 'add';
  mouseEnabled?: boolean;
  mouseThrough?: boolean;
  tag?: unknown;
}

export interface Point {
  x: number;
  y: number;
}

export interface Area extends Point {
  width: number;
  height: number;
}

/** What pointer listeners get. `target` is what was hit, on every level that the event passes. */
export interface PointerInput {
  readonly type: string;
  readonly target: Node;
  currentTarget: Node;
  readonly stageX: number;
  readonly stageY: number;
  /** When it happened, in ms of the page's clock: a busy page hears of it later. */
  readonly time: number;
  /** 0 for the first finger or the mouse. */
  readonly finger: number;
  readonly ctrlKey: boolean;
  /** Of the wheel, in pixels; positive downwards. */
  readonly delta: number;
  stopPropagation(): void;
}

const pointerEvents = ['click', 'down', 'up', 'move', 'over', 'out', 'doubleclick', 'wheel'];

let lastId = 0;

/**
 * Everything on the stage. Events of its own: "added" and "removed" (from its parent), "display" and
 * "undisplay" (it came onto or left the stage, also by way of an ancestor), "resize", and the pointer's:
 * "down", "up", "move", "over", "out", "click", "doubleclick", "wheel".
 *
 * A removed node stays usable; only `destroy` ends it.
 */
export class Node extends EventDispatcher {
  /** A number that no other node has. */
  readonly $_GID = ++lastId;
  name = '';
  parent: Node | null = null;
  /** In drawing order: by z-order, then as they were added. Change it through the methods. */
  readonly children: Node[] = [];
  /**
   * False: neither the node nor its children are hit, and what lies below gets the pointer. True: it is hit in
   * its whole rectangle. Undefined: it is hit as soon as somebody listens to its pointer events.
   */
  mouseEnabled: boolean | undefined = undefined;
  /** Only its children are hit. */
  mouseThrough = false;
  /** Replaces the node's own rectangle for hit tests. */
  hitArea: Area | undefined = undefined;
  /** What PixiJS draws for it; for kit code only. */
  readonly view: Container = new NodeView();

  /** What the parent adds to its own view: more than `view` where a node is drawn elsewhere than it stands. */
  get drawn(): Container {
    return this.view;
  }

  protected _width = NaN;
  protected _height = NaN;
  private _x = 0;
  private _y = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchorX = NaN;
  private _anchorY = NaN;
  private _zOrder = 0;
  private _gray = false;
  private _disabled = false;
  private _onStage = false;
  private _docking: Docking | undefined;
  private _dockArea: Area | undefined;
  private _clip: ScissorClip | undefined;
  private _clipArea: Area | undefined;
  private _destroyed = false;
  /** Drawn things of its own that lie below its children. */
  private _skins = 0;

  // ---------------------------------------------------------------- place and look

  get x() {
    return this._x;
  }
  set x(value: number) {
    this._x = value;
    this.view.x = value;
  }

  get y() {
    return this._y;
  }
  set y(value: number) {
    this._y = value;
    this.view.y = value;
  }

  pos(x: number, y: number): this {
    this._x = x;
    this._y = y;
    this.view.position.set(x, y);
    return this;
  }

  /** The set width, or else that of the content. */
  get width(): number {
    return isNaN(this._width) ? this.measureWidth() : this._width;
  }
  set width(value: number) {
    if (value === this._width) return;
    this._width = value;
    this.sizeChanged();
  }

  get height(): number {
    return isNaN(this._height) ? this.measureHeight() : this._height;
  }
  set height(value: number) {
    if (value === this._height) return;
    this._height = value;
    this.sizeChanged();
  }

  size(width: number, height: number): this {
    if (width === this._width && height === this._height) return this;
    this._width = width;
    this._height = height;
    this.sizeChanged();
    return this;
  }

  /** Size as its parent sees it. */
  get displayWidth() {
    return this.width * this.scaleX;
  }
  get displayHeight() {
    return this.height * this.scaleY;
  }

  get scaleX() {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
    this.dock();
  }
  get scaleY() {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
    this.dock();
  }
  get scale() {
    return this.view.scale.x;
  }
  set scale(value: number) {
    this.view.scale.set(value);
    this.dock();
  }

  /** Degrees, clockwise. */
  get rotation() {
    return this.view.angle;
  }
  set rotation(value: number) {
    this.view.angle = value;
  }

  /** The point of the node, in its own pixels, that stands at x and y. */
  get pivotX() {
    return isNaN(this._anchorX) ? this._pivotX : this._anchorX * this.width;
  }
  set pivotX(value: number) {
    this._pivotX = value;
    this._anchorX = NaN;
    this.placePivot();
  }
  get pivotY() {
    return isNaN(this._anchorY) ? this._pivotY : this._anchorY * this.height;
  }
  set pivotY(value: number) {
    this._pivotY = value;
    this._anchorY = NaN;
    this.placePivot();
  }

  /** The pivot as a fraction of the size, kept when the size changes. */
  get anchorX() {
    return isNaN(this._anchorX) ? 0 : this._anchorX;
  }
  set anchorX(value: number) {
    this._anchorX = value;
    this.placePivot();
  }
  get anchorY() {
    return isNaN(this._anchorY) ? 0 : this._anchorY;
  }
  set anchorY(value: number) {
    this._anchorY = value;
    this.placePivot();
  }

  get alpha() {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }

  get visible() {
    return this.view.visible;
  }
  set visible(value: boolean) {
    this.view.visible = value;
  }

  /** True when it and all above it are visible and on the stage. */
  get displayed(): boolean {
    return this.visible && (this.parent ? this.parent.displayed : this._onStage);
  }

  /** Sorts siblings; equal values keep the order in which they were added. */
  get zOrder() {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (value === this._zOrder) return;
    this._zOrder = value;
    const { parent } = this;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.insert(this, parent.children.length);
  }

  /** Drawn without colour, with all it holds. */
  get gray() {
    return this._gray;
  }
  set gray(value: boolean) {
    if (value === this._gray) return;
    this._gray = value;
    this.grayChanged();
  }

  /** Greyed and not clickable. */
  get disabled() {
    return this._disabled;
  }
  set disabled(value: boolean) {
    if (value === this._disabled) return;
    this._disabled = value;
    this.gray = value;
  }

  /** Cuts off what lies outside its rectangle. Not for turned nodes. */
  get clip() {
    return !!this._clip;
  }
  set clip(value: boolean) {
    if (value === !!this._clip) return;
    if (value) {
      this._clip = new ScissorClip(this);
      this.view.addEffect(this._clip);
    } else if (this._clip) {
      this.view.removeEffect(this._clip);
      this._clip = undefined;
    }
  }

  /** Cuts off what lies outside this part of it, as for the filled part of a bar. */
  get clipArea() {
    return this._clipArea;
  }
  set clipArea(value: Area | undefined) {
    this._clipArea = value;
    this.clip = !!value;
  }

  get blend() {
    return this.view.blendMode as 'normal' | 'add';
  }
  set blend(value: 'normal' | 'add') {
    this.view.blendMode = value;
  }

  /** Shows only what lies under this shape, which is drawn in the node's own pixels. */
  set mask(shape: Node | null) {
    this.view.mask = shape?.view ?? null;
    if (shape) this.addSkin(shape.view);
  }

  /** Keeps what is drawn inside in a list of its own: for large layers whose neighbours change often. */
  set isLayer(value: boolean) {
    this.view.isRenderGroup = value;
  }

  // ---------------------------------------------------------------- docking

  // Distances to the parent's edges and centre; NaN where none is set.
  declare left: number;
  declare right: number;
  declare top: number;
  declare bottom: number;
  declare centerX: number;
  declare centerY: number;

  static {
    for (const edge of dockingEdges) {
      Object.defineProperty(this.prototype, edge, {
        get(this: Node) {
          return this._docking?.[edge] ?? NaN;
        },
        set(this: Node, value: number) {
          this._docking = { ...this._docking, [edge]: isNaN(value) ? undefined : value };
          this.dock();
        },
      });
    }
  }

  /** The part of it in which its children dock; the whole of it when undefined. */
  get dockArea() {
    return this._dockArea;
  }
  set dockArea(value: Area | undefined) {
    this._dockArea = value;
    for (const child of this.children) child.dock();
  }

  private dock() {
    if (this._docking && this.parent) dock(this, this.parent, this._docking);
  }

  private placePivot() {
    this.view.pivot.set(this.pivotX, this.pivotY);
    this.dock();
  }

  // ---------------------------------------------------------------- size

  /** The content's width, for nodes without a width of their own. */
  protected measureWidth(): number {
    let width = 0;
    for (const child of this.children) {
      if (child.visible && !hangsOver(child.right))
        width = Math.max(width, child.x - child.pivotX * child.scaleX + child.displayWidth);
    }
    return width;
  }
  protected measureHeight(): number {
    let height = 0;
    for (const child of this.children) {
      if (child.visible && !hangsOver(child.bottom))
        height = Math.max(height, child.y - child.pivotY * child.scaleY + child.displayHeight);
    }
    return height;
  }

  /** To be called when the size or the measured content changed. */
  protected sizeChanged() {
    if (!isNaN(this._anchorX) || !isNaN(this._anchorY)) this.view.pivot.set(this.pivotX, this.pivotY);
    this.dock();
    for (let i = 0; i < this.children.length; i++) this.children[i].dock();
    this.event('resize');
    this.contentChanged();
  }

  /** Lets boxes that take their size from their content follow it, from the parent up. */
  private contentChanged(parent = this.parent) {
    for (let box = parent; box && (isNaN(box._width) || isNaN(box._height)); box = box.parent) {
      if (!isNaN(box._anchorX) || !isNaN(box._anchorY)) box.view.pivot.set(box.pivotX, box.pivotY);
      box.dock();
      box.event('resize');
    }
  }

  /** To be called when `grayed` may have changed; controls redraw themselves here. */
  protected grayChanged() {
    for (const child of this.children) child.grayChanged();
  }

  /** True when it or anything above it is grey. */
  get grayed(): boolean {
    return this._gray || !!this.parent?.grayed;
  }

  // ---------------------------------------------------------------- tree

  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.children.length);
  }

  addChildren(...children: Node[]): this {
    for (const child of children) this.addChild(child);
    return this;
  }

  addChildAt<T extends Node>(child: T, index: number): T {
    if (child.parent === this) {
      this.children.splice(this.children.indexOf(child), 1);
      this.insert(child, index);
      return child;
    }
    child.removeSelf();
    child.parent = this;
    this.insert(child, index);
    child.dock();
    if (child.grayed) child.grayChanged();
    child.event('added');
    child.contentChanged();
    if (this._onStage && child.parent === this) child.setOnStage(true);
    return child;
  }

  removeChild<T extends Node>(child: T): T {
    if (child.parent !== this) return child;
    const grayed = child.grayed;
    this.children.splice(this.children.indexOf(child), 1);
    this.view.removeChild(child.drawn);
    child.parent = null;
    if (grayed) child.grayChanged();
    child.event('removed');
    if (!this._destroyed) child.contentChanged(this);
    if (child._onStage && !child.parent) child.setOnStage(false);
    return child;
  }

  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  removeChildren(from = 0, to = this.children.length) {
    for (const child of this.children.slice(from, to)) this.removeChild(child);
  }

  destroyChildren() {
    for (const child of this.children.slice()) child.destroy();
  }

  getChildByName(name: string): Node | undefined {
    return this.children.find((child) => child.name === name);
  }

  getChildIndex(child: Node) {
    return this.children.indexOf(child);
  }

  contains(node: Node | null): boolean {
    for (; node; node = node.parent) if (node === this) return true;
    return false;
  }

  get onStage() {
    return this._onStage;
  }

  get destroyed() {
    return this._destroyed;
  }

  /** Ends the node and all it holds, and frees what they keep. */
  destroy() {
    if (this._destroyed) return;
    this._destroyed = true;
    Tween.stopAll(this);
    this.removeSelf();
    this.destroyChildren();
    this.offAll();
    this.drawn.destroy({ children: true });
  }

  private insert(child: Node, index: number) {
    const { children } = this;
    let at = Math.min(index, children.length);
    while (at > 0 && children[at - 1]._zOrder > child._zOrder) at--;
    while (at < children.length && children[at]._zOrder < child._zOrder) at++;
    children.splice(at, 0, child);
    this.view.addChildAt(child.drawn, this._skins + at);
  }

  /** It came onto the stage or left it: what each control of a kind does then, without a listener for each. */
  protected stageChanged() {}

  protected setOnStage(value: boolean) {
    if (value === this._onStage) return;
    this._onStage = value;
    this.stageChanged();
    this.event(value ? 'display' : 'undisplay');
    // Most have none, and a copy takes memory.
    if (!this.children.length) return;
    for (const child of this.children.slice()) if (child.parent === this) child.setOnStage(value);
  }

  /** Adds something drawn by PixiJS that belongs to the node itself, below its children. */
  protected addSkin<T extends Container>(skin: T): T {
    this.view.addChildAt(skin, this._skins++);
    return skin;
  }

  protected removeSkin(skin: Container) {
    if (skin.parent !== this.view) return;
    this.view.removeChild(skin);
    this._skins--;
  }

  // ---------------------------------------------------------------- pointer

  /** Whether the node itself catches the pointer. */
  get catchesPointer(): boolean {
    if (this.mouseThrough) return false;
    if (this.mouseEnabled !== undefined) return this.mouseEnabled;
    if (!this.listeners.size) return false;
    return pointerEvents.some((type) => this.listeners.has(type));
  }

  /** A text that is pressed: so low that a finger may miss it. */
  get isLink(): boolean {
    return false;
  }

  /** Whether a point in its own pixels lies on it. */
  hitTest(x: number, y: number): boolean {
    return this.hitArea ? inside(this.hitArea, x, y) : x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** The topmost node under a point given in the parent's pixels. */
  hit(parentX: number, parentY: number): Node | undefined {
    if (!this.visible || this.mouseEnabled === false || this._destroyed) return undefined;
    const { x, y } = this.fromParent(parentX, parentY);
    if (this._clip && !inside(this._clip, x, y)) return undefined;
    for (let i = this.children.length - 1; i >= 0; i--) {
      const hit = this.children[i].hit(x, y);
      if (hit) return hit;
    }
    return this.catchesPointer && this.hitTest(x, y) ? this : undefined;
  }

  /**
   * Whether anything of it is drawn in an area given in the parent's pixels. What is turned counts as if it stood upright.
   * Whole pixels will do: fractions would take memory for each node below it, and so would the node's own fields.
   */
  isDrawnIn(left: number, top: number, right: number, bottom: number): boolean {
    const { alpha, pivot, position, scale, visible } = this.view;
    if (!visible || !alpha) return false;
    const x = Math.floor((left - position.x) / scale.x + pivot.x);
    const y = Math.floor((top - position.y) / scale.y + pivot.y);
    const toX = Math.ceil((right - position.x) / scale.x + pivot.x);
    const toY = Math.ceil((bottom - position.y) / scale.y + pivot.y);
    const { _clip: clip } = this;
    if (clip && !(x < clip.x + clip.width && toX > clip.x && y < clip.y + clip.height && toY > clip.y))
      return false;
    if (this._skins && x < this.width && toX > 0 && y < this.height && toY > 0) return true;
    for (let i = 0; i < this.children.length; i++)
      if (this.children[i].isDrawnIn(x, y, toX, toY)) return true;
    return false;
  }

  /** The same for an area of the stage. Taken down to the node point by point, it would take memory. */
  isDrawnOver({ x, y, width, height }: Area): boolean {
    // Where the parent's pixels begin, and how large they are.
    let left = 0;
    let top = 0;
    let scaleX = 1;
    let scaleY = 1;
    for (let above = this.parent; above?.parent; above = above.parent) {
      const { pivot, position, scale } = above.view;
      left = (left - pivot.x) * scale.x + position.x;
      top = (top - pivot.y) * scale.y + position.y;
      scaleX *= scale.x;
      scaleY *= scale.y;
    }
    return this.isDrawnIn(
      Math.floor((x - left) / scaleX),
      Math.floor((y - top) / scaleY),
      Math.ceil((x + width - left) / scaleX),
      Math.ceil((y + height - top) / scaleY),
    );
  }

  // ---------------------------------------------------------------- coordinates

  fromParent(x: number, y: number): Point {
    const { scale, rotation } = this.view;
    let dx = x - this._x;
    let dy = y - this._y;
    if (rotation) {
      const cos = Math.cos(rotation);
      const sin = Math.sin(rotation);
      [dx, dy] = [dx * cos + dy * sin, dy * cos - dx * sin];
    }
    return { x: dx / scale.x + this.pivotX, y: dy / scale.y + this.pivotY };
  }

  toParent(x: number, y: number): Point {
    const { scale, rotation } = this.view;
    const dx = (x - this.pivotX) * scale.x;
    const dy = (y - this.pivotY) * scale.y;
    if (!rotation) return { x: dx + this._x, y: dy + this._y };
    const cos = Math.cos(rotation);
    const sin = Math.sin(rotation);
    return { x: dx * cos - dy * sin + this._x, y: dx * sin + dy * cos + this._y };
  }

  localToGlobal(x: number, y: number): Point {
    if (!this.parent) return { x, y };
    const above = this.toParent(x, y);
    return this.parent.localToGlobal(above.x, above.y);
  }

  globalToLocal(x: number, y: number): Point {
    if (!this.parent) return { x, y };
    const above = this.parent.globalToLocal(x, y);
    return this.fromParent(above.x, above.y);
  }
}

function inside(area: Area, x: number, y: number) {
  return x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;
}
