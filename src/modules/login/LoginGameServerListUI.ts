/*
 * Lays out the server window: the tabs on the left, and on the right two server lists and a hint
 * that share one place. The mediator shows one list at a time, and the hint when that list is
 * empty. Its render handlers reach into the cells by the names given here.
 */
import { box, button, dialog, image, label, list } from '../../kit/display/layout';

const TabCell = box({ width: 150, height: 50 }, [
  button({ name: 'btn', skin: 'LoginGame/tab.png', width: 150, height: 44, labelSize: 19 }),
]);

/**
 * The button is 56 high in a cell of 62, which leaves 6 between rows. The name fills the button's
 * height until the mediator cuts it to 36 for the line with the character, which begins at 31.
 */
const ServerCell = box({ width: 306, height: 62 }, [
  button({ name: 'btn', skin: 'LoginGame/server.png', width: 306, height: 56 }),
  image({ name: 'img_state', skin: 'LoginGame/img_serverState0.png', x: 14, y: 16 }),
  label({ name: 'lb_serverName', x: 46, height: 56, valign: 'middle', fontSize: 19, color: '#ffe9c2' }),
  image({ name: 'sp_player', skin: 'LoginGame/sp_player.png', x: 44, y: 27, visible: false }),
  label({ name: 'lb_roleName', x: 72, y: 31, fontSize: 18, color: '#e3c48e' }),
  label({ name: 'lb_roleLv', x: 194, y: 31, width: 98, align: 'right', fontSize: 18, color: '#b8a27a' }),
  image({ name: 'sp_tuijian', skin: 'LoginGame/sp_tuijian.png', x: 256, y: 0, visible: false }),
]);

/**
 * Two columns fit: 306 + 14 + 306 makes 626 of the 644, while a third would need 946.
 */
const servers = {
  cell: ServerCell,
  x: 214,
  y: 90,
  width: 644,
  height: 416,
  spaceX: 14,
  elastic: 80,
} as const;

export const LoginGameServerListUI = dialog(
  'ui.LoginGameServerListUI',
  box({ width: 908, height: 550 }, [
    image({ skin: 'Start/tipBg.png', width: 908, height: 550 }),
    label({ text: '选择服务器', centerX: 0, y: 26, fontSize: 28, color: '#ffe2a6', stroke: 3 }),
    image({ skin: 'LoginGame/line.png', centerX: 0, y: 66, width: 420 }),
    list({ name: 'list_tab', cell: TabCell, x: 36, y: 90, width: 150, height: 416, elastic: 80 }),
    list({ name: 'list_server1', ...servers }),
    list({ name: 'list_server2', ...servers }),
    label({
      name: 'lb_none',
      text: '还没有登录过的服务器，请从左侧选择',
      x: 214,
      y: 90,
      width: 644,
      height: 416,
      align: 'center',
      valign: 'middle',
      fontSize: 20,
      color: '#b8a27a',
    }),
    button({ name: 'btn_close', skin: 'LoginGame/close1.png', right: 12, top: 12 }),
  ]),
);
