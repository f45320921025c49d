/*
 * Draws the small signs laid on buttons, slots and names, from arrows and stars to stamps and
 * ribbons. Many of the painters measure by the smaller side and work outwards from the middle, so
 * a sign keeps its proportions in an oblong picture. Raised signs pass a path to raise with a
 * material and a bevel; the red dot, the divider and the seal colour the canvas directly. Later
 * strokes cover earlier ones, so the order within a painter matters.
 */
import type { Ctx } from '../paint/board';
import { engrave, write } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { fbm } from '../paint/noise';
import { rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade, mix } from '../theme';
import { cast, glow } from './surfaces';

type Turn = 'right' | 'left' | 'up' | 'down';
/**
 * Canvas angles grow clockwise, since y runs downwards: plus a quarter turn takes a shape that
 * points right to pointing down.
 */
const turns: Record<Turn, number> = { right: 0, down: Math.PI / 2, left: Math.PI, up: -Math.PI / 2 };

/** A broad arrowhead, like a spear's. */
export function arrow(g: Ctx, w: number, h: number, turn: Turn = 'right', material: MaterialName = 'gold') {
  // The path is drawn in units of a hundredth of the smaller side. At 50 by 80, s is 50 and the
  // scale 0.5, so the tip at 42 lands 21 pixels from the centre.
  const s = Math.min(w, h);
  raise(g, { material, bevel: s * 0.13, profile: 'cut', depth: 1.1, shadow: 1.6 }, (t) => {
    // Moving comes before turning, so that the shape turns about the picture's centre and not its
    // corner.
    t.translate(w / 2, h / 2);
    t.rotate(turns[turn]);
    t.scale(s / 100, s / 100);
    t.beginPath();
    t.moveTo(42, 0);
    t.quadraticCurveTo(6, -14, -22, -40);
    t.quadraticCurveTo(-14, -20, -34, -12);
    t.quadraticCurveTo(-16, -6, -16, 0);
    t.quadraticCurveTo(-16, 6, -34, 12);
    t.quadraticCurveTo(-14, 20, -22, 40);
    t.quadraticCurveTo(6, 14, 42, 0);
    t.fill();
  });
}

/** Two chevrons that lead on. */
export function chevrons(
  g: Ctx,
  w: number,
  h: number,
  turn: Turn = 'right',
  material: MaterialName = 'gold',
) {
  const s = Math.min(w, h);
  raise(g, { material, bevel: s * 0.08, shadow: 1.6 }, (t) => {
    t.translate(w / 2, h / 2);
    t.rotate(turns[turn]);
    t.scale(s / 100, s / 100);
    // The first chevron spans -32 to 2 and the second 2 to 36, so they follow on without
    // overlapping.
    for (const x of [-24, 10]) {
      t.beginPath();
      t.moveTo(x - 8, -36);
      t.lineTo(x + 26, 0);
      t.lineTo(x - 8, 36);
      t.quadraticCurveTo(x + 4, 12, x + 2, 0);
      t.quadraticCurveTo(x + 4, -12, x - 8, -36);
      t.fill();
    }
  });
}

/** The red dot that says "something new here": a drop of vermilion lacquer in a thin gilded rim. */
export function redDot(g: Ctx, w: number, h: number) {
  // The 2 pixels left free hold the outer half of the rim and some of the glow: at 20 by 20, r is
  // 8 and the rim reaches 8.72 of 10. The smaller side must be at least 4, as arc throws on a
  // negative radius.
  const r = Math.min(w, h) / 2 - 2;
  const [x, y] = [w / 2, h / 2];
  g.save();
  g.shadowColor = '#ff3a1c';
  g.shadowBlur = 6;
  g.fillStyle = '#d9341f';
  g.beginPath();
  g.arc(x, y, r, 0, Math.PI * 2);
  g.fill();
  g.restore();
  const body = g.createRadialGradient(x - r * 0.3, y - r * 0.4, 0, x, y, r);
  body.addColorStop(0, '#ff9a6e');
  body.addColorStop(0.45, '#ee3f26');
  body.addColorStop(1, '#9c120c');
  g.fillStyle = body;
  // The circle is still the current path, because restore leaves paths alone; this fill and the
  // rim's stroke reuse it, now without the shadow.
  g.fill();
  g.strokeStyle = '#ffdd9c';
  g.lineWidth = Math.max(r * 0.18, 1);
  g.stroke();
  g.fillStyle = 'rgba(255,255,255,0.65)';
  g.beginPath();
  g.ellipse(x - r * 0.25, y - r * 0.42, r * 0.32, r * 0.18, -0.4, 0, Math.PI * 2);
  g.fill();
}

