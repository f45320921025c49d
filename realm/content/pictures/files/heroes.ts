import { mageMan, mageWoman } from '../../models/figures/mages';
import { staff } from '../../models/props/weapons';
import type { Ctx } from '../paint/board';
import { sized } from '../parts/makers';
import { portrait, type Sitting } from '../parts/portrait';
import type { Picture, Pictures } from '../Picture';

/** As high as the screen; phones and large screens show 1.5 pixels for one of the stage. */
const hero = (sitting: () => Pick<Sitting, 'figure' | 'feet' | 'turn' | 'moon'>): Picture => ({
  ...sized(426, 720, (g: Ctx, w, h) => portrait(g, w, h, { ...sitting(), staff: staff(), scale: 3.4 })),
  density: 1.5,
});

/** Who may be chosen: they stand on both sides of the moon. */
export const pictures: Pictures = {
  'bigImage/CreateRole/fuwenshi1.webp': hero(() => ({ figure: mageMan(), feet: [220, 700], turn: 14 })),
  'bigImage/CreateRole/fuwenshi2.webp': hero(() => ({
    figure: mageWoman(),
    feet: [246, 700],
    turn: -18,
    moon: -1,
  })),
};
