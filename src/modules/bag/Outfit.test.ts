/*
 * Checks which suits worn pieces make, on small constant tables of rings and bands. A text such as
 * "ring - band" becomes an outfit with pieces at slots 1 and 3. The cases then ask for active
 * suits and for the state of one copy.
 */
import { expect, test } from 'vitest';
import { EquipVo } from '../../core/tables/EquipVo';
import { SuitVo } from '../../core/tables/SuitVo';
import { tableOf } from '../../core/testModels';
import { Outfit, withoutCovered } from './Outfit';

const tables = {
  equipVos: tableOf(EquipVo, 'id', [
    { id: 'ring', posStr: '1;2', phase: 2, suitIdStr: '11' },
    { id: 'band', posStr: '3;4', phase: 2, suitIdStr: '11' },
    { id: 'fineRing', posStr: '1;2', phase: 3, suitIdStr: '12' },
    { id: 'fineBand', posStr: '3;4', phase: 3, suitIdStr: '12' },
    { id: 'poorRing', posStr: '1;2', phase: 1 },
  ]),
  suitVos: tableOf(SuitVo, 'id', [
    { id: 5, equipId: 'ring;band', count: 2, canCheckHigh: '0' },
    { id: 6, equipId: 'ring;band', count: 1, canCheckHigh: '0' },
    { id: 11, equipId: 'ring;band', count: 2, canCheckHigh: '1' },
    { id: 12, equipId: 'fineRing;fineBand', count: 2, canCheckHigh: '1', coverID: '11' },
    { id: 13, coverID: '12' },
  ]),
};

/** By slot, from 1 on; "-" for an empty one. */
const wearing = (pieces: string) =>
  new Outfit(
    Object.fromEntries(pieces.split(' ').flatMap((id, i) => (id === '-' ? [] : [[i + 1, { id }]]))),
    tables,
  );

// Suits 5 and 11 have the same members, but 11 lets a higher grade stand in: fineRing, phase 3,
// passes for ring, phase 2, while poorRing, phase 1, does not.
test.each([
  ['ring - band', 5, true],
  ['ring', 5, false],
  ['ring', 6, true],
  ['fineRing - band', 5, false],
  ['fineRing - band', 11, true],
  ['poorRing - band', 11, false],
  ['band - ring', 5, false],
  ['ring - band', 99, false],
])('wearing %s, suit %i is active: %s', (pieces, suit, isActive) => {
  expect(wearing(pieces).isActive(suit)).toBe(isActive);
});

// With "ring ring band" the first copy closes on slots 1 and 3; slot 2 then begins a second one,
// for which no band is left: [1, 0].
test.each([
  ['ring ring band band', 2, [1, 1]],
  ['ring ring band', 1, [1, 1]],
  ['ring ring band', 2, [1, 0]],
  ['- ring band', 2, [1, 1]],
  ['- - band', 1, [0, 1]],
])('wearing %s, the copy at slot %i is %j', (pieces, slot, states) => {
  expect(wearing(pieces).statesAt(5, slot)).toEqual(states);
});

test('a suit takes the place of those below it, however far', () => {
  // As texts the list sorts to 11, 13, 5. Suit 13 covers 12, which covers 11, so 13 takes the
  // place of 11 although 12 is absent.
  expect(withoutCovered([13, 5, 11], tables)).toEqual([13, 5]);
  expect(wearing('fineRing ring fineBand band').activeSuits.map(({ id }) => id)).toEqual([12]);
});
