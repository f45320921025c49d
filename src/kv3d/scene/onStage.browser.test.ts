/*
 * Puts 3D views between 2D shapes on one stage and reads colours along the row y = 135. It shows
 * that the order of the nodes decides what covers what, and that a mask drawn after the views
 * still cuts its shape.
 */
import { expect, test, vi } from 'vitest';
import { GlView } from '../../kit/display/GlView';
import { Shape } from '../../kit/display/Shape';
import { testStage } from '../../kit/testing/stage';
import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import { makeRoleFile } from '../testing/makeRole';
import { picture, serveFiles } from '../testing/memoryFiles';
import { settle } from '../testing/settle';
import { StageView } from './StageView';

test('views stand among 2D nodes, and masks behind them still work', async () => {
  const stage = await testStage();
  const { gl } = stage.renderer;
  serveFiles({
    'green.txt': makeRoleFile({ url: 'green.txt', texture: 'green.png' }),
    'green.png': picture('#00ff00'),
  });
  const rect = (x: number, y: number, colour: number) => new Shape().rect(x, y, 40, 20, colour);
  /** A view with a figure whose chest is at y = 135. */
  const figure = (x: number) => {
    const view = new StageView({ gl, stageWidth: stage.width, stageHeight: stage.height });
    const character = new Display3dMovie();
    character.setRoleUrl('green.txt');
    character.x = x;
    character.z = -200 * Scene_data.SCALE_Z;
    character.enableAnimPlaranShadow = true;
    view.tscene.addMovieDisplay(character);
    return new GlView(() => view.renderSubmit());
  };
  // The rectangle spans x from 380 to 420 and the circle only 395 to 405, so 400 must be red and
  // 415 bare ground.
  const masked = rect(380, 125, 0xff0000);
  const hole = new Shape().circle(400, 135, 5);
  masked.mask = hole;
  // Later children lie on top: the figure at 100 covers the red behind it, while the blue covers
  // the figure at 200.
  stage.addChildren(
    rect(80, 125, 0xff0000),
    figure(100),
    figure(200),
    rect(180, 125, 0x0000ff),
    figure(300),
    masked,
    hole,
  );
  // The canvas may have more pixels than the stage has units, and `readPixels` counts in pixels.
  const scale = stage.canvas.width / stage.width;
  const colourAt = (x: number) => {
    const colour = new Uint8Array(4);
    gl.readPixels(x * scale, stage.canvas.height - 135 * scale, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
    return ['red', 'green', 'blue'].find((_, i) => colour[i]! > 150) ?? 'ground';
  };
  await vi.waitFor(async () => {
    await settle(5);
    stage.draw();
    expect([100, 200, 300, 400, 415].map(colourAt)).toEqual(['green', 'blue', 'green', 'red', 'ground']);
  });
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
