import { beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { tabStorage } from '../../kit/host/Storage';
import { testStage } from '../../kit/testing/stage';
import { LoginLan } from '../../net/login/LoginLan';
import { IN_WORLD, LoginModel } from '../../net/login/LoginModel';
import { loginWebServer, type StatusReply } from '../../net/login/loginWebServer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { LoginGameMediator } from './LoginGameMediator';

beforeAll(async () => {
  await testStage();
  await fakeContent();
});

test('a slow refusal of one account does not take away the one that is registered meanwhile', async () => {
  const showLoginTip = vi.fn();
  giveModels({ tips: { showCommonTip: vi.fn(), showLoginTip } });
  let refuse!: (reply: never) => void;
  vi.spyOn(loginWebServer, 'importServer').mockReturnValue(new Promise((answer) => (refuse = answer)));
  const register = vi.spyOn(loginWebServer, 'register').mockResolvedValue({ status: 1 } as StatusReply);
  await LoginGameMediator.show();
  const ui = LoginGameMediator.instance['_view'];
  ui.input_account.text = ui.input_password.text = 'forgotten';
  ui.btn_enter.event('click');
  ui.btn_goRegister.event('click');
  const { text: account } = ui.input_accountReg;
  const { text: password } = ui.input_passwordReg;
  expect(ui.btn_register.disabled).toBe(true);
  refuse({ status: 2 } as never);
  await expect.poll(() => ui.btn_register.disabled).toBe(false);
  ui.btn_register.event('click');
  await expect.poll(() => ui.box_account.visible).toBe(true);
  expect(showLoginTip).toHaveBeenCalledWith(LoginLan.keep(account, password));
  expect([register.mock.calls.length, Global.userid, ui.input_account.text]).toEqual([1, account, account]);
});

test('a page that is loaded anew goes on where it was, unless he plays on at another device', async () => {
  giveModels({ tips: { showCommonTip: vi.fn() } });
  const startGame = vi.spyOn(LoginGameMediator, 'startGame').mockReturnValue();
  const login = LoginModel.instance;
  const comeBack = async (playing: string[]) => {
    LoginGameMediator.instance['_view'].input_account.text = Global.userid = 'somebody';
    LoginGameMediator.instance['_view'].input_password.text = Global.password = 'secret1';
    tabStorage.set(IN_WORLD, '2 somebody');
    const data = { server: { sid: '1', name: '一服', status: 0 }, playing };
    vi.spyOn(loginWebServer, 'importServer').mockResolvedValue({ status: 1, flag: 'success', data });
    await LoginGameMediator.instance['comeBack']();
    return [startGame.mock.calls.length, login.rungameInfo.sid];
  };
  expect(await comeBack(['2'])).toEqual([0, '1']);
  expect(await comeBack(['1'])).toEqual([1, '2']);
  // What fails on the way back would be tried without end.
  expect(tabStorage.get(IN_WORLD)).toBeUndefined();
});
