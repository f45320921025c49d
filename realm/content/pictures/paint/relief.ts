import { createCanvas, type Canvas } from '@napi-rs/canvas';
import { fine, type Ctx } from './board';
import { type Material, materials, type MaterialName, ramp } from './materials';
import { fbm, noise } from './noise';

export interface Relief {
  material: MaterialName | Material;
  /** Width of the slope at the edges, in picture pixels. */
  bevel?: number;
  /** Width over which the whole body swells besides, in picture pixels; gives big flat parts their volume. */
  bulge?: number;
  /** How steep the slope stands; 1 is a soft half-round. */
  depth?: number;
  /** `round` swells like cast metal, `cut` is a chiselled slope with a flat top. */
  profile?: 'round' | 'cut';
  /** Light lost from the top to the bottom of the whole shape. */
  fall?: number;
  /** Makes the flat parts lighter or darker, -1 to 1. */
  tone?: number;
  /** Dark rim and cast shadow around the shape, in picture pixels; 0 for none. */
  shadow?: number;
  /** Moves the surface grain, so that neighbours don't look alike. */
  seed?: number;
}

/** Square of the distance of every pixel to the next one outside the shape (two passes of parabolas). */
function distances(alpha: Uint8ClampedArray, w: number, h: number): Float32Array {
  const far = 1e9;
  const field = new Float32Array(w * h);
  const line = new Float32Array(Math.max(w, h));
  const hull = new Int32Array(line.length);
  const edge = new Float32Array(line.length + 1);
  const sweep = (start: number, step: number, count: number) => {
    let any = false;
    for (let i = 0; i < count; i++) {
      line[i] = field[start + i * step];
      any ||= line[i] !== 0;
    }
    if (!any) return;
    let k = 0;
    hull[0] = 0;
    edge[0] = -far;
    edge[1] = far;
    for (let q = 1; q < count; q++) {
      let s: number;
      for (;;) {
        const p = hull[k];
        s = (line[q] + q * q - line[p] - p * p) / (2 * q - 2 * p);
        if (s > edge[k] || k === 0) break;
        k--;
      }
      if (s <= edge[k]) s = edge[k];
      k++;
      hull[k] = q;
      edge[k] = s;
      edge[k + 1] = far;
    }
    k = 0;
    for (let q = 0; q < count; q++) {
      while (edge[k + 1] < q) k++;
      const d = q - hull[k];
      field[start + q * step] = d * d + line[hull[k]];
    }
  };
  for (let i = 0; i < field.length; i++) field[i] = alpha[i * 4 + 3] > 127 ? far : 0;
  for (let x = 0; x < w; x++) sweep(x, w, h);
  for (let y = 0; y < h; y++) sweep(y * w, 1, w);
  return field;
}

/** Softens the heights so that the light runs smoothly over them. */
function soften(field: Float32Array, w: number, h: number, radius: number) {
  const other = new Float32Array(field.length);
  const span = radius * 2 + 1;
  for (let y = 0; y < h; y++) {
    const row = y * w;
    let sum = 0;
    for (let i = -radius; i <= radius; i++) sum += field[row + Math.min(Math.max(i, 0), w - 1)];
    for (let x = 0; x < w; x++) {
      other[row + x] = sum / span;
      sum += field[row + Math.min(x + radius + 1, w - 1)] - field[row + Math.max(x - radius, 0)];
    }
  }
  for (let x = 0; x < w; x++) {
    let sum = 0;
    for (let i = -radius; i <= radius; i++) sum += other[Math.min(Math.max(i, 0), h - 1) * w + x];
    for (let y = 0; y < h; y++) {
      field[y * w + x] = sum / span;
      sum += other[Math.min(y + radius + 1, h - 1) * w + x] - other[Math.max(y - radius, 0) * w + x];
    }
  }
}

// The light stands above and a little to the left, as in all interface art.
const light = [-0.38, -0.72, 0.58];
const half = (() => {
  const v = [light[0], light[1], light[2] + 1];
  const length = Math.hypot(...v);
  return v.map((c) => c / length);
})();

/** The part of a canvas that holds its shape, with a margin; nothing when it is empty. */
function boundsOf(canvas: Canvas, margin: number) {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  const pixels = new Uint32Array(data.buffer, data.byteOffset, width * height);
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    const row = y * width;
    let first = 0;
    while (first < width && !pixels[row + first]) first++;
    if (first === width) continue;
    let last = width - 1;
    while (!pixels[row + last]) last--;
    left = Math.min(left, first);
    right = Math.max(right, last);
    top = Math.min(top, y);
    bottom = y;
  }
  if (bottom < 0) return undefined;
  const x = Math.max(0, left - margin);
  const y = Math.max(0, top - margin);
  return { x, y, w: Math.min(width, right + margin + 1) - x, h: Math.min(height, bottom + margin + 1) - y };
}

