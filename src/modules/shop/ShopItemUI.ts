/*
 * Lays out the card of one good, from the item's cell at the top to the price and buy button at
 * the bottom. `ShopItem` extends the view and reaches the parts by the names given here.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { limitOnCard } from '../../ui/widgets/limitLine';
import { priced } from '../../ui/widgets/Price';

/**
 * Shared with `ShopItem`, which centres the limit line by it, so card and line keep the same
 * width.
 */
export const CARD_WIDTH = 186;

/**
 * The `y` of `img_total` is only a start, since `ShopItem` sets it anew for each good.
 */
export const ShopItemUI = view(
  'ui.modules.shop.ShopItemUI',
  box({ width: CARD_WIDTH, height: 240 }, [
    image({ skin: 'Shop/card.png' }),
    embed(Showpiece, { name: 'item', x: 18, y: 25 }),
    box({ name: 'box_discount', x: 2, y: 44 }, [
      image({ skin: 'Common/DiscountBg.png', width: 62, height: 26 }),
      label({ name: 'lb_discount', ...text.overlay, x: 3, height: 26, valign: 'middle' }),
    ]),
    image({ name: 'img_total', skin: 'Common/label03.png', x: 2, y: 74 }),
    limitOnCard(134),
    priced(
      { centerX: 0, y: 158 },
      { name: 'price' },
      mainButton({
        name: 'btn_buy',
        label: '购 买',
        labelSize: fontSize.body,
        width: 140,
        height: gap.thumb,
      }),
    ),
    image({ name: 'img_soldOut', skin: 'Shop/soldOut.png', centerX: 0, y: 48 }),
  ]),
);
