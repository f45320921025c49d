/*
 * Lays out a tile of 134 by 160 for one soul; `KnifeSoulRender` replaces the skins of `img_icon`
 * and `img_name` by the soul's own.
 */
import { box, image, view } from '../../kit/display/layout';

const size = { width: 134, height: 160 } as const;

export const KnifeSoulItemUI = view(
  'ui.modules.KnifeSoul.KnifeSoulItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size }),
    image({ name: 'img_icon', centerX: 0, y: 8, width: 110, height: 110 }),
    image({ name: 'img_name', skin: 'KnifeSoul/SoulName01.png', centerX: 0, y: 120 }),
  ]),
);
