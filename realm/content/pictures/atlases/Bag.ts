/*
 * Draws the captions of bag and storehouse, a row ground and five labelled locks, and describes
 * the icons of some pills. The locks are generated from their numbers, so all five share one
 * layout.
 */
import { engrave } from '../paint/lettering';
import { row } from '../parts/cells';
import { caption, sized } from '../parts/makers';
import { padlock } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

export const titles = { Bag: ['背包'] };

export const pictures: Pictures = {
  'beibao.png': caption('背包', 28, { spacing: 8 }),
  'cangku.png': caption('仓库', 28, { spacing: 8 }),
  'kuochongbeibao.png': caption('扩充背包', 28),
  'tabFont01.png': caption('全部', 22, { vertical: true }),
  'tabFont02.png': caption('装备', 22, { vertical: true }),
  'tabFont04.png': caption('道具', 22, { vertical: true }),
  'shenzhuang.png': caption('神装', 20),
  'zhanzhuang.png': caption('战装', 20),
  'jueweidi.png': sized(354, 57, (g, w, h) => row(g, w, h)),
  // The first locked cells say which purchase opens them.
  ...Object.fromEntries(
    [1, 2, 3, 4, 5].map((n) => [
      `ExpandFont0${n}.png`,
      sized(58, 56, (g) => {
        // The lock is 34 wide on a cell of 58, so a shift of 12 centres it. The shift is undone
        // before the label, which has its own centre at x 29.
        g.save();
        g.translate(12, 0);
        padlock(g, 34, 34);
        g.restore();
        // `n` starts at 1 and the string at 0, so 3 picks the numeral at index 2 and gives 第三格.
        engrave(g, {
          text: `第${'一二三四五'[n - 1]}格`,
          x: 29,
          y: 46,
          size: 18,
        });
      }),
    ]),
  ),
};

export const itemIcons: ItemIcons = {
  pillFragment: { shape: 'broken-pottery', of: ['jade'] },
  levelPill1: { shape: 'concentration-orb', of: ['jade'] },
  levelPill2: { shape: 'concentration-orb', of: ['gold'] },
  levelPill3: { shape: 'concentration-orb', of: ['amethyst'] },
};
