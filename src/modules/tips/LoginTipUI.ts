/*
 * Lays out a connection message with its two answers and a cross; `box_sure` has no `x`, because
 * `LoginTipMediator` sets it at each showing. Clicks are heard on the named boxes, so the buttons
 * inside them need no names.
 */
import { box, button, dialog, image, richText } from '../../kit/display/layout';

export const LoginTipUI = dialog(
  'ui.tips.LoginTipUI',
  box({ width: 452, height: 250 }, [
    image({ skin: 'Start/tipBg.png', width: 452, height: 250 }),
    richText({ name: 'html_txt', width: 350, centerX: 0, y: 50, align: 'center' }),
    box({ name: 'box_sure', width: 130, height: 46, y: 180 }, [
      button({ skin: 'Start/btn_yes.png', width: 130, height: 46, label: '确 定', labelStroke: 2 }),
    ]),
    box({ name: 'box_cancel', width: 130, height: 46, x: 77, y: 180 }, [
      button({ skin: 'Start/btn_no.png', width: 130, height: 46, label: '取 消', labelStroke: 2 }),
    ]),
    button({ name: 'btn_close', skin: 'Start/btn_close.png', right: 6, top: 6, width: 36, height: 36 }),
  ]),
);
