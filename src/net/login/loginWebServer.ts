import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Global } from '../../core/Global';
import { pageSetting } from '../../core/page';
import { HttpError, httpGetJson } from '../../kit/net/httpGet';
import { LoginModel } from './LoginModel';

/** 1 done, 2 refused, anything else an error code. */
export interface StatusReply {
  status: number;
}

export interface ServerEntry {
  sid: string | number;
  name: string;
  /** 0, 1 or 2, as a number or as text. */
  status: string | number;
  /** The account's character there, if any. */
  player_name?: string | null;
  player_level?: string | number;
  player_zhuangshen?: string | number;
}

export interface ImportServerReply extends StatusReply {
  /** "success" when the player may go on. */
  flag: string;
  data: {
    notice?: { content?: string };
    server: ServerEntry;
  };
}

export interface ServerListReply {
  flag: string;
  data?: { servers?: ServerEntry[] | null; recent?: ServerEntry[] | null };
}

export interface CharacterEntry {
  id: string | number;
}

interface Answer {
  success?: boolean;
  errorMes?: string;
}

/** `datas` is the JSON text of a list of characters. */
export interface AccountReply extends Answer {
  datas?: string;
}

export interface CreateAccountReply extends Answer {
  /** The new character. */
  chrId: string | number;
}

type Values = Record<string, string | number>;

/**
 * The requests to the login web server. Each rejects with an `HttpError` when no usable answer comes.
 * Some addresses carry the password: the protocol is fixed so. Never log them.
 */
export const loginWebServer = {
  checkLogin: () => get(model().checkLoginUrl, { ckinfo: Global.ckinfo }),

  register(account: string, password: string): Promise<StatusReply> {
    const { registerUrl, pid, time } = model();
    return get(registerUrl, {
      pid,
      accountid: account,
      pwd: password,
      time,
      sign: sign(pid, account, time),
    });
  },

  /** Logs the account of `Global` in. */
  importServer(): Promise<ImportServerReply> {
    const { importServerUrl, platCode, pid, time, ver } = model();
    const param = accountAndPassword();
    return get(importServerUrl, { platCode, pid, param, sign: sign(pid, param, time), time, ver });
  },

  serverList: (): Promise<ServerListReply> =>
    get(model().loginServerList, { pid: model().platCode, accountid: Global.userid }),

  queryAccount: (serverId: string): Promise<AccountReply> =>
    get(model().queryAccountUrl, { sid: `S${serverId}`, accountid: Global.userid, r: Math.random() }),

  async gameServer(characterId: string): Promise<{ gameSvrAddr: string; gameSvrPort?: number | string }> {
    const { queryServerUrl, serverId } = model();
    const { datas } = await get<{ datas: string }>(queryServerUrl, {
      characterid: characterId,
      sid: `S${serverId}`,
      r: Math.random(),
    });
    return parseDatas(queryServerUrl, datas);
  },

  /** Admits the character to the game server. */
  async token(): Promise<string> {
    const address = pageSetting('registerTokenTmp');
    const { serverId, time } = model();
    const param = accountAndPassword();
    const { datas } = await get<{ datas?: string }>(address, {
      sid: serverId,
      param,
      time,
      sign: sign(serverId, param, time),
      r: Math.random(),
    });
    if (!datas) throw new HttpError('content', address, 'the answer holds no token', 200);
    return datas;
  },

  randomName: (gender: number): Promise<{ datas: string }> => get(pageSetting('randomName'), { gender }),

  createAccount: (name: string, vocation: number, gender: number): Promise<CreateAccountReply> =>
    get(pageSetting('createAccount'), {
      name,
      vocation,
      gender,
      sid: `S${model().serverId}`,
      accountid: Global.userid,
    }),
};

/** The JSON value in a reply's `datas`. */
export function parseDatas<T>(address: string, datas: string | undefined): T {
  try {
    return JSON.parse(datas ?? '') as T;
  } catch {
    throw new HttpError('content', address, 'the answer holds no readable data', 200);
  }
}

const model = () => LoginModel.instance;

const accountAndPassword = () => `${Global.userid}*${Global.password}`;

function sign(...values: (string | number)[]): string {
  return bytesToHex(md5(utf8ToBytes(values.join('') + model().appKey)));
}

function get<T>(endpoint: string, values: Values): Promise<T> {
  const query = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return getObject(`${endpoint}?${query.join('&')}`);
}

export async function getObject<T>(address: string): Promise<T> {
  const reply = await httpGetJson<T | null>(address);
  if (reply === null || typeof reply !== 'object') {
    throw new HttpError('content', address, 'the answer is not a record', 200);
  }
  return reply;
}
