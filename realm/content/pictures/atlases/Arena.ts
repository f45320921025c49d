/*
 * Builds the arena's pictures: portraits of fighters, tier badges, digits and result seals. The
 * portraits go through one helper, which poses a figure and can darken it to a silhouette. The
 * tier pictures come from walking the tier table beside a local list of crests, so the two must
 * keep the same order.
 */
import type { Figure } from '../../models/core/Figure';
import { mageMan, mageWoman } from '../../models/figures/mages';
import { warriorMan, warriorWoman } from '../../models/figures/warriors';
import { sabre, staff } from '../../models/props/weapons';
import { figures } from '../../models/sculptors';
import { arenaTiers } from '../../tables/arenaTiers';
import { banner, crest, type CrestLook } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption, sized } from '../parts/makers';
import { seal } from '../parts/marks';
import { portrait, type Sitting } from '../parts/portrait';
import type { Pictures } from '../Picture';

const FOLDER = 'assets/ui/module/daily';

/**
 * Matched to `arenaTiers` by index. A fifth tier would find nothing here and hand `undefined` to
 * `crest`, so a new tier needs a new look.
 */
const badges: CrestLook[] = [
  { emblem: { shape: 'crossed-swords', of: ['oldGold', 'steel'] }, colours: 'moss', setting: 'lozenge' },
  { emblem: { shape: 'crossed-swords', of: ['silver', 'frost'] }, colours: 'frost', setting: 'octagon' },
  { emblem: { shape: 'dragon-shield', of: ['gold', 'flame'] }, colours: 'gold', setting: 'sun' },
  { emblem: { shape: 'crown', of: ['gold', 'cinnabar'] }, colours: 'vermilion', setting: 'wings' },
];

/**
 * The canvas is 420 high, so feet at a y of 650 lie 230 below its edge, and the picture cuts the
 * figure off above them.
 */
const man: Sitting['feet'] = [226, 650];
const woman: Sitting['feet'] = [226, 620];

interface Fighter {
  isFoe?: boolean;
  isUnknown?: boolean;
  dye?: string;
}

/** A mage from the knees up, who looks to the right, or as an opponent a warrior, who looks to the left. */
const fighter = (
  sitter: () => Figure,
  feet: Sitting['feet'],
  { isFoe = false, isUnknown = false, dye }: Fighter = {},
) =>
  sized(420, 420, (g, w, h) => {
    // One sign steers both the body and the moon: a turn of 20 with the moon at 1, or for a foe
    // -20 and -1.
    const side = isFoe ? -1 : 1;
    portrait(g, w, h, {
      figure: sitter(),
      ...(isFoe ? { blade: sabre() } : { staff: staff() }),
      scale: 3,
      feet,
      turn: 20 * side,
      moon: side,
      dye,
      texture: 1024,
    });
    if (!isUnknown) return;
    // `source-in` keeps the new fill only where the portrait has left paint, and replaces its
    // colours instead of tinting them. The outline survives and the empty background stays
    // transparent.
    g.globalCompositeOperation = 'source-in';
    g.fillStyle = 'rgba(14, 8, 12, 0.88)';
    g.fillRect(0, 0, w, h);
    // Back to the default mode, so that nothing drawn later on this context is masked as well.
    g.globalCompositeOperation = 'source-over';
  });

/** The tier's name; the client writes the stage behind it. */
const plate = (name: string) =>
  sized(124, 36, (g, w, h) => {
    g.beginPath();
    g.roundRect(2, 2, w - 4, h - 4, h / 2);
    g.fillStyle = '#21120c';
    g.strokeStyle = '#c9a35a';
    g.lineWidth = 2;
    g.fill();
    g.stroke();
    const words = caption(name, 22);
    // Centres the words on x 48 instead of the plate's middle at 62, which leaves the right end
    // free for the stage. Words 60 wide would start at 18.
    g.translate(48 - words.w / 2, (h - words.h) / 2);
    words.paint(g, words.w, words.h, 0);
  });

/**
 * File names count the tiers from 1 and the list from 0, so index 0 yields `Badge01.png`,
 * `badge01_num.png` and `badgeName01.png`. Mind the capital in the first.
 */
export const pictures: Pictures = {
  'bigImage/Arena/ground.png': banner(1051, 580, { colours: 'vermilion', motif: ['storm', 'war'] }),
  // In the robe that he has by the time the arena opens.
  'bigImage/Daily/Avatar01.png': fighter(mageMan, man, { dye: figures.fss_nan_1.dye }),
  'bigImage/Daily/Avatar02.png': fighter(mageWoman, woman, { dye: figures.fss_nv_1.dye }),
  'bigImage/Daily/BlackMask.png': fighter(warriorMan, man, { isFoe: true, isUnknown: true }),
  [`${FOLDER}/character01.png`]: fighter(warriorWoman, woman, { isFoe: true }),
  [`${FOLDER}/character02.png`]: fighter(warriorMan, man, { isFoe: true }),
  ...Object.fromEntries(
    arenaTiers.flatMap(({ name }, i) => [
      [`${FOLDER}/Badge0${i + 1}.png`, crest(150, badges[i])],
      [`${FOLDER}/badge0${i + 1}_num.png`, plate(name)],
      [`${FOLDER}/badgeName0${i + 1}.png`, caption(`${name}段位`, 32)],
    ]),
  ),
  'stages.png': digits('0123456789', { size: 24 }),
  'seconds.png': digits('0123456789', { size: 76 }),
  'StartFont.png': caption('秒后开战', 48),
  'resultFont01.png': sized(96, 60, (g, w, h) => seal(g, w, h, '胜利')),
  'resultFont02.png': sized(96, 60, (g, w, h) => seal(g, w, h, '失败', '#8c8478')),
  'quickTitle.png': caption('快速挑战', 23),
  'rewardTitle.png': caption('竞技奖励', 23),
  'rankTitle.png': caption('竞技排行', 23),
};

export const captions = { vs: '对决' };
