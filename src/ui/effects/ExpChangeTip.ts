/*
 * Shows a gain as a word picture with a number behind it, which flies from one point to another. A
 * caller takes a tip with `create` and hands it to `start`, which runs two tweens in a row. At the
 * end the tip puts itself back into the pool, so nobody may hold on to it after `onEnd`.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';
import type { Node, Point } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { Ease } from '../../kit/time/Ease';
import { Tween } from '../../kit/time/Tween';

const POOL = 'ExpChangeTip';
const FIRST_SCALE = 0.1;
/** Between the word and the number. */
const APART = 2;

const ExpChangeTipUI = view(
  'ui.tips.ExpChangeTipUI',
  box({ width: 240, height: 30, anchorX: 0.5, anchorY: 1, mouseEnabled: false }, [
    image({ name: 'img_type', centerY: 0 }),
    fontClip({ name: 'fc_num', sheet: '1234567890+', centerY: 0 }),
  ]),
);

export interface GainFlight {
  /** Pictures: the word, and the digits "1234567890+". */
  readonly word: string;
  readonly digits: string;
  readonly from: Point;
  readonly to: Point;
  /** At the end. */
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly duration?: number;
  readonly onEnd?: () => void;
}

/** A gain that flies off: "魂值 +12". It grows on the first quarter of its way, and fades on the rest. */
export class ExpChangeTip extends ExpChangeTipUI {
  static create(): ExpChangeTip {
    return (pool.take(POOL) as ExpChangeTip | undefined) ?? new ExpChangeTip();
  }

  constructor() {
    super();
    // The word's width can change when its picture arrives, so the number is placed again then.
    this.img_type.on('resize', this, this.placeNumber);
  }

  start(parent: Node, value: number, flight: GainFlight) {
    const { from, to, scaleX = 1, scaleY = 1, duration = 1000, onEnd } = flight;
    parent.addChild(this);
    this.img_type.skin = flight.word;
    this.fc_num.skin = flight.digits;
    this.fc_num.value = `+${value}`;
    this.placeNumber();
    // A tip from the pool still has the alpha 0 and the full scale of its last flight.
    Object.assign(this, { x: from.x, y: from.y, alpha: 1, scale: FIRST_SCALE });

    const ease = Ease.circOut;
    const quarter = duration / 4;
    // From y 400 to y 200 this leg ends at 350. It already reaches the final x, so the fade moves
    // along y alone.
    const grown = { x: to.x, y: Math.floor(from.y - (from.y - to.y) / 4), scaleX, scaleY };
    // `onEnd` runs while the tip is still on its parent and not yet in the pool.
    const end = () => {
      onEnd?.();
      this.recover();
    };
    const fade = () => Tween.to(this, { y: to.y, alpha: 0 }, duration - quarter, { ease, onComplete: end });
    Tween.to(this, grown, quarter, { ease, replace: true, onComplete: fade });
  }

  private placeNumber() {
    this.fc_num.x = this.img_type.width + APART;
  }

  private recover() {
    this.removeSelf();
    this.img_type.skin = this.fc_num.value = '';
    pool.put(POOL, this);
  }
}
