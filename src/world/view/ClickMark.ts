import { Node } from '../../kit/display/Node';
import { Shape } from '../../kit/display/Shape';
import { Tween } from '../../kit/time/Tween';

/** Milliseconds. */
const TIME = 450;
const RINGS = [13, 8] as const;
const GOLD = 0xffd97a;
/** The ground is seen from above at an angle. */
const FORESHORTEN = 0.7;

/** Shows on the ground where a tap leads. */
export class ClickMark extends Node {
  private readonly _rings = this.addChild(new Node());

  constructor() {
    super();
    this.mouseEnabled = false;
    this.scaleY = FORESHORTEN;
    for (const radius of RINGS) this._rings.addChild(ring(radius));
  }

  play(x: number, y: number) {
    this.pos(x, y);
    this.visible = true;
    this._rings.scale = 0.4;
    this._rings.alpha = 1;
    Tween.to(this._rings, { scale: 1.5, alpha: 0 }, TIME, {
      replace: true,
      onComplete: () => {
        this.visible = false;
      },
    });
  }
}

function ring(radius: number): Shape {
  const points = Array.from({ length: 33 }, (_, i) => (i / 32) * Math.PI * 2).flatMap((angle) => [
    Math.cos(angle) * radius,
    Math.sin(angle) * radius,
  ]);
  return new Shape().line(points, GOLD, 2);
}
