/*
 * Draws the pictures of a daily tasks page: grounds, captions, stamped seals, activity medals and
 * a strip for each activity. Two tables drive the generated entries. The order of medals sets the
 * numbers in the file names and the look of each seal, while activityLooks gives the colours and
 * motif of each strip, with activityImage turning its id into the path.
 */
import { activityImage, activityLooks, medals } from '../../tables/activityLooks';
import { banner, crest } from '../banners/banner';
import { caption, medal, sized } from '../parts/makers';
import { ribbon, seal } from '../parts/marks';
import type { Pictures } from '../Picture';

const MEDAL_FOLDER = 'assets/ui/module/daily/huoyuedu';

/** A medal: two share a stone, and the higher has the finer setting. */
const stones = [
  ['wood', 'ink'],
  ['bronze', 'moss'],
  ['silver', 'frost'],
  ['jade', 'jade'],
  ['gold', 'vermilion'],
] as const;

/**
 * Index 3 gives Math.floor(1.5) = 1, so bronze on moss, and being odd it takes the sun setting;
 * index 2 has the same stone in an octagon. Five pairs cover indexes 0 to 9. An eleventh medal
 * would find no pair, and the destructuring would throw.
 */
function medalSeal(index: number) {
  const [stone, colours] = stones[Math.floor(index / 2)];
  return crest(210, {
    emblem: { shape: 'medal', of: [stone, 'cinnabar'] },
    colours,
    setting: index % 2 ? 'sun' : 'octagon',
  });
}

/**
 * The L1000 before a medal's number is a fixed prefix, not padding: i = 0 gives L10001.png, and i
 * = 9 gives L100010.png.
 */
export const pictures: Pictures = {
  'bigImage/Daily/office.jpg': banner(340, 580, { colours: 'vermilion', motif: 'rays' }),
  'bigImage/Daily/recovery.jpg': banner(250, 580, {
    title: '失而复得',
    emblem: { shape: 'sands-of-time', of: ['gold', 'amber'] },
    setting: 'moon',
    colours: 'night',
    motif: ['stars', 'waves'],
  }),
  'bigImage/Daily/GrayMask.png': sized(341, 104, (g, w, h) => {
    g.fillStyle = 'rgba(14, 12, 12, 0.55)';
    g.roundRect(2, 2, w - 4, h - 4, 6);
    g.fill();
  }),
  'today.png': medal(100, 'circle', { scale: 0.01, states: 1 }),
  'grade.png': caption('等', 26),
  'finished.png': sized(92, 56, (g, w, h) => seal(g, w, h, '已完成', '#3fae6a')),
  'yzh.png': sized(110, 70, (g, w, h) => seal(g, w, h, '已找回')),
  'running.png': sized(104, 64, (g, w, h) => seal(g, w, h, '进行中', '#6fe09a')),
  'LabelIcon01.png': sized(56, 24, (g, w, h) => ribbon(g, w, h, '推荐')),
  'tipTitle.png': caption('任务详情', 28),
  'recoveryTitle.png': caption('资源找回', 28),
  ...Object.fromEntries(
    medals.flatMap((name, i) => [
      [`${MEDAL_FOLDER}/seal${i + 1}.png`, medalSeal(i)],
      [`${MEDAL_FOLDER}/L1000${i + 1}.png`, caption(name, 34)],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(activityLooks).map(([id, [, colours, motif]]) => [
      activityImage(id),
      banner(664, 120, { colours, motif }),
    ]),
  ),
};
