import { board, type Ctx } from '../paint/board';
import { engrave, textWidth } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { type Grid, type Picture, picture } from '../Picture';
import { type FaceName, closeButton, plateButton, roundButton, tabButton } from './buttons';
import { LEAST_LETTERS, sign } from './marks';

// Pictures that many atlases need in their own size, ready to be put into a list.

interface CaptionStyle {
  material?: MaterialName;
  w?: number;
  h?: number;
  spacing?: number;
  vertical?: boolean;
  glow?: string;
}

const ruler = board(1, 1);

/** Lettering on nothing: captions that lie on buttons, headings, verdicts. As wide as its text unless told. */
export function caption(text: string, size: number, style: CaptionStyle = {}): Picture {
  const { material = 'gold', spacing = size * 0.06, vertical, glow } = style;
  // A glow needs air around it, or the picture's edge cuts it.
  const room = Math.ceil(size * (glow ? 1.1 : 0.36));
  const long = Math.ceil(textWidth(ruler, { text, size, spacing }) + room);
  const lines = Math.ceil(text.length * (size * 1.04 + spacing) + room);
  const w = style.w ?? (vertical ? Math.ceil(size + room) : long);
  const h = style.h ?? (vertical ? lines : Math.ceil(size + room));
  return picture(w, h, (g) =>
    engrave(g, {
      text,
      x: w / 2,
      y: h / 2,
      size,
      material,
      spacing,
      vertical,
      glow,
      maxWidth: vertical ? undefined : w - room * 0.66,
    }),
  );
}

/** A push button in three states, with lettering when it always says the same. */
export function plate(w: number, h: number, face: FaceName = 'red', text = '', states = 3): Picture {
  const side = Math.ceil(Math.min(h * 0.34, w * 0.14) + h * 0.42);
  const grid: Grid | undefined = text
    ? undefined
    : [Math.floor(h / 2) - 2, side, Math.floor(h / 2) - 2, side];
  return picture(
    w,
    h,
    (g, _w, _h, state) => {
      plateButton(g, w, h, state, face);
      if (text)
        engrave(g, {
          text,
          x: w / 2,
          y: h / 2 - 0.5 + (state === 2 ? 0.8 : 0),
          size: Math.min(Math.max(h * 0.52, LEAST_LETTERS), (w * 0.76) / text.length),
        });
    },
    { states, grid },
  );
}

export function tab(w: number, h: number, text = '', vertical = false): Picture {
  return picture(
    w,
    h,
    (g, _w, _h, state) => {
      tabButton(g, w, h, state, vertical);
      if (text)
        engrave(g, {
          text,
          x: w / 2,
          y: h / 2,
          size: vertical
            ? Math.min(w * 0.5, (h * 0.8) / text.length)
            : Math.min(h * 0.5, (w * 0.8) / text.length),
          vertical,
          material: state ? 'gold' : 'bone',
        });
    },
    { states: 2, grid: text ? undefined : [8, 8, 8, 8] },
  );
}

export function closer(size: number, states = 3): Picture {
  return picture(size, size, (g, w, h, state) => closeButton(g, w, h, state), { states });
}

/** A round button that shows a library shape. */
export function medal(
  size: number,
  shape: string,
  options: { face?: FaceName; material?: MaterialName; states?: number; scale?: number; turn?: number } = {},
): Picture {
  const { face = 'dark', material = 'gold', states = 3, scale = 0.56, turn } = options;
  return picture(
    size,
    size,
    (g, _w, _h, state) => {
      roundButton(g, size, state, { face });
      sign(g, shape, { x: size / 2, y: size / 2, size: size * scale, material, turn });
    },
    { states },
  );
}

/** A picture from a painter that takes the size first. */
export function sized(
  w: number,
  h: number,
  paint: (g: Ctx, w: number, h: number, state: number) => void,
  grid?: Grid,
  states?: number,
): Picture {
  return picture(w, h, paint, { ...(grid && { grid }), ...(states && { states }) });
}
