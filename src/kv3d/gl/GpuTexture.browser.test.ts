/*
 * Sends small pictures through GpuTexture into a real WebGL 2 context, then compares the pixels
 * and sampling state that arrive. Both tests use one helper, which uploads the picture, attaches
 * the texture to a framebuffer and reads it back. They share a single context, so bindings and
 * pixel-store flags carry over from one call to the next.
 */
import { expect, test } from 'vitest';
import { Context3D } from './Context3D';
import { GpuTexture } from './GpuTexture';

const gl = document.createElement('canvas').getContext('webgl2')!;
const context = new Context3D({ gl, stageWidth: 1, stageHeight: 1 });
const { CLAMP_TO_EDGE, REPEAT, LINEAR, LINEAR_MIPMAP_LINEAR } = gl;

/** Pixels that differ, half transparent ones among them. */
const picture = (width: number) =>
  new ImageData(
    Uint8ClampedArray.from({ length: width * 8 }, (_, i) => (i % 4 === 3 ? 255 - i * 8 : 200 - i * 5)),
    width,
    2,
  );

function send(texture: GpuTexture) {
  // As others may have left it.
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, true);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  const handle = texture.handle(context);
  gl.bindFramebuffer(gl.FRAMEBUFFER, gl.createFramebuffer());
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, handle, 0);
  const pixels = new Uint8Array(4 * 8);
  gl.readPixels(0, 0, 4, 2, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  // These queries ask whichever texture is bound, which is still the one that the upload in
  // `handle` bound.
  const state = [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T, gl.TEXTURE_MIN_FILTER].map(
    (name) => gl.getTexParameter(gl.TEXTURE_2D, name) as number,
  );
  return { pixels: [...pixels], state };
}

test('a picture reaches the graphics card as it is, and its edge is what was asked for', () => {
  const whole = picture(4);
  const stretching = new GpuTexture(whole, { wrap: 1, mipmap: 1 });
  expect(send(stretching)).toEqual({
    pixels: [...whole.data],
    state: [CLAMP_TO_EDGE, CLAMP_TO_EDGE, LINEAR_MIPMAP_LINEAR],
  });
  expect(send(new GpuTexture(whole)).state).toEqual([REPEAT, REPEAT, LINEAR]);
});

test('a picture whose size is no power of two is stretched to one, and repeats', () => {
  const { pixels, state } = send(new GpuTexture(picture(3), { wrap: 1, mipmap: 1 }));
  expect(state).toEqual([REPEAT, REPEAT, LINEAR]);
  // The lowest alpha of the 3 x 2 source is 255 - 23 * 8 = 71, so a value of 50 or less would mean
  // that stretching blended in transparency.
  expect(Math.min(...pixels.filter((_, i) => i % 4 === 3))).toBeGreaterThan(50);
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
