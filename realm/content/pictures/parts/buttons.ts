/*
 * Paints push buttons, tabs, round buttons and the cross that closes a window onto a canvas
 * context, at the size the caller gives. The plate, the tab and the round button follow one order:
 * a cast shadow, a face painted inside a clip, then a metal rim through raise that covers the cut
 * edge of the face. The closing button paints a round one first and lays its cross on top. The
 * state number picks colours, material and tone, and nothing is kept between calls.
 */
import type { Ctx } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { noise } from '../paint/noise';
import { pointed, rounded, swirl } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade } from '../theme';
import { cast, glow, grain } from './surfaces';

/** 0 as it lies, 1 under the pointer, 2 pressed or selected. */
export type State = number;

export interface Face {
  top: string;
  middle: string;
  bottom: string;
  light: string;
}

/**
 * The satisfies clause checks each entry against Face yet keeps the literal keys, so FaceName
 * follows this table by itself.
 */
export const faces = {
  red: { top: '#b8402c', middle: '#8d2418', bottom: '#4c0f0b', light: '#ffb37e' },
  blue: { top: '#3f7391', middle: '#244b66', bottom: '#10273a', light: '#a9e2f5' },
  yellow: { top: '#d69a3c', middle: '#a96d1c', bottom: '#613509', light: '#fff0b4' },
  green: { top: '#3f8f72', middle: '#1f6650', bottom: '#0c352a', light: '#b4f3d3' },
  dark: { top: '#4b352c', middle: '#33221c', bottom: '#1a100d', light: '#dfb98a' },
} satisfies Record<string, Face>;

export type FaceName = keyof typeof faces;

/**
 * Fills the whole rectangle and sets no clip of its own, so the caller must clip to the outline
 * first, as plateButton does.
 */
function paintFace(g: Ctx, w: number, h: number, face: Face, state: State) {
  const body = g.createLinearGradient(0, 0, 0, h);
  const down = state === 2;
  // Pressed moves the darkest tone to the top and the middle tone to the foot, so the plate seems
  // to sink.
  body.addColorStop(0, down ? face.bottom : face.top);
  body.addColorStop(0.48, face.middle);
  body.addColorStop(1, down ? face.middle : face.bottom);
  g.fillStyle = body;
  g.fillRect(0, 0, w, h);
  // The noise changes slowly along x and fast along y, which draws the grain out into level
  // streaks.
  grain(g, w, h, 0.045, (x, y) => noise(x * 0.03, y * 0.5) * 2 - 1);
  if (!down) {
    // The gloss of lacquer: a soft light on the upper half that ends in a curve.
    const shine = g.createLinearGradient(0, 0, 0, h * 0.5);
    shine.addColorStop(0, fade(face.light, 0.36));
    shine.addColorStop(1, fade(face.light, 0.04));
    g.fillStyle = shine;
    g.beginPath();
    g.moveTo(0, 0);
    g.lineTo(w, 0);
    g.lineTo(w, h * 0.34);
    // The middle of the curve lies halfway between 0.34 and 0.56 of the height, at 0.45, so the
    // gloss ends inside its gradient, which stops at 0.5.
    g.quadraticCurveTo(w / 2, h * 0.56, 0, h * 0.34);
    g.fill();
  }
  glow(g, w / 2, h * 1.02, w * 0.42, face.light, down ? 0.12 : 0.26);
  // Screen can only lighten, so the hover light lifts the dark tones without dulling the gloss.
  if (state === 1) {
    g.save();
    g.globalCompositeOperation = 'screen';
    g.fillStyle = fade(face.light, 0.2);
    g.fillRect(0, 0, w, h);
    g.restore();
  }
}

/** The push button of the interface: a lacquer plate in a gilded setting. */
export function plateButton(g: Ctx, w: number, h: number, state: State, name: FaceName = 'red') {
  const face = faces[name];
  const m = 2;
  // The point follows the height but is held back on short plates: 120 by 40 gives min(13.6, 16.8)
  // = 13.6, while 60 by 40 gives 8.4.
  const point = Math.min(h * 0.34, w * 0.14);
  // One builder serves shadow, clip, rim and hairline; only the inset differs, so they stay nested
  // when the shape changes.
  const outline = (inset: number) => (s: Ctx) =>
    pointed(s, m + inset, m + inset, w - (m + inset) * 2, h - (m + inset) * 2 - 1, point);
  cast(g, 2.2, (s) => {
    outline(0.5)(s);
    s.fill();
  });
  g.save();
  outline(1)(g);
  g.clip();
  paintFace(g, w, h, face, state);
  g.restore();
  raise(
    g,
    { material: state === 1 ? 'gold' : 'oldGold', bevel: 1.7, tone: state === 2 ? -0.12 : 0.05, shadow: 1.2 },
    (s) => {
      outline(0)(s);
      s.fill();
      // From here on fills erase: the smaller plate is taken out of the full one, and a ring is
      // left to be raised.
      s.globalCompositeOperation = 'destination-out';
      outline(2.6)(s);
      s.fill();
    },
  );
  g.strokeStyle = fade(face.light, state === 2 ? 0.16 : 0.34);
  g.lineWidth = 0.8;
  outline(4.4)(g);
  g.stroke();
  // Both measures must be large enough, or the scrolls are left out.
  if (w > 70 && h > 26)
    raise(g, { material: 'gold', bevel: 1.2, tone: state === 2 ? -0.14 : 0, shadow: 1 }, (s) => {
      for (const side of [-1, 1]) {
        s.save();
        s.translate(w / 2, h / 2 - 0.5);
        s.scale(side * (h / 44), h / 44);
        // Works in units of a plate 44 high. With w 176 and h 88 the scale is 2, so the shift is
        // 44 - 13 = 31 units, or 62 from the middle and 26 short of the edge. Side -1 mirrors it.
        s.translate(w / 2 / (h / 44) - 13, 0);
        swirl(s, -1, -6, 5.4, Math.PI * 0.6, 1.05, 2.3);
        swirl(s, -1, 6, 5.4, -Math.PI * 0.6, -1.05, 2.3);
        s.restore();
      }
    });
}