/**
 * Turns the flat shape on a canvas into a raised one, lit from above. The canvas is changed in place, and only
 * around the shape: a large picture has hundreds of small ones. Answers that part.
 */
export function emboss(canvas: Canvas, options: Relief) {
  const { bevel = 3, depth = 1, profile = 'round', fall = 0.18, tone = 0, seed = 0, bulge = 0 } = options;
  const material: Material =
    typeof options.material === 'string' ? materials[options.material] : options.material;
  const g = canvas.getContext('2d');
  const slope = bevel * fine;
  const softness = Math.max(1, Math.round(slope * 0.16));
  const part = boundsOf(canvas, softness + 2);
  if (!part) return undefined;
  const { w, h } = part;
  const image = g.getImageData(part.x, part.y, w, h);
  const data = image.data;
  const field = distances(data, w, h);
  const swell = bulge * fine;
  let top = h;
  let bottom = 0;
  for (let i = 0; i < field.length; i++) {
    if (!field[i]) continue;
    const y = (i / w) | 0;
    if (y < top) top = y;
    if (y > bottom) bottom = y;
    const t = Math.min(Math.sqrt(field[i]) / slope, 1);
    let height = (profile === 'round' ? Math.sqrt(1 - (1 - t) * (1 - t)) : t) * slope;
    if (swell) {
      const far = 1 - Math.min(Math.sqrt(field[i]) / swell, 1);
      height += (1 - far * far) * swell * 0.42;
    }
    field[i] = height;
  }
  soften(field, w, h, softness);
  const colours = ramp(material);
  const { shine, gloss, rough, brushed = 0 } = material;
  const range = Math.max(bottom - top, 1);
  for (let y = 0; y < h; y++) {
    const height = (y - top) / range;
    for (let x = 0; x < w; x++) {
      const i = y * w + x;
      const p = i * 4;
      if (!data[p + 3]) continue;
      const left = field[x > 0 ? i - 1 : i];
      const right = field[x < w - 1 ? i + 1 : i];
      const up = field[y > 0 ? i - w : i];
      const down = field[y < h - 1 ? i + w : i];
      const px = (part.x + x) / fine;
      const py = (part.y + y) / fine;
      const grain = fbm(px * 0.11 + seed, py * 0.11, 3) - 0.5;
      const speck = noise(px * 0.9 + seed, py * 0.9) - 0.5;
      let nx = (left - right) * 0.5 * depth + grain * rough * 0.5;
      let ny = (up - down) * 0.5 * depth + speck * rough * 0.35;
      const n = 1 / Math.sqrt(nx * nx + ny * ny + 1);
      nx *= n;
      ny *= n;
      const diffuse = nx * light[0] + ny * light[1] + n * light[2];
      const spec = nx * half[0] + ny * half[1] + n * half[2];
      // Metal shows the dark ground just below the horizon and its glow at the lowest edge.
      const bounce = ny > 0.55 ? (ny - 0.55) * 0.5 : 0;
      let value = 0.16 + diffuse * 0.62 + bounce + tone * n;
      value += (0.5 - height) * fall + (grain * 0.9 + speck * 0.25) * rough;
      if (brushed) value += (noise(px * 0.06 + seed, py * 1.7) - 0.5) * brushed;
      if (spec > 0) value += Math.pow(spec, gloss) * shine * 0.42;
      const c = Math.min(Math.max((value * 255) | 0, 0), 255) * 3;
      data[p] = colours[c];
      data[p + 1] = colours[c + 1];
      data[p + 2] = colours[c + 2];
    }
  }
  g.putImageData(image, part.x, part.y);
  return part;
}

/**
 * Draws a raised shape: `shape` fills it in any opaque colour, and the relief gives it its body.
 * Everything is in the pixels of the picture that `g` paints.
 */
export function raise(g: Ctx, options: Relief, shape: (g: Ctx) => void) {
  const { width, height } = g.canvas;
  const sheet = createCanvas(width, height);
  const s = sheet.getContext('2d');
  s.setTransform(g.getTransform());
  s.fillStyle = '#fff';
  s.strokeStyle = '#fff';
  shape(s);
  const part = emboss(sheet, options);
  if (!part) return;
  const { x, y, w, h } = part;
  const { shadow = 1.5 } = options;
  g.save();
  g.resetTransform();
  if (shadow) {
    g.shadowColor = 'rgba(0,0,0,0.85)';
    g.shadowBlur = shadow * fine;
    g.drawImage(sheet, x, y, w, h, x, y, w, h);
    g.shadowOffsetY = shadow * fine * 0.6;
  }
  g.drawImage(sheet, x, y, w, h, x, y, w, h);
  g.restore();
}
