/*
 * Feeds two records in turn to one model, to see how the first is filed and that nothing of it
 * outlives the second.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { PlayerInfoSchema } from '#proto/player';
import { giveModels } from '../../core/testModels';
import { ViewPlayerModel } from './ViewPlayerModel';

test('pieces are filed by slot and container, marked as those of another, and gone with the next record', () => {
  // Gives new sets with each call: the model writes ids and pieces into those it gets.
  giveModels({ goldEquipment: { makeGoldSets: () => [{ type: 1, id: 100, equip: {} }] } });
  const model = new ViewPlayerModel();
  const heroEquip1 = [
    { id: 'E1', position: 4, itemContainerType: 3 },
    { id: 'E2', position: 4, itemContainerType: 11 },
  ];
  // The piece finds its set by type 1 and goes into slot 2; 104 replaces the default id 100, as
  // both stand at index 0.
  const gold = { jsEquipInfo: [{ type: 1, pos: 2, equipID: 'E3', star: 5 }], ids: [104] };
  model.viewPlayerInfoResult(create(PlayerInfoSchema, { heroEquip1, familyOffice: 9, ...gold }));
  expect(model.getEquipsByZs(11)).toMatchObject({ 4: { id: 'E2', isOther: true } });
  expect(model.getEquipsByZs(3)[4]?.id).toBe('E1');
  expect(model.sourceData?.familyOffice).toBe(0);
  expect(model.otherGoldEquipmentArr).toMatchObject([{ id: 104, equip: { 2: { id: 'E3', star: 5 } } }]);

  // An id of 0 leaves the default 100 in place, and the empty `equip` shows that E3 went with the
  // old sets.
  model.viewPlayerInfoResult(create(PlayerInfoSchema, { ids: [0] }));
  expect([model.getEquipsByZs(3), model.getEquipsByZs(11)]).toEqual([{}, {}]);
  expect(model.otherGoldEquipmentArr).toEqual([{ type: 1, id: 100, equip: {} }]);
});
