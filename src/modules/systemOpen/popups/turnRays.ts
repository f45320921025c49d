import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';

const DEGREES_PER_MS = 0.02;

/** Lets a picture turn slowly whenever it is on the stage. */
export function turnRays(rays: Node) {
  const turn = () => (rays.rotation = (timer.currTimer * DEGREES_PER_MS) % 360);
  rays.on('display', rays, () => timer.frameLoop(1, rays, turn));
  rays.on('undisplay', rays, () => timer.clear(rays, turn));
}
