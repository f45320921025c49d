/*
 * Lays out one row of the level list in `FenghaoUI`: a number, a centred picture and a drop rate,
 * all to be filled by whoever uses the row.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, text } from '../../ui/theme';

/**
 * Spread into the labels, so that each is as tall as the row and its text sits in the middle.
 */
const line = { height: 57, valign: 'middle' } as const;

/** A level of the titles, with what it adds to the drop rate. */
export const FenghaoPreViewItemUI = view(
  'ui.modules.bag.FenghaoPreViewItemUI',
  box({ width: 354, height: line.height }, [
    image({ skin: 'Bag/jueweidi.png', width: 354, height: line.height }),
    label({ name: 'lb_num', text: '1.', ...text.value, ...line, width: 48, align: 'center' }),
    image({ name: 'img_position', centerX: -56, centerY: 0 }),
    label({ name: 'lb_att', text: '爆率加成：', ...text.caption, fontSize: fontSize.small, ...line, x: 204 }),
    label({ name: 'lb_value', ...text.value, color: color.enough, ...line, x: 286 }),
  ]),
);
