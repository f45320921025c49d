// Shows every motif, palette and setting: npx tsx realm/content/pictures/banners/samples.ts /tmp/banners.png
import { writeFileSync } from 'node:fs';
import { createCanvas } from '@napi-rs/canvas';
import { systemIcons } from '../icons';
import { render } from '../pack';
import { colour } from '../theme';
import { banner, crest } from './banner';
import { motifs } from './motifs';
import { palettes } from './palettes';
import { settings } from './settings';

/**
 * The filter drops nothing here, it only narrows the type from string to the keys.
 */
const namesOf = <T extends object>(list: T) =>
  Object.keys(list).filter((name): name is keyof T & string => name in list);
/**
 * Starts again at the front when the index passes the end of the list.
 */
const inTurn = <T>(list: T[], i: number) => list[i % list.length];
const emblems = Object.values(systemIcons);
/**
 * Steps of 3 through ten palettes meet each one before any repeats; the settings simply follow one
 * another.
 */
const lookOf = (i: number) => ({
  emblem: inTurn(emblems, i * 3 + 3),
  colours: inTurn(namesOf(palettes), i * 3),
  setting: inTurn(namesOf(settings), i),
});

const sheet = createCanvas(1830, 1440);
const g = sheet.getContext('2d');
g.fillStyle = colour.lacquer;
g.fillRect(0, 0, sheet.width, sheet.height);
// Three columns; the thirteenth motif stands alone in the fifth row, which ends at 795, above the
// crests at 810.
namesOf(motifs).forEach((motif, i) => {
  const look = lookOf(i);
  const picture = banner(600, 150, {
    ...look,
    motif,
    title: motif,
    motto: `${look.colours} · ${look.setting}`,
  });
  g.drawImage(render(picture), 5 + (i % 3) * 610, 5 + Math.floor(i / 3) * 160);
});
// 14 is twice the number of settings, so crest i shows setting i, and each appears once.
namesOf(settings).forEach((_, i) => g.drawImage(render(crest(220, lookOf(i + 14))), 20 + i * 255, 810));
const upright = [
  banner(300, 390, { ...lookOf(1), motif: ['stars', 'clouds'], title: '羽化登仙', motto: '扶摇直上九万里' }),
  banner(300, 390, {
    ...lookOf(7),
    motif: ['rays', 'waves'],
    beside: [emblems[25], emblems[18]],
    title: '四海奇珍',
  }),
  banner(300, 390, { ...lookOf(6), motif: ['storm', 'war'], title: '攻城' }),
  banner(430, 390, { colours: 'jade', motif: ['peaks', 'bamboo'], edge: 'soft' }),
  banner(430, 390, { colours: 'ember', motif: ['rays', 'palace'] }),
];
// The reduction carries the left edge along: each picture moves it by its own width plus 12.
upright.reduce((x, picture) => (g.drawImage(render(picture), x, 1040), x + picture.w + 12), 5);
// The target path must be given as the first argument.
writeFileSync(process.argv[2], await sheet.encode('png'));
