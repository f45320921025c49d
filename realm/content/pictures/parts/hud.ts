/*
 * Paints the round pieces of the main screen's controls: portrait frame, joystick and skill
 * setting. Each function centres itself in the w by h it is given and takes its radius from the
 * shorter side, less a few units of margin for shadows and points that stand out. From there it
 * works upwards, from dark ground or cast shadow to raised metal. The functions keep no state
 * between calls.
 */
import type { Ctx } from '../paint/board';
import { cloud, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade } from '../theme';
import { cast, glow } from './surfaces';

function disc(g: Ctx, x: number, y: number, r: number) {
  g.beginPath();
  g.arc(x, y, r, 0, Math.PI * 2);
}

/** A ring with its middle open. */
function ring(s: Ctx, x: number, y: number, outer: number, inner: number) {
  s.beginPath();
  s.arc(x, y, outer, 0, Math.PI * 2);
  // Runs against the outer circle, so the fill's winding rule leaves the middle empty.
  s.arc(x, y, inner, 0, Math.PI * 2, true);
  s.fill();
}

/** The round frame of the hero's portrait, clouds curling around its foot. */
export function headMedallion(g: Ctx, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 5];
  raise(g, { material: 'oldGold', bevel: 2.6, shadow: 2.5 }, (s) => ring(s, x, y, r, r - 6));
  // A jade inlay narrower than the band beneath, which keeps an edge of old gold on both sides.
  raise(g, { material: 'jade', bevel: 1.2, shadow: 0 }, (s) => ring(s, x, y, r - 2.2, r - 4));
  raise(g, { material: 'gold', bevel: 1.8, shadow: 2 }, (s) => {
    cloud(s, x - r * 0.52, y + r * 0.98, r * 0.5);
    cloud(s, x + r * 0.52, y + r * 0.98, r * 0.5, true);
    s.beginPath();
    // A small diamond astride the rim. Its tip stands 4 above the ring, within the margin of 5.
    s.moveTo(x, y - r - 4);
    s.lineTo(x + 7, y - r + 4);
    s.lineTo(x, y - r + 10);
    s.lineTo(x - 7, y - r + 4);
    s.fill();
  });
}

/** The ground of the joystick: glass over a worn compass. */
export function joystickRing(g: Ctx, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 4];
  const glass = g.createRadialGradient(x, y, r * 0.2, x, y, r);
  glass.addColorStop(0, 'rgba(10,7,6,0.18)');
  glass.addColorStop(0.75, 'rgba(10,7,6,0.42)');
  glass.addColorStop(1, 'rgba(10,7,6,0.62)');
  g.fillStyle = glass;
  disc(g, x, y, r);
  g.fill();
  g.save();
  g.fillStyle = fade('#f0cd92', 0.1);
  for (let i = 0; i < 8; i++) {
    // Saved and restored on each turn, so that every cloud is rotated from upright and the angles
    // do not add up.
    g.save();
    g.translate(x, y);
    g.rotate((i * Math.PI) / 4);
    cloud(g, -r * 0.14, -r * 0.6, r * 0.2);
    g.restore();
  }
  g.restore();
  g.globalAlpha = 0.85;
  raise(g, { material: 'oldGold', bevel: 1.4, shadow: 1.5 }, (s) => {
    ring(s, x, y, r, r - 3);
    ring(s, x, y, r * 0.74, r * 0.74 - 1.2);
    for (let i = 0; i < 4; i++) {
      s.save();
      s.translate(x, y);
      s.rotate((i * Math.PI) / 2);
      s.beginPath();
      // Pointers at the four quarters, lying between the two rings: for r = 100 they reach from 80
      // to 93, the inner ring ending at 74.
      s.moveTo(0, -r * 0.93);
      s.lineTo(r * 0.075, -r * 0.8);
      s.lineTo(0, -r * 0.84);
      s.lineTo(-r * 0.075, -r * 0.8);
      s.fill();
      s.restore();
    }
  });
  // Put back by hand, as no save surrounds the change.
  g.globalAlpha = 1;
}

export function joystickKnob(g: Ctx, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 5];
  cast(g, 4, (s) => {
    disc(s, x, y, r);
    s.fill();
  });
  raise(g, { material: 'lacquer', bevel: r * 0.5, tone: 0.05, shadow: 0 }, (s) => {
    // One unit smaller than the gold ring, which then covers the edge of the lacquer.
    disc(s, x, y, r - 1);
    s.fill();
  });
  raise(g, { material: 'gold', bevel: 1.5, shadow: 1.5 }, (s) => {
    ring(s, x, y, r, r - 3.4);
    stamp(s, 'lotus', x, y, r * 1.05);
  });
}

/** A flame of light at the top of the ring, which the joystick turns towards the finger. */
export function joystickArrow(g: Ctx, w: number, h: number) {
  // The same radius as joystickRing, so at equal sizes the arc lies on that ring's rim.
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 4];
  g.save();
  g.beginPath();
  // About 100 degrees centred on straight up, which is -PI / 2 on a canvas.
  g.arc(x, y, r, -Math.PI * 0.78, -Math.PI * 0.22);
  g.strokeStyle = fade('#ffd98f', 0.9);
  g.lineWidth = 3;
  g.shadowColor = '#ffae3c';
  g.shadowBlur = 16;
  g.stroke();
  // A second pass over the same path strengthens the blurred glow.
  g.stroke();
  g.restore();
  glow(g, x, y - r * 0.9, r * 0.36, '#ffcf7a', 0.6);
  raise(g, { material: 'gold', bevel: 2, tone: 0.2 }, (s) => {
    s.beginPath();
    s.moveTo(x, y - r - 1);
    s.quadraticCurveTo(x + 6, y - r * 0.86, x + 15, y - r * 0.78);
    s.quadraticCurveTo(x, y - r * 0.85, x - 15, y - r * 0.78);
    s.quadraticCurveTo(x - 6, y - r * 0.86, x, y - r - 1);
    s.fill();
  });
}

/** The setting of a skill's round icon. */
export function skillSlot(g: Ctx, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 4];
  // The bright point sits below the centre, so the disc looks hollow, with light caught in its
  // lower half.
  const bowl = g.createRadialGradient(x, y + r * 0.3, 0, x, y, r);
  bowl.addColorStop(0, 'rgba(62,42,32,0.9)');
  bowl.addColorStop(1, 'rgba(8,5,4,0.9)');
  g.fillStyle = bowl;
  disc(g, x, y, r);
  g.fill();
  raise(g, { material: 'oldGold', bevel: 1.8, shadow: 2 }, (s) => ring(s, x, y, r, r - 3.6));
}
