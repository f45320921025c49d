/*
 * Draws one figure with its shadow through a WebGL 1 context, and waits until its chest turns red
 * without a GL error.
 */
import { expect, test, vi } from 'vitest';
import { Display3dMovie } from '../display/Display3dMovie';
import { makeRoleFile } from '../testing/makeRole';
import { picture, serveFiles } from '../testing/memoryFiles';
import { settle } from '../testing/settle';
import { StageView } from './StageView';

test('draws the same in a browser that has WebGL 1 only', async () => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 200, height: 200 });
  // A canvas keeps the kind of context it first gave, so the engine can't get WebGL 2 from this
  // one.
  const gl = canvas.getContext('webgl', { alpha: false, stencil: true })!;
  serveFiles({
    'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png' }),
    'red.png': picture('#ff0000'),
  });
  const view = new StageView({ gl, stageWidth: 200, stageHeight: 200 });
  const character = new Display3dMovie();
  character.setRoleUrl('red.txt');
  character.x = 100;
  // Puts the feet at y = 150; the factor makes up for the view's slant of 45 degrees.
  character.z = -150 * Math.SQRT2;
  character.enableAnimPlaranShadow = true;
  view.tscene.addMovieDisplay(character);
  await vi.waitFor(async () => {
    await settle(5);
    view.renderSubmit();
    const colour = new Uint8Array(4);
    // Row 115 from the bottom lies about 65 pixels above the feet.
    gl.readPixels(100, 200 - 85, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
    expect(colour[0]).toBeGreaterThan(150);
  });
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
