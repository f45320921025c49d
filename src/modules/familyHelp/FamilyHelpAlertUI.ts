/*
 * Lays out the confirmation: a panel with a wrapped text, one item below it and two buttons at the
 * bottom. `FamilyHelpAlertMediator` fills `html_desc` and `list_prop`; the `btn_close` it uses
 * comes with the frame.
 */
import { box, dialog, embed, image, richText } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
/**
 * The text and the item are centred by it: 520 - 108 = 412 with 54 on either side, and (520 - 62)
 * / 2 = 229.
 */
const WIDTH = 520;

export const FamilyHelpAlertUI = dialog(
  'ui.modules.FamilyHelp.FamilyHelpAlertUI',
  box({ width: WIDTH, height: 340 }, [
    dialogFrame('FamilyHelp/alertTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 188 }),
    richText({
      name: 'html_desc',
      ...text.body,
      x: 54,
      y: 80,
      width: WIDTH - 108,
      align: 'center',
      wordWrap: true,
      leading: gap.item,
    }),
    embed(PropsView, { name: 'list_prop', x: (WIDTH - 62) / 2, y: 158 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 76, bottom }),
    mainButton({ name: 'btn_buy', label: '仍去协助', right: 76, bottom }),
  ]),
);
