/*
 * Paints what lies between a banner's sky and its emblem. `banner` builds one Backdrop and hands
 * it to the chosen motifs in turn, from back to front. Many measures are shares of the emblem's
 * `size`, so a motif grows with it. Chance comes from the shared `next`, so adding or reordering a
 * call of it changes whatever is strewn afterwards, in later motifs too.
 */
import type { Ctx } from '../paint/board';
import { fbm, ridged } from '../paint/noise';
import { cloud } from '../paint/ornaments';
import { pagoda, pavilion, petals, plumBranch } from '../paintings/scenery';
import { glow } from '../parts/surfaces';
import { fade, mix } from '../theme';
import type { Palette } from './palettes';

/** Where a motif is painted. */
export interface Backdrop extends Palette {
  w: number;
  h: number;
  /** Middle and size of the emblem that will stand in front of it. */
  x: number;
  y: number;
  size: number;
  /**
   * One sequence for the whole banner; the motifs reckon with numbers from 0 to 1.
   */
  next: () => number;
}

/**
 * A motif may leave blend mode, shadow and origin changed, because `banner` runs each one inside
 * `withState`.
 */
type Motif = (g: Ctx, backdrop: Backdrop) => void;

const TURN = Math.PI * 2;

/**
 * Spreads the colours evenly from top to bottom. It needs two or more: a single one would divide
 * by zero and give an invalid stop.
 */
function upright(g: Ctx, top: number, bottom: number, ...colours: string[]) {
  const gradient = g.createLinearGradient(0, top, 0, bottom);
  colours.forEach((colour, i) => gradient.addColorStop(i / (colours.length - 1), colour));
  return gradient;
}

/**
 * Only lays the path, the caller fills or strokes it. Starting a new path keeps earlier circles
 * from being painted again.
 */
function circle(g: Ctx, x: number, y: number, radius: number) {
  g.beginPath();
  g.arc(x, y, radius, 0, TURN);
}

/**
 * One spark for every `areaOfOne` square pixels: 1051 by 150 at 2600 gives 61. The cube keeps most
 * of them small, as 0.5 becomes a radius of about 0.59, and only those above 1 get a halo.
 */
function sparks(g: Ctx, { w, h, light, next }: Backdrop, areaOfOne: number) {
  for (let i = 0; i < (w * h) / areaOfOne; i++) {
    const [x, y, radius] = [next() * w, next() * h, 0.4 + next() ** 3 * 1.5];
    if (radius > 1) glow(g, x, y, radius * 6, light, 0.5);
    g.fillStyle = fade(light, 0.35 + next() * 0.6);
    circle(g, x, y, radius);
    g.fill();
  }
}

const rays: Motif = (g, backdrop) => {
  const { w, h, x, y, light, next } = backdrop;
  const reach = Math.hypot(w, h) * 0.75;
  // The shine has faded to nothing at `reach`, so the rays show no hard outer end.
  const shine = g.createRadialGradient(x, y, 0, x, y, reach);
  shine.addColorStop(0, fade(light, 0.6));
  shine.addColorStop(0.4, fade(light, 0.16));
  shine.addColorStop(1, fade(light, 0));
  g.fillStyle = shine;
  const count = 36;
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * TURN;
    // Broad and narrow rays alternate. They stand 10 degrees (0.175) apart and the broadest half
    // is 0.044, so neighbours never touch.
    const half = (i % 2 ? 0.012 : 0.034) * (0.7 + next() * 0.6);
    g.beginPath();
    g.moveTo(x, y);
    g.arc(x, y, reach, angle - half, angle + half);
    g.fill();
  }
  sparks(g, backdrop, 2600);
};

