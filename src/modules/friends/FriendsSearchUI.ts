/*
 * Lays out the dialog for typing a name; the names given here are the fields by which its mediator
 * reaches input and button.
 */
import { box, dialog, image, textInput } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
/**
 * Shared by the input's picture and its text, to keep them in line. The text is 12 narrower at
 * each side: 72 to 408 within 60 to 420.
 */
const field = { y: top + 28, height: 48 } as const;

export const FriendsSearchUI = dialog(
  'ui.modules.Friend.FriendsSearchUI',
  box({ width: 480, height: 256 }, [
    dialogFrame('Friend/tianjiahaoyou.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 104 }),
    image({ skin: 'Common/input.png', x: 60, width: 360, ...field }),
    textInput({
      name: 'input_name',
      ...text.value,
      promptColor: color.faint,
      x: 72,
      width: 336,
      ...field,
      align: 'center',
      valign: 'middle',
      maxChars: 20,
    }),
    mainButton({ name: 'btn_send', label: '确 定', centerX: 0, bottom }),
  ]),
);
