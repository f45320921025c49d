import { caption } from './makers';

/** A boss's name above its figure. All have one size, so a layout can centre them. */
export const bossName = (name: string) => caption(name, 40, { w: 320, h: 76, spacing: 4, glow: '#ff5a2c' });
