/*
 * Lays out the box for connection messages. The text has no `y`, because `LoginTipMediator`
 * centres it above the buttons once its height is known.
 */
import { box, button, dialog, image, richText } from '../../../kit/display/layout';
import { fontSize } from '../../../ui/theme';

/**
 * The `const` type parameters keep the names literal, so that the view's type has fields such as
 * `box_sure`.
 */
const way = <const B extends string, const N extends string>(
  names: { box: B; btn: N },
  skin: string,
  x: number,
) =>
  box({ name: names.box, width: 130, height: 46, x, y: 176 }, [
    button({ name: names.btn, skin, width: 130, height: 46, labelSize: fontSize.heading, labelStroke: 2 }),
  ]);

/**
 * These places suit two buttons; the mediator moves a lone `box_sure` to 161.
 */
export const LoginTipUI = dialog(
  'ui.tips.LoginTipUI',
  box({ width: 452, height: 250 }, [
    image({ skin: 'Start/tipBg.png', width: 452, height: 250 }),
    richText({ name: 'html_txt', width: 384, centerX: 0, align: 'center' }),
    way({ box: 'box_sure', btn: 'btn_sure' }, 'Start/btn_yes.png', 245),
    way({ box: 'box_cancel', btn: 'btn_cancel' }, 'Start/btn_no.png', 77),
    button({ name: 'btn_close', skin: 'Start/btn_close.png', right: 6, top: 6, width: 36, height: 36 }),
  ]),
);
