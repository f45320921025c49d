import { createCanvas, type Canvas, type SKRSContext2D } from '@napi-rs/canvas';

export type Ctx = SKRSContext2D;
export type { Canvas };

/** Pictures are painted at twice their size and reduced at the end, which keeps every edge clean. */
export const fine = 2;

/** A canvas for a picture of w x h pixels: draw on its context in those pixels. */
export function board(w: number, h: number): Ctx {
  const canvas = createCanvas(Math.ceil(w * fine), Math.ceil(h * fine));
  const g = canvas.getContext('2d');
  g.scale(fine, fine);
  return g;
}

/** The painted board at its final size, in pixels of the file. */
export function reduce(source: Canvas, w: number, h: number): Canvas {
  const canvas = createCanvas(w, h);
  const g = canvas.getContext('2d');
  g.imageSmoothingEnabled = true;
  g.imageSmoothingQuality = 'high';
  g.drawImage(source, 0, 0, w, h);
  return canvas;
}

/** Lays another board over this one, both in final pixels. */
export function lay(g: Ctx, layer: Canvas, x = 0, y = 0, alpha = 1) {
  g.save();
  g.globalAlpha *= alpha;
  g.drawImage(layer, x, y, layer.width / fine, layer.height / fine);
  g.restore();
}

/** Draws on a layer of its own, so that effects and blending apply to it as a whole. */
export function layer(g: Ctx, w: number, h: number, draw: (g: Ctx) => void, alpha = 1) {
  const sheet = board(w, h);
  draw(sheet);
  lay(g, sheet.canvas, 0, 0, alpha);
}

export function withState(g: Ctx, draw: () => void) {
  g.save();
  draw();
  g.restore();
}
