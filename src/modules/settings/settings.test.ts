/*
 * Checks how settings are read, changed, sent and restored, on a small table made here. Time
 * stands still unless pass moves the shared timer, and whatever goes to the socket lands in sent
 * as texts. Each test gets a fresh store and settings model, while the timer, the event listener
 * and the socket spy serve the whole file. logIn plays the server's list of stored values, so a
 * second call within a test plays a reconnect.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { giveModels, tableOf } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { LoginProxy } from '../../net/login/LoginProxy';
import { GameSettingManager } from './GameSettingManager';
import { SetModel } from './SetModel';
import { SetVo } from './SetVo';
import { SetModel as WholeModel } from './spare/SetModel';

const { SOUND, MUSIC, BLOCK_TITLE: TITLE, BLOCK_OTHER_PLAYER: OTHERS } = SetType.keys;
const WINGS = 63;
const { item } = SetType.subType;
/**
 * The rows differ in what the tests need: an empty default for OTHERS, forbidRecover for WINGS,
 * and three item rows of which 101 and 103 share a description.
 */
const rows = tableOf(SetVo, 'id', [
  { id: SOUND, defValue: '1', default: '1' },
  { id: TITLE, defValue: '0', default: '0' },
  { id: OTHERS, defValue: '0', default: '' },
  { id: WINGS, defValue: '1', default: '1', forbidRecover: 1 },
  ...['药品', '材料', '药品'].map((typeDescribe, i) => ({
    id: 101 + i,
    subType: item,
    typeDescribe,
    defValue: '1;0',
    forbidRecover: 1,
  })),
]);

let store: GameSettingManager;
let settings: SetModel;
/** Each message as "key=value" texts. */
let sent: string[][];
/**
 * Runs on through all tests, because the shared timer must not see its time go back.
 */
let now = 0;
const music = { setSound: vi.fn(), setMusic: vi.fn() };
const announced = vi.fn();
MessageManager.on(EventEnum.GAME_SET, null, announced);

vi.spyOn(ClientSocket, 'send').mockImplementation((_schema, fields) => {
  const { setting } = fields as unknown as { setting: { key: string; value: string }[] };
  sent.push(setting.map(({ key, value }) => `${key}=${value}`));
});

/**
 * Moves in frames of 20 ms, so pass(600) makes 30 updates and a delay can end between the first
 * and the last of them.
 */
function pass(ms: number) {
  for (const end = now + ms; now < end;) timer.update((now += 20));
}

const logIn = (kept: Record<number, string>) =>
  store.setDatas(Object.entries(kept).map(([key, value]) => ({ key, value })));

beforeEach(() => {
  // A save that the previous test left waiting goes out here, into the old list. This must come
  // before the mocks are cleared and sent is replaced.
  pass(2000);
  vi.clearAllMocks();
  sent = [];
  store = new GameSettingManager();
  // An own property hides the model's table of the same name, so these rows are used and nothing
  // has to be loaded.
  settings = Object.defineProperty(new SetModel(), 'SetVo', { value: rows });
  giveModels({ gameSetting: store, music, user: { id: 'me' } });
});

test('changes leave in one message, a second after the last, in the order of their first change', () => {
  settings.setting(OTHERS, '1');
  pass(600);
  settings.setting(TITLE, '1');
  settings.setting(OTHERS, '0');
  // By now 1500 ms have gone since the first change but only 900 since the last, so nothing may
  // have left. The next 200 complete the second.
  pass(900);
  expect(sent).toEqual([]);
  pass(200);
  expect(sent).toEqual([[`${OTHERS}=0`, `${TITLE}=1`]]);
});

test('what the player puts on is switched visible at once, and only if it was hidden', () => {
  logIn({ [WINGS]: '0' });
  settings.reveal(WINGS);
  // The second call finds the wings visible and must not send again. No time passes here, so the
  // one message has left without the usual delay.
  settings.reveal(WINGS);
  expect([settings.isOn(WINGS), sent]).toEqual([true, [[`${WINGS}=1`]]]);
});

