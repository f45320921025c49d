/*
 * Lays out the rename dialog: the card's cell on the left, its title and the input field beside
 * it, and the two buttons below. The content hangs on `top`, so it moves with the inset of the
 * frame.
 */
import { box, dialog, embed, image, label, textInput } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;

/**
 * The field lies inside its picture with 14 to spare on either side (196 to 484 against 210 to
 * 470), so move both together. Its `prompt` also serves ChangeRoleNameMediator as the tip for an
 * empty name.
 */
export const ChangeRoleNameUI = dialog(
  'ui.tips.ChangeRoleNameUI',
  box({ width: 540, height: 316 }, [
    dialogFrame('bigImage/Rename/title.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 168 }),
    image({ skin: 'Common/halo.png', x: 40, y: top + 8, blend: 'add', alpha: 0.55 }),
    box({ name: 'box_item', x: 73, y: top + 41, width: 84, height: 84 }, [
      embed(PropsView, { name: 'prop', scale: 1.36 }),
    ]),
    label({ name: 'lb_title', ...text.heading, text: '改名卡', x: 200, y: top + 41 }),
    image({ skin: 'Common/input.png', x: 196, y: top + 77, width: 288, height: 48 }),
    textInput({
      name: 'text_name',
      ...text.value,
      prompt: '请输入新的名字',
      promptColor: color.faint,
      x: 210,
      y: top + 77,
      width: 260,
      height: 48,
      valign: 'middle',
    }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 84, bottom }),
    mainButton({ name: 'btn_sure', label: '确 定', right: 84, bottom }),
  ]),
);
