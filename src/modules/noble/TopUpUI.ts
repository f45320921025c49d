/*
 * Lays out the top-up page: the shared head, a strip upon it with the vouchers and a button to get
 * more, and a grid of cards below. The mediator fills the named parts.
 */
import { box, button, embed, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { payButton } from '../../ui/widgets/PayButton';
import { price } from '../../ui/widgets/Price';
import { belowNobleHead, NobleHead } from './NobleHead';

/**
 * Size of a card. Four to a line with gaps of 9 need 4 * 256 + 3 * 9 = 1051 of the page's width.
 */
const card = { width: 256, height: 222 } as const;

/**
 * The offsets centre the parts by hand: (256 - 240) / 2 = 8 for the heap and (256 - 170) / 2 = 43
 * for the button. A new card width changes both.
 */
export const TopUpItemUI = view(
  'ui.modules.Noble.TopUpItemUI',
  box(card, [
    image({ skin: 'Common/panel.png', ...card }),
    image({ name: 'img_heap', x: 8, y: 36, width: 240, height: 124 }),
    label({ name: 'lb_gold', ...text.heading, y: 14, width: card.width, align: 'center' }),
    payButton({ name: 'pay', x: 43, y: 162, width: 170, height: 48 }),
  ]),
);

/**
 * The strip spans y 14 to 106, inside the head's height of 120, and comes after the head so that
 * it lies over it.
 */
export const TopUpUI = view(
  'ui.modules.Noble.TopUpUI',
  box(pageSize, [
    embed(NobleHead, { name: 'head' }),
    image({ skin: 'Common/row.png', right: gap.edge, y: 14, width: 300, height: 92 }),
    price({ name: 'vouchers', caption: '充值券：', x: 752, y: 24 }),
    label({ name: 'lb_rate', ...text.hint, x: 752, y: 68 }),
    button({
      name: 'btn_vouchers',
      skin: 'Common/btn_add.png',
      right: 28,
      y: 16,
      width: gap.thumb,
      height: gap.thumb,
    }),
    list({
      name: 'list_topUp',
      cell: TopUpItemUI,
      y: belowNobleHead,
      width: pageSize.width,
      height: pageSize.height - belowNobleHead,
      repeatX: 4,
      spaceX: 9,
      spaceY: gap.item,
      selectEnable: false,
    }),
  ]),
);
