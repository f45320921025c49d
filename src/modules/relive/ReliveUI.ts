/*
 * Lays out the revival dialog: the killer's name, a countdown in picture digits, two caption lines
 * and a row of up to two buttons. The left button stands in `box_1`, the right one in `box_2` with
 * its price, and `buttonPlaces` gives other code the x of each when one or both are shown.
 */
import { box, dialog, fontClip, image, label, richText } from '../../kit/display/layout';
import { color, fontSize, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { PRICE_LINE, priced } from '../../ui/widgets/Price';

const WIDTH = 600;
/**
 * The width also decides where a lone button stands: (600 - 180) / 2 = 210.
 */
const choice = { width: 180, height: 56 } as const;
/**
 * Centred by its numbers, 80 + 440 + 80 = 600, so a new WIDTH needs a new x or width here.
 */
const line = { x: 80, width: 440, align: 'center' } as const;
/** In the place of a price. */
const free = { ...text.body, fontSize: fontSize.small, y: 4, width: choice.width, align: 'center' } as const;

/** Where the two buttons stand side by side, and where one stands alone. */
export const buttonPlaces = { point: 90, spot: 330, alone: (WIDTH - choice.width) / 2 } as const;

/**
 * `html_leftFree` is a sibling of `box_2` at the same x, not its child, so moving or hiding
 * `box_2` leaves it where it is.
 */
export const ReliveUI = dialog(
  'ui.modules.Relive.ReliveUI',
  box({ width: WIDTH, height: 470 }, [
    image({ name: 'img_bg', skin: 'bigImage/Relive/ground.png', width: WIDTH, height: 470 }),
    image({ skin: 'Relive/head.png', centerX: 0, y: 0 }),
    richText({ name: 'lb_killerName', ...text.body, fontSize: fontSize.heading, ...line, y: 186 }),
    richText({ name: 'htmlInfo', ...text.body, color: color.gold, ...line, y: 176, wordWrap: true }),
    image({ skin: 'Relive/fhdjs.png', x: 180, y: 244 }),
    fontClip({
      name: 'lb_rebirthCount',
      skin: 'Relive/seconds.png',
      sheet: '0123456789',
      x: 340,
      y: 230,
      width: 90,
      align: 'center',
    }),
    label({ name: 'lb_then', ...text.caption, width: WIDTH, align: 'center', y: 286 }),
    label({ name: 'lb_advice', ...text.caption, color: color.gold, width: WIDTH, align: 'center', y: 316 }),
    box({ name: 'box_select', y: 352, width: WIDTH, height: 96 }, [
      box({ name: 'box_1', x: buttonPlaces.point }, [
        label({ ...free, text: '免费，不限次数' }),
        sideButton({ name: 'btn_1', label: '返回复活点', ...choice, y: PRICE_LINE }),
      ]),
      priced(
        { name: 'box_2', x: buttonPlaces.spot },
        { name: 'box_consume' },
        mainButton({ name: 'btn_2', label: '原地复活', ...choice }),
      ),
      richText({ name: 'html_leftFree', ...free, x: buttonPlaces.spot }),
    ]),
  ]),
);
