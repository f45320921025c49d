/*
 * Draws one skill as a small disc. The layout gives the named parts, and setting `dataSource`
 * fills them from a table record by way of the skill's template.
 */
import type { TbElvesSkill } from '../../core/tables/TbElvesSkill';
import type { TbNvShenSkill } from '../../core/tables/TbNvShenSkill';
import { box, image, label, view } from '../../kit/display/layout';
import { skillPicture, skillTemplate } from '../../ui/cells/SkillIcon';
import { text } from '../../ui/theme';

const SkillDiscUI = view(
  'ui.modules.Pet.SkillDiscUI',
  box({ width: 88, height: 88 }, [
    image({ name: 'btnAtt', x: 12, width: 64, height: 64 }),
    label({ name: 'lb_name', ...text.overlay, y: 66, width: 88, align: 'center' }),
  ]),
);

/** A skill's picture and name; grey until it is active. */
export class SkillDisc extends SkillDiscUI {
  set dataSource(record: TbElvesSkill | TbNvShenSkill | undefined) {
    // Without a record the disc keeps what it showed before.
    if (!record) return;
    const skill = skillTemplate(record.skillID);
    this.btnAtt.skin = skillPicture(skill);
    this.btnAtt.gray = !record.isActivation;
    // A skill without a template has no name to show.
    this.lb_name.text = skill?.name ?? '';
  }
}
