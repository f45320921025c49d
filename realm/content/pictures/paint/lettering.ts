import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { GlobalFonts } from '@napi-rs/canvas';
import { fine, type Ctx } from './board';
import type { MaterialName } from './materials';
import { raise } from './relief';

/** `brush` for titles and big words, `serif` for what must read well when small. */
export type Face = 'brush' | 'serif';

const fonts: Record<Face, [name: string, weight: number]> = {
  brush: ['ma-shan-zheng', 400],
  serif: ['noto-serif-sc', 900],
};
const require = createRequire(import.meta.url);
for (const [face, [name, weight]] of Object.entries(fonts)) {
  // A face comes in a hundred files, each with some of its characters.
  const folder = join(dirname(require.resolve(`@fontsource/${name}/${weight}.css`)), 'files');
  for (const file of readdirSync(folder).filter((one) => one.endsWith(`-${weight}-normal.woff2`)))
    if (!GlobalFonts.registerFromPath(join(folder, file), `picture-${face}`))
      throw new Error(`The font ${file} could not be read`);
}

/** In picture pixels. On a phone the strokes of a smaller brush run into each other. */
const SMALLEST_BRUSH = 34;
/** The brush face writes the first like 科, and hasn't the second. */
const notForBrush = /[料槃]/;

export function faceFor(text: string, size: number): Face {
  return size < SMALLEST_BRUSH || notForBrush.test(text) ? 'serif' : 'brush';
}

export interface Lettering {
  text: string;
  /** Middle of the text. */
  x: number;
  y: number;
  size: number;
  /** Told where the size doesn't: for a picture that is shown smaller than it is painted. */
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
  const {
    text,
    size,
    face = faceFor(text, size),
    spacing = 0,
    weight = 0,
    maxWidth = Infinity,
    slant = 0,
  } = options;
  g.save();
  g.translate(options.x, options.y);
  if (slant) g.transform(1, 0, -slant, 1, 0, 0);
  g.font = `${size}px picture-${face}`;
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

export function textWidth(
  g: Ctx,
  {
    text,
    size,
    face = faceFor(text, size),
    spacing = 0,
  }: Pick<Lettering, 'text' | 'size' | 'face' | 'spacing'>,
): number {
  g.save();
  g.font = `${size}px picture-${face}`;
  g.letterSpacing = `${spacing}px`;
  const width = g.measureText(text).width;
  g.restore();
  return width;
}
