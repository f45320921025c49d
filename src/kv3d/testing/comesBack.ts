/*
 * Runs a whole scene through the loss of its WebGL context and checks the pixels at each stage.
 * Two figures with shadows, a wall and an effect are loaded from files in memory and drawn until
 * each has its colour on the canvas, and that frame is kept. Then the context goes and returns
 * while one picture is held back, so that the half-loaded state can be looked at too. Once the
 * picture is let through, the frame must equal the kept one byte for byte, even with foreign GL
 * state set just before it.
 */
import { expect, vi } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import { Display3DSprite } from '../display/Display3DSprite';
import { ParticleType } from '../files/EffectFile';
import { encodeMaterial, pictureMaterial } from '../files/MaterialFile';
import { encodeObj } from '../files/ObjFile';
import { encodeRole } from '../files/RoleFile';
import type { Host } from '../Host';
import { StageView } from '../scene/StageView';
import { loseContext } from './loseContext';
import { ball, common, curve, effectBytes, key } from './makeEffect';
import { makeRole } from './makeRole';
import { picture, serveFiles } from './memoryFiles';
import { settle } from './settle';

const SIZE = 200;

/** A picture whose light is a constant. */
const lit = {
  ...pictureMaterial(`precision mediump float; varying vec2 v0; uniform sampler2D fs0; uniform vec4 fc[1];
void main() { gl_FragColor = vec4(texture2D(fs0, v0).rgb * fc[0].x, 1.0); }`),
  fcNum: 1,
  useKill: true,
  killNum: 0.9,
};
const ramp = pictureMaterial(`precision mediump float; varying vec2 v1; uniform sampler2D fs0;
void main() { gl_FragColor = texture2D(fs0, v1); }`);
/**
 * Four channels of two equal samples each: red 0, the others 1. The colour is the same at any
 * time, so frames drawn at different moments can be compared.
 */
const cyan = curve([0, 1, 1, 1].map((value) => [value, value]));

function makeFigure(texture: string) {
  const role = makeRole({ url: '', texture });
  // Points the mesh away from the material packed in the role to the one served apart, whose light
  // comes from a constant. Should that constant not be sent again to a new context, it would read
  // 0 and the figure would turn black.
  role.skin.meshes[0]!.materialUrl = 'lit_byte.txt';
  return encodeRole(role);
}

/**
 * A function, so that each run has a record of its own: `comesBack` replaces the entry of
 * "red.png" in it.
 */
const files = (): Parameters<typeof serveFiles>[0] => ({
  'lit_byte.txt': encodeMaterial(lit),
  'wall_byte.txt': encodeMaterial({ ...lit, texList: pictureMaterial('', { url: 'blue.png' }).texList }),
  'ramp_byte.txt': encodeMaterial({ ...ramp, texList: [{ ...ramp.texList[0]!, isParticleColor: true }] }),
  'red.png': picture('#ff0000'),
  'green.png': picture('#00ff00'),
  'blue.png': picture('#0000ff'),
  'red.txt': makeFigure('red.png'),
  'green.txt': makeFigure('green.png'),
  'wall.obj': encodeObj({
    version: 20,
    name: '',
    vertices: new Float32Array([0, 0, 0, 0, 0, 50, 0, 0, 1, 0, 0, 80, 0, 0, 1]),
    indices: new Uint16Array([0, 1, 2]),
    collisions: [],
  }),
  'glow_byte.txt': effectBytes({
    type: ParticleType.BALL,
    head: ball({ isLoop: true }),
    common: common({
      keys: [key(0), key(1e6)],
      materialUrl: 'ramp.txt',
      materialParamData: {
        materialUrl: '',
        texAry: [{ paramName: 'main', url: '', curve: cyan }],
        conAry: [],
      },
    }),
  }),
});

/** Sets what others who draw on the same canvas may leave there. */
function disturb(gl: WebGLRenderingContext) {
  gl.useProgram(null);
  // The loop also leaves unit 15 active, so a texture bound without choosing its unit first would
  // land there.
  for (let unit = 0; unit < 16; unit++) {
    gl.activeTexture(gl.TEXTURE0 + unit);
    gl.bindTexture(gl.TEXTURE_2D, null);
  }
  gl.disable(gl.BLEND);
  gl.blendEquation(gl.FUNC_SUBTRACT);
  gl.blendFunc(gl.ZERO, gl.ZERO);
  gl.enable(gl.CULL_FACE);
  // With both faces culled no triangle is drawn at all until the renderer sets its own culling
  // again.
  gl.cullFace(gl.FRONT_AND_BACK);
  gl.frontFace(gl.CW);
  gl.disable(gl.DEPTH_TEST);
  gl.depthFunc(gl.GREATER);
  gl.depthMask(false);
  // These three change only uploads. They matter after the loss, when textures are sent anew;
  // `readPixels` goes by the pack settings, which stay as they are.
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, true);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  gl.pixelStorei(gl.UNPACK_ALIGNMENT, 8);
}

