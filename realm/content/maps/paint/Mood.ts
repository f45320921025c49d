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
  exposure: number;
  contrast: number;
  saturation: number;
  /** Added to dark and to bright tones. */
  shadows: Rgb;
  highlights: Rgb;
}