test('a stored "0" counts, an empty text does not, and a key without a row has no value', () => {
  logIn({ [SOUND]: '0', [WINGS]: '', 102: '0;1' });
  expect([SOUND, WINGS, 999].map((key) => settings.getData(key))).toEqual(['0', '1', undefined]);
  const groups = settings.getBattleTypsSet();
  expect(groups.map((group) => group.map(({ id }) => id))).toEqual([[101, 103], [102]]);
  // 101 and 103 stand at their default "1;0" and give 1 together; 102 is stored as "0;1" and gives
  // 0.
  expect(groups.map((group) => settings.totalSetValue(group))).toEqual([1, 0]);
});

test('a login, and no reconnect, switches sound and music as he has left them', () => {
  logIn({ [SOUND]: '0', [MUSIC]: '1' });
  settings.initSet();
  // The second call plays the reconnect: one call each for sound and music shows that it switched
  // nothing.
  settings.initSet();
  expect([music.setSound.mock.calls, music.setMusic.mock.calls]).toEqual([[[0]], [[1]]]);
});

test('a reconnect keeps what waits, and sends again only what the server has missed', () => {
  settings.setting(SOUND, '0');
  settings.setting(TITLE, '1');
  store.saveData();
  settings.setting(OTHERS, '1');
  // Sound has arrived. The title was sent but is still "0" here, so it goes out again; the third
  // change was still waiting and keeps its turn. The wings were not touched, so the server's value
  // holds.
  logIn({ [SOUND]: '0', [TITLE]: '0', [OTHERS]: '0', [WINGS]: '0' });
  pass(1100);
  expect([TITLE, OTHERS, WINGS].map((key) => settings.isOn(key))).toEqual([true, true, false]);
  expect(sent.slice(1)).toEqual([[`${TITLE}=1`], [`${OTHERS}=1`]]);
});

test('what the server has got is not sent again, whatever he has chosen elsewhere since', () => {
  const answers: ((isAnswered: boolean) => void)[] = [];
  // Keeps the callbacks instead of calling them, one for each save, so the test decides when and
  // how the server answers.
  const asked = vi
    .spyOn(LoginProxy.instance, 'whenAnswered')
    .mockImplementation((ready) => void answers.push(ready));
  const save = (value: string) => {
    settings.setting(SOUND, value);
    store.saveData();
  };
  save('0');
  answers[0](true);
  // The save was confirmed, so a differing value from the server must be a newer choice and wins.
  logIn({ [SOUND]: '1' });
  expect([settings.getData(SOUND), sent.length]).toEqual(['1', 1]);

  // The first answer says nothing of the last change.
  for (const value of ['0', '1', '0']) save(value);
  // Answers 1 to 3 belong to the three saves above. The first is confirmed, the second failed and
  // the third stays open, so the last "0" still counts as unsaved and is sent again.
  answers[1](true);
  answers[2](false);
  logIn({ [SOUND]: '1' });
  expect([settings.getData(SOUND), sent.at(-1)]).toEqual(['0', [`${SOUND}=0`]]);
  asked.mockRestore();
});

test('what slow frames have switched on stays so behind a lost line, until they are quick again', () => {
  settings.initSet();
  settings.setValueByFps(OTHERS, true);
  logIn({ [OTHERS]: '0' });
  settings.initSet();
  // The stored "0" came in while the frame rate held the switch on, and it shows only once that
  // hold ends.
  expect(settings.isOn(OTHERS)).toBe(true);
  settings.setValueByFps(OTHERS, false);
  expect([settings.isOn(OTHERS), sent]).toEqual([false, []]);
});

