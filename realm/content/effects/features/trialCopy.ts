/*
 * Combines letters that shrink into place with bursts, all ten frames long and in one folder.
 */
import { engrave } from '../../pictures/paint/lettering';
import { burst, type Effect, type Moment } from '../looks';

const FRAMES = 10;
const effect = (size: number, paint: Moment): Effect => ({
  w: size,
  h: size,
  frames: FRAMES,
  interval: 55,
  paint,
  folder: 'assets/effect_ui/VIP',
});

/** A letter comes down like a stamp, and stands in the last frame. */
const grade = (text: string) =>
  effect(280, (g, w, h, t) => {
    // At t = 0 this is 1, for alpha 0.2 and size 280; at t = 0.9 it is 0, for full alpha and size
    // 190.
    const far = (1 - (t * FRAMES) / (FRAMES - 1)) ** 2;
    g.globalAlpha = 1 - far * 0.8;
    engrave(g, {
      text,
      x: w / 2,
      y: h / 2,
      size: 190 + far * 90,
      face: 'serif',
      material: 'gold',
      glow: '#ff7a2c',
    });
  });

export const effects = {
  '11029_S': grade('S'),
  '11029_A': grade('A'),
  '11032_1': effect(380, burst('#ffb03a', 16)),
  11040: effect(380, burst('#fff0b0', 24)),
};
