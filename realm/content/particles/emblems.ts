// Pictures of things and signs, beside the plain lights and clouds of `pictures.ts`.
import type { SKRSContext2D } from '@napi-rs/canvas';
import { bump, clamp, mix, smooth } from '../models/core/vec';
import { fbm, noise, random } from '../pictures/paint/noise';
import { marks } from '../tables/skills/monsterSkills';
import { drawn, type Painter } from './Picture';
import { inside, painted, TURN } from './pictures';

/**
 * Coordinates run from -1 to 1 around the middle. In what is drawn with strokes y grows downwards,
 * so the dot of the alert is at 0.65; in the painters it grows upwards, so the beam stands at -1.
 */
type Point = readonly [number, number];

/**
 * Leaves its path in place, so a caller can still fill it with `g.fill()` or `wash`. To close a
 * shape, give its first point again at the end.
 */
function stroke(g: SKRSContext2D, width: number, ...points: Point[]) {
  g.lineWidth = width;
  g.beginPath();
  // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is needed.
  for (const point of points) g.lineTo(...point);
  g.stroke();
}

/**
 * Starts a path of its own; without that, a line would join the arc to whatever was drawn before.
 * Without angles it is a full circle.
 */
function bow(g: SKRSContext2D, width: number, radius: number, from = 0, to = TURN) {
  g.lineWidth = width;
  g.beginPath();
  g.arc(0, 0, radius, from, to);
  g.stroke();
}

/** Fills the last path thinly. */
function wash(g: SKRSContext2D, alpha: number) {
  // Sets the alpha back to 1 and not to what it was before, so call it only while drawing at full
  // strength.
  g.globalAlpha = alpha;
  g.fill();
  g.globalAlpha = 1;
}

/** Draws the same several times around the middle. */
function repeat(g: SKRSContext2D, count: number, draw: (i: number) => void) {
  // The turn comes after each drawing, the last one too, so the turns add up to a full circle and
  // the canvas ends as it began. Whatever is drawn next may rely on that.
  for (let i = 0; i < count; i++, g.rotate(TURN / count)) draw(i);
}

/** A stroke of lightning from the top to the middle of the bottom; another one in each cell. */
function bolt(): Painter {
  // The cells are worked out once per call of `bolt`, not for each pixel. The numbers are drawn in
  // order, so one more call of `next` changes every line after it.
  const next = random(5);
  const zigzag = ([x, y]: Point, [toX, toY]: Point, steps: number, sway: number) =>
    Array.from({ length: steps + 1 }, (_, i): Point => {
      // `i % steps` is 0 for the first and the last point, so both ends stay exactly where they
      // were asked for; only the points between them sway.
      const off = i % steps ? (next() - 0.5) * sway : 0;
      return [mix(x, toX, i / steps) + off, mix(y, toY, i / steps) + off * 0.05];
    });
  // As many as `cells` says in `emblems.bolt`; change the two together.
  const cells = Array.from({ length: 4 }, () => {
    const stem = zigzag([next() * 0.6 - 0.3, 1], [0, -0.94], 13, 0.6);
    // The stem has 14 points, so 3, 6 and 8 exist. The twig at 3 goes left, those at 6 and 8 go
    // right, and each ends 0.42 below its root.
    const twigs = [3, 6, 8].map((i) =>
      zigzag(stem[i], [(i % 2 ? -1 : 1) * (0.45 + next() * 0.3), stem[i][1] - 0.42], 5, 0.3),
    );
    return { stem, twigs };
  });
  // The picture is four times as high as wide.
  const distance = (x: number, y: number, points: Point[]) =>
    points.slice(1).reduce((least, [bx, by], i) => {
      // `slice(1)` shifts the index by one, so `points[i]` is the point before `[bx, by]`.
      const [ax, ay] = points[i];
      const [dx, dy, px, py] = [bx - ax, (by - ay) * 4, x - ax, (y - ay) * 4];
      // The nearest place on the segment, as a share of its length, held between its two ends. The
      // division needs points that differ, which they do: a step down is always larger than the
      // sway in height.
      const share = clamp((px * dx + py * dy) / (dx * dx + dy * dy));
      return Math.min(least, Math.hypot(px - dx * share, py - dy * share));
    }, Infinity);
  return (x, y, moment) => {
    // `moment` has to be a whole number of quarters: 0.5 picks cell 2, while 1 would find no cell.
    const { stem, twigs } = cells[moment * 4];
    // Twigs count as farther away than they are, by 1.8 times and 0.02 more, which makes them
    // thinner and fainter than the stem.
    const off = Math.min(distance(x, y, stem), ...twigs.map((twig) => distance(x, y, twig) * 1.8 + 0.02));
    const ends = inside(Math.abs(x), 0.75) * inside(y, 0.55) * inside(-y, 0.94);
    return { cover: (bump(off, 0.09) + bump(off, 0.3) * 0.5) * ends, core: bump(off, 0.05) * ends };
  };
}

