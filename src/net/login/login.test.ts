/*
 * Takes the login code from registration to a login elsewhere, over HTTP and sockets, against a
 * realm started in the same process. The proxy, the login model, `Global` and the realm's file are
 * shared, so a test relies on what the ones before it left: the account, the character, the open
 * connection. Progress is seen through events, and what the player would be told through mocked
 * tips. Reconnects run on their own timers, which is why the tests wait for events or conditions.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { create, toBinary } from '@bufbuild/protobuf';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { CS1_LoginCheckSchema } from '#proto/login';
import { type Realm, startRealm } from '../../../realm/server/main';
import { analysisArgs, analysisGameConfig } from '../../app/startup/pageConfig';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ALL_DATA } from '../../core/load/LoaderManager';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { storage } from '../../kit/host/Storage';
import { timer } from '../../kit/time/Timer';
import { UserModel } from '../../modules/user/UserModel';
import { UserProxy } from '../../modules/user/UserProxy';
import { ClientSocket } from '../ClientSocket';
import { PacketBase } from '../PacketBase';
import { AutoReloadLogic } from './AutoReloadLogic';
import { LoginLan } from './LoginLan';
import { LoginModel } from './LoginModel';
import { LoginProxy } from './LoginProxy';
import { loginWebServer } from './loginWebServer';

// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

// The whole road against the real realm. The tests build on each other, as the steps of a player do.

const folder = mkdtempSync(join(tmpdir(), 'realm-'));
/**
 * Each `start` is given this same file, so accounts and characters outlast a stop of the realm.
 */
const file = join(folder, 'realm.lmdb');
const proxy = LoginProxy.instance;
const login = LoginModel.instance;
/**
 * The second argument of `showLoginTip` is the callback of the confirming button: a test presses
 * the button by calling it.
 */
const tips = {
  showCommonTip: vi.fn<(text: string) => void>(),
  showLoginTip: vi.fn<(text: string, confirm: () => void, cancel?: () => void) => void>(),
};
let realm: Realm;
let port: number;

async function start() {
  // `port` is undefined on the first call and is then read from the address. Later calls ask for
  // the same port, so the addresses that the client already holds stay valid.
  realm = await startRealm({ port, file, client: false });
  port = Number(new URL(realm.address).port);
}

/** Does something and waits for the event that it leads to. */
async function until(event: string, action?: () => void): Promise<unknown> {
  // Listens before acting, as an event fired during the action itself would otherwise be missed.
  const heard = new Promise((resolve) => MessageManager.dispatcher.once(event, null, resolve));
  action?.();
  return heard;
}

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const settings = { gameSetting: { setDatas: vi.fn() }, settings: { initSet: vi.fn() } };
  giveModels({ tips, user: UserModel.instance, login, ...settings });
  // The reconnect's pauses and the time limit of a login check count on this timer, so it has to
  // be moved on throughout.
  setInterval(() => timer.update(performance.now()), 10);
  await start();
  analysisGameConfig(
    (await (await fetch(`${realm.address}game_config.json`)).json()) as Record<string, unknown>,
  );
  analysisArgs(realm.address);
  Global.isLocal = false;
});

/** Whether the game counts as taken up again at the moment of that event. */
function isReconnectAt(event: string): Promise<boolean> {
  // Reads the flag inside the listener: by the time an awaiting test goes on, it may have changed.
  return new Promise((resolve) =>
    MessageManager.dispatcher.once(event, null, () => resolve(Global.isReconnect)),
  );
}

beforeEach(() => vi.clearAllMocks());

afterAll(async () => {
  // Stopping the realm closes the connection. With this status `startAutoReload` does nothing, so
  // no attempts run on after the tests.
  Global.abnormalStatus = 1;
  await realm.stop();
  rmSync(folder, { recursive: true });
});

test('an account is registered once, and only its password opens it', async () => {
  const register = (password: string) =>
    until(EventEnum.REGISTER_ACCOUNT_COMPLETE, () => proxy.onHttpRegister('行者_&+ 7', password));
  // The second time as after a lost answer.
  for (let i = 0; i < 2; i++) expect(await register('pass*&+ 字')).toBe(true);
  expect([Global.userid, Global.password]).toEqual(['行者_&+ 7', 'pass*&+ 字']);
  // Another password for a known account gives status 2. `refuse` then empties the account and
  // password in `Global` and shows the one tip counted below.
  expect(await register('another')).toBe(false);
  expect([Global.userid, Global.password]).toEqual(['', '']);
  expect(tips.showCommonTip).toHaveBeenCalledOnce();

  Global.userid = '行者_&+ 7';
  Global.password = 'wrong';
  void proxy.onHttpCheckLoginComplete();
  // The second tip is that of the wrong password; the first came from the refused registration.
  // `refuse` has emptied `Global` again, so both values are set anew before the next login.
  await vi.waitFor(() => expect(tips.showCommonTip).toHaveBeenCalledTimes(2));

  Global.userid = '行者_&+ 7';
  Global.password = 'pass*&+ 字';
  const reply = await until(EventEnum.IMPORT_SERVER_COMPLETE, () => proxy.onHttpCheckLoginComplete());
  expect(reply).toMatchObject({ flag: 'success', data: { server: { sid: '1' } } });
  expect(login.rungameInfo).toMatchObject({ uid: '行者_&+ 7', password: 'pass*&+ 字' });
  expect(login.notice).not.toBe('');
});

