import { sized } from '../parts/makers';
import { star } from '../parts/marks';
import type { Pictures } from '../Picture';

/** Of each kind, 01 is not yet reached and 02 is. Behind the second five, the first five go on shining. */
export const pictures: Pictures = {
  'Star01.png': sized(26, 26, (g, w, h) => star(g, w, h, false)),
  'Star02.png': sized(26, 26, (g, w, h) => star(g, w, h, true)),
  'Ruby01.png': sized(26, 26, (g, w, h) => star(g, w, h, true)),
  'Ruby02.png': sized(26, 26, (g, w, h) => star(g, w, h, true, 'ruby')),
};
