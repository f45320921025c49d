import { box, button, image, label, textInput, view } from '../../kit/display/layout';

const inputText = { fontSize: 20, color: '#f6e3bd', promptColor: '#8d7a5c' } as const;

/** One input with its frame and caption. */
const field = <const N extends string>(name: N, caption: string, y: number, more: object = {}) =>
  box({ x: 40, y, width: 360, height: 44 }, [
    label({ text: caption, width: 64, height: 44, valign: 'middle', fontSize: 20, color: '#d9b77a' }),
    image({ skin: 'LoginGame/input.png', x: 70, width: 290, height: 44 }),
    textInput({ ...inputText, name, x: 86, y: 2, width: 230, height: 40, maxChars: 14, ...more } as {
      name: N;
    }),
  ]);

const link = { fontSize: 18, color: '#e9c98b', underline: true, mouseEnabled: true } as const;

export const LoginGameUI = view(
  'ui.LoginGameUI',
  box({}, [
    image({ name: 'bg' }),
    image({ name: 'img_logo', skin: 'bigImage/LoginGame/logo.png', centerX: 0, top: 40 }),

    box({ name: 'box_login', width: 440, height: 310, centerX: 0, centerY: 90 }, [
      image({ skin: 'LoginGame/panel.png', width: 440, height: 310 }),
      box({ name: 'box_account', width: 440, height: 310 }, [
        label({ text: '账号登录', centerX: 0, y: 22, fontSize: 26, color: '#ffe2a6', stroke: 3 }),
        image({ skin: 'LoginGame/line.png', centerX: 0, y: 58, width: 300 }),
        field('input_account', '账号', 84, { prompt: '6至14个字符' }),
        button({ name: 'btn_deleteAccount', skin: 'LoginGame/btn_clear.png', x: 364, y: 91 }),
        field('input_password', '密码', 144, { prompt: '6至14个字符', password: true }),
        button({
          name: 'btn_enter',
          skin: 'LoginGame/btn_enter.png',
          centerX: 0,
          y: 206,
          label: '登 录',
          labelSize: 24,
          labelStroke: 3,
        }),
        label({ name: 'btn_goRegister', text: '注册账号', centerX: 0, y: 274, ...link }),
      ]),
      box({ name: 'box_register', width: 440, height: 310, visible: false }, [
        label({ text: '注册账号', centerX: 0, y: 22, fontSize: 26, color: '#ffe2a6', stroke: 3 }),
        image({ skin: 'LoginGame/line.png', centerX: 0, y: 58, width: 300 }),
        field('input_accountReg', '账号', 84),
        field('input_passwordReg', '密码', 144),
        button({
          name: 'btn_register',
          skin: 'LoginGame/btn_enter.png',
          centerX: 0,
          y: 206,
          label: '注 册',
          labelSize: 24,
          labelStroke: 3,
        }),
        label({ name: 'lb_goAccount', text: '已有账号，去登录', centerX: 0, y: 274, ...link }),
      ]),
    ]),
    box({ name: 'box_tip', width: 300, height: 28, centerX: 0, bottom: 24 }, [
      box({ name: 'box_check', width: 26, height: 26 }, [
        image({ skin: 'LoginGame/box.png' }),
        image({ name: 'sp_gou', skin: 'LoginGame/sp_gou.png' }),
      ]),
      label({
        text: '抵制不良游戏，适度游戏益脑',
        x: 36,
        height: 26,
        valign: 'middle',
        fontSize: 17,
        color: '#cdbb98',
      }),
    ]),

    box({ name: 'box_loginGame', width: 460, height: 220, centerX: 0, bottom: 60, visible: false }, [
      image({ skin: 'LoginGame/serverBar.png', width: 460, height: 56 }),
      image({ name: 'img_serverState', skin: 'LoginGame/img_serverState0.png', x: 24, y: 16 }),
      label({
        name: 'lb_serverName',
        x: 58,
        height: 56,
        width: 250,
        valign: 'middle',
        fontSize: 22,
        color: '#ffe9c2',
      }),
      label({ name: 'lb_serverList', text: '选择服务器', x: 336, y: 17, ...link }),
      button({
        name: 'btn_enterGame',
        skin: 'LoginGame/btn_start.png',
        centerX: 0,
        y: 96,
        label: '进入游戏',
        labelSize: 30,
        labelBold: true,
        labelStroke: 4,
      }),
    ]),
    box({ name: 'box_left', left: 24, top: 24, visible: false }, [
      button({
        name: 'btn_changeAccount',
        skin: 'LoginGame/btn_second.png',
        label: '切换账号',
        labelSize: 18,
        labelStroke: 2,
      }),
      button({ name: 'btn_notice', skin: 'LoginGame/btn_notice.png', x: 150, y: -2 }),
    ]),
  ]),
);
