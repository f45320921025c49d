import { box, button, image, label, list, view } from '../../kit/display/layout';
import { cellGrid } from './BagUI';

export const WarehouseUI = view(
  'ui.modules.bag.WarehouseUI',
  box({ width: 460, height: 535 }, [
    image({ skin: 'Common/window.png', width: 460, height: 535 }),
    image({ skin: 'Bag/cangku.png', x: 184, y: 11 }),
    list({ name: 'list_0', x: 30, y: 56, ...cellGrid }),
    label({
      text: '仓库格子：',
      x: 30,
      y: 450,
      height: 24,
      valign: 'middle',
      fontSize: 14,
      color: '#c7baaa',
    }),
    label({
      name: 'lb_num',
      text: '30/300',
      x: 100,
      y: 450,
      height: 24,
      valign: 'middle',
      fontSize: 14,
      color: '#f2ceaa',
    }),
    label({
      name: 'lb_text',
      text: 'VIP6可免费开启后 30 格',
      x: 30,
      y: 480,
      height: 38,
      valign: 'middle',
      fontSize: 14,
      color: '#9b947c',
    }),
    box({ name: 'box_arrange', x: 334, y: 480, width: 98, height: 38 }, [
      button({ name: 'btn_arrange', skin: 'Common/btn_small_blue.png', width: 98, height: 38 }),
      image({ skin: 'Bag/zhengli.png', centerX: 0, centerY: 0 }),
    ]),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', x: 410, y: 6, width: 44, height: 44 }),
  ]),
);
