import { MARGIN } from './Paint';
import { measure, type Shell } from './Shell';

/** A shell's rectangle of the texture, in pixels without its margins. */
export interface Patch {
  shell: Shell;
  /** Centimetres. */
  width: number;
  height: number;
  x: number;
  y: number;
  pixelWidth: number;
  pixelHeight: number;
}

/** Gives every shell its piece of a square texture, as finely as they all fit. */
export function pack(shells: Shell[], size: number): Patch[] {
  const sizes = shells.map((shell) => ({ shell, ...measure(shell) }));
  let [low, high] = [0.05, 40];
  let best: Patch[] | null = null;
  for (let i = 0; i < 14; i++) {
    const density = (low + high) / 2;
    const patches = lay(
      sizes.map(({ shell, width, height }) => ({
        shell,
        width,
        height,
        x: 0,
        y: 0,
        pixelWidth: Math.max(Math.ceil(width * density * (shell.detail ?? 1)), 4),
        pixelHeight: Math.max(Math.ceil(height * density * (shell.detail ?? 1)), 4),
      })),
      size,
    );
    if (patches) [low, best] = [density, patches];
    else high = density;
  }
  if (!best) throw new Error(`${shells.length} pieces don't fit a texture of ${size}`);
  return best;
}

type Order = (a: Patch, b: Patch) => number;

const orders: Order[] = [
  (a, b) => b.pixelHeight - a.pixelHeight || b.pixelWidth - a.pixelWidth,
  (a, b) => b.pixelWidth - a.pixelWidth || b.pixelHeight - a.pixelHeight,
  (a, b) => b.pixelWidth * b.pixelHeight - a.pixelWidth * a.pixelHeight,
  (a, b) => Math.max(b.pixelWidth, b.pixelHeight) - Math.max(a.pixelWidth, a.pixelHeight),
];

/** Finds a place for every patch, beginning with the large ones in one sense or another. */
function lay(patches: Patch[], size: number) {
  for (const order of orders) if (shelve(patches.toSorted(order), size)) return patches;
  return null;
}

/** Puts each patch as far up as the skyline lets it; false when they don't fit. */
function shelve(patches: Patch[], size: number) {
  const skyline = new Int32Array(size);
  for (const patch of patches) {
    const width = patch.pixelWidth + 2 * MARGIN;
    const height = patch.pixelHeight + 2 * MARGIN;
    let best = { x: -1, y: size };
    for (let x = 0; x + width <= size;) {
      let y = 0;
      let end = x;
      for (let i = x; i < x + width; i++) {
        if (skyline[i]! >= y) [y, end] = [skyline[i]!, i];
      }
      if (y < best.y) best = { x, y };
      // Nothing better begins before the column that is in the way.
      x = Math.max(end, x) + 1;
    }
    if (best.x < 0 || best.y + height > size) return false;
    skyline.fill(best.y + height, best.x, best.x + width);
    patch.x = best.x + MARGIN;
    patch.y = best.y + MARGIN;
  }
  return true;
}
