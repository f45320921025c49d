/*
 * Supplies a clouded vermilion banner and three captions for an event notice, keyed by picture
 * file name.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'di.png': banner(400, 148, { colours: 'vermilion', motif: 'clouds' }),
  'title.png': caption('活动推荐', 28),
  'hdkq.png': caption('活动开启', 42),
  'hdjl.png': caption('活动奖励', 22),
};