export function star(g: Ctx, w: number, h: number, lit: boolean, gem: MaterialName = 'amber') {
  const r = Math.min(w, h) / 2 - 1.5;
  if (lit) glow(g, w / 2, h / 2, r * 1.1, '#ffcf5a', 0.5);
  raise(
    g,
    {
      material: lit ? gem : 'bronze',
      bevel: r * 0.6,
      profile: 'cut',
      depth: 1.3,
      tone: lit ? 0.14 : -0.18,
    },
    (s) => {
      s.beginPath();
      for (let i = 0; i < 10; i++) {
        // Ten corners, 36 degrees apart from the top, alternate between r and half of it.
        const a = -Math.PI / 2 + (i * Math.PI) / 5;
        const d = i % 2 ? r * 0.5 : r;
        // A five-pointed star reaches r upwards but about 0.81 r downwards. Lowering its centre by
        // 0.06 r evens that to 0.94 and 0.87.
        s.lineTo(w / 2 + Math.cos(a) * d, h / 2 + r * 0.06 + Math.sin(a) * d);
      }
      s.fill();
    },
  );
}

/** A library shape cast in one material, for signs on buttons. */
export function sign(
  g: Ctx,
  name: string,
  options: { x: number; y: number; size: number; material?: MaterialName; turn?: number; flip?: boolean },
) {
  const { x, y, size, material = 'gold', turn, flip } = options;
  // Below size 20 the bevel stays at 0.9, and below 30 the shadow stays at 1.2, so that small
  // signs keep a visible edge.
  raise(
    g,
    { material, bevel: Math.max(size * 0.045, 0.9), tone: 0.1, shadow: Math.max(size * 0.04, 1.2) },
    (s) => stamp(s, name, x, y, size, turn, flip),
  );
}

/** A plus sign that asks to fill an empty place. */
export function plus(g: Ctx, w: number, h: number, material: MaterialName = 'gold') {
  const s = Math.min(w, h);
  glow(g, w / 2, h / 2, s * 0.5, '#7dffb0', 0.35);
  raise(g, { material, bevel: s * 0.07, tone: 0.14 }, (t) => {
    const arm = s * 0.34;
    const half = s * 0.09;
    rounded(t, w / 2 - arm, h / 2 - half, arm * 2, half * 2, half * 0.5);
    t.fill();
    rounded(t, w / 2 - half, h / 2 - arm, half * 2, arm * 2, half * 0.5);
    t.fill();
  });
}

export function minus(g: Ctx, w: number, h: number, material: MaterialName = 'gold') {
  const s = Math.min(w, h);
  raise(g, { material, bevel: s * 0.07, tone: 0.14 }, (t) => {
    // As thick as the bars of the plus, 0.18 of s, but slightly shorter: 0.64 against 0.68.
    rounded(t, w / 2 - s * 0.32, h / 2 - s * 0.09, s * 0.64, s * 0.18, s * 0.04);
    t.fill();
  });
}

/** A brush tick. */
export function tick(g: Ctx, w: number, h: number, material: MaterialName = 'jade') {
  const s = Math.min(w, h);
  raise(g, { material, bevel: s * 0.08, tone: 0.22 }, (t) => {
    t.translate(w / 2, h / 2);
    t.scale(s / 100, s / 100);
    t.beginPath();
    t.moveTo(-40, -4);
    t.quadraticCurveTo(-24, 4, -12, 20);
    t.quadraticCurveTo(8, -22, 42, -40);
    t.quadraticCurveTo(12, -4, -8, 42);
    t.quadraticCurveTo(-14, 42, -18, 36);
    t.quadraticCurveTo(-28, 12, -40, -4);
    t.fill();
  });
}

