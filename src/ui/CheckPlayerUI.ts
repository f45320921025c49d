import { box, button, image, list, view } from '../kit/display/layout';
import { color, fontSize, gap } from './theme';

export const checkRow = { width: 146, height: gap.thumb } as const;

/** A row of the pop-up list: a button with a label, or with a picture in its place. */
export const CheckPlayerItemUI = view(
  'ui.modules.Chat.CheckPlayerItemUI',
  box(checkRow, [
    button({
      name: 'btn_check',
      skin: 'Common/btn_small_blue.png',
      ...checkRow,
      labelSize: fontSize.body,
      labelColors: color.bright,
    }),
    image({ name: 'imgName', centerX: 0, centerY: 0 }),
  ]),
);

/** A small list of things to do, which pops up beside a player or an item. Its owner gives it its height. */
export const CheckPlayerUI = view(
  'ui.modules.Chat.CheckPlayerUI',
  box({ width: checkRow.width + 10, height: checkRow.height + 8 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    list({ name: 'list_main', cell: CheckPlayerItemUI, x: 5, y: 4, ...checkRow }),
  ]),
);
