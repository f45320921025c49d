/*
 * Checks the order in which `checkChallengeFengmo` tests a layer, for a player of level 60 whose
 * guild may enter up to layer 3.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { FamilyActiveModel } from './FamilyActiveModel';
import { FengmoChallenge } from './terms';

const { OPEN, FAMILY_TOO_LOW, CONDITIONS_UNMET, ALL_PASSED } = FengmoChallenge;

test.each([
  [1, OPEN],
  [2, CONDITIONS_UNMET],
  // The last that his guild may enter, and the first that it may not.
  [3, ALL_PASSED],
  [4, FAMILY_TOO_LOW],
])('of the layers, %i answers %i', (layer, answer) => {
  const familyActive = new FamilyActiveModel();
  const row = (level: string) => ({ conditionPars: ['checkLevel'], conditionValues: [level] });
  // Layer 3 has no row, so it counts as passed although the guild may enter it. Layer 4 has a row
  // whose condition he meets, which proves that the guild's limit is tested first.
  Object.defineProperty(familyActive, 'familyFengmoVos', {
    value: { 1: row('60'), 2: row('61'), 4: row('1') },
  });
  giveModels({
    family: { myLvVo: { fengmoLimit: 3 } },
    user: { userData: { playerData: { commonData: { lv: 60 } } } },
  });
  expect(familyActive.checkChallengeFengmo(layer)).toBe(answer);
});
