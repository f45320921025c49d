import type { Ctx } from '../paint/board';
import { board } from '../paint/board';
import { engrave, type Face, textWidth } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { type Picture, picture } from '../Picture';

export interface DigitStyle {
  size: number;
  material?: MaterialName;
  face?: Face;
  /** Width of a glyph's place as a part of its size. */
  step?: number;
  slant?: number;
  rim?: string;
  weight?: number;
}

/** The brush face draws these two leaner than the others; alone they look thin. Width, and more weight by size. */
const leanest: Record<string, [stretch: number, weight: number]> = { 0: [1.07, 0.015], 1: [1.06, 0.045] };

/** A sheet of equally wide glyphs in one row, for font clips. */
export function digits(glyphs: string, style: DigitStyle): Picture {
  const { size, material = 'gold', face = 'brush', slant = 0, rim, weight = size * 0.02 } = style;
  const chars = [...glyphs];
  const measure = board(1, 1);
  const widest = Math.max(...chars.map((char) => textWidth(measure, char, size, face)));
  const step = Math.ceil(style.step ? size * style.step : widest + size * 0.13);
  const h = Math.ceil(size * 1.24);
  return picture(step * chars.length, h, (g: Ctx) => {
    chars.forEach((text, i) => {
      const [stretch, more] = (face === 'brush' && leanest[text]) || [1, 0];
      g.save();
      g.beginPath();
      g.rect(i * step, 0, step, h);
      g.clip();
      g.translate((i + 0.5) * step, h / 2);
      g.scale(stretch, 1);
      engrave(g, { text, x: 0, y: 0, size, face, material, slant, rim, weight: weight + more * size });
      g.restore();
    });
  });
}