export function padlock(g: Ctx, w: number, h: number) {
  const s = Math.min(w, h);
  // The shackle's legs end 0.06 s below the middle and the body begins 0.06 s above it, so the
  // body has to come second to hide their ends.
  raise(g, { material: 'steel', bevel: s * 0.05 }, (t) => {
    t.lineWidth = s * 0.11;
    t.beginPath();
    t.arc(w / 2, h / 2 - s * 0.12, s * 0.19, Math.PI, 0);
    t.lineTo(w / 2 + s * 0.19, h / 2 + s * 0.06);
    t.moveTo(w / 2 - s * 0.19, h / 2 - s * 0.12);
    t.lineTo(w / 2 - s * 0.19, h / 2 + s * 0.06);
    t.stroke();
  });
  raise(g, { material: 'gold', bevel: s * 0.07 }, (t) => {
    rounded(t, w / 2 - s * 0.32, h / 2 - s * 0.06, s * 0.64, s * 0.48, s * 0.08);
    t.fill();
  });
  g.fillStyle = '#23120a';
  g.beginPath();
  g.arc(w / 2, h / 2 + s * 0.13, s * 0.07, 0, Math.PI * 2);
  g.fill();
  g.fillRect(w / 2 - s * 0.03, h / 2 + s * 0.14, s * 0.06, s * 0.15);
}

/** A divider: a thin line that swells to a diamond in the middle. */
export function divider(g: Ctx, w: number, h: number) {
  const upright = h > w;
  const length = Math.max(w, h);
  g.save();
  if (upright) {
    // Together these two steps send a point (x, y) to (w - y, x), so the code below can draw a
    // lying line in both cases. At 10 by 200, the middle (100, 5) lands on (5, 100).
    g.translate(w, 0);
    g.rotate(Math.PI / 2);
  }
  const y = Math.min(w, h) / 2;
  const line = g.createLinearGradient(0, 0, length, 0);
  line.addColorStop(0, fade('#c8964d', 0));
  line.addColorStop(0.5, fade('#f1cd8c', 1));
  line.addColorStop(1, fade('#c8964d', 0));
  g.fillStyle = line;
  g.fillRect(0, y - 0.6, length, 1.2);
  g.fillStyle = 'rgba(0,0,0,0.5)';
  // This dark edge does not fade, so it stops a tenth short of both ends, where the gold has
  // nearly vanished.
  g.fillRect(length * 0.1, y + 0.6, length * 0.8, 0.7);
  // The diamond stops growing at a thickness of 11 and is left out at 4.6 or less, where it would
  // be a mere speck.
  const r = Math.min(y - 0.5, 5);
  if (r > 1.8) {
    g.beginPath();
    g.moveTo(length / 2 - r * 1.6, y);
    g.lineTo(length / 2, y - r);
    g.lineTo(length / 2 + r * 1.6, y);
    g.lineTo(length / 2, y + r);
    g.closePath();
    g.fillStyle = '#f4d394';
    g.fill();
    g.strokeStyle = '#5a3615';
    g.lineWidth = 0.7;
    g.stroke();
  }
  g.restore();
}

