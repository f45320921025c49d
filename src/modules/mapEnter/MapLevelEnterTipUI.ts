/*
 * Lays out the dialog from back to front: the picture, the frame over it, then title, name,
 * countdown and button. The picture leaves 13 on each side for the frame (13 + 521 + 13 = 547).
 * `img_bg` and `img_mapname` get their skins from the mediator on opening.
 */
import { box, dialog, image, richText } from '../../kit/display/layout';
import { text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';

export const MapLevelEnterTipUI = dialog(
  'ui.modules.mapEnter.MapLevelEnterTipUI',
  box({ width: 547, height: 343 }, [
    image({ name: 'img_bg', x: 13, y: 13, width: 521, height: 317 }),
    image({ skin: 'MapEnter/beijingbian.png', width: 547, height: 343 }),
    image({ skin: 'Common/title.png', centerX: 0, y: 20, width: 300, height: 60 }),
    image({ name: 'img_mapname', centerX: 0, y: 29 }),
    image({ skin: 'Common/band.png', centerX: 0, y: 228, width: 360, height: 32 }),
    richText({ name: 'lb_text', ...text.body, centerX: 0, y: 233, width: 360, align: 'center' }),
    sideButton({ name: 'btn_enter', label: '立即进入', centerX: 0, y: 268, width: 150, height: 46 }),
  ]),
);
