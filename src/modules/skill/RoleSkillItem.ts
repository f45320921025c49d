/*
 * Shows one skill as a row of a list: icon, name, state and a dot when something can be raised.
 * Assigning `dataSource` redraws the row from the skill, while `chosen` changes nothing but the
 * background. The two are independent, so a row given another skill keeps its highlight until
 * `chosen` is set again.
 */
import { Global } from '../../core/Global';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { skillTemplate } from '../../ui/cells/SkillIcon';
import { SkillIconView } from '../../ui/cells/SkillIconView';
import { color, fontSize, text } from '../../ui/theme';
import type { SkillData } from './SkillData';
import { branches, branchNames } from './terms';

const size = { width: 308, height: 139 } as const;

const RoleSkillItemUI = view(
  'ui.modules.skill.RoleSkillItemUI',
  box(size, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...size }),
    embed(SkillIconView, { name: 'icon', x: 20, y: 29, scale: 1.3 }),
    image({ name: 'img_lock', skin: 'GameMain/img_lock.png', x: 74, y: 76, mouseEnabled: false }),
    label({ name: 'lb_name', ...text.heading, x: 118, y: 36 }),
    label({ name: 'lb_state', ...text.caption, fontSize: fontSize.small, x: 118, y: 78 }),
    image({ name: 'img_dot', skin: 'GameMain/RedPoint.png', right: 10, y: 10 }),
  ]),
);

/** A skill in the window's list. */
export class RoleSkillItem extends RoleSkillItemUI {
  private _skill: SkillData | undefined;

  get dataSource(): SkillData | undefined {
    return this._skill;
  }
  set dataSource(skill: SkillData | undefined) {
    this._skill = skill;
    // A row without a skill is hidden, so its old texts need no clearing.
    this.visible = !!skill;
    if (!skill) return;
    const { isActivation, isCanActivation, isOfAge, learningLv, levelArr, hasBranches } = skill;
    const tooYoung = () => `${Global.model.user.getRoleLvStrByLv(learningLv)}可激活`;
    // The first case that fits wins: ready to activate, then old enough but not ready, then the
    // level still to be reached.
    const unlearned = isCanActivation ? '可激活' : isOfAge ? '未激活' : tooYoung();
    this.icon.dataSource = skillTemplate(skill.ID);
    // One value drives both: an unlearned skill has a grey icon and a lock, a learned one neither.
    this.icon.gray = this.img_lock.visible = !isActivation;
    this.lb_name.text = skill.baseData?.name ?? '';
    const levels = branches.map((type) => `${branchNames[type]}${levelArr[type]}`).join('  ');
    // A skill with branches lists the level of each; one without has no levels to show, so it just
    // says that it is active.
    const learned = hasBranches ? levels : '已激活';
    this.lb_state.text = isActivation ? learned : unlearned;
    this.lb_state.color = isActivation ? color.caption : isCanActivation ? color.enough : color.faint;
    this.img_dot.visible = skill.isCanUp;
  }

  set chosen(isChosen: boolean) {
    this.img_bg.skin = isChosen ? 'Common/rowLight.png' : 'Common/row.png';
  }
}