const clouds: Motif = (g, { w, h, size, main, light, dark, next }) => {
  const rows = 4;
  // From the back row to the front: each is larger, lower and darker than the one it partly
  // covers.
  for (let row = 0; row < rows; row++) {
    const radius = size * (0.16 + row * 0.035);
    const level = h - size * (0.42 - row * 0.16);
    const [top, foot] = [mix(light, main, 0.35 + row * 0.16), mix(main, dark, 0.3 + row * 0.18)];
    // Starts up to one radius outside the left edge and runs past the right one, so that the bank
    // has no gap at the sides.
    for (let x = -next() * radius; x < w + radius; x += radius * (1 + next() * 0.5)) {
      const [y, r] = [level + (next() - 0.5) * radius * 0.9, radius * (0.7 + next() * 0.45)];
      g.fillStyle = upright(g, y - r, y + r * 0.5, top, foot);
      circle(g, x, y, r);
      g.fill();
      g.strokeStyle = fade(light, 0.4);
      g.beginPath();
      // A curl inside the puff: 1.6 turns, while the distance from the middle shrinks from r to a
      // tenth of it.
      for (let t = 0; t <= 1; t += 0.02) {
        const angle = Math.PI * (0.9 + t * 3.2);
        g.lineTo(x + Math.cos(angle) * r * (1 - t * 0.9), y + Math.sin(angle) * r * (1 - t * 0.9));
      }
      g.stroke();
    }
  }
  // Loose clouds above the bank. Steps of 0.618 of the width, wrapped round, spread them without
  // clumps: 0, 0.618, 0.236, 0.854.
  for (let i = 0; i < (w * h) / (size * size * 1.1); i++) {
    g.fillStyle = fade(light, 0.14 + next() * 0.16);
    cloud(
      g,
      ((i * 0.618) % 1) * w,
      (0.15 + next() * 0.5) * (h - size * 0.4),
      size * (0.16 + next() * 0.14),
      i % 2 > 0,
    );
  }
};

/** The scale pattern of embroidered seas. */
const waves: Motif = (g, { w, h, size, main, light, dark }) => {
  const radius = size * 0.2;
  // The sea takes at least 36 percent of the height, or half the emblem's size if that is more.
  const top = h - Math.max(size * 0.5, h * 0.36);
  // Rows go downwards and each covers the lower part of the one before, which leaves only the
  // scales' upper rims in sight.
  for (let y = top + radius, row = 0; y < h + radius; y += radius * 0.45, row++) {
    const near = Math.min((y - top) / (h - top + radius), 1);
    // Odd rows are shifted by 0.9 radius, half the distance between two scales, so each scale sits
    // over a gap.
    for (let x = (row % 2) * radius * 0.9; x < w + radius; x += radius * 1.8) {
      const swell = y + Math.sin(x / size + row) * radius * 0.2;
      g.fillStyle = upright(
        g,
        swell - radius,
        swell,
        mix(main, dark, near * 0.6),
        mix(main, dark, 0.55 + near * 0.4),
      );
      circle(g, x, swell, radius);
      g.fill();
      // Four rings in each scale, thinner and fainter towards its middle; `near` dims them further
      // down.
      for (const part of [1, 0.76, 0.52, 0.28]) {
        g.strokeStyle = fade(light, (0.7 - near * 0.45) * part);
        g.lineWidth = part * 1.6;
        circle(g, x, swell, radius * part);
        g.stroke();
      }
    }
  }
};

