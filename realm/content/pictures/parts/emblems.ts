import { createCanvas } from '@napi-rs/canvas';
import { type Ctx, fine } from '../paint/board';
import { type MaterialName, materials } from '../paint/materials';
import { fbm } from '../paint/noise';
import { shapeOf } from '../paint/ornaments';
import { emboss } from '../paint/relief';
import { fade, mix } from '../theme';
import { glow, grain } from './surfaces';

/** How a shape of the icon library becomes a painted thing. */
export interface Emblem {
  shape: string;
  /** Materials of its parts, from the largest to the smallest; the last one serves all the rest. */
  of: MaterialName[];
  /** Quarter turns are 90; positive is clockwise. */
  turn?: number;
  flip?: boolean;
  /** Two of it, crossed. */
  pair?: boolean;
  /** Light that it gives off. */
  aura?: string;
}

/** Numbers the separate islands of a shape; the biggest gets 1. */
function islands(alpha: Uint8ClampedArray, w: number, h: number): { label: Uint16Array; count: number } {
  const label = new Uint16Array(w * h);
  const sizes: { id: number; size: number }[] = [];
  const stack: number[] = [];
  for (let start = 0; start < label.length; start++) {
    if (label[start] || alpha[start * 4 + 3] < 100) continue;
    const id = sizes.length + 1;
    let size = 0;
    label[start] = id;
    stack.push(start);
    while (stack.length) {
      const i = stack.pop()!;
      size++;
      const x = i % w;
      for (const j of [x > 0 ? i - 1 : i, x < w - 1 ? i + 1 : i, i - w, i + w])
        if (j >= 0 && j < label.length && !label[j] && alpha[j * 4 + 3] >= 100) {
          label[j] = id;
          stack.push(j);
        }
    }
    sizes.push({ id, size });
  }
  const rank = new Uint16Array(sizes.length + 1);
  sizes.sort((a, b) => b.size - a.size).forEach(({ id }, i) => (rank[id] = i + 1));
  for (let i = 0; i < label.length; i++) label[i] = rank[label[i]];
  return { label, count: sizes.length };
}

/** Paints an emblem with its middle at x, y: a dark drawn outline, raised parts, rim light and shadow. */
export function emblem(g: Ctx, what: Emblem, x: number, y: number, size: number) {
  if (what.pair) {
    const one = { ...what, pair: false };
    emblem(g, { ...one, flip: !what.flip }, x, y, size);
    emblem(g, { ...one, aura: undefined }, x, y, size);
    return;
  }
  const pixels = Math.ceil(size * fine);
  const margin = Math.ceil(pixels * 0.08);
  const side = pixels + margin * 2;
  const path = shapeOf(what.shape);
  const place = (c: Ctx) => {
    c.translate(side / 2, side / 2);
    c.rotate(((what.turn ?? 0) * Math.PI) / 180);
    c.scale((pixels / 512) * (what.flip ? -1 : 1), pixels / 512);
    c.translate(-256, -256);
  };
  const flat = createCanvas(side, side);
  const f = flat.getContext('2d');
  place(f);
  f.fill(path);
  const mask = f.getImageData(0, 0, side, side);
  const { label, count } = islands(mask.data, side, side);

  const body = createCanvas(side, side);
  const b = body.getContext('2d');
  b.save();
  place(b);
  const base = materials[what.of[0]].tones;
  b.fillStyle = b.strokeStyle = mix(base[0], base[1], 0.35);
  b.lineJoin = 'round';
  // The stroke closes the fine gaps between the parts, so that the thing is solid.
  b.lineWidth = 30;
  b.stroke(path);
  b.fill(path);
  b.restore();
  const parts = createCanvas(side, side);
  const p = parts.getContext('2d');
  what.of.forEach((material, part) => {
    const last = part === what.of.length - 1;
    if (part >= count) return;
    const sheet = createCanvas(side, side);
    const s = sheet.getContext('2d');
    const image = s.createImageData(side, side);
    for (let i = 0; i < label.length; i++) {
      // Soft edge pixels belong to no island of their own; they go with the first part.
      const at = label[i] ? label[i] - 1 : 0;
      if (at === part || (last && at > part)) image.data[i * 4 + 3] = mask.data[i * 4 + 3];
    }
    s.putImageData(image, 0, 0);
    emboss(sheet, {
      material,
      bevel: Math.max(size * 0.05, 1),
      bulge: size * 0.2,
      depth: 0.85,
      fall: 0.42,
      tone: -0.05,
      seed: part * 31 + what.shape.length * 7,
    });
    p.drawImage(sheet, 0, 0);
  });
  // Rim light from the upper left.
  const rim = createCanvas(side, side);
  const r = rim.getContext('2d');
  r.drawImage(parts, 0, 0);
  r.globalCompositeOperation = 'destination-out';
  const offset = Math.max(size * 0.016, 0.6) * fine;
  r.drawImage(parts, offset, offset * 1.4);
  r.globalCompositeOperation = 'source-in';
  r.fillStyle = fade(what.aura ?? '#fff3d6', 0.5);
  r.fillRect(0, 0, side, side);
  p.drawImage(rim, 0, 0);
  b.drawImage(parts, 0, 0);

  if (what.aura) glow(g, x, y, size * 0.58, what.aura, 0.55);
  g.save();
  g.shadowColor = 'rgba(0,0,0,0.85)';
  g.shadowBlur = size * 0.07 * fine;
  g.shadowOffsetX = size * 0.014 * fine;
  g.shadowOffsetY = size * 0.035 * fine;
  const extent = side / fine;
  g.drawImage(body, x - extent / 2, y - extent / 2, extent, extent);
  g.restore();
}

/** A painted ground of moving colour for skills and buffs: storm, fire, deep water. */
export function turbulence(g: Ctx, w: number, h: number, tint: string, seed: number) {
  const ground = g.createRadialGradient(w * 0.5, h * 0.55, 0, w * 0.5, h * 0.5, w * 0.75);
  ground.addColorStop(0, mix(tint, '#000000', 0.25));
  ground.addColorStop(0.55, mix(tint, '#05040a', 0.66));
  ground.addColorStop(1, mix(tint, '#020104', 0.9));
  g.fillStyle = ground;
  g.fillRect(0, 0, w, h);
  grain(g, w, h, 0.6, (x, y) => {
    const dx = x / w - 0.5;
    const dy = y / h - 0.5;
    const angle = Math.atan2(dy, dx);
    const r = Math.hypot(dx, dy);
    // Streaks that wind around the middle.
    const n = fbm(Math.cos(angle + r * 4) * 2 + seed, Math.sin(angle + r * 4) * 2 + r * 6, 3);
    return (n - 0.52) * (1 - r * 0.7);
  });
  glow(g, w / 2, h / 2, w * 0.5, mix(tint, '#ffffff', 0.4), 0.4);
}
