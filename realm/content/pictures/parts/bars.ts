/*
 * Paints the parts of bars and inputs to whatever width and height they are given. Progress bars
 * come in three pieces, a trough, its filling and a light for the head, while scroll bars have a
 * track and a knob. Shapes that can stand or lie compare width with height to choose their
 * direction, and insets and corner radii are mostly capped so that small sizes keep their form.
 */
import type { Ctx } from '../paint/board';
import { noise } from '../paint/noise';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fade, mix } from '../theme';
import { cast, grain } from './surfaces';

/** The trough that a progress bar fills. */
export function trough(g: Ctx, w: number, h: number) {
  const r = Math.min(h / 2, 7);
  cast(
    g,
    1.2,
    (s) => {
      rounded(s, 1, 1, w - 2, h - 2, r);
      s.fill();
    },
    0.4,
  );
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, '#050302');
  ground.addColorStop(1, '#2b1e18');
  g.fillStyle = ground;
  rounded(g, 1, 1, w - 2, h - 2, r);
  g.fill();
  // Below a height of 7 there is no room for a frame, so just the dark groove is drawn.
  if (h < 7) return;
  const wall = Math.min(h * 0.16, 2.4);
  raise(g, { material: 'oldGold', bevel: wall * 0.6, shadow: 0.6 }, (s) => {
    rounded(s, 0.8, 0.8, w - 1.6, h - 1.6, r);
    s.fill();
    // Erases the middle of the solid gold shape so that only a frame is left. Its wall is 1.6
    // thick at a height of 10 and stops growing at 2.4.
    s.globalCompositeOperation = 'destination-out';
    rounded(s, 0.8 + wall, 0.8 + wall, w - 1.6 - wall * 2, h - 1.6 - wall * 2, Math.max(r - wall, 1));
    s.fill();
  });
}

/** What fills the trough: glowing liquid behind glass. */
export function fill(g: Ctx, w: number, h: number, tint: string) {
  // A bar has to be clearly taller than wide to count as upright: at a width of 10, a height of 16
  // still counts as lying.
  const upright = h > w * 1.6;
  const r = Math.min(Math.min(w, h) / 2, 5);
  g.save();
  rounded(g, 0, 0, w, h, r);
  // The body and the highlight are plain rectangles; the clip gives them the rounded ends.
  g.clip();
  // The shading runs across the bar, not along it, which makes it look round.
  const body = upright ? g.createLinearGradient(0, 0, w, 0) : g.createLinearGradient(0, 0, 0, h);
  body.addColorStop(0, mix(tint, '#ffffff', 0.42));
  body.addColorStop(0.2, mix(tint, '#ffffff', 0.16));
  body.addColorStop(0.55, mix(tint, '#000000', 0.14));
  body.addColorStop(0.85, mix(tint, '#000000', 0.42));
  body.addColorStop(1, mix(tint, '#ffffff', 0.05));
  g.fillStyle = body;
  g.fillRect(0, 0, w, h);
  // The noise moves on by 1 every 20 pixels across but every 2.5 down, so the grain forms streaks
  // that lie sideways.
  grain(g, w, h, 0.16, (x, y) => noise(x * 0.05, y * 0.4) * 2 - 1);
  g.fillStyle = fade('#ffffff', 0.36);
  if (upright) g.fillRect(w * 0.2, 0, w * 0.14, h);
  else g.fillRect(0, h * 0.16, w, Math.max(h * 0.13, 0.8));
  g.restore();
}

/** The light that runs at the head of a filling bar. */
export function spark(g: Ctx, w: number, h: number, tint = '#ffd98a') {
  g.save();
  g.translate(w / 2, h / 2);
  // Three lights are stacked: a wide flat one, a narrow one at full height and a small bright
  // core.
  for (const [sx, sy, alpha] of [
    [1, 0.5, 0.9],
    [0.34, 1, 0.9],
    [0.18, 0.5, 1],
  ]) {
    g.save();
    // Scaling lets one unit circle fit every shape. In a 40 by 20 box the first light reaches 20
    // sideways and 5 up and down.
    g.scale((w / 2) * sx, (h / 2) * sy);
    const light = g.createRadialGradient(0, 0, 0, 0, 0, 1);
    light.addColorStop(0, fade('#ffffff', alpha));
    light.addColorStop(0.3, fade(tint, alpha * 0.6));
    light.addColorStop(1, fade(tint, 0));
    g.fillStyle = light;
    g.fillRect(-1, -1, 2, 2);
    g.restore();
  }
  g.restore();
}

export function scrollTrack(g: Ctx, w: number, h: number) {
  // A square counts as upright here and in the knob, so the two agree on direction.
  const upright = h >= w;
  const thin = Math.min(w, h) * 0.42;
  g.fillStyle = 'rgba(8,5,4,0.75)';
  if (upright) rounded(g, (w - thin) / 2, 0.5, thin, h - 1, thin / 2);
  else rounded(g, 0.5, (h - thin) / 2, w - 1, thin, thin / 2);
  g.fill();
  g.strokeStyle = fade('#8a673a', 0.6);
  g.lineWidth = 0.8;
  g.stroke();
}

export function scrollKnob(g: Ctx, w: number, h: number, state: number) {
  // Any state other than 0 gives the brighter gold.
  raise(g, { material: state ? 'gold' : 'oldGold', bevel: Math.min(w, h) * 0.3, shadow: 1 }, (s) => {
    const upright = h >= w;
    const inset = Math.min(w, h) * 0.16;
    if (upright) rounded(s, inset, 1, w - inset * 2, h - 2, w / 2);
    else rounded(s, 1, inset, w - 2, h - inset * 2, h / 2);
    s.fill();
  });
}

/** A field to type in. */
export function field(g: Ctx, w: number, h: number) {
  const r = Math.min(h * 0.2, 7);
  // Dark at the top and lighter below, with a rim that brightens the same way, makes the field
  // look sunken.
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, 'rgba(4,3,3,0.92)');
  ground.addColorStop(0.3, 'rgba(14,10,9,0.86)');
  ground.addColorStop(1, 'rgba(36,25,20,0.84)');
  g.fillStyle = ground;
  rounded(g, 1, 1, w - 2, h - 2, r);
  g.fill();
  const rim = g.createLinearGradient(0, 0, 0, h);
  rim.addColorStop(0, '#4c3520');
  rim.addColorStop(1, '#b98d50');
  g.strokeStyle = rim;
  g.lineWidth = 1.3;
  rounded(g, 1, 1, w - 2, h - 2, r);
  g.stroke();
}
