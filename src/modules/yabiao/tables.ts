import { standIns } from '../../core/helpers/goods';
import { list, names, str, u32, u8 } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { MINUTE } from '../../core/timeUnits';

/** The cart of one quality. */
export class YabiaoTempVo extends record(
  {
    id: str,
    /** From 1, in the table's order. */
    quality: u8,
    acceptCondition: str,
    acceptConditionPar: str,
    /** Money, then prestige. */
    awards: list(';'),
    awardPars: list(';'),
    /** The people at whom it sets out and arrives. */
    acceptNpc: names('npc', str),
    submitNpc: names('npc', str),
    /** Minutes. */
    limitTime: u32,
    name: str,
    imageUrl: str,
    avatarUrl: str,
    /** What it costs to raise it to the best at once: "consumItem", and the token with its count. */
    onekeyTopMagic: str,
    onekeyTopParam: str,
  },
  {
    onekeyNeed: (row) => parseInt(row.onekeyTopParam.split(',')[1], 10) || 0,
    /** Milliseconds. */
    lasts: (row) => row.limitTime * MINUTE,
  },
) {}

export class YabiaoConfig extends record({
  /** Escorts a day. */
  totalCount: u32,
  /** Tiles from the player within which his cart moves. */
  yabiaoDis: u32,
  /** The token, and how many a refresh takes. */
  consumeId: str,
  consumeCount: u32,
  doubleTime: str,
  /** The link to another escort, and the transfer that leads home. */
  oneMoreAgain: names('link', str),
  backMainTower: names('transfer', str),
}) {}

export const yabiaoTables = {
  yabiaoArrs: inOrder('task_yabiao_1', YabiaoTempVo),
  configRows: inOrder('task_yabiao_2', YabiaoConfig),
};

export const TIP_NO_ESCORT_LEFT = 232;
/** What the reward popup shows for the two awards. */
export const awardItemIds = ['I0102107', standIns.prestige] as const;
