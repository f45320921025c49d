import { box, button, image, label, view } from '../../kit/display/layout';
import { color, fontSize, text } from '../theme';

const size = { width: 85, height: 36 } as const;

/** The tab of a rebirth level, on every page that shows worn equipment. The whole tab takes the click. */
export const EquipmentZSTabItemUI = view(
  'ui.modules.bag.render.EquipmentZSTabItemUI',
  box(size, [
    button({ name: 'btn', skin: 'ButtonTitle/btn_biaoqian01.png', ...size, mouseEnabled: false }, [
      label({
        name: 'lbl_name',
        ...text.overlay,
        fontSize: fontSize.body,
        color: color.bright,
        ...size,
        align: 'center',
        valign: 'middle',
      }),
    ]),
    image({ name: 'img_max', skin: 'Common/max.png', right: -8, y: -8, visible: false }),
  ]),
);
