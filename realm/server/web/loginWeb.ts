import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { isName } from '../../../src/core/helpers/playerText';
import { rebirthCap } from '../../content/tables/rebirths';
import type { GameServer } from '../GameServer';
import { newCharacter } from '../newCharacter';
import { isPassword, newAccount } from '../passwords';
import { isServer, servers } from '../servers';
import type { Account } from '../Store';
import { gameConfig } from './gameConfig';
import { randomName } from './names';
import type { Tokens } from './Tokens';

declare module '../feature' {
  interface Feature {
    /** Answers to "index/…/<name>", which anybody may ask who reaches the realm. `remote` is his address. */
    web?: Record<
      string,
      (game: GameServer, query: Record<string, string | undefined>, remote: string) => object
    >;
  }
}

/** Numbers of the protocol: every signed request carries and signs this one. */
const TIME = '145433';
/** Letters: the name is a key of the store, which takes no longer one than 1978 bytes. */
const LONGEST_ACCOUNT = 100;
const DONE = 1;
const REFUSED = 2;
const BAD_REQUEST = 3;

const heading = (text: string) => `<font color="#ffd24a">${text}</font>`;

/** Everybody can read it beside the choice of the server. */
const NOTICE = [
  heading('各位侠士，欢迎来到千嶂问月！'),
  '',
  heading('【初入江湖】'),
  '跟随屏幕左侧的主线任务前行，从西山镇一路闯进灯中旧梦；往后几晚，晚晚都有新的一回。',
  '副本、首领、宗门与每日活动，会随等级提升陆续开启。',
  '',
  heading('【每日必做】'),
  '日常任务、悬赏与押镖，每日零点重置，别忘了领取活跃宝箱。',
  '',
  heading('【账号安全】'),
  '请妥善保管账号和密码，切勿告知他人。',
].join('<br>');

/** What a request may carry. */
const noQuery = {
  pid: '',
  sid: '',
  accountid: '',
  pwd: '',
  param: '',
  time: '',
  sign: '',
  name: '',
  vocation: '',
  gender: '',
};

/** Who asks: the address that the realm was called by, and the caller's own. */
interface Caller {
  host: string;
  remote: string;
}

type Answer = (query: typeof noQuery, caller: Caller) => object | Promise<object>;

/**
 * The login web server: accounts, servers, characters, and the tokens that admit to the game server. Passwords
 * travel in its addresses, so nothing here writes an address to a log.
 */
