/*
 * Draws one crowded scene twice, through shared calls and then one by one, and compares the pixels
 * and the numbers of calls. The files come from memory, and `drawAll` repeats its drawing until
 * roles, materials and programs are there. Between the two, the same context is told that it has
 * no WebGL 2, which sends `batch` down its other path.
 */
import { expect, test, vi } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { encodeMaterial } from '../files/MaterialFile';
import { encodeObj } from '../files/ObjFile';
import { MEMBERS } from '../gl/Context3D';
import { StageView } from '../scene/StageView';
import { MaterialShader } from '../shaders/MaterialShader';
import { AnimPlanarShadowShader } from '../shaders/planarShadow';
import { figureMaterial, makeRoleFile } from '../testing/makeRole';
import { picture, serveFiles } from '../testing/memoryFiles';
import { settle } from '../testing/settle';
import { Display3dMovie } from './Display3dMovie';
import { Display3DSprite } from './Display3DSprite';

const [width, height] = [600, 400];

const flagOf = (url: string) =>
  encodeMaterial({ ...figureMaterial, texList: [{ ...figureMaterial.texList[0]!, url, isDynamic: false }] });

test('those who are drawn by one call look as when each is drawn alone', async () => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
  serveFiles({
    'red.png': picture('#ff0000'),
    'green.png': picture('#00ff00'),
    'blue.png': picture('#0000ff'),
    'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png', height: 50 }),
    'green.txt': makeRoleFile({ url: 'green.txt', texture: 'green.png', height: 60 }),
    'blue_byte.txt': flagOf('blue.png'),
    'red_byte.txt': flagOf('red.png'),
    'flag.obj': encodeObj({
      version: 20,
      name: '',
      vertices: new Float32Array([0, 0, 0, 0, 0, 20, 0, 0, 1, 0, 0, 40, 0, 0, 1]),
      indices: new Uint16Array([0, 1, 2]),
      collisions: [],
    }),
  });
  const host = { gl, stageWidth: width, stageHeight: height, countDraw: vi.fn() };
  const view = new StageView(host);
  const place = (one: Display3DSprite, i: number) => {
    // Twelve a row: i = 13 stands at x = 79 and 103 down the stage, turned by 325 degrees, at a
    // scale of 1.25.
    one.x = 30 + (i % 12) * 49;
    one.z = -(70 + Math.floor(i / 12) * 33) * Scene_data.SCALE_Z;
    one.rotationY = i * 25;
    one.scale = 1 + (i % 3) / 4;
  };
  // More of a kind than one call can draw.
  for (let i = 0; i < 2 * MEMBERS + 10; i++) {
    const figure = new Display3dMovie();
    // Odd and even share the figures out evenly, so there are `MEMBERS` + 5 of each role, and a
    // full batch has to be drawn before the last five.
    figure.setRoleUrl(i % 2 ? 'red.txt' : 'green.txt');
    figure.play('walk');
    figure.updateFrame(i * 70);
    // The clip has to stand still, as the two pictures are taken at different times.
    figure.pauseAnim = true;
    figure.enableAnimPlaranShadow = i % 5 === 0;
    place(figure, i);
    view.tscene.addMovieDisplay(figure);
  }
  for (let i = 0; i < 12; i++) {
    const flag = new Display3DSprite();
    flag.setObjUrl('flag.obj');
    // Some have the same mesh and another look.
    flag.setMaterialUrl(i % 3 ? 'blue.txt' : 'red.txt');
    place(flag, i * 7 + 3);
    view.tscene.addSpriteDisplay(flag);
  }
  const draw = () => {
    gl.clearColor(1, 1, 1, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    host.countDraw.mockClear();
    view.renderSubmit();
    const pixels = new Uint8Array(width * height * 4);
    // Read in the same task as the drawing: without `preserveDrawingBuffer` the canvas may be
    // emptied once the browser has shown it.
    gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    return pixels;
  };
  const context = Scene_data.context3D;
  const { displayRoleList: figures, displaySpriteList: flags } = view.tscene;
  const shaders = () => [
    AnimPlanarShadowShader.getInst(),
    ...figures.flatMap(({ skinMesh }) => skinMesh!.meshAry.map(({ shader }) => shader)),
    ...flags.map(({ material }) => material!.shaderFor(MaterialShader)),
  ];
  const drawAll = async () => {
    await vi.waitFor(async () => {
      await settle(5);
      draw();
      const areHere = figures.every(({ skinMesh }) => skinMesh?.meshAry.every(({ ready }) => ready));
      expect(areHere && flags.every(({ objData, material }) => objData && material?.ready)).toBe(true);
      // While a look can't draw, the batch leaves its members out without an error, so a picture
      // taken too early would lack them.
      expect(shaders().every((shader) => shader!.program!.isReady(context))).toBe(true);
    });
    // The pixels must come first: `draw` sets the counter back, and the calls read after it are
    // those of this one drawing.
    return { pixels: draw(), calls: host.countDraw.mock.calls.length };
  };
  const together = await drawAll();
  // As in a browser that has WebGL 1 only, with everything made anew.
  Object.assign(context, { isWebGL2: false, generation: context.generation + 1 });
  const alone = await drawAll();
  const casters = figures.filter((one) => one.isShadowCaster());
  expect(alone.calls).toBe(figures.length + flags.length + casters.length);
  // Eight would do if equal looks come together: two for each role, one for each look of the flags
  // and one for the shadows of each role.
  expect(together.calls).toBeLessThan(10);
  const differing = alone.pixels.filter((value, i) => Math.abs(value - together.pixels[i]!) > 3);
  // The picture has 600 * 400 * 4 = 960000 values, so fewer than 960 may be off by more than 3.
  expect(differing.length / alone.pixels.length).toBeLessThan(0.001);
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
