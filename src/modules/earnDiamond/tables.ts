import { i16, i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** A task of the battle pass. */
export class TbZhanlingTask extends record(
  {
    id: i32,
    type: i32,
    taskPar: str,
    taskDesc: str,
    linkId: names('link', i32),
    sort: i32,
  },
  {
    taskParArr: (row) => row.taskPar.split(','),
  },
) {}

/** How a best reward of the battle pass is shown. */
export class TbZhanlingShow extends record({
  /** The item. */
  id: str,
  modelRes: str,
  imgRes: str,
  scale: str,
  offset: str,
}) {
  get scalex() {
    return Number(this.scale.split(',')[0] || 1);
  }

  get scaley() {
    return Number(this.scale.split(',')[1] || 1);
  }

  get offsetx() {
    return Number(this.offset.split(',')[0] || 0);
  }

  get offsety() {
    return Number(this.offset.split(',')[1] || 0);
  }
}

/** What a season gives instead. */
export class TbZhanlingReward extends record({ season: i32, id: i32, normal: str, pay: str }) {}

/** A level of the battle pass: free and paid rewards. */
export class TbZhanlingDefaultReward extends record({ id: i32, normal: str, pay: str, isFixed: i8 }) {}

export class TbZhanlingCycle extends record({ season: i16, cycle: i16, taskInfo: str }) {}

export const earnDiamondTables = {
  tbZhanlingTaskData: byKey('zhanling_1', TbZhanlingTask),
  tbZhanlingShowData: byKey('zhanling_2', TbZhanlingShow),
  tbZhanlingRewardData: byKey('zhanling_3', TbZhanlingReward, 'season_id'),
  tbZhanlingDefaultRewardData: byKey('zhanling_4', TbZhanlingDefaultReward),
  tbZhanlingCycleData: byKey('zhanling_5', TbZhanlingCycle, 'season_cycle'),
  tbZhanlingConfigData: byKey('zhanling_6', TbValue),
};
