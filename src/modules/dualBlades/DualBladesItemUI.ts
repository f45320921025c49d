/*
 * Lays out one row in the list of blades: an icon, with a name, a text and a box named
 * `list_promote` to the right of it.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { text } from '../../ui/theme';

const size = { width: 226, height: 93 } as const;
/**
 * The left edge of all that stands beside the icon. The text wraps within 226 − 82 = 144, up to
 * the edge of the row.
 */
const x = 82;

export const DualBladesItemUI = view(
  'ui.modules.Equipment.DualBladesItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size }),
    embed(PropsView, { name: 'box_icon', x: 12, y: 15 }),
    label({ name: 'lb_name', text: '绝世好剑', ...text.heading, x, y: 10 }),
    label({
      name: 'lb_text',
      text: '血饮狂刀 10 重可进阶',
      ...text.hint,
      x,
      y: 38,
      width: size.width - x,
      wordWrap: true,
    }),
    box({ name: 'list_promote', x, y: 50 }),
  ]),
);
