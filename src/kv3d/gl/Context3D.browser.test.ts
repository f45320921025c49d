/*
 * Drives a Context3D on a real GL context of the browser and asks the GL itself what arrived, not
 * the context's own record of it. Both tests publish the context in Scene_data, encode a tiny
 * shader and wait for its program before they set anything, since samplers and uniforms belong to
 * the current program.
 */
import { expect, test, vi } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { Context3D } from './Context3D';
import { GpuTexture } from './GpuTexture';
import { Shader3D } from './Shader3D';

test("a picture's first use leaves the other samplers of the draw theirs, and one without a picture reads grey", async () => {
  const gl = document.createElement('canvas').getContext('webgl2')!;
  const context = new Context3D({ gl, stageWidth: 1, stageHeight: 1 });
  Scene_data.context3D = context;
  const shader = new Shader3D();
  shader.getVertexShaderString = () => 'void main() { gl_Position = vec4(0.0); }';
  shader.fragment = 'void main() { gl_FragColor = vec4(1.0); }';
  shader.encode();
  await vi.waitUntil(() => context.setProgram(shader.program));

  const textures = [new GpuTexture(new ImageData(1, 1)), new GpuTexture(new ImageData(1, 1))];
  // The last has no picture, and gets the grey one.
  [...textures, null].forEach((texture, unit) =>
    context.setRenderTexture(shader, `fs${unit}`, texture, unit),
  );

  // If the second picture's upload had gone to unit 0, that unit would now hold the wrong texture.
  // These calls switch units without the context's knowledge, so nothing more should be set
  // through it afterwards.
  textures.forEach((texture, unit) => {
    gl.activeTexture(gl.TEXTURE0 + unit);
    expect(gl.getParameter(gl.TEXTURE_BINDING_2D)).toBe(texture.handle(context));
  });

  gl.activeTexture(gl.TEXTURE0 + textures.length);
  const blank = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture;
  // WebGL can't read a texture directly, so it is attached to a framebuffer and read from there.
  gl.bindFramebuffer(gl.FRAMEBUFFER, gl.createFramebuffer());
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, blank, 0);
  const grey = new Uint8Array(4);
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, grey);
  expect([...grey]).toEqual([128, 128, 128, 255]);
});

// The two kinds take different paths in setBones: WebGL 2 passes offsets into the tables, WebGL 1
// cuts out subarrays.
test.each(['webgl', 'webgl2'] as const)('%s gets the bones of the frame that is shown', async (kind) => {
  const gl = document.createElement('canvas').getContext(kind) as WebGL2RenderingContext;
  const context = new Context3D({ gl, stageWidth: 1, stageHeight: 1 });
  Scene_data.context3D = context;
  const shader = new Shader3D();
  shader.getVertexShaderString = () =>
    'uniform vec4 boneQ[2]; uniform vec3 boneD[2]; void main() { gl_Position = boneQ[1] + vec4(boneD[1], 0.0); }';
  shader.fragment = 'void main() { gl_FragColor = vec4(1.0); }';
  shader.encode();
  await vi.waitUntil(() => context.setProgram(shader.program));
  const upTo = (count: number) => Float32Array.from({ length: count }, (_, i) => i);
  // The tables hold three frames of two bones, and each float equals its index. Frame 2 starts at
  // 2 * 2 * 4 = 16 and 2 * 2 * 3 = 12, so its second bone starts at 20 and 15.
  context.setBones(shader, { quat: upTo(24), pos: upTo(18), slots: 2 }, 2);
  const second = (name: string) => {
    const { handle } = shader.program!;
    return [...(gl.getUniform(handle!, gl.getUniformLocation(handle!, `${name}[1]`)!) as Float32Array)];
  };
  expect([second('boneQ'), second('boneD')]).toEqual([
    [20, 21, 22, 23],
    [15, 16, 17],
  ]);
  shader.destory();
});
