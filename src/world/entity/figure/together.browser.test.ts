/*
 * Draws one crowd of figures and held blades twice, through a WebGL 2 context and then a WebGL 1
 * context, and compares the two pictures byte by byte. The crowd is built once and frozen, so that
 * nothing but the context differs. Draw calls are counted too: few for the first picture, more
 * than one per figure for the second. Both pictures use the same view, so the global context is
 * replaced only after the first is taken.
 */
import { expect, test, vi } from 'vitest';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { encodeMaterial } from '../../../kv3d/files/MaterialFile';
import { encodeObj } from '../../../kv3d/files/ObjFile';
import { Context3D, MEMBERS } from '../../../kv3d/gl/Context3D';
import { StageView } from '../../../kv3d/scene/StageView';
import { figureMaterial, makeRoleFile } from '../../../kv3d/testing/makeRole';
import { picture, serveFiles } from '../../../kv3d/testing/memoryFiles';
import { settle } from '../../../kv3d/testing/settle';
import { HeldMesh } from './HeldMesh';
import { StageSceneBaseChar } from './StageSceneBaseChar';

const [width, height] = [600, 400];

/**
 * Antialiasing is off, as blended edges could differ between two contexts. The spy countDraw tells
 * how many calls a picture took.
 */
function makeHost(kind: 'webgl' | 'webgl2') {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const gl = canvas.getContext(kind, {
    alpha: false,
    stencil: true,
    antialias: false,
  }) as WebGL2RenderingContext;
  return { gl, stageWidth: width, stageHeight: height, countDraw: vi.fn() };
}

type Host = ReturnType<typeof makeHost>;

/** The picture that a view gives, once everything has come. */
async function pictureOf(view: StageView, { gl, countDraw }: Host) {
  const pixels = new Uint8Array(width * height * 4);
  const draw = () => {
    gl.viewport(0, 0, width, height);
    gl.clearColor(0, 0, 1, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    // After the wait the spy therefore holds the calls of the last picture alone.
    countDraw.mockClear();
    view.renderSubmit();
    // Read in the same turn as the drawing: the browser may empty the buffer once it has shown it.
    gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  };
  // Nothing changes any more, and the blades have their blue.
  await vi.waitFor(async () => {
    draw();
    // A copy, since the next draw writes into the same array.
    const before = pixels.slice();
    await settle(20);
    draw();
    // An empty ground would hold still too, so some calls are required before a picture counts as
    // settled.
    expect(countDraw.mock.calls.length).toBeGreaterThan(5);
    expect(pixels.every((value, i) => value === before[i])).toBe(true);
  }, 60_000);
  expect(gl.getError()).toBe(gl.NO_ERROR);
  return pixels;
}

test('those who are drawn by one call look as if each were drawn alone', async () => {
  serveFiles({
    'red.txt': makeRoleFile({ url: 'red.txt', texture: 'red.png' }),
    'red.png': picture('#ff0000'),
    'green.txt': makeRoleFile({ url: 'green.txt', texture: 'green.png', height: 90, bones: 20 }),
    'green.png': picture('#00ff00'),
    'gold.png': picture('#ffff00'),
    'blade.obj': encodeObj({
      version: 20,
      name: '',
      vertices: new Float32Array([0, 0, 0, 0, 0, 9, 0, 60, 0, 1, -9, 0, 60, 1, 1]),
      indices: new Uint16Array([0, 1, 2]),
      collisions: [],
    }),
    'blade_byte.txt': encodeMaterial({
      ...figureMaterial,
      shaderStr:
        'precision mediump float; varying vec2 v0; void main() { gl_FragColor = vec4(v0, 1.0, 1.0); }',
      texList: figureMaterial.texList.map((item) => ({ ...item, isDynamic: false, url: 'gold.png' })),
    }),
  });
  const together = makeHost('webgl2');
  const view = new StageView(together);
  const blades: HeldMesh[] = [];
  // Two thirds of them are red, so even that role alone has more than MEMBERS figures.
  const COUNT = MEMBERS * 2 + 10;
  for (let i = 0; i < COUNT; i++) {
    const figure = new StageSceneBaseChar();
    figure.setRoleUrl(i % 3 ? 'red.txt' : 'green.txt');
    figure.play(i % 2 ? 'walk' : 'stand');
    // Each gets its own moment of the animation before it is paused; moving figures would not give
    // the same picture twice.
    figure.updateFrame(i * 90);
    figure.isPauseAnim = true;
    figure.standOn({ x: 30 + ((i * 37) % 540), y: 110 + ((i * 53) % 270) });
    figure.rotationY = i * 40;
    figure.scale = 0.7 + (i % 5) / 10;
    // Blades go to multiples of 4, so a faded figure that holds one is a multiple of 28, hence
    // even, and has 0.7.
    if (i % 7 === 0) figure.alpha = i % 2 ? 0.3 : 0.7;
    figure.enableAnimPlaranShadow = i % 2 === 0;
    view.tscene.addMovieDisplay(figure);
    if (i % 4) continue;
    const blade = new HeldMesh(figure);
    blade.setObjUrl('blade.obj');
    blade.setMaterialUrl('blade.txt');
    blade.setBind(figure, 'hand');
    blades.push(blade);
    view.tscene.addSpriteDisplay(blade);
  }
  // As soon as they have their material.
  await vi.waitFor(() => expect(blades.every(({ material }) => material?.ready)).toBe(true));
  for (const blade of blades) blade.fade();
  const picture2 = await pictureOf(view, together);
  // Two roles, blades, the faded ones, and their shadows: few calls for so many.
  expect(together.countDraw.mock.calls.length).toBeLessThan(COUNT / 3);
  // Gold over the blue ground: the blades fade with those who hold them.
  const isFadedGold = (i: number) =>
    [179, 179, 77].every((value, channel) => Math.abs(picture2[i * 4 + channel] - value) < 3);
  // With an alpha of 0.7, gold leaves 0.7 * 255 = 178.5 in red and green, and the ground 0.3 * 255
  // = 76.5 in blue.
  expect(Array.from({ length: width * height }, (_, i) => i).filter(isFadedGold).length).toBeGreaterThan(20);

  const alone = makeHost('webgl');
  Scene_data.context3D = new Context3D(alone);
  // What the first context has made is none of its own.
  Scene_data.context3D.generation = 2;
  const picture1 = await pictureOf(view, alone);
  expect(alone.countDraw.mock.calls.length).toBeGreaterThan(COUNT);
  let different = 0;
  // A difference of up to 2 in 255 is let pass as rounding.
  for (let i = 0; i < picture1.length; i++) if (Math.abs(picture1[i] - picture2[i]) > 2) different++;
  expect(different).toBe(0);
});
