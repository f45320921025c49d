import { Image } from '../../kit/display/Image';
import type { Point } from '../../kit/display/Node';
import { pool } from '../../kit/events/Pool';
import { Ease } from '../../kit/time/Ease';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { layers } from '../layers';
import { type Curve, placeOn } from './curve';

export interface FlyOptions {
  /** Points of the stage. */
  from: Point;
  to: Point;
  count: number;
  skin: string;
  /** By which the flight can be stopped. */
  name?: string;
  /** The pictures shrink on their way. */
  scaled?: boolean;
  /** Runs when the first picture arrives. */
  onArrive?: () => void;
}

interface Flight {
  readonly options: FlyOptions;
  /** Time of the timer's clock. */
  readonly start: number;
  readonly isFirst: boolean;
  image?: Image;
  /** Share of the way, moved by a tween. */
  share: number;
}

/** Milliseconds between two pictures, and of one flight. */
const interval = 15;
const duration = 1300;
/** How much longer one may fly than the first. */
const STRAGGLING = 0.25;
/** A picture that is later than this, as after a hidden page, is left out. */
const tooLate = 1000;
const kind = 'flyingImage';

/** Swarms of pictures that fly from one point of the stage to another, above the windows. */
export class FlyUtils {
  private static _waiting: Flight[] = [];
  private static readonly _flying = new Set<Flight>();

  static flyImg(options: FlyOptions) {
    const now = timer.now();
    for (let i = 0; i < options.count; i++) {
      this._waiting.push({ options, start: now + i * interval, isFirst: i === 0, share: 0 });
    }
    timer.frameLoop(1, this, this.update);
  }

  /** Starts the pictures that are due. */
  static update() {
    const now = timer.now();
    const due = this._waiting.filter(({ start }) => start <= now);
    if (due.length) this._waiting = this._waiting.filter(({ start }) => start > now);
    for (const flight of due) {
      if (now - flight.start < tooLate) this.begin(flight);
      else if (flight.isFirst) flight.options.onArrive?.();
    }
    if (!this._waiting.length) timer.clear(this, this.update);
  }

  private static begin(flight: Flight) {
    const { from, to, skin, scaled } = flight.options;
    const image = pool.take<Image>(kind) ?? Object.assign(new Image(), { anchorX: 0.5, anchorY: 0.5 });
    flight.image = image;
    image.skin = skin;
    layers.layTopContainer.addChild(image);
    this._flying.add(flight);
    // Each picture takes its own bend, so that the swarm spreads and gathers again.
    const bend = (Math.random() - 0.5) * 0.8;
    const control = {
      x: (from.x + to.x) / 2 - (to.y - from.y) * bend,
      y: (from.y + to.y) / 2 + (to.x - from.x) * bend,
    };
    const curve: Curve = { from, control, to };
    const move = () => {
      placeOn(curve, flight.share, image);
      if (scaled) image.scale = 1 - flight.share / 2;
    };
    move();
    // Those that a slow device begins in one frame would cross the screen as a bar.
    const own = flight.isFirst ? duration : duration * (1 + Math.random() * STRAGGLING);
    Tween.to(flight, { share: 1 }, own, {
      ease: Ease.quadIn,
      onUpdate: move,
      onComplete: () => {
        this.end(flight);
        if (flight.isFirst) flight.options.onArrive?.();
      },
    });
  }

  private static end(flight: Flight) {
    Tween.stopAll(flight);
    this._flying.delete(flight);
    const { image } = flight;
    if (!image) return;
    image.scale = 1;
    pool.put(kind, image.removeSelf());
  }
}
