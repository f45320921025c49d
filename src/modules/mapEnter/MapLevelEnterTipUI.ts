import { box, button, dialog, image, richText } from '../../kit/display/layout';
import { text } from '../../ui/theme';

export const MapLevelEnterTipUI = dialog(
  'ui.modules.mapEnter.MapLevelEnterTipUI',
  box({ width: 547, height: 343 }, [
    image({ name: 'img_bg', x: 13, y: 13, width: 521, height: 317 }),
    image({ skin: 'MapEnter/beijingbian.png', width: 547, height: 343 }),
    image({ skin: 'Common/title.png', centerX: 0, y: 20, width: 300, height: 60 }),
    image({ name: 'img_mapname', centerX: 0, y: 29 }),
    image({ skin: 'Common/band.png', centerX: 0, y: 228, width: 360, height: 32 }),
    richText({ name: 'lb_text', ...text.body, centerX: 0, y: 233, width: 360, align: 'center' }),
    button({
      name: 'btn_enter',
      skin: 'ButtonTitle/btn_blue01.png',
      centerX: 0,
      y: 268,
      width: 150,
      height: 46,
    }),
    image({ skin: 'MapEnter/jinrufuben.png', centerX: 0, y: 276 }),
  ]),
);
