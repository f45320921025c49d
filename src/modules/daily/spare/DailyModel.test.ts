import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { DailyModel } from './DailyModel';

test('the tracker shows the first three open tasks that are still to do', () => {
  const daily = new DailyModel();
  const row = (id: number, index: number, isInTask = 1) => ({
    id,
    index,
    isInTask,
    isOpen: true,
    sort: 1,
    count: 2,
  });
  const rows = [row(1, 5), row(2, 4), row(3, 3), row(4, 2), row(5, 1, 0)];
  Object.defineProperty(daily, 'huoyueduTaskVos', { value: rows });
  expect(daily.taskTrackDatas).toBeUndefined();
  daily.initTaskDatas([], new Map(), new Map());
  expect(daily.taskTrackDatas?.map(({ id }) => id)).toEqual([4, 3, 2]);
  daily.updateTaskDatas({ id: 4, status: TaskStatusEnum.COMPLETED, completedCount: 2 });
  expect(daily.taskTrackDatas?.map(({ id }) => id)).toEqual([3, 2, 1]);
});

test('the next office with a second reward', () => {
  const daily = new DailyModel();
  const rows = { 3: { officeAward: ['I1'] }, 4: { officeAward: [] }, 9: { officeAward: ['I1'] } };
  Object.defineProperty(daily, 'huoyueduVos', { value: rows });
  const next = (index: number) => Object.assign(daily, { curOfficeAwardIndex: index }).nexOfficeAwardIndex;
  expect([0, 3, 9].map(next)).toEqual([3, 9, undefined]);
});
