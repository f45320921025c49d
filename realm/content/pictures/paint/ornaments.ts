import { createRequire } from 'node:module';
import { Path2D } from '@napi-rs/canvas';
import type { Ctx } from './board';

const require = createRequire(import.meta.url);
const shapes = new Map<string, Path2D>();
let icons: Record<string, { body: string }> | undefined;

/** What the icon library lacks: a coin with a rim and a square hole. */
const own: Record<string, string | undefined> = {
  'cash-coin':
    'M26 256a230 230 0 1 1 460 0a230 230 0 1 1-460 0zM62 256a194 194 0 1 0 388 0a194 194 0 1 0-388 0z' +
    'M80 256a176 176 0 1 1 352 0a176 176 0 1 1-352 0zM194 194v124h124v-124z',
};

/** Outline of a shape of the icon library, or of our own, drawn in a square of 512. */
export function shapeOf(name: string): Path2D {
  let path = shapes.get(name);
  if (path) return path;
  icons ??= (require('@iconify-json/game-icons/icons.json') as { icons: Record<string, { body: string }> })
    .icons;
  const body = own[name] ? `<path d="${own[name]}"/>` : icons[name]?.body;
  if (!body) throw new Error(`The icon library has no "${name}"`);
  path = new Path2D();
  for (const [, d] of body.matchAll(/ d="([^"]+)"/g)) path.addPath(new Path2D(d));
  shapes.set(name, path);
  return path;
}

/** Fills a library shape, its middle at x, y. */
export function stamp(g: Ctx, name: string, x: number, y: number, size: number, turn = 0, flip = false) {
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.scale((size / 512) * (flip ? -1 : 1), size / 512);
  g.translate(-256, -256);
  g.fill(shapeOf(name));
  g.restore();
}

/** A tapering spiral stroke, the element of all scrollwork: from thick at the outside to a thick round eye. */
export function swirl(
  g: Ctx,
  x: number,
  y: number,
  radius: number,
  start: number,
  turns: number,
  width: number,
) {
  const steps = Math.ceil(Math.abs(turns) * 28);
  const outer: [number, number][] = [];
  const inner: [number, number][] = [];
  for (let i = 0; i <= steps; i++) {
    const t = i / steps;
    const angle = start + turns * t * Math.PI * 2;
    const r = radius * Math.pow(1 - t * 0.86, 1.05);
    const half = (width / 2) * (0.3 + 0.7 * Math.sin(Math.PI * Math.min(t * 0.9 + 0.1, 1)));
    outer.push([x + Math.cos(angle) * (r + half), y + Math.sin(angle) * (r + half)]);
    inner.push([x + Math.cos(angle) * (r - half), y + Math.sin(angle) * (r - half)]);
  }
  g.beginPath();
  outer.forEach(([px, py], i) => (i ? g.lineTo(px, py) : g.moveTo(px, py)));
  inner.reverse().forEach(([px, py]) => g.lineTo(px, py));
  g.closePath();
  g.fill();
  const eye = inner[0];
  g.beginPath();
  g.arc(eye[0], eye[1], width * 0.5, 0, Math.PI * 2);
  g.fill();
}

/** An auspicious cloud: three curls over a trailing foot. Faces right; its foot starts at x, y. */
export function cloud(g: Ctx, x: number, y: number, size: number, flip = false) {
  g.save();
  g.translate(x, y);
  g.scale(flip ? -size : size, size);
  swirl(g, 0.5, -0.34, 0.32, Math.PI * 0.5, 1.25, 0.115);
  swirl(g, 0.96, -0.22, 0.2, Math.PI * 0.55, 1.2, 0.09);
  swirl(g, 0.12, -0.2, 0.18, Math.PI * 0.45, -1.15, 0.08);
  g.beginPath();
  g.moveTo(-0.5, 0.06);
  g.quadraticCurveTo(0.1, -0.1, 0.5, -0.02);
  g.quadraticCurveTo(1, 0.06, 1.7, -0.06);
  g.quadraticCurveTo(1, 0.13, 0.5, 0.07);
  g.quadraticCurveTo(0.1, 0.0, -0.5, 0.06);
  g.fill();
  g.restore();
}

/** One square spiral of a key fret, as a path to stroke; its corner at x, y. */
export function fret(g: Ctx, x: number, y: number, size: number, flipX = false, flipY = false) {
  const u = size / 5;
  const points = [
    [0, 5],
    [0, 0],
    [5, 0],
    [5, 4],
    [2, 4],
    [2, 2],
    [3.4, 2],
  ];
  g.beginPath();
  points.forEach(([px, py], i) => {
    const at: [number, number] = [x + px * u * (flipX ? -1 : 1), y + py * u * (flipY ? -1 : 1)];
    if (i) g.lineTo(...at);
    else g.moveTo(...at);
  });
  g.stroke();
}

/** The lobed outline of old screens and window openings: a rectangle with notched corners. */
export function notched(g: Ctx, x: number, y: number, w: number, h: number, notch: number) {
  const n = Math.min(notch, w / 3, h / 3);
  g.beginPath();
  g.moveTo(x + n, y);
  g.lineTo(x + w - n, y);
  g.quadraticCurveTo(x + w - n, y + n, x + w, y + n);
  g.lineTo(x + w, y + h - n);
  g.quadraticCurveTo(x + w - n, y + h - n, x + w - n, y + h);
  g.lineTo(x + n, y + h);
  g.quadraticCurveTo(x + n, y + h - n, x, y + h - n);
  g.lineTo(x, y + n);
  g.quadraticCurveTo(x + n, y + n, x + n, y);
  g.closePath();
}

/** A plate with pointed ends. */
export function pointed(g: Ctx, x: number, y: number, w: number, h: number, point: number) {
  g.beginPath();
  g.moveTo(x + point, y);
  g.lineTo(x + w - point, y);
  g.quadraticCurveTo(x + w - point * 0.35, y + h * 0.22, x + w, y + h / 2);
  g.quadraticCurveTo(x + w - point * 0.35, y + h * 0.78, x + w - point, y + h);
  g.lineTo(x + point, y + h);
  g.quadraticCurveTo(x + point * 0.35, y + h * 0.78, x, y + h / 2);
  g.quadraticCurveTo(x + point * 0.35, y + h * 0.22, x + point, y);
  g.closePath();
}

export function rounded(g: Ctx, x: number, y: number, w: number, h: number, radius: number) {
  g.beginPath();
  g.roundRect(x, y, w, h, Math.min(radius, w / 2, h / 2));
}

/** Draws the same thing in all four corners of a w x h picture, mirrored to fit. */
export function corners(g: Ctx, w: number, h: number, draw: (g: Ctx) => void) {
  for (const [x, y] of [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]) {
    g.save();
    g.translate(x * w, y * h);
    g.scale(x ? -1 : 1, y ? -1 : 1);
    draw(g);
    g.restore();
  }
}
