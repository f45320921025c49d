import { box, build, control, image, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { skillPicture, skillTemplate } from '../cells/SkillIcon';
import { SkillIconView } from '../cells/SkillIconView';
import { color, text } from '../theme';
import { fitText } from './fitText';

const SLOT = { width: 96, height: 94, frame: 70, icon: 56 } as const;

export interface SkillSlot {
  readonly skillId: string | number;
  readonly isActive: boolean;
  /** Stands in place of the name while it is not active: "3阶解锁". */
  readonly lockText?: string;
}

const slot = box({ width: SLOT.width, height: SLOT.height }, [
  box({ centerX: 0, width: SLOT.frame, height: SLOT.frame }, [
    image({ skin: 'Common/jinengkuang.png' }),
    image({ name: 'img_icon', centerX: 0, centerY: 0, width: SLOT.icon, height: SLOT.icon }),
    image({ name: 'img_lock', skin: 'GameMain/img_lock.png', right: 0, bottom: 0, width: 22, height: 24 }),
  ]),
  label({ name: 'lb_name', ...text.overlay, y: SLOT.frame + 2, width: SLOT.width, align: 'center' }),
]);
const makeSlot = () => build(slot);

/** Skills side by side, grey and locked until they are active. It is as wide as they are: place it with `centerX`. */
export class SkillSlots extends Node {
  onPick: ((index: number) => void) | undefined;
  /** A skill's description shows while the pointer rests on it. */
  hasTips = false;
  private _skills: readonly SkillSlot[] = [];
  private readonly _slots: ReturnType<typeof makeSlot>[] = [];

  show(skills: readonly SkillSlot[]) {
    const { _slots: slots } = this;
    this._skills = skills;
    while (slots.length < skills.length) slots.push(this.addSlot(slots.length));
    slots.forEach((one, i) => (one.visible = i < skills.length));
    skills.forEach(({ skillId, isActive, lockText }, i) => {
      const { img_icon, img_lock, lb_name } = slots[i];
      const skill = skillTemplate(skillId);
      img_icon.skin = skillPicture(skill);
      img_icon.gray = img_lock.visible = !isActive;
      lb_name.color = isActive ? color.bright : color.caption;
      fitText(lb_name, (!isActive && lockText) || (skill?.name ?? ''));
    });
    this.size(skills.length * SLOT.width, SLOT.height);
  }

  /** For a red dot, or for a tip to hang from. */
  at(index: number): Node | undefined {
    return this._slots[index];
  }

  private addSlot(index: number) {
    const one = this.addChild(makeSlot().pos(index * SLOT.width, 0));
    one.on('click', this, () => this.onPick?.(index));
    if (this.hasTips) SkillIconView.describe(one, () => this._skills[index]?.skillId);
    return one;
  }
}

export const skillSlots = control<SkillSlots, NodeProps & { hasTips?: boolean }>(SkillSlots);