const flames: Motif = (g, backdrop) => {
  const { w, h, size, main, light, next } = backdrop;
  // Overlapping tongues add up to brighter fire. The sparks at the end are painted in this mode
  // too.
  g.globalCompositeOperation = 'lighter';
  // Three layers: tall tongues in the main colour, then shorter and lighter ones that make the hot
  // foot of the fire.
  for (const [part, tint] of [
    [1, main],
    [0.6, mix(main, light, 0.3)],
    [0.3, mix(main, light, 0.7)],
  ] as const) {
    for (let x = 0; x < w; x += size * 0.09 * (0.5 + next())) {
      // 1 at the emblem and 0.37 at 1.2 sizes from it, so the flames stand nearly twice as tall
      // behind the emblem as far away.
      const near = Math.exp(-(((x - backdrop.x) / (size * 1.2)) ** 2));
      const tall = h * part * (0.3 + next() * 0.4) * (0.8 + near * 0.7);
      // The sway runs from -0.105 to 0.195 of the size, so more tongues lean to the right.
      const [half, sway] = [size * (0.05 + next() * 0.07), (next() - 0.35) * size * 0.3];
      g.fillStyle = upright(g, h - tall, h, fade(tint, 0.4), fade(tint, 0.12));
      g.beginPath();
      g.moveTo(x - half, h);
      g.bezierCurveTo(x - half * 2, h - tall * 0.45, x + sway + half, h - tall * 0.55, x + sway, h - tall);
      g.bezierCurveTo(x + sway + half * 2.4, h - tall * 0.55, x + half * 0.4, h - tall * 0.4, x + half, h);
      g.fill();
    }
  }
  sparks(g, backdrop, 1500);
};

/**
 * One mountain range, from `near` 0 at the horizon to 1 in front. Nearer ranges start lower, are
 * flatter and darker, and have less mist at their foot. With h 150 and size 138 the span is 138,
 * and `top` sinks from about 19 to 95.
 */
function ridge(g: Ctx, { w, h, size, main, light, dark }: Backdrop, near: number, seed: number) {
  const span = Math.max(size, h * 0.7);
  const top = h - span * (0.95 - near * 0.55);
  // Smaller y is higher, hence `1 - ridged`: the strongest ridges come closest to `top`. The seed
  // moves both coordinates, so each range cuts the noise elsewhere.
  const heightAt = (x: number) =>
    top + (1 - ridged(x / (span * 0.8) + seed, seed, 4)) * span * (0.6 - near * 0.25);
  const rock = mix(mix(main, light, 0.2), dark, 0.25 + near * 0.75);
  g.fillStyle = upright(g, top + span * 0.15, h + span * 0.1, rock, mix(rock, light, 0.5 - near * 0.45));
  g.beginPath();
  g.moveTo(0, h);
  // Goes on to w + 2, so that the outline reaches the right edge for odd widths as well.
  for (let x = 0; x <= w + 2; x += 2) g.lineTo(x, heightAt(x));
  g.lineTo(w, h);
  g.fill();
}

const peaks: Motif = (g, backdrop) => {
  // Must run from far to near, since each range is filled down to the bottom over those behind it.
  for (const near of [0, 0.33, 0.66, 1]) ridge(g, backdrop, near, backdrop.next() * 90);
};

const palace: Motif = (g, backdrop) => {
  const { w, h, main, dark, next } = backdrop;
  // Larger houses would show how simply they are drawn.
  const size = Math.min(backdrop.size, 210);
  ridge(g, backdrop, 0.1, next() * 90);
  // A smaller, foggier row of houses at the back, then a full-sized one in front.
  for (const [fog, part] of [
    [0.7, 0.7],
    [0.3, 1],
  ]) {
    const look = { haze: mix(main, dark, 0.6 - fog * 0.6), fog };
    for (let x = next() * size * 0.5; x < w + size * 0.2; x += size * (0.45 + next() * 0.5)) {
      // The back row stands 0.11 of the size above the bottom edge, the front row just below it.
      const [foot, scale] = [h - size * (fog - 0.33) * 0.3, (size / 130) * part];
      // Two in five houses are pagodas, with 3 to 6 storeys.
      if (next() < 0.4) pagoda(g, x, foot, scale, { ...look, storeys: 3 + Math.floor(next() * 4) });
      else pavilion(g, x, foot, scale * 1.3, look);
    }
    // Mist over the feet of the row just painted. It thickens downwards to solid haze and so hides
    // where the houses end; the next row is painted on top of it.
    const top = h - size * (fog - 0.33) * 0.3 - size * 0.07;
    g.fillStyle = upright(g, top - size * 0.1, top + size * 0.08, fade(look.haze, 0), look.haze);
    g.fillRect(0, top - size * 0.1, w, h);
  }
};

