import { RewardStatusEnum } from '#proto/base';
import { attributeMap, attributes, merged, nested } from '../../core/tables/derived';
import { i32, list, lists, names, optionalList, stored, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

export class FamilyPositionVo extends record({
  /** One of `FamilyPosition`. */
  id: i32,
  name: str,
  /** Its rights, numbers of `FamilyQuanxian`: "1;2;3". */
  content: str,
}) {
  grants(right: number): boolean {
    return this.content.split(';').includes(String(right));
  }
}

export class FamilyLvVo extends record({
  lv: u32,
  /** The funds that the next level costs. */
  needzijin: str,
  sciencelimit: i32,
  /** Seats of the positions 1 to 5, and of all together. */
  presidentNum: u32,
  vicePresidentNum: u32,
  eldersNum: u32,
  tangzhuNum: u32,
  eliteNum: u32,
  totalNum: u32,
  /** The highest layer of fengmo that may be challenged. */
  fengmoLimit: u32,
  /** The daily salary. */
  rewardPars: list(';'),
  rewardValues: lists(';', ','),
}) {
  canRiseWith(funds: number) {
    return funds >= Number(this.needzijin);
  }
}

export class FamilyTaskVo extends record(
  {
    id: stored(i32, String, Number),
    task_type: i32,
    task_condition: str,
    describe: str,
    title: str,
    beginTaskNotSucessMagicAttr: str,
    /** The link that leads to its target. */
    MagicParam: names('link', str),
    reward: str,
    r_EwardParam: str,
    quality: i32,
    /** How many times the plain reward it pays; the reward's columns hold the product. */
    multiple: i32,
  },
  {
    conditiontype: (row) => row.task_type,
    conditionpars: (row) => row.task_condition.split(','),
    rewardPars: (row) => row.reward.split(';'),
    rewardValues: (row) => nested(row.r_EwardParam),
    accept: (row) => row.describe,
    completed: (row) => row.describe,
  },
) {}

/** A level of the xinfa. Conditions and cost are those of leaving it. */
export class FamilyXinfaVo extends record(
  {
    id: u32,
    conditionType: list(';'),
    conditionPars: list(';'),
    consumeType: list(';'),
    /** The first is an amount of the player's guild money. */
    consumePars: list(';'),
    names: optionalList(';'),
    values: optionalList(';'),
  },
  {
    propertys: ({ names, values }) => attributes(names, values),
    mergePropertys: ({ names, values }) => merged(attributes(names, values)),
    propertyObj: ({ names, values }) => attributeMap(names, values),
    cost: (row) => Number(row.consumePars[0]),
  },
) {}

/** Added to the ids of claimed rewards, to sort them last. */
const CLAIMED_SORT = 10_000;

/** A reward for the day's share value. */
export class TbFamilyShare extends record(
  { id: i32, shareValue: i32, rewardMagic: str, rewardPar: str },
  {
    rewardMagicArr: (row) => row.rewardMagic.split(';'),
    rewardParArr: (row) => nested(row.rewardPar).map((parts) => parts.slice(0, 2)),
  },
) {
  /** As the server has last told it. */
  status = RewardStatusEnum.UNDERWAY;

  /** A reward that is reached can be claimed before the server has said so. */
  rewardState(shareValue: number): RewardStatusEnum {
    if (this.status === RewardStatusEnum.NORECEIVE || this.status === RewardStatusEnum.RECEIVE)
      return this.status;
    return this.shareValue <= shareValue ? RewardStatusEnum.NORECEIVE : RewardStatusEnum.UNDERWAY;
  }

  get sort(): number {
    return this.id + (this.status === RewardStatusEnum.RECEIVE ? CLAIMED_SORT : 0);
  }
}

/** Which type of world boss a band of levels has a share in. */
export class TbFamilyShareRule extends record({ id: i32, lvInterval: list(','), monsterType: i32 }) {
  holds(lv: number): boolean {
    return Number(this.lvInterval[0]) <= lv && lv <= Number(this.lvInterval[1]);
  }
}

export const familyTables = {
  familyPosition: byKey('family_family_1', FamilyPositionVo),
  familyLvs: byKey('family_family_3', FamilyLvVo, 'lv'),
  configRows: byKey('family_family_4', TbValue),
  familyTask: byKey('family_family_6', FamilyTaskVo),
  familyXinfas: byKey('family_familyXinfa_1', FamilyXinfaVo),
  familyShare: byKey('family_familygongxiang_1', TbFamilyShare),
  familyShareRule: byKey('family_familygongxiang_2', TbFamilyShareRule),
};
