import { box, button, dialog, image, label } from '../../kit/display/layout';

const text = { fontSize: 18, color: '#c7baaa', stroke: 2, height: 32, valign: 'middle' } as const;

/** Buys cells for the bag. */
export const ExtendBagTipsUI = dialog(
  'ui.tips.ExtendBagTipsUI',
  box({ width: 416, height: 290 }, [
    image({ skin: 'Common/window.png', width: 416, height: 290 }),
    image({ skin: 'Bag/kuochongbeibao.png', centerX: 0, y: 20 }),
    image({ skin: 'Common/paperDark.png', x: 30, y: 64, width: 356, height: 136 }),
    label({ ...text, text: '扩充格数：', x: 56, y: 84 }),
    button({ name: 'btn_less', skin: 'Common/btn_minus.png', x: 158, y: 84, width: 32, height: 32 }),
    image({ skin: 'Common/input.png', x: 196, y: 84, width: 70, height: 32 }),
    label({
      ...text,
      name: 'lb_num',
      text: '5',
      x: 196,
      y: 84,
      width: 70,
      align: 'center',
      color: '#f2ceaa',
    }),
    button({ name: 'btn_add', skin: 'Common/btn_add.png', x: 272, y: 84, width: 32, height: 32 }),
    label({
      ...text,
      name: 'lb_max',
      text: '最大',
      x: 314,
      y: 84,
      width: 48,
      color: '#ffd24a',
      underline: true,
    }),
    label({ ...text, text: '所需元宝：', x: 56, y: 142 }),
    image({ name: 'img_icon', x: 158, y: 143, width: 30, height: 30 }),
    label({ ...text, name: 'lb_money', text: '10', x: 196, y: 142 }),
    button({
      name: 'btn_cancel',
      skin: 'Common/btn_blue.png',
      x: 56,
      y: 218,
      width: 130,
      height: 46,
      label: '取 消',
      labelStroke: 2,
    }),
    button({
      name: 'btn_sure',
      skin: 'Common/btn_red.png',
      x: 230,
      y: 218,
      width: 130,
      height: 46,
      label: '购 买',
      labelStroke: 2,
    }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', x: 366, y: 6, width: 44, height: 44 }),
  ]),
);
