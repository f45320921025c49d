import type { Ctx } from '../paint/board';
import { fade } from '../theme';

/**
 * What lies on the ground under a figure: dark around the feet and wider than a robe's hem, then paler away from the
 * sun, as the painted shadows fall. The client draws it three times as wide and half as high again.
 */
export function shadowSpot(g: Ctx, w: number, h: number) {
  g.translate(w / 2, h / 2);
  g.scale(1 / 3, 1 / 1.5);
  for (const [x, y, long, short, turn, strength] of [
    [42, -17, 66, 30, -0.42, 0.5],
    [3, 1, 52, 29, 0, 0.62],
  ]) {
    g.save();
    g.translate(x, y);
    g.rotate(turn);
    g.scale(long, short);
    const dark = g.createRadialGradient(0, 0, 0, 0, 0, 1);
    dark.addColorStop(0, fade('#08060a', strength));
    dark.addColorStop(0.62, fade('#08060a', strength * 0.8));
    dark.addColorStop(1, fade('#08060a', 0));
    g.fillStyle = dark;
    g.fillRect(-1, -1, 2, 2);
    g.restore();
  }
}

/** A speech bubble whose tail points down to the left. */
export function speechBubble(g: Ctx, w: number, h: number) {
  const [left, top, right, bottom, r] = [1.5, 1.5, w - 1.5, h - 10, 7];
  g.beginPath();
  g.moveTo(left + r, top);
  g.arcTo(right, top, right, bottom, r);
  g.arcTo(right, bottom, left, bottom, r);
  g.lineTo(24, bottom);
  g.lineTo(9, h - 1.5);
  g.lineTo(14, bottom);
  g.arcTo(left, bottom, left, top, r);
  g.arcTo(left, top, right, top, r);
  g.closePath();
  const ground = g.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, 'rgba(40,28,22,0.92)');
  ground.addColorStop(1, 'rgba(20,13,11,0.92)');
  g.fillStyle = ground;
  g.fill();
  g.lineWidth = 1.4;
  g.strokeStyle = fade('#c79a58', 0.95);
  g.stroke();
}
