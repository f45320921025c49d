/*
 * Draws one branch of a skill as a card. The layout fixes the named parts, and assigning
 * `dataSource` fills them in one pass from the skill's own state. The card keeps no copy of levels
 * or texts, so after the skill changes it must be assigned again to show the change.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import type { SkillData } from './SkillData';
import { branchNames } from './terms';

const size = { width: 229, height: 232 } as const;
const line = {
  fontSize: fontSize.small,
  x: gap.item,
  width: size.width - 2 * gap.item,
  align: 'center',
} as const;

const BranchItemUI = view(
  'ui.modules.skill.BranchItemUI',
  box(size, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...size }),
    image({ name: 'img_sign', skin: 'RoleSkill/branch1.png', centerX: 0, y: gap.tight }),
    label({ name: 'lb_name', ...text.heading, y: 112, width: size.width, align: 'center' }),
    label({ name: 'lb_now', ...text.body, ...line, y: 145 }),
    label({ name: 'lb_next', ...text.body, ...line, y: 174, color: color.enough }),
    image({ name: 'img_dot', skin: 'GameMain/RedPoint.png', right: 10, y: 10 }),
  ]),
);

export interface BranchOf {
  readonly skill: SkillData;
  readonly type: number;
}

/** A branch of a skill: what it does now, and at its next level. */
export class BranchItem extends BranchItemUI {
  private _branch: BranchOf | undefined;

  get dataSource(): BranchOf | undefined {
    return this._branch;
  }
  /**
   * An undefined branch is stored, but the parts keep what they last showed.
   */
  set dataSource(branch: BranchOf | undefined) {
    this._branch = branch;
    if (!branch) return;
    const { skill, type } = branch;
    // An empty answer for the level one further on means there is none, and the card then says
    // that the branch is complete.
    const next = skill.branchInfo(type, 1);
    this.img_bg.skin = type === skill.curSelType ? 'Common/rowLight.png' : 'Common/row.png';
    this.img_sign.skin = `RoleSkill/branch${type}.png`;
    this.img_sign.gray = !skill.isActivation;
    this.lb_name.text = `${branchNames[type]} ${skill.levelArr[type]}重`;
    // Level 0 has no effect to describe, so a fixed text stands in; from level 1 on, `branchInfo`
    // gives the current effect.
    this.lb_now.text = skill.levelArr[type] ? skill.branchInfo(type) : '尚未修炼';
    this.lb_next.text = next ? `下一重\n${next}` : '已臻化境';
    this.img_dot.visible = skill.getIsCanUpByType(type);
  }
}
