import { box, button, image, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';

const size = { width: 245, height: 54 } as const;

/** A switch with its text. The whole cell takes the click. */
export const CommonSetItemUI = view(
  'ui.modules.Set.CommonSetItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    button({ name: 'btn_set', skin: 'Set/set.png', x: 10, y: 10, width: 68, height: 34 }),
    label({ name: 'lb_des', ...text.body, x: 86, width: 150, height: size.height, valign: 'middle' }),
  ]),
);
