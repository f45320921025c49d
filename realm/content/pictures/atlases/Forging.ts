import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const pictures: Pictures = {
  'title.png': caption('神话升星', 28),
  'bigImage/Forging/bg_success.png': banner(850, 320, {
    colours: 'ember',
    motif: ['rays', 'clouds'],
    edge: 'soft',
  }),
  'bigImage/Common/tzjh.png': caption('套装激活', 52),
  'bigImage/Forging/sxcg.png': caption('升星成功', 52),
  'bigImage/Forging/xyclcg.png': caption('幸运淬炼成功', 52),
};

export const itemIcons: ItemIcons = {
  soulStone: { shape: 'floating-crystal', of: ['amethyst'] },
  holyStarStone: { shape: 'star-prominences', of: ['ruby', 'gold'] },
};