export function loginWeb(game: GameServer, tokens: Tokens) {
  const { store } = game;
  const isSigned = (sign: string, ...values: string[]) =>
    createHash('md5')
      .update(values.join('') + store.appKey)
      .digest('hex') === sign.toLowerCase();

  /** The account of "account*password", when the password is right. */
  async function accountOf(param: string): Promise<[name: string, account: Account] | undefined> {
    const [name] = param.split('*', 1);
    const account = store.accounts.get(name);
    return account && (await isPassword(account, param.slice(name.length + 1))) ? [name, account] : undefined;
  }

  const answers: Record<string, Answer> = {
    actionlog: () => ({}),

    async registerTestPlatformAccount({ pid, accountid, pwd, time, sign }) {
      if (time !== TIME || !isSigned(sign, pid, accountid, time)) return { status: BAD_REQUEST };
      const earlier = store.accounts.get(accountid);
      // The answer to his first request was lost.
      if (earlier && (await isPassword(earlier, pwd))) return { status: DONE };
      if (earlier || !accountid || accountid.length > LONGEST_ACCOUNT || accountid.includes('*') || !pwd)
        return { status: REFUSED };
      const account = await newAccount(pwd);
      // Somebody may have taken the name while the hash was made.
      if (store.accounts.has(accountid)) return { status: REFUSED };
      store.accounts.set(accountid, account);
      await game.save();
      return { status: DONE };
    },

    async importServerTemp({ pid, param, time, sign }, { remote }) {
      if (time !== TIME || !isSigned(sign, pid, param, time)) return { status: BAD_REQUEST, flag: 'fail' };
      const found = await accountOf(param);
      if (!found) return { status: REFUSED, flag: 'fail' };
      const [, account] = found;
      account.remote = remote;
      await game.save();
      const server = servers.find(({ sid }) => sid === account.serverId) ?? servers[0];
      return { status: DONE, flag: 'success', data: { notice: { content: NOTICE }, server } };
    },

    serverlist({ accountid }) {
      const list = servers.map((server) => {
        const [character] = store.charactersOf(accountid, server.sid);
        if (!character) return server;
        const { playerData, zhuanshengLv: rebirths = 0 } = character.state as {
          playerData: { commonData: { lv: number } };
          zhuanshengLv?: number;
        };
        return {
          ...server,
          player_name: character.name,
          // Counted anew behind each rebirth, as in the game.
          player_level: playerData.commonData.lv - (rebirths && rebirthCap(rebirths - 1)),
          player_zhuangshen: rebirths,
        };
      });
      const recent = list.filter((server) => 'player_name' in server);
      return { flag: 'success', data: { servers: list, recent } };
    },

    queryaccount({ sid, accountid }) {
      const serverId = sid.slice(1);
      if (!store.accounts.has(accountid)) return { success: false, errorMes: '账号不存在，请重新登录' };
      if (!isServer(serverId)) return { success: false, errorMes: '服务器不存在，请重新选择' };
      const characters = store.charactersOf(accountid, serverId).map(({ id }) => ({ id }));
      return { success: true, errorMes: '', datas: JSON.stringify(characters) };
    },

    randomname: ({ gender }) => ({ datas: freeName(gender) }),

    async createaccount({ name, vocation, gender, sid, accountid }, { remote }) {
      const serverId = sid.slice(1);
      const refuse = (errorMes: string) => ({ success: false, errorMes });
      if (store.accounts.get(accountid)?.remote !== remote || !isServer(serverId)) {
        return refuse('登录已失效，请重新登录');
      }
      if (!isName(name)) return refuse('名称只能由1至8个汉字、字母或数字组成');
      if (isTaken(name)) return refuse('该名称已被使用');
      if (store.charactersOf(accountid, serverId).length) return refuse('该服务器已有角色');
      if (vocation !== '1') return refuse('该职业暂未开放');
      const id = String(1_000_001 + store.characters.size);
      const choice = { account: accountid, serverId, name, vocation: 1, gender: Number(gender) };
      store.characters.set(id, newCharacter(id, choice));
      await game.save();
      return { success: true, chrId: id, errorMes: '' };
    },

    queryserver(_query, { host }) {
      const { hostname, port } = new URL(`http://${host}`);
      return { datas: JSON.stringify({ gameSvrAddr: hostname, gameSvrPort: Number(port) || 80 }) };
    },

    async registertokenTemp({ sid, param, time, sign }) {
      if (time !== TIME || !isSigned(sign, sid, param, time)) return { datas: '' };
      const found = await accountOf(param);
      if (!found || !isServer(sid)) return { datas: '' };
      const [name, account] = found;
      account.serverId = sid;
      return { datas: tokens.give(name, sid) };
    },
  };

  function isTaken(name: string): boolean {
    return [...store.characters.values()].some((character) => character.name === name);
  }

  function freeName(gender: string): string {
    let name = randomName(gender);
    for (let tries = 0; tries < 20 && isTaken(name); tries++) name = randomName(gender);
    return name;
  }

  /** Answers whether the request was one for this server. */
  return async (request: IncomingMessage, response: ServerResponse): Promise<boolean> => {
    const host = request.headers.host ?? '';
    // The client joins some addresses with a slash too many.
    const address = (request.url ?? '/').replace(/^[^?]+/, (path) => path.replace(/\/+/g, '/'));
    const { pathname, searchParams } = new URL(address, 'http://realm');
    if (pathname === '/game_config.json')
      return send(response, gameConfig(store, host, !!game.options.development));
    const name = /^\/index\/\w+\/(\w+)$/.exec(pathname)?.[1];
    if (!name) return false;
    const query = { ...noQuery, ...Object.fromEntries(searchParams) };
    const remote = request.socket.remoteAddress ?? '';
    const ofFeature = game.named('web', name);
    if (ofFeature) return send(response, ofFeature(game, query, remote));
    if (!Object.hasOwn(answers, name)) return false;
    return send(response, await answers[name](query, { host, remote }));
  };
}

function send(response: ServerResponse, reply: object): true {
  response.setHeader('Content-Type', 'application/json; charset=utf-8');
  response.setHeader('Cache-Control', 'no-store');
  // The client's page may come from elsewhere.
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.end(JSON.stringify(reply));
  return true;
}
