import { i32, list, lists, names, optionalList, str, u16, u32, u8 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { goalOf } from '../../core/tasks/Goal';

/** How far the run towards the next rebirth has come. */
export const RebirthStep = { UNKNOWN: -1, START: 0, TASKS: 1, WAITING: 2, FINAL: 3 } as const;
export const LAST_STAGE = 3;

/** One of the three stages of a run. */
export class ZhuanshengStepVo extends record({
  lv: u16,
  step: u8,
  targetPoint: u32,
  /** The player's level that opens it. */
  openLv: u32,
  awardMagic: list(';'),
  awardParams: lists(';', ','),
  taskIds: optionalList(';'),
}) {
  isOpenAt(lv: number) {
    return lv >= this.openLv;
  }
}

export class ZhuanshengTaskVo extends record(
  {
    /** Below 1000: the order of the list counts on that. */
    id: i32,
    /** One of `TaskConditionType`. */
    type: u8,
    par: list(','),
    addPoint: u32,
    roundCount: u16,
    descAccept: str,
    descComplete: str,
    linkID: names('link', i32),
  },
  { taskCount: (row) => Math.trunc(Number(row.par.at(-1))), goal: (row) => goalOf(row.type, row.par) },
) {}

export const zhuanshengTables = {
  zhuanshengStepVos: byKey('zhuansheng_2', ZhuanshengStepVo, 'lv_step'),
  zhuanshengTaskVos: byKey('zhuansheng_3', ZhuanshengTaskVo),
};
