/*
 * Checks in a browser what needs real pixels or a page: the pixel block, grey tones, loading a
 * picture, outlines, the address and the clipboard. Most drawing is compared through row, which
 * turns image data into one list of four bytes per pixel.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { Vector3D } from '../../math/Vector3D';
import { picture, serveFiles } from '../../testing/memoryFiles';
import { getImageData } from '../res/ownTextures';
import { BitMapData } from './BitMapData';
import * as UIManager from './UIManager';
import * as Util from './Util';

const row = ({ data }: ImageData) =>
  Array.from({ length: data.length / 4 }, (_, i) => Array.from(data.slice(4 * i, 4 * i + 4)));

test('a block of pixels is white until it is painted', () => {
  const block = new BitMapData(2, 1);
  // 0.5 rounds up to 1, so the second pixel is painted.
  block.setRgb(0.5, 0, new Vector3D(1, 0, 0));
  expect(row(block.imgData)).toEqual([
    [255, 255, 255, 255],
    [255, 0, 0, 255],
  ]);
  expect(block.getRgb(1, 0)).toEqual(new Vector3D(1, 0, 0));
});

test('pictures turn grey, and parts of drawings light grey', () => {
  const ctx = UIManager.getContext2D(3, 1);
  for (const [x, colour] of ['#fff', '#000', '#f00'].entries()) {
    ctx.fillStyle = colour;
    ctx.fillRect(x, 0, 1, 1);
  }
  const picture = new OffscreenCanvas(3, 1);
  picture.getContext('2d')!.drawImage(ctx.canvas, 0, 0);
  // Each share is cut to a whole number before adding: white gives 76 + 150 + 28 = 254, and red
  // 76.
  expect(row(UIManager.getGrayImageDatabyImg(picture)).map(([grey]) => grey)).toEqual([254, 0, 76]);
  UIManager.makeCtxToGray(ctx, { x: 0, y: 0, width: 2, height: 1 });
  const [white, black, red] = row(ctx.getImageData(0, 0, 3, 1));
  // White's 254 becomes 127.5 and is stored as 128; black's 0.5 is stored as 0, as halves go to
  // the even number. The red pixel lies outside the part and stays as it was.
  expect([white[0], black[0], red]).toEqual([128, 0, [255, 0, 0, 255]]);
});

test('the pixels of a file, and none of one that is missing', async () => {
  vi.spyOn(output, 'write').mockReturnValue();
  serveFiles({ 'red.png': picture('#f00', 2) });
  // Wraps the callback in a promise; a missing file calls back with null.
  const load = (url: string) => new Promise<ImageData | null>((resolve) => void getImageData(url, resolve));
  expect(await load('none.png')).toBeNull();
  expect(row((await load('red.png'))!).map(([red, , blue]) => [red > 150, blue])).toEqual(
    Array(4).fill([true, 0]),
  );
});

test('a line goes round what is drawn', () => {
  const ctx = UIManager.getContext2D(5, 5);
  ctx.fillStyle = '#000';
  ctx.fillRect(2, 2, 1, 1);
  Util.strokeFilter(ctx, 5, 5, 0xff_00_ff_00);
  const green = row(ctx.getImageData(0, 0, 5, 5)).flatMap(([, g], i) =>
    g ? `${i % 5},${Math.floor(i / 5)}` : [],
  );
  // Only the four direct neighbours are coloured, not the diagonal ones. The dot itself stays
  // black, so the filter on green leaves it out.
  expect(green).toEqual(['2,1', '1,2', '3,2', '2,3']);
});

test('the surface can be looked at, and the address and the clipboard are there', async () => {
  const root = document.body.appendChild(Object.assign(document.createElement('div'), { id: 'root' }));
  UIManager.showCanvas(7, 8);
  expect([root.childElementCount, (root.firstElementChild as HTMLElement).style.left]).toEqual([1, '7px']);
  root.remove();

  const address = location.href;
  history.replaceState(null, '', '?name=%E5%AD%97&empty=&sum=1=2');
  // A key without a value gives an empty text, a missing one undefined, and a later "=" stays in
  // the value.
  expect(['name', 'empty', 'sum', 'none'].map(Util.getUrlParam)).toEqual(['字', '', '1=2', undefined]);
  history.replaceState(null, '', address);

  // The field is removed by a timer after a second; fake timers let the test run that at once.
  vi.useFakeTimers();
  const selected: string[] = [];
  // A browser copies only what a player has asked for.
  vi.spyOn(document, 'execCommand').mockImplementation(() => {
    const { value, selectionStart, selectionEnd } = document.activeElement as HTMLTextAreaElement;
    // push returns the new length, so this is true, as for a copy that worked.
    return selected.push(value.slice(selectionStart, selectionEnd)) > 0;
  });
  Util.copy2clipboard('words');
  expect(document.querySelectorAll('textarea')).toHaveLength(1);
  vi.runAllTimers();
  expect([selected, document.querySelectorAll('textarea').length]).toEqual([['words'], 0]);
});
