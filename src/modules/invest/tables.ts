import { nested } from '../../core/tables/derived';
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A reward of an investment plan. */
export class TbInvest extends record(
  {
    id: i32,
    /** The plan. */
    module: i32,
    /** Kind of reward, which tells what `conditionParam` is. */
    type: i32,
    conditionParam: i32,
    /** The day that a VIP reward waits for. */
    vipDay: i32,
    rewardType: str,
    rewardParam: str,
  },
  {
    awardPars: (row) => nested(row.rewardParam),
  },
) {}

export const investTables = {
  tbInvestData: byKey('invest_1', TbInvest),
};
