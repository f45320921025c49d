/*
 * Checks the functions the client lends to its host page, and the hook that reports errors. The
 * browser's globals and the page settings are stubbed; `fetch` and `open` both write to `asked`,
 * so reports and payments appear there in order of their calls. The glue goes into a plain object
 * instead of the real global one.
 */
import { expect, test, vi } from 'vitest';
import { w_onerror } from '../app/startup/errorHook';
import { Global } from '../core/Global';
import { LoginModel } from './login/LoginModel';
import { installPageGlue } from './pageGlue';

const asked: string[] = [];
// Has to be async: the glue calls `catch` on what `fetch` returns.
vi.stubGlobal('fetch', async (address: string) => asked.push(address));
vi.stubGlobal('open', (address: string) => asked.push(address));
const alert = vi.fn();
vi.stubGlobal('alert', alert);
// Holds a value with an encoded and a bare "=", and a name without any "=".
vi.stubGlobal('location', { search: '?a=1&name=x%3Dy=z&b', pathname: '/game/', href: '' });
const settings = {
  pid: 'p1',
  purl: 'https://login/',
  developServer: 'https://dev',
  channelPay: 'https://pay',
};
for (const [name, value] of Object.entries(settings)) vi.stubGlobal(name, value);

type Glue = Record<string, (...args: unknown[]) => unknown>;

test('reports and payments tell who, where and how much', () => {
  const page: Glue = {};
  installPageGlue(page);
  page.api_post('https://log', 'p1', 3, 'uid 7', 'login', 1, '1002', 5);
  page.dopay('uid 7', 3, 30, 85, '行者', 'role', 300, 6);
  page.GlobaldogetPay('uid 7', 3, 30);
  // Only a `chid` of 2 reaches the address; the "1" of the next call becomes undefined and is
  // dropped.
  page.dogetPay('uid 7', 's3', 30, '2');
  page.dogetPay('uid 7', 's3', 30, '1');
  page.follow('uid 7', 3);
  expect(asked.map((address) => decodeURIComponent(address))).toEqual([
    'https://log/index/common/actionlog?pid=p1&openid=uid 7&sid=3&type=login&isNew=1&mapid=1002&areaId=5',
    'https://login/index/dromet/gmPay?openId=uid 7&money=30&sid=3&name=行者&lv=85&pid=p1&giftId=6',
    'https://dev/index/common/pay_gm_callback?sid=3&money=30&qid=uid 7',
    'https://pay?uid=uid 7&platform=&gkey=vemt&skey=s3&amount=30&chid=2',
    'https://pay?uid=uid 7&platform=&gkey=vemt&skey=s3&amount=30',
    'https://dev/index/game_api/share?type=3&uid=uid 7&sid=3',
  ]);
  // The value is what follows "name=", undecoded, so the second "=" stays. "b" gives an empty
  // text, and the absent "c" gives false.
  expect(['name', 'b', 'c'].map((name) => page.getQueryVariable(name))).toEqual(['x%3Dy=z', '', false]);
});

test('what the page brings itself stays, and a refused login leads to its own game', () => {
  const dopay = vi.fn();
  const page: Glue = { dopay };
  installPageGlue(page);
  expect([page.dopay, typeof page.share]).toEqual([dopay, 'function']);
  // `channelGame` is not set yet, so the jump falls back to the page's own path.
  page.errorJump();
  expect(location.href).toBe('/game/');
  vi.stubGlobal('channelGame', 'https://channel/game');
  page.errorJump();
  expect(location.href).toBe('https://channel/game');
});

test('an error is shown to developers once, and reported with who has met it each time', () => {
  const report = vi.fn();
  vi.stubGlobal('api_error_info', report);
  // The first test has used this mock already, through `follow`.
  alert.mockClear();
  Object.assign(LoginModel.instance, { pid: 'p1', serverId: '3', playerLv: 85 });
  Global.userid = 'somebody';
  Global.isLocal = true;
  const error = Object.assign(new Error('lost'), { stack: 'here' });
  for (let i = 0; i < 2; i++) w_onerror('lost', undefined, undefined, undefined, error);
  Global.isLocal = false;
  // Neither shown nor reported: the expected calls below stay at one alert and two reports.
  w_onerror('unseen');
  expect(alert.mock.calls).toEqual([[expect.stringMatching(/lost\nhere$/)]]);
  expect(report.mock.calls).toEqual(Array(2).fill(['p1', '3', 'somebody', 85, 'lost\nhere']));
});
