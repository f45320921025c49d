import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { clamp } from './vec';

/** How a surface takes the light, each from 0 to 1. */
export interface Matter {
  metal?: number;
  gloss?: number;
  /** Shines by itself: the colour stays as painted. */
  glow?: number;
}

interface Look extends Matter {
  /** Height above the surface in centimetres, at most 1 either way. */
  raise?: number;
}

/** Pixels painted beyond the edges of a piece, so that neighbours never bleed into it. */
export const MARGIN = 3;

/**
 * The piece of texture of one shell, painted in centimetres: x around it with 0 at its left edge,
 * y from its top to its end. Besides colour it takes relief and matter; light is added by the bake.
 */
export class Paint {
  readonly color: SKRSContext2D;
  readonly relief: SKRSContext2D;
  readonly matter: SKRSContext2D;
  /** Relief by formula, for folds and other soft shapes. */
  readonly folds: ((x: number, y: number) => number)[] = [];
  /** While set, only colour is painted: dyed or woven, not laid on. */
  flat = false;
  /** Factors for the colour by formula. */
  readonly tints: ((x: number, y: number) => number)[] = [];

  constructor(
    /** Centimetres. */
    readonly w: number,
    readonly h: number,
    readonly pixelWidth: number,
    readonly pixelHeight: number,
  ) {
    const layer = () => {
      const context = createCanvas(pixelWidth + 2 * MARGIN, pixelHeight + 2 * MARGIN).getContext('2d');
      context.translate(MARGIN, MARGIN);
      context.scale(pixelWidth / w, pixelHeight / h);
      context.lineJoin = 'round';
      context.lineCap = 'round';
      return context;
    };
    [this.color, this.relief, this.matter] = [layer(), layer(), layer()];
    this.base('#888888');
  }

  get middle() {
    return this.w / 2;
  }

  /** Covers the whole piece. */
  base(color: string, look: Look = {}) {
    this.fill((c) => c.rect(-this.w, -this.h, this.w * 3, this.h * 3), color, look);
  }

  /** Makes the piece transparent; it keeps a trace of the colour, which the edges of later strokes fade into. */
  clear(color: string, look: Matter = {}) {
    this.base(color, look);
    this.color.save();
    this.color.resetTransform();
    this.color.clearRect(0, 0, 9999, 9999);
    this.color.globalAlpha = 0.012;
    this.color.fillStyle = color;
    this.color.fillRect(0, 0, 9999, 9999);
    this.color.restore();
  }

  fill(path: (context: SKRSContext2D) => void, color: string | null, look: Look = {}) {
    this.each(color, look, (context) => {
      context.beginPath();
      path(context);
      context.fill();
    });
  }

  line(path: (context: SKRSContext2D) => void, width: number, color: string | null, look: Look = {}) {
    this.each(color, look, (context) => {
      context.lineWidth = width;
      context.beginPath();
      path(context);
      context.stroke();
    });
  }

  /** A stripe across the whole width. */
  band(y: number, height: number, color: string | null, look: Look = {}) {
    this.fill((c) => c.rect(-2, y, this.w + 4, height), color, look);
  }

  private each(color: string | null, look: Look, draw: (context: SKRSContext2D) => void) {
    const paint = (context: SKRSContext2D, style: string) => {
      context.fillStyle = style;
      context.strokeStyle = style;
      draw(context);
    };
    if (color) paint(this.color, color);
    if (this.flat) return;
    if (look.raise !== undefined) {
      const grey = Math.round(128 + clamp(look.raise, -1, 1) * 127);
      paint(this.relief, `rgb(${grey},${grey},${grey})`);
    }
    if (color || look.metal !== undefined || look.gloss !== undefined || look.glow !== undefined) {
      const part = (value = 0) => Math.round(value * 255);
      paint(this.matter, `rgb(${part(look.metal)},${part(look.gloss)},${part(look.glow)})`);
    }
  }
}

/** Smooth noise from -1 to 1 that changes over a distance of 1. */
export function noise(x: number, y: number, seed = 0) {
  const [i, j] = [Math.floor(x), Math.floor(y)];
  const [fx, fy] = [x - i, y - j];
  const [sx, sy] = [fx * fx * (3 - 2 * fx), fy * fy * (3 - 2 * fy)];
  const top = lattice(i, j, seed) * (1 - sx) + lattice(i + 1, j, seed) * sx;
  const low = lattice(i, j + 1, seed) * (1 - sx) + lattice(i + 1, j + 1, seed) * sx;
  return top * (1 - sy) + low * sy;
}

function lattice(i: number, j: number, seed: number) {
  let h = Math.imul(i, 374761393) + Math.imul(j, 668265263) + Math.imul(seed, 1442695041);
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2147483648 - 1;
}

/** A colour factor that varies a little, as dyed cloth and old metal do. */
export const mottled =
  (strength: number, size: number, seed = 1) =>
  (x: number, y: number) =>
    1 +
    strength *
      (noise(x / size, y / size, seed) * 0.7 + noise((x * 2.7) / size, (y * 2.7) / size, seed + 9) * 0.3);
