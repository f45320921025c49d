import type { Rgb } from '../mesh/Mesh';
import { clamp, smoothstep } from '../random';

/** The light and colour of a map. Colours are linear; lights may exceed 1. */
export interface Mood {
  sun: Rgb;
  sky: Rgb;
  /** Light thrown back from the ground, which also reaches what sees no sky. */
  bounce: Rgb;
  water: Rgb;
  /** The water is molten rock: it shines by itself, under a crust that drifts in plates. */
  molten?: boolean;
  /** What still water mirrors where nothing stands behind it. */
  mirror: Rgb;
  haze: Rgb;
  /** Share of haze in hollows and far spots, 0 to 1. */
  hazy: number;
  /** How much lamps and fires count beside the daylight. */
  lamps: number;
  /** The colour of all their light; when absent each has its own. */
  lampColor?: number;
  /** Brightness of flames and glowing plants themselves. */
  glow: number;
  exposure: number;
  contrast: number;
  saturation: number;
  /** Added to dark and to bright tones. */
  shadows: Rgb;
  highlights: Rgb;
  /**
   * Changes the colour at a place of the list, whatever has it. The tone goes from -1 to 1 and changes slowly over the
   * land.
   */
  dye?: (colors: Float32Array, at: number, tone: number) => void;
}

/** Green turns to gold and red, but for the bluish one of needles. */
function autumn(colors: Float32Array, at: number, tone: number) {
  const [r, g, b] = [colors[at], colors[at + 1], colors[at + 2]];
  if (g <= r) return;
  const turned = smoothstep(0.02, 0.3, (g - r) / g) * smoothstep(0.32, 0.22, b / g);
  const red = clamp(0.4 + tone * 0.7);
  colors[at] += (g * (1.12 + red * 0.3) - r) * turned;
  colors[at + 1] -= g * (0.2 + red * 0.3) * turned;
  colors[at + 2] *= 1 - 0.35 * turned;
}

/** What shone green or blue glows with heat instead. */
function embers(colors: Float32Array, at: number) {
  const [r, g, b] = [colors[at], colors[at + 1], colors[at + 2]];
  const most = Math.max(g, b);
  if (most <= r) return;
  const hot = smoothstep(0.12, 0.4, most);
  colors[at] += (most - r) * hot;
  colors[at + 1] -= g * 0.5 * hot * (1 - r / most);
  colors[at + 2] += (Math.min(r, b) * 0.4 - b) * hot;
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
// The palace at dusk, in the light of its lamps.
moods.palace = {
  ...moods.xishan,
  sun: [1.7, 1.12, 0.8],
  sky: [0.38, 0.4, 0.68],
  lamps: 1.3,
  exposure: 0.6,
};
moods.citadel = moods.palace;
moods.lair = {
  ...cave,
  sun: [0.66, 0.48, 0.42],
  sky: [0.32, 0.22, 0.22],
  bounce: [0.14, 0.07, 0.05],
  haze: [0.14, 0.05, 0.03],
  shadows: [0.03, 0.01, 0.012],
  lamps: 2.4,
};

// What the lamp dreams of: a red evening late in the year, and a cave whose rock is hot.
moods.dreamWild = {
  ...moods.qingye,
  sun: [2.75, 1.72, 0.9],
  sky: [0.56, 0.5, 0.72],
  bounce: [0.3, 0.2, 0.18],
  water: [0.03, 0.12, 0.17],
  mirror: [0.7, 0.6, 0.66],
  haze: [1.4, 0.82, 0.5],
  lamps: 0.8,
  shadows: [0.02, 0.002, 0.034],
  highlights: [0.02, 0, -0.02],
  dye: autumn,
};
moods.dreamCave = {
  ...moods.lair,
  water: [0.8, 0.085, 0.005],
  molten: true,
  mirror: [0.05, 0.02, 0.02],
  lampColor: 0xff7432,
  dye: embers,
};