/** A seal printed in vermilion, worn like a real stamp: "received", "sold out". */
export function seal(g: Ctx, w: number, h: number, text: string, tint = '#d8402c') {
  g.save();
  g.translate(w / 2, h / 2);
  g.rotate(-0.16);
  // The frame grows with the text until the width stops it, then gets lower to suit the narrower
  // letters. At 200 by 80, two letters give 73.6 by 49.6, and eight give 184 by 34.5.
  const bw = Math.min(w * 0.92, h * 0.36 * text.length + h * 0.2);
  const bh = Math.min(h * 0.62, (bw / text.length) * 1.5);
  g.strokeStyle = g.fillStyle = tint;
  g.shadowColor = 'rgba(0,0,0,0.9)';
  g.shadowBlur = 4;
  g.lineWidth = bh * 0.07;
  rounded(g, -bw / 2, -bh / 2, bw, bh, bh * 0.14);
  g.fillStyle = fade(mix(tint, '#000000', 0.72), 0.7);
  g.fill();
  g.stroke();
  // Without blur or offset a canvas shadow is not drawn, so the inner ring and the letters stay
  // crisp.
  g.shadowBlur = 0;
  g.lineWidth = bh * 0.025;
  rounded(g, -bw / 2 + bh * 0.09, -bh / 2 + bh * 0.09, bw - bh * 0.18, bh - bh * 0.18, bh * 0.08);
  g.stroke();
  g.fillStyle = mix(tint, '#ffd0a0', 0.35);
  write(g, { text, x: 0, y: 0, size: bh * 0.66, maxWidth: bw * 0.84, face: 'serif' });
  g.restore();
  // Ink misses the hollows of the paper.
  g.save();
  // This takes away whatever is already on the canvas, not just the ink, so a seal needs a surface
  // of its own. Only the alpha of the fill counts, not its colour.
  g.globalCompositeOperation = 'destination-out';
  for (let y = 0; y < h; y += 1.5)
    for (let x = 0; x < w; x += 1.5) {
      // Noise up to 0.64 leaves the ink whole; 0.05 above that removes 35 percent, and the loss
      // stops at 80. The text's length shifts the place where the noise is read.
      const gap = fbm(x * 0.28 + text.length * 9, y * 0.28, 3) - 0.64;
      if (gap > 0) {
        g.fillStyle = `rgba(0,0,0,${Math.min(gap * 7, 0.8)})`;
        g.fillRect(x, y, 1.5, 1.5);
      }
    }
  g.restore();
}

/** Letters of a mark that is shown as large as it is painted: on a phone, smaller ones run together. */
export const LEAST_LETTERS = 18;

/** A ribbon across the corner or beside a name, with a short word on it. It takes 18 of width for each letter, and 14. */
export function ribbon(g: Ctx, w: number, h: number, text: string, tint = '#c4392a') {
  cast(
    g,
    1.5,
    (s) => {
      s.beginPath();
      s.moveTo(1, 1);
      s.lineTo(w - 1, 1);
      s.lineTo(w - 1 - h * 0.26, h / 2);
      s.lineTo(w - 1, h - 2);
      s.lineTo(1, h - 2);
      s.closePath();
      s.fill();
    },
    0.6,
  );
  const body = g.createLinearGradient(0, 0, 0, h);
  body.addColorStop(0, mix(tint, '#ffffff', 0.22));
  body.addColorStop(0.5, tint);
  body.addColorStop(1, mix(tint, '#000000', 0.48));
  g.fillStyle = body;
  // The same outline as the one given to cast, notch included; change both together, or the shadow
  // no longer fits.
  g.beginPath();
  g.moveTo(1, 1);
  g.lineTo(w - 1, 1);
  g.lineTo(w - 1 - h * 0.26, h / 2);
  g.lineTo(w - 1, h - 2);
  g.lineTo(1, h - 2);
  g.closePath();
  g.fill();
  g.strokeStyle = fade('#ffdb9a', 0.8);
  g.lineWidth = 1;
  g.stroke();
  if (text)
    engrave(g, {
      text,
      x: (w - h * 0.2) / 2,
      y: h / 2 - 0.5,
      size: Math.max(h * 0.66, LEAST_LETTERS),
      maxWidth: w - h * 0.6,
    });
}

/** The same ribbon hanging down, its word from top to bottom. */
export function pennant(g: Ctx, w: number, h: number, text: string, tint?: string) {
  g.save();
  g.translate(w, 0);
  g.rotate(Math.PI / 2);
  // Width and height change places because the canvas is turned, which brings the notched end to
  // the bottom. The empty text keeps ribbon from lettering sideways, and an undefined tint falls
  // back to its default.
  ribbon(g, h, w, '', tint);
  g.restore();
  engrave(g, { text, x: w / 2, y: h * 0.43, size: w * 0.72, vertical: true });
}