/**
 * Draws some of everything, and takes the context away: then the same picture must come again, also when others draw on
 * the canvas, and in between nothing wrong.
 */
export async function comesBack(version: 'webgl' | 'webgl2', own: Partial<Host> = {}) {
  const canvas = Object.assign(document.createElement('canvas'), { width: SIZE, height: SIZE });
  const gl = canvas.getContext(version, { alpha: false, stencil: true }) as WebGLRenderingContext;
  const served = files();
  serveFiles(served);
  const view = new StageView({ gl, stageWidth: SIZE, stageHeight: SIZE, ...own });

  // Takes a place in canvas pixels: the height goes to z, negated and stretched by SCALE_Z.
  const place = <T extends { x: number; z: number }>(one: T, x: number, y: number) =>
    Object.assign(one, { x, z: -y * Scene_data.SCALE_Z });
  // The figures are paused because a later frame must match this one exactly.
  ['red.txt', 'green.txt'].forEach((url, i) => {
    const figure = place(new Display3dMovie(), 50 + i * 10, 170 + i * 10);
    figure.setRoleUrl(url);
    figure.enableAnimPlaranShadow = true;
    figure.pauseAnim = true;
    view.tscene.addMovieDisplay(figure);
  });
  const wall = place(new Display3DSprite(), 130, 180);
  wall.setObjUrl('wall.obj');
  wall.setMaterialUrl('wall.txt');
  view.tscene.addSpriteDisplay(wall);
  const glow = place(view.tscene.particleManager.getParticleByte('glow_byte.txt', false), 150, 50);
  view.tscene.particleManager.addParticle(glow);

  const draw = () => {
    gl.clearColor(1, 1, 1, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    view.renderSubmit();
    const pixels = new Uint8Array(SIZE * SIZE * 4);
    // Read in the same task as the drawing: without `preserveDrawingBuffer` the canvas may be
    // emptied once the page has shown it.
    gl.readPixels(0, 0, SIZE, SIZE, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    return pixels;
  };
  /** How many pixels each thing has. */
  const count = (pixels: Uint8Array) => {
    const found = { red: 0, green: 0, blue: 0, cyan: 0, shadow: 0, ground: 0 };
    for (let i = 0; i < pixels.length; i += 4) {
      // A channel counts as on above 150. So (0, 255, 255) is cyan, the white background is
      // ground, and a grey of 100 in all three is shadow.
      const [r, g, b] = [pixels[i]! > 150, pixels[i + 1]! > 150, pixels[i + 2]! > 150];
      if (r) found[g ? 'ground' : 'red']++;
      else if (g) found[b ? 'cyan' : 'green']++;
      else found[b ? 'blue' : 'shadow']++;
    }
    return found;
  };
  // The smallest of the six counts decides, so one thing missing is enough to throw, and `waitFor`
  // tries again.
  const isWhole = () => expect(Math.min(...Object.values(count(draw())))).toBeGreaterThan(100);
  await vi.waitFor(async () => (await settle(5), isWhole()));
  const before = draw();
  // The spies pass their calls on to the context, so the frame is still really drawn.
  const calls = (['uniform1i', 'getUniformLocation', 'texImage2D'] as const).map((name) =>
    vi.spyOn(gl, name),
  );
  draw();
  // What is there already isn't sent again.
  expect(calls.map(({ mock }) => mock.calls.length)).toEqual([0, 0, 0]);
  for (const one of calls) one.mockRestore();

  let bring!: () => void;
  const red = served['red.png'] as () => Promise<unknown>;
  // Must be in place before the loss. The answer waits until `bring` is called, and `bring` is set
  // only when the picture is asked for again.
  served['red.png'] = () => new Promise<void>((done) => (bring = done)).then(red);
  // Drawing goes on while the context is away, and must not throw then.
  await loseContext(gl, draw);
  disturb(gl);
  await vi.waitFor(async () => {
    await settle(5);
    const { green, blue, cyan } = count(draw());
    // That `bring` is a function proves that the red picture was requested a second time.
    expect([typeof bring, Math.min(green, blue, cyan) > 100]).toEqual(['function', true]);
  });
  // Who still waits for his picture is away, not grey.
  const { red: seen, shadow } = count(draw());
  // A figure drawn without its picture, in black or dark grey, would count as shadow and push that
  // number above the one from before.
  expect([seen, shadow <= count(before).shadow]).toEqual([0, true]);
  bring();
  await vi.waitFor(async () => (await settle(5), isWhole()));
  disturb(gl);
  expect(draw().filter((value, i) => value !== before[i])).toHaveLength(0);
  // `loseContext` has already taken the error of the loss itself, so anything found here comes
  // from the drawing.
  expect(gl.getError()).toBe(gl.NO_ERROR);
}
