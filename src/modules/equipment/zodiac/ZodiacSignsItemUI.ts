import { box, image, view } from '../../../kit/display/layout';

const size = { width: 60, height: 60 } as const;

/** The place of one sign of the zodiac. The plus shows while the bag has a piece for an empty one. */
export const ZodiacSignsItemUI = view(
  'ui.modules.bag.ZodiacSignsItemUI',
  box(size, [
    image({ name: 'bg', skin: 'GameMain/Cell_01.png', ...size }),
    image({ name: 'img_gray', centerX: 0, centerY: 0 }),
    box({ name: 'box_equip', ...size }),
    image({ name: 'mcAdd', skin: 'Common/Add.png', centerX: 0, centerY: 0, visible: false }),
  ]),
);
