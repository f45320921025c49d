import type { Rgb } from '../mesh/Mesh';

/** The light and colour of a map. Colours are linear; lights may exceed 1. */
export interface Mood {
  sun: Rgb;
  sky: Rgb;
  /** Light thrown back from the ground, which also reaches what sees no sky. */
  bounce: Rgb;
  water: Rgb;
  /** What still water mirrors where nothing stands behind it. */
  mirror: Rgb;
  haze: Rgb;
  /** Share of haze in hollows and far spots, 0 to 1. */
  hazy: number;
  /** How much lamps and fires count beside the daylight. */
  lamps: number;
  /** Brightness of flames and glowing plants themselves. */
  glow: number;
  exposure: number;
  contrast: number;
  saturation: number;
  /** Added to dark and to bright tones. */
  shadows: Rgb;
  highlights: Rgb;
}

export const moods: Record<string, Mood> = {
  // Late afternoon: warm light, long soft shadows.
  xishan: {
    sun: [2.62, 1.98, 1.22],
    sky: [0.52, 0.6, 0.84],
    bounce: [0.28, 0.23, 0.19],
    water: [0.03, 0.13, 0.12],
    mirror: [0.62, 0.64, 0.62],
    haze: [1.3, 1.0, 0.66],
    hazy: 0.09,
    lamps: 0.5,
    glow: 2.4,
    exposure: 0.5,
    contrast: 0.12,
    saturation: 0.86,
    shadows: [0.018, 0.006, 0.03],
    highlights: [0.02, 0, -0.025],
  },
  // A clear morning.
  qingye: {
    sun: [2.2, 1.98, 1.56],
    sky: [0.56, 0.68, 0.86],
    bounce: [0.26, 0.27, 0.2],
    water: [0.03, 0.16, 0.17],
    mirror: [0.5, 0.66, 0.76],
    haze: [0.86, 1.02, 1.06],
    hazy: 0.11,
    lamps: 0.5,
    glow: 2.4,
    exposure: 0.5,
    contrast: 0.12,
    saturation: 0.86,
    shadows: [0.004, 0.012, 0.034],
    highlights: [0.012, 0.002, -0.008],
  },
  // Deep under the ground: little light but what glows.
  youdong: {
    // No sun, but a faint light from one side that gives things their shape.
    sun: [0.42, 0.52, 0.66],
    sky: [0.2, 0.27, 0.4],
    bounce: [0.06, 0.08, 0.12],
    water: [0.004, 0.03, 0.045],
    mirror: [0.015, 0.05, 0.075],
    haze: [0.03, 0.08, 0.13],
    hazy: 0.16,
    lamps: 3.2,
    glow: 1.1,
    exposure: 0.85,
    contrast: 0.1,
    saturation: 0.95,
    shadows: [0.01, 0.016, 0.04],
    highlights: [0, 0, 0],
  },
};

// The dungeons' grounds are lit by their fires, like the cave. The altar has the moon, too.
const cave = moods.youdong;
moods.altar = {
  ...cave,
  sun: [0.5, 0.62, 0.9],
  sky: [0.17, 0.23, 0.42],
  mirror: [0.04, 0.09, 0.18],
  lamps: 1.7,
  exposure: 0.66,
};
moods.towerFloor = {
  ...cave,
  sun: [0.5, 0.42, 0.44],
  sky: [0.2, 0.18, 0.28],
  haze: [0.07, 0.05, 0.1],
  lamps: 1.7,
  exposure: 0.66,
};
moods.lair = {
  ...cave,
  sun: [0.66, 0.48, 0.42],
  sky: [0.32, 0.22, 0.22],
  bounce: [0.14, 0.07, 0.05],
  haze: [0.14, 0.05, 0.03],
  shadows: [0.03, 0.01, 0.012],
  lamps: 2.4,
};
