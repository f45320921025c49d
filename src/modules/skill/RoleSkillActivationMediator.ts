/*
 * Fills the page on which a skill is learned and carries out the learning. `initMdr` hides the
 * branch list and wires the pay button; `showSkill` then writes the chosen skill's figures, hints
 * and cost. Paying takes the skill selected in the model at that moment and uses its book from the
 * bag.
 */
import { TIP_LEVEL } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { color } from '../../ui/theme';
import { SkillManager } from '../../world/combat/skills/SkillManager';
import { SkillDataConst } from '../../world/entity/SkillDataConst';
import { RoleSkillPage } from './RoleSkillPage';
import type { SkillData } from './SkillData';
import { coolDownText, reachText } from './SkillDescTipMediator';
import { branches, branchNames, manaFor, SKILL_VIEW_TYPE_ACTIVATION } from './terms';

/**
 * The book is the first comma-separated field of the level-0 row's cost: a skill with ID 7 is
 * looked up under `7_0`.
 */
const bookOf = ({ ID }: SkillData) =>
  Global.model.props.getItemVoById(Global.model.skill.skillLvs[`${ID}_0`]?.lvUpCostPars.split(',')[0]);

/** Learning a skill, by using its book. */
export class RoleSkillActivationMediator extends RoleSkillPage {
  protected readonly viewType = SKILL_VIEW_TYPE_ACTIVATION;

  override get mdrName() {
    return 'RoleSkillActivationMediator';
  }

  protected override initMdr() {
    super.initMdr();
    const { cost, list_branches } = this._view;
    list_branches.visible = false;
    cost.onPay = () => Global.model.skill.curSelVo && this.learn(Global.model.skill.curSelVo);
  }

  protected showSkill(skill: SkillData) {
    const ui = this._view;
    const { costMagicList, costMagicListPar, cdTime, distance } = SkillManager.getSkillTemplate(skill.ID);
    const book = bookOf(skill);
    // The two lists run in parallel: if `CONDUM_MP` stands second in the first, index 1 picks the
    // second entry of the other, and its first value is the mana. Without such a cost the index is
    // -1, which finds nothing and gives 0.
    const mana = costMagicListPar?.[costMagicList?.indexOf(SkillDataConst.CONDUM_MP) ?? -1]?.[0] ?? 0;
    ui.lb_mana.text = String(manaFor(Number(mana), skill.growth));
    ui.lb_cd.text = coolDownText(cdTime);
    ui.lb_reach.text = reachText(distance);
    ui.lb_level.text = Global.model.user.getRoleLvStrByLv(skill.learningLv);
    ui.lb_level.color = skill.isOfAge || skill.isActivation ? color.bright : color.short;
    ui.box_growth.visible = skill.hasBranches;
    const aboutBranch = (type: number) =>
      Global.model.skill.getSkillSet(`branch${type}`) ?? skill.branchInfo(type);
    ui.lb_branches.text = branches.map((type) => `${branchNames[type]}：${aboutBranch(type)}`).join('\n');
    const growth = skill.hasBranches ? '在升级页修炼，可使技能更强' : '此技能无需修炼';
    const ways = [`可研读${book?.name ?? '技能书'}`, Global.model.skill.getSkillSet('otherWay')];
    // The other way of learning may have no text; the filter drops it so that no stray comma is
    // left.
    ui.lb_hint.text = skill.isActivation ? growth : ways.filter(Boolean).join('，');
    ui.cost.isAllowed = skill.isOfAge;
    this.showCost(skill.isActivation ? undefined : skill.activationCost, skill.isActivation ? '已激活' : '');
  }

  private learn(skill: SkillData) {
    const { propsProxy, tips } = Global.model;
    const book = bookOf(skill);
    // The level is tested before the book is used, so a character too low gets the tip and keeps
    // the book. Without a known book nothing happens.
    if (!skill.isOfAge) return tips.showTip(TIP_LEVEL, null, skill.learningLv);
    if (book) propsProxy.usePropByBaseID(book.id, 1);
  }
}
