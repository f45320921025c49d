/*
 * Lays out one row of the title list: a ground, a highlight that starts hidden, the level number,
 * the title picture and the drop rate. `FenghaoPreviewItem` fills the parts by their names, so a
 * renamed part must be renamed there too.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';

const size = { width: 354, height: 57 } as const;
/**
 * Labels as high as the row, so that texts of different sizes share its middle line.
 */
const line = { height: size.height, valign: 'middle' } as const;

/** A level of the titles, with what it adds to the drop rate. */
export const FenghaoPreViewItemUI = view(
  'ui.modules.bag.FenghaoPreViewItemUI',
  box(size, [
    image({ skin: 'Bag/jueweidi.png', ...size }),
    image({ name: 'img_held', skin: 'Common/rowLight.png', ...size, visible: false }),
    label({ name: 'lb_num', text: '1.', ...text.value, ...line, width: 48, align: 'center' }),
    image({ name: 'img_position', centerX: -52, centerY: 0 }),
    label({ name: 'lb_att', text: '掉宝率：', ...text.caption, fontSize: fontSize.small, ...line, x: 220 }),
    label({
      name: 'lb_value',
      ...text.value,
      color: color.enough,
      ...line,
      x: 270,
      width: 68,
      align: 'right',
    }),
  ]),
);
