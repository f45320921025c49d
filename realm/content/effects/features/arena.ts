/*
 * Pairs two names with sizes, timings and painters from the shared looks.
 */
import { type Effect, halo, orbit } from '../looks';

export const effects: Record<string, Effect> = {
  VS: { w: 180, h: 180, frames: 16, interval: 70, paint: halo('#ff7a3a') },
  CombatStart: { w: 220, h: 82, frames: 20, interval: 55, paint: orbit('#ffb03a', 9) },
};
