/*
 * Draws one clipping node inside another on a real stage, then reads single pixels back from WebGL
 * to see which colour got through at points inside and outside both rectangles.
 */
import { expect, test } from 'vitest';
import { Node } from '../display/Node';
import { Shape } from '../display/Shape';
import { testStage } from '../testing/stage';

test('what clips inside something that clips shows only where both do, and what follows it where the outer one does', async () => {
  const stage = await testStage();
  const [outer, inner] = [
    [30, 20],
    [60, 60],
  ].map(([width, height]) => Object.assign(new Node().size(width, height), { clip: true }));
  inner.pos(10, 4).addChild(new Shape().rect(-50, -50, 200, 200, 0xff0000));
  outer.addChildren(inner, new Shape().rect(-50, 14, 200, 200, 0x00ff00));
  stage.addChild(outer.pos(40, 50));
  stage.draw();

  const { gl } = stage.renderer;
  const scale = gl.drawingBufferWidth / stage.width;
  const colour = (x: number, y: number) => {
    const pixel = new Uint8Array(4);
    const row = gl.drawingBufferHeight - Math.round((50 + y) * scale);
    gl.readPixels(Math.round((40 + x) * scale), row, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return pixel[0] ? 'r' : pixel[1] ? 'g' : '.';
  };
  // In the outer node's units, red may show at x 10 to 30 and y 4 to 20, green at x 0 to 30 and y
  // 14 to 20. So y = 10 gives red at x = 20 alone, and y = 17 gives green over it.
  expect([-5, 2, 10, 17, 25].map((y) => [-5, 5, 20, 35].map((x) => colour(x, y)).join(''))).toEqual([
    '....',
    '....',
    '..r.',
    '.gg.',
    '....',
  ]);
});
