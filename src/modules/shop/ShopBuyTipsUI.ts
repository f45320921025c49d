/*
 * Lays out the dialog in which a good is bought: the item's cell and the count panel stand side by
 * side, with a cancel and a buy button below them. It fixes places and names only, and attaches no
 * handlers to the buttons.
 */
import { box, dialog, embed, image } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { ShopCountMediator } from '../../ui/widgets/ShopCountMediator';

const { top, side, bottom } = dialogInset;

export const ShopBuyTipsUI = dialog(
  'ui.modules.shop.ShopBuyTipsUI',
  box({ width: 540, height: 316 }, [
    dialogFrame('Shop/buyTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 168 }),
    embed(Showpiece, { name: 'item', x: 44, y: top + gap.item }),
    embed(ShopCountMediator, { name: 'count', x: 216, centerY: -16 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 84, bottom }),
    mainButton({ name: 'btn_buy', label: '购 买', right: 84, bottom }),
  ]),
);
