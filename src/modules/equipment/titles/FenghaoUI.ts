/*
 * Lays out the title page: power and drop rate on top, the titles in the middle, a band at the
 * foot and the list of levels on the right. One helper builds three columns with the same inner
 * structure, two side by side and one in the middle. The middle one overlaps the others, so the
 * page code must show either it or the pair. The texts and controls of the foot share their place
 * in the same way. Mediators reach the parts by the names given here.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { powerBox } from '../powerLayout';
import { FenghaoPreviewItem } from './FenghaoPreviewItem';

/**
 * Width of the left part. Centred and right-hand positions are derived from it, such as the middle
 * column at (657 - 260) / 2 = 198.5. The list panel starts at a fixed 665, so a wider left part
 * would run into it.
 */
const WIDTH = 657;
/**
 * Two columns take 520 of the 657, which leaves 137 for both margins and the arrow between them.
 */
const COLUMN = 260;
/**
 * The band runs from y 488 to 580. The cost list starts 14 below its top, and its height of 64
 * holds two cells of 32; the button stands 20 below the top and ends at 560.
 */
const FOOT = { y: 488, height: 92 } as const;
/**
 * The label spans the whole column, so its text stays centred under the picture whatever its
 * length.
 */
const centred = { width: COLUMN, align: 'center' } as const;

/** A title: its picture, its level, and its attributes below. */
const column = <
  const N extends string,
  const L extends string,
  const T extends string,
  const A extends string,
>(
  [name, level, title, attributes]: readonly [N, L, T, A],
  x: number,
) =>
  box({ name, x, y: 240, width: COLUMN, height: 228 }, [
    image({ skin: 'Equipment/titleGround.png', width: COLUMN, height: 228 }),
    box({ name: title, y: 14, width: COLUMN, height: 64 }, [
      image({ name: 'title_img', centerX: 0, centerY: 0 }),
    ]),
    label({ name: level, ...text.value, ...centred, y: 80 }),
    box({ name: attributes, x: 60, y: 116 }),
  ]);

/** The title that somebody holds, the next one, and all that there are. */
export const FenghaoUI = view(
  'ui.modules.bag.FenghaoUI',
  box(pageSize, [
    image({ skin: 'Equipment/titles.png', width: WIDTH, height: 168 }),
    powerBox(0, 176),
    label({ name: 'lb_lv', ...text.value, x: 284, y: 189 }),
    label({ text: '掉宝率：', ...text.caption, x: 450, y: 189 }),
    label({ name: 'lb_effectDropRate', text: '0%', ...text.value, color: color.enough, x: 549, y: 189 }),
    button({ name: 'btn_detailed', skin: 'Common/btn_help.png', x: WIDTH - 42, y: 179 }),

    image({ skin: 'Common/panel.png', y: 228, width: WIDTH, height: 252 }),
    column(['box_nowatt', 'lb_nowlv', 'box_title0', 'box_att0'], gap.wide),
    image({ name: 'img_arrow', skin: 'Equipment/next.png', x: WIDTH / 2 - 20, y: 334 }),
    column(['box_nextatt', 'lb_nextlv', 'box_title1', 'box_att1'], WIDTH - gap.wide - COLUMN),
    column(['box_nowatt1', 'lb_lastlv', 'box_title2', 'box_att2'], (WIDTH - COLUMN) / 2),

    image({ skin: 'Common/row.png', ...FOOT, width: WIDTH }),
    label({
      name: 'lb_last',
      text: '位极人臣，已达最高爵位',
      ...text.heading,
      ...FOOT,
      width: WIDTH,
      align: 'center',
      valign: 'middle',
    }),
    label({ name: 'lb_holder', ...text.heading, ...FOOT, width: WIDTH, align: 'center', valign: 'middle' }),
    box({ name: 'box_limit', x: gap.wide, y: FOOT.y + 20, width: 96 }, [
      label({ text: '需要等级', ...text.caption, width: 96, align: 'center' }),
      label({ name: 'lb_condition1', ...text.value, y: 32, width: 96, align: 'center' }),
    ]),
    list({
      name: 'list_item',
      cell: box({ width: 320, height: 32 }, [
        image({ name: 'img_icon', width: 30, height: 30 }),
        label({ name: 'lb_name', ...text.body, x: 36, y: 6 }),
        label({ name: 'lb_value', ...text.body, y: 6 }),
        label({ name: 'lb_total', ...text.body, y: 6 }),
      ]),
      x: 148,
      y: FOOT.y + 14,
      width: 320,
      height: 64,
    }),
    box({ name: 'box_act', x: WIDTH - 172, y: FOOT.y + 20, width: 156, height: 52 }, [
      mainButton({ name: 'btn_act', label: '晋 升' }),
    ]),

    image({ skin: 'Common/panel.png', x: 665, width: 386, height: pageSize.height }),
    list({
      name: 'list_level',
      cell: FenghaoPreviewItem,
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
