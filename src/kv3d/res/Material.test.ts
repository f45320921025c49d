/*
 * Checks the array of constants that a material shares among its displays: what fills it, when its
 * version rises, and how one display's values are put in for a draw and taken out again. The tests
 * read `fcData` directly, where slot n begins at float 4n.
 */
import { expect, test } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import type { MaterialFile } from '../files/MaterialFile';
import { figureMaterial } from '../testing/makeRole';
import { Material } from './Material';
import { MaterialBaseParam } from './MaterialBaseParam';

const unused = {
  paramName1: '',
  param1Type: 0,
  param1Index: 0,
  paramName2: '',
  param2Type: 0,
  param2Index: 0,
};
const constant = {
  id: 1,
  value: { x: 1, y: 2, z: 3, w: 4 },
  paramName0: 'tint',
  param0Type: 3,
  param0Index: 1,
  ...unused,
  paramName3: '',
  param3Type: 0,
  param3Index: 0,
};
/**
 * Three slots make 12 floats: the constant with id 1 fills floats 4 to 7, and the fog's colour
 * goes to slot 2, floats 8 to 10.
 */
const file: MaterialFile = { ...figureMaterial, fcNum: 3, fcIDAry: [0, 2], constList: [constant] };

test('keeps its constants up to date, and knows when they change', () => {
  const material = new Material('', { ...file, useKill: true, killNum: 0.5, hasTime: true, fogMode: 2 });
  expect([...material.fcData]).toEqual([0.5, 0, 0, 0, 1, 2, 3, 4, 0, 0, 0, 0]);
  const { version } = material;
  // Time 0 is already in float 1, and writing an equal value doesn't raise the version.
  material.update(0);
  expect(material.version).toBe(version);
  material.update(0.25);
  Scene_data.fogColor = [0.5, 0.25, 1];
  Scene_data.fogData = [7, 9];
  // Without a new number, `update` returns before it reads the fog again.
  Scene_data.sceneNumId++;
  material.update(0.25);
  expect([...material.fcData]).toEqual([0.5, 0.25, 7, 9, 1, 2, 3, 4, 0.5, 0.25, 1, 0]);
  expect(material.version).toBeGreaterThan(version);
});

test('what one display changes is gone when the next one draws', () => {
  const material = new Material('', file);
  const param = new MaterialBaseParam();
  // `tint` has index 1 in slot 1, so its three values start at float 5 and float 4 keeps its 1.
  param.setData(material, [{ name: 'tint', type: 3, x: 7, y: 8, z: 9 }]);
  param.update();
  expect([...material.fcData.subarray(4, 8)]).toEqual([1, 7, 8, 9]);
  param.revert();
  expect([...material.fcData.subarray(4, 8)]).toEqual([1, 2, 3, 4]);
});

test('an old file has no room for constants, and nothing fails for it', () => {
  const material = new Material('', { ...file, fcNum: 0, fcIDAry: [] });
  const param = new MaterialBaseParam();
  // The target offset is 5 and the array is empty, so the value is dropped instead of making `set`
  // throw.
  param.setData(material, [{ name: 'tint', type: 1, x: 7 }]);
  param.update();
  material.update(1);
  expect(material.fcData).toHaveLength(0);
});
