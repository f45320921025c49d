// The goals of the tasks whose tables have columns of their own for them.
import { goalOf } from './Goal';

type Param = string | number;

export const courseGoal = (row: { conditiontype: number; extraParam: Param; extraParam2: Param }) =>
  goalOf(row.conditiontype, [row.extraParam, row.extraParam2]);
export const trialGoal = (row: { type: number; parsArr: readonly Param[] }) => goalOf(row.type, row.parsArr);
export const targetGoal = (row: { taskSubType: number; taskParam: Param; needCount: Param }) =>
  goalOf(row.taskSubType, [row.taskParam, row.needCount]);
