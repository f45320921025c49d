import { i32, list, lists, names, optionalList, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** A layer of the sealing of demons. */
export class FamilyFengmoVo extends record({
  id: i32,
  name: str,
  bossId: names('monster', str),
  rewardPars: list(';'),
  rewardValues: lists(';', ','),
  conditionPars: list(';'),
  conditionValues: list(';'),
  count: i32,
  /** Shown in the buff list while the player is there. */
  buff: names('buff', str),
  /** The time limit, in seconds. */
  countDown: i32,
  /** What is suggested after a failure. */
  giftKeys: list(';'),
  icon: list(';'),
  link: names('link', list(';')),
}) {}

export class FamilyBossVo extends record({
  id: i32,
  mapId: names('map', str),
  monsterId: names('monster', str),
  /** Ids of items. */
  familyReward: optionalList(';'),
  personReward: optionalList(';'),
}) {}

/** An inspire at the guild boss. */
export class FamilyBossGuwuVo extends record({
  /** 0 for coins, 1 for gold. */
  type: i32,
  /** Which purchase of its type it is, from 1. */
  count: i32,
  costMagic: str,
  costParam: str,
  /** Its second part is the attribute that is raised. */
  rewardMagic: str,
  rewardParam: str,
}) {}

export const familyActiveTables = {
  familyFengmoVos: byKey('family_familyHuodong_1', FamilyFengmoVo),
  familyBosss: byKey('family_familyboss_1', FamilyBossVo),
  familyGuwus: byKey('family_familyboss_2', FamilyBossGuwuVo, 'type_count'),
  bossConstRows: byKey('family_familyboss_3', TbValue),
};
