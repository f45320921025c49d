import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContextOptions, Route } from 'playwright';
import { afterAll, afterEach, beforeAll, expect, onTestFinished, test } from 'vitest';
import { SC14_DoubleLoginTipsSchema } from '#proto/login';
import { type Realm, startRealm } from '../realm/server/main';
import { newCharacter } from '../realm/server/newCharacter';
import { newAccount } from '../realm/server/passwords';
import type * as core from '../src/core/Global';
import type * as time from '../src/kit/time/Timer';
import { LoginLan } from '../src/net/login/LoginLan';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { closeBrowser } from './harness/browser';
import { bundledClient } from './harness/bundledClient';
import { endStory } from './harness/endStory';
import { Player } from './Player';

const folder = mkdtempSync(join(tmpdir(), 'realm-'));
/** Serves the page, which outlives the realm that is played in. */
let site: Realm;
let realm: Realm;
let port = 0;

async function start() {
  realm = await startRealm({ port, file: join(folder, 'realm.lmdb'), client: false });
  port = Number(new URL(realm.address).port);
}

/** An empty page that will know the realm. */
async function sitDown(device?: BrowserContextOptions): Promise<Player> {
  const player = await Player.sitDown(device);
  const config = await (await fetch(`${realm.address}game_config.json`)).text();
  await player.page.route('**/game_config.json', (route) => route.fulfill({ body: config }));
  return player;
}

beforeAll(async () => {
  site = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': await bundledClient() }) });
  await start();
});
afterEach(({ task }) => endStory(task));
afterAll(async () => {
  await closeBrowser();
  await realm.stop();
  await site.stop();
  rmSync(folder, { recursive: true });
});

test('the realm dies under a player, who comes back into the world as it is now', async () => {
  const player = await sitDown();
  await player.visit(site.address);
  await player.enterAsNewcomer('survivor');
  /** Marks everybody whom the player sees, so that those of a new world can be told from them. */
  const mark = () =>
    player.use('/src/core/Global.ts', ({ Global }: typeof core) => {
      for (const one of Global.model.entityMgr.list) Object.assign(one, { isOld: !one.isMain });
    });
  const isNewWorld = () =>
    player.use('/src/core/Global.ts', ({ Global }: typeof core) => {
      const others = Global.model.entityMgr.list.filter(({ isMain }) => !isMain);
      return others.length > 0 && !others.some((one) => 'isOld' in one);
    });
  await expect.poll(isNewWorld).toBe(true);

  await mark();
  await realm.stop();
  await player.see('box_cancel');
  await start();
  await player.confirm(LoginLan.ID_1);
  await expect.poll(isNewWorld).toBe(true);

  // A short outage asks nothing of the player. It is short by his clock, however long a busy machine starts a realm.
  await mark();
  const setClock = (goes: boolean) =>
    player.use(
      '/src/kit/time/Timer.ts',
      ({ timer }: typeof time, isOn) => {
        if (isOn) Reflect.deleteProperty(timer, 'update');
        else timer.update = () => {};
      },
      goes,
    );
  await setClock(false);
  await realm.stop();
  await start();
  await setClock(true);
  await expect.poll(isNewWorld).toBe(true);
  expect(await player.find('box_sure')).toBeUndefined();

  for (const one of realm.game.players.values()) one.send(SC14_DoubleLoginTipsSchema);
  await player.confirm(LoginLan.ID_13);
  await player.see('input_account', 'survivor');
});

