/*
 * Draws the equipment collection page: tabs, rows, marks, the success banner and a stage picture
 * for each tier. The looks are held here by tier id, while a tier's name comes from gearTiers, and
 * the two meet when the stage pictures are built. Some stages also get a crest as their showpiece.
 * Several painters move the origin or layer one maker's work over another's, so the order of their
 * calls matters.
 */
import { gearTiers } from '../../tables/gearTiers';
import { banner, type BannerLook, crest, type CrestLook } from '../banners/banner';
import { engrave } from '../paint/lettering';
import { roundButton } from '../parts/buttons';
import { row, veil } from '../parts/cells';
import { rays } from '../parts/hall';
import { caption, sized, tab } from '../parts/makers';
import { seal, tick } from '../parts/marks';
import { glow } from '../parts/surfaces';
import { type Pictures, picture } from '../Picture';
import type { SystemIcons } from '../PictureList';
import { colour } from '../theme';

type StageLook = Pick<BannerLook, 'colours' | 'motif'>;

/** One for each tier of equipment, at the place that is the tier's id. */
const stageLooks: StageLook[] = [
  { colours: 'gold', motif: 'peaks' },
  { colours: 'moss', motif: 'bamboo' },
  { colours: 'ink', motif: ['stars', 'peaks'] },
  { colours: 'jade', motif: 'clouds' },
  { colours: 'night', motif: 'waves' },
  { colours: 'violet', motif: 'storm' },
  { colours: 'ember', motif: 'flames' },
  { colours: 'frost', motif: ['rays', 'clouds'] },
  { colours: 'rose', motif: 'stars' },
];

/**
 * Layers a stage from the back: the banner with its place set to the right, a dark glow on the
 * left, then two upright lines of lettering that the glow helps to stand out.
 */
const stagePicture = (name: string, look: StageLook) =>
  sized(520, 348, (g, w, h) => {
    // Calls the banner's own paint on this canvas, as its frame 0, rather than making a separate
    // picture. It must come first, or it would cover the lettering.
    banner(w, h, { ...look, place: 'right' }).paint(g, w, h, 0);
    glow(g, 105, 170, 170, colour.ink, 0.6);
    engrave(g, { text: name, x: 96, y: 126, size: 78, vertical: true, glow: colour.ink });
    engrave(g, { text: '套装', x: 158, y: 190, size: 26, vertical: true });
  });

/** The stages whose showpiece is a picture, by their tiers. */
const showpieces: Record<number, CrestLook> = {
  0: { emblem: { shape: 'leather-vest', of: ['leather', 'gold'] }, colours: 'gold', setting: 'moon' },
  2: { emblem: { shape: 'samurai-helmet', of: ['silver', 'gold'] }, colours: 'night', setting: 'octagon' },
  4: { emblem: { shape: 'gem-pendant', of: ['gold', 'sapphire'] }, colours: 'frost', setting: 'lotus' },
  8: { emblem: { shape: 'chest-armor', of: ['gold', 'ruby'] }, colours: 'violet', setting: 'wings' },
};

/**
 * Letters the number of pieces on a red round button; the button comes first so that the text lies
 * on top.
 */
const tier = (pieces: string) =>
  sized(80, 80, (g, w, h) => {
    roundButton(g, w, 0, { face: 'red' });
    engrave(g, { text: pieces, x: w / 2, y: h / 2, size: 25 });
  });

/**
 * The place in stageLooks is looked up as an id in gearTiers, not as a position there. The nine
 * looks need ids 0 to 8: if one is absent, find gives undefined and reading its name throws while
 * this module loads. Showpieces are keyed by the same ids but exist for 0, 2, 4 and 8 only, so the
 * numbers of their files have gaps.
 */
export const pictures: Pictures = {
  'title.png': caption('装备收集', 28),
  'btn01.png': tab(178, 52, '初出江湖'),
  'btn02.png': tab(178, 52, '名动一方'),
  'btn03.png': tab(178, 52, '超凡入圣'),
  'stage.png': sized(
    178,
    40,
    (g, w, h, state) => {
      // Moves in by 8 and 2, and the row is smaller by twice that, 162 by 36, which leaves an even
      // margin. The picture has two states: 0 is plain, the other is strong and vermilion.
      g.translate(8, 2);
      row(g, w - 16, h - 4, state ? { tint: colour.vermilion, strong: true } : {});
    },
    undefined,
    2,
  ),
  'completeIcon.png': sized(24, 24, (g, w, h) => tick(g, w, h)),
  'get.png': sized(70, 24, (g, w, h) => {
    // The veil is the ground for the lettering, so it has to be painted first.
    veil(g, w, h, '#14502e', 0.95);
    engrave(g, {
      text: '已获得',
      x: w / 2,
      y: h / 2,
      size: 18,
      material: 'bone',
    });
  }),
  'mark.png': sized(40, 40, (g, w) => roundButton(g, w, 0, { face: 'dark' })),
  'gotAll.png': sized(124, 80, (g, w, h) => seal(g, w, h, '已集齐')),
  'tier0.png': tier('四件'),
  'tier1.png': tier('八件'),
  'tier2.png': tier('十件'),
  'bigImage/equipmentcollection/successBg.png': picture(795, 300, (g, w, h) => {
    // The veil starts 36 down and runs to the bottom, 264 high. The origin then goes back, so the
    // rays and heading count from the picture's own top. The heading, centred at y = 46 with size
    // 64, thus rises above the veil's upper edge; without the second translate, both would sit 36
    // lower.
    g.translate(0, 36);
    veil(g, w, h - 36, colour.lacquerRed, 0.96);
    g.translate(0, -36);
    rays(g, w / 2, 160, 140, colour.goldLight);
    engrave(g, { text: '收集完成', x: w / 2, y: 46, size: 64, spacing: 6, glow: colour.vermilionLight });
  }),
  ...Object.fromEntries([
    ...stageLooks.map((look, id) => [
      `bigImage/equipmentcollection/stage${id}.png`,
      stagePicture(gearTiers.find((tier) => tier.id === id)!.name, look),
    ]),
    ...Object.entries(showpieces).map(([i, look]) => [
      `assets/ui/collection/stage${i}.png`,
      crest(280, look),
    ]),
  ]),
};

export const systemIcons: SystemIcons = {
  gearCollection: { shape: 'battle-gear', of: ['steel', 'gold'], text: '装备收集' },
};
