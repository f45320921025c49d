import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** A task of the target system. */
export class TbTargetSystemTask extends record({
  id: i32,
  taskType: i8,
  day: i8,
  taskDesc: str,
  /** What is counted. */
  taskSubType: i8,
  taskParam: str,
  /** Rewards, of which the first is shown. */
  awardMagic: str,
  awardParam: str,
  link: names('link', i32),
  needCount: i32,
}) {}

export const targetTables = {
  tbTargetSystemTaskData: byKey('task_targetSystem_1', TbTargetSystemTask),
  tbTargetSystemConfigData: byKey('task_targetSystem_2', TbValue),
};
