/*
 * Checks the login window and its server list with a replaced web server. The first test overlaps
 * a slow sign-in with a registration, the second resumes a visit after a reload, and the third
 * reads the server list as the player sees it. The window is one shared instance, and `Global` and
 * `LoginModel` are shared as well, so what one test leaves there is still present in the next.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { giveModels } from '../../core/testModels';
import { tabStorage } from '../../kit/host/Storage';
import { testStage } from '../../kit/testing/stage';
import { LoginLan } from '../../net/login/LoginLan';
import { IN_WORLD, LoginModel, noteWorld } from '../../net/login/LoginModel';
import { loginWebServer, type StatusReply } from '../../net/login/loginWebServer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { LoginGameMediator } from './LoginGameMediator';
import { LoginGameServerListMediator } from './LoginGameServerListMediator';
import type { ShownServer } from './serverGroups';

beforeAll(async () => {
  await testStage();
  await fakeContent();
});

test('a slow refusal of one account does not take away the one that is registered meanwhile', async () => {
  const showLoginTip = vi.fn();
  giveModels({ tips: { showCommonTip: vi.fn(), showLoginTip } });
  let refuse!: (reply: never) => void;
  // The promise hands out its resolver at once, so `refuse` is set before the click, and the
  // sign-in stays open until the test answers it.
  vi.spyOn(loginWebServer, 'importServer').mockReturnValue(new Promise((answer) => (refuse = answer)));
  const register = vi.spyOn(loginWebServer, 'register').mockResolvedValue({ status: 1 } as StatusReply);
  await LoginGameMediator.show();
  const ui = LoginGameMediator.instance['_view'];
  ui.input_account.text = ui.input_password.text = 'forgotten';
  ui.btn_enter.event('click');
  ui.btn_goRegister.event('click');
  // The window has filled in these two itself. They are read before registering, to compare with
  // what is kept afterwards.
  const { text: account } = ui.input_accountReg;
  const { text: password } = ui.input_passwordReg;
  // Registering has to wait for the open sign-in; otherwise the late refusal could fall on the new
  // account.
  expect(ui.btn_register.disabled).toBe(true);
  refuse({ status: 2 } as never);
  await expect.poll(() => ui.btn_register.disabled).toBe(false);
  ui.btn_register.event('click');
  await expect.poll(() => ui.box_account.visible).toBe(true);
  expect(showLoginTip).toHaveBeenCalledWith(LoginLan.keep(account, password));
  expect([register.mock.calls.length, Global.userid, ui.input_account.text]).toEqual([1, account, account]);
});

test('a page that is loaded anew takes up its visit', async () => {
  giveModels({ tips: { showCommonTip: vi.fn() } });
  // Replaced so that no game starts; only the call is counted.
  const startGame = vi.spyOn(LoginGameMediator, 'startGame').mockReturnValue();
  const login = LoginModel.instance;
  Object.assign(login, { serverId: '2', visit: 'first' });
  const view = LoginGameMediator.instance['_view'];
  view.input_account.text = Global.userid = 'some body';
  view.input_password.text = Global.password = 'secret1';
  noteWorld();
  // The note is already written, so overwriting the visit makes the 'first' expected below come
  // from that note.
  login.visit = '';
  // The answer names server 1, yet the game must start on server 2, where the visit was.
  const data = { server: { sid: '1', name: '一服', status: 0 } };
  vi.spyOn(loginWebServer, 'importServer').mockResolvedValue({ status: 1, flag: 'success', data });
  await LoginGameMediator.instance['comeBack']();
  expect([startGame.mock.calls.length, login.rungameInfo.sid, login.visit]).toEqual([1, '2', 'first']);
  // What fails on the way back would be tried without end.
  expect(tabStorage.get(IN_WORLD)).toBeUndefined();
});

test('a server is found in its group, with the character that he has there', () => {
  const server = (sid: string, more: Partial<ShownServer> = {}) =>
    ({ sid, name: `${sid}服`, status: 1, ...more }) as ShownServer;
  const visited = { player_name: '沈青崖', player_level: 40, player_zhuangshen: 0 } as Partial<ShownServer>;
  // The first group holds the servers he has visited, the second the recommended ones, and the
  // third stays empty to show the notice for no servers.
  const groups = (...recent: ShownServer[]) => [
    { name: '最近访问', dataArr: recent },
    { name: '推荐', dataArr: [server('8', { isRecommend: true }), server('7')] },
    { name: '1-30', dataArr: [] },
  ];
  const chosen = vi.fn();
  const open = (...recent: ShownServer[]) => {
    LoginGameServerListMediator.show(groups(...recent), chosen);
    return single(LoginGameServerListMediator)['_view'];
  };
  // Turns the rows in use into text, as `cells` may hold more than the list's length. A hidden
  // character name or badge gives false and an empty text gives nothing, so both drop out: a
  // recommended server without a character reads '8服 荐'.
  const rows = (list: typeof ui.list_server1) =>
    list.cells
      .slice(0, list.length)
      .map(({ lb_serverName, lb_roleName, lb_roleLv, sp_player, sp_tuijian }) =>
        [lb_serverName, sp_player.visible && lb_roleName, lb_roleLv, sp_tuijian.visible && { text: '荐' }]
          .flatMap((one) => (one && one.text) || [])
          .join(' '),
      );
  // A newcomer has visited none.
  const ui = open();
  // With no recent visit the list opens on the second tab, otherwise on the first.
  expect([ui.list_tab.selectedIndex, rows(ui.list_server2)]).toEqual([1, ['8服 荐', '7服']]);
  // A `player_zhuangshen` of 2 puts '2转' before the level; 0 leaves only '40级'.
  open(server('2', visited), server('3', { ...visited, player_zhuangshen: 2 } as Partial<ShownServer>));
  expect([ui.list_tab.selectedIndex, rows(ui.list_server1), ui.list_server2.visible]).toEqual([
    0,
    ['2服 沈青崖 40级', '3服 沈青崖 2转40级'],
    false,
  ]);
  ui.list_tab.selectedIndex = 2;
  expect([ui.lb_none.visible, ui.list_server1.visible]).toEqual([true, false]);
  ui.list_tab.selectedIndex = 1;
  // Selecting a row is the whole choice: index 1 is server 7, which is reported, stored as the
  // server to run, and closes the list.
  ui.list_server2.selectedIndex = 1;
  expect([chosen.mock.calls, LoginModel.instance.rungameInfo.sid, ui.isPopup]).toEqual([
    [['7服', 1]],
    '7',
    false,
  ]);
});
