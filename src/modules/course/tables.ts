import { attributes, merged } from '../../core/tables/derived';
import { i32, i8, list, lists, names, numeric, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A course of tasks. */
export class TbCourse extends record(
  {
    id: i32,
    name: str,
    /** What finishes it. */
    progress: i32,
    /** Attributes that it gives. */
    magicName: list(';'),
    magicPar: list(';'),
    res: str,
    systemRido: i32,
    /** The course before it. */
    lastId: numeric,
  },
  {
    propertys: (row) => attributes(row.magicName, row.magicPar),
    mergePropertys: (row) => merged(attributes(row.magicName, row.magicPar)),
  },
) {}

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
    linkID: names('link', i32),
    sort: i32,
    rewardIF: list(';'),
    rewardPars: lists(';', ','),
    accept: str,
    linkName: str,
  },
  {
    conditionpars: (row) => [String(row.extraParam2)],
  },
) {}

export const courseTables = {
  tbCourseData: byKey('task_course_1', TbCourse),
  tbCourseTaskData: byKey('task_course_2', TbCourseTask),
};
