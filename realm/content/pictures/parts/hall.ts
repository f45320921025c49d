// What a hall is furnished with: roofs, lanterns, lattices and light, for the frame and for the banners of windows.
import type { Ctx } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { random } from '../paint/noise';
import { rounded, swirl } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { colour, fade } from '../theme';
import { glow } from './surfaces';

const TURN = Math.PI * 2;

/**
 * Leaves the path open for the caller to fill, stroke or clip, and drops whatever path was being
 * built before it.
 */
function disc(g: Ctx, x: number, y: number, radius: number) {
  g.beginPath();
  g.arc(x, y, radius, 0, TURN);
}

/** A roof of glazed tiles with upturned eaves; its ridge is centred at x, y. */
export function roof(g: Ctx, x: number, y: number, size: { w: number; h: number; tiles?: MaterialName }) {
  const { w, h, tiles = 'jade' } = size;
  // Both take the way across the roof, from -1 to 1.
  const ridge = (t: number) => [x + t * (w / 2 - h * 1.3), y + h * 0.14] as const;
  // The seventh power keeps the eave flat until near its ends and then lifts it sharply: with h =
  // 54 it lies 49.7 below y in the middle, still 49.4 at t = 0.5, and only 20 at the tips.
  const eave = (t: number) => [x + (t * w) / 2, y + h * (0.92 - 0.55 * Math.abs(t) ** 7)] as const;
  // Gives count + 1 values with both ends included: across(4) is -1, -0.5, 0, 0.5, 1. The count
  // must be at least 1, since 0 / 0 would put NaN into the path.
  const across = (count: number) => Array.from({ length: count + 1 }, (_, i) => (i / count) * 2 - 1);
  // Uses lineTo alone, so it carries on from the current point; right after beginPath its first
  // point simply starts the line.
  const trace = (s: Ctx, edge: typeof eave) => across(80).forEach((t) => s.lineTo(...edge(t)));
  // Begins with moveTo, so each call is a separate line from ridge to eave, which lets many of
  // them share one stroke.
  const slope = (s: Ctx, t: number) => {
    s.moveTo(...ridge(t));
    s.quadraticCurveTo(ridge(t)[0] + t * h * 0.4, eave(t)[1], ...eave(t));
  };
  // One rib for about every 10 units of eave: w = 300 gives 31 of them.
  const rows = across(Math.round(w / 10));

  raise(g, { material: tiles, bevel: 1, tone: -0.42, shadow: 4 }, (s) => {
    s.beginPath();
    slope(s, -1);
    trace(s, eave);
    // The right slope is written out from eave to ridge because slope() would start a new subpath
    // and break the outline. The fill then closes the shape along the ridge.
    s.quadraticCurveTo(ridge(1)[0] + h * 0.4, eave(1)[1], ...ridge(1));
    s.fill();
  });
  raise(g, { material: tiles, bevel: 2.4, tone: -0.16, fall: -0.3, shadow: 1.2 }, (s) => {
    s.lineWidth = 5;
    s.beginPath();
    for (const t of rows) slope(s, t);
    s.stroke();
  });
  raise(g, { material: 'gold', bevel: 1.6, shadow: 1.4 }, (s) => {
    s.lineCap = 'round';
    s.lineWidth = 2;
    s.beginPath();
    trace(s, eave);
    s.stroke();
    s.lineWidth = h * 0.13;
    s.beginPath();
    trace(s, ridge);
    slope(s, -1);
    slope(s, 1);
    s.stroke();
    // A bead ends each row of tiles. Every one is filled at once, because the next disc() begins a
    // new path.
    for (const t of rows) {
      disc(s, ...eave(t), 2.7);
      s.fill();
    }
    for (const side of [-1, 1]) {
      const [tipX, tipY] = eave(side);
      swirl(s, tipX, tipY - h * 0.17, h * 0.18, Math.PI / 2, -side, h * 0.11);
    }
  });
}

/** A lit silk lantern with its tassel, hanging on a cord of that length from x, y. */
export function lantern(g: Ctx, x: number, y: number, size: { radius: number; cord: number }) {
  const { radius: r, cord } = size;
  const middle = y + cord + r;
  const rise = r * 0.9;
  glow(g, x, middle, r * 2.6, '#ff9a3c', 0.5);
  g.fillStyle = colour.gold;
  // The cord ends at middle + r * 1.4, just where the tassel's threads begin. It goes down before
  // the silk, which covers the part that runs behind it.
  g.fillRect(x - 0.6, y, 1.2, cord + r * 2.4);

  const silk = g.createRadialGradient(x - r * 0.1, middle, 0, x, middle, r * 1.05);
  silk.addColorStop(0, '#ffe9a6');
  silk.addColorStop(0.35, '#ff9440');
  silk.addColorStop(0.75, '#d5331c');
  silk.addColorStop(1, '#6d0f0b');
  g.fillStyle = silk;
  g.beginPath();
  g.ellipse(x, middle, r, rise, 0, 0, TURN);
  g.fill();
  g.strokeStyle = fade('#6d1a0b', 0.5);
  g.lineWidth = 0.7;
  // Narrower ellipses of the same height all meet at the top and bottom, so they read as ribs on a
  // round body.
  for (const rib of [0.22, 0.56, 0.84]) {
    g.beginPath();
    g.ellipse(x, middle, r * rib, rise, 0, 0, TURN);
    g.stroke();
  }
  raise(g, { material: 'silk', bevel: 0.8, tone: 0.1, shadow: 0.8 }, (s) => {
    s.lineWidth = r * 0.07;
    s.beginPath();
    for (let thread = -2; thread <= 2; thread++) {
      s.moveTo(x + thread * r * 0.04, middle + r * 1.4);
      s.lineTo(x + thread * r * 0.1, middle + r * 2.5);
    }
    s.stroke();
  });
  raise(g, { material: 'gold', bevel: 1.2, shadow: 1 }, (s) => {
    for (const end of [-1, 1]) {
      rounded(s, x - r * 0.42, middle + end * rise - r * 0.11, r * 0.84, r * 0.22, 1.5);
      s.fill();
    }
    disc(s, x, middle + r * 1.36, r * 0.14);
    s.fill();
  });
}

