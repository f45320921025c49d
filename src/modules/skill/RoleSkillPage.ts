import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { skillPicture } from '../../ui/cells/SkillIcon';
import { Choice } from '../../ui/frame/Choice';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { RoleSkillUI } from './RoleSkillUI';
import type { SkillData } from './SkillData';

const TIP_ITEMS_SHORT = 301;

/** What both pages of the skill window have: the list, the chosen skill's banner, and the button with its cost. */
export abstract class RoleSkillPage extends UIBase<InstanceType<typeof RoleSkillUI>> {
  /** `SKILL_VIEW_TYPE_ACTIVATION` or `SKILL_VIEW_TYPE_UPLEVEL`. */
  protected abstract readonly viewType: number;

  protected abstract showSkill(skill: SkillData): void;

  /** What the player has picked on any page of the skill window; another window that borrows a page has none. */
  protected get picked(): Choice<SkillData> | undefined {
    return this._params instanceof Choice ? this._params : undefined;
  }

  protected override initMdr() {
    const { skill } = Global.model;
    const { list_skills, cost } = (this._view = new RoleSkillUI());
    list_skills.renderHandler = (cell) => (cell.chosen = cell.dataSource === skill.curSelVo);
    list_skills.clickHandler = ({ dataSource: record }) => {
      if (record) this.picked?.pick(record);
      this.choose(record);
    };
    cost.button.on(
      'click',
      this,
      () => cost.isAllowed && !cost.isEnough && Global.model.tips.showTip(TIP_ITEMS_SHORT),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.ROLE_SKILL_UPDATE, this.refresh);
    this.subscribe(EventEnum.ROLE_SKILL_UPDATE_LEVEL, this.refresh);
    this.subscribe(EventEnum.ROLE_SKILL_UPDATE_TYPE, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
  }

  protected override opened() {
    const { skill } = Global.model;
    skill.curViewType = this.viewType;
    this._view.img_banner.skin = `bigImage/RoleSkill/job${skill.curJob}.png`;
    const { curSelVo: current, mySkillList, firstCanUpIndex } = skill;
    const keeps = isFilledAnew() || this.picked?.value === current;
    if (keeps && current && this.lists(current)) return this.refresh();
    const proposed = mySkillList[firstCanUpIndex];
    this.choose(this.lists(proposed) ? proposed : mySkillList.find(this.lists, this));
  }

  /** Whether the page has anything to say of a skill. */
  protected lists(skill: SkillData | undefined): boolean {
    return !!skill;
  }

  protected choose(record: SkillData | undefined) {
    if (!record) return;
    Global.model.skill.curSelVo = record;
    record.curSelType = record.firstCanUpIndex;
    this.refresh();
  }

  /** The button with the item that it takes; without one, a word in its place. */
  protected showCost(cost: readonly string[] | undefined, done: string) {
    const ui = this._view;
    ui.cost.visible = !!cost;
    ui.lb_done.text = cost ? '' : done;
    if (cost) ui.cost.show('consumItem', cost.join());
  }

  private refresh() {
    const ui = this._view;
    const { mySkillList, curSelVo: skill } = Global.model.skill;
    ui.list_skills.array = mySkillList.filter(this.lists, this);
    if (!skill) return;
    ui.img_icon.skin = skillPicture(skill.baseData);
    ui.lb_name.text = skill.baseData?.name ?? '';
    ui.html_desc.html = skill.curInfo;
    this.showSkill(skill);
  }
}
