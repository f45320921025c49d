import { Global } from '../../core/Global';
import { Image } from '../../kit/display/Image';
import { control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { playCommonEffect } from '../effects/commonEffects';
import { ImageFlyToTarget } from '../effects/ImageFlyToTarget';
import { gap } from '../theme';
import { UIHelper } from '../UIHelper';

const STARS = 10;
const SIZE = 30;
const STEP = SIZE + gap.tight;
const [DARK, LIT] = ['Common/xingxing.png', 'Common/xingxing01.png'];
/** Milliseconds from the burst to the light. */
const KINDLING = 50;

export interface StarRowProps extends NodeProps {
  /** How many there are; ten when absent. */
  stars?: number;
}

export interface Kindling {
  /** A spark flies to the star from the middle of this node. */
  from?: Node;
  /** The larger celebration. */
  isNewGrade?: boolean;
}

/** Stars, of which the first ones are lit. It is as wide as they are. */
export class StarRow extends Node {
  private readonly _stars: Image[] = [];
  private _count = 0;
  /** Counts what it was told: a spark that arrives late must not undo something newer. */
  private _told = 0;
  private _shown = 0;
  private _lastCount = 0;

  constructor() {
    super();
    this.stars = STARS;
    this.on('undisplay', this, this.settle);
  }

  get stars(): number {
    return this._stars.length;
  }
  set stars(total: number) {
    const { _stars: stars } = this;
    for (const star of stars.splice(total)) star.destroy();
    while (stars.length < total) {
      stars.push(this.addChild(new Image().pos(stars.length * STEP, 0).size(SIZE, SIZE)));
    }
    this.size(total * STEP - gap.tight, SIZE);
    this.draw();
  }

  /** Those that are lit now. */
  get count(): number {
    return this._count;
  }

  /** At once. */
  show(count: number) {
    this.light(count, this.note(count));
  }

  /** Celebrates the last of so many stars, and then lights them. */
  kindle(count: number, { from, isNewGrade }: Kindling = {}) {
    if (!this.onStage) return this.show(count);
    if (count || isNewGrade) UIHelper.showEffectStar(this, Number(!!isNewGrade));
    if (!count) return this.show(count);
    const told = this.note(count);
    const star = { x: (count - 1) * STEP + SIZE / 2, y: SIZE / 2 };
    const burst = () => {
      playCommonEffect(this, 'sqBarBoom', star.x, star.y, { loop: false, id: count });
      timer.once(KINDLING, this, () => this.light(count, told));
    };
    if (!from) return burst();
    const { x, y } = from.localToGlobal(from.width / 2, from.height / 2);
    const spark = `${Global.uiModulesPath}common/img_boom.png`;
    ImageFlyToTarget.create().start(this, spark, this.globalToLocal(x, y), star, { onEnd: burst });
  }

  private note(count: number): number {
    this._lastCount = count;
    return ++this._told;
  }

  /** Sparks end with the stage, and never arrive. */
  private settle() {
    timer.clearAll(this);
    this.light(this._lastCount, this._told);
  }

  private light(count: number, told: number) {
    if (told < this._shown) return;
    this._shown = told;
    this._count = count;
    this.draw();
  }

  private draw() {
    this._stars.forEach((star, i) => (star.skin = i < this._count ? LIT : DARK));
  }
}

export const starRow = control<StarRow, StarRowProps>(StarRow);
