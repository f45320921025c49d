/*
 * Lays out the dialog that asks before a purchase: a showpiece on a panel, rich text under it, and
 * two buttons at the bottom, the confirming one joined with the price. It has no behaviour of its
 * own; MarketBuyTipMediator fills the named parts and hangs its handlers on them, so a name
 * changed here has to change there as well.
 */
import { box, dialog, embed, image, richText } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { priced } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;

export const BuyTipsUI = dialog(
  'ui.modules.Market.BuyTipsUI',
  box({ width: 500, height: 380 }, [
    dialogFrame('Market/buyTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 200 }),
    embed(Showpiece, { name: 'box_icon', centerX: 0, y: top + gap.item }),
    richText({ name: 'htm_text', ...text.body, x: side, y: 218, width: 440, align: 'center' }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 70, bottom }),
    priced({ right: 70, bottom }, { name: 'lb_num' }, mainButton({ name: 'btn_sure', label: '购 买' })),
  ]),
);