test('an outage of the login web server ends in a question, and its answer goes on', async () => {
  await realm.stop();
  void proxy.queryServerList();
  await vi.waitFor(() => expect(tips.showLoginTip).toHaveBeenCalledOnce());
  await start();
  // Calls the retry callback that `ask` handed to the tip. It sends the same request again, which
  // now finds the realm running.
  expect(await until(EventEnum.LOGIN_SERVER_LIST, tips.showLoginTip.mock.lastCall![1])).toMatchObject({
    flag: 'success',
    data: { recent: [] },
  });
});

test('a refused account query is told and makes no character, whatever else it carries', async () => {
  // With `success` false, `success ?? datas` is false, and '[]' holds no '{', so both replies
  // count as refusals. The first brings its own text; the empty one falls back to `ID_3`.
  const query = vi
    .spyOn(loginWebServer, 'queryAccount')
    .mockResolvedValueOnce({ success: false, errorMes: '维护中', datas: '[]' })
    .mockResolvedValueOnce({ success: false, errorMes: '', datas: '[]' });
  const create = vi.fn<() => void>();
  MessageManager.on(EventEnum.CREATE_CHARACTER, null, create);
  proxy.queryAccount('1');
  await vi.waitFor(() => expect(tips.showLoginTip.mock.lastCall?.[0]).toBe('维护中'));
  proxy.queryAccount('1');
  await vi.waitFor(() => expect(tips.showLoginTip.mock.lastCall?.[0]).toBe(LoginLan.ID_3));
  expect(create).not.toHaveBeenCalled();
  MessageManager.off(EventEnum.CREATE_CHARACTER, null, create);
  query.mockRestore();
});

test('an account reply that holds only a list, or characters beside a refusal, leads on', async () => {
  // Without `success` the condition falls to `datas`, and '[]' is a string that is not empty,
  // hence true. It parses to an empty list, so a character is to be made.
  const query = vi.spyOn(loginWebServer, 'queryAccount').mockResolvedValueOnce({ datas: '[]' });
  await until(EventEnum.CREATE_CHARACTER, () => proxy.queryAccount('1'));
  const enter = vi.spyOn(proxy, 'getServerHostForHttp').mockReturnValue();
  // The '{' in the list outweighs the refusal, and the first entry, 7, is the one that enters.
  query.mockResolvedValueOnce({ success: false, datas: '[{"id":7},{"id":8}]' });
  proxy.queryAccount('1');
  await vi.waitFor(() => expect(enter).toHaveBeenCalledWith(7));
  enter.mockRestore();
  query.mockRestore();
});

test('a new character passes the login check', async () => {
  await until(EventEnum.CREATE_CHARACTER, () => proxy.queryAccount('2'));
  expect(login.isNewRole).toBe(true);
  const { datas: name } = await loginWebServer.randomName(2);
  const { success, chrId } = await loginWebServer.createAccount(name, 1, 2);
  expect(success).toBe(true);
  // No server address is known yet, so this one call asks for the address and a token, connects
  // and sends the login check.
  await until(EventEnum.LOGIN_CHECK_SUCCESS, () => proxy.getServerHostForHttp(chrId));
  expect(login.serverHost).toBe(`ws://127.0.0.1:${port}`);
});

test('a connection lost before the game began does not pass for a game to take up again', async () => {
  // The reconnect sets `isReconnect`, but while `isGameMainInit` is false a passed check clears it
  // and fires `LOGIN_CHECK_SUCCESS` once more.
  await until(EventEnum.LOGIN_CHECK_SUCCESS, () => ClientSocket.websocket.close());
  // From here on a passed check fires `RECONNECT_CHECK_SUCCESS` instead and leaves `isReconnect`
  // set.
  login.isGameMainInit = true;
  const atEntry = isReconnectAt(EventEnum.ENTER_MAP);
  await until(EventEnum.USER_DATA_COMPLETED, () => UserProxy.instace.init());
  expect(await atEntry).toBe(false);
  const [{ type, value }] = realm.game.players.get(login.roleId)!.common.propertyInfo;
  expect(value).toBeGreaterThan(0);
  expect(UserModel.instance.data).toMatchObject({ serverId: '2', sex: 1, base: { [type]: value } });
});

