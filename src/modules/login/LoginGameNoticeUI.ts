/*
 * Lays out the notice window, whose parts the mediator reaches by the names html_notice and
 * btn_close. The text is 810 wide in a panel of 826, so it wraps inside the panel and a long
 * notice grows downwards.
 */
import { box, button, dialog, image, label, panel, richText } from '../../kit/display/layout';

export const LoginGameNoticeUI = dialog(
  'ui.LoginGameNoticeUI',
  box({ width: 908, height: 550 }, [
    image({ skin: 'bigImage/LoginGame/bg_serverlist.png', sizeGrid: '90,90,90,90', width: 908, height: 550 }),
    label({ text: '公告', centerX: 0, y: 26, fontSize: 28, color: '#ffe2a6', stroke: 3 }),
    image({ skin: 'LoginGame/line.png', centerX: 0, y: 66, width: 420 }),
    panel({ x: 41, y: 88, width: 826, height: 426, elastic: 80 }, [
      richText({
        name: 'html_notice',
        width: 810,
        wordWrap: true,
        fontSize: 21,
        color: '#f2ceaa',
        leading: 8,
      }),
    ]),
    button({ name: 'btn_close', skin: 'LoginGame/close1.png', right: 0, top: 0 }),
  ]),
);
