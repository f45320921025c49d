/*
 * Checks how the JSON shapes in a mesh's file become `CollisionVo` records, and that data without
 * a file yields none.
 */
import { expect, test } from 'vitest';
import { ObjData, ObjMesh } from '../../res/ObjData';
import { collision } from './CollisionVo';

test('a mesh tells what stands for it, with turns and sizes to three decimals', () => {
  const shape = {
    x: 1.23456,
    y: 0,
    z: -1,
    scale_x: 1.23456,
    scale_y: 2,
    scale_z: 3,
    type: 4,
    data: { radius: 5 },
  };
  const turn = { rotationX: 0, rotationY: 90.00019, rotationZ: -0.5 };
  const collisions = [JSON.stringify({ ...shape, ...turn })];
  // Without its buffers, which need a context.
  const mesh: ObjMesh = Object.assign(Object.create(ObjMesh.prototype), { file: { collisions } });
  // Decimals are cut off, not rounded: 1.23456 becomes 1.234 as a scale, while x keeps all its
  // digits.
  expect(collision(mesh)).toEqual([
    {
      x: 1.23456,
      y: 0,
      z: -1,
      scaleX: 1.234,
      scaleY: 2,
      scaleZ: 3,
      ...turn,
      rotationY: 90,
      type: 4,
      data: { radius: 5 },
    },
  ]);
  expect(collision(new ObjData())).toEqual([]);
});
