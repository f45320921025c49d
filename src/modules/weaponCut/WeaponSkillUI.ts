/*
 * Lays out the skill dialog: the skill's picture, name and text above, the way to activate it
 * below. The names given here are the fields through which `WeaponSkillMediator` fills it.
 */
import { box, dialog, image, label, richText } from '../../kit/display/layout';
import { closeButton, dialogGround, dialogInset } from '../../ui/frame/dialogFrame';
import { color, fontSize, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
/**
 * Left edge of the texts and the skill frame. The rich text is 300 wide, which leaves 50 on either
 * side of the 400.
 */
const x = 50;

/**
 * `img_yjh` and `btn_use` are both centred at the foot, since the mediator shows just one of them.
 */
export const WeaponSkillUI = dialog(
  'ui.modules.Equipment.WeaponSkillUI',
  box({ width: 400, height: 400 }, [
    dialogGround('WeaponCut/skillTitle.png'),
    closeButton('but_close'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 252 }),
    image({ skin: 'Common/jinengkuang.png', x, y: 72 }),
    image({ name: 'icon', x: x + 7, y: 79, width: 56, height: 56 }),
    label({ name: 'lbl_name', text: '破军', ...text.title, x: 136, y: 90 }),
    label({ text: '技能描述：', ...text.caption, x, y: 156 }),
    richText({ name: 'lbl_skilldesc', fontSize: fontSize.body, color: color.text, x, y: 182, width: 300 }),
    label({ text: '激活方式：', ...text.caption, x, y: 242 }),
    label({ name: 'lbl_desc', text: '购买破军礼包', ...text.value, x, y: 268 }),
    image({ name: 'img_yjh', skin: 'ButtonTitle/yijihuo.png', centerX: 0, y: 330 }),
    mainButton({ name: 'btn_use', label: '立即购买', centerX: 0, bottom }),
  ]),
);
