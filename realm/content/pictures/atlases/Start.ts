import { fill, spark, trough } from '../parts/bars';
import { veil } from '../parts/cells';
import { sized } from '../parts/makers';
import { spinner } from '../parts/spinner';
import type { Pictures } from '../Picture';

/** The loading screen and what the first seconds need; loaded before the login screen shows. */
export const pictures: Pictures = {
  'barBg.png': sized(80, 22, trough, [9, 14, 9, 14]),
  'bar.png': sized(60, 12, (g, w, h) => fill(g, w, h, '#e59a2e'), [5, 6, 5, 6]),
  'barLight.png': sized(70, 40, (g, w, h) => spark(g, w, h)),
  'spinner.png': sized(72, 72, spinner),
  'bottom.png': sized(16, 110, (g, w, h) => {
    const shade = g.createLinearGradient(0, 0, 0, h);
    shade.addColorStop(0, 'rgba(6,4,4,0)');
    shade.addColorStop(0.45, 'rgba(6,4,4,0.72)');
    shade.addColorStop(1, 'rgba(6,4,4,0.92)');
    g.fillStyle = shade;
    g.fillRect(0, 0, w, h);
  }),
  'band.png': sized(240, 30, (g, w, h) => veil(g, w, h)),
};
