/*
 * Declares the title, head banner and tabs of the potion page, and an icon for each kind and
 * grade. One small function maps a kind and a grade to an emblem, so tabs and icons cannot drift
 * apart.
 */
import { potionKinds } from '../../tables/potionKinds';
import { banner } from '../banners/banner';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { type Emblem, emblem } from '../parts/emblems';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/** The colour of each kind, and the bottle of each grade. */
const brews: MaterialName[] = ['jade', 'ruby', 'sapphire', 'amethyst'];
/**
 * Both indexes count from 0: potion(2, 0) is a sapphire round-bottom flask.
 */
const bottles = ['round-bottom-flask', 'standing-potion', 'magic-potion'];
const potion = (kind: number, grade: number): Emblem => ({
  shape: bottles[grade],
  of: [brews[kind], 'gold'],
});

export const pictures: Pictures = {
  'title.png': caption('灵饮', 28),
  'head.png': banner(810, 110, {
    emblem: { shape: 'cauldron', of: ['bronze', 'jade'] },
    colours: 'jade',
    motif: 'bamboo',
    title: '灵药淬体',
    motto: '一经服用，永久生效',
  }),
  ...Object.fromEntries(
    potionKinds.map(({ tab }, i) => [
      `table0${i + 1}.png`,
      sized(170, 88, (g, _, h) => {
        // The tab shows the middle grade. The kinds are matched to the colours by position, so a
        // fifth kind needs a fifth brew.
        emblem(g, potion(i, 1), 46, h / 2, 60);
        engrave(g, { text: tab, x: 116, y: h / 2, size: 28 });
      }),
    ]),
  ),
};

/**
 * Four brews by three bottles make twelve icons. Names count from 1, so potion(2, 0) is filed as
 * potion3_1.
 */
export const itemIcons: ItemIcons = Object.fromEntries(
  brews.flatMap((_, kind) =>
    bottles.map((_, grade) => [`potion${kind + 1}_${grade + 1}`, potion(kind, grade)]),
  ),
);
