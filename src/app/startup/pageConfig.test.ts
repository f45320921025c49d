/*
 * Checks how settings reach the page, `Global` and `LoginModel`. `analysisGameConfig` resolves the
 * configuration and puts it on `globalThis`; `analysisArgs` then reads the address and falls back
 * to those values. The configuration therefore has to be set before each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Global } from '../../core/Global';
import { LoginModel } from '../../net/login/LoginModel';
import { analysisArgs, analysisGameConfig } from './pageConfig';

const config = {
  pname: 'tavok',
  purl: 'https://login.example/',
  platCode: 'tavok',
  loginServer: '{{purl}}index/{{pname}}/login',
  queryServer: '{{purl}}index/{{pname}}/queryserver',
  versionPid: '{{platCode}}',
  showMessage: 0,
};
const page = globalThis as Record<string, unknown>;

beforeEach(() => analysisGameConfig(config));
// The configuration lives on `globalThis` and would otherwise outlast the test.
afterEach(() => {
  for (const key of Object.keys(config)) delete page[key];
});

test('values of the page configuration refer to each other', () => {
  expect([page.loginServer, page.versionPid, page.showMessage]).toEqual([
    'https://login.example/index/tavok/login',
    'tavok',
    0,
  ]);
});

test('arguments of the address come before the page configuration', () => {
  expect(analysisArgs('https://game.example/?server_id=12&platCode=x&isDebug&isDevelop=0&client=pc')).toBe(
    true,
  );
  const login = LoginModel.instance;
  expect([login.serverId, login.platCode, login.pid]).toEqual(['12', 'x', 'x']);
  // In the address a switch is on by being there: `isDebug` without a value and `isDevelop=0` both
  // give true.
  expect([Global.isDebug, Global.isDevelop, Global.isLocal]).toEqual([true, true, false]);
  expect([login.has_micro_client, login.isInclient]).toEqual([1, 0]);
  expect(analysisArgs('https://game.example/')).toBe(false);
  // A second reading replaces what the first one left: the platform is the configured one again,
  // and `client=pc` no longer counts.
  expect([login.platCode, login.has_micro_client, login.isInclient]).toEqual(['tavok', 0, 0]);
});

test('a page that sets a switch to false leaves it off', () => {
  Object.assign(page, { isDevelop: false, isDebug: 1 });
  analysisArgs('https://game.example/');
  expect([Global.isDevelop, Global.isDebug]).toEqual([false, true]);
  // Not among the keys of `config`, so `afterEach` would leave them.
  delete page.isDevelop;
  delete page.isDebug;
});

// Taken are the configured login host, a path on the page's own server and the local machine. The
// host has to match as a whole: a longer name that begins with it, or `localhost` in the query,
// isn't enough. For a refused endpoint the configured `queryServer` stays.
test.each([
  ['https://login.example/other', true],
  ['/own/path', true],
  ['http://127.0.0.1:8080/login', true],
  ['https://login.example.evil.test/', false],
  ['https://evil.test/?localhost', false],
  ['https://localhost.evil.test/', false],
  ['javascript:alert(1)', false],
])('an endpoint %s in the address is taken: %s', (endpoint, taken) => {
  analysisArgs(`https://game.example/?queryServer=${endpoint}`);
  expect(LoginModel.instance.queryServerUrl).toBe(
    taken ? endpoint : 'https://login.example/index/tavok/queryserver',
  );
});
