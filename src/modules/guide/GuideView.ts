import { Global } from '../../core/Global';
import type { TbGuide } from '../../core/tables/TbGuide';
import { Node } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { Tween } from '../../kit/time/Tween';
import { CommonEffect } from '../../ui/effects/CommonEffect';
import { GuideUI } from './GuideUI';
import type { Anchor } from './hosts';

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
const BOB = 30;
const BOB_TIME = 500;
/** From the arrow's middle to its hint, and from the hint's edge to the words. */
const TO_HINT = 20;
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
    this.showHint(row.info, side);
    if (hasRing === 1)
      this._ring ??= this.addChild(CommonEffect.create().createAni(Global.uiEffectPath + RING));
    Object.assign(ui, at(distance + BOB));
    Tween.to(ui, at(distance), BOB_TIME, { repeat: Infinity, yoyo: true, replace: true });
    this.uiParent = parent;
    this.visible = true;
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

  /** Behind the arrow; above and below it the words run downwards. */
  private showHint(info: string, side: Side) {
    const { img_plate: plate, lb_info: words } = this._ui;
    plate.visible = !!info;
    words.text = side.y ? [...info].join('\n') : info;
    const [width, height] = [words.width + 2 * PADDING, words.height + 2 * PADDING];
    const start = (sign: number, length: number) => sign * (TO_HINT + length / 2) - length / 2;
    plate.size(width, height).pos(start(side.x, width), start(side.y, height));
    words.pos(plate.x + PADDING, plate.y + PADDING);
  }
}
