import { i32, str } from './fieldTypes';
import { record } from './record';

/** A task of the battle pass. */
export class TbZhanlingTask extends record(
  {
    id: i32,
    type: i32,
    taskPar: str,
    taskDesc: str,
    linkId: i32,
    sort: i32,
  },
  {
    taskParArr: (row) => row.taskPar.split(','),
  },
) {}
