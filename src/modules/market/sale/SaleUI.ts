/*
 * Lays out the market's selling page in two halves: above, the listings in one column with three
 * rows in view, and below, the goods that can be sold, in a grid of nine by two. Neither list can
 * be selected from, so clicks have to be handled by the cells or by the page's owner.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { PropsViewWithBg } from '../../../ui/cells/PropsViewWithBg';
import { gap, text } from '../../../ui/theme';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { listingHeads, SWIPE_HINT } from '../listingRow';
import { marketPage } from '../MarketMainUI';
import { MarketSaleItemRender } from './MarketSaleItemRender';

const { width } = marketPage;
/**
 * Shared by the list and the note for an empty list, so that the note covers just the space of the
 * rows. They end at 38 + 264 = 302, which leaves room for the swipe hint at 310 and the lower box
 * at 338.
 */
const rows = { y: 38, width, height: 264 } as const;

export const SaleUI = view(
  'ui.modules.Market.SaleUI',
  box(marketPage, [
    listingHeads(0),
    image({ skin: 'Market/shangjiawupin.png', x: gap.edge, y: 2 }),
    label({ name: 'lb_count', ...text.caption, x: 130, y: 6 }),
    list({
      name: 'list_0',
      cell: MarketSaleItemRender,
      ...rows,
      repeatX: 1,
      repeatY: 3,
      spaceY: 6,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_empty', ...rows, text: '还没有上架物品，从下方选一件吧' }),
    label({ name: 'lb_swipe', ...text.hint, text: SWIPE_HINT, right: gap.edge, y: 310 }),
    box({ y: 338, width, height: 242 }, [
      image({ skin: 'Common/panel.png', width, height: 242 }),
      label({ ...text.heading, text: '可出售的物品', x: gap.wide, y: 20 }),
      label({ ...text.hint, text: `绑定的物品不能出售，${SWIPE_HINT}`, right: gap.wide, y: 26 }),
      list({
        name: 'list_1',
        cell: PropsViewWithBg,
        x: 30,
        y: 62,
        width: 630,
        height: 136,
        scale: 1.24,
        repeatX: 9,
        repeatY: 2,
        spaceX: 9,
        spaceY: -4,
        selectEnable: false,
      }),
    ]),
  ]),
);
