/*
 * Lays out the noble page: the head on top, a left panel for the level on show, and a right panel
 * with the table of allowances. It holds no logic; the names given here are the fields that the
 * mediator fills and listens to. Positions follow from the page size, the head's height and the
 * width of the left panel.
 */
import { box, button, embed, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { goldButton } from '../../ui/widgets/controls';
import { belowNobleHead, NobleHead } from './NobleHead';

/**
 * Both panels start below the head and reach down to the page's bottom edge.
 */
const y = belowNobleHead;
const height = pageSize.height - y;
/**
 * Width of the left panel. The right one starts one gap further on and takes the rest of the page,
 * so this number moves both.
 */
const LEFT = 420;
const right = { x: LEFT + gap.item, width: pageSize.width - LEFT - gap.item } as const;
const cell = { height: 32, valign: 'middle' } as const;
/**
 * Shared by the figures and the heads above them: the same width and centring keep each head over
 * its column.
 */
const figure = { ...text.value, ...cell, width: 130, align: 'center' } as const;

/** Something that nobility allows, at two levels. */
export const AllowanceUI = view(
  'ui.modules.Noble.AllowanceUI',
  box({ width: right.width - 2 * gap.edge, height: cell.height }, [
    image({ name: 'img_band', skin: 'Common/row.png', left: 0, right: 0, height: cell.height, alpha: 0.6 }),
    label({ name: 'lb_name', ...text.caption, ...cell, x: gap.edge }),
    label({ name: 'lb_now', ...figure, x: 310 }),
    label({ name: 'lb_then', ...figure, x: 450 }),
  ]),
);

/**
 * The column heads repeat the 310 and 450 of lb_now and lb_then, shifted by right.x + gap.edge,
 * where the list begins; if a cell's label moves, its head must move too. The list is 60 shorter
 * than the panel: 52 above it for the heads and 8 below.
 */
export const NobleUI = view(
  'ui.modules.Noble.NobleUI',
  box(pageSize, [
    embed(NobleHead, { name: 'head' }),
    goldButton({ name: 'btn_topUp', label: '充 值', right: gap.wide, y: 34 }),

    image({ skin: 'Common/panel.png', y, width: LEFT, height }),
    image({ name: 'img_crown', x: 110, y: y + gap.edge, width: 200, height: 200 }),
    button({ name: 'btn_prev', skin: 'Common/btn_left.png', x: 32, y: y + 92 }),
    button({ name: 'btn_next', skin: 'Common/btn_right.png', x: LEFT - 72, y: y + 92 }),
    label({ name: 'lb_shown', ...text.title, y: y + 220, width: LEFT, align: 'center' }),
    label({ name: 'lb_need', ...text.hint, y: y + 260, width: LEFT, align: 'center' }),
    attributeTable({ name: 'attributes', x: gap.edge, y: y + 304, width: LEFT - 2 * gap.edge }),

    image({ skin: 'Common/panel.png', ...right, y, height }),
    label({ ...text.heading, text: '贵宾礼遇', x: right.x + 2 * gap.edge, y: y + gap.edge }),
    label({ ...figure, text: '当前', x: right.x + gap.edge + 310, y: y + 12 }),
    label({ name: 'lb_column', ...figure, x: right.x + gap.edge + 450, y: y + 12 }),
    list({
      name: 'list_allowance',
      cell: AllowanceUI,
      x: right.x + gap.edge,
      y: y + 52,
      width: right.width - 2 * gap.edge,
      height: height - 60,
      selectEnable: false,
    }),
  ]),
);
