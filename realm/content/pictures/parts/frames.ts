/*
 * Paints the frames and boards that windows are made of, from the large gilded frame to panels,
 * paper, title plates and faint emblems. Most work from the ground up: the surface is painted
 * inside a clip, and raised metal then covers the cut edge. Outlines are small functions with an
 * inset, so that shadow, clip and rim come from one shape. The order matters, since later layers
 * hide the seams of earlier ones.
 */
import type { Ctx } from '../paint/board';
import { corners, fret, notched, rounded, stamp, swirl } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade } from '../theme';
import { cast, lacquer, parchment, vignette } from './surfaces';

/** Fills between two outlines. */
function band(g: Ctx, outer: (g: Ctx) => void, inner: (g: Ctx) => void) {
  // Erases all that already lies within the inner outline, so it must not run straight on a
  // painted picture; the callers here give it the context that raise passes in.
  outer(g);
  g.fill();
  g.save();
  g.globalCompositeOperation = 'destination-out';
  inner(g);
  g.fill();
  g.restore();
}

/** Scrollwork that grows out of the top left corner. */
function cornerScroll(g: Ctx, size: number) {
  g.save();
  // The scrollwork is drawn on a grid of 60 units: a size of 48 gives a scale of 0.8.
  g.scale(size / 60, size / 60);
  swirl(g, 19, 19, 12.4, Math.PI * 1.25, 1, 4.4);
  swirl(g, 41, 10.5, 7.5, Math.PI * 0.9, 1.15, 3.6);
  // Swaps x and y of the scroll above and turns the other way, so the two flank the diagonal.
  swirl(g, 10.5, 41, 7.5, Math.PI * 0.6, -1.15, 3.6);
  // Two rails that meet in the corner, with air between them and the scrolls.
  g.beginPath();
  g.moveTo(1, 1);
  g.quadraticCurveTo(34, 0, 62, 4);
  g.quadraticCurveTo(38, 5.6, 22, 5.8);
  g.quadraticCurveTo(7, 7, 5.8, 22);
  g.quadraticCurveTo(5.6, 38, 4, 62);
  g.quadraticCurveTo(0, 34, 1, 1);
  g.fill();
  g.restore();
}

interface FrameLook {
  /**
   * Size of the scrolls; the jade stones follow it too.
   */
  corner?: number;
  red?: number;
  /** Paints what lies on the lacquer, under the gilding. */
  inside?: () => void;
}

/** The big window: lacquer in a gilded frame with scrolls in the corners. */
export function windowFrame(g: Ctx, w: number, h: number, options: FrameLook = {}) {
  // Small windows get smaller scrolls: 400 by 250 gives min(64, 80, 50) = 50.
  const corner = options.corner ?? Math.min(64, w * 0.2, h * 0.2);
  const m = 5;
  const edge = (inset: number, notch: number) => (s: Ctx) =>
    notched(s, m + inset, m + inset, w - (m + inset) * 2, h - (m + inset) * 2, notch);
  cast(
    g,
    4,
    (s) => {
      edge(1, 12)(s);
      s.fill();
    },
    1,
  );
  g.save();
  edge(1, 12)(g);
  g.clip();
  lacquer(g, w, h, { red: options.red });
  // Still inside the clip, so the caller's painting cannot run over the edge. It gets no
  // arguments, so it must already hold the context, and its coordinates are those of the whole
  // window.
  options.inside?.();
  g.restore();
  // The border band: cinnabar with a running fret, between two gilded ridges.
  g.save();
  g.beginPath();
  g.rect(0, 0, w, h);
  g.rect(m + 13, m + 13, w - (m + 13) * 2, h - (m + 13) * 2);
  // Even-odd drops the area that lies in both rectangles, so the next fill reaches only a border
  // 18 wide on each side.
  g.clip('evenodd');
  edge(1, 12)(g);
  g.fillStyle = fade('#3a0f0b', 0.85);
  g.fill();
  g.restore();
  raise(g, { material: 'oldGold', bevel: 2.2, depth: 0.9 }, (s) => band(s, edge(0, 12), edge(4, 11)));
  // The inner ridge runs from 17 to 19 and so covers the end of the red band at 18.
  raise(g, { material: 'oldGold', bevel: 1.1, depth: 0.7, shadow: 1 }, (s) =>
    band(
      s,
      (t) => rounded(t, m + 12, m + 12, w - (m + 12) * 2, h - (m + 12) * 2, 2),
      (t) => rounded(t, m + 14, m + 14, w - (m + 14) * 2, h - (m + 14) * 2, 1),
    ),
  );
  raise(g, { material: 'gold', bevel: 2.4, depth: 0.9, shadow: 2.5 }, (s) =>
    corners(s, w, h, (t) => {
      t.translate(m - 4, m - 4);
      cornerScroll(t, corner);
    }),
  );
  raise(g, { material: 'jade', bevel: corner * 0.05, tone: 0.1, shadow: 1.4 }, (s) =>
    corners(s, w, h, (t) => {
      t.beginPath();
      // Seats the stone in the large scroll: 0.318 of 60 is about 19, the position given to the
      // first swirl in cornerScroll. Move one and the other must follow.
      t.arc(m - 4 + corner * 0.318, m - 4 + corner * 0.318, corner * 0.07, 0, Math.PI * 2);
      t.fill();
    }),
  );
}

