/*
 * Lays out a dialog with two rows on a panel, the number of cells with its buttons and the price
 * below, and the two answers at the foot. It works out nothing: the 5 is just the text it starts
 * with.
 */
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton, mostButton, sideButton } from '../../ui/widgets/controls';
import { price } from '../../ui/widgets/Price';

/**
 * Taken from the frame, so the panel follows its borders: its width is 460 less twice `side`.
 */
const { top, side, bottom } = dialogInset;
/**
 * Square buttons; their `y` also places the caption, the field and the number.
 */
const key = { y: 78, width: gap.thumb, height: gap.thumb } as const;
/**
 * Has no `y`, so each row gives its own, 78 or 138.
 */
const line = { height: gap.thumb, valign: 'middle' } as const;

/** Buys cells for the bag. */
export const ExtendBagTipsUI = dialog(
  'ui.tips.ExtendBagTipsUI',
  box({ width: 460, height: 296 }, [
    dialogFrame('Bag/kuochongbeibao.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 148 }),
    label({ text: '扩充格数：', ...text.caption, ...line, x: 62, y: key.y }),
    image({ skin: 'Common/input.png', x: 194, y: key.y + 4, width: 96, height: 36 }),
    label({
      name: 'lb_num',
      text: '5',
      ...text.value,
      ...line,
      x: 194,
      y: key.y,
      width: 96,
      align: 'center',
    }),
    button({ name: 'btn_less', skin: 'Common/btn_less.png', ...key, x: 160 }),
    button({ name: 'btn_add', skin: 'Common/btn_more.png', ...key, x: 280 }),
    mostButton({ name: 'lb_max', x: 330, y: key.y + 2 }),
    label({ text: '所需元宝：', ...text.caption, ...line, x: 62, y: 138 }),
    price({ name: 'lb_money', x: 166, y: 145 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 56, bottom }),
    mainButton({ name: 'btn_sure', label: '购 买', right: 56, bottom }),
  ]),
);
