import { box, dialog, image, label } from '../../../kit/display/layout';
import { dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { nameField } from '../look';

const { top, side, bottom } = dialogInset;

export const FamilyEditNameUI = dialog(
  'ui.modules.Family.FamilyEditNameUI',
  box({ width: 520, height: 290 }, [
    dialogGround('Family/renameTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 138 }),
    nameField(82),
    label({ text: '改名花费', ...text.caption, x: 60, y: 148 }),
    image({ name: 'img_consume2', x: 150, y: 144, width: 28, height: 28 }),
    label({ name: 'lb_consume2', ...text.value, x: 184, y: 148 }),
    sideButton({ name: 'btn_editNameCancel', label: '取 消', x: 76, bottom }),
    mainButton({ name: 'btn_editNameSure', label: '确 定', right: 76, bottom }),
  ]),
);
