/*
 * Checks that the layer the server tells reaches the model and selects the matching row, starting
 * from layer 1.
 */
import { expect, test, vi } from 'vitest';
import { SC893_FamilyFengMoInfoSchema } from '#proto/family';
import { giveModels } from '../../../core/testModels';
import { fakeServer } from '../../../net/testMessages';
import { FamilyActiveModel } from './FamilyActiveModel';
import { FamilyActiveProxy } from './FamilyActiveProxy';

vi.mock('../../../ui/UIManager', () => ({ UIManager: {} }));

test('the layer that the server shows is the one that is known', () => {
  const familyActive = new FamilyActiveModel();
  // An own property stands in for the table, so no table has to be read. With only rows 1 and 4,
  // any other layer would give undefined.
  Object.defineProperty(familyActive, 'familyFengmoVos', { value: { 1: { id: 1 }, 4: { id: 4 } } });
  giveModels({ familyActive });
  const hear = fakeServer();
  new FamilyActiveProxy().init();
  expect(familyActive.curFengmoVo?.id).toBe(1);
  hear(SC893_FamilyFengMoInfoSchema, { showLayer: 4 });
  expect(familyActive.curFengmoVo?.id).toBe(4);
});