/** A flat tag button for tabs and menu rows; the second state is the chosen one. */
export function tabButton(g: Ctx, w: number, h: number, state: State, vertical = false) {
  // States 1 and 2 give the same picture here.
  const on = state > 0;
  const m = 1.5;
  const shape = (inset: number) => (s: Ctx) =>
    rounded(s, m + inset, m + inset, w - (m + inset) * 2, h - (m + inset) * 2, 5);
  cast(g, 1.6, (s) => {
    shape(0.5)(s);
    s.fill();
  });
  g.save();
  shape(0.5)(g);
  g.clip();
  // Only this gradient turns with vertical; the grain and the glow keep their direction.
  const body = g.createLinearGradient(0, 0, vertical ? w : 0, vertical ? 0 : h);
  body.addColorStop(0, on ? '#c98b3a' : '#3a2922');
  body.addColorStop(0.5, on ? '#8c3d1e' : '#251914');
  body.addColorStop(1, on ? '#5b1910' : '#150d0a');
  g.fillStyle = body;
  g.fillRect(0, 0, w, h);
  grain(g, w, h, 0.08, (x, y) => noise(x * 0.05, y * 0.7) * 2 - 1);
  if (on) glow(g, w / 2, 0, w * 0.6, '#ffd98f', 0.5);
  g.restore();
  raise(g, { material: on ? 'gold' : 'bronze', bevel: 1.2, shadow: 1 }, (s) => {
    shape(0)(s);
    s.fill();
    s.globalCompositeOperation = 'destination-out';
    shape(1.8)(s);
    s.fill();
  });
}

/** A round button: a bowl of lacquer in a ring. The caller paints the sign in it. */
export function roundButton(
  g: Ctx,
  size: number,
  state: State,
  options: { ring?: MaterialName; face?: FaceName } = {},
) {
  const { ring = 'oldGold', face = 'dark' } = options;
  const c = size / 2;
  const r = c - 2;
  const tones = faces[face];
  cast(g, 2.4, (s) => {
    s.beginPath();
    s.arc(c, c, r - 0.5, 0, Math.PI * 2);
    s.fill();
  });
  g.save();
  g.beginPath();
  g.arc(c, c, r - 1, 0, Math.PI * 2);
  g.clip();
  // The light starts low, at 0.78 of the size, while the outer circle stays centred; this makes
  // the disc look hollow.
  const bowl = g.createRadialGradient(c, size * 0.78, 0, c, c, r);
  bowl.addColorStop(0, state === 2 ? tones.middle : tones.top);
  bowl.addColorStop(0.6, tones.middle);
  bowl.addColorStop(1, tones.bottom);
  g.fillStyle = bowl;
  g.fillRect(0, 0, size, size);
  if (state === 1) glow(g, c, c, r, tones.light, 0.4);
  g.restore();
  // Small buttons keep a visible ring: size 30 would give 2.1 and gets 2.4, size 60 gives 4.2.
  const width = Math.max(size * 0.07, 2.4);
  raise(
    g,
    { material: state === 1 ? 'gold' : ring, bevel: width * 0.5, tone: state === 2 ? -0.1 : 0 },
    (s) => {
      s.lineWidth = width;
      s.beginPath();
      // A stroke lies half on each side of its path, so the radius shrinks by half the width to
      // keep the outer edge at r.
      s.arc(c, c, r - width / 2, 0, Math.PI * 2);
      s.stroke();
    },
  );
}

/** The cross that closes a window, on a small vermilion seal. */
export function closeButton(g: Ctx, w: number, h: number, state: State) {
  // Keeps the button round in an oblong place: 60 by 40 gives size 40, moved 10 to the right.
  const size = Math.min(w, h);
  g.save();
  g.translate((w - size) / 2, (h - size) / 2);
  roundButton(g, size, state, { face: 'red' });
  const c = size / 2;
  const arm = size * 0.17;
  raise(g, { material: 'gold', bevel: size * 0.04, tone: state === 2 ? -0.1 : 0.15, shadow: 1.4 }, (s) => {
    s.lineCap = 'round';
    s.lineWidth = size * 0.1;
    s.beginPath();
    s.moveTo(c - arm, c - arm);
    s.lineTo(c + arm, c + arm);
    s.moveTo(c + arm, c - arm);
    s.lineTo(c - arm, c + arm);
    s.stroke();
  });
  g.restore();
}
