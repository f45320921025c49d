import { Image } from '../../kit/display/Image';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';

const count = 16;

interface Petal {
  readonly image: Image;
  /** 0 is far, 1 near: near ones are larger and faster. */
  readonly depth: number;
  /** Shifts its swing against the others'. */
  readonly phase: number;
  x: number;
  y: number;
}

/** Petals on the wind, before the pictures that open the game. They move while they are on the stage. */
export class Petals extends Node {
  private readonly _petals: Petal[] = [];

  constructor() {
    super();
    this.mouseEnabled = false;
    for (let i = 0; i < count; i++) {
      const depth = i / count;
      const image = this.addChild(new Image());
      Object.assign(image, {
        skin: 'LoginGame/petal.png',
        anchorX: 0.5,
        anchorY: 0.5,
        alpha: 0.5 + depth * 0.4,
      });
      // In shares of the stage, whose size may change.
      this._petals.push({ image, depth, phase: Math.random() * 6, x: Math.random(), y: Math.random() });
    }
    this.on('display', this, () => timer.frameLoop(1, this, this.drift));
    this.on('undisplay', this, () => timer.clear(this, this.drift));
  }

  private drift() {
    const seconds = Math.min(timer.delta, 100) / 1000;
    const now = timer.currTimer / 1000;
    for (const petal of this._petals) {
      const { image, depth, phase } = petal;
      const speed = 0.03 + depth * 0.05;
      petal.x -= speed * seconds;
      petal.y += speed * seconds * (0.9 + Math.sin(now + phase) * 0.5);
      // A little beyond the edges, so that none appears in view.
      if (petal.x < -0.05 || petal.y > 1.05) {
        const fromRight = Math.random() < 0.5;
        petal.x = fromRight ? 1.05 : Math.random() * 1.2;
        petal.y = fromRight ? Math.random() * 0.8 : -0.05;
      }
      image.pos(petal.x * stage.width, petal.y * stage.height);
      image.rotation = now * (20 + depth * 40) + phase * 60;
      // They turn over as they fall.
      const size = 0.4 + depth * 0.7;
      image.scaleX = size;
      image.scaleY = size * (0.35 + 0.65 * Math.abs(Math.sin(now * 0.9 + phase)));
    }
  }
}
