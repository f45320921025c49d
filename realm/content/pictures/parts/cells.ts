/*
 * Paints the pieces that item cells and lists are built from: the empty slot, the quality frame,
 * the mark of the chosen cell, the list row and the dark band behind text. The slot and the
 * quality frame have the same outer edge, so at equal size one covers the other. Both fill a
 * rounded ground, clip to it for the light and the lotus, and put the raised rim on last.
 */
import type { Ctx } from '../paint/board';
import { corners, rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade, mix, type Quality, quality } from '../theme';
import { cast, glow } from './surfaces';

/** The empty place of an item: a sunken square with a worn rim. */
export function slot(g: Ctx, w: number, h: number) {
  cast(
    g,
    1.2,
    (s) => {
      rounded(s, 1, 1, w - 2, h - 2, 5);
      s.fill();
    },
    0.4,
  );
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, '#0c0807');
  ground.addColorStop(0.5, '#1b1310');
  ground.addColorStop(1, '#2c1f19');
  rounded(g, 1.5, 1.5, w - 3, h - 3, 4.5);
  g.fillStyle = ground;
  g.fill();
  g.save();
  // Clips to the path that was just filled. A save does not touch the current path, but starting
  // another one in between would change the clip.
  g.clip();
  glow(g, w / 2, h * 1.05, h * 0.62, '#b98a55', 0.2);
  g.fillStyle = fade('#d9a866', 0.05);
  stamp(g, 'lotus', w / 2, h / 2, w * 0.74);
  g.restore();
  raise(g, { material: 'bronze', bevel: 1.3, shadow: 0.8 }, (s) => {
    rounded(s, 1, 1, w - 2, h - 2, 5);
    s.fill();
    s.globalCompositeOperation = 'destination-out';
    // The inner square starts at 3 and the outer at 1, so a rim 2 wide remains.
    rounded(s, 3, 3, w - 6, h - 6, 3);
    s.fill();
  });
}

/** The coloured ground and rim that tell an item's quality; the icon lies over it. */
export function qualityFrame(g: Ctx, w: number, h: number, name: Quality) {
  const tint = quality[name];
  rounded(g, 1.5, 1.5, w - 3, h - 3, 4.5);
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, mix(tint, '#0a0605', 0.9));
  ground.addColorStop(0.55, mix(tint, '#0a0605', 0.76));
  ground.addColorStop(1, mix(tint, '#120a08', 0.42));
  g.fillStyle = ground;
  g.fill();
  g.save();
  g.clip();
  glow(g, w / 2, h * 1.02, h * 0.62, mix(tint, '#ffffff', 0.2), 0.42);
  g.fillStyle = fade(mix(tint, '#ffffff', 0.5), 0.13);
  stamp(g, 'lotus', w / 2, h / 2, w * 0.8);
  g.restore();
  // Four dark shades of the tint, a pale one and white become the tones of a material made on the
  // spot, so the metal takes the colour of the quality.
  const ring = [0.85, 0.66, 0.42, 0.2].map((shade) => mix(tint, '#0a0503', shade));
  raise(
    g,
    {
      material: {
        tones: [...ring, mix(tint, '#ffffff', 0.45), '#ffffff'],
        shine: 0.7,
        gloss: 20,
        rough: 0.1,
      },
      bevel: 1.5,
      shadow: 0.8,
      tone: 0.04,
    },
    (s) => {
      rounded(s, 1, 1, w - 2, h - 2, 5);
      s.fill();
      s.globalCompositeOperation = 'destination-out';
      rounded(s, 3.4, 3.4, w - 6.8, h - 6.8, 3);
      s.fill();
      // Back to normal painting; without this the corner wedges would be cut out of the rim
      // instead of added to it.
      s.globalCompositeOperation = 'source-over';
      corners(s, w, h, (t) => {
        t.beginPath();
        t.moveTo(1.4, 1.4);
        t.lineTo(w * 0.15, 1.4);
        // Both legs are measured by w, so the wedge stays even in a cell that is not square. At w
        // 60 they reach from 1.4 to 9.
        t.quadraticCurveTo(w * 0.05, w * 0.05, 1.4, w * 0.15);
        t.fill();
      });
    },
  );
}