const stars: Motif = (g, backdrop) => {
  const { w, h, size, main, light, next } = backdrop;
  // A hazy band of overlapping glows that climbs from the lower left to the upper right.
  for (let t = 0; t < 1; t += 0.04)
    glow(
      g,
      t * w,
      h * (0.9 - t * 0.8) + (next() - 0.5) * size * 0.5,
      size * (0.3 + next() * 0.4),
      mix(main, light, next() * 0.5),
      0.22,
    );
  sparks(g, backdrop, 260);
  g.strokeStyle = fade(light, 0.4);
  for (let i = 0; i < (w * h) / (size * size * 1.4); i++) {
    let [x, y, heading] = [((i * 0.618 + 0.1) % 1) * w, next() * h, next() * TURN];
    // Each star lies 0.2 of the size from the last, at a heading turned by at most 1.1 radians.
    // The assignments inside the array carry x and y on to the next star.
    const points = Array.from({ length: 5 }, () => {
      heading += (next() - 0.5) * 2.2;
      return [(x += Math.cos(heading) * size * 0.2), (y += Math.sin(heading) * size * 0.2)];
    });
    g.beginPath();
    for (const [px, py] of points) g.lineTo(px, py);
    g.stroke();
    for (const [px, py] of points) for (const radius of [9, 3]) glow(g, px, py, radius, light);
  }
};

/** Rings with the eight trigrams, as diviners draw them. */
const trigrams: Motif = (g, { x, y, size, light }) => {
  g.translate(x, y);
  g.strokeStyle = g.fillStyle = fade(light, 0.55);
  g.shadowColor = light;
  g.shadowBlur = size * 0.06;
  // Wide rings are fainter: full strength up to 0.75 of the size, about a third at 2.3.
  for (const part of [0.56, 0.6, 0.8, 0.83, 1.15, 1.6, 1.64, 2.3]) {
    g.globalAlpha = Math.min(0.75 / part, 1);
    circle(g, 0, 0, size * part);
    g.stroke();
  }
  const unit = size * 0.025;
  // The three bits of `sign` are its lines, counted outwards: 1 is whole, 0 is broken. So 5
  // (binary 101) has whole lines inside and outside and a broken one between. All three fit
  // between the rings at 0.6 and 0.8.
  for (let sign = 0; sign < 8; sign++) {
    g.globalAlpha = 1;
    for (let line = 0; line < 3; line++) {
      const top = size * 0.635 + line * unit * 2;
      if ((sign >> line) & 1) g.fillRect(-unit * 5, top, unit * 10, unit);
      else for (const left of [-5, 1]) g.fillRect(unit * left, top, unit * 4, unit);
    }
    g.globalAlpha = 0.4;
    // Six ticks turn the canvas by an eighth, which brings the next sign into place; after eight
    // signs the circle is closed. The fourth tick, halfway between two signs, is a spoke reaching
    // the ring at 1.6.
    for (let tick = 0; tick < 6; tick++) {
      g.fillRect(-0.5, size * 0.83, 1, size * (tick === 3 ? 0.77 : 0.07));
      g.rotate(TURN / 48);
    }
  }
};

