import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';
import { fine, type Ctx } from './board';
import type { MaterialName } from './materials';
import { raise } from './relief';

/** `brush` for titles and big words, `serif` for captions that must read well when small. */
export type Face = 'brush' | 'serif';

const packages: Record<Face, string> = { brush: 'ma-shan-zheng', serif: 'zcool-xiaowei' };
const require = createRequire(import.meta.url);
for (const [face, name] of Object.entries(packages)) {
  const file = `@fontsource/${name}/files/${name}-chinese-simplified-400-normal.woff2`;
  if (!GlobalFonts.registerFromPath(require.resolve(file), `picture-${face}`))
    throw new Error(`The font ${name} could not be read`);
}

/**
 * The first come out of the serif face as solid blocks: their inner outlines turn the wrong way. The last two look like
 * a third, for the gap that tells them apart is closed.
 */
const broken = /[徊蛔回圃圄崮已己]/;

function fontOf(face: Face, size: number, text: string): string {
  return `${size}px picture-${face === 'serif' && broken.test(text) ? 'brush' : face}`;
}

export interface Lettering {
  text: string;
  /** Middle of the text. */
  x: number;
  y: number;
  size: number;
  face?: Face;
  spacing?: number;
  /** Wider strokes for small lettering, in picture pixels. */
  weight?: number;
  /** Narrows the text when it would be wider. */
  maxWidth?: number;
  vertical?: boolean;
  slant?: number;
}

/** Fills the text in the context's colour, optically centred on its ink. */
export function write(g: Ctx, options: Lettering) {
  const { text, size, face = 'brush', spacing = 0, weight = 0, maxWidth = Infinity, slant = 0 } = options;
  g.save();
  g.translate(options.x, options.y);
  if (slant) g.transform(1, 0, -slant, 1, 0, 0);
  g.font = fontOf(face, size, text);
  g.letterSpacing = `${spacing}px`;
  g.textBaseline = 'alphabetic';
  g.textAlign = 'left';
  g.lineJoin = 'round';
  g.lineWidth = weight;
  const put = (word: string, x: number, y: number) => {
    g.fillText(word, x, y);
    if (weight) g.strokeText(word, x, y);
  };
  if (options.vertical) {
    const step = size * 1.04 + spacing;
    [...text].forEach((char, i) => {
      const box = g.measureText(char);
      const x = (box.actualBoundingBoxLeft - box.actualBoundingBoxRight) / 2;
      put(char, x, (i - (text.length - 1) / 2) * step + size * 0.36);
    });
  } else {
    const box = g.measureText(text);
    const width = box.actualBoundingBoxLeft + box.actualBoundingBoxRight;
    if (width > maxWidth) g.scale(maxWidth / width, Math.max(maxWidth / width, 0.86));
    // The height of the letters of one line is taken from the face, so that neighbours share a line.
    const letters = /[\u4e00-\u9fff]/.test(text) ? 0.36 : 0.33;
    put(text, (box.actualBoundingBoxLeft - box.actualBoundingBoxRight) / 2, size * letters);
  }
  g.restore();
}

/** Letters cast in metal, with a dark rim that keeps them readable on any ground. */
export function engrave(
  g: Ctx,
  options: Lettering & { material?: MaterialName; rim?: string; rimWidth?: number; glow?: string },
) {
  const { rim = '#1a0c06', rimWidth = Math.max(options.size * 0.09, 1.4), glow } = options;
  g.save();
  g.fillStyle = g.strokeStyle = rim;
  if (glow) {
    g.shadowColor = glow;
    g.shadowBlur = options.size * 0.34 * fine;
  }
  write(g, { ...options, weight: (options.weight ?? 0) + rimWidth * 2 });
  g.restore();
  raise(
    g,
    {
      material: options.material ?? 'gold',
      bevel: Math.max(options.size * 0.055, 0.9),
      depth: 0.8,
      profile: 'round',
      fall: 0.5,
      tone: 0.24,
      shadow: 0,
    },
    (s) => write(s, options),
  );
}

export function textWidth(g: Ctx, text: string, size: number, face: Face = 'brush', spacing = 0): number {
  g.save();
  g.font = fontOf(face, size, text);
  g.letterSpacing = `${spacing}px`;
  const width = g.measureText(text).width;
  g.restore();
  return width;
}
