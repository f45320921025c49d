import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { LoginModel } from '../login/LoginModel';
import { LoginManager } from './LoginManager';
import { LoginServer } from './LoginServer';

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

test.each([
  [
    'the platform’s values pass unchanged',
    given,
    false,
    'pid=tavok&sid=7&accountid=a%20b&sign=s%2B&time=9&isAdult=0&r=',
  ],
  ['developers may have none', {}, true, 'pid=tavok&sid=3&accountid=dev%201&sign=c&time=1&isAdult=0&r='],
])('%s', (_name, urlArgs, isDebug, query) => {
  LoginModel.instance.urlArgs = urlArgs;
  Global.isDebug = isDebug;
  LoginManager.ins.OfficialProcess();
  expect(send.mock.lastCall![0]).toContain(`https://x/login?${query}0.`);
});

test('players need all of them, developers do not', () => {
  vi.stubGlobal('accountid', undefined);
  LoginModel.instance.urlArgs = { ...given, qid: '' };
  expect(() => LoginManager.ins.OfficialProcess()).toThrow('LoginManager:登陆请求参数缺少...');
  expect(send).not.toHaveBeenCalled();
  Global.isDebug = true;
  LoginManager.ins.OfficialProcess();
  expect(send).toHaveBeenCalledOnce();
});
