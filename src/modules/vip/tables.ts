import { attributes } from '../../core/tables/derived';
import { i32, lists, optionalList, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A VIP level. These are earned by trial tasks, not bought. */
export class VIPVo extends record(
  {
    lv: u32,
    /** The trial experience and the player's level that it needs, and the tasks that bring the experience. */
    needExp: u32,
    openPar: u32,
    openTasks: optionalList(','),
    magicName: str,
    magicPar: str,
    /** More return from recycling: "0.2" is a fifth. */
    recycleEquip: str,
    /** Comes on top of every trial that is passed with an S. */
    trialCopySRewardMagic: optionalList(';'),
    trialCopySRewardParam: lists(';', ','),
    /** Blessing bags a day. */
    blessingBags: i32,
  },
  { propertys: (row) => attributes(row.magicName, row.magicPar) },
) {
  /** Whether a player of that level may work for it. */
  isOpenAt(playerLv: number) {
    return playerLv >= this.openPar;
  }
}

export const vipTables = {
  /** By level. */
  VIPMainVo: byKey('vip_vipConfig_1', VIPVo, 'lv'),
};

/** Stands in the blessing bag's menu row in place of a window. */
export const BLESSING_BAG = 'Yuanbaofudai';
