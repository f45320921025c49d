/*
 * Paints three treasure maps with the rods they hang from, and the title, banner and icons around
 * them. A table pairs each map's name with the material of its rod. Each entry yields two pictures
 * under the same number, so map and rod stay matched. The three sheets share one chart and differ
 * only in the name written above it.
 */
import { banner } from '../banners/banner';
import { type Ctx, withState } from '../paint/board';
import { write } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { rounded, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { paperPanel } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

const INK = '#5a3a1e';
const CINNABAR = '#b3281c';

/**
 * The order gives the numbers: 藏宝图 with wood becomes map01.png and rod01.png.
 */
const kinds: [name: string, rod: MaterialName][] = [
  ['藏宝图', 'wood'],
  ['高级藏宝图', 'jade'],
  ['至尊藏宝图', 'ruby'],
];

/** Hills and woods in ink, and a dotted way through them to a cross. */
function chart(g: Ctx, w: number) {
  // The faint alpha is meant for the landscape alone, so it is set inside a block of its own.
  withState(g, () => {
    g.fillStyle = INK;
    g.globalAlpha = 0.55;
    stamp(g, 'peaks', 84, 128, 84);
    stamp(g, 'peaks', 214, 108, 56, 0, true);
    stamp(g, 'pine-tree', 176, 186, 36);
    stamp(g, 'pine-tree', 206, 192, 28);
    stamp(g, 'pagoda', w - 52, 182, 52);
  });
  // No alpha is set here: the route counts on the block above having undone its 0.55.
  withState(g, () => {
    g.strokeStyle = CINNABAR;
    g.lineCap = 'round';
    g.lineWidth = 3;
    // Round caps add half the line's width at both ends, so a dash of 2 shows as 5 long with a gap
    // of 6.
    g.setLineDash([2, 9]);
    g.beginPath();
    g.moveTo(50, 196);
    // The two curves join at (200, 150) and end at (286, 130), just short of the cross at (298,
    // 114).
    g.bezierCurveTo(150, 210, 130, 130, 200, 150);
    g.quadraticCurveTo(260, 170, 286, 130);
    g.stroke();
    g.fillStyle = CINNABAR;
    stamp(g, 'cross-mark', 298, 114, 32);
  });
}

const scroll = (name: string) =>
  sized(380, 482, (g, w, h) => {
    paperPanel(g, w, h);
    // Set for the name; the chart chooses its own colours.
    g.fillStyle = INK;
    write(g, { text: name, x: w / 2, y: 52, size: 36, spacing: 4 });
    chart(g, w);
  });

const rod = (material: MaterialName) =>
  sized(440, 40, (g, w, h) => {
    // The bevel is half of the bar's own height, which makes a flat bar look round. With an inset
    // of 4 in a height of 40, the bar is 32 high and the bevel 16.
    const bar = (of: MaterialName, x: number, inset: number) =>
      raise(g, { material: of, bevel: h / 2 - inset, shadow: 2 }, (s) => {
        rounded(s, x, inset, w - 2 * x, h - 2 * inset, 8);
        s.fill();
      });
    // The gold core goes first, as the thicker bar must cover its middle. It starts at 3 and the
    // other at 24, so 21 of gold shows at both ends.
    bar('gold', 3, 9);
    bar(material, 24, 4);
  });

export const pictures: Pictures = {
  'title.png': caption('藏宝图', 28),
  'bigImage/TreasureMapEnter/head.png': banner(600, 140, {
    emblem: { shape: 'treasure-map', of: ['paper', 'silk'] },
    colours: 'moss',
    motif: ['peaks', 'clouds'],
    title: '寻龙点穴',
    motto: '一图在手，遍地黄金',
  }),
  ...Object.fromEntries(
    kinds.flatMap(([name, material], i) => [
      [`map0${i + 1}.png`, scroll(name)],
      [`rod0${i + 1}.png`, rod(material)],
    ]),
  ),
};

export const systemIcons: SystemIcons = {
  treasureHunt: { shape: 'treasure-map', of: ['paper', 'silk'], text: '藏宝图' },
};

export const itemIcons: ItemIcons = {
  treasureMap1: { shape: 'treasure-map', of: ['paper', 'leather'] },
  treasureMap2: { shape: 'treasure-map', of: ['jade', 'gold'] },
  treasureMap3: { shape: 'treasure-map', of: ['gold', 'ruby'] },
};
