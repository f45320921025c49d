/*
 * Draws two banners for the opening carnival, one for targets and one for charging on successive
 * days, and supplies the window's titles and its system icon. The icon repeats the drum of the
 * second banner and adds a caption.
 */
import { eventBanner, eventHead, sign } from '../banners/eventBanners';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/CarnivalTarget/targets.jpg': eventBanner(
    1051,
    140,
    '开服狂欢',
    '达成目标，步步有赏',
    sign('firework-rocket', 'silk', 'gold'),
    'rose',
    ['stars', 'palace'],
  ),
  'bigImage/CarnivalTarget/charge.jpg': eventHead(
    '连充豪礼',
    '持之以恒，大奖到手',
    sign('drum', 'cinnabar', 'gold'),
    'ember',
    'clouds',
  ),
};

export const titles = { CarnivalTarget: ['狂欢目标', '连充豪礼', '累计充值', '狂欢礼包'] };

export const systemIcons: SystemIcons = {
  carnival: { ...sign('drum', 'cinnabar', 'gold'), text: '开服狂欢' },
};
