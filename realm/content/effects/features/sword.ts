/*
 * Three glows that differ only in tint and number of sparks, painted by a halo of its own instead
 * of the shared one.
 */
import { glow } from '../../pictures/parts/surfaces';
import { fade } from '../../pictures/theme';
import { type Effect, light } from '../looks';

const SIZE = 360;
const TURN = Math.PI * 2;

/** The light behind a sword: a breathing halo with sparks that circle in it. */
function halo(tint: string, sparks: number): Effect {
  const paint: Effect['paint'] = (g, w, h, t) => {
    const [x, y, radius] = [w / 2, h / 2, w * 0.42];
    glow(g, x, y, w / 2, tint, 0.6 + 0.15 * Math.sin(t * TURN));
    g.globalCompositeOperation = 'lighter';
    Object.assign(g, { strokeStyle: fade(tint, 0.5), lineWidth: 2 });
    g.beginPath();
    g.arc(x, y, radius, 0, TURN);
    g.stroke();
    for (let i = 0; i < sparks; i++) {
      // In one run a spark moves a single place, to where its neighbour began, so the loop closes:
      // with 12 sparks that is 30 degrees.
      const angle = ((i + t) / sparks) * TURN;
      light(g, x + Math.cos(angle) * radius, y + Math.sin(angle) * radius, 12, tint);
    }
  };
  return { w: SIZE, h: SIZE, frames: 10, interval: 100, paint };
}

export const effects = {
  B10003: halo('#7fe8b0', 12),
  B10001: halo('#6fb8ff', 16),
  B10002: halo('#ffb84a', 24),
};