/** It points to the right, in a glow. */
const sword: Painter = (x, y) => {
  const side = Math.abs(y);
  // Each part is given as its half width at this x, and -1 means that it is not here. The blade
  // narrows slowly from 0.24 at the guard; from about x = 0.69 the steeper second term takes over
  // and brings it to a point at 0.9.
  const blade = x > -0.5 ? 0.24 * Math.min(1 - (x + 0.5) * 0.12, (0.9 - x) * 4) : -1;
  const guard = 0.6 * (1 - ((x + 0.52 - side * 0.08) / 0.05) ** 2);
  const grip = x < -0.5 && x > -0.82 ? 0.1 : -1;
  const pommel = 0.2 * (1 - ((x + 0.84) / 0.05) ** 2);
  // The widest part wins, which joins all four into one outline. The difference to `side` is
  // positive inside, and the edge is softened over 0.03 either way.
  const steel = smooth(-0.03, 0.03, Math.max(blade, guard, grip, pommel) - side);
  const halo = bump(y, 0.55) * inside(Math.abs(x), 0.6) * inside(side, 0.6) * 0.55;
  // The halves above and below the middle line are lit differently, 0.8 and 0.35, so the blade
  // seems to have a ridge.
  const shine = blade > side ? (y > 0 ? 0.8 : 0.35) + bump(side - blade, 0.05) * 0.4 : 0.3;
  return { cover: Math.max(steel, halo), core: steel * shine };
};

/** The two fishes: one of light, one of ink. */
const taiji: Painter = (x, y) => {
  const r = Math.hypot(x, y) / 0.88;
  // Distances to the middles of the two heads, in units of the whole radius: 0.44 is half of 0.88,
  // so heads of radius 0.5 touch each other in the middle and the rim outside.
  const [upper, lower] = [Math.hypot(x, y - 0.44) / 0.88, Math.hypot(x, y + 0.44) / 0.88];
  const within = (distance: number, radius: number) => 1 - smooth(radius - 0.012, radius + 0.012, distance);
  // The right half, with the upper head added and the lower one taken away. At (-0.1, 0.44) the
  // half gives 0 but the upper head 1, so it is light; at (0.1, -0.44) the lower head turns 1 into
  // 0. The next line sets an eye of the opposite kind into each head.
  const fish = clamp((x > 0 ? 1 : 0) + within(upper, 0.5)) * (1 - within(lower, 0.5));
  const light = fish - within(upper, 0.14) + within(lower, 0.14);
  const seam = bump((x < 0 ? upper : lower) - 0.5, 0.05) + bump(r - 1, 0.05);
  const rim = bump(r - 1, 0.025);
  return {
    cover: Math.max(within(r, 1) * (0.72 + seam * 0.28), bump(r - 1, 0.06) * inside(r * 0.88, 0.92)),
    lit: r > 0.97 ? 1 : 0.1 + light * 0.9 + seam * 0.3,
    core: rim * 0.7 + within(r, 1) * light * (0.28 + seam * 0.35),
  };
};

/** A shaft of light that stands on the bottom. */
const beam: Painter = (x, y) => {
  const height = (y + 1) / 2;
  const ends = smooth(0, 0.07, height) * (1 - smooth(0.15, 0.98, height)) * inside(Math.abs(x), 0.6);
  // The noise changes fast across and hardly along, so it becomes upright threads.
  const threads = 0.6 + 0.7 * noise(x * 9 + 20, y * 0.4 + 3);
  return { cover: bump(x, 0.6) * threads * ends, core: bump(x, 0.2) * ends * 0.9 };
};

/** A chip of stone or ice. */
const shard: Painter = (x, y) => {
  // How far the point lies towards each of five edges, where 1 is on the edge. The largest
  // decides: below 1 for all means inside the chip.
  const faces = [0.2, 1.4, 2.5, 3.9, 5.2].map(
    (angle, i) => (x * Math.cos(angle) + y * Math.sin(angle)) / (0.5 + (i % 3) * 0.11),
  );
  const out = Math.max(...faces);
  // Near the middle lies a flat front; further out the edge that won gives the light. `indexOf`
  // finds it because `out` is one of these very numbers.
  return {
    cover: 1 - smooth(0.92, 1, out),
    lit: out < 0.4 ? 0.85 : [0.6, 1, 0.9, 0.45, 0.35][faces.indexOf(out)],
  };
};

