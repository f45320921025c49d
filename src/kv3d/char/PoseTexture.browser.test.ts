/*
 * Checks that the poses of several clips can be read back from the texture at the texels that
 * `texelOf` names. Each round gives one more table its place, lets `handle` send it, and reads the
 * last frame of all clips so far through a framebuffer.
 */
import { expect, test } from 'vitest';
import { Context3D } from '../gl/Context3D';
import { boneTable } from './BoneTable';
import { POSE_WIDTH, PoseTexture } from './PoseTexture';

test('each pose lies where its clip was told, also after the texture has grown', () => {
  const gl = document.createElement('canvas').getContext('webgl2')!;
  gl.getExtension('EXT_color_buffer_float');
  const context = new Context3D({ gl, stageWidth: 1, stageHeight: 1 });
  const texture = new PoseTexture();
  const slots = 40;
  // Of one row, of several, and of more than it has at first.
  const clips = [5, 60, 300].map((frames, clip) => {
    // A frame takes 40 slots of two texels, so the clips fill 1, 10 and 47 rows; the last one
    // brings the height from 16 to 64.
    const table = boneTable(frames, slots);
    table.quat.forEach((_, i) => (table.quat[i] = clip + i / 1000));
    table.pos.forEach((_, i) => (table.pos[i] = -clip - i / 1000));
    return { frames, table };
  });
  const texel = (at: number) => {
    const values = new Float32Array(4);
    gl.readPixels(at % POSE_WIDTH, Math.floor(at / POSE_WIDTH), 1, 1, gl.RGBA, gl.FLOAT, values);
    return [...values];
  };
  clips.forEach(({ table }, shown) => {
    texture.texelOf(table, 0);
    const handle = texture.handle(context);
    gl.bindFramebuffer(gl.FRAMEBUFFER, gl.createFramebuffer());
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, handle, 0);
    for (const { frames, table: one } of clips.slice(0, shown + 1)) {
      const bone = (frames - 1) * slots + 7;
      // In the clip of 5 frames, slot 7 of the last lies 4 * 80 + 14 = 334 texels in.
      const at = texture.texelOf(one, frames - 1) + 2 * 7;
      expect([texel(at), texel(at + 1).slice(0, 3)]).toEqual([
        [...one.quat.subarray(bone * 4, bone * 4 + 4)],
        [...one.pos.subarray(bone * 3, bone * 3 + 3)],
      ]);
    }
  });
  expect(gl.getError()).toBe(gl.NO_ERROR);
});
