import type { SKRSContext2D } from '@napi-rs/canvas';
import { bump, clamp, mix, smooth } from '../models/core/vec';
import { fbm, noise, random, ridged } from '../pictures/paint/noise';
import { drawn, type Painter, type Picture } from './Picture';

// The pictures that effects share. All repeat, so each is empty at the edges where that would show.

export const TURN = 2 * Math.PI;

export const painted = (name: string, size: Picture['size'], paint: Painter, cells = 1): Picture => ({
  name,
  size,
  cells,
  painter: () => paint,
});

/** 1 inside, nothing from a distance of 1 on. */
export const inside = (distance: number, from = 0.7) => 1 - smooth(from, 0.98, distance);

/** Noise that closes on itself around a circle. */
const around = (angle: number, detail: number, offset = 0) =>
  noise(Math.cos(angle) * detail + 40, Math.sin(angle) * detail + 40 + offset);

const glow: Painter = (x, y) => {
  const r = Math.hypot(x, y);
  return { cover: (bump(r, 0.5) * 0.75 + bump(r, 0.22) * 0.4) * inside(r, 0.5), core: bump(r, 0.2) };
};

const haze: Painter = (x, y) => ({ cover: bump(Math.hypot(x, y), 0.6) * inside(Math.hypot(x, y), 0.45) });

const spark: Painter = (x, y) => {
  const r = Math.hypot(x, y);
  const ray = (along: number, across: number) => {
    const rest = clamp(1 - Math.abs(along));
    return bump(across, 0.02 + 0.1 * rest ** 3) * rest ** 0.8;
  };
  const rays = Math.max(ray(x, y), ray(y, x));
  return { cover: (rays + bump(r, 0.36) * 0.7) * inside(r, 0.85), core: rays ** 3 * 0.7 + bump(r, 0.16) };
};

const flare: Painter = (x, y) => {
  const r = Math.hypot(x, y);
  const angle = Math.atan2(y, x);
  const length = 0.25 + 1.15 * around(angle, 4.5) ** 2.2 + 0.2 * around(angle, 13);
  const rays = clamp(1 - r / length) ** 1.2;
  return { cover: (rays * 1.5 + bump(r, 0.45) * 0.4) * inside(r, 0.8), core: rays ** 3 * 1.3 };
};

const smoke: Painter = (x, y) => {
  const lumps = (dx: number, dy: number) => fbm((x + dx) * 2.1 + 9, (y + dy) * 2.1 + 3, 4);
  const r = Math.hypot(x, y);
  const cover = smooth(0, 0.75, 1 - r * 1.05 + (lumps(0, 0) - 0.55) * 1.1) * inside(r);
  return { cover, lit: 0.78 + (lumps(0, 0) - lumps(-0.08, 0.12)) * 1.5 + y * 0.15 };
};

const ring: Painter = (x, y) => {
  const off = Math.hypot(x, y) - 0.82;
  const cover = bump(off, 0.025) + bump(off, off < 0 ? 0.16 : 0.07) * 0.5;
  return { cover: cover * inside(off + 0.82, 0.9), core: bump(off, 0.016) * 0.6 };
};

const wave: Painter = (x, y) => {
  const r = Math.hypot(x, y);
  const angle = Math.atan2(y, x);
  const off = r - 0.86 - (around(angle, 3) - 0.5) * 0.03;
  const wake = 0.08 + 0.26 * around(angle, 12) * around(angle, 4, 9) + 0.06 * around(angle, 26);
  const cover = off > 0 ? bump(off, 0.035) : Math.exp(off / wake) * smooth(0.2, 0.6, r);
  return {
    cover: cover * inside(r, 0.92),
    core: bump(off + 0.01, 0.026) * (0.3 + 0.6 * around(angle, 5, 4)),
  };
};

const bubble: Painter = (x, y) => {
  const r = Math.hypot(x, y) / 0.9;
  const rim = r < 1 ? 0.08 + r ** 7 * 0.8 : bump(r - 1, 0.04) * 0.88;
  const sheen = bump(r - 0.84, 0.06) * bump(Math.atan2(y, x) - 2.2, 0.35);
  return { cover: rim + sheen * 0.4, core: bump(r - 0.99, 0.02) * 0.3 + sheen * 0.5 };
};

/** Its head is at the right. */
const streak: Painter = (x, y) => {
  const body = smooth(-0.85, 0.75, x) * (1 - smooth(0.8, 0.99, x));
  const width = 0.14 + 0.3 * body;
  return {
    cover: bump(y, width) * body * 1.2 * inside(Math.abs(y), 0.6),
    core: bump(y, width * 0.35) * body ** 3,
  };
};

