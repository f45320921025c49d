import { BulletBaseDisplay, type BulletLaunch } from './BulletBaseDisplay';

/** Map pixels: how far from the aim it may land, how far below it on the whole, and from how high it comes. */
const SCATTER = 100;
const BELOW = 30;
const FALL = 500;
/** Degrees. */
const MOST_TILT = 300;

const eitherWay = () => (Math.random() > 0.5 ? 1 : -1);

/** Moves start and target. */
function scatter(launch: BulletLaunch): BulletLaunch {
  const { start, target } = launch;
  const chance = Math.random();
  const dx = chance * SCATTER * eitherWay();
  const dy = chance * SCATTER * (chance > 0.5 ? -1 : 1);
  launch.start = { x: (start.x + target.x) / 2 + dx, y: start.y - FALL + dy };
  launch.target = { x: target.x + dx, y: target.y + BELOW + dy };
  return launch;
}

/** A bullet that falls from above, ever faster, onto a point near the aim. */
export class BulletRandomDisplay extends BulletBaseDisplay {
  constructor(launch: BulletLaunch) {
    super(scatter(launch));
    const tilt = Math.random() * MOST_TILT;
    launch.effect?.turn(tilt, tilt * eitherWay(), 0);
  }

  protected override runBullet() {
    const fallen = this._ratio ** 2;
    const { start, target } = this._launch;
    this.x = start.x + (target.x - start.x) * fallen;
    this.y = start.y + (target.y - start.y) * fallen;
  }

  /** It strikes all in its way. */
  protected override get isHitOver(): boolean {
    return false;
  }
}
