import { loadingScene } from '../paintings/scenes';
import { fill, spark, trough } from '../parts/bars';
import { windowFrame } from '../parts/frames';
import { closer, plate, sized } from '../parts/makers';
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
  // The loading screen's picture, small enough to be there at once.
  'far.png': sized(160, 90, (g, w, h) => {
    g.imageSmoothingQuality = 'high';
    g.drawImage(loadingScene(), 0, 0, w, h);
  }),
  // Alerts before the shared pictures are there
  'tipBg.png': sized(160, 150, (g, w, h) => windowFrame(g, w, h, { corner: 46 }), [56, 56, 56, 56]),
  'btn_yes.png': plate(130, 46, 'red'),
  'btn_no.png': plate(130, 46, 'blue'),
  'btn_close.png': closer(36),
};
