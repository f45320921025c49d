import { box, button, checkBox, dialog, image, richText } from '../../../kit/display/layout';

const answer = <const B extends string, const N extends string, const I extends string>(
  names: { box: B; btn: N; img: I },
  skin: string,
  caption: string,
) =>
  box({ name: names.box, width: 130, height: 46, y: 200, anchorX: 0.5 }, [
    button({ name: names.btn, skin, width: 130, height: 46 }),
    image({ name: names.img, skin: caption, centerX: 0, centerY: 0 }),
  ]);

/** The question window. */
export const PopupUI = dialog(
  'ui.modules.Popup.PopupUI',
  box({ width: 416, height: 262 }, [
    image({
      skin: 'bigImage/Common/ditu02_s.png',
      sizeGrid: '80,80,80,80',
      width: 416,
      height: 262,
    }),
    image({ name: 'lb_title', skin: 'Common/systemNotice.png', centerX: 0, y: 4 }),
    image({
      name: 'bg_con',
      skin: 'bigImage/Common/tongyongdi.png',
      sizeGrid: '24,24,24,24',
      x: 7,
      y: 40,
      width: 402,
      height: 155,
    }),
    richText({ name: 'html_txt', width: 290, centerX: 0, align: 'center' }),
    checkBox({
      name: 'check_tip',
      skin: 'Common/checkbox.png',
      label: '本次登录不再提醒',
      labelSize: 16,
      labelColors: '#c7baaa',
      scale: 0.8,
      centerX: 0,
      y: 164,
    }),
    answer(
      { box: 'box_n', btn: 'btn_n', img: 'img_n' },
      'Common/btn_blue.png',
      'ButtonTitle/btnCommFont02.png',
    ),
    answer(
      { box: 'box_y', btn: 'btn_y', img: 'img_y' },
      'Common/btn_red.png',
      'ButtonTitle/btnCommFont01.png',
    ),
    button({ name: 'btn_back', skin: 'Common/guanbi.png', width: 48, height: 48, right: -14, top: -14 }),
  ]),
);
