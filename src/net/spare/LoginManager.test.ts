/*
 * Checks which login address is put together from the page's arguments and settings, with
 * `LoginServer` mocked so that no request goes out and the address can be read from its calls.
 * Each test starts from the same stubbed page settings with debugging off; the login tests then
 * set `urlArgs` on the shared `LoginModel` themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { LoginModel } from '../login/LoginModel';
import { checkPlatform } from './checkPlatform';
import { LoginManager } from './LoginManager';
import { LoginServer } from './LoginServer';

// Vitest lifts this above the imports, so `LoginManager` gets the mock too.
vi.mock('./LoginServer', () => ({ LoginServer: vi.fn() }));

const send = vi.mocked(LoginServer);
const given = { server_id: '7', qid: 'a%20b', sign: 's%2B', time: '9', platCode: 'other' };

beforeEach(() => {
  vi.clearAllMocks();
  Global.isDebug = false;
  const config = {
    loginServer: 'https://x/login',
    platCode: 'tavok',
    serverId: 3,
    accountid: 'dev 1',
    sign: 'c',
    time: 1,
  };
  for (const [key, value] of Object.entries(config)) vi.stubGlobal(key, value);
});

test('the ways a platform runs the page have numbers, and others change nothing', () => {
  // 7 is no index of the run types, so the one set before it stays and 'official' comes twice.
  const types = [1, 2, 7, 0].map((type) => {
    LoginManager.ins.setDevelopType(type);
    return LoginManager.ins.developType;
  });
  expect(types).toEqual(['internal', 'official', 'official', 'debug']);
});

test('a platform is told by all that is said of it', () => {
  Object.assign(LoginModel.instance, { platCode: 'tavok', pid: '7', subPid: '' });
  // An empty argument is skipped, but an empty value of the page's own is not: asking for
  // sub-platform '9' fails against ''.
  expect([
    checkPlatform(),
    checkPlatform('tavok', '', '9'),
    checkPlatform('', '7'),
    checkPlatform('tavok', '8'),
  ]).toEqual([true, false, true, false]);
});

test.each([
  [
    'the platform’s values pass unchanged',
    given,
    false,
    'pid=tavok&sid=7&accountid=a%20b&sign=s%2B&time=9&isAdult=0&r=',
    ['a b', '', '7'],
  ],
  [
    'developers may have none',
    {},
    true,
    'pid=tavok&sid=3&accountid=dev%201&sign=c&time=1&isAdult=0&r=',
    ['dev 1', '', '3'],
  ],
])('%s; the token is asked for the same account and server', (_name, urlArgs, isDebug, query, admitted) => {
  // Leftovers of a saved login, which must be replaced or emptied.
  Object.assign(Global, { userid: 'saved', password: 'secret' });
  LoginModel.instance.urlArgs = urlArgs;
  Global.isDebug = isDebug;
  LoginManager.ins.OfficialProcess();
  // The address ends in a random number, so it is compared only up to that number's "0.".
  expect(send.mock.lastCall![0]).toContain(`https://x/login?${query}0.`);
  expect([Global.userid, Global.password, LoginModel.instance.serverId]).toEqual(admitted);
});

test('players need all of them, developers do not', () => {
  vi.stubGlobal('accountid', undefined);
  LoginModel.instance.urlArgs = { ...given, qid: '' };
  // An empty `qid` counts as missing. Without debugging the page's settings are not asked instead,
  // and the check throws before anything is sent.
  expect(() => LoginManager.ins.OfficialProcess()).toThrow('LoginManager:登陆请求参数缺少...');
  expect(send).not.toHaveBeenCalled();
  Global.isDebug = true;
  LoginManager.ins.OfficialProcess();
  expect(send).toHaveBeenCalledOnce();
});
