import { beforeEach, expect, test, vi } from 'vitest';
import { TIP_ESCORTING, TIP_LEAVE_FIRST, TIP_REVIVE_FIRST } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { giveModels } from '../../core/testModels';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { MapEnterLgfMediator } from './MapEnterLgfMediator';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
const sent = vi.fn<(mapId: string) => void>();
const startAutoFight = vi.fn();
const showTip = vi.fn();
const autoPlay = { startAutoFight, stopMove: vi.fn(), lastTarget: undefined as object | undefined };
const row = (mapId: string, countDown: number) => ({ mapId, countDown, titlePar: 'cave' });
giveModels({
  tabBase: { mapEnterLgfVos: { 1: row('cave', 3), 2: row('cave', 0), 3: row('town', 3) } },
  scene: { currentMapID: 'town' },
  user: {},
  autoPlay,
  tips: { showTip },
  copyProxy: { sendInCopyMap: sent },
});
// The bare number as the text lets the tests compare the countdown digit by digit.
Lang.all[3473] = '{num}';
const window = new MapEnterLgfMediator();
const entries = () => sent.mock.calls.map(([mapId]) => ({ mapId }));

// This clears the calls but keeps an implementation set by `mockImplementation`.
beforeEach(() => void sent.mockClear());

test('it counts down to 0, and enters a second later', () => {
  window.show(['1', 'more']);
  // Half a second aside, each look falls between two ticks: 3 at 0.5 s, 2 at 1.5 s, 1 at 2.5 s and
  // 0 at 3.5 s. The entry follows at 4 s.
  pass(500);
  const shown = Array.from({ length: 4 }, () => {
    const seen = [window.getView().lb_text.html, entries().length];
    pass(1000);
    return seen;
  });
  expect(shown).toEqual(['3', '2', '1', '0'].map((text) => [text, 0]));
  pass(5000);
  expect([entries(), window.isShow]).toEqual([[{ mapId: 'cave' }], false]);
});

test.each([
  ['its button', 1, () => window.getView().btn_enter.event('click')],
  ['a tap beside it', 1, () => Global.dialogHideHandler.MapEnterLgfMediator!()],
  ['a row without seconds', 2, () => {}],
])('%s enters at once, and only once', (_name, id, act) => {
  // Row 2 counts from 0, so `opened` enters by itself and its `act` has nothing to do.
  window.show(id);
  act();
  expect([entries().length, window.isShow]).toEqual([1, false]);
  // Longer than the whole countdown of row 1, so a timer that outlived `hide` would send a second
  // entry.
  pass(6000);
  expect(entries()).toHaveLength(1);
});

test('behind the entrance he goes on to what the link names, though the entry ends whatever he was at', () => {
  // Plays the entry's part of wiping the target. The goal survives if the window sets it after
  // sending, not before.
  sent.mockImplementation(() => (autoPlay.lastTarget = undefined));
  const enter = (params: unknown[]) => {
    // An old target must be there first, or the `undefined` expected below would prove nothing.
    autoPlay.lastTarget = {};
    window.show(params);
    window.getView().btn_enter.event('click');
    return autoPlay.lastTarget;
  };
  expect(enter([1])).toBeUndefined();
  expect(enter([1, 'cave', 3, 4, 'wolf'])).toMatchObject({ targetID: 'wolf', targetMap: 'cave', x: 3, y: 4 });
});

test.each([
  ['a dungeon', 'scene', 'isInDungeon', TIP_LEAVE_FIRST],
  ['a cart', 'scene', 'isInYaBiao', TIP_ESCORTING],
  ['his death', 'user', 'death', TIP_REVIVE_FIRST],
] as const)('nobody counts down to what %s keeps him from', (_name, model, key, tip) => {
  // The flag is set for the call alone and taken back before the check, so a failed row leaves no
  // obstacle for the others.
  Object.assign(Global.model[model], { [key]: true });
  window.show(1);
  Object.assign(Global.model[model], { [key]: false });
  // `splice(0)` reads the tips and empties the list at once, as `beforeEach` does not clear
  // `showTip`.
  expect([window.isShow, showTip.mock.calls.splice(0)]).toEqual([false, [[tip]]]);
});

test('who is on the map already fights instead', () => {
  // Row 3 leads to "town", where the scene already stands.
  window.show(3);
  expect([window.isShow, entries(), startAutoFight.mock.calls.length]).toEqual([false, [], 1]);
});
