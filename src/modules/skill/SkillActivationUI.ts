/*
 * Builds the dialog that presents a newly learned skill. SkillActivationModule fills img_icon,
 * lb_name and html_desc and listens to btn_sure; btn_close, which it uses too, isn't named here
 * but comes with the shared dialog parts.
 */
import { box, dialog, image, label, richText } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

/**
 * The description is 96 narrower and begins at 48, which leaves it 384 with equal margins.
 */
const WIDTH = 480;
const { top, side, bottom } = dialogInset;

export const SkillActivationUI = dialog(
  'ui.modules.skill.SkillActivationUI',
  box({ width: WIDTH, height: 456 }, [
    dialogFrame('RoleSkill/learnedTitle.png'),
    image({ skin: 'bigImage/RoleSkill/learned.png', x: side, y: top, width: WIDTH - 2 * side, height: 240 }),
    image({ skin: 'RoleSkill/setting.png', centerX: 0, y: top }),
    image({ name: 'img_icon', centerX: 0, y: top + 52, width: 96, height: 96 }),
    label({ name: 'lb_name', ...text.title, y: top + 194, width: WIDTH, align: 'center' }),
    richText({
      name: 'html_desc',
      ...text.body,
      x: 48,
      y: 308,
      width: WIDTH - 96,
      align: 'center',
      wordWrap: true,
      leading: gap.tight,
    }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, bottom }),
  ]),
);
