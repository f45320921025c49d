import { i32, str } from './fieldTypes';
import { record } from './record';

/** A floor of the VIP trial. Its rewards are lists at "#", one entry per reward. */
export class TbVipCopyVo extends record(
  {
    id: i32,
    /** Requirements, with their values. */
    openMagic: str,
    openParam: str,
    /** Cleared stages that give a reward. */
    guankaReward: str,
    guankaRewardMagic: str,
    guankaRewardParam: str,
  },
  {
    awardCount: (row) => row.guankaReward.split('#'),
    awardMagics: (row) => row.guankaRewardMagic.split('#'),
    awardParams: (row) => row.guankaRewardParam.split('#'),
  },
) {}