/** For spikes: six rough faces side by side. */
const rock: Painter = (x, y) => {
  // Maps x to one of six faces: -1 gives 0, 0 gives 3. It needs x below 1, as 1 itself would ask
  // for a seventh.
  const face = [1, 0.82, 0.6, 0.52, 0.72, 0.95][Math.floor((x + 1) * 3)];
  return { cover: 1, lit: face * (0.62 + fbm(x * 14 + 3, y * 5 + 9, 3) * 0.7) * (0.85 + y * 0.25) };
};

/** Ground that is about to be struck: a filled circle with a firm rim. */
const disc: Painter = (x, y) => {
  const r = Math.hypot(x, y) / 0.94;
  // The ninth power keeps the middle even and lifts only the rim: at half the radius the cover is
  // about 0.30, at 0.9 about 0.57, and at the rim it nears 1.
  return { cover: r < 1 ? 0.3 + r ** 9 * 0.7 : bump(r - 1, 0.015), core: bump(r - 0.995, 0.008) * 0.4 };
};

/** Danger around a hole, which is so great a share of it. */
const ring =
  (hole: number): Painter =>
  (x, y) => {
    const r = Math.hypot(x, y) / 0.94;
    const rims = bump(r - 1, 0.015) + bump(r - hole, 0.015);
    const isIn = r < 1 && r > hole;
    return { cover: isIn ? 0.3 + r ** 9 * 0.5 + bump(r - hole, 0.1) * 0.5 : rims, core: rims * 0.4 };
  };

/** Three slanting gashes. */
const claws: Painter = (x, y) => {
  // Axes turned with the lengths 0.6 and 0.8, whose squares add up to 1, so sizes stay true.
  const [along, across] = [x * 0.6 + y * 0.8, x * 0.8 - y * 0.6];
  const gash = (shift: number, reach: number) => {
    // 1 in the middle of the gash and 0 from its ends on. It drives the bend, the width and the
    // fading, so all three run out together.
    const rest = clamp(1 - (along / reach) ** 2);
    return bump(across - shift + rest * 0.12, 0.01 + rest * 0.075) * smooth(0, 0.3, rest);
  };
  const cut = gash(-0.24, 0.72) + gash(0.06, 0.92) + gash(0.36, 0.72);
  return { cover: cut * 1.6, core: cut ** 4 * 0.7 };
};

/** A wet splash. */
const puddle: Painter = (x, y) => {
  // Positive inside the splash. Noise of 0.5 leaves the edge at 0.8, noise of 0.7 moves it out to
  // 0.96; `inside` then fades it before the border of the picture.
  const depth = 0.8 - Math.hypot(x, y) + (fbm(x * 2.6 + 14, y * 2.6 + 6, 3) - 0.5) * 0.8;
  const scum = bump(fbm(x * 4 + 2, y * 4 + 31, 3) - 0.5, 0.035);
  const cover = smooth(0, 0.08, depth) * inside(Math.hypot(x, y), 0.88);
  return { cover: cover * (0.6 + bump(depth, 0.15) * 0.4), lit: 0.4 + bump(depth, 0.14) * 0.6 + scum * 0.5 };
};

/** A petal or a leaf. */
const petal: Painter = (x, y) => {
  // Widest near the middle and zero at about 0.92 above and below, where the cosine passes zero;
  // the second factor makes the lower half broader.
  const width = 0.5 * Math.cos(y * 1.7) * (1 - y * 0.3);
  return {
    cover: smooth(0, 0.12, width - Math.abs(x)),
    lit: 0.85 + x * 0.3,
    core: 0.2 * bump(x, 0.2) * smooth(0, 0.2, width),
  };
};

function drawSnowflake(g: SKRSContext2D) {
  bow(g, 0.018, 0.92);
  repeat(g, 6, () => {
    stroke(g, 0.026, [0, -0.12], [0, -0.86]);
    for (const [y, reach] of [
      [-0.36, 0.2],
      [-0.55, 0.16],
      [-0.71, 0.09],
    ])
      stroke(g, 0.018, [-reach, y - reach * 0.6], [0, y], [reach, y - reach * 0.6]);
    // Ends where the same point of the next arm lies, a sixth of a turn on: 0.24 × sin 60° = 0.208
    // and 0.24 × cos 60° = 0.12. So the six strokes close to a hexagon.
    stroke(g, 0.014, [0, -0.24], [0.208, -0.12]);
    stroke(g, 0.012, [0.35, -0.6], [0.34, -0.68], [0.41, -0.71], [0.42, -0.635], [0.35, -0.6]);
  });
}

