/*
 * Fills one DropSet with rows of the settings and reads back the choice for each item or piece of
 * equipment. The cases overlap on purpose, to show which row wins: for items kind, then quality,
 * then id; for equipment quality and slot, then id, then grade.
 */
import { expect, test } from 'vitest';
import { SetType } from '../../core/SetType';
import { giveModels } from '../../core/testModels';
import { DropSet } from './DropSet';

const items: Record<string, object> = {
  Icoin: { subType: 3, quality: 5 },
  Ired: { subType: 4, quality: 5 },
  Iherb: { subType: 4, quality: 1 },
  Iother: { subType: 4, quality: 1 },
};
/**
 * `poss[0]` is the slot and `phase` the grade. Several pieces would match a grade row as well, so
 * that the quality row has something to beat.
 */
const pieces: Record<string, object> = {
  Eblade: { quality: 4, poss: [3], phase: 3, subType: '0' },
  Ecap: { quality: 4, poss: [1], phase: 9, subType: '0' },
  Eglove: { quality: 4, poss: [5], phase: 9, subType: '0' },
  Eboots: { quality: 4, poss: [10], phase: 3, subType: '0' },
  Eold: { quality: 1, poss: [3], phase: 2, subType: '0' },
  Efine: { quality: 1, poss: [3], phase: 4, subType: '0' },
  Efiner: { quality: 1, poss: [3], phase: 5, subType: '0' },
  Ering: { quality: 1, poss: [3], phase: 3, subType: '4' },
};
giveModels({
  props: { getItemVoById: (id: string) => items[id], getEquipVoById: (id: string) => pieces[id] },
});

const set = new DropSet();
const { equip, item, equipQuality, itemQuality, itemSubType } = SetType.subType;
// A value reads "pick;name". '2;4;0' covers grades 2 to 4 of subType 0, and '4;1;5' covers quality
// 4 in slots 1 to 5. The last two rows share a key, so '0;1' replaces '1;0'.
for (const [subType, itemsSection, itemId, value] of [
  [item, '', 'Icoin', '0;0'],
  [item, '', 'Iherb', '1;0'],
  [itemQuality, '5', '', '0;1'],
  [itemSubType, '3', '', '1;1'],
  [equip, '2;4;0', '', '0;0'],
  [equipQuality, '4;1;5', '', '1;0'],
  [equipQuality, '4;1;5', '', '0;1'],
] as const) {
  set.write({ subType, itemsSection, itemId }, value);
}

// Eblade has grade 3, which alone would give false and false, but its quality row comes first.
// Eboots has slot 10, outside 1 to 5, and so falls through to its grade.
test.each([
  ['Icoin', true, true, 'its kind comes before its quality and its id'],
  ['Ired', false, true, 'its quality'],
  ['Iherb', true, false, 'its id'],
  ['Iother', true, true, 'no row'],
  ['Eblade', false, true, 'the last value of its quality and slot'],
  ['Ecap', false, true, 'the first slot of its range'],
  ['Eglove', false, true, 'the last slot of its range'],
  ['Eboots', false, false, 'its grade'],
  ['Eold', false, false, 'the lowest grade'],
  ['Efine', false, false, 'the highest grade'],
  ['Efiner', true, true, 'above the highest grade'],
  ['Ering', true, true, 'a grade counts only for its own kind'],
])('%s: pick %s, name %s; %s', (id, pick, name) => {
  // The choice may carry fields of its row, such as `min` or `subType`, so only the two flags are
  // compared.
  expect(set.choiceFor(id)).toMatchObject({ pick, name });
});
