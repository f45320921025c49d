/*
 * Describes the bag page as a tree of boxes, holding layout and starting values but no handlers.
 * The measures come first, then the grid and its ground, which are exported so that another chest
 * can look the same, then two small builders for tabs and money, and at last the page that puts
 * them together. Positions inside the chest are fixed pixels, so moving one row means moving its
 * neighbours too.
 */
import { box, button, image, label, list, tab, view } from '../../kit/display/layout';
import { PropsViewWithBg } from '../../ui/cells/PropsViewWithBg';
import { dialogFrame } from '../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';

/** The bag and the warehouse are two chests of one size. */
export const chest = { width: 470, height: 580 } as const;
/** The column of tabs beside the bag. */
export const TABS_WIDTH = 44;

/** The grid of cells that the bag and the warehouse share. */
export const cellGrid = {
  cell: PropsViewWithBg,
  x: 37,
  y: 62,
  repeatX: 6,
  repeatY: 6,
  spaceX: 3,
  spaceY: -7,
  width: 404,
  height: 388,
  scrollBarSkin: 'Common/vscroll.png',
  elastic: 80,
  selectEnable: false,
} as const;

/** What lies under the grid, and under the line below it. */
export const chestGround = box({}, [
  image({ skin: 'Common/panel.png', x: 26, y: 52, width: 418, height: 408 }),
  image({ skin: 'Common/row.png', x: 26, y: 464, width: 418, height: 40 }),
]);

/**
 * Same `y` and height as the row image in `chestGround`, so text centres at 464 + 20 = 484, as do
 * the money icons at 470 + 14.
 */
export const statusLine = { fontSize: fontSize.small, y: 464, height: 40, valign: 'middle' } as const;
/**
 * Spread before a button's own `x` and `width`, which then replace the 100 here.
 */
export const footButton = { y: 510, width: 100, height: gap.thumb, labelSize: fontSize.body } as const;

/**
 * `caption` is the path of an image, not text. Places count from 0: place 2 starts at 216, and 108
 * less the height of 104 leaves 4 pixels between tabs.
 */
const tabButton = <const N extends string>(name: N, place: number, caption: string) =>
  button({ name, skin: 'Common/tabUpright.png', y: place * 108, width: 50, height: 104 }, [
    image({ skin: caption, centerX: 2, centerY: 0 }),
  ]);

/**
 * The box sets only `x`, so the heights inside still count from the top of the chest. At 242 the
 * number starts at 272.
 */
const money = <const L extends string>(name: L, skin: string, x: number) =>
  box({ x }, [
    image({ skin, y: 470, width: 28, height: 28 }),
    label({ name, ...text.value, ...statusLine, x: 30 }),
  ]);

/**
 * The three lists lie on the same spot, so only one may be visible; `list_0` starts out shown to
 * match `selectedIndex` 0.
 */
export const BagUI = view(
  'ui.modules.bag.BagUI',
  box({ width: chest.width + TABS_WIDTH, height: chest.height, mouseThrough: true }, [
    // The warehouse opens in here.
    box({ name: 'box_ui' }),
    box({ name: 'box_bg', ...chest }, [
      tab(
        { name: 'tab_menu', x: chest.width - 6, y: 62, vertical: true, space: gap.tight, selectedIndex: 0 },
        [
          tabButton('item0', 0, 'Bag/tabFont01.png'),
          tabButton('item1', 1, 'Bag/tabFont02.png'),
          tabButton('item2', 2, 'Bag/tabFont04.png'),
        ],
      ),
      dialogFrame('Bag/beibao.png'),
      chestGround,
      list({ name: 'list_0', ...cellGrid }),
      list({ name: 'list_1', ...cellGrid, visible: false }),
      list({ name: 'list_2', ...cellGrid, visible: false }),
      label({ name: 'lb_num', text: '30/300', ...text.value, ...statusLine, x: 36 }),
      button({ name: 'btn_add', skin: 'Common/btn_add.png', x: 110, y: 469, width: 30, height: 30 }),
      money('lb_money1', 'Common/Main_Money01.png', 134),
      money('lb_money2', 'Common/Main_Money04.png', 242),
      money('lb_money3', 'Common/Main_Money02.png', 342),
      sideButton({ name: 'btn_cangku', label: '仓 库', ...footButton, x: 26, width: 94 }),
      sideButton({ name: 'box_zhengli', label: '整 理', ...footButton, x: 122, width: 94 }),
      sideButton({
        name: 'box_use',
        singleClick: true,
        label: '一键使用',
        ...footButton,
        x: 218,
        width: 130,
      }),
      mainButton({ name: 'box_recovery', label: '回 收', ...footButton, x: 350, width: 94 }),
    ]),
  ]),
);
