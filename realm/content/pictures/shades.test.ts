// How each built picture looks from afar: what all of them are painted with shows in no other test.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import type { AtlasFile } from '../../../src/kit/stage/AtlasFile';
import { contentFolder } from '../building/folders';

const NOTES = join(import.meta.dirname, 'shades.txt');
/** Least fields along each side of a picture, and pixels that one of them is read from. */
const [FIELDS, FINENESS] = [4, 8];
/** Longest side of a field: a head that is missing in a large picture shows. A mini map shows it as a hut. */
const [FIELD, MAP_FIELD] = [48, 20];
/** Another machine, or a busy one, smooths the edges of small letters a little otherwise. Of 255. */
const TOLERANCE = 6;
/** Of what moves, shares of its way. */
const MOMENTS = [0.2, 0.5, 0.8];
const MINI_MAP = 'map_mini/';
/** They show once more what the mini maps show, or what stands there in full size. */
const REPEATED = /map_image\/|\.half\./;

type Area = [x: number, y: number, width: number, height: number];

const inHex = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** The brightness of each field, row by row, and behind the last one the middle red, green and blue. */
function look(image: Image, area: Area, field = FIELD): string[] {
  const [columns, rows] = area.slice(2).map((side) => Math.max(FIELDS, Math.ceil(side / field)));
  const width = columns * FINENESS;
  const context = createCanvas(width, rows * FINENESS).getContext('2d');
  context.imageSmoothingQuality = 'high';
  // Black shows on it as well as white.
  context.fillStyle = '#808080';
  context.fillRect(0, 0, width, rows * FINENESS);
  context.drawImage(image, ...area, 0, 0, width, rows * FINENESS);
  const { data } = context.getImageData(0, 0, width, rows * FINENESS);
  const lights = Array.from({ length: columns * rows }, () => 0);
  const colour = [0, 0, 0];
  for (let at = 0; at < data.length; at += 4) {
    const [x, y] = [(at / 4) % width, Math.floor(at / 4 / width)];
    const field = Math.floor(y / FINENESS) * columns + Math.floor(x / FINENESS);
    for (let k = 0; k < 3; k++) {
      lights[field] += data[at + k] / 3 / FINENESS ** 2;
      colour[k] += data[at + k] / (data.length / 4);
    }
  }
  const line = (row: number) => lights.slice(row * columns, (row + 1) * columns);
  return [...Array.from({ length: rows }, (_, row) => line(row)), colour].map((values) =>
    values.map(inHex).join(''),
  );
}

/** By name and size, how it looks. */
type Seen = [what: string, look: string];

const atlasIn = (file: string): AtlasFile => JSON.parse(readFileSync(join(contentFolder, file), 'utf8'));
const pagesOf = (file: string) => atlasIn(file).pages.map((page) => join(dirname(file), page));

async function looksOfAtlas(file: string): Promise<Seen[]> {
  const { frames, scale = 1, interval } = atlasIn(file);
  const images = await Promise.all(pagesOf(file).map((page) => loadImage(join(contentFolder, page))));
  const all = Object.entries(frames);
  const shown = interval ? MOMENTS.map((part) => all[Math.floor(all.length * part)]) : all;
  return shown.map(([name, { page, x, y, w, h, states = 1, grid }]) => {
    const area: Area = [x * scale, y * scale, w * scale, h * states * scale];
    const stretches = grid ? `, stretches within ${grid}` : '';
    const moves = interval ? `, ${all.length} of ${interval} ms` : '';
    return [`${name} ${w}x${h}${stretches}${moves}`, look(images[page], area).join(' ')];
  });
}

async function looksOfFile(file: string): Promise<Seen[]> {
  const image = await loadImage(join(contentFolder, file));
  const { width, height } = image;
  const all: Area = [0, 0, width, height];
  if (!file.includes(MINI_MAP)) return [[`${file} ${width}x${height}`, look(image, all).join(' ')]];
  return look(image, all, MAP_FIELD).map((line, row) => [`${file} ${row}`, line]);
}

/** What a ground is covered with is too fine for a mini map. How much do pixels differ that lie so far apart, enlarged? */
const GRAINS = [
  [1, 8],
  [4, 4],
];
/** One of so many pieces is looked at. */
const FEW = 8;

async function grainOf(file: string): Promise<Seen[]> {
  const image = await loadImage(join(contentFolder, file));
  const context = createCanvas(image.width, image.height).getContext('2d');
  context.drawImage(image, 0, 0);
  const { data } = context.getImageData(0, 0, image.width, image.height);
  const grains = GRAINS.map(([apart, scale]) => {
    const sums = [0, 0, 0];
    for (let at = apart * 4; at < data.length; at++)
      if ((at & 3) < 3) sums[at & 3] += Math.abs(data[at] - data[at - apart * 4]);
    return sums.map((sum) => inHex(Math.min(255, ((sum * 4) / data.length) * scale))).join('');
  });
  return [[`${file} grain`, grains.join(' ')]];
}

/** All fields are as bright as before, or nearly. */
function isLike(before: string, now: string): boolean {
  const [old, fresh] = [before, now].map((line) => line.match(/[\da-f]{2}/g) ?? []);
  const isNear = (field: string, i: number) =>
    Math.abs(parseInt(field, 16) - parseInt(old[i], 16)) <= TOLERANCE;
  return before.length === now.length && fresh.every(isNear);
}

test('pictures look otherwise only on purpose', async () => {
  const all = readdirSync(contentFolder, { recursive: true, encoding: 'utf8' }).sort();
  const pages = new Set(all.filter((file) => file.endsWith('.atlas')).flatMap(pagesOf));
  const files = all.filter(
    (file) => /\.(png|jpg|webp|atlas)$/.test(file) && !REPEATED.test(file) && !pages.has(file),
  );
  const grounds = all.filter((file) => /map_image\/.*\.jpg$/.test(file)).filter((_, i) => i % FEW === 0);
  const noted = new Map(
    (existsSync(NOTES) ? readFileSync(NOTES, 'utf8') : '')
      .split('\n')
      .map((line) => line.split(': ') as [string, string]),
  );
  const looks = await Promise.all([
    ...files.map((file) => (file.endsWith('.atlas') ? looksOfAtlas : looksOfFile)(file)),
    ...grounds.map(grainOf),
  ]);
  // Some are in an atlas, too.
  const lines = Array.from(new Map(looks.flat()), ([name, now]) => {
    const before = noted.get(name);
    return `${name}: ${before && isLike(before, now) ? before : now}\n`;
  });
  await expect(lines.join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot('shades.txt');
});
