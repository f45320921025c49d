/*
 * Paints surfaces, light and shadow straight onto the context it is given. The two full surfaces,
 * lacquer and parchment, start from an opaque gradient, roughen it with grain and end with the
 * vignette, which has to come last to darken all that lies beneath. Apart from damask and cast,
 * which restore the context, and grain, which paints on a sheet of its own, the painters leave
 * their last fillStyle behind.
 */
import { createCanvas } from '@napi-rs/canvas';
import { fine, type Ctx } from '../paint/board';
import { fbm, noise, random, ridged } from '../paint/noise';
import { cloud } from '../paint/ornaments';
import { colour, fade, mix } from '../theme';

/** Fills the current clip with a surface worked out pixel by pixel; `tone` gives -1 (dark) to 1 (light). */
export function grain(
  g: Ctx,
  w: number,
  h: number,
  strength: number,
  tone: (x: number, y: number) => number,
) {
  const width = Math.ceil(w);
  const height = Math.ceil(h);
  const sheet = createCanvas(width, height);
  const s = sheet.getContext('2d');
  const image = s.createImageData(width, height);
  for (let y = 0, p = 0; y < height; y++)
    for (let x = 0; x < width; x++, p += 4) {
      // The sign picks warm light or black, the amount sets the opacity: a tone of 0.5 at strength
      // 0.28 gives 0.14, so light with an alpha of about 36 of 255.
      const value = tone(x, y) * strength;
      const light = value > 0 ? 255 : 0;
      image.data[p] = light;
      image.data[p + 1] = light ? 226 : 0;
      image.data[p + 2] = light ? 178 : 0;
      image.data[p + 3] = Math.min(Math.abs(value) * 255, 255);
    }
  s.putImageData(image, 0, 0);
  // Goes through a sheet because putImageData would overwrite pixels and ignore clip and
  // transform; drawImage blends and obeys both.
  g.drawImage(sheet, 0, 0, width, height);
}

/** Clouds drifting over a surface in one faint colour, like a woven damask. */
export function damask(g: Ctx, w: number, h: number, tint: string, size = 46, seed = 3) {
  const next = random(seed);
  g.save();
  g.fillStyle = tint;
  // At size 46, rows lie 42.3 apart and clouds 119.6; odd rows start 59.8 further right, half a
  // step, as bricks do.
  const row = size * 0.92;
  for (let y = size * 0.5, i = 0; y < h + size; y += row, i++)
    for (let x = (i % 2) * size * 1.3 - size; x < w + size; x += size * 2.6)
      cloud(g, x + next() * size * 0.3, y + next() * size * 0.14, size * (0.62 + next() * 0.22), i % 2 === 1);
  g.restore();
}

/** Dark lacquer: deep, a little red, with the light resting on its upper part. */
export function lacquer(g: Ctx, w: number, h: number, options: { red?: number; pattern?: boolean } = {}) {
  const { red = 0, pattern = true } = options;
  const base = g.createLinearGradient(0, 0, 0, h);
  base.addColorStop(0, mix('#30201b', '#5a1d15', red));
  base.addColorStop(0.35, mix('#211512', '#40130e', red));
  base.addColorStop(1, mix('#130c0a', '#220a08', red));
  g.fillStyle = base;
  g.fillRect(0, 0, w, h);
  // The noise runs about 18 times faster down than across, which draws it out into level streaks.
  grain(
    g,
    w,
    h,
    0.075,
    (x, y) => fbm(x * 0.012, y * 0.22, 3) * 1.4 - 0.75 + (noise(x * 0.8, y * 0.8) - 0.5) * 0.3,
  );
  if (pattern) damask(g, w, h, fade('#e0a860', 0.035));
  const glow = g.createRadialGradient(w / 2, h * 0.08, 0, w / 2, h * 0.1, Math.max(w, h) * 0.62);
  glow.addColorStop(0, 'rgba(255,190,120,0.10)');
  glow.addColorStop(1, 'rgba(255,190,120,0)');
  g.fillStyle = glow;
  g.fillRect(0, 0, w, h);
  vignette(g, w, h, 0.5);
}

/** Old paper with fibres, stains and a darker rim. */
export function parchment(g: Ctx, w: number, h: number, dark = 0) {
  const base = g.createLinearGradient(0, 0, w * 0.2, h);
  base.addColorStop(0, mix('#f0dfb8', '#6b5334', dark));
  base.addColorStop(0.5, mix('#e2cb9a', '#54402a', dark));
  base.addColorStop(1, mix('#c9aa74', '#3d2d1d', dark));
  g.fillStyle = base;
  g.fillRect(0, 0, w, h);
  grain(
    g,
    w,
    h,
    0.28,
    (x, y) => fbm(x * 0.02, y * 0.02, 4) - 0.52 + (ridged(x * 0.05, y * 0.012, 3) - 0.5) * 0.25,
  );
  vignette(g, w, h, 0.34, '70,38,12');
}

/** Darkens towards the edges. */
export function vignette(g: Ctx, w: number, h: number, strength: number, tint = '0,0,0') {
  const reach = Math.min(w, h) * 0.24;
  // Left, right, top and bottom, each from the edge inwards. Past its last stop a gradient stays
  // transparent, so every pass can fill the whole area; corners are darkened twice.
  for (const [x0, y0, x1, y1] of [
    [0, 0, reach, 0],
    [w, 0, w - reach, 0],
    [0, 0, 0, reach * 0.7],
    [0, h, 0, h - reach],
  ]) {
    const edge = g.createLinearGradient(x0, y0, x1, y1);
    edge.addColorStop(0, `rgba(${tint},${strength * 0.8})`);
    edge.addColorStop(0.4, `rgba(${tint},${strength * 0.25})`);
    edge.addColorStop(1, `rgba(${tint},0)`);
    g.fillStyle = edge;
    g.fillRect(0, 0, w, h);
  }
}

/** Soft light around a point. */
export function glow(g: Ctx, x: number, y: number, radius: number, tint: string, alpha = 1) {
  const light = g.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, fade(tint, alpha));
  light.addColorStop(0.35, fade(tint, alpha * 0.45));
  light.addColorStop(1, fade(tint, 0));
  g.fillStyle = light;
  // The square just holds the circle, and the light has faded to nothing at the radius, so no edge
  // shows.
  g.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A dark soft shadow behind whatever `shape` fills. */
export function cast(g: Ctx, blur: number, shape: (g: Ctx) => void, dy = blur * 0.4, alpha = 0.8) {
  g.save();
  g.shadowColor = `rgba(0,0,0,${alpha})`;
  // Canvas shadows ignore the current transform, so blur and offset are scaled by hand.
  g.shadowBlur = blur * fine;
  g.shadowOffsetY = dy * fine;
  g.fillStyle = colour.ink;
  shape(g);
  g.restore();
}
