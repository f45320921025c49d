/*
 * Checks the boss models, the proxy and the map order without a server or a display. The socket is
 * replaced by a map of handlers, so hear can push a reply through the real proxy into the model,
 * and UIManager by a map of the windows that are open. One model instance serves the tests that go
 * through the proxy and keeps its state between them, while beforeEach renews the clock and the
 * other models. Tests of the model from the spare folder make a new one each time.
 */
import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import * as copymap from '#proto/copymap';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { BattleBossModel } from './BattleBossModel';
import { BattleBossProxy } from './BattleBossProxy';
import { BattleBossModel as WholeModel } from './spare/BattleBossModel';
import { TbFieldBoss } from './TbFieldBoss';
import { BOSSBATTLETIP } from './terms';
import { orderMaps } from './world/mapOrder';

/**
 * Vitest lifts vi.mock above the imports, so what its factories use has to be made in vi.hoisted,
 * or it would not exist yet.
 */
const { handlers, shown, transfer } = vi.hoisted(() => ({
  handlers: new Map<unknown, (message: unknown) => void>(),
  shown: new Map<string, unknown>(),
  transfer: vi.fn(),
}));
// Offers listen and nothing else: a test that led to a send would fail with a TypeError.
vi.mock('../../net/ClientSocket', () => ({
  ClientSocket: {
    // Binds the caller as the handler expects, since the proxy hands over unbound methods.
    listen: (schema: unknown, caller: unknown, handle: () => void) =>
      handlers.set(schema, handle.bind(caller)),
  },
}));
vi.mock('../../ui/UIManager', () => ({
  UIManager: {
    // Showing and hiding change the same map that isShow reads, so the model sees the effect of
    // its own calls.
    show: (name: string, params: unknown) => shown.set(name, params),
    hide: (name: string) => shown.delete(name),
    isShow: (name: string) => shown.has(name),
  },
}));
// Left empty: the module has to be importable, but nothing in these tests may use its exports.
vi.mock('../../ui/hongdian/HongdianManager', () => ({}));
vi.mock('../../world/scene/SceneProxy', () => ({
  SceneProxy: { instance: { sendSwitchMapFree: transfer } },
}));

/**
 * Milliseconds; times in the tests are given as offsets from it.
 */
const NOW = 1_000_000;
const { WORLD } = copymap.BossFollowEnum;
const model = BattleBossModel.instance;
const showTip = vi.fn();
/**
 * One object for all tests, so a changed myState lasts until it is set again.
 */
const autoPlay = { myState: GameEnum.HAND_CONTROL as number };
/**
 * Fields left out get their protobuf defaults, such as 0 or an empty list, as in a real message.
 * It throws if nobody listens for the schema.
 */
const hear = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
  handlers.get(schema)!(create(schema, fields));
const setNow = (time: number) => vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(time);
const map = (sortIndex: number, isOpen = true, more = {}) => ({
  sortIndex,
  checkCanEnter: () => isOpen,
  ...more,
});

// Once is enough: the handlers are kept in a plain map, which clearAllMocks doesn't touch.
BattleBossProxy.instance.init();
beforeEach(() => {
  vi.clearAllMocks();
  shown.clear();
  setNow(NOW);
  giveModels({
    battleBoss: model,
    tips: { showTip, showCommonTip: showTip },
    autoPlay,
    noble: { purchasesLeft: () => 0 },
    shop: { limitShopCount: new Map() },
    scene: { checkShow: () => true, mosterresPawn: { a: { mapid: 'a' } } },
    user: {
      lv: 50,
      data: { commonData: { id: 'me' } },
      // Settings whose key ends in Time are 300, which the tips take as seconds of lead before a
      // revival; the rest are 40.
      getGameSetVo: (key: string) => ({ value: key.endsWith('Time') ? 300 : 40 }),
    },
    tabBase: {
      tbFieldBossConfigData: {},
      tbFieldBossData: { a: { bossName: '', checkCanEnter: () => false } },
      tbMapPublicData: {
        a: map(1),
        b: map(2),
        c: map(3, false, { ignoreCondition: true }),
        shut: map(0, false),
        odd: map(4, true, { groupType: 8 }),
      },
    },
  });
});

