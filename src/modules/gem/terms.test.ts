/*
 * Checks materialsOf against a small table of recipes, with a bag given as plain counts and one
 * gem already in the hole.
 */
import { expect, test } from 'vitest';
import { tableOf } from '../../core/testModels';
import { TbGemMix } from './tables';
import { materialsOf } from './terms';

/**
 * Writes a cost as in 'G2,3', meaning three of G2, and marks each one as a consumed item.
 */
const mix = (id: string, ...costs: string[]) => ({
  id,
  consumMagic: costs.map(() => 'consumItem'),
  consumPar: costs.map((cost) => cost.split(',')),
});
const mixes = tableOf(TbGemMix, 'id', [
  mix('G3', 'G2,3'),
  mix('G4', 'G3,3'),
  mix('gilded', 'G2,3', 'dust,2'),
  mix('twin', 'G3,2', 'G2,2'),
]);

// In the first case G4 needs 3 - 1 = 2 of G3; the bag has one, and three G2 stand in for the
// other.
test.each<[string, string, Record<string, number>, string, boolean]>([
  ['lower gems stand in', 'G4', { G3: 1, G2: 5 }, 'G3×1 G2×3', true],
  ['too few of them', 'G4', { G3: 1, G2: 2 }, 'G3×1 G2×2', false],
  ['no row', 'G2', { G2: 9 }, '', false],
  ['the last cost is met, the first is not', 'gilded', { G2: 1, dust: 9 }, 'G2×1 dust×1', false],
  ['a gem pays for one cost only', 'twin', { G2: 3 }, 'G2×3', false],
])('an upgrade in the hole: %s', (_, id, bag, list, isEnough) => {
  const found = materialsOf(mixes, (one) => bag[one] ?? 0, { id, count: 1, provided: 1 });
  expect([found.taken.map((one) => `${one.id}×${one.count}`).join(' '), found.isEnough]).toEqual([
    list,
    isEnough,
  ]);
});
