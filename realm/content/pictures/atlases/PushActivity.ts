/*
 * Paints the preview of coming systems: a head banner, an award picture and one caption per
 * system. The captions come from the comingSystems table, whose icon forms the file name, so two
 * entries sharing an icon would leave only the later caption.
 */
import { comingSystems } from '../../tables/comingSystems';
import { banner } from '../banners/banner';
import { eventBanner, sign } from '../banners/eventBanners';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/PushActivity/head.jpg': eventBanner(
    1051,
    130,
    '前路可期',
    '开启预告的功能，领取一份贺礼',
    sign('compass', 'bronze', 'gold'),
    'jade',
    ['peaks', 'clouds'],
  ),
  'bigImage/PushActivity/award.jpg': banner(590, 360, { colours: 'vermilion', motif: ['rays', 'clouds'] }),
  ...Object.fromEntries(
    comingSystems.map(({ icon, name }) => [`assets/ui/sysIconMobile/coming_${icon}.png`, caption(name, 28)]),
  ),
};

export const titles = { PushActivity: ['功能预告'] };
