import { GameEnum } from '../../core/GameEnum';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { nested, paramOf } from '../../core/tables/derived';
import { i32, list, lists, names, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

const SOUL = 'checkHunZhi';

/** A trial against a boss, with a reward for each grade. */
export class TbTrialCopy extends record(
  {
    id: i32,
    BossId: names('monster', str),
    condition: str,
    conditionParam: str,
    /** Above 0: it can be passed with an S. */
    SCondition: i32,
    /** Above 0: it can be passed with an A. */
    ACondition: i32,
    ARewardMagic: list(';'),
    ARewardParam: lists(';', ','),
    SRewardMagic: list(';'),
    SRewardParam: lists(';', ','),
    /** Gifts offered after a failure: groups of keys, with an icon per group and a link per key. */
    failGiftKey: str,
    failGiftIcon: str,
    failGiftLink: names('link', str),
    needPower: i32,
    conditionTip: str,
    bossName: str,
    bossIcon: str,
    /** Effect of a victory with an S. */
    baoDian: i32,
  },
  {
    enterCheckFuncs: (row) => row.condition.split(';'),
    enterCheckParams: (row) => row.conditionParam.split(';'),
    failKeys: (row) => (row.failGiftKey ? nested(row.failGiftKey) : []),
    failIcons: (row) => (row.failGiftIcon ? row.failGiftIcon.split(';') : []),
    failLinks: (row) => (row.failGiftLink ? nested(row.failGiftLink) : []),
  },
) {
  get giftKey(): string[] | undefined {
    return this.failKeys[0];
  }

  /** The keys behind the first group. */
  get otherKey(): string[] | undefined {
    return this.failKeys.length > 1 ? this.failKeys.slice(1).flat() : undefined;
  }

  checkCanEnter(showTip?: boolean): boolean {
    return ConfigModel.checkCondition(this.enterCheckFuncs, this.enterCheckParams, '', showTip);
  }

  /** He lacks nothing but soul, if that; else he is told what. Nobody gathers it for a trial that is closed to him. */
  isWithinReach(showTip?: boolean): boolean {
    return ConfigModel.checkCondition(this.enterCheckFuncs, this.enterCheckParams, '', showTip, [SOUL]);
  }

  get level(): number {
    return Number(paramOf(this.enterCheckFuncs, this.enterCheckParams, 'checkLv') ?? 0);
  }

  /** The grades it can be passed with, the best first. */
  get conditions(): number[] {
    const grades: number[] = [];
    if (this.SCondition > 0) grades.push(GameEnum.TRIAL_CONDITION_S);
    if (this.ACondition > 0) grades.push(GameEnum.TRIAL_CONDITION_A);
    return grades;
  }

  /** The grade that counts as passed. */
  get passCondition(): number {
    return this.conditions[0] ?? 0;
  }

  /** The soul points it asks for. */
  get soulNum(): number {
    const param = paramOf(this.enterCheckFuncs, this.enterCheckParams, SOUL);
    return Number(param?.split(',')[0] ?? 0);
  }

  getIcon(key: string): string {
    return this.failIcons[this.failKeys.findIndex((keys) => keys.includes(key))] ?? '';
  }

  getLink(key: string): number {
    const group = this.failKeys.findIndex((keys) => keys.includes(key));
    return group < 0 ? 0 : Number(this.failLinks[group]?.[this.failKeys[group].indexOf(key)] ?? 0);
  }
}

/** In the order in which they are passed. Their ids only tell them apart. */
export const inOrderOfLevel = (trials: Record<string, TbTrialCopy>): TbTrialCopy[] =>
  Object.values(trials).sort((a, b) => a.level - b.level);