/** Its head is at the right, its sharp edge at the top. */
const slash: Painter = (x, y) => {
  const ends = smooth(-0.98, -0.3, x) * (1 - smooth(0.9, 0.99, x));
  const off = y - 0.72;
  const lines = 0.5 + 0.9 * noise(x * 0.8 + 7, y * 11 + 20);
  const depth = mix(0.25, 0.95, smooth(-0.8, 0.6, x));
  const body = off > 0 ? bump(off, 0.1) : bump(off, depth) * mix(1, lines, smooth(0, 0.3, -off));
  return {
    cover: body * ends * inside(Math.abs(y), 0.85),
    core: bump(off + 0.06, 0.13) * ends * smooth(-0.7, 0.7, x),
  };
};

/** Rays that rise from the bottom; it closes on itself sideways. */
const veil: Painter = (x, y) => {
  const height = (y + 1) / 2;
  const angle = x * Math.PI + height * 0.35;
  const reach = 0.25 + 0.6 * around(angle, 3.2) ** 1.5 + 0.3 * around(angle, 11) ** 2;
  const rays = clamp(1 - height / reach) ** 1.4 * (0.55 + 0.45 * around(angle, 17));
  const ends = smooth(0.005, 0.05, height) * inside(height, 0.75);
  return { cover: (rays + bump(height, 0.12) * 0.4) * ends, core: bump(height, 0.1) * 0.35 * ends };
};

/** Its cells loop. */
const flame: Painter = (x, y, moment) => {
  const height = (y + 1) / 2;
  const rising = (shift: number) => fbm(x * 2.3 + 5, (height - shift) * 3.2 + 30, 3) - 0.5;
  // Two layers that rise and take turns, so that the last cell leads into the first.
  const licks = mix(rising(moment), rising(moment - 1), moment) / Math.hypot(moment, 1 - moment);
  const sway = Math.sin(height * 5 - moment * TURN) * 0.13 * height + licks * 0.5 * height;
  const width = 0.72 * Math.sqrt(smooth(0, 0.3, height)) * (1 - height) ** 0.55 + 0.001;
  const heat = (1 - ((x + sway) / width) ** 2) * (1.05 - height) + licks * (0.25 + height) - 0.08;
  const edges = inside(Math.abs(x), 0.8) * inside(Math.abs(y), 0.8);
  return { cover: smooth(0, 0.4, heat) * edges, core: smooth(0.35, 1, heat) * 0.75 * edges };
};

/** A ball of fire that swells, tears open and is gone in the last cell. */
const blast: Painter = (x, y, moment) => {
  const radius = mix(0.88, 0.3, (1 - moment) ** 3);
  const [u, v] = [x / radius, y / radius];
  const lumps = fbm(u * 2.2 + 21, v * 2.2 + 8 - moment * 0.8, 4);
  const relief = (lumps - fbm(u * 2.2 + 21.1, v * 2.2 + 7.8 - moment * 0.8, 4)) * 2.2;
  const r = Math.hypot(u, v);
  const body = smooth(0, 0.3, 1 - r + (lumps - 0.5) * 0.9) * inside(Math.hypot(x, y), 0.85);
  const left = lumps + 0.5 + Math.min(r, 0.8) * 0.3 * moment - moment * 1.5;
  const cover = body * smooth(0, 0.3, left) * (1 - smooth(0.7, 0.93, moment));
  return {
    cover,
    lit: 0.15 + left * 1.2 + relief,
    core: cover * smooth(0.55, 1.5, left + (1 - r) * 0.3 + relief) * 0.8,
  };
};

/** Cracks that run outwards; the last cell has them all. */
const cracks: Painter = (x, y, moment) => {
  const r = Math.hypot(x, y);
  const jagged = (ridged(x * 3.5 + 11, y * 3.5 + 5, 2) - 0.5) * 0.3;
  const distance = (count: number, shift: number) => {
    const angle = Math.atan2(y, x);
    const spokes = ((angle + Math.sin(angle * 2 + shift) * 0.2 + jagged / (0.35 + r)) / TURN) * count + shift;
    return (Math.abs(spokes - Math.round(spokes)) / count) * TURN * r;
  };
  const front = mix(0.3, 1.05, moment);
  const left = clamp(1 - r / front);
  const crack = (off: number, width: number) => bump(off, 0.004 + width * left) * smooth(0, 0.15, left);
  const lines = Math.max(
    crack(distance(7, 0), 0.04),
    crack(distance(11, 1.4), 0.02) * inside(r * 1.45) * smooth(0.12, 0.3, r),
  );
  return { cover: lines * 1.3 + bump(distance(7, 0), 0.09) * left * 0.45, core: lines ** 3 * left * 0.6 };
};

