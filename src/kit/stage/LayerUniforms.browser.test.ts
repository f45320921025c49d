/*
 * Draws a layer within a layer and reads pixels back to check that place and alpha add up on the
 * way in, and are the outer layer's again once the inner one is done.
 */
import { expect, test } from 'vitest';
import { Node } from '../display/Node';
import { Shape } from '../display/Shape';
import { testStage } from '../testing/stage';

test('a layer in a layer has its place and colour from both, and what follows it only from the outer one', async () => {
  const stage = await testStage();
  const square = (x: number) => new Shape().rect(0, 0, 10, 10).pos(x, 0);
  const [outer, inner] = [new Node(), new Node()].map((node) => Object.assign(node, { isLayer: true }));
  outer.pos(20, 0).alpha = 0.5;
  inner.pos(20, 0).alpha = 0.5;
  inner.addChild(square(0));
  outer.addChildren(square(0), inner, square(40));
  stage.addChild(outer);

  const { gl } = stage.renderer;
  const red = (x: number) => {
    const pixel = new Uint8Array(4);
    // Rows count from the bottom, so this one is near the top, where the squares lie. It is read
    // in the same task as the drawing, before the browser may clear the buffer.
    gl.readPixels(x, gl.drawingBufferHeight - 5, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return pixel[0] / 255;
  };
  // `LayerUniforms` keeps its objects between frames; the second must not show leftovers of the
  // first.
  for (let frame = 0; frame < 2; frame++) {
    stage.draw();
    const scale = gl.drawingBufferWidth / stage.width;
    // Outside, 0.5 from the outer layer, 0.5 × 0.5 in the inner one, then 0.5 again.
    expect([5, 25, 45, 65].map((x) => red(Math.round(x * scale)))).toEqual([
      0,
      expect.closeTo(0.5, 1),
      expect.closeTo(0.25, 1),
      expect.closeTo(0.5, 1),
    ]);
  }
  expect([outer, inner].map(({ view }) => view.isRenderGroup)).toEqual([true, true]);

  outer.removeSelf();
  stage.draw();
  expect([25, 45, 65].map(red)).toEqual([0, 0, 0]);
});
