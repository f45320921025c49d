/*
 * Maps two picture paths to makers: a 590 by 590 burst of light painted by hand, and a silver
 * caption with an amber glow.
 */
import type { Ctx } from '../paint/board';
import { caption, sized } from '../parts/makers';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import { fade } from '../theme';

const RAYS = 28;

/** A burst of light that fades into whatever lies behind it. */
function glory(g: Ctx, w: number, h: number) {
  const radius = w / 2;
  glow(g, radius, h / 2, radius, '#c8681c', 0.75);
  glow(g, radius, h / 2, radius * 0.6, '#ffe2a0', 0.6);
  // The glows above count from the corner, so the origin moves to the middle only after them.
  g.translate(radius, h / 2);
  const light = g.createRadialGradient(0, 0, 0, 0, 0, radius);
  light.addColorStop(0, fade('#fff4d0', 0.6));
  light.addColorStop(1, fade('#ffc860', 0));
  g.fillStyle = light;
  for (let i = 0; i < RAYS; i++) {
    const from = (i / RAYS) * Math.PI * 2;
    g.beginPath();
    g.moveTo(0, 0);
    // Rays start 2π/28, about 0.224 radians, apart; even ones span 0.1 and odd ones 0.04, so broad
    // and thin alternate with gaps between.
    g.arc(0, 0, radius, from, from + (i % 2 ? 0.04 : 0.1));
    g.fill();
  }
}

export const pictures: Pictures = {
  'bigImage/GetAvatar/189-03.png': sized(590, 590, glory),
  'getTitle.png': caption('恭喜获得', 34, { material: 'silver', glow: '#ffb040', spacing: 10 }),
};
