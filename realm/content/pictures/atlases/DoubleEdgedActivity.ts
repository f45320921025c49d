import { eventBanner, eventHead, sign } from '../banners/eventBanners';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const blades = sign('crossed-sabres', 'steel', 'frost');

export const pictures: Pictures = {
  'bigImage/DoubleEdgedActivity/login.jpg': eventHead('双刃出世', '七日相赠寒星铁', blades, 'night', 'storm'),
  'bigImage/DoubleEdgedActivity/compete.jpg': eventHead(
    '双刃竞技',
    '十年磨一剑，霜刃今可试',
    sign('sword-clash', 'steel', 'flame'),
    'ink',
    'war',
  ),
  'bigImage/DoubleEdgedActivity/charge.jpg': eventHead(
    '百炼连充',
    '三日之约，神铁相酬',
    sign('metal-bar', 'frost', 'steel'),
    'violet',
    'flames',
  ),
  'bigImage/DoubleEdgedActivity/shop.jpg': eventBanner(
    1051,
    194,
    '藏锋阁',
    '积分换神铁，每周一重置',
    sign('sword-altar', 'steel', 'gold'),
    'frost',
    'peaks',
  ),
  'bigImage/DoubleEdgedActivity/points.jpg': eventBanner(
    1051,
    284,
    '如何赚取积分',
    '每日登录二十分，十只怪物一分，一元宝一分',
    sign('scroll-unfurled', 'paper', 'silk'),
    'ink',
    'bamboo',
  ),
};

export const titles = { DoubleEdgedActivity: ['登录送礼', '积分商店', '双刃竞技', '幸运转盘', '连充豪礼'] };

export const systemIcons: SystemIcons = { bladeFestival: { ...blades, text: '双刃庆典' } };
