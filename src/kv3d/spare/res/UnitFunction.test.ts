/*
 * Pins the addresses built from names and numbers; a model shown in a window shares the scene's
 * model file.
 */
import { expect, test } from 'vitest';
import * as addresses from './UnitFunction';

test('where the files of models and maps lie', () => {
  expect(addresses.getModelUIUrl('wolf')).toBe(addresses.getModelUrl('wolf'));
  const files = [addresses.getUItittleUrl(7), addresses.getEffectUIUrl(7), addresses.getZipMapUrl(7)];
  expect(files).toEqual(['ui/load/tittle/7.png', 'ui/load/effect/7.png', 'map/7/']);
});
