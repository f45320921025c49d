/*
 * Draws a swaying packet, and a plain halo beside it. The packet is painted once, on first use,
 * and kept for the whole module; each frame only turns that picture over a fresh glow.
 */
import { board, type Ctx } from '../../pictures/paint/board';
import { envelope } from '../../pictures/parts/envelope';
import { ingot } from '../../pictures/parts/hall';
import { glow } from '../../pictures/parts/surfaces';
import { type Effect, halo } from '../looks';

const [WIDE, HIGH] = [72, 96];

let packet: Ctx | undefined;

/** A red packet that sways in its own light. */
const swaying: Effect['paint'] = (g, w, h, t) => {
  if (!packet) {
    envelope((packet = board(WIDE, HIGH)), WIDE, HIGH, 38);
    ingot(packet, WIDE / 2, 52, 38);
  }
  // One sine drives light and tilt, so the glow peaks at 0.95 just as the packet leans 0.14
  // radians to one side.
  const swing = Math.sin(t * Math.PI * 2);
  glow(g, w / 2, h / 2, w / 2, '#ffc04a', 0.8 + swing * 0.15);
  g.save();
  g.translate(w / 2, h / 2);
  g.rotate(swing * 0.14);
  g.drawImage(packet.canvas, -WIDE / 2, -HIGH / 2, WIDE, HIGH);
  g.restore();
};

export const effects: Record<string, Effect> = {
  hongbao: { w: 160, h: 160, frames: 14, interval: 70, paint: swaying },
  hongbaoanniu: { w: 180, h: 180, frames: 14, interval: 80, paint: halo('#ffc04a') },
};
