import { box, button, dialog, image, label, panel, richText } from '../../kit/display/layout';

export const LoginGameNoticeUI = dialog(
  'ui.LoginGameNoticeUI',
  box({ width: 908, height: 550 }, [
    image({ skin: 'bigImage/LoginGame/bg_serverlist.png', width: 908, height: 550 }),
    label({ text: '公告', centerX: 0, y: 16, fontSize: 28, color: '#ffe2a6', stroke: 3 }),
    panel({ x: 41, y: 60, width: 826, height: 474, elastic: 80 }, [
      richText({
        name: 'html_notice',
        width: 810,
        wordWrap: true,
        fontSize: 20,
        color: '#f2ceaa',
        leading: 8,
      }),
    ]),
    button({ name: 'btn_close', skin: 'LoginGame/close1.png', right: 0, top: 0 }),
  ]),
);
