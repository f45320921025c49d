/*
 * A burst and a halo from the shared looks, each twelve frames long.
 */
import { burst, type Effect, halo } from '../looks';

export const effects: Record<string, Effect> = {
  TurnOver: { w: 220, h: 220, frames: 12, interval: 45, paint: burst('#d9b8ff', 14) },
  LuckBomm: { w: 160, h: 160, frames: 12, interval: 80, paint: halo('#ffb03a') },
};
