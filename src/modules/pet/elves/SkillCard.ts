import { box, image, label, richText, view } from '../../../kit/display/layout';
import { skillPicture, skillTemplate } from '../../../ui/cells/SkillIcon';
import { fontSize, text } from '../../../ui/theme';
import { inSheet } from '../layoutParts';
import type { TbElvesSkill } from '../tables';

const SkillCardUI = view(
  'ui.modules.Pet.SkillCardUI',
  box({ width: inSheet.width, height: 88 }, [
    image({ skin: 'Common/row.png', width: inSheet.width, height: 88 }),
    image({ name: 'btnAtt', x: 12, y: 12, width: 64, height: 64 }),
    image({ name: 'jhImg', skin: 'Pet/djjs.png', right: 12, y: 12 }),
    label({ name: 'lb_name', ...text.value, x: 88, y: 14 }),
    richText({
      name: 'desc',
      ...text.caption,
      fontSize: fontSize.small,
      x: 88,
      y: 42,
      width: 274,
      wordWrap: true,
    }),
  ]),
);

/** A skill with its description; grey and marked until it is active. */
export class SkillCard extends SkillCardUI {
  set dataSource(record: TbElvesSkill | undefined) {
    if (!record) return;
    const skill = skillTemplate(record.skillID);
    this.btnAtt.skin = skillPicture(skill);
    this.btnAtt.gray = this.jhImg.visible = !record.isActivation;
    this.lb_name.text = skill?.name ?? '';
    this.desc.html = skill?.desc1 ?? '';
  }
}
