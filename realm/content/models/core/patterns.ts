/*
 * Draws the surfaces of a figure's pieces, from cloth, plates, scales, hair and fur to the
 * ornaments set on them. Whole-piece functions lay a base coat first, then draw bands, shapes and
 * lines over it, so later calls cover earlier ones. Besides drawing, they push functions of x and
 * y onto the folds and tints of the Paint, which add relief and shade to what is drawn. Ornaments
 * share one signature, so trims, plates and strewn rows can take whichever they are given.
 * Variation comes from noise fed with seeds and indices, not from a random source.
 */
import type { SKRSContext2D } from '@napi-rs/canvas';
import { mottled, noise, type Matter, type Paint } from './Paint';
import { bump, smooth } from './vec';

/** Lighter for positive amounts, darker for negative ones. */
export function shadeOf(color: string, amount: number) {
  // Needs the long form #rrggbb, because each channel is read from two fixed digits.
  const parts = [1, 3, 5].map((i) => parseInt(color.slice(i, i + 2), 16));
  const target = amount > 0 ? 255 : 0;
  // Each channel moves by that share of its way to 255 or 0: '#804020' at 0.5 gives 192, 160 and
  // 144, so '#c0a090'. Amounts have to stay within -1 and 1, or a channel leaves its range.
  return `#${parts
    .map((part) =>
      Math.round(part + (target - part) * Math.abs(amount))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

interface Cloth extends Matter {
  /** Folds that run from top to end: how many across, how deep in centimetres, from where on down. */
  pleats?: number;
  depth?: number;
  from?: number;
  /** Folds across, as in a sleeve that is too long. */
  creases?: number;
  seed?: number;
  /** Colour at the end, for dip-dyed cloth. */
  to?: string;
}

export function cloth(paint: Paint, color: string, look: Cloth = {}) {
  const { pleats = 0, depth = 0.5, from = 0, creases = 0, seed = 1, to, gloss = 0.12, ...matter } = look;
  paint.base(color, { gloss, ...matter });
  if (to) {
    // The dye starts a quarter of the way down and reaches its full colour at the end.
    const gradient = paint.color.createLinearGradient(0, paint.h * 0.25, 0, paint.h);
    // Appending 00 gives the same colour with no opacity, so the fade keeps its hue. It also means
    // that `to` has to be written as #rrggbb.
    gradient.addColorStop(0, `${to}00`);
    gradient.addColorStop(1, to);
    paint.color.fillStyle = gradient;
    paint.color.fillRect(-3, 0, paint.w + 6, paint.h + 3);
  }
  paint.tints.push(mottled(0.07, 9, seed));
  if (pleats) {
    // A whole number of pleats lets the sine end at the right edge as it began at the left one.
    const turn = (2 * Math.PI * pleats) / paint.w;
    paint.folds.push((x, y) => {
      // Grows from 0 at `from` to 1 after 60% of the rest. On a piece 100 long with `from` 0 it is
      // 0.5 at y = 30, which makes valleys 0.625 of `depth`. Above `from` a quarter of the depth
      // remains, and the pleats run straight because the drift is scaled by it too.
      const along = smooth(from, from + (paint.h - from) * 0.6, y);
      const drift = noise(x / 14, y / 26, seed) * 2.2;
      // The fold below is deepest where this crosses zero, twice in each turn, so 8 pleats make 16
      // valleys.
      const wave = Math.sin(x * turn + drift * along);
      // Sharp valleys between round ridges, as hanging cloth has.
      return depth * (0.25 + 0.75 * along) * (1 - Math.abs(wave) ** 0.7) * -1;
    });
  }
  if (creases) {
    paint.folds.push((x, y) => {
      // A few slanting folds, deep in some places and lost in others.
      const slant =
        y * 0.46 + 1.5 * Math.sin((x / paint.w) * 2 * Math.PI + seed) + noise(x / 7, y / 9, seed + 3) * 1.5;
      // A mask: noise under -0.25 leaves the cloth smooth, noise over 0.5 gives the full crease.
      const here = smooth(-0.25, 0.5, noise(x / 8 + 3, y / 11, seed + 6));
      // Lies between -2 * creases and 0, so creases only cut into the surface and never raise it.
      return creases * 2 * here * (Math.abs(Math.sin(slant)) ** 0.8 - 1);
    });
  }
}

/** A bordered stripe around the piece, with an ornament if asked for. */
export function trim(
  paint: Paint,
  y: number,
  height: number,
  color: string,
  options: { edge?: string; ornament?: Ornament; ink?: string; metal?: number } = {},
) {
  const { edge, ornament, ink = '#e8c46a', metal = 0 } = options;
  paint.band(y, height, color, { raise: 0.14, metal: metal * 0.8, gloss: 0.25 });
  if (ornament) {
    const size = height * 0.62;
    // Rounds to a whole number, so that the ornaments divide the width evenly. A width of 60 and a
    // height of 4 give a size of 2.48 and 12.7, hence 13 of them, each 4.6 apart.
    const count = Math.max(Math.round(paint.w / (size * 1.9)), 1);
    for (let i = 0; i < count; i++) {
      // Half a step in from either edge, so the gap across the seam equals the others.
      ornament(paint, ((i + 0.5) * paint.w) / count, y + height / 2, size, ink);
    }
  }
  if (edge) {
    // Narrow trims keep a visible edge: at a height of 2 the 11% would be 0.22, so 0.35 is used.
    const line = Math.max(height * 0.11, 0.35);
    paint.band(y, line, edge, { raise: 0.25, metal: 0.8, gloss: 0.5 });
    paint.band(y + height - line, line, edge, { raise: 0.25, metal: 0.8, gloss: 0.5 });
  }
}

/**
 * `x` and `y` are the middle of the ornament. An ornament may ignore `ink` and bring its own
 * colours, as `taiji` does.
 */
export type Ornament = (paint: Paint, x: number, y: number, size: number, ink: string) => void;

const stitched = { raise: 0.2, metal: 0.55, gloss: 0.4 };

export const cloud: Ornament = (paint, x, y, size, ink) =>
  paint.line(
    (c) => {
      spiral(c, x - size * 0.28, y, size * 0.32, 1);
      spiral(c, x + size * 0.28, y, size * 0.32, -1);
      // Lifts the pen first, or a stroke would join the last curl to this arc.
      c.moveTo(x - size * 0.7, y + size * 0.36);
      c.quadraticCurveTo(x, y + size * 0.56, x + size * 0.7, y + size * 0.36);
    },
    Math.max(size * 0.13, 0.28),
    ink,
    stitched,
  );

export const meander: Ornament = (paint, x, y, size, ink) =>
  paint.line(
    (c) => {
      const s = size / 2;
      // One open stroke that hooks inwards. It spans 1.2 sizes, from 0.7 left of the middle to 0.5
      // right of it, so neighbours in a trim don't touch.
      c.moveTo(x - s * 1.4, y + s);
      c.lineTo(x - s, y + s);
      c.lineTo(x - s, y - s);
      c.lineTo(x + s, y - s);
      c.lineTo(x + s, y + s * 0.5);
      c.lineTo(x - s * 0.2, y + s * 0.5);
      c.lineTo(x - s * 0.2, y - s * 0.1);
    },
    Math.max(size * 0.14, 0.28),
    ink,
    stitched,
  );

export const blossom: Ornament = (paint, x, y, size, ink) => {
  for (let i = 0; i < 5; i++) {
    const a = (i * 2 * Math.PI) / 5;
    // Sine for x and negative cosine for y put the first petal straight up.
    const [px, py] = [x + Math.sin(a) * size * 0.3, y - Math.cos(a) * size * 0.3];
    // An end angle of 7 is more than a full turn, so the canvas draws a whole circle. The other
    // round shapes here rely on this as well.
    paint.fill((c) => c.arc(px, py, size * 0.23, 0, 7), ink);
  }
  paint.fill((c) => c.arc(x, y, size * 0.1, 0, 7), '#f3d27a');
};

/** Half black, half white, turning. */
export const taiji: Ornament = (paint, x, y, size) => {
  const r = size / 2;
  // Wider than the white disc drawn over it, so 16% of the radius stays visible as a rim.
  paint.fill((c) => c.arc(x, y, r * 1.16, 0, 7), '#c9a24b', { raise: 0.2, metal: 0.8, gloss: 0.5 });
  paint.fill((c) => c.arc(x, y, r, 0, 7), '#f4f0e6', { raise: 0.15 });
  paint.fill(
    (c) => {
      // Goes down the right side from top to bottom. The next arc returns to the middle by bulging
      // left, and the last one reaches the top by bulging right, which cuts the white head out of
      // the dark half.
      c.arc(x, y, r, -Math.PI / 2, Math.PI / 2);
      c.arc(x, y + r / 2, r / 2, Math.PI / 2, -Math.PI / 2);
      c.arc(x, y - r / 2, r / 2, Math.PI / 2, -Math.PI / 2, true);
    },
    '#1d2328',
    { raise: 0.15 },
  );
  paint.fill((c) => c.arc(x, y - r / 2, r / 6, 0, 7), '#1d2328', { raise: 0.15 });
  paint.fill((c) => c.arc(x, y + r / 2, r / 6, 0, 7), '#f4f0e6', { raise: 0.15 });
};

/** A round badge of curls, as on court dress. */
export const medallion: Ornament = (paint, x, y, size, ink) => {
  const width = Math.max(size * 0.05, 0.3);
  paint.line((c) => c.arc(x, y, size / 2, 0, 7), width, ink, stitched);
  paint.line(
    (c) => {
      for (let i = 0; i < 6; i++) {
        const a = (i * Math.PI) / 3;
        // Starting at angle `a` makes each curl begin on its outer side. At a size of 10 it
        // reaches 2.9 + 1.5 = 4.4 from the middle and stays inside the ring at 5.
        spiral(
          c,
          x + Math.cos(a) * size * 0.29,
          y + Math.sin(a) * size * 0.29,
          size * 0.15,
          i % 2 ? 1 : -1,
          a,
        );
      }
      c.moveTo(x + size * 0.11, y);
      c.arc(x, y, size * 0.11, 0, 7);
    },
    width,
    ink,
    stitched,
  );
};

/** The face of a beast in low relief, for buckles and shoulder plates. */
export const beast: Ornament = (paint, x, y, size, ink) => {
  // A tenth of the size, so all positions below read as on a face ten units wide.
  const k = size / 10;
  const look = { metal: 0.9, gloss: 0.6 };
  const dark = shadeOf(ink, -0.7);
  for (let i = 0; i < 9; i++) {
    // Nine tufts run from 0.9 to 2.1 half turns, over the top of the head; the fifth, at 1.5,
    // stands straight up. They come first because the face has to cover their inner edges.
    const a = Math.PI * (0.9 + (i * 1.2) / 8);
    const [px, py] = [x + Math.cos(a) * 4.2 * k, y + Math.sin(a) * 3.8 * k];
    paint.fill((c) => c.arc(px, py, 1.15 * k, 0, 7), shadeOf(ink, -0.15), { ...look, raise: 0.35 });
    paint.fill((c) => c.arc(px, py, 0.45 * k, 0, 7), dark, { ...look, raise: 0 });
  }
  paint.fill((c) => c.ellipse(x, y + 0.4 * k, 3.8 * k, 4 * k, 0, 0, 7), ink, { ...look, raise: 0.5 });
  for (const side of [-1, 1]) {
    paint.fill((c) => c.ellipse(x + side * 1.6 * k, y - 0.9 * k, 1.2 * k, 0.85 * k, side * 0.4, 0, 7), dark, {
      ...look,
      raise: 0.1,
    });
    paint.fill((c) => c.arc(x + side * 1.5 * k, y - 0.85 * k, 0.45 * k, 0, 7), '#f3d58a', {
      ...look,
      raise: 0.5,
    });
    paint.line(
      (c) => {
        c.moveTo(x + side * 0.5 * k, y - 1.5 * k);
        c.quadraticCurveTo(x + side * 2 * k, y - 3 * k, x + side * 3.4 * k, y - 1.7 * k);
      },
      0.75 * k,
      shadeOf(ink, 0.25),
      { ...look, raise: 0.8 },
    );
  }
  paint.fill((c) => c.ellipse(x, y + 0.9 * k, 1.25 * k, 0.8 * k, 0, 0, 7), shadeOf(ink, 0.25), {
    ...look,
    raise: 0.9,
  });
  // Sunk below the face by its negative raise. The teeth follow it, since they would vanish under
  // the mouth otherwise.
  paint.fill((c) => c.ellipse(x, y + 2.8 * k, 2.3 * k, 1 * k, 0, 0, 7), dark, { ...look, raise: -0.2 });
  for (const side of [-1.5, -0.5, 0.5, 1.5]) {
    paint.fill(
      (c) => {
        c.moveTo(x + (side - 0.35) * k, y + 2 * k);
        c.lineTo(x + (side + 0.35) * k, y + 2 * k);
        c.lineTo(x + side * k, y + 3.3 * k);
      },
      '#f1e3c0',
      { ...look, raise: 0.4 },
    );
  }
};

/**
 * Adds a curl to the current path without stroking it. It turns about 1.4 times in 14 steps while
 * the radius shrinks from `size` to 3/17 of it; `way` is 1 or -1 for the direction, `start` the
 * angle of the outer end.
 */
function spiral(c: SKRSContext2D, x: number, y: number, size: number, way: number, start = 0) {
  for (let i = 0; i <= 14; i++) {
    const a = start + way * i * 0.62;
    const r = size * (1 - i / 17);
    const [px, py] = [x + Math.cos(a) * r, y + Math.sin(a) * r];
    if (i) c.lineTo(px, py);
    else c.moveTo(px, py);
  }
}

/** Scatters an ornament over the piece, in rows that stand half a step apart. */
export function strew(
  paint: Paint,
  ornament: Ornament,
  step: number,
  size: number,
  ink: string,
  from = 0,
  to = paint.h,
) {
  const across = Math.max(Math.round(paint.w / step), 1);
  // Holds for the ornaments of this call only, and ends as false whatever it was before.
  paint.flat = true;
  // `step` has to be above zero, or the loop never ends. Only the middle of a row is tested
  // against `to`, so its ornaments may reach beyond.
  for (let row = 0, y = from + step / 2; y < to; row++, y += step * 0.8) {
    for (let i = 0; i < across; i++) {
      ornament(paint, ((i + (row % 2 ? 0.75 : 0.25)) * paint.w) / across, y, size, ink);
    }
  }
  paint.flat = false;
}

interface Plates {
  color: string;
  edge?: string;
  /**
   * A wish: it is adjusted until a whole number of plates fits around the piece.
   */
  width: number;
  height: number;
  from?: number;
  to?: number;
  metal?: number;
}

/** Rows of small plates laced together, each row over the next. */
export function lamellar(
  paint: Paint,
  { color, edge, width, height, from = 0, to = paint.h, metal = 0.75 }: Plates,
) {
  const count = Math.max(Math.round(paint.w / width), 1);
  const w = paint.w / count;
  // Goes from the last row up, so each row is painted over the top of the one below. With a height
  // of 5, the dark ground hides the upper 0.5 of the lower plates, and the new plates end at 4.7.
  for (let row = Math.ceil((to - from) / height) - 1; row >= 0; row--) {
    const y = from + row * height;
    paint.band(y, height, shadeOf(color, -0.72), { raise: -0.35 });
    for (let i = 0; i < count; i++) {
      const x = (i + (row % 2 ? 0.5 : 0)) * w;
      // In shifted rows the last plate crosses the right edge. It is drawn again one width to the
      // left, in the same tone, so that its other half shows at the left edge.
      for (const left of x + w > paint.w ? [x, x - paint.w] : [x]) {
        const tone = shadeOf(color, noise(i * 3.1, row * 2.7, 5) * 0.13);
        const plate = (c: SKRSContext2D, inset: number) =>
          c.roundRect(
            left + w * 0.05 + inset,
            y - height * 0.1 + inset,
            w * 0.9 - 2 * inset,
            height * 1.04 - 2 * inset,
            [0, 0, w * 0.42, w * 0.42],
          );
        paint.fill((c) => plate(c, 0), edge ?? tone, { metal, gloss: 0.5, raise: 0.25 });
        // The smaller plate on top leaves a border of the edge colour, 11% of a plate's width.
        if (edge) paint.fill((c) => plate(c, w * 0.11), tone, { metal, gloss: 0.5, raise: 0.12 });
      }
    }
  }
  paint.tints.push(mottled(0.12, 5, 4));
}

/** A plate of metal with an embossed rim at its end and, if given, along its sides. */
export function plate(
  paint: Paint,
  color: string,
  rim: string,
  options: { ornament?: Ornament; size?: number; at?: number; metal?: number; width?: number } = {},
) {
  const { ornament, size = 6, at = 0.5, metal = 0.85, width = 1.1 } = options;
  paint.base(color, { metal, gloss: 0.55 });
  paint.tints.push(mottled(0.16, 6, 8));
  paint.band(paint.h - width * 2.4, width, shadeOf(color, -0.35), { metal, gloss: 0.4, raise: -0.3 });
  // Starts where the groove above it stops and runs 1.6 widths past the end of the piece.
  paint.band(paint.h - width * 1.4, width * 3, rim, { metal: 0.95, gloss: 0.7, raise: 0.4 });
  ornament?.(paint, paint.middle, paint.h * at, size, rim);
}

/** Overlapping scales of fish, dragons and snakes. */
export function scales(paint: Paint, color: string, size: number, look: Matter & { belly?: string } = {}) {
  const { belly, ...matter } = look;
  const count = Math.max(Math.round(paint.w / size), 3);
  const w = paint.w / count;
  paint.base(shadeOf(color, -0.5), matter);
  // Works upwards so that each row overlaps the next one down. Row -1 and the extra columns fill
  // the top and the sides; -1 % 2 is -1, which counts as odd and is shifted too.
  for (let row = Math.ceil(paint.h / (w * 0.62)); row >= -1; row--) {
    for (let i = -1; i <= count; i++) {
      const x = (i + (row % 2 ? 0.5 : 0) + 0.5) * w;
      const y = row * w * 0.62;
      // The second remainder brings negative positions back into range: -0.05 becomes 0.95.
      const around = (((x / paint.w) % 1) + 1) % 1;
      // Passes 0.5 within about 0.13 of the middle of the width, so the belly takes roughly its
      // middle quarter.
      const under = belly ? bump(around - 0.5, 0.16) : 0;
      const tone = shadeOf(under > 0.5 ? belly! : color, noise(i * 1.7, row * 1.3, 3) * 0.16);
      paint.fill((c) => c.ellipse(x, y, w * 0.56, w * 0.62, 0, 0, Math.PI), shadeOf(tone, -0.35), {
        ...matter,
        raise: 0.05,
      });
      paint.fill((c) => c.ellipse(x, y, w * 0.48, w * 0.52, 0, 0, Math.PI), tone, { ...matter, raise: 0.22 });
    }
  }
}

/** Hair combed from the top of the piece to its end. */
export function strands(paint: Paint, color: string, seed = 1, wild = 0) {
  paint.base(color, { gloss: 0.55 });
  const lines = Math.round(paint.w * 2.2);
  for (let i = 0; i < lines; i++) {
    const x = ((i + 0.5) * paint.w) / lines;
    const tone = noise(i * 0.73, seed * 9.1, seed);
    // Moves a hair sideways as it goes down. The relief below repeats this formula, so change both
    // together or the ridges leave the drawn hairs.
    const sway = (y: number) => x + noise(x / 5, y / 9, seed) * (0.6 + wild * 2);
    paint.color.globalAlpha = 0.55;
    paint.line(
      (c) => {
        c.moveTo(sway(-1), -1);
        for (let y = 1; y <= paint.h + 2; y += 2) c.lineTo(sway(y), y);
      },
      0.28 + 0.2 * Math.abs(tone),
      shadeOf(color, tone > 0 ? tone * 0.3 : tone * 0.6),
      { gloss: 0.55 },
    );
  }
  // The opacity would otherwise stay on the canvas for whatever is painted next.
  paint.color.globalAlpha = 1;
  // The light lies in a ring around combed hair.
  paint.tints.push((x, y) => 1 + 0.9 * bump(y / paint.h - 0.3 + 0.05 * noise(x * 0.9, 1, seed), 0.1));
  paint.folds.push((x, y) => {
    const sway = noise(x / 5, y / 9, seed) * (0.6 + wild * 2);
    return 0.2 * noise((x - sway) * 1.1, y / 40, seed + 4) + 0.12 * noise((x - sway) * 2.6, y / 50, seed + 5);
  });
}

export function fur(
  paint: Paint,
  color: string,
  options: { to?: string; length?: number; seed?: number } = {},
) {
  const { to, length = 2.4, seed = 1 } = options;
  cloth(paint, color, { to, gloss: 0.06, seed });
  // Shorter hair needs more strokes: 40 by 30 at a length of 2.4 gives 909. Beyond 5000 the number
  // stops growing, so large pieces get sparser fur.
  const count = Math.round((paint.w * paint.h) / (length * 0.55));
  for (let i = 0; i < Math.min(count, 5000); i++) {
    // The fractions of steady steps (0, 0.618, 0.236 and so on) spread the hairs without a grid
    // and identically in each run.
    const x = ((i * 0.618034) % 1) * paint.w;
    const y = ((i * 0.754878) % 1) * paint.h;
    const tone = noise(i * 0.37, seed, seed);
    // The tone shifts the border hair by hair, from 0.35 of the height at -0.5 to 0.65 at 0.5, so
    // the two colours mingle.
    const mixed = to && y / paint.h > 0.5 + tone * 0.3 ? to : color;
    paint.color.globalAlpha = 0.5;
    paint.line(
      (c) => {
        c.moveTo(x, y);
        c.lineTo(x + noise(x / 7, y / 7, seed) * length * 0.7, y + length);
      },
      0.3,
      shadeOf(mixed, tone * 0.36),
      { gloss: 0.06 },
    );
  }
  paint.color.globalAlpha = 1;
  paint.folds.push((x, y) => 0.3 * noise(x / 1.8, y / 6, seed) + 0.1 * noise(x / 0.8, y / 3, seed + 2));
}
