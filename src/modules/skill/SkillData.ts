import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { paramOf } from '../../core/tables/derived';
import { effectsOf, type SkillLvVo } from '../../core/tables/SkillLvVo';
import type { TbSkill } from '../../core/tables/TbSkill';
import type { TbRoleSkill } from './tables';
import { branches, growthOf, type SkillGrowth, SKILL_VIEW_TYPE_ACTIVATION } from './terms';

/** An item's id, and a count. */
type Cost = readonly string[];

const holds = (cost: Cost | undefined) =>
  !!cost && Global.model.props.checkItemEnough(cost[0], Number(cost[1]));

/** How far the player has come with a skill. There is one for each skill, whichever list shows it. */
export class SkillData {
  isActivation = false;
  /** The branch that the window shows. */
  curSelType = 1;
  lv = 0;
  /** Levels by branch; the first entry is not used. */
  readonly levelArr = [0, 0, 0, 0];

  constructor(readonly ID: string) {}

  get baseData(): TbSkill | undefined {
    return Global.model.tabBase.tbSkillData[this.ID];
  }

  get LevelBaseData(): SkillLvVo | undefined {
    return Global.model.skill.skillLvs[`${this.ID}_${this.lv}`];
  }

  /** What every job can learn doesn't grow. */
  get hasBranches(): boolean {
    return !!this.branchRow(branches[0]);
  }

  /** What a branch does now, or so many levels later; empty beyond its last level. */
  branchInfo(type: number, later = 0): string {
    const text = Global.model.skill.roleSkillDescribeObj[`${this.ID}_${type}`]?.describe;
    const row = this.branchRow(type, later);
    return text && row ? StringUtils.replace(text, row.param.split(',')) : '';
  }

  get curInfo(): string {
    return StringUtils.replace(this.baseData?.desc1 ?? '', this.figures);
  }

  /** What its branches make of it, where the tables tell what a branch is for: the realm reckons with the same. */
  get growth(): SkillGrowth {
    const { skill } = Global.model;
    return growthOf((type) => (skill.getSkillSet(`branch${type}`) ? this.branchRow(type)?.param : undefined));
  }

  /** Fill the placeholders of its description. Damage and healing are what the branches have made of them. */
  get figures(): string[] {
    const { dscParams = '', hurtRatio, mod = '' } = this.LevelBaseData ?? {};
    const { power } = this.growth;
    const strengths = [hurtRatio, Number(effectsOf(mod).get('heal')?.[0])];
    return dscParams
      .split(',')
      .map((figure) =>
        power > 1 && strengths.includes(Number(figure))
          ? StringUtils.color(Math.round(Number(figure) * power), ColorUtils.YELLOW_TEXT)
          : figure,
      );
  }

  /** Of the branch's next level, which stands in the row of its present one; nothing at its last. */
  getCostArr(type: number): Cost | undefined {
    return this.branchRow(type, 1) && this.branchRow(type)?.upCostArr;
  }

  get activationCost(): Cost | undefined {
    const [first] = this.LevelBaseData?.lvUpCostPars.split(';') ?? [];
    return first ? first.split(',') : undefined;
  }

  getIsCanUpByType(type: number): boolean {
    return this.isActivation && holds(this.getCostArr(type));
  }

  get isCanUpLevel(): boolean {
    return branches.some((type) => this.getIsCanUpByType(type));
  }

  /** The player's level from which it can be learned. */
  get learningLv(): number {
    const { lvUpCondition = '', lvUpPars = '' } = Global.model.skill.skillLvs[`${this.ID}_0`] ?? {};
    return Number(paramOf(lvUpCondition.split(';'), lvUpPars.split(';'), 'checkLevel')) || 1;
  }

  get isOfAge(): boolean {
    return Global.model.user.lv >= this.learningLv;
  }

  get isCanActivation(): boolean {
    return !this.isActivation && this.isOfAge && holds(this.activationCost);
  }

  /** Whatever the window's present page does. */
  get isCanUp(): boolean {
    const isActivating = Global.model.skill.curViewType === SKILL_VIEW_TYPE_ACTIVATION;
    return isActivating ? this.isCanActivation : this.isCanUpLevel;
  }

  /** The first branch that can be raised, else the first. */
  get firstCanUpIndex(): number {
    return branches.find((type) => this.getIsCanUpByType(type)) ?? branches[0];
  }

  private branchRow(type: number, later = 0): TbRoleSkill | undefined {
    return Global.model.skill.roleSkillBaseObj[`${this.ID}_${type}${this.levelArr[type] + later}`];
  }
}
