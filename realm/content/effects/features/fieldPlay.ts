/*
 * Adds two motions of its own, a digging spade and a fire, to a borrowed halo and burst. Both come
 * back to their start as t reaches 1, so they can repeat without a jump.
 */
import { sign } from '../../pictures/parts/marks';
import { burst, type Effect, halo, light, type Moment } from '../looks';

const SPARKS = 14;

const dig: Moment = (g, w, h, t) =>
  sign(g, 'spade', {
    x: w / 2,
    y: h / 2 + Math.sin(t * Math.PI * 2) * 5,
    size: 50,
    turn: Math.cos(t * Math.PI * 2) * 0.3,
  });

/** A breathing glow, with sparks that rise from it. */
const blaze: Moment = (g, w, h, t) => {
  g.globalCompositeOperation = 'lighter';
  light(g, w / 2, h * 0.6, w * 0.38, '#ff6a1e', 0.35 + Math.sin(t * Math.PI * 2) * 0.1);
  for (let i = 0; i < SPARKS; i++) {
    // Spreads the sparks evenly over the rise: at t = 0.5, spark 7 starts anew while spark 0 is
    // halfway. Each has faded out before it drops back.
    const age = (t + i / SPARKS) % 1;
    light(
      g,
      w / 2 + Math.sin(i * 7.3 + age * 4) * 30,
      h * (0.72 - age * 0.66),
      7 - age * 4,
      '#ffa02e',
      1 - age,
    );
  }
};

export const effects: Record<string, Effect> = {
  'TreasureMap/Treasure': { w: 200, h: 200, frames: 16, interval: 70, paint: halo('#ffd36a') },
  'TreasureMap/DigTreasure': { w: 80, h: 80, frames: 10, interval: 60, paint: dig },
  fire_light: { w: 240, h: 240, frames: 14, interval: 45, paint: burst('#ff7a2e', 16) },
  fire_again: { w: 150, h: 170, frames: 16, interval: 70, paint: blaze },
};
