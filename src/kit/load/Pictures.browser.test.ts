/*
 * Draws loaded pictures with a real WebGL renderer and reads pixels back, to check the way from a
 * stubbed fetch through Loader and Pictures to the graphics card. The coloured bands of one small
 * page tell which part of it a texture shows, and white means that nothing was drawn. The renderer
 * and the pictures object are shared by the tests, while the loader, the list of requests and the
 * fetch stub are made anew before each. What one test leaves in the pictures can therefore still
 * be there in the next.
 */
import { Container, extensions, MeshPipe, NineSliceSpritePipe, Sprite, WebGLRenderer } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { grayTexture } from '../display/grayTexture';
import { Loader, type Picture } from './Loader';
import { pictures } from './Pictures';

extensions.add(MeshPipe, NineSliceSpritePipe);

let renderer: WebGLRenderer;
let loader: Loader;
let requests: string[];

/** A 4 x 8 page: half transparent red above (two states of a button), green below. */
async function page(): Promise<Blob> {
  const canvas = new OffscreenCanvas(4, 8);
  const context = canvas.getContext('2d')!;
  for (const [index, color] of [
    'rgba(255,0,0,0.5)',
    'rgb(0,0,255)',
    'rgb(0,255,0)',
    'rgb(0,255,0)',
  ].entries()) {
    context.fillStyle = color;
    context.fillRect(0, index * 2, 4, 2);
  }
  return canvas.convertToBlob();
}

/**
 * States lie below each other: the button's first state takes rows 0 and 1 of the page, its
 * second, blue, rows 2 and 3, and the plate begins at row 4.
 */
const atlas = {
  pages: ['Common.png'],
  frames: {
    'Common/btn.png': { page: 0, x: 0, y: 0, w: 4, h: 2, states: 2, grid: [1, 1, 1, 1] },
    'Common/plate.png': { page: 0, x: 0, y: 4, w: 4, h: 4 },
  },
};

beforeAll(async () => {
  renderer = new WebGLRenderer();
  await renderer.init({ width: 4, height: 4, backgroundColor: 'white', skipExtensionImports: true });
});
afterAll(() => {
  renderer.destroy();
  vi.unstubAllGlobals();
});

beforeEach(async () => {
  // Sets back what an earlier test has lowered; without a limit no sweep gives back an image.
  pictures.idleBytes = Infinity;
  const png = await page();
  requests = [];
  loader = new Loader();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.stubGlobal('fetch', async (address: string) => {
    requests.push(address);
    if (address.endsWith('Common.atlas')) return new Response(JSON.stringify(atlas));
    return address.endsWith('.png') ? new Response(png) : new Response('', { status: 404 });
  });
});

