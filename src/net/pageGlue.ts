import { pageSetting } from '../core/page';
import { Trace } from '../core/Trace';

type Value = string | number | undefined;
type Callback = ((result: { code: number; message?: string }) => void) | undefined;

/**
 * What the client expects of the page that hosts it: usage reports, payment and the features of a publishing
 * platform. The platforms' addresses are settings of the page configuration.
 */
const pageGlue = {
  api_post(
    url: string,
    pid: Value,
    sid: Value,
    uid: Value,
    type: Value,
    isNew: Value,
    mapid: Value,
    areaId: Value,
  ) {
    visit(`${url}/index/common/actionlog`, { pid, openid: uid, sid, type, isNew, mapid, areaId });
    Trace.log(`login api post sid:${sid},type:${type}`);
  },

  dopay(
    uid: Value,
    sid: Value,
    money: Value,
    lv: Value,
    name: Value,
    roleId: Value,
    _gold: Value,
    giftId: Value,
  ) {
    const pid = pageSetting('pid');
    visit(`${pageSetting('purl')}index/dromet/gmPay`, { openId: uid, money, sid, name, lv, pid, giftId });
    Trace.log(`dopay:lv:${lv},name:${name},roleId:${roleId}`);
  },

  GlobaldogetPay(uid: Value, serverid: Value, amount: Value) {
    visit(`${pageSetting('developServer')}/index/common/pay_gm_callback`, {
      sid: serverid,
      money: amount,
      qid: uid,
    });
  },

  dogetPay(uid: Value, skey: Value, amount: Value, chid: Value) {
    const platform = pageSetting('channelPlatform');
    const query = { uid, platform, gkey: 'vemt', skey, amount, chid: Number(chid) === 2 ? 2 : undefined };
    open(address(pageSetting('channelPay'), query));
  },

  dogetCurstormServiceLink(gamekey: Value) {
    open(address(pageSetting('channelService'), { type: 'game', gamekey }));
  },

  /** The platform's login was refused. */
  errorJump() {
    location.href = pageSetting('channelGame') || location.pathname;
  },

  /** For a platform that counts the players it loses while the game loads. */
  dogetLoadGameInfo() {},

  loadScript(url: string) {
    setTimeout(() => {
      const script = document.createElement('script');
      script.src = url;
      document.head.append(script);
    });
  },

  getUrlPara: (name: string) => new URLSearchParams(location.search).get(name) ?? undefined,

  /** As written in the address, or false. */
  getQueryVariable(variable: string): string | false {
    const pair = location.search
      .slice(1)
      .split('&')
      .find((one) => one.split('=')[0] === variable);
    return pair?.slice(variable.length + 1) ?? false;
  },

  /** Holds the page until the server answers. A random number stands for a version that nobody tells. */
  getVersion(url: string, pid: Value, sid: Value, openid: Value): string | number {
    const request = new XMLHttpRequest();
    try {
      request.open('GET', address(url, { pid, sid, openid, navigator: navigator.userAgent }), false);
      request.send();
      const reply = JSON.parse(request.responseText) as {
        code: number;
        version: string;
        online_version: string;
      };
      if (request.status === 200 && reply.code === 0) {
        Trace.log(`version=${reply.version}`);
        return reply.online_version;
      }
      Trace.log('获取版本错误');
    } catch {
      Trace.log('获取版本错误');
    }
    return Math.random();
  },

  IsIEBrower: () => /msie|trident\//i.test(navigator.userAgent),

  createRole() {},
  login() {},

  follow(uid: Value, sid: Value) {
    visit(`${pageSetting('developServer')}/index/game_api/share`, { type: 3, uid, sid });
    alert(`关注成功:${sid}服${uid}`);
  },

  prenn_post(type: string, roleInfo: { register_time?: number }) {
    if (type === 'login')
      Trace.log(`注册时间:${new Date((roleInfo.register_time ?? 0) * 1000).toLocaleString()}`);
    Trace.log(`prenn post type:${type},roleInfo:${JSON.stringify(roleInfo)}`);
  },

  solvik_post(type: string, data: unknown) {
    Trace.log(`solvik post type:${type},data:${JSON.stringify(data)}`);
  },

  downloadMicroClient: (callback: Callback) => succeed('下载微端:', callback),
  share: (callback: Callback) => succeed('分享:', callback),
  sdkFocus: (callback: Callback) => succeed('关注:', callback),

  gameEissm(callback: Callback) {
    Trace.log('solvik_实名返回：');
    callback?.({ code: 0 });
  },

  saveToDesktop: () => Trace.log('保存到桌面:'),
  switchAccount: () => Trace.log('切换账号:'),
  backToGame: () => Trace.log('返回游戏:'),
  sdkBindPhone: () => Trace.log('绑定手机有奖:'),
};

/** Puts the functions onto the page; where a platform's page brings its own, that one stays. */
export function installPageGlue(page: Record<string, unknown> = globalThis as never) {
  for (const [name, glue] of Object.entries(pageGlue)) if (!Object.hasOwn(page, name)) page[name] = glue;
}

function address(url: string, query: Record<string, Value>): string {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`);
  return `${url}?${pairs.join('&')}`;
}

/** Asks without waiting; also when the page is about to go. */
function visit(url: string, query: Record<string, Value>) {
  fetch(address(url, query), { mode: 'no-cors', keepalive: true }).catch(() => {});
}

function succeed(text: string, callback: Callback) {
  Trace.log(text);
  callback?.({ code: 0, message: 'success' });
}
