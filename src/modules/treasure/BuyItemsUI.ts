/*
 * Lays out the dialog in which missing keys are bought: a summary, two item cells, a count with
 * its price, a checkbox and two buttons. It holds no behaviour; BuyItemsTipMediator reaches the
 * parts by their names, so a name changed here must change there too.
 */
import { box, checkBox, dialog, embed, image, label } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { pricedCount } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
/**
 * Used for the dialog and for the summary label, which keeps the centred text in the middle of the
 * dialog.
 */
const WIDTH = 540;

export const BuyItemsUI = dialog(
  'ui.tips.BuyItemsUI',
  box({ width: WIDTH, height: 392 }, [
    dialogFrame('Treasure/buyTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 200 }),
    label({ name: 'lb_name', ...text.body, y: 76, width: WIDTH, align: 'center', leading: gap.item }),
    embed(PropsView, { name: 'box0', x: 56, y: 150 }),
    embed(PropsView, { name: 'box1', x: 140, y: 150 }),
    pricedCount({ x: 220, y: 146 }, 'lb_num2'),
    checkBox({
      name: 'check_remind',
      skin: 'Common/checkbox.png',
      label: '不再提示，钥匙不足时直接购买',
      labelSize: fontSize.small,
      labelColors: color.caption,
      x: 140,
      y: 268,
    }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 84, bottom }),
    mainButton({ name: 'btn_buy', label: '购 买', right: 84, bottom }),
  ]),
);
