import type { Ctx } from '../paint/board';
import { fade } from '../theme';

/** What lies on the ground under a figure. The client draws it three times as wide and half as high again. */
export function shadowSpot(g: Ctx, w: number, h: number) {
  g.save();
  g.translate(w / 2, h / 2);
  g.scale(w / 2, h / 2);
  const dark = g.createRadialGradient(0, 0, 0, 0, 0, 1);
  dark.addColorStop(0, 'rgba(8,6,10,0.62)');
  dark.addColorStop(0.45, 'rgba(8,6,10,0.46)');
  dark.addColorStop(1, 'rgba(8,6,10,0)');
  g.fillStyle = dark;
  g.fillRect(-1, -1, 2, 2);
  g.restore();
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
