import { banner } from '../banners/banner';
import { lost, verdict } from '../parts/verdict';
import type { Pictures } from '../Picture';

/** The results of all dungeons. */
export const pictures: Pictures = {
  'bigImage/CopySettle/wonGround.png': banner(720, 480, {
    colours: { dark: '#140806', main: '#4a1810', light: '#b8642a' },
    motif: ['rays', 'clouds'],
  }),
  'bigImage/CopySettle/lostGround.png': banner(720, 480, {
    colours: { dark: '#08090c', main: '#1d222b', light: '#48525f' },
    motif: 'clouds',
  }),
  'bigImage/CopySettle/won.png': verdict('挑战成功'),
  'bigImage/CopySettle/lost.png': verdict('挑战失败', lost),
  'swept.png': verdict('扫荡完成'),
};
