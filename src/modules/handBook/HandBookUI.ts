/*
 * Lays out the handbook page and a single card of it. The shelf of cards stands on the left, and
 * the panel on the right takes its place and width from what the shelf leaves. HandBookMediator
 * fills the parts through the names given here.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { fontSize, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { costRow } from '../../ui/widgets/CostRow';
import { figureBox } from '../../ui/widgets/FigureBox';

const card = { width: 146, height: 186 } as const;
const SHELF = 608;
/**
 * Shelf, gap and side add up to the page's width, so a wider shelf narrows everything on the
 * right.
 */
const side = { x: SHELF + gap.item, width: pageSize.width - SHELF - gap.item } as const;

export const HandBookItemUI = view(
  'ui.modules.HandBook.HandBookItemUI',
  box(card, [
    image({ skin: 'Common/paperDark.png', ...card }),
    image({ name: 'img_card', x: 18, y: 14, width: 110, height: 110 }),
    label({ name: 'lb_name', ...text.value, bold: true, y: 128, width: card.width, align: 'center' }),
    label({
      name: 'lb_level',
      ...text.value,
      fontSize: fontSize.small,
      y: 154,
      width: card.width,
      align: 'center',
    }),
    image({ name: 'img_select', skin: 'Common/xuanzhong.png', ...card }),
  ]),
);

/**
 * Four cards of 146 take 584 of the shelf's 608, which leaves 24 for the three gaps between them,
 * 8 each at most.
 */
export const HandBookUI = view(
  'ui.modules.HandBook.HandBookUI',
  box(pageSize, [
    list({
      name: 'list_card',
      cell: HandBookItemUI,
      width: SHELF,
      height: pageSize.height,
      repeatX: 4,
      spaceX: gap.item,
      spaceY: 11,
    }),
    image({ skin: 'Common/panel.png', ...side, height: pageSize.height }),
    image({ skin: 'bigImage/HandBook/stage.jpg', ...side, height: 380 }),
    figureBox({ name: 'figure', ...side, y: 56, height: 310, turn: -35 }),
    label({ name: 'lb_title', ...text.title, ...side, y: gap.edge, align: 'center' }),
    attributeTable({ name: 'attributes', x: side.x + gap.edge, y: 392, width: side.width - 2 * gap.edge }),
    costRow({ name: 'cost', label: '提 升', right: gap.wide, bottom: gap.edge }),
  ]),
);
