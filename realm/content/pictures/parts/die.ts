import type { Ctx } from '../paint/board';
import { rounded } from '../paint/ornaments';

/** The pips of each face on a grid of three by three, counted in rows. */
const pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];
/** On a Chinese die these faces are red. */
const RED_FACES = [1, 4];

/** An ivory die around the origin, with a face from 1 to 6 on top. */
export function die(g: Ctx, size: number, face: number) {
  const half = size / 2;
  const body = (y: number, fill: Ctx['fillStyle']) => {
    g.fillStyle = fill;
    rounded(g, -half, y - half, size, size, size * 0.2);
    g.fill();
  };
  g.save();
  g.shadowColor = 'rgba(0,0,0,0.7)';
  g.shadowBlur = size * 0.14;
  body(size * 0.07, '#9c8458');
  g.restore();
  const ivory = g.createRadialGradient(-half * 0.4, -half * 0.5, 0, 0, 0, size * 0.75);
  ivory.addColorStop(0, '#fffdf4');
  ivory.addColorStop(0.65, '#f1e4c4');
  ivory.addColorStop(1, '#c9b283');
  body(0, ivory);

  const radius = size * (face === 1 ? 0.19 : 0.095);
  const [deep, lit] = RED_FACES.includes(face) ? ['#6d0d08', '#e23a25'] : ['#05070f', '#35456e'];
  for (const pip of pips[face - 1]) {
    const [x, y] = [(pip % 3) - 1, Math.floor(pip / 3) - 1].map((step) => step * size * 0.26);
    const hollow = g.createRadialGradient(x + radius * 0.3, y + radius * 0.4, 0, x, y, radius);
    hollow.addColorStop(0, lit);
    hollow.addColorStop(1, deep);
    g.fillStyle = hollow;
    g.beginPath();
    g.arc(x, y, radius, 0, Math.PI * 2);
    g.fill();
  }
}
