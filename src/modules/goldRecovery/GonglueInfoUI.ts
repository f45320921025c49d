/*
 * Lays out the guide panel: a title, a close button and two headed lists of ways, where each way
 * holds a small grid of links. The sizes build on one another, from link to way to panel, and
 * linkGrid is shared with the code that places the links.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { closeButton } from '../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../ui/theme';

const WIDTH = 320;
/**
 * 272 wide, which leaves the 24 on each side that the lists start from.
 */
const way = { width: WIDTH - 48, height: 82 } as const;
const link = { width: 98, height: 38 } as const;
/** One row of links stands in the middle of its way, two fill it. */
export const linkGrid = { columns: 2, y: 3, yOfOne: (way.height - link.height) / 2 } as const;
const heading = (words: string, y: number) =>
  label({ ...text.heading, text: words, y, width: WIDTH, align: 'center' });

const LinkUI = view(
  'ui.modules.GoldRecovery.GonglueLinkUI',
  box(link, [
    label({
      name: 'lb_link',
      ...text.body,
      fontSize: fontSize.small,
      color: '#28f500',
      underline: true,
      ...link,
      valign: 'middle',
    }),
  ]),
);

/**
 * The grid ends at 74 + 2 * 98 = 270, just inside the 272 of the way, and its height of 76 is two
 * rows of 38.
 */
export const WayUI = view(
  'ui.modules.GoldRecovery.GonglueWayUI',
  box(way, [
    image({ skin: 'Common/row.png', ...way }),
    image({ name: 'img_icon', x: 6, y: 9, width: 64, height: 64 }),
    list({
      name: 'list_link',
      cell: LinkUI,
      x: 74,
      y: linkGrid.y,
      width: 2 * link.width,
      height: 76,
      repeatX: linkGrid.columns,
      selectEnable: false,
    }),
  ]),
);

const ways = { cell: WayUI, x: 24, width: way.width, spaceY: gap.tight, selectEnable: false } as const;

/**
 * list1 has room for three ways, 3 * 82 = 246 of its 254, and list2 for two, 164 of 168; the rest
 * is left for the gaps.
 */
export const GonglueInfoUI = view(
  'ui.modules.GoldRecovery.GonglueInfoUI',
  box({ width: WIDTH, height: 610 }, [
    image({ skin: 'Common/window.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_name', ...text.title, y: gap.wide, width: WIDTH, align: 'center' }),
    closeButton('btn_close'),
    heading('打怪更快', 74),
    list({ name: 'list1', ...ways, y: 106, height: 254 }),
    heading('打金更快', 378),
    list({ name: 'list2', ...ways, y: 410, height: 168 }),
  ]),
);
