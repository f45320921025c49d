import { paramOf } from '../../core/tables/derived';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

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
) {
  get vipLv(): number {
    return Number(paramOf(this.openMagic.split(';'), this.openParam.split(';'), 'checkVipLevel') ?? 0);
  }
}

/** As they open. Their ids only tell them apart: a player reads a floor's place here. */
export const inOrderOfVip = (floors: Record<string, TbVipCopyVo>): TbVipCopyVo[] =>
  Object.values(floors).sort((a, b) => a.vipLv - b.vipLv);

/** A stage of a floor of the VIP trial. */
export class TbVipCopyGuanqiaVo extends record({
  /** The floor. */
  ceng: i32,
  /** Counts from 1 on each floor. */
  id: i32,
  mapId: names('map', str),
  rewardMagic: str,
  rewardParam: str,
  /** Spawn of its boss. */
  monsterRefreshId: names('spawn', str),
}) {}

export const vipCopyTables = {
  /** The floors of the VIP trial. */
  vipCopyVos: byKey('vip_vipTrial_1', TbVipCopyVo),
  vipCopyStages: inOrder('vip_vipTrial_2', TbVipCopyGuanqiaVo),
};
