import { veil } from '../parts/cells';
import { innerPanel, titlePlate } from '../parts/frames';
import { caption, closer, sized } from '../parts/makers';
import { spinner } from '../parts/spinner';
import type { Pictures } from '../Picture';

/** Loaded while the player enters the game, before the shared pictures are there. */
export const pictures: Pictures = {
  'ModuleLoadingBar.png': sized(72, 72, spinner),
  'ModuleLoadingBg.png': sized(200, 120, (g, w, h) => innerPanel(g, w, h, { alpha: 0.85 }), [20, 20, 20, 20]),
  'TipBg.png': sized(72, 72, (g, w, h) => innerPanel(g, w, h, { alpha: 0.9 }), [20, 20, 20, 20]),
  'Moneybg.png': sized(276, 44, titlePlate),
  'LeftOperBg.png': sized(240, 26, (g, w, h) => veil(g, w, h)),
  'Main_BtnClose.png': closer(48),
  'weiwangchenghao.png': caption('威望称号', 32, { spacing: 6 }),
};
