/*
 * Declares three pictures keyed by file name: an ink veil, a wave warning and the flame digits for
 * a count of seconds.
 */
import { veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import { colour } from '../theme';

export const pictures: Pictures = {
  'veil.png': sized(520, 84, (g, w, h) => veil(g, w, h, colour.ink, 0.75)),
  'nextWave.png': caption('下一波妖物来袭', 36),
  'seconds.png': digits('0123456789', {
    size: 60,
    material: 'flame',
  }),
};
