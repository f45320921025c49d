import type { Ctx } from '../paint/board';
import { board } from '../paint/board';
import { engrave, textWidth } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { type Picture, picture } from '../Picture';

export interface DigitStyle {
  size: number;
  material?: MaterialName;
  /** Width of a glyph's place as a part of its size. */
  step?: number;
  slant?: number;
  rim?: string;
}

const ruler = board(1, 1);

/** A sheet of equally wide glyphs in one row, for font clips. */
export function digits(glyphs: string, style: DigitStyle): Picture {
  const { size, material = 'gold', slant = 0, rim } = style;
  // Brushed ones are too lean to stand beside a plain number.
  const face = /\d/.test(glyphs) ? 'serif' : 'brush';
  const step = Math.ceil(size * (style.step ?? 0.62));
  const h = Math.ceil(size * 1.24);
  return picture(step * glyphs.length, h, (g: Ctx) => {
    [...glyphs].forEach((text, i) => {
      g.save();
      g.beginPath();
      g.rect(i * step, 0, step, h);
      g.clip();
      g.translate((i + 0.5) * step, h / 2);
      g.scale(Math.min(step / textWidth(ruler, { text, size, face }), 1), 1);
      engrave(g, { text, x: 0, y: 0, size, face, material, slant, rim });
      g.restore();
    });
  });
}
