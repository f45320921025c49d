/*
 * Checks what is asked of a player in three forms: as a plain yes or no, as entry conditions that
 * also show a tip or an offer to buy, and as text for display. `beforeEach` rebuilds the models
 * around one player, level 60 with VIP level 2, and empties the records of the shared `tips`
 * mocks, so a test sees just its own calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { entryConditions } from '../../modules/weekMonthCard/feature';
import { contributions } from '../contributions';
import { Lang } from '../Lang';
import { serverClock } from '../ServerClock';
import { TbMapPublic } from '../tables/TbMapPublic';
import { giveModels } from '../testModels';
import { DAY } from '../timeUnits';
import { ConditionUtils } from './ConditionUtils';
import { ConfigModel } from './ConfigModel';
import { checkIdEnoughByStr, checkIsEnough } from './requirements';

const tips = { showCommonTip: vi.fn(), showFastBuy: vi.fn(), showTip: vi.fn() };
const player = { vipLv: 2, commonData: { lv: 60, familyId: '' } };

// The clock has to be fixed first, because the opening time below is counted back from it.
// Clearing the mocks forgets their calls but keeps the fixed clock.
beforeEach(() => {
  // Far from midnight and from any change of the clocks.
  vi.spyOn(serverClock, 'now', 'get').mockReturnValue(new Date(2027, 0, 6, 12).getTime());
  vi.clearAllMocks();
  contributions.entryConditions = entryConditions;
  Lang.all = { 3: '级', 3585: '月卡' };
  giveModels({
    tips,
    tabBase: {
      platFormActIds: ['7'],
      tbMapEnterConditionData: {
        checkLv: { viewStr: '{lv}级', tipStr: '需要{lv}级' },
        checkLv2: { viewStr: '{a}-{b}', tipStr: '仅限{a}-{b}' },
        checkVip: { viewStr: '侠名{lv}', tipStr: '需要侠名{lv}' },
        either: { viewStr: '{a}级或侠名{b}', tipStr: '需要{a}级或侠名{b}' },
      },
    },
    user: {
      // Goes through `tips.showTip`, so that the table of types near the end can expect 153 there
      // like the other tip numbers.
      diamondNotEnoughTip: () => tips.showTip(153),
      gold: '99',
      money: 5,
      userData: {
        gold: 99,
        bindMoney: 5,
        money: 50,
        playerData: player,
        serverOpenTime: serverClock.now - 3 * DAY,
      },
      getRoleLvStrByLv: (lv: number) => `${lv}级`,
    },
    props: {
      // One of any item is held, and one E1 is worn. So "E1,2" is met where worn ones count, 1 +
      // 1, but not for `consumItem`, and E2 stays at 1.
      getPropCount: () => 1,
      isInwear: (id: string) => (id === 'E1' ? 1 : 0),
      getPropVoByID: () => ({ name: '钥匙' }),
    },
    login: { isInCrossServer: false },
  });
});

// One number is an upper limit for `checkOpenTime` but a lower one for `checkOpenServerDay`. An
// open end, as in "50,", sets no upper limit.
test.each([
  ['', '', true],
  ['checkLevel', '60', true],
  ['checkLevel', '61', false],
  ['checkLevel', 'abc', false],
  ['checkLv2', '50,80', true],
  ['checkLv2', '50,', true],
  ['checkLv2', '50,59', false],
  // Today is the fourth day: up to it, from it, and within.
  ['checkOpenTime', '4', true],
  ['checkOpenTime', '3', false],
  ['checkOpenTime', '3,5', true],
  ['checkOpenTime', '5,', false],
  ['checkOpenServerDay', '4', true],
  ['checkOpenServerDay', '5', false],
  ['consumItem', 'E1,1', true],
  ['consumItem', 'E1,2', false],
  ['consumItemWear', 'E1,2', true],
  ['consumItemWear', 'E2,2', false],
  ['consumMoney', '6', false],
  ['consumNoBindMoney', '6', true],
  ['checkFamily', '', false],
  ['checkIsInCrossServer', '0', false],
  ['checkIsInCrossServer', '', true],
  ['checkPlatform', '7', true],
  ['checkNobody', '', false],
])('requirement %s %s: %s', (code, param, isMet) => {
  expect(checkIsEnough([code], [param])).toBe(isMet);
});

test('a requirement without its parameter is not met', () => {
  const codes = ['checkLevel', 'checkLv2', 'checkOpenTime', 'consumItem', 'consumGold'];
  expect(codes.filter((code) => checkIsEnough([code], []))).toEqual([]);
});

test('all or any of several requirements', () => {
  const codes = ['checkLevel', 'checkVipLevel'];
  expect([checkIsEnough(codes, ['90', '2']), checkIsEnough(codes, ['90', '2'], false)]).toEqual([
    false,
    true,
  ]);
});

test('a requirement that nobody knows counts like the one before it', () => {
  const lists = ['checkLevel;', 'checkLevel;checkNobody', 'checkNobody;checkLevel'];
  // With 1 the level is enough, and an empty or unknown code behind it takes over that true; an
  // unknown one in front has nothing to take over and fails.
  const met = (param: string) => lists.map((codes) => checkIdEnoughByStr(codes, `${param};${param}`));
  expect([met('1'), met('999')]).toEqual([
    [true, true, false],
    [false, false, false],
  ]);
  // Even where one is enough, the unknown code repeats the failure before it and can't rescue the
  // whole.
  expect(checkIsEnough(['checkLevel', 'checkNobody'], ['999', ''], false)).toBe(false);
});

test('an entry condition that is not met tells why, the first only', () => {
  expect(ConfigModel.checkCondition(['checkLv', 'checkVip'], ['70', '9'])).toBe(false);
  expect(tips.showCommonTip.mock.calls).toEqual([['需要70级']]);
  // Level 60 misses 70, but the last list lets `checkLv` be passed over, and VIP level 2 meets 2.
  expect(ConfigModel.checkCondition(['checkLv', 'checkVip'], ['70', '2'], '', true, ['checkLv'])).toBe(true);
  expect(ConfigModel.checkCondition([''], [''])).toBe(true);
});

test('one condition of a group is enough', () => {
  expect(ConfigModel.checkCondition(['checkLv', 'checkVip'], ['70', '2'], 'either')).toBe(true);
  // What else may be passed over counts here.
  expect(ConfigModel.checkCondition(['checkLv', 'checkVip'], ['40', '9'], 'either', true, ['checkLv'])).toBe(
    true,
  );
  // Neither holds, so the group's own tip appears once, filled with both parameters.
  expect(ConfigModel.checkCondition(['checkLv', 'checkVip'], ['70', '9'], 'either')).toBe(false);
  expect(tips.showCommonTip.mock.calls).toEqual([['需要70级或侠名9']]);
});

test('a missing item is offered for sale', () => {
  expect(ConfigModel.checkCondition(['checkItem'], ['I1,5'], '', false)).toBe(false);
  expect(tips.showFastBuy).not.toHaveBeenCalled();
  expect(ConfigModel.checkCondition(['checkItem'], ['I1,5'])).toBe(false);
  // Five wanted and one held leaves 4 to buy; the offer takes the place of the ordinary tip.
  expect([tips.showFastBuy.mock.calls, tips.showCommonTip.mock.calls]).toEqual([[['I1', 0, 4]], []]);
});

test('conditions as text', () => {
  const codes = ['checkVip', 'checkLv', '', 'checkItem', 'checkMonthCard'];
  const params = ['3', '40', '', 'I1,2', ''];
  // The text doesn't depend on whether a condition holds: VIP level 3 is not met, yet listed. The
  // empty code leaves no gap.
  expect(ConfigModel.getLimitStr(codes, params)).toBe('侠名3,40级,钥匙x2,月卡');
  expect(ConfigModel.getLimitStr(codes, params, '', ['checkVip'])).toBe('40级,钥匙x2,月卡');
  expect(ConfigModel.getLimitStr(['checkLv', 'checkVip'], ['40', '3'], 'either')).toBe('40级或侠名3');
});

test.each([
  ['consumGold', 99, 153],
  ['consumMoney', 5, 663],
  ['checkVipLv', 2, 150],
])('%s: what one has is enough, and one more is missing', (type, most, tip) => {
  expect(ConditionUtils.checkCondition(type, most)).toBe(true);
  expect(tips.showTip).not.toHaveBeenCalled();
  expect(ConditionUtils.checkCondition(type, most + 1)).toBe(false);
  expect(tips.showTip.mock.calls[0][0]).toBe(tip);
});

test('a map tells of each of its conditions whether it holds', () => {
  const map = Object.assign(new TbMapPublic(), {
    enterCheckFunc: 'checkLv;checkVip',
    enterCheckParam: '61;2',
  });
  // Status 1 means not met, since 61 is above level 60; 2 means met.
  expect(map.conditionStatus).toEqual([
    { desc: '61级', status: 1 },
    { desc: '侠名2', status: 2 },
  ]);
});
