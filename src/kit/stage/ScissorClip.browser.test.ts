import { expect, test } from 'vitest';
import { Node } from '../display/Node';
import { Shape } from '../display/Shape';
import { testStage } from '../testing/stage';

test('what clips inside something that clips shows only where both do, and what follows it where the outer one does', async () => {
  const stage = await testStage();
  const [outer, inner] = [30, 60].map((width) => Object.assign(new Node().size(width, 20), { clip: true }));
  inner.pos(10, 0).addChild(new Shape().rect(0, 0, 100, 10));
  outer.addChildren(inner, new Shape().rect(0, 10, 100, 10));
  stage.addChild(outer);
  stage.draw();

  const { gl } = stage.renderer;
  const scale = gl.drawingBufferWidth / stage.width;
  const isPainted = (x: number, y: number) => {
    const pixel = new Uint8Array(4);
    const row = gl.drawingBufferHeight - Math.round(y * scale);
    gl.readPixels(Math.round(x * scale), row, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return pixel[0] > 0;
  };
  expect([5, 20, 40, 65].map((x) => isPainted(x, 5))).toEqual([false, true, false, false]);
  expect([5, 20, 40, 65].map((x) => isPainted(x, 15))).toEqual([true, true, false, false]);
});
