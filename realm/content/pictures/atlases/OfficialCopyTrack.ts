import { veil } from '../parts/cells';
import { sized } from '../parts/makers';
import { verdict } from '../parts/verdict';
import type { Pictures } from '../Picture';
import { colour } from '../theme';

/** The notices and results of trials. */
export const pictures: Pictures = {
  'bigImage/OfficialCopyTrack/veil.png': sized(520, 52, (g, w, h) => veil(g, w, h, colour.ink, 0.8)),
  'bigImage/OfficialCopyTrack/SCharactersSuccess.png': verdict('S级通关'),
  'bigImage/OfficialCopyTrack/ACharactersSuccess.png': verdict('A级通关'),
};
