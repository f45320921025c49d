import { noise, type Paint } from '../core/Paint';
import { strands } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import { clamp, mix, smooth, type Vec } from '../core/vec';
import type { Head } from './head';

/** Hair on the skull down to its line, which is given as heights from chin (0) to crown (1). */
export function scalp(
  head: Head,
  color: string,
  options: {
    front?: number;
    temple?: number;
    nape?: number;
    thick?: number;
    bones?: string[];
    paint?: (paint: Paint) => void;
  } = {},
): Shell {
  const { front = 0.83, temple = 0.6, nape = 0.16, thick = 1.3, bones = ['head'] } = options;
  // Down from the forehead, forwards into the sideburns, back over the ears and down to the nape.
  const line = (angle: number) => {
    const a = Math.abs(angle);
    if (a < 62) return mix(front, temple + 0.08, smooth(12, 62, a));
    if (a < 76) return mix(temple + 0.08, temple - 0.15, smooth(62, 74, a));
    if (a < 98) return mix(temple - 0.15, temple - 0.03, smooth(76, 88, a));
    return mix(temple - 0.03, nape, smooth(98, 125, a));
  };
  return {
    at: (u, v) => {
      const angle = mix(-180, 180, u);
      const h = 1.0 - (1.0 - line(angle)) * v ** 1.7;
      // Behind the ears hair falls straight down instead of following the skull to the neck.
      const inner = mix(h, Math.max(h, 0.31), smooth(70, 120, Math.abs(angle)));
      const p = head.surface(angle, inner, thick * smooth(1.08, 0.82, v) + 0.25);
      const z = head.chin + h * head.size;
      return [p[0], p[1], z + thick * smooth(0.6, 0, v)];
    },
    us: [-180, -150, -122, -100, -86, -75, -62, -42, -20, 0, 20, 42, 62, 75, 86, 100, 122, 150, 180].map(
      (a) => a / 360 + 0.5,
    ),
    vs: [0, 0.2, 0.42, 0.66, 1],
    bones,
    paint: options.paint ?? ((paint) => strands(paint, color, 2)),
  };
}

/** A lock of hair along a path: flat, and tapering to its end. Points are [x, y, height] like the skull's. */
export function lock(
  head: Head,
  color: string,
  path: Vec[],
  widths: [width: number, depth: number][],
  more: { mirror?: boolean; bones?: string[]; front?: Vec; cols?: number } = {},
): Shell {
  const k = head.size / 25;
  const rings = path.map(([x, y, h], i): Ring => {
    const [w, d] = widths[Math.min(i, widths.length - 1)]!;
    return [x * k, y * k, head.chin + h * head.size, w * k, d * k];
  });
  const { mirror, bones = ['head'], front, cols = 6 } = more;
  return loft({
    rings,
    cols,
    follow: true,
    bones,
    mirror,
    front,
    paint: (paint) => strands(paint, color, 5),
  });
}

/** A ball or loaf of wound hair; the centre as in `lock`, the size in centimetres. */
export function bun(
  head: Head,
  color: string,
  centre: Vec,
  size: Vec,
  more: { mirror?: boolean } = {},
): Shell {
  const k = head.size / 25;
  const [x, y, h] = centre;
  const at = (u: number, v: number): Vec => {
    const [a, b] = [u * 2 * Math.PI, v * Math.PI];
    const r = Math.sin(b);
    return [
      (x - Math.sin(a) * r * size[0]) * k,
      (y + Math.cos(a) * r * size[1]) * k,
      head.chin + h * head.size + Math.cos(b) * size[2] * k,
    ];
  };
  return {
    at,
    us: Array.from({ length: 9 }, (_, i) => i / 8),
    vs: [0, 0.2, 0.4, 0.6, 0.8, 1],
    bones: ['head'],
    mirror: more.mirror,
    paint: (paint) => {
      strands(paint, color, 7);
      paint.folds.push((px, py) => 0.35 * Math.sin(px * 0.8 + py * 1.3 + noise(px / 4, py / 4) * 0.6));
    },
  };
}

/** Hair that falls down the back and moves with the hair bones. */
export function mane(
  head: Head,
  color: string,
  length: number,
  options: { width?: number; from?: number; tie?: string } = {},
): Shell {
  const { width = 9, from = 0.72 } = options;
  const k = head.size / 25;
  const top = head.chin + from * head.size;
  const rings = Array.from({ length: 8 }, (_, i): Ring => {
    const t = i / 7;
    // It lies against the skull and the neck before it falls free.
    const back = mix(7, 11.5, smooth(0, 0.35, t)) + t * 4;
    const wide =
      width * (0.72 + 0.5 * Math.sin(clamp(t * 1.15) * Math.PI * 0.8)) * (1 - smooth(0.72, 1.02, t) * 0.85);
    return [0, back * k, top - t * length, wide * k, mix(3.4, 1.6, t) * k, mix(4, 1.8, t) * k];
  });
  return loft({
    rings,
    cols: 9,
    bones: ['head', 'hair1', 'hair2', 'hair3'],
    paint: (paint) => {
      strands(paint, color, 3, 0.4);
      if (options.tie) paint.band(paint.h * 0.3, 2.4, options.tie, { raise: 0.3 });
    },
  });
}
