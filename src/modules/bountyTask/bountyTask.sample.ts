/*
 * Makes up the two answers that `BountyTaskProxy` listens for, so that the windows can be filled
 * without a server. The ids come from the loaded tables, so those must be there first.
 */
import { create } from '@bufbuild/protobuf';
import { SC728_BountyTaskShowSchema, SC741_RecycleTaskShowSchema, TaskStatusEnum } from '#proto/task';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';

/** One bounty is done and not handed in, and one task to recycle runs. */
export const told: Told = () => {
  const { bountyIdTask, recycleIdTask } = Global.model.bountyTask;
  const { ACCEPTED, COMPLETED } = TaskStatusEnum;
  const [bounty] = Object.values(bountyIdTask);
  return [
    create(SC728_BountyTaskShowSchema, {
      taskData: { id: bounty.id, status: COMPLETED, completedCount: 10 },
      count: 3,
    }),
    create(SC741_RecycleTaskShowSchema, {
      taskData: { id: Object.keys(recycleIdTask)[1], status: ACCEPTED, completedCount: 1 },
      count: 2,
    }),
  ];
};
