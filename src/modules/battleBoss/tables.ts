import { i8, list, names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';
import { TbFieldBoss } from './TbFieldBoss';

/** A type of bosses: the `subType` of their monsters. */
export class WorldBossDataVo extends record(
  {
    bossType: u32,
    name: str,
    /** "20-59": the players whom it suits. */
    levels: list('-'),
    /** 1: it has a tab on the world page. */
    isShow: i8,
    sort: i8,
  },
  { minLv: (row) => Number(row.levels[0]), maxLv: (row) => Number(row.levels[1]) },
) {}

/** A boss that a player fights alone. */
export class PersonalBossBaseVo extends record({
  /** Its map. */
  id: str,
  /** One of `PersonalBossType`. */
  type: i8,
  monsterId: names('monster', str),
  /** "item,count;…" for its page, and the items for its tracker. */
  rewardStr: str,
  getRewardStr: list(';'),
  /** What a player needs to see it listed. */
  checkFun: list(','),
  checkParam: list(','),
  displayInPersonalBoss: i8,
  /** Challenges a day. */
  bossNum: u32,
  /** The offers after a failure. */
  giftKeys: list(';'),
  icon: list(';'),
  link: names('link', list(';')),
  /** Begins the file name of its name's picture. */
  iconBoss: str,
  /** Of its figure on the page: x, y and scale. */
  model_param: list(','),
}) {}

export const bossTables = {
  worldBossRows: inOrder('boss_3', WorldBossDataVo),
  personalBossDic: byKey('boss_1', PersonalBossBaseVo),
};

/** An exchange of the boss diamond. */
export class TbBossDiamond extends record(
  {
    id: i8,
    cost: str,
    costPar: str,
    award: str,
    awardPar: str,
    icon: str,
  },
  {
    counsumePars: (row) => row.costPar.split(','),
    awardPars: (row) => row.awardPar.split(','),
  },
) {}

export const battleBossTabBase = {
  tbBossDiamondData: byKey('boss_diamond_1', TbBossDiamond),
  tbFieldBossConfigData: byKey('boss_field_2', TbValue),
  colorConfigVos: byKey('colorConfig_1', TbValue),
  tbFieldBossData: byKey('boss_field_1', TbFieldBoss),
};
