// What stands above a monster's name; the column `title` of its template names the picture.
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'assets/ui/monster/title/boss.png': caption('首领', 24, { glow: '#ff5a2c' }),
};
