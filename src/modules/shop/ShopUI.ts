/*
 * Lays out the shop page that `ShopMediator` fills: a banner and help button, the list of
 * `ShopItem` cards, and a foot bar with the player's money, a hint on its source and a button to
 * earn more.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { goldButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { price } from '../../ui/widgets/Price';
import { ShopItem } from './ShopItem';

/**
 * The empty note takes the same area as the list. Four cards of 186 and three gaps of 6 make 762,
 * which leaves 17 of the width over.
 */
const shelf = { x: 272, width: 779, height: 516 } as const;
/**
 * The bar takes only the height from this; the label takes both values, so its text is centred in
 * the bar.
 */
const footLine = { height: 58, valign: 'middle' } as const;

export const ShopUI = view(
  'ui.modules.shop.ShopUI',
  box(pageSize, [
    image({ name: 'img_banner', skin: 'Shop/bannerMall.png' }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: gap.item, y: gap.item }),
    list({
      name: 'list_goods',
      cell: ShopItem,
      ...shelf,
      repeatX: 4,
      spaceX: 6,
      spaceY: 6,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_empty', ...shelf, text: '货架暂时空了' }),
    box({ x: shelf.x, y: 522, width: shelf.width, height: footLine.height }, [
      image({ skin: 'Common/row.png', width: shelf.width, height: footLine.height }),
      price({ name: 'purse', caption: '您当前拥有：', x: gap.wide, centerY: 0 }),
      label({ name: 'lb_source', ...text.hint, ...footLine, x: 250, width: 340, align: 'right' }),
      goldButton({ name: 'btn_earn', right: gap.edge, y: 5, height: 48 }),
    ]),
  ]),
);