/** Beams of light from a point, to stand behind what matters. */
export function rays(g: Ctx, x: number, y: number, radius: number, tint: string) {
  const beams = 22;
  // The gradient is centred on the beams' own point, so one fill style serves them all, and it
  // reaches zero at the radius, which leaves no hard end.
  const light = g.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, fade(tint, 0.55));
  light.addColorStop(1, fade(tint, 0));
  g.fillStyle = light;
  for (let i = 0; i < beams; i++) {
    const angle = (i / beams) * TURN;
    // Wide and narrow beams take turns, 0.14 and 0.06 radians across at a spacing of about 0.29,
    // so gaps stay between them. An even number of beams keeps the alternation unbroken around the
    // circle.
    const spread = i % 2 ? 0.03 : 0.07;
    g.beginPath();
    g.moveTo(x, y);
    g.arc(x, y, radius, angle - spread, angle + spread);
    g.fill();
  }
}

/** A round window in a gilded ring, lit from behind its lattice. */
export function moonGate(g: Ctx, x: number, y: number, radius: number, tint: string) {
  // The nine rows and columns of circles reach exactly from -radius to radius. Each circle's
  // radius is half the diagonal of a mesh, so diagonal neighbours touch and direct neighbours
  // overlap: for radius 102 the mesh is 25.5 and the circles about 18.
  const mesh = radius / 4;
  g.save();
  disc(g, x, y, radius);
  g.clip();
  g.fillStyle = fade(colour.ink, 0.55);
  // Clipping does not use up the path, so this fills the same disc.
  g.fill();
  glow(g, x, y, radius * 1.7, tint, 0.95);
  g.strokeStyle = fade(colour.ink, 0.3);
  g.lineWidth = 1.6;
  for (let row = -4; row <= 4; row++)
    for (let column = -4; column <= 4; column++) {
      disc(g, x + column * mesh, y + row * mesh, mesh * Math.SQRT1_2);
      g.stroke();
    }
  // The clip has to go before the rings are drawn, as they reach beyond the radius.
  g.restore();
  const ring = (material: MaterialName, offset: number, width: number) =>
    raise(g, { material, bevel: width / 2, shadow: 2 }, (s) => {
      s.lineWidth = width;
      disc(s, x, y, radius + offset);
      s.stroke();
    });
  // The broad band covers radius - 1 to radius + 9; the two thin rings come after it, to trim its
  // inner and outer edges.
  ring('cinnabar', 4, 10);
  ring('gold', -1, 3);
  ring('oldGold', 9, 2.4);
}

/** Glints scattered over an area. */
export function glints(g: Ctx, area: { x: number; y: number; w: number; h: number }, count: number) {
  const next = random(count);
  for (let i = 0; i < count; i++) {
    const x = area.x + next() * area.w;
    const y = area.y + next() * area.h;
    // Cubing makes large glints rare: a draw of 0.5 gives a size of about 3.1, one of 0.9 about
    // 8.6.
    const size = 2 + next() ** 3 * 9;
    glow(g, x, y, size * 1.3, colour.goldLight, 0.6);
    g.fillStyle = colour.goldPale;
    g.beginPath();
    g.moveTo(x, y - size);
    // All four curves have the centre as their control point, which pulls the sides inwards into a
    // four-pointed star.
    g.quadraticCurveTo(x, y, x + size, y);
    g.quadraticCurveTo(x, y, x, y + size);
    g.quadraticCurveTo(x, y, x - size, y);
    g.quadraticCurveTo(x, y, x, y - size);
    g.fill();
  }
}

/** A boat-shaped ingot that stands on x, y. */
export function ingot(g: Ctx, x: number, y: number, width: number, material: MaterialName = 'gold') {
  // Shapes are written for a width of 100 with the foot at 0 and upwards negative, then scaled.
  // Bevel and bulge are worked out from the width itself, outside that scaling.
  const part = (tone: number, shape: (s: Ctx) => void) =>
    raise(g, { material, bevel: width * 0.06, bulge: width * 0.22, tone, shadow: 1.6 }, (s) => {
      s.translate(x, y);
      s.scale(width / 100, width / 100);
      s.beginPath();
      shape(s);
      s.fill();
    });
  // Painted from back to front: the opening, the dome rising from it, then the hull, whose sagging
  // upper edge hides the lower half of both.
  part(-0.16, (s) => s.ellipse(0, -42, 47, 12, 0, 0, TURN));
  part(0.14, (s) => s.ellipse(0, -42, 23, 21, 0, 0, TURN));
  part(0.14, (s) => {
    s.moveTo(-51, -49);
    s.quadraticCurveTo(0, -16, 51, -49);
    s.bezierCurveTo(46, -24, 34, -4, 24, -2);
    s.quadraticCurveTo(0, 3, -24, -2);
    s.bezierCurveTo(-34, -4, -46, -24, -51, -49);
  });
}