const bamboo: Motif = (g, { w, h, size, main, light, dark, next }) => {
  // Pale, thin and dense stalks at the back, dark and thick ones further apart in front.
  for (const near of [0, 0.5, 1]) {
    g.fillStyle = near ? mix(main, dark, 0.2 + near * 0.65) : fade(mix(main, light, 0.5), 0.4);
    for (let x = next() * size * 0.3; x < w; x += size * (0.14 + near * 0.3) * (0.5 + next() * 1.3)) {
      const [thick, joint] = [size * (0.02 + near * 0.035), size * (0.26 + near * 0.14)];
      g.save();
      // Each stalk starts up to one joint below the edge, so that the knots of neighbours don't
      // line up. The loop adds a joint to make up for it.
      g.translate(x, h + next() * joint);
      g.rotate((next() - 0.5) * 0.16);
      for (let y = 0; y < h + joint; y += joint) {
        // Leaves two pixels free at the joint, which the wider knot below fills.
        g.fillRect(-thick / 2, -y - joint + 2, thick, joint - 2);
        g.fillRect(-thick * 0.65, -y - 2, thick * 1.3, 2);
        // Angles of 0.5 and 2.6 radians point down to the right and down to the left, as y grows
        // downwards. All leaves of one joint hang on the same side.
        const side = next() < 0.5 ? 0.5 : 2.6;
        for (let leaves = next() < 0.55 ? 4 : 0; leaves > 0; leaves--) {
          const [angle, long] = [side + (next() - 0.5) * 1.5, joint * (0.2 + next() * 0.14)];
          g.beginPath();
          // The middle lies 1.2 leaf lengths out and the half axis is one length, so the leaf
          // begins a little off the stalk.
          g.ellipse(
            Math.cos(angle) * long * 1.2,
            Math.sin(angle) * long * 1.2 - y,
            long,
            long * 0.13,
            angle,
            0,
            TURN,
          );
          g.fill();
        }
      }
      g.restore();
    }
  }
};

const blossoms: Motif = (g, { w, h, size, main, light, next }) => {
  for (let i = 0; i < 14; i++) glow(g, next() * w, next() * h, size * (0.1 + next() * 0.25), light, 0.2);
  const tint = mix(main, light, 0.6);
  const long = Math.min(Math.max(w, h) * 0.3, w * 0.55);
  // Both branches start eight pixels outside the picture, which hides their cut ends.
  plumBranch(g, -8, h * 0.12, long, 0.15, { seed: Math.floor(next() * 99), tint });
  plumBranch(g, w + 8, h * 0.92, long, Math.PI + 0.3, { seed: Math.floor(next() * 99), tint });
  petals(g, w, h, (w * h) / 3500, Math.floor(next() * 99), tint);
};

/** Interlocked coins, the pattern of wealth. */
const brocade: Motif = (g, { w, h, x, y, size, light }) => {
  const radius = Math.min(size * 0.16, 30);
  const thread = g.createRadialGradient(x, y, 0, x, y, Math.max(w, h) * 0.8);
  thread.addColorStop(0, fade(light, 0.5));
  thread.addColorStop(1, fade(light, 0.07));
  g.strokeStyle = thread;
  g.lineWidth = 1.2;
  // Rows lie one radius apart and odd ones are shifted by one radius. Neighbours in a row touch
  // exactly where circles of the next rows cross, which makes the coins interlock.
  for (let row = 0; row * radius < h + radius; row++) {
    for (let left = (row % 2) * radius; left < w + radius; left += radius * 2) {
      circle(g, left, row * radius, radius);
      g.stroke();
      g.strokeRect(left - radius * 0.1, (row - 0.1) * radius, radius * 0.2, radius * 0.2);
    }
  }
};

