import { i32, i8, str } from './fieldTypes';
import { record } from './record';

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
  link: i32,
  needCount: i32,
}) {}