/** The mage's seal: a star of nine points between rings. */
function drawSigil(g: SKRSContext2D) {
  bow(g, 0.028, 0.92);
  bow(g, 0.012, 0.78);
  bow(g, 0.016, 0.36);
  // Each line runs from one of nine points to the third one after it, a turn of 120°: 0.78 × sin
  // 120° is 0.675. The nine lines make three triangles, which together are the star.
  repeat(g, 9, () => stroke(g, 0.016, [0, -0.78], [0.675, 0.39]));
  repeat(g, 18, (i) => stroke(g, 0.018, [-0.05, -0.85], [0, i % 2 ? -0.88 : -0.82], [0.05, -0.85]));
}

function drawLotus(g: SKRSContext2D) {
  const petals = (from: number, to: number, width: number) =>
    repeat(g, 8, () => {
      g.lineWidth = 0.016;
      g.beginPath();
      g.moveTo(-width * 0.5, -from);
      g.bezierCurveTo(-width * 1.4, -mix(from, to, 0.55), -width * 0.3, -mix(from, to, 0.8), 0, -to);
      g.bezierCurveTo(
        width * 0.3,
        -mix(from, to, 0.8),
        width * 1.4,
        -mix(from, to, 0.55),
        width * 0.5,
        -from,
      );
      g.stroke();
      wash(g, 0.09);
    });
  petals(0.52, 0.94, 0.27);
  // Half the step between two petals, so the inner ones show in the gaps of the outer ones. It has
  // to stand between the two calls.
  g.rotate(TURN / 16);
  petals(0.2, 0.68, 0.21);
  bow(g, 0.016, 0.2);
}

/** A paper charm with a spell in dark ink. */
function charm(): Painter {
  // Drawn once for each call of `charm` and then only sampled by the painter below.
  const spell = drawn('spell', 128, (g) => {
    stroke(g, 0.06, [-0.16, -0.66], [0, -0.54], [0.16, -0.66]);
    stroke(
      g,
      0.06,
      [0, -0.54],
      [0, -0.2],
      [-0.16, -0.05],
      [0.16, 0.05],
      [-0.14, 0.25],
      [0.12, 0.35],
      [0, 0.64],
    );
    stroke(g, 0.06, [-0.16, -0.34], [0.16, -0.34]);
  }).painter();
  return (x, y) => {
    const bent = x + Math.sin(y * 3) * 0.05;
    // Negative on the paper and positive outside it, so outside the next line returns only a glow
    // that fades with the distance.
    const off = Math.max(Math.abs(bent) - 0.28, Math.abs(y) - 0.78);
    if (off > 0) return { cover: bump(off, 0.1) * 0.55 * inside(Math.abs(y), 0.9) };
    const ink = clamp(spell(clamp(bent, -0.9, 0.9), y, 0).cover);
    return { cover: 1, lit: 1 - ink * 0.65, core: (0.16 + bump(off, 0.04) * 0.4) * (1 - ink) };
  };
}

/** Tongues of light that rise from the bottom, bolder than the veil's; it closes on itself sideways. */
const rays: Painter = (x, y) => {
  const height = (y + 1) / 2;
  // Samples the noise along a circle, so x = -1 and x = 1 meet at the same spot and the picture
  // has no seam. The 30 keeps the coordinates above zero, even for a `detail` of 12.
  const around = (detail: number) =>
    noise(Math.cos(x * Math.PI) * detail + 30, Math.sin(x * Math.PI) * detail + 30);
  // The 0.2 keeps `reach` above zero for the division that follows, and gives the lowest tongue
  // some height.
  const reach = 0.2 + 0.9 * around(4) ** 1.5 + 0.35 * around(12) ** 2;
  const tongue = clamp(1 - height / reach);
  const ends = smooth(0.005, 0.07, height) * inside(height, 0.7);
  return {
    cover: tongue ** 0.7 * (0.45 + 0.75 * around(7)) * ends,
    core: tongue ** 2 * around(7) ** 2 * 0.8 * ends,
  };
};

