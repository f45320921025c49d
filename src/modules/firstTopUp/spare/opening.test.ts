/*
 * Checks when the first top-up window queues itself after the login, and which membership page the
 * proxy opens. The modules that would bring in the real interface are replaced, so the models run
 * without a stage. Both flags, the level and the closed revenue window are brought in one after
 * another until the offer may appear.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameEnum } from '../../../core/GameEnum';
import { giveModels } from '../../../core/testModels';
import { OfflineRevenueModel } from '../../offlineRevenue/spare/OfflineRevenueModel';
import { FirstTopUpModel } from './FirstTopUpModel';
import { VessmarProxy } from './VessmarProxy';

/**
 * Hoisted because the `vi.mock` factories run before the ordinary constants of this module are
 * set.
 */
const { queued, allMdr } = vi.hoisted(() => ({
  queued: vi.fn(),
  allMdr: {} as Record<string, { isShow: boolean }>,
}));
vi.mock('../../../ui/AppModule', () => ({ AppModule: { getInstance: () => ({ addOpenView: queued }) } }));
vi.mock('../../../ui/widgets/ClaimButton', () => ({ ClaimStatus: {} }));
vi.mock('../../../ui/UiModel', () => ({ UiModel: { allMdr } }));
vi.mock('../../../ui/hongdian/HongdianManager', () => ({}));

/**
 * The level of 30 just meets the setting of '30'.
 */
const user = { lv: 30, getGameSetVo: () => ({ value: '30' }) };
const systemPrem = { checkSysOpen: vi.fn(), checkIsShowBtn: () => true };
const getInfo = vi.fn();
let firstTopUp: FirstTopUpModel;

// A new model for each test, since its two flags never go back to false by themselves.
beforeEach(() => {
  vi.clearAllMocks();
  firstTopUp = new FirstTopUpModel();
  giveModels({ user, systemPrem, firstTopUp, offlineRevenueProxy: { getInfo } });
});

test('the offer comes after the revenue of the time away, for who is old enough', () => {
  const revenue = new OfflineRevenueModel();
  // True for one call only. The first `showOffline` therefore asks the server and leaves `is2600`
  // unset; the second has to set it, as nothing later in the test does.
  systemPrem.checkSysOpen.mockReturnValueOnce(true);
  revenue.showOffline();
  expect([getInfo.mock.calls.length, firstTopUp.is2600]).toEqual([1, false]);
  revenue.showOffline();
  expect(queued).not.toHaveBeenCalled();

  firstTopUp.is29 = true;
  // With both flags set, the open revenue window alone still holds the offer back.
  allMdr.OfflineRevenueMediator = { isShow: true };
  firstTopUp.showFirstTopUp();
  allMdr.OfflineRevenueMediator.isShow = false;
  // The window is closed now, but 29 is below 30, so the level stops it.
  user.lv = 29;
  firstTopUp.showFirstTopUp();
  expect(queued).not.toHaveBeenCalled();
  user.lv = 30;
  firstTopUp.showFirstTopUp();
  expect(queued).toHaveBeenCalledOnce();
});

test("the platform's own page of memberships opens, where it has one", () => {
  const [yellow, blue] = [vi.fn(), vi.fn()];
  vi.stubGlobal('openVzAmberCrest', yellow);
  vi.stubGlobal('openVzAzureCrest', blue);
  const proxy = new VessmarProxy();
  // The last value, 0, belongs to neither membership and must open no page.
  for (const tier of [GameEnum.VZ_YELLOW_ENUM, GameEnum.VZ_BLUE_ENUM, 0]) {
    giveModels({ tabBase: { platFormActIds: [String(tier)] } });
    proxy.openVessmarDiamond(`tier${tier}`);
  }
  // Each page is opened once, with its own text: 1 is the yellow kind and 2 the blue one.
  expect([yellow.mock.calls, blue.mock.calls]).toEqual([[['tier1']], [['tier2']]]);
});