/** A quiet panel inside a window, for lists and texts. */
export function innerPanel(g: Ctx, w: number, h: number, options: { fill?: string; alpha?: number } = {}) {
  const { fill = '#0d0807', alpha = 0.62 } = options;
  rounded(g, 0.5, 0.5, w - 1, h - 1, 5);
  g.fillStyle = fade(fill, alpha);
  g.fill();
  g.save();
  g.clip();
  vignette(g, w, h, 0.4);
  g.restore();
  g.lineWidth = 1;
  g.strokeStyle = fade('#000000', 0.8);
  rounded(g, 0.5, 0.5, w - 1, h - 1, 5);
  g.stroke();
  const line = g.createLinearGradient(0, 0, 0, h);
  line.addColorStop(0, fade('#8d6a38', 0.9));
  line.addColorStop(0.5, fade('#5d4425', 0.8));
  line.addColorStop(1, fade('#a67f45', 0.95));
  g.strokeStyle = line;
  // The dark line covers 0 to 1 and this one 1 to 2, so they lie side by side as a double edge.
  rounded(g, 1.5, 1.5, w - 3, h - 3, 4);
  g.stroke();
  if (w > 60 && h > 60) {
    g.strokeStyle = fade('#d9ad65', 0.75);
    g.lineWidth = 1.2;
    corners(g, w, h, (t) => fret(t, 4, 4, 9));
  }
}

/** A sheet of old paper in a slim frame. */
export function paperPanel(g: Ctx, w: number, h: number, dark = 0) {
  cast(
    g,
    3,
    (s) => {
      rounded(s, 3, 3, w - 6, h - 6, 4);
      s.fill();
    },
    1,
  );
  g.save();
  rounded(g, 3, 3, w - 6, h - 6, 4);
  g.clip();
  parchment(g, w, h, dark);
  g.restore();
  g.strokeStyle = fade('#5a3514', 0.7);
  g.lineWidth = 1;
  // Runs 4.5 inside the gilded frame, whose inner edge is at 4.
  notched(g, 8.5, 8.5, w - 17, h - 17, 7);
  g.stroke();
  // The frame spans 2 to 4 and hides the cut edge of the paper at 3.
  raise(g, { material: 'oldGold', bevel: 1.2 }, (s) =>
    band(
      s,
      (t) => rounded(t, 2, 2, w - 4, h - 4, 5),
      (t) => rounded(t, 4, 4, w - 8, h - 8, 3),
    ),
  );
}

/** Title plate: a lacquer board with gilded wings. */
export function titlePlate(g: Ctx, w: number, h: number) {
  const y = h * 0.14;
  const bh = h * 0.72;
  // Builds the plate with a point at half height on both ends. The inset moves all sides in, and
  // the shoulders follow the height b that is left.
  const plate = (inset: number) => (s: Ctx) => {
    const x = w * 0.12 + inset;
    const t = y + inset;
    const bw = w * 0.76 - inset * 2;
    const b = bh - inset * 2;
    s.beginPath();
    s.moveTo(x + b * 0.3, t);
    s.lineTo(x + bw - b * 0.3, t);
    s.quadraticCurveTo(x + bw - b * 0.2, t + b * 0.4, x + bw, t + b * 0.5);
    s.quadraticCurveTo(x + bw - b * 0.2, t + b * 0.6, x + bw - b * 0.3, t + b);
    s.lineTo(x + b * 0.3, t + b);
    s.quadraticCurveTo(x + b * 0.2, t + b * 0.6, x, t + b * 0.5);
    s.quadraticCurveTo(x + b * 0.2, t + b * 0.4, x + b * 0.3, t);
    s.closePath();
  };
  // The wings come first, so that the plate lies over their roots.
  raise(g, { material: 'gold', bevel: h * 0.05, shadow: 2 }, (s) => {
    for (const side of [-1, 1]) {
      s.save();
      s.translate(w / 2, h / 2);
      s.scale(side, 1);
      // The tip of the plate is 0.38 of w from the middle; the wing starts a little inside it, so
      // no gap opens between them.
      s.translate(w * 0.38 - h * 0.06, 0);
      swirl(s, h * 0.16, -h * 0.15, h * 0.2, Math.PI * 0.9, 1.1, h * 0.09);
      swirl(s, h * 0.16, h * 0.15, h * 0.2, -Math.PI * 0.9, -1.1, h * 0.09);
      s.beginPath();
      s.moveTo(0, -h * 0.05);
      s.quadraticCurveTo(w * 0.06, -h * 0.02, w * 0.115, 0);
      s.quadraticCurveTo(w * 0.06, h * 0.02, 0, h * 0.05);
      s.fill();
      s.restore();
    }
  });
  g.save();
  plate(1)(g);
  g.clip();
  // The clip is already fixed, so this moves only the lacquer to the top of the plate.
  g.translate(0, y);
  lacquer(g, w, bh, { red: 0.85, pattern: false });
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1.6 }, (s) => band(s, plate(0), plate(2.6)));
  g.strokeStyle = fade('#e0b268', 0.4);
  g.lineWidth = 0.8;
  plate(5)(g);
  g.stroke();
}

/** Faint emblem in the middle of a surface. */
export function watermark(g: Ctx, name: string, x: number, y: number, size: number, tint: string) {
  // Keeps the tint from staying behind as the caller's fill colour.
  g.save();
  g.fillStyle = tint;
  stamp(g, name, x, y, size);
  g.restore();
}

/** Lacquer in a slim gilded frame. */
export function lacquerBoard(g: Ctx, w: number, h: number, red = 0) {
  const outline = (s: Ctx) => notched(s, 1.5, 1.5, w - 3, h - 3, 7);
  g.save();
  outline(g);
  g.clip();
  lacquer(g, w, h, { red, pattern: false });
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1.1 }, (s) => {
    s.lineWidth = 2;
    outline(s);
    s.stroke();
  });
}
