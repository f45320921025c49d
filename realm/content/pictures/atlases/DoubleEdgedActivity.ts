import { eventBanner, eventHead, type Look, sign } from '../banners/eventBanners';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const blades = sign('crossed-sabres', 'steel', 'frost');

/** A way to earn points, one third of the row. */
const way = (...look: Look) => eventBanner(345, 284, ...look);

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
  ...Object.fromEntries(
    [
      way('每日登录', '每日得二十分', sign('calendar', 'paper', 'cinnabar'), 'jade', ['clouds', 'bamboo']),
      way('斩妖除魔', '每十只怪物得一分', sign('crossed-swords', 'steel', 'gold'), 'vermilion', 'war'),
      way('消费元宝', '每一元宝得一分', sign('two-coins', 'gold'), 'gold', 'rays'),
    ].map((picture, i) => [`bigImage/DoubleEdgedActivity/points${i + 1}.jpg`, picture]),
  ),
};

export const titles = { DoubleEdgedActivity: ['登录送礼', '积分商店', '双刃竞技', '幸运转盘', '连充豪礼'] };

export const systemIcons: SystemIcons = { bladeFestival: { ...blades, text: '双刃庆典' } };
