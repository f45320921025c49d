/*
 * Lays out the question window: a panel with the text, a check box, a note and two answers at the
 * bottom. `AlertModule` completes it at each showing, which is why the text has no `y` and the
 * answers no `x`. It finds the parts by their names, so these must match on both sides.
 */
import { box, button, checkBox, dialog, image, richText } from '../../../kit/display/layout';
import { dialogGround, dialogInset, closeButton } from '../../../ui/frame/dialogFrame';
import { color, fontSize, text } from '../../../ui/theme';
import { leavingNote } from '../../../ui/widgets/leavingNote';

/**
 * The panel is 156 high and the check box stands 120 below its top, so `AlertModule` centres the
 * text in 120 while the box shows and in 156 otherwise.
 */
const { top, side, bottom } = dialogInset;
const BUTTON = { width: 156, height: 52 };

/**
 * With the anchor in the middle, `x` means the button's centre. `AlertModule` puts a lone answer
 * at 480 / 2 = 240 and a pair at 144 and 336, which leaves 36 between buttons of 156. The caption
 * is a picture with a name, so that it can be swapped for each question.
 */
const answer = <const B extends string, const N extends string, const I extends string>(
  names: { box: B; btn: N; img: I },
  skin: string,
  caption: string,
) =>
  box({ name: names.box, ...BUTTON, bottom, anchorX: 0.5 }, [
    button({ name: names.btn, skin, ...BUTTON }),
    image({ name: names.img, skin: caption, centerX: 0, centerY: 0 }),
  ]);

/** The question window. */
export const PopupUI = dialog(
  'ui.modules.Popup.PopupUI',
  box({ width: 480, height: 304 }, [
    dialogGround('Common/systemNotice.png'),
    image({ name: 'bg_con', skin: 'Common/panel.png', left: side, right: side, y: top, height: 156 }),
    richText({
      name: 'html_txt',
      ...text.body,
      width: 380,
      centerX: 0,
      align: 'center',
      leading: 8,
      wordWrap: true,
    }),
    checkBox({
      name: 'check_tip',
      skin: 'Common/checkbox.png',
      label: '本次登录不再提醒',
      labelSize: fontSize.small,
      labelColors: color.caption,
      centerX: 0,
      y: top + 120,
    }),
    leavingNote({ centerX: 0, width: 380, y: top + 126 }),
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
    closeButton('btn_back'),
  ]),
);