/** The bright frame around the chosen cell or row; open in the middle. */
export function selection(g: Ctx, w: number, h: number) {
  const inset = 3;
  g.save();
  g.shadowColor = '#ffb63c';
  g.shadowBlur = 9;
  g.strokeStyle = fade('#ffcf6b', 0.9);
  g.lineWidth = 1.4;
  rounded(g, inset, inset, w - inset * 2, h - inset * 2, 5);
  // The second stroke lays the same blurred shadow over the first, which makes the glow stronger.
  g.stroke();
  g.stroke();
  g.restore();
  // Taken from the shorter side so that the corner pieces do not meet: at 50 each arm ends 16 from
  // its corner and 18 are left between the ends of their paths.
  const arm = Math.min(w, h) * 0.26;
  raise(g, { material: 'gold', bevel: 1.4, tone: 0.2, shadow: 1 }, (s) => {
    s.lineWidth = 3;
    s.lineJoin = 'round';
    s.lineCap = 'round';
    corners(s, w, h, (t) => {
      t.beginPath();
      t.moveTo(inset, inset + arm);
      t.lineTo(inset, inset + 4);
      t.quadraticCurveTo(inset, inset, inset + 4, inset);
      t.lineTo(inset + arm, inset);
      t.stroke();
    });
  });
}

/** A row of a list: a dark band that fades out to the sides, with a thin gilded line above and below. */
export function row(g: Ctx, w: number, h: number, options: { tint?: string; strong?: boolean } = {}) {
  const { tint = '#2b1d17', strong = false } = options;
  // Low rows get a smaller radius: a height of 12 gives 3, and from 20 up it stays 5.
  const r = Math.min(5, h / 4);
  rounded(g, 0.5, 0.5, w - 1, h - 1, r);
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, fade(mix(tint, '#ffffff', 0.1), 0.92));
  ground.addColorStop(0.5, fade(tint, 0.88));
  ground.addColorStop(1, fade(mix(tint, '#000000', 0.5), 0.92));
  g.fillStyle = ground;
  g.fill();
  g.save();
  g.clip();
  glow(g, w * 0.5, 0, w * 0.45, '#e8b878', strong ? 0.34 : 0.12);
  g.restore();
  // This gradient runs along the row, so the rim is brightest in the middle and duller at both
  // ends.
  const rim = g.createLinearGradient(0, 0, w, 0);
  rim.addColorStop(0, fade('#7d5b30', 0.7));
  rim.addColorStop(0.5, fade(strong ? '#f0c67a' : '#b48a4e', 0.95));
  rim.addColorStop(1, fade('#7d5b30', 0.7));
  g.strokeStyle = rim;
  g.lineWidth = strong ? 1.4 : 1;
  rounded(g, 1, 1, w - 2, h - 2, r);
  g.stroke();
}

/** A soft dark band behind a line of text, gone at both ends. */
export function veil(g: Ctx, w: number, h: number, tint = '#0a0605', alpha = 0.8, lined = true) {
  const band = g.createLinearGradient(0, 0, w, 0);
  // The ends keep the tint and lose only their alpha, so the band thins out without a change of
  // hue.
  band.addColorStop(0, fade(tint, 0));
  band.addColorStop(0.25, fade(tint, alpha));
  band.addColorStop(0.75, fade(tint, alpha));
  band.addColorStop(1, fade(tint, 0));
  g.fillStyle = band;
  g.fillRect(0, 0, w, h);
  if (!lined) return;
  const line = g.createLinearGradient(0, 0, w, 0);
  line.addColorStop(0, fade('#d8a75c', 0));
  line.addColorStop(0.5, fade('#f2cf8e', 0.85));
  line.addColorStop(1, fade('#d8a75c', 0));
  g.fillStyle = line;
  g.fillRect(0, 0, w, 1);
  g.fillRect(0, h - 1, w, 1);
}
