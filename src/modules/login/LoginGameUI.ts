/*
 * Lays out the login screen in two states that LoginGameMediator switches between: box_login with
 * box_tip for the account, then box_loginGame with box_left for the server and the entry. Within
 * box_login, either box_account or box_register is shown. The parts set invisible here match the
 * state for logging in, with which the mediator opens. The inputs stop at 14 characters, the same
 * upper limit that the mediator checks; the lower limit of 6 is left to it.
 */
import { box, button, embed, image, label, textInput, view } from '../../kit/display/layout';
import { cover } from './coverStage';
import { Petals } from './Petals';

/**
 * The size of the login panel, shared by its picture, both forms and their headings, so that the
 * forms lie exactly over each other when they are switched.
 */
const width = 480;
const height = 344;

/** One input with its frame and caption. */
const field = <const N extends string>(name: N, caption: string, y: number, more: object = {}) =>
  box({ x: 44, y, width: 392, height: 50 }, [
    label({ text: caption, height: 50, valign: 'middle', fontSize: 22, color: '#d9b77a' }),
    image({ skin: 'LoginGame/input.png', x: 68, width: 324, height: 50 }),
    textInput({
      name,
      x: 86,
      y: 3,
      width: 250,
      height: 44,
      maxChars: 14,
      prompt: '6至14个字符',
      fontSize: 22,
      color: '#f6e3bd',
      promptColor: '#8d7a5c',
      ...more,
    } as { name: N }),
  ]);

/** A word to press, with room around it for a finger. */
const link = <const N extends string>(name: N, text: string) =>
  label({
    name,
    text,
    width: 240,
    height: 46,
    centerX: 0,
    y: 286,
    align: 'center',
    valign: 'middle',
    fontSize: 20,
    color: '#e9c98b',
    underline: true,
    mouseEnabled: true,
  });

/**
 * Takes the top 76 of a form; the first field starts at 90, so a taller heading would run into it.
 */
const heading = (text: string) =>
  box({ width, height: 76 }, [
    label({ text, centerX: 0, y: 22, fontSize: 28, color: '#ffe2a6', stroke: 3 }),
    image({ skin: 'LoginGame/line.png', centerX: 0, y: 62, width: 340 }),
  ]);

/**
 * Ends at 222 + 62 = 284, just above the link at 286. Both forms use it at the same height, so the
 * button keeps its place when they are switched. The name stays a literal type, by which the view
 * knows its part.
 */
const submit = <const N extends string>(name: N, caption: string) =>
  button({
    name,
    skin: 'LoginGame/btn_enter.png',
    centerX: 0,
    y: 222,
    width: 212,
    height: 62,
    label: caption,
    labelSize: 26,
    labelStroke: 3,
  });

/**
 * Later parts lie above earlier ones, so the background comes first. It has no picture here: the
 * mediator sets the skin on opening and scales it once loaded. When the game starts, the mediator
 * removes all direct children but bg, so whatever should stay until the world is there must not be
 * a sibling of it. The clear button starts at 392, behind the account's text, which ends at 44 +
 * 86 + 250 = 380.
 */
export const LoginGameUI = view(
  'ui.LoginGameUI',
  box({}, [
    image({ name: 'bg' }),
    box({ ...cover }, [image({ skin: 'Start/bottom.png', left: 0, right: 0, bottom: 0, height: 120 })]),
    embed(Petals, {}),
    image({ name: 'img_logo', skin: 'bigImage/LoginGame/logo.webp', centerX: 0, top: 36 }),

    box({ name: 'box_login', width, height, centerX: 0, centerY: 100 }, [
      image({ skin: 'LoginGame/panel.png', width, height }),
      box({ name: 'box_account', width, height }, [
        heading('账号登录'),
        field('input_account', '账号', 90, { autocomplete: 'username' }),
        button({
          name: 'btn_deleteAccount',
          skin: 'LoginGame/btn_clear.png',
          x: 392,
          y: 96,
          width: 38,
          height: 38,
        }),
        field('input_password', '密码', 154, { password: true, autocomplete: 'current-password' }),
        submit('btn_enter', '登 录'),
        link('btn_goRegister', '注册账号'),
      ]),
      box({ name: 'box_register', width, height, visible: false }, [
        heading('注册账号'),
        field('input_accountReg', '账号', 90, { autocomplete: 'username' }),
        field('input_passwordReg', '密码', 154, { autocomplete: 'new-password' }),
        submit('btn_register', '注 册'),
        link('lb_goAccount', '已有账号，去登录'),
      ]),
    ]),
    box({ name: 'box_tip', width: 316, height: 46, centerX: 0, bottom: 12 }, [
      box({ name: 'box_check', width: 46, height: 46 }, [
        image({ skin: 'LoginGame/box.png', x: 10, y: 10 }),
        image({ name: 'sp_gou', skin: 'LoginGame/sp_gou.png', x: 10, y: 10 }),
      ]),
      label({
        text: '抵制不良游戏，适度游戏益脑',
        x: 48,
        height: 46,
        valign: 'middle',
        fontSize: 19,
        color: '#d8c8a6',
      }),
    ]),

    box({ name: 'box_loginGame', width: 500, height: 210, centerX: 0, bottom: 56, visible: false }, [
      image({ skin: 'LoginGame/serverBar.png', width: 500, height: 68 }),
      image({ name: 'img_serverState', skin: 'LoginGame/img_serverState0.png', x: 26, y: 22 }),
      label({
        name: 'lb_serverName',
        x: 64,
        width: 300,
        height: 68,
        valign: 'middle',
        wordWrap: true,
        fontSize: 24,
        color: '#ffe9c2',
        stroke: 2,
      }),
      // The whole bar opens the list.
      label({
        name: 'lb_serverList',
        text: '选择服务器',
        width: 474,
        height: 68,
        align: 'right',
        valign: 'middle',
        fontSize: 20,
        color: '#e9c98b',
        underline: true,
        mouseEnabled: true,
      }),
      button({
        name: 'btn_enterGame',
        skin: 'LoginGame/btn_start.png',
        centerX: 0,
        y: 106,
        width: 312,
        height: 94,
        label: '进入游戏',
        labelSize: 36,
        labelBold: true,
        labelStroke: 4,
      }),
    ]),
    box({ name: 'box_left', left: 24, top: 20, visible: false }, [
      button({
        name: 'btn_changeAccount',
        skin: 'LoginGame/btn_second.png',
        width: 152,
        height: 54,
        label: '切换账号',
        labelSize: 20,
        labelStroke: 2,
      }),
      button({ name: 'btn_notice', skin: 'LoginGame/btn_notice.png', x: 166, y: 1 }),
    ]),
  ]),
);
