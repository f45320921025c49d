/*
 * Draws the pictures of a festival around a pair of blades: heads for login, contest and top-up, a
 * shop banner and three cards for ways to earn points. Each emblem is made by sign from a shape
 * and its materials, then handed to eventHead, eventBanner or way. Tab titles and a system icon
 * complete the set.
 */
import { banner, type BannerLook } from '../banners/banner';
import { eventBanner, eventHead, sign } from '../banners/eventBanners';
import type { Emblem } from '../parts/emblems';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * Used by the login head and, with a text added, by the system icon.
 */
const blades = sign('crossed-sabres', 'steel', 'frost');

/** A way to earn points; what it yields stands below. */
const way = (title: string, emblem: Emblem, colours: BannerLook['colours'], motif: BannerLook['motif']) =>
  banner(345, 236, { title, emblem, colours, motif });

/**
 * The points cards take their file numbers from their order in the array, so the daily login card
 * is points1.jpg; a new card belongs at the end if the others are to keep their paths.
 */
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
      way('每日登录', sign('calendar', 'paper', 'cinnabar'), 'jade', ['clouds', 'bamboo']),
      way('斩妖除魔', sign('crossed-swords', 'steel', 'gold'), 'vermilion', 'war'),
      way('消费元宝', sign('two-coins', 'gold'), 'gold', 'rays'),
    ].map((picture, i) => [`bigImage/DoubleEdgedActivity/points${i + 1}.jpg`, picture]),
  ),
};

export const titles = { DoubleEdgedActivity: ['登录送礼', '藏锋阁', '双刃竞技', '幸运转盘', '连充豪礼'] };

export const systemIcons: SystemIcons = { bladeFestival: { ...blades, text: '双刃庆典' } };
