import { nested } from './derived';
import { i32, str } from './fieldTypes';
import { record } from './record';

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