/** The colour that a texture leaves on white. */
function colorOf(texture: Picture['states'][0]): number[] {
  const stage = new Container();
  stage.addChild(new Sprite(texture)).setSize(4, 4);
  renderer.render(stage);
  const { gl } = renderer;
  const pixel = new Uint8Array(4);
  // Read in the same task as the drawing, since WebGL may clear its canvas once it has been
  // presented. Row 2 counts from below.
  gl.readPixels(2, 2, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return [...pixel.subarray(0, 3)];
}

const show = (skin: string) =>
  new Promise<Picture | undefined>((resolve) => {
    loader.loadPicture(skin, null, () => resolve(loader.picture(skin)));
  });

test('cuts an atlas into pictures of one texture, with their states and true colours', async () => {
  const [button, plate] = await Promise.all([show('Common/btn.png'), show('Common/plate.png')]);
  // Both pictures ask for the same atlas at once and share one job, hence one request for the
  // atlas and one for its page.
  expect(requests).toEqual(['res/atlas/Common.atlas', 'res/atlas/Common.png']);
  expect(button).toMatchObject({ width: 4, height: 2, grid: [1, 1, 1, 1] });
  // Half of red over white leaves 255, 127, 127. With the alpha multiplied in twice, red would
  // come out near 191.
  expect(button!.states.map(colorOf)).toEqual([
    [255, 127, 127],
    [0, 0, 255],
  ]);
  expect(colorOf(plate!.states[0])).toEqual([0, 255, 0]);
  expect(plate!.states[0].source).toBe(button!.states[0].source);
  expect(loader.picture('Common/btn.png')).toBe(button);
});

test('a large page reaches the graphics card whole, though in parts', async () => {
  // Ten bands from top to bottom, from 0, 255, 120 to 225, 30, 120: a part that is left out or
  // lands at the wrong height spoils one of them.
  const colors = Array.from({ length: 10 }, (_, i) => [i * 25, 255 - i * 25, 120]);
  const canvas = new OffscreenCanvas(1000, 700);
  const context = canvas.getContext('2d')!;
  const frames = colors.map((color, i) => {
    context.fillStyle = `rgb(${color})`;
    context.fillRect(0, i * 70, 1000, 70);
    return [`Large/${i}.png`, { page: 0, x: 500, y: i * 70, w: 400, h: 70 }] as const;
  });
  const file = JSON.stringify({ pages: ['Large.png'], frames: Object.fromEntries(frames) });
  const png = await canvas.convertToBlob();
  vi.stubGlobal('fetch', async (address: string) => new Response(address.endsWith('.atlas') ? file : png));
  const shown = await Promise.all(frames.map(([skin]) => show(skin)));
  expect(shown.map((one) => colorOf(one!.states[0]))).toEqual(colors);
});

test('pictures of a denser atlas have their usual size, also without colour', async () => {
  // In units of the stage: at scale 2, 2 x 1 covers 4 x 2 pixels of the page, so the second state
  // again begins at pixel row 2.
  const frame = { page: 0, x: 0, y: 0, w: 2, h: 1, states: 2 };
  const dense = JSON.stringify({ pages: ['Common.png'], scale: 2, frames: { 'Common/btn.png': frame } });
  const png = await page();
  vi.stubGlobal('fetch', async (address: string) => new Response(address.endsWith('.atlas') ? dense : png));
  const button = (await show('Common/btn.png'))!;
  expect(button).toMatchObject({ width: 2, height: 1 });
  expect(button.states.map(colorOf)).toEqual([
    [255, 127, 127],
    [0, 0, 255],
  ]);
  // The grey copy must keep the size in units, not pixels. Blue weighs 0.11, about 28 of 255, and
  // closeTo with -1 allows a difference below 5.
  const gray = grayTexture(button.states[1]);
  expect([gray.width, gray.height]).toEqual([2, 1]);
  // As light as blue is.
  expect(colorOf(gray)).toEqual(Array(3).fill(expect.closeTo(0.11 * 255, -1)));
});

test('shows files of picture folders, and asks only once for what is missing', async () => {
  expect(await show('bigImage/back.png')).toMatchObject({ width: 4, height: 8 });
  expect(await show('Missing/a.png')).toBeUndefined();
  expect(await show('Missing/b.png')).toBeUndefined();
  // The second missing picture leads to the atlas that has just failed, and within 30 s that is
  // not asked for again.
  expect(requests).toEqual(['bigImage/back.png', 'res/atlas/Missing.atlas']);
});

test('a picture that lost its graphics memory comes back when it is shown again', async () => {
  const plate = (await show('Common/plate.png'))!;
  const unload = vi.spyOn(plate.states[0].source, 'unload');
  loader.hold(plate);
  expect(loader.users('res/atlas/Common.atlas')).toBe(1);
  colorOf(plate.states[0]);
  loader.releaseUnused();
  expect(unload).not.toHaveBeenCalled();
  loader.release(plate);
  loader.releaseUnused();
  loader.releaseUnused();
  expect(unload).toHaveBeenCalledOnce();
  // Drawing alone uploads it again: its image was kept, as idleBytes is without limit here.
  expect(colorOf(plate.states[0])).toEqual([0, 255, 0]);
  loader.releaseTextures('res/atlas/Common.atlas');
  expect(unload).toHaveBeenCalledTimes(2);
  expect(colorOf(plate.states[0])).toEqual([0, 255, 0]);
});

test('the images of pictures long unused are given back, too, and loaded again on demand', async () => {
  pictures.idleBytes = 0;
  // Sweeps out what earlier tests left behind, or their images would count towards the limits
  // below.
  loader.releaseUnused();
  const plate = (await show('Common/plate.png'))!;
  // Its page has 4 x 8 pixels.
  pictures.idleBytes = 128;
  // At 4 bytes a pixel the page takes 128 bytes, just within the limit; at 127 its image has to
  // go.
  loader.releaseUnused();
  expect(loader.picture('Common/plate.png')).toBe(plate);
  pictures.idleBytes = 127;
  for (let i = 0; i < 2; i++) loader.releaseUnused();
  expect(loader.picture('Common/plate.png')).toBeUndefined();
  expect(loader.has('res/atlas/Common.atlas')).toBe(false);
  expect(colorOf(plate.states[0])).toEqual([255, 255, 255]);

  // The atlas is still known but not ready, so it is read again, and its page wakes the old
  // picture instead of making a new one. Controls that keep the object can go on using it.
  expect(await show('Common/plate.png')).toBe(plate);
  expect(loader.has('res/atlas/Common.atlas')).toBe(true);
  expect(colorOf(plate.states[0])).toEqual([0, 255, 0]);

  loader.releaseUnused();
  loader.hold(plate);
  await vi.waitFor(() => expect(loader.picture('Common/plate.png')).toBe(plate));
  expect(colorOf(plate.states[0])).toEqual([0, 255, 0]);
});

test('a discarded picture lasts until its last user lets go, then leaves nothing', async () => {
  const tile = (await loader.load('map/1_1.png', { type: 'image', cache: false }))!;
  expect(loader.loaded.size).toBe(0);
  loader.hold(tile);
  loader.discard(tile);
  // The whole page, 8 rows, is squeezed into 4. The pixel read is in the second row from above,
  // whose centre at 1.5 meets the page at 3, between two blue rows.
  expect(colorOf(tile.states[0])).toEqual([0, 0, 255]);
  loader.release(tile);
  expect(colorOf(tile.states[0])).toEqual([255, 255, 255]);
});

test('a cleared atlas is loaded anew', async () => {
  const before = await show('Common/plate.png');
  loader.clear('res/atlas/Common.atlas');
  expect(loader.loaded.size).toBe(0);
  expect(loader.picture('Common/plate.png')).toBeUndefined();
  const after = await show('Common/plate.png');
  expect(after).not.toBe(before);
  expect(colorOf(after!.states[0])).toEqual([0, 255, 0]);
});

test('pictures of an atlas that lies elsewhere are found there again', async () => {
  const [found, missing] = [vi.fn(), vi.fn()];
  loader.loadAtlas('assets/fx/Common.atlas', null, found);
  loader.loadAtlas('assets/fx/None.atlas', null, missing);
  await vi.waitFor(() => expect([found.mock.calls, missing.mock.calls]).toEqual([[[atlas]], [[undefined]]]));
  pictures.idleBytes = 0;
  loader.releaseUnused();
  requests.length = 0;
  // The name alone would lead to res/atlas/Common.atlas; loading the atlas has noted where its
  // skins really are.
  expect(await show('Common/plate.png')).toBeDefined();
  expect(requests).toEqual(['assets/fx/Common.atlas', 'assets/fx/Common.png']);
});

test('a screen that does not enlarge the stage gets half pages, and whole ones once it does', async () => {
  const frame = { page: 0, x: 0, y: 2, w: 2, h: 2 };
  const dense = { pages: ['Common.png'], scale: 2, hasHalves: true, frames: { 'Common/plate.png': frame } };
  const whole = await page();
  const half = new OffscreenCanvas(2, 4);
  half.getContext('2d')!.drawImage(await createImageBitmap(whole), 0, 0, 2, 4);
  const files: Record<string, BodyInit> = {
    'res/atlas/Common.atlas': JSON.stringify(dense),
    'res/atlas/Common.half.png': await half.convertToBlob(),
    'res/atlas/Common.png': whole,
  };
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    asked.push(address);
    return new Response(files[address]);
  });
  // Has to be set before the atlas loads: the density is infinite at first, which takes whole
  // pages.
  loader.density = 1;
  const plate = (await show('Common/plate.png'))!;
  const { source } = plate.states[0];
  loader.hold(plate);
  const gray = grayTexture(plate.states[0]);
  expect([source.pixelWidth, plate.width, colorOf(plate.states[0])]).toEqual([2, 2, [0, 255, 0]]);
  loader.density = 1.5;
  await vi.waitFor(() => expect(source.pixelWidth).toBe(4));
  // The grey copy was made from the half page. It follows the larger image, 4 pixels wide instead
  // of 2, without changing its size on the stage.
  expect([gray.width, gray.source.pixelWidth]).toEqual([2, 4]);
  expect(colorOf(gray)).toEqual(Array(3).fill(expect.closeTo(0.59 * 255, -1)));
  expect([loader.picture('Common/plate.png'), colorOf(plate.states[0])]).toEqual([plate, [0, 255, 0]]);
  expect(asked).toEqual(['res/atlas/Common.atlas', 'res/atlas/Common.half.png', 'res/atlas/Common.png']);
});

test('what an atlas keeps apart loads when it is first shown, without the rest of the atlas', async () => {
  const { 'Common/btn.png': button, 'Common/plate.png': plate } = atlas.frames;
  const files: Record<string, unknown> = {
    'res/atlas/Common.atlas': {
      pages: ['Common.png'],
      rest: 'Common.rest.atlas',
      frames: { 'Common/btn.png': button },
    },
    'res/atlas/Common.rest.atlas': { pages: ['Common.rest.png'], frames: { 'Common/plate.png': plate } },
  };
  const png = await page();
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    asked.push(address);
    return new Response(files[address] ? JSON.stringify(files[address]) : png);
  });
  await show('Common/btn.png');
  expect(asked).toEqual(['res/atlas/Common.atlas', 'res/atlas/Common.png']);
  pictures.idleBytes = 0;
  loader.releaseUnused();
  // The atlas is known and does not list the plate, so its own sleeping page is left alone and its
  // rest is loaded.
  expect(colorOf((await show('Common/plate.png'))!.states[0])).toEqual([0, 255, 0]);
  expect(asked.slice(2)).toEqual(['res/atlas/Common.rest.atlas', 'res/atlas/Common.rest.png']);
  expect(await show('Common/missing.png')).toBeUndefined();
});
