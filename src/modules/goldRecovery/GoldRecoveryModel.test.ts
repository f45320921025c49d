/*
 * Checks which tasks of a level the model shows for given statuses, with four tasks at level 0:
 * ids 1 to 3 in one group, id 4 in another.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { ZsRecycleTaskDataSchema } from '#proto/zsrecycle';
import { GoldRecoveryModel } from './GoldRecoveryModel';
const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

// In the second case task 1 closes its group, so 2 stays hidden though completed, while 4 has its
// own group.
test.each([
  ['nothing before the server has told', undefined, []],
  ['the first task while it runs', { 1: ACCEPTED, 2: COMPLETED, 3: ACCEPTED, 4: ACCEPTED }, [1, 4]],
  ['the claimed ones and the next', { 1: SUBMIT, 2: COMPLETED, 3: ACCEPTED }, [1, 2]],
  ['what follows a task that the server has not named', { 2: SUBMIT, 3: SUBMIT }, [2, 3]],
])('a group of tasks shows %s', (_case, statuses, shown) => {
  const model = new GoldRecoveryModel();
  const value = Object.fromEntries(
    [1, 2, 3, 4].map((id) => [id, { id, zsLevel: 0, group: id > 3 ? 2 : 1, sort: id }]),
  );
  // Defines the rows on the instance itself, so that no loaded table is needed.
  Object.defineProperty(model, 'equipCollectionTask', { value });
  model.equipCollectionInfos =
    statuses &&
    Object.fromEntries(
      Object.entries(statuses).map(([id, status]) => [id, create(ZsRecycleTaskDataSchema, { status })]),
    );
  expect(model.getEquipCollectionTasksByZsLv(0).map(({ id }) => id)).toEqual(shown);
});