// The columns are the reply's extra fields, firstChallenge, forMySelf and the id of the expected
// tip. Without a tip the challenge goes through. In the last case two counts are left, yet an
// enterCd one millisecond ahead still refuses with 597.
test.each([
  ['a first challenge needs no count', {}, 0, true, undefined],
  ['a later one does', {}, 1, true, 603],
  ['but not for a helper', {}, 1, false, undefined],
  ['the wait after leaving comes first', { leftCount: 2, enterCd: NOW + 1 }, 1, true, 597],
])('%s', (_, info, firstChallenge, forMySelf, tip) => {
  hear(copymap.SC1048_YeWaiBossInfoSchema, {
    type: 1,
    list: [{ id: 'a', time: NOW + 1, firstChallenge }],
    ...info,
  });
  // A real row: it finds its map through mosterresPawn.a and then tbMapPublicData.a, which is
  // open.
  const row = Object.assign(new TbFieldBoss(), { id: 'a', type: 1 });
  expect(model.challengeWorldBossHandler(row, true, forMySelf)).toBe(!tip);
  // A refusal shows the tip and moves nobody; a success moves the player exactly once.
  expect([showTip.mock.calls[0]?.[0], transfer.mock.calls.length]).toEqual([tip, tip ? 0 : 1]);
});

test('the rewards of a personal boss are merged', () => {
  // The values are 1, 2 and 3, so A adds up to 1 + 3 = 4.
  const items = ['A', 'B', 'A'].map((key, i) => ({ key, value: i + 1 }));
  hear(copymap.SC1040_GetPersonBossRewardSchema, { success: true, items });
  expect(model.personalBossReward).toEqual(['A,4', 'B,2']);
});

test('what a boss leaves says whether it is for its owner alone, as the tables tell it', () => {
  const row = Object.assign(new TbFieldBoss(), { id: 'wolf', type: 1, bestAward: 'E1;E2', otherAward: 'I1' });
  expect(row.allAwardArr.map(({ data, affiliation }) => [data, affiliation])).toEqual([
    ['E1', true],
    ['E2', true],
    ['I1', false],
  ]);
});

test('a tip comes in its time, stays dismissed until news of its boss, and goes with the last followed of its kind', () => {
  // Never fires; it just records the delay, and the test moves the clock and calls the check by
  // hand.
  const wake = vi.spyOn(timer, 'once').mockImplementation(() => {});
  const { follows } = model;
  const worldBoss = { leftCount: 1, yeWaiBossData: [{ id: 'a', time: NOW + 400_000, firstChallenge: 1 }] };
  const isShown = () => shown.has(BOSSBATTLETIP);
  hear(copymap.SC3106_BossFollowTipsInfoSchema, {
    bossFollowList: [{ bossFollowType: WORLD, bossId: ['a'] }],
    worldBoss,
  });
  // The boss revives in 400,000 ms and the lead is 300,000, so the tip is due in 100,000.
  expect([isShown(), wake.mock.lastCall?.[0]]).toEqual([false, 100_000]);
  // One millisecond after the tip falls due.
  setNow(NOW + 100_001);
  // Also where he may not enter yet: he has time to see to it.
  follows.loopCheckBossTip();
  expect(isShown()).toBe(true);

  // This state is what a dismissed tip has; the check then hides the window.
  follows.firstDue!.state = 'NoTip';
  follows.loopCheckBossTip();
  expect(isShown()).toBe(false);
  // No count is left until NOW + 150,001. The clock stands at NOW + 100,001, so the next look is
  // 50,000 ms away.
  hear(copymap.SC3107_UpdateBossFollowTipsSingleInfoSchema, {
    worldBoss: { ...worldBoss, leftCount: 0, resetCd: NOW + 150_001 },
  });
  expect([isShown(), wake.mock.lastCall?.[0]]).toEqual([false, 50_000]);
  // A first challenge needs no count.
  hear(copymap.SC3107_UpdateBossFollowTipsSingleInfoSchema, {
    worldBoss: { isResetCountMax: true, yeWaiBossData: [{ id: 'a', time: NOW + 500_000 }] },
  });
  // Due at NOW + 500,000 - 300,000 = NOW + 200,000, which is 99,999 ms from the present clock.
  expect([isShown(), wake.mock.lastCall?.[0]]).toEqual([false, 99_999]);
  // Brings back the earlier revival, whose tip was due 1 ms ago, so it shows at once.
  hear(copymap.SC3107_UpdateBossFollowTipsSingleInfoSchema, { worldBoss });
  expect(isShown()).toBe(true);

  // Its next revival may be heard of only after a lost line.
  follows.firstDue!.state = 'NoTip';
  // The same follows and the same revival time again are no news, so the dismissed tip stays away.
  const bossFollowList = [{ bossFollowType: WORLD, bossId: ['a'] }];
  hear(copymap.SC3106_BossFollowTipsInfoSchema, { bossFollowList, worldBoss });
  expect(isShown()).toBe(false);
  expect(showTip).not.toHaveBeenCalled();
  // In a hunt the tip has to wait, and he hears of the boss in one line.
  autoPlay.myState = GameEnum.AUTO_FIGHT;
  // Another revival time makes it news, already due at NOW + 90,000. It is heard twice to prove
  // that the line is shown once.
  const next = { leftCount: 1, yeWaiBossData: [{ id: 'a', time: NOW + 390_000, firstChallenge: 1 }] };
  for (let i = 0; i < 2; i++)
    hear(copymap.SC3106_BossFollowTipsInfoSchema, { bossFollowList, worldBoss: next });
  expect([isShown(), showTip.mock.calls]).toEqual([true, [['你关注的即将刷新']]]);

  // The follow list defaults to empty, so the last world boss is no longer followed: its tip is
  // hidden and its record dropped.
  hear(copymap.SC3105_OptBossFollowListSchema, { bossFollowType: WORLD });
  expect([isShown(), follows.followTipVoDic.size]).toEqual([false, 0]);
});

