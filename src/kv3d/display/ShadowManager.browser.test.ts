/*
 * Draws on a 64 pixel canvas with real WebGL 2 and reads single pixels back to see where shadows
 * land. The engine and the shared texture must be set up first, since a batch without a texture
 * draws nothing. The test fills one batch and begins a second, then expects one draw call from
 * each.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import * as Engine from '../Engine';
import { GpuTexture } from '../gl/GpuTexture';
import { getCamView } from '../math/MathClass';
import { FBO } from '../spare/gl/FBO';
import { Display3dShadow } from './Display3dShadow';
import { ShadowManager } from './ShadowManager';

const [width, height] = [64, 64];
const canvas = Object.assign(document.createElement('canvas'), { width, height });
const gl = canvas.getContext('webgl2', { antialias: false })!;
const countDraw = vi.fn();

beforeAll(() => {
  Engine.init({ gl, stageWidth: width, stageHeight: height, countDraw });
  const black = new ImageData(1, 1);
  black.data[3] = 255;
  Display3dShadow.texture = new GpuTexture(black);
});
afterAll(() => expect(gl.getError()).toBe(gl.NO_ERROR));

test('draws round shadows into a picture, thirty at a time, each where it was put', async () => {
  const manager = ShadowManager.getInstance();
  const shadows = Array.from({ length: 31 }, () => manager.addShadow());
  // The middle of the stage lies at 0; the ground is seen from above.
  Scene_data.focus3D.rotationX = -45;
  Scene_data.focus3D.x = Scene_data.focus3D.z = 0;
  getCamView(Scene_data.cam3D, Scene_data.focus3D);
  // Those behind it move down one slot, shadows[2] from 2 to 1, and must still be drawn at their
  // own places.
  manager.removeShadow(shadows[0]!);
  shadows[2]!.visible = true;
  shadows[30]!.visible = true;
  shadows[30]!.x = 20;

  const picture = new FBO(width, height);
  const { context3D } = Scene_data;
  const dark = (x: number) => {
    const colour = new Uint8Array(4);
    gl.readPixels(x, height / 2, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
    return colour[0] === 0;
  };
  // The program may need a moment.
  await vi.waitFor(() => {
    // Each try counts afresh, so that the total checked at the end belongs to the last try alone.
    countDraw.mockClear();
    context3D.begin();
    picture.begin();
    manager.update();
    // Whatever stands on the ground is drawn next, and hides what is behind it.
    expect(gl.getParameter(gl.DEPTH_WRITEMASK)).toBe(true);
    // Read while the picture is still bound. A shadow at x 0 covers pixel 32, one at x 20 covers
    // pixel 52.
    const seen = [32, 42, 52, 62].map(dark);
    picture.end();
    context3D.end();
    expect(seen).toEqual([true, false, true, false]);
  });
  expect(countDraw).toHaveBeenCalledTimes(2);
  expect(gl.getParameter(gl.FRAMEBUFFER_BINDING)).toBe(null);
  picture.destory();
});
