/*
 * Exercises the picture cache: how uses are counted, how a texture is kept under its address and
 * how a lost picture comes back. Small red and blue squares take the place of picture files, and
 * the tests read use counts, cache flags or pixels along the diagonal. One cache instance serves
 * the whole run and keeps its entries between tests, so an address used twice would meet the
 * earlier entry.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../base/log';
import * as UIManager from '../base/UIManager';
import type { Picture } from '../gl/GpuTexture';
import { getImageDataTexture, updateTexture } from '../spare/res/ownTextures';
import { serveFiles } from '../testing/memoryFiles';
import { collect } from '../testing/settle';
import { LoadManager } from './LoadManager';
import { TextureManager, TextureRes } from './TextureManager';

const textures = TextureManager.getInstance();

function surface(colour: string, side: number) {
  const ctx = UIManager.getContext2D(side, side);
  ctx.fillStyle = colour;
  ctx.fillRect(0, 0, side, side);
  return ctx;
}

const painted = (colour: string, side: number) => surface(colour, side).getImageData(0, 0, side, side);

/** Along the picture's diagonal. */
function colours(picture: Picture | null) {
  // Steps one row and one column at a time and reads the red byte: with width 4, pixel 1 starts at
  // byte 1 * 5 * 4 = 20. Whatever has no red counts as blue.
  const { data, width } = picture as ImageData;
  return Array.from({ length: width }, (_, i) => (data[i * (width + 1) * 4] ? 'red' : 'blue'));
}

test('a picture that was handed over is there until somebody wants it', () => {
  const asked = serveFiles({});
  const picture = painted('#ff0000', 4);
  textures.addRes('a.png', picture);
  expect([textures.getImgResByurl('a.png'), textures.hasTexture('a.png')]).toEqual([picture, false]);
  textures.getTexture('a.png', (texture) => expect(texture!.texture.picture).toBe(picture));
  expect([textures.getImgResByurl('a.png'), textures.hasTexture('a.png'), asked]).toEqual([null, true, []]);
});

test('a picture out of a container outlasts collections until it was used; who waited for it says how it is wrapped', async () => {
  serveFiles({});
  const told = vi.spyOn(output, 'write').mockReturnValue();
  const style = { wrap: 1, mipmap: 1 };
  const heard = vi.fn();
  textures.getTexture('late.png', heard, 1, undefined, 0, 1);
  for (const name of ['late.png', 'kept.png']) textures.addRes(name, painted('#ff0000', 4));
  const second = await createImageBitmap(painted('#0000ff', 4));
  textures.addRes('kept.png', second);
  // The address was taken, so the newcomer was destroyed; a closed bitmap reports width 0.
  expect(second.width).toBe(0);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());
  const late = textures._dic.get('late.png')!;
  told.mockRestore();
  expect([heard.mock.lastCall![0], late.texture.style, late.useNum]).toEqual([late, style, 1]);

  collect();
  // The first real request drops the use that kept the picture and counts its own, which the
  // callback gives back. At zero it still stays until the next collection.
  textures.getTexture('kept.png', (texture) => texture!.clearUseNum());
  expect(textures.hasTexture('kept.png')).toBe(true);
  collect();
  expect([textures.hasTexture('kept.png'), textures.hasTexture('late.png')]).toEqual([false, true]);
});

test('a picture that is put in the place of another shows wherever that one did', () => {
  textures.addImgRes('b.png', painted('#ff0000', 4));
  const shown = textures._dic.get('b.png')!;
  // The count goes 0, 1, 0, 1: kept as unwanted, released by `ask`, then counted for the caller.
  expect(shown.useNum).toBe(1);
  textures.addImgRes('b.png', painted('#0000ff', 8));
  expect([textures._dic.get('b.png') === shown, shown.width]).toEqual([true, 8]);
  expect(new Set(colours(shown.texture.picture))).toEqual(new Set(['blue']));
});

test('a drawing goes over its part of a picture, also one on the shared surface', () => {
  const texture = getImageDataTexture(painted('#ff0000', 4));
  updateTexture(texture, 1, 1, surface('#0000ff', 2));
  // The 2 by 2 drawing at (1, 1) covers diagonal pixels 1 and 2 of four, so both ends stay red.
  expect(colours(texture.picture)).toEqual(['red', 'blue', 'blue', 'red']);
});

test('a picture that the graphics card has lost and the network withheld is asked for with the next figure, once', () => {
  const { texture } = textures['_dic']
    .set('lost.png', new TextureRes(painted('#ff0000', 4), undefined, 'lost.png'))
    .get('lost.png')!;
  texture.giveUp();
  const load = vi.spyOn(LoadManager.getInstance(), 'load').mockReturnValue();
  const ask = () => textures.getTexture('lost.png', () => {});
  ask();
  ask();
  // The second request falls within the pause that the first one started.
  expect(load).toHaveBeenCalledTimes(1);
  (load.mock.lastCall![2] as (picture: Picture) => void)(painted('#0000ff', 4));
  ask();
  expect([texture.isMissing, load.mock.calls.length]).toEqual([false, 1]);
  load.mockRestore();
});
