import { i32, i8, list, lists, str } from './fieldTypes';
import { record } from './record';

/** A task of a course. */
export class TbCourseTask extends record(
  {
    id: str,
    courseId: i32,
    /** The stage within the course. */
    round: i32,
    progressValue: i32,
    /** What the stage asks for, with parameters. */
    conditions1: list(';'),
    parameter1: list(';'),
    /** What completes it. */
    conditiontype: i8,
    extraParam: str,
    /** Parameter of what completes it. */
    extraParam2: i32,
    linkID: i32,
    sort: i32,
    rewardIF: list(';'),
    rewardPars: lists(';', ','),
    accept: str,
    linkName: str,
  },
  {
    conditionpars: (row) => [String(row.extraParam2)],
  },
) {
  completed = '';
}