test('the realm is started anew: the player is back in the game as it is now', async () => {
  // Changed on the server only, so the client can show 77 only if it has fetched the player's data
  // again.
  realm.game.players.get(login.roleId)!.state.gold = 77;
  const atEntry = isReconnectAt(EventEnum.ENTER_MAP);
  // Both listeners are in place before the stop, since the reconnect begins by itself.
  const reconnected = until(EventEnum.RECONNECTED);
  await realm.stop();
  await start();
  await reconnected;
  expect(await atEntry).toBe(true);
  expect(UserModel.instance.gold).toBe('77');
  // The realm was back before the three attempts were used up, so `askPlayer` never ran.
  expect(tips.showLoginTip).not.toHaveBeenCalled();
});

test('who had no line at midnight hears of the new day when he is back', async () => {
  const newDay = vi.fn<() => void>();
  MessageManager.on(EventEnum.NEW_DAY, null, newDay);
  const sleep = () => until(EventEnum.RESUMED, () => ClientSocket.websocket.close());
  // Puts the client's day one back, as if midnight had passed while the line was down. Of the two
  // returns that follow, only the first may report a new day.
  UserProxy.instace['_day']--;
  await sleep();
  await sleep();
  expect(newDay).toHaveBeenCalledTimes(1);
});

test('a page with tables of another time loads anew, once', async () => {
  const reload = vi.spyOn(Global, 'reloadPage').mockReturnValue();
  const own = Global.versions[`/${ALL_DATA}`];
  Global.versions[`/${ALL_DATA}`] = 1;
  // The pause doubles with each loss soon after a login: 0, 500, 1000, 2000, then 4000 ms. At zero
  // drops the next loss is retried at once.
  const sleep = () => {
    // A line that drops again and again is taken up ever later.
    AutoReloadLogic['_drops'] = 0;
    return until(EventEnum.RESUMED, () => ClientSocket.websocket.close());
  };
  // It would stand at the form: the browser keeps the account of another tab.
  storage.set('rungameinfo', JSON.stringify({ uid: 'another', secret: 'kept' }));
  await sleep();
  // `admits` is false for the other account, so `isOutdated` is not even asked and the version is
  // not yet noted as loaded for.
  expect(reload).not.toHaveBeenCalled();
  storage.set('rungameinfo', JSON.stringify({ uid: Global.userid, secret: 'kept' }));
  ClientSocket.websocket.close();
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  // Its host has no others.
  await sleep();
  // The reload before noted the version of the server's tables in the tab's storage. The same
  // version now counts as dealt with, and the login goes through with the old tables.
  expect(reload).toHaveBeenCalledOnce();
  Global.versions[`/${ALL_DATA}`] = own;
});

test('a login elsewhere is told, and this client stays out', async () => {
  const other = new WebSocket(login.serverHost);
  await new Promise((resolve) => other.on('open', resolve));
  // Has a token of its own and names no visit, so it arrives as a new login and not as the return
  // of this client.
  const check = create(CS1_LoginCheckSchema, { id: login.roleId, token: await loginWebServer.token() });
  // Only `send` is needed here; it leads the packet over the other socket instead of the shared
  // one.
  const sender = { send: (_id: number, frame: Uint8Array) => other.send(frame) } as ClientSocket;
  new PacketBase(1, toBinary(CS1_LoginCheckSchema, check)).send(sender);
  await vi.waitFor(() => expect(tips.showLoginTip).toHaveBeenCalledOnce());
  expect(Global.abnormalStatus).toBe(1);
  // Longer than the 500 ms between two attempts, so a reconnect that was still running would have
  // tried again by now.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(ClientSocket.websocket.connected).toBe(false);
  // The status has to be cleared first, or a failing attempt would be ignored as that of a
  // logged-out client.
  const comeBack = () => {
    Global.abnormalStatus = 0;
    AutoReloadLogic.reconnect();
  };
  // A phone that has slept through it comes back by itself: it doesn't throw out who plays on.
  comeBack();
  await vi.waitFor(() => expect(tips.showLoginTip).toHaveBeenCalledTimes(2));
  expect(tips.showLoginTip.mock.lastCall).toEqual(tips.showLoginTip.mock.calls[0]);
  // This client is logged out again, while the realm still has one player and the other socket is
  // open.
  expect([Global.abnormalStatus, realm.game.players.size, other.readyState]).toEqual([1, 1, WebSocket.OPEN]);
  // Of a laptop that was closed only the line is left: he has taken up his phone.
  vi.spyOn(realm.game.players.get(login.roleId)!, 'isHeard', 'get').mockReturnValue(false);
  // Waits until this client's refused connection is closed, so that the next attempt starts from a
  // closed socket.
  await vi.waitFor(() => expect(ClientSocket.websocket.connected).toBe(false));
  await until(EventEnum.RESUMED, comeBack);
  // Still the two tips from before: this time the return was admitted without a word.
  expect(tips.showLoginTip).toHaveBeenCalledTimes(2);
});
