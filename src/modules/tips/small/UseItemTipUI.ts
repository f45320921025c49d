/*
 * Lays out the offer to use an item: the item on the left of a panel, its text on the right, and
 * two buttons below. UseItemTipMediator fills it and handles the clicks.
 */
import { box, dialog, embed, image, richText } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;

/**
 * Both buttons stand 84 from their edge, which keeps the pair symmetrical whatever the window's
 * width.
 */
export const UseItemTipUI = dialog(
  'ui.tips.UseItemTipUI',
  box({ width: 540, height: 316 }, [
    dialogFrame('Tipscommon/useItemTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 168 }),
    embed(Showpiece, { name: 'item', x: 44, y: top + gap.item }),
    richText({
      name: 'html_desc',
      ...text.body,
      x: 208,
      centerY: -18,
      width: 280,
      leading: 8,
      wordWrap: true,
    }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 84, bottom }),
    mainButton({ name: 'btn_buy', label: '使 用', right: 84, bottom }),
  ]),
);
