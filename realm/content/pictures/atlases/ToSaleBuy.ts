/*
 * Supplies a nearly opaque card panel and the caption for power, nothing more.
 */
import { innerPanel } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'card.png': sized(219, 288, (g, w, h) => innerPanel(g, w, h, { alpha: 0.96 })),
  'power.png': caption('战力', 20),
};
