import { afterEach, expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { LoginModel } from '../../net/login/LoginModel';
import { upPlatformData } from './platformButtons';

afterEach(() => vi.unstubAllGlobals());

/** The buttons that are switched, by the hosting page's words and the gifts that the player has taken. */
test.each([
  [{}, {}, { 720: false }],
  [{ is_share: true, is_focus: 1, is_realverify: 'true' }, {}, { 720: true, 721: true, 723: true }],
  [{ is_share: '0', is_focus: 1, is_realverify: 1 }, { focus: true, realName: true }, { 720: false }],
])('a page that says %j, to who has taken %j, switches %j', (page, takePlats, buttons) => {
  for (const [name, value] of Object.entries(page)) vi.stubGlobal(name, value);
  const login = Object.assign(LoginModel.instance, { pid: 'elsewhere' });
  const switched: Record<number, boolean> = {};
  giveModels({
    login,
    tabBase: { tbPlatFormGiftDate: { elsewhere: { share: 'I1,1', follow: 'I1,1', realName: 'I1,1' } } },
    systemPrem: { switchSysBtn: (id: number, isOn: boolean) => void (switched[id] = isOn) },
    user: { takePlats },
  });
  upPlatformData();
  expect(switched).toEqual(buttons);
});
