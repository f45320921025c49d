import { nested } from '../../core/tables/derived';
import { i32, list, lists, names, stored, str, u16 } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A level of a season's ladder. */
export class OrderWarVo extends record(
  {
    season: i32,
    lv: i32,
    RewardPropertyId: str,
    /** "item,count;…" */
    RewardPropertyPar: str,
    /** Not empty: it is shown beside the ladder. */
    CommonShowPar: str,
    RewardPropertyId2: str,
    RewardPropertyPar2: str,
    HighShowPar: str,
  },
  {
    awardArr: (row) => nested(row.RewardPropertyPar),
    heightAwardArr: (row) => nested(row.RewardPropertyPar2),
  },
) {}

/** The experience from a level to the next. */
export class OrderWarLvVo extends record({ lv: i32, exp: i32 }) {}

export class OrderWarTaskVo extends record({
  season: i32,
  /** One of `TaskClass`. */
  classification: i32,
  id: stored<number, string>(i32, String, Number),
  conditiontype: u16,
  accept: str,
  conditionpars: list(','),
  completed: str,
  linkId: names('link', u16),
  reward: str,
  /** The experience that it gives. */
  rewardPar: str,
}) {}

export class OrderWarGeneralVo extends record({
  season: i32,
  buff: str,
  hightBuff: str,
  showLeft: str,
  showTypeLeft: str,
  showRight: str,
  showTypeRight: str,
  /** Levels with the ids of their showcases, ascending. */
  awardShow: lists(';', ','),
}) {}

export class OrderWarAwardShowVo extends record({
  id: i32,
  name: str,
  /** One of `ShowcaseType`. */
  type: i32,
  /** Models by sex, parted by ";"; or the path of an effect or a picture below "assets/". */
  icon: str,
}) {}

/** What a season sells. */
export class OrderWarExpBuyVo extends record({
  season: i32,
  /** Gold for the high pass. */
  highPrice: i32,
}) {}

export const orderWarTables = {
  datas: inOrder('orderwar_1', OrderWarVo),
  datasLV: byKey('orderwar_2', OrderWarLvVo, 'lv'),
  datasTask: byKey('orderwar_3', OrderWarTaskVo),
  datasGeneral: byKey('orderwar_4', OrderWarGeneralVo, 'season'),
  datasAwardShow: byKey('orderwar_5', OrderWarAwardShowVo),
  datasExpBuy: byKey('orderwar_6', OrderWarExpBuyVo, 'season'),
};
