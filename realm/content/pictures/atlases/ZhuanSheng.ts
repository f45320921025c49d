/*
 * Supplies the pictures of rebirth: stages, titles, buttons, seals and digits. The titles join a
 * numbered rank with a name from the table, while the three steps bring their own crest and name.
 * The two groups count differently, the titles from 1 and the steps from 0.
 */
import { banner, crest } from '../banners/banner';
import { digits } from '../parts/digits';
import { moonGate } from '../parts/hall';
import { caption, plate, sized } from '../parts/makers';
import { seal } from '../parts/marks';
import type { Pictures } from '../Picture';
import { rebirthNames, rebirthTitle } from '../rebirthNames';

/**
 * The crests are built once, when the module loads. Without the const assertion the pairs would
 * widen to arrays of mixed type, and the name could not be passed to the caption as a string.
 */
const stages = [
  [
    '一重 · 炼体',
    crest(150, { emblem: { shape: 'muscle-up', of: ['amber'] }, colours: 'ember', setting: 'octagon' }),
  ],
  [
    '二重 · 炼气',
    crest(150, { emblem: { shape: 'yin-yang', of: ['jade'] }, colours: 'jade', setting: 'lotus' }),
  ],
  [
    '三重 · 炼神',
    crest(150, { emblem: { shape: 'meditation', of: ['gold'] }, colours: 'violet', setting: 'sun' }),
  ],
] as const;

/**
 * The first rebirth name becomes img_zsTitle1.png and asks for the rank of 1, so file and rank
 * agree. The first step gives stage0.png and stageName0.png from one pair, which keeps crest and
 * name together.
 */
export const pictures: Pictures = {
  'bigImage/ZhuanSheng/stage.png': banner(540, 580, {
    colours: 'vermilion',
    motif: ['rays', 'trigrams', 'flames'],
  }),
  'bigImage/ZhuanSheng/ascent.png': banner(300, 580, {
    colours: 'night',
    motif: ['stars', 'peaks', 'clouds'],
  }),
  ...Object.fromEntries(
    rebirthNames.map((name, i) => [
      `img_zsTitle${i + 1}.png`,
      caption(`${rebirthTitle(i + 1)}${name}`, 52, { glow: '#ff7a2c' }),
    ]),
  ),
  'num.png': digits('0123456789', { size: 44, material: 'bronze' }),

  ...Object.fromEntries(
    stages.flatMap(([name, emblem], i) => [
      [`stage${i}.png`, emblem],
      [`stageName${i}.png`, caption(name, 26)],
    ]),
  ),
  'img_title01.png': caption('三重已过 只待转生', 34, { glow: '#ff9a3c' }),
  'img_title02.png': caption('历劫修行 积攒修为', 34, { glow: '#b8302c' }),
  'points.png': sized(80, 80, (g, w, h) => moonGate(g, w / 2, h / 2, 34, '#8a1c14')),
  'btn_zhuizong.png': plate(144, 48, 'blue', '前 往'),
  'btn_tijiao.png': plate(144, 48, 'yellow', '供 奉'),
  'btn_complete.png': plate(144, 48, 'red', '完 成'),
  'done.png': sized(96, 62, (g, w, h) => seal(g, w, h, '已完成')),
  'claim.png': caption('可领取', 22, { material: 'jade', glow: '#2fd08a', w: 90 }),

  'resultTitle.png': caption('转生成功', 30),
  'glory.png': banner(472, 130, { colours: 'vermilion', motif: ['rays', 'clouds'], edge: 'soft' }),
};
