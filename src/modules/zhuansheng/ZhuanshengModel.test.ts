/*
 * Checks the order in which `setTasks` puts a mixed list of tasks.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { ZhuanShengTaskDataSchema } from '#proto/zhuansheng';
import { tableOf } from '../../core/testModels';
import { ZhuanshengTaskVo } from './tables';
import { ZhuanshengModel } from './ZhuanshengModel';

const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

test('tasks that are done come first, those without rounds last, and unknown ones not at all', () => {
  const rows = [1, 2, 3, 4, 5].map((id) => ({ id, roundCount: 2 }));
  const model = Object.defineProperty(new ZhuanshengModel(), 'zhuanshengTaskVos', {
    value: tableOf(ZhuanshengTaskVo, 'id', rows),
  });
  model.zhuanshengTaskRound = { 1: 2, 2: 1 };
  // By place, for ids 1 to 6. Task 1 has used its 2 rounds: 4001. Task 2, at 1 of 2, is handed in:
  // 3002. Tasks 3 and 4 run: 2003 and 2004. Task 5 is done: 5. Task 6 has no row and is dropped.
  const states = [SUBMIT, SUBMIT, ACCEPTED, ACCEPTED, COMPLETED, COMPLETED];
  // Reversed, so that the order of input can't pass for the sorted one.
  model.setTasks(
    states.map((status, i) => create(ZhuanShengTaskDataSchema, { id: i + 1, status })).reverse(),
  );
  expect(model.zhuanshengTask.map(({ id }) => id)).toEqual([5, 3, 4, 2, 1]);
});