test('much fails on the way in, and the player still arrives', async () => {
  const player = await sitDown();
  const log: string[] = [];
  player.page.on('console', (message) => log.push(message.text()));
  // Without version lists the start goes on and says so in the log.
  await player.page.route(/version\.json|vs\.tbl/, (route) => route.fulfill({ status: 404 }));
  // The game's code comes neither ahead of time nor when it is needed first.
  await player.page.route('**/startGame.ts*', (route) => route.abort(), { times: 2 });
  // From the sources, as `npm start` serves them: there the game's code is a file of its own.
  const sources = await startRealm();
  onTestFinished(sources.stop);
  await player.visit(sources.address);
  await player.see('btn_goRegister');
  expect(log.filter((line) => line.includes('使用默认版本'))).toHaveLength(2);
  await player.click('btn_goRegister');
  await player.type('input_accountReg', 'patience');
  await player.type('input_passwordReg', 'secret1');
  await player.click('btn_register');
  await player.confirm(LoginLan.keep('patience', 'secret1'));
  await player.see('input_account', 'patience');

  // The login web server is out, before and under the loading screen.
  for (const button of ['btn_enter', 'btn_enterGame']) {
    await player.see(button);
    await realm.stop();
    await player.click(button);
    await player.see('html_txt', LoginLan.ID_5);
    await start();
    await player.confirm(LoginLan.ID_5);
  }

  // The game's data is missing, then cut short, and then the realm dies while it loads.
  const answers = [{ status: 404 }, { body: Buffer.from('78da', 'hex') }];
  await player.page.route('**/all.data*', async (route) => {
    const answer = answers.shift();
    if (answer) return route.fulfill(answer);
    await realm.stop();
    return route.continue();
  });
  // A first wish for a character is lost; of the second, only the answer.
  await player.page.route('**/createaccount*', (route) => route.abort(), { times: 1 });
  await player.makeCharacter();
  await player.see('html_txt', LoginLan.ID_5);
  const secondWish = new Promise<Route>((take) => player.page.route('**/createaccount*', take, { times: 1 }));
  await player.confirm(LoginLan.ID_5);
  const wish = await secondWish;
  await wish.fetch();
  await wish.abort();
  await player.confirm(LoginLan.ID_5);
  await player.confirm(LoginLan.DATA_FAILED);
  await player.confirm(LoginLan.DATA_FAILED);
  await player.see('html_txt', LoginLan.ID_1);
  await start();
  await player.confirm(LoginLan.ID_1);
  await player.seeWorld();
  const withheld = ['version.json', 'vs.tbl', 'all.data'];
  expect(player.errors.splice(0)).toEqual(withheld.map((file) => expect.stringContaining(file)));
});

test('without a configuration, a connection and then a login, the player still gets back to the form', async () => {
  // On a phone held upright, where the stage lies a quarter turn.
  const userAgent = 'Mozilla/5.0 (Linux; Android 16) Mobile';
  const player = await sitDown({ viewport: { width: 400, height: 800 }, hasTouch: true, userAgent });
  // By their versions it knows which files an update has changed.
  const versions = player.page.waitForRequest('**/vs.tbl*', { timeout: 0 });
  await player.page.route('**/game_config.json', (route) => route.fulfill({ status: 404 }), { times: 1 });
  await player.visit(site.address);
  await expect.poll(() => player.page.textContent('#start')).toBeTruthy();
  await player.page.click('#start');
  await versions;
  realm.store.accounts.set('upright', await newAccount('secret1'));
  const choice = { account: 'upright', serverId: '1', name: '立行', vocation: 1, gender: 1 };
  realm.store.characters.set('upright', newCharacter('upright', choice));
  await player.type('input_account', 'upright');
  await player.type('input_password', 'secret1');
  await player.click('btn_enter');
  await player.see('btn_enterGame');

  const tokens = '**/registertokenTemp*';
  await player.page.route(tokens, (route) => route.fulfill({ json: { datas: 'a forged one' } }));
  await player.page.route(
    tokens,
    async (route) => {
      const response = await route.fetch();
      await realm.stop();
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await player.click('btn_enterGame');
  await player.see('html_txt', LoginLan.ID_1);
  await start();
  await player.confirm(LoginLan.ID_1);
  await player.confirm(LoginLan.ID_2);
  await player.see('input_account', 'upright');
  expect(player.errors.splice(0)).toEqual(['未找到game_config.json配置文件']);
});