/** Four bows with arrowheads between them. */
function drawTarget(g: SKRSContext2D) {
  repeat(g, 4, () => {
    // Each bow leaves out 0.26 at both ends of its quarter; the arrowhead at the top sits in the
    // middle of such a gap.
    bow(g, 0.065, 0.72, 0.26, TURN / 4 - 0.26);
    stroke(g, 0.02, [-0.12, -0.92], [0, -0.64], [0.12, -0.92], [0, -0.85], [-0.12, -0.92]);
    g.fill();
  });
  bow(g, 0.014, 0.56);
}

/** A ring of thorns. */
function drawThorns(g: SKRSContext2D) {
  bow(g, 0.035, 0.68);
  bow(g, 0.012, 0.58);
  // An even count, so that long thorns (0.95) and short ones (0.84) still alternate where the
  // circle closes.
  repeat(g, 12, (i) => {
    stroke(
      g,
      0.016,
      [-0.11, -0.68],
      [-0.02, -0.77],
      [0.04, i % 2 ? -0.84 : -0.95],
      [0.05, -0.76],
      [0.11, -0.68],
    );
    // Has to come before the next stroke, which begins a new path and would leave the thorn
    // unfilled.
    wash(g, 0.8);
    stroke(g, 0.02, [-0.06, -0.58], [0, -0.47], [0.06, -0.58]);
  });
}

/** The rim of a place to leave: arrowheads that point outwards, in two rows. */
function drawAlarm(g: SKRSContext2D) {
  bow(g, 0.045, 0.93);
  repeat(g, 12, () => {
    // The tip at 0.8 lies farther from the middle than the ends at 0.66, which makes the arrowhead
    // point outwards.
    stroke(g, 0.05, [-0.12, -0.66], [0, -0.8], [0.12, -0.66]);
    stroke(g, 0.035, [-0.08, -0.52], [0, -0.62], [0.08, -0.52]);
  });
}

/** An exclamation mark. */
function drawAlert(g: SKRSContext2D) {
  g.beginPath();
  g.moveTo(-0.2, -0.85);
  g.lineTo(0.2, -0.85);
  g.lineTo(0.1, 0.3);
  g.lineTo(-0.1, 0.3);
  g.fill();
  // A new path for the dot; otherwise a line would tie it to the bar and the bar would be filled
  // twice.
  g.beginPath();
  g.arc(0, 0.65, 0.17, 0, TURN);
  g.fill();
}

function drawStar(g: SKRSContext2D) {
  g.beginPath();
  // The canvas applies its rotation to each point as it is added, so one path gathers ten points
  // around the middle, by turns 0.85 and 0.38 out: a star with five tips.
  repeat(g, 10, (i) => g.lineTo(0, i % 2 ? -0.38 : -0.85));
  g.fill();
}

/** Two angles that point upwards. */
function drawChevrons(g: SKRSContext2D) {
  for (const y of [-0.7, 0]) stroke(g, 0.2, [-0.6, y + 0.6], [0, y], [0.6, y + 0.6]);
}

/**
 * `bolt` and `charm` are handed over as functions that make their painter, since both prepare
 * something first; `painted` gets painters that are ready. The hole in `rockfall` is taken as a
 * share of the radius from the table of marks, so the picture follows when the skill changes.
 */
export const emblems = {
  bolt: { name: 'bolt', size: [128, 512], cells: 4, painter: bolt },
  sword: painted('sword', [256, 64], sword),
  taiji: painted('taiji', [256, 256], taiji),
  beam: painted('beam', [64, 128], beam),
  shard: painted('shard', [64, 64], shard),
  rock: painted('rock', [128, 64], rock),
  disc: painted('disc', [512, 512], disc),
  rockfall: painted('rockfall', [512, 512], ring(marks.bossRockfall.hole / marks.bossRockfall.radius)),
  claws: painted('claws', [128, 128], claws),
  puddle: painted('puddle', [256, 256], puddle),
  petal: painted('petal', [32, 32], petal),
  snowflake: drawn('snowflake', 256, drawSnowflake),
  sigil: drawn('sigil', 256, drawSigil),
  lotus: drawn('lotus', 256, drawLotus),
  charm: { name: 'charm', size: [64, 64], painter: charm },
  rays: painted('rays', [256, 128], rays),
  target: drawn('target', 256, drawTarget),
  thorns: drawn('thorns', 256, drawThorns),
  alarm: drawn('alarm', 512, drawAlarm),
  alert: drawn('alert', 128, drawAlert),
  star: drawn('star', 64, drawStar),
  chevrons: drawn('chevrons', 64, drawChevrons),
} as const;
