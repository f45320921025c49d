import { veil } from '../parts/cells';
import { emblem } from '../parts/emblems';
import { innerPanel, titlePlate } from '../parts/frames';
import { caption, closer, medal, sized } from '../parts/makers';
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
  // The create-role screen
  'job1.png': medal(96, 'rune-stone', { face: 'blue', scale: 0.6 }),
  'job2.png': medal(96, 'shield-reflect', { face: 'yellow', scale: 0.6 }),
  'job3.png': medal(96, 'daemon-skull', { face: 'red', scale: 0.6 }),
  'btn_man.png': medal(96, 'male', { face: 'blue', scale: 0.56 }),
  'btn_woman.png': medal(96, 'female', { face: 'red', scale: 0.56 }),
  'dice.png': sized(40, 40, (g, w, h) =>
    emblem(g, { shape: 'perspective-dice-six-faces-random', of: ['bone', 'ruby'] }, w / 2, h / 2, 35),
  ),
  'weiwangchenghao.png': caption('威望称号', 32, { spacing: 6 }),
};
