import { box, button, image, label, list, tab, view } from '../../kit/display/layout';
import { PropsViewWithBg } from '../../ui/cells/PropsViewWithBg';

/** The grid of cells that the bag and the warehouse share. */
export const cellGrid = {
  cell: PropsViewWithBg,
  repeatX: 6,
  repeatY: 6,
  spaceX: 3,
  spaceY: -7,
  width: 402,
  height: 388,
  scrollBarSkin: 'Common/vscroll.png',
  elastic: 80,
  selectEnable: false,
} as const;

const action = <const B extends string, const N extends string>(
  [name, btn]: readonly [box: B, btn: N],
  skin: string,
  caption: string,
  x: number,
  width = 92,
) =>
  box({ name, x, y: 480, width, height: 38 }, [
    button({ name: btn, skin, width, height: 38 }),
    image({ skin: caption, scale: 0.86, centerX: 0, centerY: 0 }),
  ]);

const money = <const B extends string, const I extends string, const L extends string>(
  [name, img, lb]: readonly [box: B, img: I, lb: L],
  skin: string,
  x: number,
) =>
  box({ name, x, y: 450, width: 104, height: 24 }, [
    image({ skin: 'Common/input.png', width: 104, height: 24 }),
    image({ name: img, skin, x: 2, y: -1, width: 26, height: 26 }),
    label({ name: lb, x: 30, width: 70, height: 24, valign: 'middle', fontSize: 14, color: '#f2ceaa' }),
  ]);

export const BagUI = view(
  'ui.modules.bag.BagUI',
  box({ width: 520, height: 535, mouseThrough: true }, [
    // The warehouse opens in here.
    box({ name: 'box_ui' }),
    box({ name: 'box_bg', width: 508, height: 535 }, [
      tab({ name: 'tab_menu', x: 454, y: 62, vertical: true, space: 4, selectedIndex: 0 }, [
        button({ name: 'item0', skin: 'Common/tabUpright.png', width: 46, height: 100 }),
        button({ name: 'item1', skin: 'Common/tabUpright.png', width: 46, height: 100, y: 104 }),
        button({ name: 'item2', skin: 'Common/tabUpright.png', width: 46, height: 100, y: 208 }),
      ]),
      image({ skin: 'Bag/tabFont01.png', x: 463, y: 83 }),
      image({ skin: 'Bag/tabFont02.png', x: 463, y: 187 }),
      image({ skin: 'Bag/tabFont04.png', x: 463, y: 291 }),
      image({ skin: 'Common/window.png', width: 460, height: 535 }),
      image({ skin: 'Bag/beibao.png', x: 184, y: 11 }),
      list({ name: 'list_0', x: 30, y: 56, ...cellGrid }),
      list({ name: 'list_1', x: 30, y: 56, ...cellGrid, visible: false }),
      list({ name: 'list_2', x: 30, y: 56, ...cellGrid, visible: false }),
      label({ text: '格子：', x: 30, y: 450, height: 24, valign: 'middle', fontSize: 14, color: '#c7baaa' }),
      label({
        name: 'lb_num',
        text: '30/300',
        x: 72,
        y: 450,
        height: 24,
        valign: 'middle',
        fontSize: 14,
        color: '#f2ceaa',
      }),
      button({ name: 'btn_add', skin: 'Common/btn_add.png', x: 132, y: 448, width: 28, height: 28 }),
      money(['box_money1', 'img_money1', 'lb_money1'], 'Common/Main_Money01.png', 218),
      money(['box_money3', 'img_money3', 'lb_money3'], 'Common/Main_Money02.png', 328),
      action(['box_zhengli', 'btn_zhengli'], 'Common/btn_small_blue.png', 'ButtonTitle/btnFont_zl01.png', 30),
      action(['box_use', 'btn_use'], 'Common/btn_small_blue.png', 'ButtonTitle/btnFont_yjsy.png', 125, 118),
      action(['box_recovery', 'btn_recovery'], 'Common/btn_small_red.png', 'ButtonTitle/btnFont_hs.png', 246),
      action(['btn_cangku', 'btn_ck'], 'Common/btn_small_yellow.png', 'ButtonTitle/btnFont_ck.png', 340),
      button({ name: 'btn_close', skin: 'Common/btn_close.png', x: 410, y: 6, width: 44, height: 44 }),
    ]),
  ]),
);
