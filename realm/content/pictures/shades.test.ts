// How bright and how colourful the built pictures are, by folders: what all of them are painted with shows in no other test.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { contentFolder } from '../building/folders';

const NOTES = join(import.meta.dirname, 'shades.txt');
/** Of each folder; the others are painted in the same way. */
const MOST = 4;
/** Pictures are read so large. */
const SIZE = 24;
/** Another machine smooths edges a little otherwise. */
const TOLERANCE = 4;

/** From 0 to 255: the middle red, green, blue and opacity, and how far the brightness goes apart. */
async function shadesOf(files: readonly string[]): Promise<number[]> {
  const sums = [0, 0, 0, 0];
  const lights: number[] = [];
  const context = createCanvas(SIZE, SIZE).getContext('2d');
  for (const file of files) {
    context.clearRect(0, 0, SIZE, SIZE);
    context.drawImage(await loadImage(join(contentFolder, file)), 0, 0, SIZE, SIZE);
    const { data } = context.getImageData(0, 0, SIZE, SIZE);
    data.forEach((value, i) => (sums[i % 4] += value));
    for (let i = 0; i < data.length; i += 4)
      if (data[i + 3]) lights.push((data[i] + data[i + 1] + data[i + 2]) / 3);
  }
  const middle = lights.reduce((sum, light) => sum + light, 0) / lights.length;
  const apart = lights.reduce((sum, light) => sum + Math.abs(light - middle), 0) / lights.length;
  return [...sums.map((sum) => sum / (files.length * SIZE * SIZE)), apart || 0].map(Math.round);
}

test('pictures get lighter, darker or of another colour only on purpose', async () => {
  const folders = new Map<string, string[]>();
  for (const file of readdirSync(contentFolder, { recursive: true, encoding: 'utf8' }).sort())
    if (/\.(png|jpg)$/.test(file)) folders.set(dirname(file), [...(folders.get(dirname(file)) ?? []), file]);
  const noted = new Map(
    (existsSync(NOTES) ? readFileSync(NOTES, 'utf8') : '')
      .split('\n')
      .map((line) => line.split(': ') as [string, string]),
  );
  const lines: string[] = [];
  for (const [folder, files] of folders) {
    const shades = await shadesOf(files.slice(0, MOST));
    const before = noted.get(folder)?.split(' ').map(Number);
    const isSame = before && shades.every((shade, i) => Math.abs(shade - before[i]!) <= TOLERANCE);
    lines.push(`${folder}: ${(isSame ? before : shades).join(' ')}\n`);
  }
  await expect(lines.join(''), 'Is it meant? Then npm run quick -- pictures/shades -u').toMatchFileSnapshot(
    'shades.txt',
  );
});
