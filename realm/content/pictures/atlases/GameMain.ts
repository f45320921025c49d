/*
 * Declares the pictures of the main screen: numerals, quality frames, red dots, guide marks,
 * captions and the speech bubble. Painters that already take a context, a width and a height are
 * passed straight to the sizing helper, so one red dot serves two sizes. Numbered families are
 * generated from lists, and a separate list names a part of the pictures by file name.
 */
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { qualityFrame, slot, veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { caption, medal, sized, tab } from '../parts/makers';
import { padlock, pennant, redDot, star } from '../parts/marks';
import { arrow } from '../parts/marks';
import { speechBubble } from '../parts/scene';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import { riseNames } from '../riseNames';
import type { Quality } from '../theme';

/**
 * The type limits the name to a known quality. The margins of 12 leave 38 of the 62 units between
 * them.
 */
const frame = (name: Quality) => sized(62, 62, (g, w, h) => qualityFrame(g, w, h, name), [12, 12, 12, 12]);

/**
 * The numeral sets order their characters differently: 0 is third in attributeNum.png but first in
 * shuzi.png, so a position counted for one does not fit the other. The generated names differ too:
 * art_ and copyReadyCount0 start at 1, GoldBodyBtn at 0.
 */
export const pictures: Pictures = {
  'attributeNum.png': digits('+-0123456789%.', { size: 26, material: 'jade', rim: '#03221a' }),
  'powerWord.png': caption('战力', 42, { glow: '#ff7a2c' }),
  'powerChangeNum.png': digits('0123456789+-', { size: 48, material: 'amber', rim: '#3a1202' }),
  'Cell_01.png': sized(62, 62, slot, [10, 10, 10, 10]),
  'color_white.png': frame('white'),
  'color_green.png': frame('green'),
  'color_blue.png': frame('blue'),
  'color_violet.png': frame('violet'),
  'color_orange.png': frame('orange'),
  'color_red.png': frame('red'),
  'color_pink.png': frame('pink'),
  'color_gold.png': frame('gold'),
  'RedPoint.png': sized(20, 20, redDot),
  'RedPoint02.png': sized(26, 26, redDot),
  'img_lock.png': sized(36, 40, padlock),
  'yindaojiantou.png': sized(68, 68, (g, w, h) => {
    // The glow is laid first, so that the arrow stands sharp on top of it.
    glow(g, w / 2, h / 2, w / 2, '#ff3d1a', 0.9);
    arrow(g, w, h, 'left');
  }),
  'yindaodi.png': sized(
    64,
    64,
    (g, w, h) => {
      // The fill starts at 2 and the gold line, 3 wide around 3, spans 1.5 to 4.5, so it covers
      // the edge of the fill.
      rounded(g, 2, 2, w - 4, h - 4, 8);
      g.fillStyle = '#fbeec6';
      g.fill();
      raise(g, { material: 'gold', bevel: 1.4, shadow: 1.5 }, (s) => {
        s.lineWidth = 3;
        rounded(s, 3, 3, w - 6, h - 6, 8);
        s.stroke();
      });
    },
    [14, 14, 14, 14],
  ),
  'star.png': sized(16, 16, (g, w, h) => star(g, w, h, true)),
  '3-48.png': sized(200, 30, (g, w, h) => veil(g, w, h)),
  'GetPropBg03.png': sized(320, 60, (g, w, h) => veil(g, w, h)),
  'gongxi.png': caption('恭喜', 34, { glow: '#ff9a3c' }),
  'gongxihuode.png': caption('恭喜获得', 34, { glow: '#ff9a3c' }),
  'belong.png': sized(24, 26, (g, w, h) => pennant(g, w, h, '归')),
  // What people on the map say.
  'enemy.png': sized(60, 50, speechBubble, [15, 13, 22, 28]),
  'copyReady.png': caption('准备战斗', 54, { glow: '#ff7a2c' }),
  ...Object.fromEntries(
    [1, 2, 3].map((n) => [`copyReadyCount0${n}.png`, caption(String(n), 96, { glow: '#ff7a2c' })]),
  ),
  ...Object.fromEntries(
    riseNames.map((text, i) => [`art_${i + 1}.png`, caption(text, 26, { material: 'jade' })]),
  ),
  ...Object.fromEntries(
    ['龙威', '凤鸣', '虎啸', '玄甲'].map((text, i) => [`GoldBodyBtn${i}.png`, tab(110, 42, text)]),
  ),
  'runeSlot.png': medal(62, 'rune-stone', { material: 'jade', states: 1 }),
  'shuzi.png': digits('0123456789+-', { size: 26 }),
};

/**
 * These are plain strings that nothing here ties to the keys above, so a renamed picture must be
 * renamed in this list by hand. Of the rise names it holds the first four, however many there are.
 */
export const early = [
  'Cell_01.png',
  'RedPoint.png',
  'art_1.png',
  'art_2.png',
  'art_3.png',
  'art_4.png',
  'attributeNum.png',
  'color_blue.png',
  'color_gold.png',
  'color_green.png',
  'color_orange.png',
  'color_pink.png',
  'color_red.png',
  'color_violet.png',
  'color_white.png',
  'enemy.png',
  'gongxihuode.png',
  'huodegenghaozhuangbei.png',
  'img_lock.png',
  'powerChangeNum.png',
  'powerWord.png',
  'yindaodi.png',
  'yindaojiantou.png',
];