/** Six faces side by side, with bright edges and tips. */
const crystal: Painter = (x, y) => {
  const across = (x + 1) * 3;
  const edge = bump(Math.min(across % 1, 1 - (across % 1)), 0.09);
  const face = [0.95, 0.7, 0.5, 0.62, 0.82, 1][Math.floor(across)];
  const veins = bump(fbm(x * 5 + 3, y * 2.5 + 3, 3) - 0.5, 0.025);
  return {
    cover: 1,
    lit: face * (0.75 + y * 0.25),
    core: edge * 0.45 + veins * 0.16 + smooth(-0.2, 1, y) * 0.45,
  };
};

function drawRunes(g: SKRSContext2D) {
  const next = random(8);
  const circle = (radius: number, width: number) => {
    g.lineWidth = width;
    g.beginPath();
    g.arc(0, 0, radius, 0, TURN);
    g.stroke();
  };
  const line = (...points: [number, number][]) => {
    g.beginPath();
    for (const point of points) g.lineTo(...point);
    g.stroke();
  };
  const all = (count: number, draw: (i: number) => void) => {
    for (let i = 0; i < count; i++) {
      draw(i);
      g.rotate(TURN / count);
    }
  };
  circle(0.92, 0.02);
  circle(0.76, 0.01);
  circle(0.47, 0.016);
  circle(0.2, 0.01);
  g.lineWidth = 0.012;
  // Seal script: a stem with a few bars and hooks.
  all(28, () => {
    const stem = (Math.floor(next() * 3) - 1) * 0.035;
    line([stem, -0.88], [stem, -0.8]);
    for (const y of [-0.88, -0.84, -0.8])
      if (next() < 0.7) line([-0.04, y], [0.04, y], [0.04, y + next() * 0.02]);
  });
  // The eight trigrams.
  g.lineWidth = 0.028;
  all(8, (trigram) => {
    for (const bar of [0, 1, 2]) {
      const y = -0.55 - bar * 0.065;
      const gap = (trigram >> bar) & 1 ? 0.035 : 0;
      for (const side of [-1, 1]) line([side * gap, y], [side * 0.13, y]);
    }
  });
  g.lineWidth = 0.01;
  all(8, () => line([0, -0.47], [0.47, 0]));
}

/** A bird from above, flying upwards. */
function drawBird(g: SKRSContext2D) {
  for (const side of [-1, 1]) {
    g.save();
    g.scale(side, 1);
    g.beginPath();
    g.moveTo(0, -0.8);
    g.quadraticCurveTo(0.03, -0.62, 0.08, -0.58);
    g.quadraticCurveTo(0.09, -0.42, 0.12, -0.36);
    g.quadraticCurveTo(0.5, -0.62, 0.93, -0.2);
    for (let feather = 1; feather <= 5; feather++) {
      const x = 0.93 - feather * 0.16;
      g.lineTo(x + 0.02, -0.26 + feather * 0.04);
      g.lineTo(x, -0.1 + feather * 0.035);
    }
    g.quadraticCurveTo(0.06, 0.3, 0.3, 0.9);
    g.quadraticCurveTo(0.08, 0.6, 0, 0.42);
    g.lineWidth = 0.035;
    g.stroke();
    g.globalAlpha = 0.45;
    g.fill();
    g.globalAlpha = 1;
    g.lineWidth = 0.02;
    for (let feather = 1; feather <= 5; feather++) {
      g.moveTo(0.93 - feather * 0.16, -0.1 + feather * 0.035);
      g.lineTo(0.6 - feather * 0.1, -0.36);
    }
    g.stroke();
    g.restore();
  }
}

export const pictures = {
  /** A light with a white heart. */
  glow: painted('glow', [64, 64], glow),
  /** A soft spot without a heart: mist, light on the ground, a stain. */
  haze: painted('haze', [64, 64], haze),
  /** A star of four rays. */
  spark: painted('spark', [64, 64], spark),
  /** Many uneven rays. */
  flare: painted('flare', [256, 256], flare),
  smoke: painted('smoke', [128, 128], smoke),
  /** A clean circle, at 0.82 of the size. */
  ring: painted('ring', [256, 256], ring),
  /** A shock wave with a ragged wake inside. */
  wave: painted('wave', [256, 256], wave),
  /** A clear ball with a bright rim, at 0.9 of the size. */
  bubble: painted('bubble', [256, 256], bubble),
  runes: drawn('runes', 512, drawRunes),
  /** For stretched particles, trails and ribbons. */
  streak: painted('streak', [128, 32], streak),
  /** For the ribbon of a blade. */
  slash: painted('slash', [256, 64], slash),
  /** For domes and tubes. */
  veil: painted('veil', [256, 128], veil),
  flame: painted('flame', [64, 128], flame, 16),
  blast: painted('blast', [128, 128], blast, 16),
  /** For `flipbook`. */
  cracks: painted('cracks', [256, 256], cracks, 8),
  /** For spikes. */
  crystal: painted('crystal', [128, 64], crystal),
  bird: drawn('bird', 128, drawBird),
};
