import type { Display3DParticle } from '../Display3DParticle';
import type { ParticleData } from '../ParticleData';

/** A way to bring the displays of an item to the screen. */
export interface Painter {
  /** Asked before each display is worked out; false while the item can't be drawn. */
  begin(item: ParticleData): boolean;
  /** Draws a display that has filled `vcmatData`. */
  draw(item: ParticleData, display: Display3DParticle): void;
}
