/*
 * Checks that encodeHalf keeps a thin line's colour: rounding to multiples of 3 turns 232, 181 and
 * 74 into 231, 180 and 75, well within the tolerance.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import { encodeHalf } from './encode';

it('a line of one pixel keeps its gold on screens that show pages in half size', async () => {
  const [width, height, line] = [40, 20, 9];
  const canvas = createCanvas(width, height);
  const g = canvas.getContext('2d');
  g.fillStyle = '#1f5c4a';
  g.fillRect(0, 0, width, height);
  g.fillStyle = '#e8b54a';
  g.fillRect(0, line, width, 1);
  // Drawn over the original, so the pixel read below comes from the decoded file.
  g.drawImage(await loadImage(Buffer.from(await encodeHalf(canvas))), 0, 0);
  const [red, green, blue] = g.getImageData(width / 2, line, 1, 1).data;
  for (const [is, was] of [
    [red, 0xe8],
    [green, 0xb5],
    [blue, 0x4a],
  ])
    expect(Math.abs(is - was)).toBeLessThan(4);
});