test('maps that can be entered come first', () => {
  // Open maps go by sortIndex. c counts as open through ignoreCondition, odd follows because of
  // its groupType, and shut is last in spite of its sortIndex 0.
  const maps = orderMaps(['shut', 'odd', 'c', 'b', 'a'].map((mapId) => ({ mapId })));
  expect(maps.map(({ mapId }) => mapId)).toEqual(['a', 'b', 'c', 'odd', 'shut']);
});

test('a better boss is the last that the player may visit, and two bosses are marked at most', () => {
  const boss = (id: string, canEnter: boolean) => ({
    id,
    type: 1,
    index: Number(id),
    checkCanEnter: () => canEnter,
  });
  giveModels({ tabBase: { tbFieldBossData: [boss('1', true), boss('2', true), boss('3', false)] } });
  const bosses = new WholeModel();
  // From 1 the answer is 2, as 3 can't be entered; from 2 nothing better is left.
  expect([bosses.getBetterFieldBoss('1', 1)?.id, bosses.getBetterFieldBoss('2', 1)]).toEqual([
    '2',
    undefined,
  ]);
  // The third id pushes out the oldest, a.
  for (const id of ['a', 'b', 'c']) bosses.updateHongdianBossId(id);
  expect(bosses.showHongdianBossIds).toEqual(['b', 'c']);
});

test("the world page begins at the player's level, the next personal boss with the first that he can fight", () => {
  const bosses = new WholeModel();
  const world = [
    { bossType: 4, name: '隐', isShow: 0, minLv: 0, maxLv: 99 },
    { bossType: 5, name: '低', isShow: 1, minLv: 1, maxLv: 49 },
    { bossType: 6, name: '高', isShow: 1, minLv: 50, maxLv: 60 },
  ];
  // Defined on the instance, so that it hides whatever the class would give.
  Object.defineProperty(bosses, 'worldBossRows', { value: world });
  // The player's level is 50, so the third row fits. The hidden first row isn't counted, which
  // makes its index 1, and a hidden type has an empty name.
  expect([bosses.worldBossIndexByLv, [4, 6].map((type) => bosses.battleBossSubTypeStr(type))]).toEqual([
    1,
    ['', '高'],
  ]);
  // By default one count is left and the boss is alive.
  const entry = (id: string, leftCount = 1, time = NOW) =>
    ({ id, leftCount, time }) as copymap.PersonBossData;
  // The first a has no count, the second revives 1 ms later, and shut has a closed map; b is the
  // first that passes, ahead of the last a.
  bosses.personalBossInfo = [entry('a', 0), entry('a', 1, NOW + 1), entry('shut'), entry('b'), entry('a')];
  expect(bosses.getNextPersonak).toBe('b');
  bosses.fieldBossRemindInfo = ['a'];
  expect(['a', 'b'].map((id) => bosses.getRemindStatus(id))).toEqual([true, false]);
});

test('the level may be left out of what a boss asks for', () => {
  vi.spyOn(Lang, 'get').mockImplementation((id, ...args) => `${id}:${args}`);
  giveModels({
    user: { lv: 50, checkLvEnough: () => false },
    props: { getPropVoByID: () => ({ name: 'key' }), getPropCount: () => 1 },
  });
  const whole = new WholeModel();
  // Two parallel arrays: the value at an index belongs to the condition at the same index.
  const [types, values] = [
    ['checkLv', 'checkItem', 'checkUnknown'],
    ['99', 'I1,2', ''],
  ];
  // The level and the unknown check leave no text. With the last argument true, the text also
  // tells how many are held, 1 of 2.
  expect(whole.getLimitStrExceptLevel(types, values)).toBe('key*2');
  expect(whole.getLimitStrExceptLevel(types, values, true)).toBe('key 1/2');
  expect(whole.canEnterExceptLevel(types, values)).toBe(false);
  // One key is held and one is needed, so he may enter although the level check says no.
  expect(whole.canEnterExceptLevel(types, ['99', 'I1,1', ''])).toBe(true);
});