const storm: Motif = (g, { w, h, size, main, light, dark, next }) => {
  for (let i = 0; i < (w * h) / 900; i++) {
    const [x, y] = [next() * w, next() * h];
    // The larger factor on y flattens the cloud banks. Above 0.5 a puff is dark, below it light,
    // and the distance from 0.5 is its strength: 0.7 gives dark at 0.32, 0.5 nothing.
    const thick = fbm(x / size + 3, (y / size) * 2.5, 3);
    glow(g, x, y, size * 0.25, thick > 0.5 ? dark : mix(main, light, 0.3), Math.abs(thick - 0.5) * 1.6);
  }
  g.strokeStyle = mix(light, '#ffffff', 0.5);
  // Set after the clouds, so that only the lightning shines.
  g.shadowColor = light;
  g.shadowBlur = 22;
  // Walks down in jagged steps and thins until it falls to 0.4 or leaves the picture. With size
  // 138, h 150 and width 2 that is at most 20 steps. A fork starts at 0.45 of the present
  // thickness, so forks of forks soon come to an end; x and y are its own copies and leave the
  // parent's path alone.
  const bolt = (x: number, y: number, heading: number, width: number) => {
    for (let thick = width; thick > 0.4 && y < h; thick -= (width * size * 0.045) / h) {
      const angle = heading + (next() - 0.5) * 1.7;
      g.lineWidth = thick;
      g.beginPath();
      g.moveTo(x, y);
      g.lineTo((x += Math.sin(angle) * size * 0.07), (y += Math.cos(angle) * size * 0.07));
      g.stroke();
      if (next() < 0.16) bolt(x, y, heading + (next() - 0.5) * 2, thick * 0.45);
    }
  };
  for (let x = size * 0.2; x < w; x += size * (0.7 + next()))
    bolt(x, 0, (next() - 0.5) * 0.8, 1.4 + next() * 1.6);
};

/** An army's flags and spears against the sky. */
const war: Motif = (g, backdrop) => {
  const { w, h, size, main, light, dark, next } = backdrop;
  g.fillStyle = upright(g, h * 0.3, h, fade(light, 0), fade(light, 0.5));
  g.fillRect(0, 0, w, h);
  // Three ranks from far to near, each darker and more loosely set than the last.
  for (const near of [0.3, 0.65, 1]) {
    g.fillStyle = mix(main, dark, near * 0.95);
    for (let x = 0; x < w; x += size * 0.1 * (0.4 + next() * near * 3)) {
      const hasFlag = next() < 0.22;
      // Flagpoles are always taller than bare spears, so the flags fly above the crowd.
      const tall = Math.max(size, h * 0.5) * (hasFlag ? 0.6 + next() * 0.3 : 0.3 + next() * 0.25);
      const unit = size * 0.022 * (0.5 + near);
      g.save();
      g.translate(x, h);
      g.rotate((next() - 0.4) * 0.3);
      g.fillRect(-unit * 0.2, -tall, unit * 0.4, tall);
      // Moves to the tip and scales, so spearhead and flag are drawn in units that grow with
      // `near`.
      g.translate(0, -tall);
      g.scale(unit, unit);
      g.beginPath();
      for (const [px, py] of [
        [0, -3],
        [0.7, -0.6],
        [0, 0.4],
        [-0.7, -0.6],
      ])
        g.lineTo(px, py);
      g.fill();
      if (hasFlag) {
        g.beginPath();
        g.moveTo(0, 1);
        g.bezierCurveTo(4, -1, 6, 5, 12, 3 + next() * 3);
        g.bezierCurveTo(7, 9, 4, 5, 0, 8);
        g.fill();
      }
      g.restore();
    }
    // The uneven ground or crowd at the foot of this rank. Painted after the poles, it covers
    // their lower ends, and it lies lower for nearer ranks.
    g.beginPath();
    g.moveTo(0, h);
    for (let x = 0; x <= w + 4; x += 4)
      g.lineTo(x, h - size * (0.3 - near * 0.22) * (0.5 + fbm(x / 60, near * 9, 3)));
    g.lineTo(w, h);
    g.fill();
  }
  sparks(g, backdrop, 4000);
};

export const motifs = {
  rays,
  clouds,
  waves,
  flames,
  peaks,
  palace,
  stars,
  trigrams,
  bamboo,
  blossoms,
  brocade,
  storm,
  war,
};

/**
 * Follows the keys above, so a new motif becomes a valid name once it is entered there.
 */
export type MotifName = keyof typeof motifs;
