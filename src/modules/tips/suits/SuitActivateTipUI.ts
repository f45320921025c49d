/*
 * Lays out the window that announces a completed suit: its picture or pieces on the left, its
 * attributes on the right, and a button with a countdown below. The names given here are those
 * that `SuitActivateTipModule` fills. `img_suit` and `box_doublesuit` share the left column, and
 * the module shows one of them at a time.
 */
import { box, dialog, embed, image, label, richText } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';

const WIDTH = 842;
const LEFT = { x: 90, width: 320 };
/**
 * The left column ends at 90 + 320 = 410, so 20 stay free between the two.
 */
const RIGHT = { x: 430, width: 320 };
/** The room of the attributes; a longer text is made smaller. */
export const SUIT_TEXT = { y: 186, height: 170 };

/**
 * The attributes end at 186 + 170 = 356, inside the panel, which reaches 124 + 246 = 370, where
 * the countdown begins. Their text does not wrap, so its lines break only where the module puts a
 * break.
 */
export const SuitActivateTipUI = dialog(
  'ui.modules.SuitActivateTip.SuitActivateTipUI',
  box({ width: WIDTH, height: 454 }, [
    image({ skin: 'bigImage/SuitActivateTip/bg.png', y: 40, width: WIDTH, height: 370 }),
    image({ skin: 'SuitActivateTip/title.png', centerX: 0, y: 18 }),
    box({ ...LEFT, y: 100, height: 270 }, [
      image({ name: 'img_suit', skin: 'SuitActivateTip/suit.png', centerX: 0 }),
      box({ name: 'box_doublesuit', width: LEFT.width, y: 44 }, [
        embed(Showpiece, { name: 'box_icon1', x: 10 }),
        embed(Showpiece, { name: 'box_icon2', x: 160 }),
      ]),
      label({
        name: 'lb_text',
        ...text.overlay,
        ...text.heading,
        color: color.urgent,
        centerX: 0,
        bottom: gap.item,
      }),
    ]),
    image({ skin: 'Common/panel.png', ...RIGHT, y: 124, height: 246 }),
    box({ ...RIGHT, y: 136 }, [
      image({ skin: 'Common/band.png', centerX: 0 }),
      label({ ...text.heading, text: '套装属性', centerX: 0, y: 3 }),
    ]),
    box({ ...RIGHT, ...SUIT_TEXT }, [
      richText({ name: 'txtInfo', ...text.body, centerX: 0, wordWrap: false }),
    ]),
    mainButton({ name: 'btn_guanbi', label: '确 定', centerX: 0, y: 398 }),
    countDown({
      name: 'lbl_time',
      ...text.overlay,
      color: color.enough,
      format: 'seconds',
      pattern: '{time}后自动关闭',
      centerX: 0,
      y: 370,
    }),
  ]),
);