test.each([
  { when: 'a minute later', minutes: 1, isOn: true },
  { when: 'much later', minutes: 9, isOn: false },
  { when: 'as somebody else', id: 'another', isOn: false },
  { when: 'after the page has been hidden only', isBack: true, isOn: false },
])(
  'what a page may have sent in vain, the next sends again: $when',
  ({ minutes = 1, id = 'me', isBack, isOn }) => {
    // Only the date is faked, as the age of what was kept is measured by it.
    vi.useFakeTimers({ toFake: ['Date'] });
    settings.setting(TITLE, '1');
    store.leave();
    if (isBack) store.comeBack();
    vi.setSystemTime(Date.now() + minutes * 60_000);
    // A new store shares no fields with the old one, so what it sends again must have been kept
    // outside the instance.
    store = new GameSettingManager();
    giveModels({ gameSetting: store, user: { id } });
    sent = [];
    logIn({ [TITLE]: '0' });
    expect([settings.isOn(TITLE), sent]).toEqual([isOn, isOn ? [[`${TITLE}=1`]] : []]);
  },
);

test('he has the switch of his own special skill, or that of a skill for all jobs', () => {
  const { mainType, subType } = SetType;
  const switches = ['S1', 'S2'].map((itemId, i) => ({
    id: 201 + i,
    mainType: mainType.battle,
    subType: subType.autoUstSkill,
    itemId,
  }));
  settings = Object.defineProperty(new SetModel(), 'SetVo', { value: tableOf(SetVo, 'id', switches) });
  const seenBy = (vocation: number) => {
    const tabBase = { tbSkillData: { S1: { pro: 1 }, S2: { pro: 2 } } };
    giveModels({ tabBase, user: { data: { vocation } } });
    return settings.getBattleSetData()[2].map(({ itemId }) => itemId);
  };
  // Vocation 2 finds a skill with its own pro and sees that switch alone; 3 finds none and sees
  // both.
  expect([2, 3].map(seenBy)).toEqual([['S2'], ['S1', 'S2']]);
});

test("the frame rate gives back the player's own choice, and saves nothing", () => {
  logIn({ [OTHERS]: '1' });
  // True comes twice in a row, so the second must not take the forced value for the player's own
  // choice.
  for (const on of [false, true, true, false])
    for (const key of [TITLE, OTHERS]) settings.setValueByFps(key, on);
  pass(1100);
  expect([settings.isOn(TITLE), settings.isOn(OTHERS), sent]).toEqual([false, true, []]);
  settings.setValueByFps(TITLE, true);
  // A choice made while the frame rate holds the switch replaces the one to give back, so it stays
  // on afterwards.
  settings.setting(TITLE, '1');
  settings.setValueByFps(TITLE, false);
  expect(settings.isOn(TITLE)).toBe(true);
});

test('restoring passes over protected rows and keeps those without a default; clearing forgets all', () => {
  logIn({ [SOUND]: '0', [TITLE]: '1', [OTHERS]: '1', [WINGS]: '0' });
  settings.reset();
  // Sound and title return to their defaults "1" and "0". OTHERS has an empty default and WINGS is
  // protected, so both keep what was stored.
  expect([SOUND, TITLE, OTHERS, WINGS].map((key) => settings.getData(key))).toEqual(['1', '0', '1', '0']);
  expect([announced.mock.calls, music.setSound.mock.calls]).toEqual([[[TITLE], [OTHERS]], [[1]]]);
  store.resetGameSet();
  pass(1100);
  // Clearing sends an empty text for each key, in one message that also replaces the changes still
  // waiting from the reset.
  expect(sent).toEqual([[SOUND, TITLE, OTHERS, WINGS].map((key) => `${key}=`)]);
  expect(settings.getData(WINGS)).toBe('1');
});

test('those who are shown simply have models of their own', () => {
  const simple = new WholeModel();
  const value = { value: 'blade|bow;robe' };
  giveModels({ user: { getGameSetVo: (key: string) => (key === 'renwujianzhuang' ? value : undefined) } });
  expect([simple.simplePlayerArms, simple.simplePlayerBody]).toEqual([['blade', 'bow'], ['robe']]);
});
