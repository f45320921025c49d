import { board, type Ctx } from '../pictures/paint/board';
import { type Emblem, emblem } from '../pictures/parts/emblems';
import { glow } from '../pictures/parts/surfaces';
import { type Effect, light } from './looks';

const SIZE = 340;
const THING = 260;
const MOTES = 12;
const TURN = Math.PI * 2;

/** A large emblem that floats in its own light, with motes rising around it. */
export function hovering(look: Emblem, tint: string, folder: string): Effect {
  // Its relief is the dear part, and the same in every frame.
  let thing: Ctx | undefined;
  const paint: Effect['paint'] = (g, w, h, t) => {
    if (!thing) emblem((thing = board(w, h)), look, w / 2, h / 2, THING);
    const breath = Math.sin(t * TURN);
    glow(g, w / 2, h / 2, w / 2, tint, 0.7 + breath * 0.2);
    g.drawImage(thing.canvas, 0, breath * 3, w, h);
    g.globalCompositeOperation = 'lighter';
    for (let i = 0; i < MOTES; i++) {
      const rise = (t + i * 0.37) % 1;
      const x = w * (0.14 + ((i * 0.618) % 1) * 0.72);
      const y = h * (0.9 - ((i * 0.29) % 0.55)) - rise * 60;
      light(g, x, y, 4 + (i % 3) * 2, tint, Math.sin(rise * Math.PI));
    }
  };
  return { w: SIZE, h: SIZE, frames: 12, interval: 110, paint, folder };
}
