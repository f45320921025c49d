/*
 * Builds two finished 1920 by 1080 sheets. Each starts from a mountain landscape, gets its props
 * painted onto the same canvas from back to front, and goes through `shaded` last, so the
 * darkening also covers the props. Positions in the landscape options are fractions of the sheet's
 * height, even for x, while the drawing calls take pixels.
 */
import type { Canvas } from '../paint/board';
import { rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { glow } from '../parts/surfaces';
import { fade } from '../theme';
import { moods, mountains } from './landscape';
import { crane, pagoda, pavilion, petals, pine, plumBranch } from './scenery';

const [w, h] = [1920, 1080];

/** A terrace above the clouds before a huge moon; the heroes stand on it. */
export function createRoleScene(): Canvas {
  // Dividing by h turns the middle of the sheet into height units: 1920 / 1080 / 2 is about 0.889,
  // and times 1080 that is x = 960.
  const moon = { x: w / h / 2, y: 0.36, r: 0.29 };
  const sheet = mountains(w, h, { mood: moods.moonrise, seed: 14, moon, peaks: 30 });
  const g = sheet.getContext('2d');
  crane(g, 640, 250, 1, { lift: 1, tone: '#f4f1e2' });
  crane(g, 560, 330, 0.7, { lift: 0.6, tone: '#e6e4d6' });
  const floor = h * 0.83;
  const ground = g.createLinearGradient(0, floor, 0, h);
  ground.addColorStop(0, '#3d4c56');
  ground.addColorStop(0.3, '#27333d');
  ground.addColorStop(1, '#0e141b');
  g.fillStyle = ground;
  g.fillRect(0, floor, w, h - floor);
  // Flagstones run towards the moon, which lies on them as a long shine.
  g.save();
  g.beginPath();
  g.rect(0, floor, w, h - floor);
  g.clip();
  g.strokeStyle = 'rgba(5,9,14,0.7)';
  g.lineWidth = 2;
  // The joints are 78 apart at the far edge and 250 at the near one, so they seem to meet about 83
  // pixels above the floor line. Sixteen to each side reach 1248 from the middle at the far edge,
  // past the 960 needed.
  for (let i = -16; i <= 16; i++) {
    g.beginPath();
    g.moveTo(w / 2 + i * 78, floor);
    g.lineTo(w / 2 + i * 250, h);
    g.stroke();
  }
  // The gaps between the cross joints widen towards the viewer, 0.14, 0.2 and 0.28 of the floor's
  // depth, to match the perspective.
  for (const t of [0.1, 0.24, 0.44, 0.72]) {
    g.beginPath();
    g.moveTo(0, floor + (h - floor) * t);
    g.lineTo(w, floor + (h - floor) * t);
    g.stroke();
  }
  g.save();
  g.translate(w / 2, floor);
  // Squashing the glow lays it flat on the stones; the clip set above cuts off the part that would
  // rise over the floor line.
  g.scale(1, 0.34);
  glow(g, 0, 0, 620, '#ffe9b8', 0.6);
  g.restore();
  // The blend mode, the clip and the transform all last until the outer restore. Anything painted
  // normally has to come after it.
  g.globalCompositeOperation = 'overlay';
  g.fillStyle = fade('#ffe2a8', 0.34);
  g.translate(w / 2, floor + (h - floor) * 0.56);
  g.scale(1, 0.3);
  stamp(g, 'lotus', 0, 0, 640);
  g.restore();
  // The balustrade, with a gap in the middle
  raise(g, { material: 'steel', bevel: 3.4, tone: -0.2, shadow: 4 }, (s) => {
    for (const side of [-1, 1]) {
      s.save();
      s.translate(w / 2, floor);
      // Mirroring about the middle builds both halves from the same numbers. The first posts stand
      // 250 to each side, which leaves the gap of 500 between their centres.
      s.scale(side, 1);
      for (let i = 0; i < 6; i++) {
        const x = 250 + i * 150;
        rounded(s, x - 13, -112, 26, 120, 4);
        s.fill();
        s.beginPath();
        s.arc(x, -124, 15, 0, Math.PI * 2);
        s.fill();
        // Rails and ornament fill the space up to the next post, and the last post has none after
        // it.
        if (i === 5) continue;
        rounded(s, x + 18, -88, 114, 14, 4);
        s.fill();
        rounded(s, x + 18, -10, 114, 12, 2);
        s.fill();
        stamp(s, 'lotus', x + 75, -42, 66);
      }
      s.restore();
    }
  });
  // Lanterns hang high enough to leave the sides to the buttons.
  for (const side of [100, w - 100]) {
    const x = 0;
    g.save();
    // The cord starts above the sheet, so its upper end never shows. The lantern's middle lands at
    // 250 * 0.62 - 38 = 117.
    g.translate(side, -38);
    g.scale(0.62, 0.62);
    glow(g, x, 250, 210, '#ff9a3c', 0.5);
    g.strokeStyle = '#2a1510';
    g.lineWidth = 3;
    g.beginPath();
    g.moveTo(x, 0);
    g.lineTo(x, 180);
    g.stroke();
    raise(g, { material: 'flame', bevel: 20, tone: 0.06, shadow: 5 }, (s) => {
      s.beginPath();
      s.ellipse(x, 250, 52, 62, 0, 0, Math.PI * 2);
      s.fill();
    });
    raise(g, { material: 'gold', bevel: 2.5, shadow: 3 }, (s) => {
      rounded(s, x - 26, 180, 52, 13, 4);
      s.fill();
      rounded(s, x - 26, 306, 52, 13, 4);
      s.fill();
      s.fillRect(x - 2, 318, 4, 60);
      s.fillRect(x - 9, 318, 3, 44);
      s.fillRect(x + 6, 318, 3, 44);
    });
    g.restore();
  }
  petals(g, w, h, 60, 31);
  return shaded(sheet, 0.66);
}

/** Evening over the valley, for the time that a map takes to load. */
export function loadingScene(): Canvas {
  const tower = { x: 0.42, top: 0.5, width: 0.12, near: 0.9 };
  const hut = { x: 1.5, top: 0.62, width: 0.09, near: 0.8 };
  const moon = { x: 1.02, y: 0.3, r: 0.13 };
  // `tower` and `hut` go to the landscape and are used again below to place the buildings, so
  // changing one moves both together.
  const sheet = mountains(w, h, { mood: moods.dusk, seed: 14, moon, stands: [tower, hut] });
  const g = sheet.getContext('2d');
  const haze = '#8a4c48';
  // Height units become pixels here: the foot is at 0.42 * 1080 = 453.6 across and 540 + 8 down.
  pagoda(g, tower.x * h, tower.top * h + 8, 2.6, { haze, fog: 0.12 });
  pine(g, tower.x * h - 66, tower.top * h + 40, 1, {
    flip: true,
    seed: 6,
    light: '#a07a5a',
    dark: '#24131a',
  });
  pavilion(g, hut.x * h, hut.top * h + 6, 1.9, { haze, fog: 0.16 });
  pine(g, hut.x * h + 46, hut.top * h + 26, 0.9, { seed: 9, light: '#a07a5a', dark: '#24131a' });
  for (const [x, y, size, lift] of [
    [1240, 420, 1.1, 1],
    [1330, 372, 0.9, 0.6],
    [1404, 330, 0.74, 1.1],
    [1168, 480, 0.8, 0.8],
  ])
    crane(g, x, y, size, { lift, tone: '#fff1dc', flip: true });
  // The branch starts 20 pixels outside the left edge, which hides its cut end, and an angle of
  // 0.12 tips it slightly downwards.
  plumBranch(g, -20, 70, 400, 0.12, { seed: 33, tint: '#e8604a' });
  petals(g, w, h, 70, 5, '#ff8a6a');
  return shaded(sheet, 0.6);
}

/** Dark corners hold the eye in the middle and carry the controls. */
export function shaded(sheet: Canvas, strength: number): Canvas {
  const g = sheet.getContext('2d');
  // Nothing is darkened within about 540 pixels of the middle. A corner is some 1101 away and the
  // outer circle has a radius of 1209.6, so even the corners stay below full `strength`.
  const shade = g.createRadialGradient(w / 2, h * 0.46, h * 0.5, w / 2, h * 0.5, h * 1.12);
  shade.addColorStop(0, fade('#02050a', 0));
  shade.addColorStop(1, fade('#02050a', strength));
  g.fillStyle = shade;
  g.fillRect(0, 0, w, h);
  // The shade is painted into the sheet that was passed in, and that same sheet is returned. It
  // covers w by h, so it suits sheets of this size.
  return sheet;
}
