/*
 * Lays out the title page: the titles compared on the left, the conditions and the button for
 * promotion below them, and the list of levels on the right. The nodes start with placeholder
 * content and are filled from outside. The first two columns form a pair with an arrow between
 * them; the third is centred and overlaps both, so it is an alternative to the pair and not an
 * addition. The picture in each column has the same name, `title_img`, and has to be reached
 * through its own title box.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { PropRender } from '../../ui/cells/PropRender';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { FenghaoPreViewItemUI } from './FenghaoPreViewItemUI';
import { powerBox } from './powerLayout';

/**
 * Width of the left part. The panel of the level list starts at 665, leaving 8 between them, and
 * the arrow and the centred column are placed from half of this.
 */
const WIDTH = 657;
/**
 * Two columns and their margins must fit into `WIDTH`. The third starts at (657 - 260) / 2 = 198.5
 * and ends at 458.5.
 */
const COLUMN = 260;
/**
 * Alignment needs a width to work in, so the level label gets that of the whole column.
 */
const centred = { width: COLUMN, align: 'center' } as const;

/** A title: its level, its picture, and its attributes below. */
const column = <
  const N extends string,
  const L extends string,
  const T extends string,
  const A extends string,
>(
  [name, level, title, attributes]: readonly [N, L, T, A],
  x: number,
) =>
  box({ name, x, y: 216, width: COLUMN, height: 220 }, [
    label({ name: level, ...text.heading, ...centred }),
    box({ name: title, y: 30, width: COLUMN, height: 64 }, [
      image({ name: 'title_img', centerX: 0, centerY: 0 }),
    ]),
    box({ name: attributes, x: gap.wide, y: 100 }),
  ]);

/** The title that somebody holds, the next one, and all that there are. */
export const FenghaoUI = view(
  'ui.modules.bag.FenghaoUI',
  box(pageSize, [
    image({ skin: 'Equipment/titles.png', width: WIDTH, height: 140 }),
    powerBox(0, 148),
    label({ name: 'lb_lv', ...text.value, x: 290, y: 160 }),
    label({ text: '爆率加成：', ...text.caption, x: 440, y: 160 }),
    label({ name: 'lb_effectDropRate', text: '0%', ...text.value, color: color.enough, x: 532, y: 160 }),
    button({ name: 'btn_detailed', skin: 'Common/btn_help.png', x: WIDTH - 42, y: 151 }),

    image({ skin: 'Common/panel.png', y: 200, width: WIDTH, height: 264 }),
    column(['box_nowatt', 'lb_nowlv', 'box_title0', 'box_att0'], gap.wide),
    image({ name: 'img_arrow', skin: 'Equipment/next.png', x: WIDTH / 2 - 20, y: 310 }),
    column(['box_nextatt', 'lb_nextlv', 'box_title1', 'box_att1'], WIDTH - gap.wide - COLUMN),
    column(['box_nowatt1', 'lb_lastlv', 'box_title2', 'box_att2'], (WIDTH - COLUMN) / 2),

    image({ skin: 'Common/row.png', y: 472, width: WIDTH, height: 108 }),
    label({
      name: 'lb_last',
      text: '已达最高封号',
      ...text.heading,
      y: 514,
      width: WIDTH,
      align: 'center',
      visible: false,
    }),
    box({ name: 'box_limit', x: gap.wide, y: 516 }, [label({ name: 'lb_condition1', ...text.body })]),
    list({
      name: 'list_item',
      cell: PropRender,
      sideways: true,
      x: 264,
      y: 495,
      width: 202,
      height: 62,
      spaceX: gap.item,
    }),
    box({ name: 'box_act', x: WIDTH - 172, y: 500, width: 156, height: 52 }, [
      mainButton({ name: 'btn_act', label: '晋 升' }),
    ]),

    image({ skin: 'Common/panel.png', x: 665, width: 386, height: pageSize.height }),
    list({
      name: 'list_level',
      cell: FenghaoPreViewItemUI,
      x: 677,
      y: gap.edge,
      width: 368,
      height: pageSize.height - 2 * gap.edge,
      spaceY: gap.tight,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
    }),
  ]),
);
