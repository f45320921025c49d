import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import { CommonEffect } from '../../ui/effects/CommonEffect';
import { GuideUI } from './GuideUI';
import type { Anchor } from './hosts';
import type { TbGuide } from './TbGuide';

const POOL = 'GuideView';
const RING = 'YinDaoTeXiao';

/** By a row's direction (`DIR_TOP` …): the side of the anchor on which the arrow stands, and how it is turned. */
const sides = [
  { x: 0, y: -1, rotation: 270 },
  { x: 1, y: 0, rotation: 0 },
  { x: 0, y: 1, rotation: 90 },
  { x: -1, y: 0, rotation: 180 },
] as const;
type Side = (typeof sides)[number];

/** The way of the bob, and its milliseconds. */
const BOB = 16;
const BOB_TIME = 500;
/** From the arrow's middle to its hint behind or beside it, and from the hint's edge to the words. */
const BEHIND = 20;
const BESIDE = 28;
const PADDING = 14;

/** An arrow with its hint. Its own place is the point at which it aims. */
export class GuideView extends Node {
  static create(): GuideView {
    return pool.take<GuideView>(POOL) ?? new GuideView();
  }

  uiParent: Node | undefined;
  private readonly _ui = this.addChild(new GuideUI());
  private _ring: CommonEffect | undefined;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  init(row: TbGuide, { parent, x, y }: Anchor): this {
    const ui = this._ui;
    const [hasRing, hasArrow, distance = 0] = row.effectArr;
    const side = sides[parseInt(row.mobilePos, 10) % sides.length] ?? sides[0];
    const at = (away: number) => ({ x: side.x * away, y: side.y * away });
    ui.visible = hasArrow === 1;
    ui.img_arrow.rotation = side.rotation;
    const start = parent.globalToLocal(0, 0).x - x;
    const end = parent.globalToLocal(stage.width, 0).x - x;
    const reach = distance + BOB;
    this.showHint(row.info, side, { left: -start - reach, right: end - Math.abs(side.x) * reach });
    if (hasRing === 1)
      this._ring ??= this.addChild(CommonEffect.create().createAni(Global.uiEffectPath + RING));
    Object.assign(ui, at(distance + BOB));
    Tween.to(ui, at(distance), BOB_TIME, { repeat: Infinity, yoyo: true, replace: true });
    this.uiParent = parent;
    this.pos(x, y).show();
    return this;
  }

  /** On top of all else in its parent. */
  show() {
    this.uiParent?.addChild(this);
  }

  recovery() {
    Tween.stopAll(this._ui);
    this._ring?.recovery();
    this._ring = this.uiParent = undefined;
    this.removeSelf();
    if (!this.destroyed) pool.put(POOL, this);
  }

  /**
   * In one line: behind an arrow that lies, and beside one that stands, or it would cover the words above and below its
   * button. Where the stage has no room behind the arrow, the words run downwards; where it ends beside it, they stand on
   * the other side.
   */
  private showHint(info: string, side: Side, room: { left: number; right: number }) {
    const { img_plate: plate, lb_info: words } = this._ui;
    plate.visible = !!info;
    words.text = info;
    const behind = side.x > 0 ? room.right : room.left;
    if (side.x && words.width + 2 * PADDING + BEHIND > behind) words.text = [...info].join('\n');
    const [width, height] = [words.width + 2 * PADDING, words.height + 2 * PADDING];
    const [isRight, away] = side.x ? [side.x > 0, BEHIND] : [BESIDE + width <= room.right, BESIDE];
    const x = isRight ? away : -away - width;
    plate.size(width, height).pos(x, -height / 2);
    words.pos(plate.x + PADDING, plate.y + PADDING);
  }
}
