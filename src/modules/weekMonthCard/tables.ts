import { NumberUtils } from '../../core/helpers/NumberUtils';
import { nested } from '../../core/tables/derived';
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** The week card or the month card. */
export class TbWeekMonthCard extends record(
  {
    /** Kind of the card. */
    id: i32,
    /** Price. */
    costGold: i32,
    day: i32,
    /** Hours before the end at which the reminder shows. */
    expireRemind: i32,
    /** Rewards of every day. */
    dayRewardMagic: str,
    dayReward: str,
    /** More damage of pets: 0.2 is a fifth. */
    petHurt: str,
    /** More cells in the bag. */
    bagExtend: i32,
    /** Seconds. */
    vipTrialTime: i32,
    canOneKeyBountyTask: i32,
    addLuckyBoom: i32,
    /** The item of its title. */
    chenghao: str,
    dieNotDrop: i32,
    /** More revenue while offline, as a fraction. */
    offlineAdd: str,
  },
  {
    awardType: (row): string[] | undefined =>
      row.dayRewardMagic ? row.dayRewardMagic.split(';') : undefined,
    awardValue: (row): string[][] | undefined => (row.dayReward ? nested(row.dayReward) : undefined),
  },
) {
  get petHurtStr() {
    return this.petHurt && `${NumberUtils.keepDecimal(Number(this.petHurt) * 100, 2)}%`;
  }

  get offlineAddStr() {
    return NumberUtils.keepDecimal(Number(this.offlineAdd) * 100, 2);
  }
}

export const weekMonthCardTables = {
  tbWeekMonthCardData: byKey('vip_card_1', TbWeekMonthCard),
  tbWeekMonthCardConfigData: byKey('vip_card_2', TbValue),
};
