import { AttackResultEnum } from '#proto/common';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import type { TbBloodEffect } from '../../../core/tables/TbBloodEffect';
import { FontClip } from '../../../kit/display/FontClip';
import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';
import { Ease } from '../../../kit/time/Ease';
import { timer } from '../../../kit/time/Timer';

/** The kind of the number that tells of experience. */
export const EXPERIENCE_KIND = 999;
/** At once; for one more the oldest goes. */
export const MOST_NUMBERS = 60;
/** So many numbers make way for each other; what comes on top of them covers one. */
const MOST_ROWS = 4;

const SIGNS: Record<number, string | undefined> = { 1: '+', 2: '-' };
const HEAD_SHEET = '0123456789.';
const HEAD_SPACING = -5;

export interface NumberOptions {
  /** The small number in front, for the kinds that have one. */
  headNumber?: number;
  /** Without one it moves with the map, and its place is in map pixels. */
  parent?: Node;
}

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/**
 * A number that flies up from a hit. A row of "bloodEffect_1" tells how its kind looks and moves. They are used again
 * and again, and one loop moves them all.
 */
export class BloodEffect extends Node {
  private static readonly _idle: BloodEffect[] = [];
  /** The oldest first. */
  private static readonly _flying: BloodEffect[] = [];

  static creat(): BloodEffect {
    return (
      this._idle.pop() ?? (this._flying.length < MOST_NUMBERS ? new BloodEffect() : this._flying.shift()!)
    );
  }

  static get flying(): readonly BloodEffect[] {
    return this._flying;
  }

  static removeAll() {
    for (const number of this._flying.splice(0)) number.recover();
  }

  private static stepAll() {
    const flying = this._flying;
    let kept = 0;
    for (let i = 0; i < flying.length; i++) {
      if (flying[i].step()) flying[kept++] = flying[i];
      else flying[i].recover();
    }
    flying.length = kept;
    if (!kept) timer.clear(this, this.stepAll);
  }

  kind = 0;
  readonly number = this.addChild(new FontClip());
  private _head: Image | undefined;
  private _headNumber: FontClip | undefined;
  private _row!: TbBloodEffect;
  private _startTime = 0;
  private _fromX = 0;
  private _fromY = 0;
  private _landX = 0;
  private _landY = 0;

  constructor() {
    super();
    this.name = 'BloodEffect';
    this.mouseEnabled = false;
    this.number.on('resize', this, this.arrange);
  }

  /** A kind without a row shows nothing. */
  start(kind: number, text: string, x: number, y: number, { headNumber = 0, parent }: NumberOptions = {}) {
    const row = ConfigModel.instance.atkEffectVo(kind);
    if (!row) {
      this.recover();
      return;
    }
    this.kind = kind;
    this._row = row;
    this.fill(
      (SIGNS[row.positive] ?? '') + text + (kind === AttackResultEnum.HORSESUITHURT ? '%' : ''),
      headNumber,
    );

    const [left, top, right, bottom] = row.pointArr;
    this._fromX = x + (Number(row.starXYOff[0]) || 0);
    this._fromY = y + (Number(row.starXYOff[1]) || 0);
    this._landX = x + left + Math.floor(Math.random() * (right - left));
    this._landY = y + top + Math.floor(Math.random() * (bottom - top));
    this._startTime = timer.currTimer;
    (parent ?? Global.model.world.scene2d.topSceneContainer).addChild(this);
    this.makeWay();
    this.step();
    if (BloodEffect._flying.push(this) === 1) timer.frameLoop(1, BloodEffect, BloodEffect.stepAll);
  }

  /** Where it would cover another number, it lands above that. */
  private makeWay() {
    for (let row = 1; row < MOST_ROWS; row++) {
      const covered = BloodEffect._flying.find(this.covers, this);
      if (!covered) return;
      this._landY = covered._landY - this.reachTo(covered, 'height');
    }
  }

  private covers(other: BloodEffect): boolean {
    return (
      other.parent === this.parent &&
      Math.abs(other._landX - this._landX) < this.reachTo(other, 'width') &&
      Math.abs(other._landY - this._landY) < this.reachTo(other, 'height')
    );
  }

  /** From middle to middle of two that touch when they have landed. */
  private reachTo(other: BloodEffect, side: 'width' | 'height'): number {
    return (this[side] * this._row.scales[2] + other[side] * other._row.scales[2]) / 2;
  }

  private fill(text: string, headNumber: number) {
    const { _row: row, number } = this;
    if (row.head_url) {
      this._head ??= this.addChild(new Image()).on('loaded', this, this.arrange);
      this._head.skin = row.head_url;
    }
    if (row.headNum_url) {
      this._headNumber ??= this.addChild(
        Object.assign(new FontClip(), { sheet: HEAD_SHEET, spaceX: HEAD_SPACING }),
      );
      this._headNumber.skin = row.headNum_url;
      this._headNumber.value = headNumber;
    }
    if (this._head) this._head.visible = !!row.head_url;
    if (this._headNumber) this._headNumber.visible = !!row.headNum_url;
    number.visible = !!row.num_url;
    if (number.visible) {
      number.skin = row.num_url;
      if (number.sheet !== row.num_distribution) number.sheet = row.num_distribution;
      if (number.spaceX !== row.spacing) number.spaceX = row.spacing;
      number.value = text;
    }
    this.anchorX = row.anchorArr[0] || 0;
    this.anchorY = row.anchorArr[1] || 0;
    this.arrange();
  }

  /** The small number, the picture and the number stand in a line. */
  private arrange() {
    const { number, _headNumber: small } = this;
    const head = this._head?.visible ? this._head : undefined;
    const [[smallX = 0, smallY = 0], [numberX = 0, numberY = 0] = []] = this._row.offsetArr;
    if (head && small?.visible) small.pos(smallX - small.width, (head.height - small.height) / 2 + smallY);
    if (head) number.pos(head.width + numberX, (head.height - number.height) / 2 + numberY);
    else number.pos(0, 0);
    this.size(number.visible ? number.x + number.width : (head?.width ?? 0), (head ?? number).height);
  }

  /** Flies to its landing, settles there, waits, and drifts away. False when that is over. */
  private step(): boolean {
    const { speeds, pointArr } = this._row;
    let time = timer.currTimer - this._startTime;
    if (time < speeds[0]) {
      const share = Ease.quadOut(time / speeds[0]);
      this.pos(between(this._fromX, this._landX, share), between(this._fromY, this._landY, share));
      this.mix(0, share);
    } else if ((time -= speeds[0]) < speeds[1] + speeds[2]) {
      this.pos(this._landX, this._landY);
      this.mix(1, time < speeds[1] ? Ease.quadIn(time / speeds[1]) : 1);
    } else if ((time -= speeds[1] + speeds[2]) < speeds[3]) {
      const share = Ease.quadIn(time / speeds[3]);
      this.pos(this._landX + pointArr[4] * share, this._landY + pointArr[5] * share);
      this.mix(2, share);
    } else return false;
    return true;
  }

  private mix(phase: number, share: number) {
    const { scales, alphas } = this._row;
    this.scale = between(scales[phase], scales[phase + 1], share);
    this.alpha = between(alphas[phase], alphas[phase + 1], share);
  }

  private recover() {
    this.removeSelf();
    BloodEffect._idle.push(this);
  }
}
