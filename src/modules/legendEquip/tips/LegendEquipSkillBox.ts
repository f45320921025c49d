/*
 * Draws the skill of a suit, with its members on request, for use inside a larger tooltip.
 * `updateView` fills the box from the suit, stacks its parts and sets the height to match; it
 * returns the box itself, so a caller can place it at once.
 */
import { TEXT_ACTIVE, TEXT_INACTIVE } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import type { LegendSuitVo } from '../LegendSuitVo';
import { BOX_WIDTH, boxTitle, drawMembers, LINE, small, TITLE_HEIGHT, toneOf } from './suitParts';

const ICON = 58;
const beside = { ...small, x: ICON + gap.item } as const;

export const LegendEquipSkillBoxUI = view(
  'ui.tips.LegendEquipSkillBoxUI',
  box({ width: BOX_WIDTH }, [
    boxTitle('附带技能'),
    label({ name: 'lb_suitName', ...text.value, x: gap.tight }),
    box({ name: 'box_content', x: gap.tight }, [
      box({ name: 'box_name' }),
      box({ name: 'box_skill' }, [
        image({ name: 'img_skill', width: ICON, height: ICON }),
        label({ name: 'lb_skillName', ...beside }),
        label({ name: 'lb_status', ...small, x: 160 }),
        label({ name: 'lb_desc', ...beside, y: 22, width: 258, wordWrap: true, leading: gap.tight }),
      ]),
    ]),
  ]),
);

/** The skill that the suit of all slots brings. */
export class LegendEquipSkillBox extends LegendEquipSkillBoxUI {
  updateView(suit: LegendSuitVo, hasNames = false, hasTitle = true): this {
    const { suitName, needCounts, buffInfo, buffDesc, color } = suit.baseData;
    // `parseInt` stops at the "#" between stages, so "4#8" gives 4: the first stage decides.
    const isActive = parseInt(needCounts, 10) <= suit.activeCount;
    const { box_content, box_skill, lb_desc } = this;
    this.box_title.visible = hasTitle;
    // The suit's name with its count, such as 3/8, takes the place of the title when that is
    // hidden.
    this.lb_suitName.text = hasTitle ? '' : `${suitName}(${suit.activeCount}/${needCounts})`;
    this.lb_suitName.color = color;
    box_content.y = hasTitle ? TITLE_HEIGHT : LINE;
    // Clears the members of the last call, which would otherwise remain when the box is filled
    // again.
    this.box_name.destroyChildren();
    box_skill.y = hasNames ? drawMembers(this.box_name, suit) : 0;
    this.img_skill.skin = Global.buffIconPath + buffInfo[1];
    this.lb_skillName.text = buffInfo[0];
    this.lb_status.text = `[${Lang.get(isActive ? TEXT_ACTIVE : TEXT_INACTIVE)}]`;
    this.lb_status.color = lb_desc.color = toneOf(isActive);
    lb_desc.text = buffDesc;
    // Must follow the text, since the wrapped description's height depends on it. A height of 50
    // gives 22 + 50 = 72; one of 20 gives 42, and the icon's 58 counts instead.
    this.height = box_content.y + box_skill.y + Math.max(ICON, lb_desc.y + lb_desc.height);
    return this;
  }
}
