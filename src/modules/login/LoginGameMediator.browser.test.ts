import { beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { loginWebServer, type StatusReply } from '../../net/login/loginWebServer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { LoginGameMediator } from './LoginGameMediator';

beforeAll(async () => {
  await testStage();
  await fakeContent();
});

test('a slow refusal of one account does not take away the one that is registered meanwhile', async () => {
  const showCommonTip = vi.fn();
  giveModels({ tips: { showCommonTip } });
  let refuse!: (reply: never) => void;
  vi.spyOn(loginWebServer, 'importServer').mockReturnValue(new Promise((answer) => (refuse = answer)));
  const register = vi.spyOn(loginWebServer, 'register').mockResolvedValue({ status: 1 } as StatusReply);
  await LoginGameMediator.show();
  const ui = LoginGameMediator.instance['_view'];
  ui.input_account.text = ui.input_password.text = 'forgotten';
  ui.btn_enter.event('click');
  ui.btn_goRegister.event('click');
  const account = ui.input_accountReg.text;
  expect(ui.btn_register.disabled).toBe(true);
  refuse({ status: 2 } as never);
  await expect.poll(() => ui.btn_register.disabled).toBe(false);
  ui.btn_register.event('click');
  await expect.poll(() => ui.box_account.visible).toBe(true);
  expect([register.mock.calls.length, Global.userid, ui.input_account.text]).toEqual([1, account, account]);
});
