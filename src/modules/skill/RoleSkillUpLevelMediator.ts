/*
 * Shows the branches of the chosen skill and asks the server to raise the selected one, also
 * repeatedly through the button's RepeatingRaise. raise notes the item that is due and sends the
 * request; raised, on the level event, compares that item with the one due next and plays a flash
 * on the branch's cell. Which skill and branch are meant is kept in the skill model, not here.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import type { BranchOf } from './BranchItem';
import { RoleSkillPage } from './RoleSkillPage';
import type { SkillData } from './SkillData';
import { branches, SKILL_VIEW_TYPE_UPLEVEL } from './terms';

const FLASH = 'shengjie';

/** Raising the branches of a learned skill. */
export class RoleSkillUpLevelMediator extends RoleSkillPage {
  protected readonly viewType = SKILL_VIEW_TYPE_UPLEVEL;
  private _raise!: RepeatingRaise;
  /** The item that the last raise took. */
  private _paid: string | undefined;

  override get mdrName() {
    return 'RoleSkillUpLevelMediator';
  }

  protected override initMdr() {
    // Goes first, since it creates the view that the rest works on.
    super.initMdr();
    const ui = this._view;
    // It would cover list_branches, which has the same place.
    ui.box_learn.visible = false;
    ui.cost.label = '升 级';
    this._raise = ui.cost.repeating(() => this.raise());
    ui.list_branches.clickHandler = ({ dataSource }) => dataSource && this.chooseBranch(dataSource);
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.ROLE_SKILL_UPDATE_LEVEL, this.raised);
    // Sent after the subscriptions, so that the answer finds its listeners.
    Global.model.skillProxy.sendRoleSkillUpDateLevel();
  }

  protected override lists(skill: SkillData | undefined) {
    // A skill without branch rows is left out of the list, and opened of the base class won't
    // propose it either.
    return !!skill?.hasBranches;
  }

  protected showSkill(skill: SkillData) {
    const ui = this._view;
    // New pairs on each refresh, which is why raised looks for its cell by type and not by object.
    ui.list_branches.array = branches.map((type): BranchOf => ({ skill, type }));
    ui.lb_hint.text = skill.isActivation ? '选择一脉，以武学残页与秘卷修炼' : '激活该技能后方可修炼';
    ui.cost.isAllowed = skill.isActivation;
    // There is no cost at the last level: the button goes and the word takes its place.
    this.showCost(skill.getCostArr(skill.curSelType), '已满级');
  }

  /**
   * Tells whether a request went out; false too when no skill is chosen.
   */
  private raise(): boolean {
    const { skill, skillProxy, tips } = Global.model;
    const { ID, curSelType, isActivation } = skill.curSelVo ?? {};
    if (ID === undefined || curSelType === undefined) return false;
    // Noted before sending, because getCostArr depends on the level that the answer changes.
    this._paid = skill.curSelVo?.getCostArr(curSelType)?.[0];
    if (isActivation) skillProxy.sendRoleSkillUpLevel(ID, curSelType);
    else tips.showCommonTip('请先激活该技能');
    return !!isActivation;
  }

  private chooseBranch({ skill, type }: BranchOf) {
    this.picked?.pick(skill);
    skill.curSelType = type;
    // The redrawing hangs on this event, so the type has to be set before it.
    MessageManager.event(EventEnum.ROLE_SKILL_UPDATE_TYPE);
  }

  private raised() {
    const { curSelVo: skill } = Global.model.skill;
    const type = skill?.curSelType;
    // Whoever spends his pages by holding the button doesn't mean his rare books.
    const next = skill?.getCostArr(skill.curSelType)?.[0];
    // At the last level next is undefined, which counts as a change of item as well.
    this._raise.answered(next !== this._paid);
    const cell = this._view.list_branches.cells.find(({ dataSource }) => dataSource?.type === type);
    if (cell) this.playSpriteEffect(cell, FLASH, cell.img_sign, { loop: false });
  }
}
