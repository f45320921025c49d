/*
 * Plays server replies into the guild model and proxy and checks what they keep, send and show.
 * The mocked socket stores the handlers that the proxy registers; `hear` calls one with a built
 * message, `become` changes the player's membership, and `answer` presses a button of the last
 * question. Model and proxy are shared by the tests that use them, so `beforeEach` leads the
 * player out of his guild and into 'ours' again, and clears the recorded calls last.
 */
import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { RewardStatusEnum } from '#proto/base';
import * as family from '#proto/family';
import { TaskDataSchema } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { giveModels, tableOf } from '../../core/testModels';
import { FamilyModel } from './FamilyModel';
import { FamilyProxy } from './FamilyProxy';
import { offlineText } from './lists/offlineText';
import { convertFontImg, eventText } from './running/texts';
import { FamilyModel as WholeModel } from './spare/FamilyModel';
import { FamilyLvVo, FamilyPositionVo, FamilyTaskVo, TbFamilyShare } from './tables';
import { FamilyEventType, FamilyTip, InvitationAnswer, refreshCost } from './terms';

/**
 * Vitest moves `vi.mock` calls above the imports, so whatever their factories use has to be
 * created by `vi.hoisted`; an ordinary constant would not be initialised yet.
 */
const { handlers, send, hide, dots } = vi.hoisted(() => ({
  handlers: new Map<unknown, (message: unknown) => void>(),
  send: vi.fn(),
  hide: vi.fn(),
  dots: {} as Record<string, number>,
}));
vi.mock('../../net/ClientSocket', () => ({
  ClientSocket: {
    send,
    // Keyed by schema and bound to the caller, as a handler uses `this`. A second handler for the
    // same schema would replace the first.
    listen: (schema: unknown, caller: unknown, handle: () => void) =>
      handlers.set(schema, handle.bind(caller)),
  },
}));
vi.mock('../../ui/UIManager', () => ({ UIManager: { hide, show() {}, isShow: () => false } }));
// Keeps the last value for each key, so a test reads the present count instead of a list of calls.
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue: (key: string, value: number) => (dots[key] = value) } },
}));

const model = FamilyModel.instance;
const proxy = FamilyProxy.instance;
const [showTip, toLink, showNotice] = [vi.fn(), vi.fn(), vi.fn()];
const commonData = { familyId: '', familyOffice: 0 };
/**
 * `create` fills in what the test leaves out. A schema without a registered handler makes this
 * throw, so a lost registration cannot pass unnoticed.
 */
const hear = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
  handlers.get(schema)!(create(schema, fields));
/**
 * Looks for the last tip that came with a callback, so a plain tip shown after a question does not
 * get in the way. Throws if nothing was asked.
 */
const answer = (yes: boolean) => showTip.mock.calls.findLast(([, callback]) => callback)![1](yes);
const sent = () => send.mock.calls.map(([, fields]) => fields);

/**
 * The one `commonData` object is changed in place before the event goes out, so listeners already
 * find the new membership.
 */
function become(familyId: string, familyOffice: number) {
  Object.assign(commonData, { familyId, familyOffice });
  MessageManager.event(EventEnum.FAMILY_Change);
}

/**
 * The expectations below rest on these rows: 20 seats at level 1, link 70 for task '7', and share
 * rewards due at 10, 20 and 30.
 */
const tables = {
  familyPosition: tableOf(FamilyPositionVo, 'id', [
    { id: 1, name: 'leader', content: '1;3;6;7' },
    { id: 2, name: 'vice', content: '6;17' },
  ]),
  familyLvs: tableOf(FamilyLvVo, 'lv', [{ lv: 1, totalNum: 20, fengmoLimit: 5 }]),
  familyTask: tableOf(FamilyTaskVo, 'id', [{ id: '7', MagicParam: '70' }]),
  familyShare: tableOf(
    TbFamilyShare,
    'id',
    [1, 2, 3].map((id) => ({ id, shareValue: 10 * id })),
  ),
};
// Defines the tables on the instance itself, which also works where the class has only a getter
// and a plain assignment would throw.
for (const [name, value] of Object.entries(tables)) Object.defineProperty(model, name, { value });
// Short templates keep expected texts readable; the bars in 3738 let a test split an event line
// into its parts.
Object.assign(Lang.all, {
  3126: 'on',
  3127: 'long',
  3128: '{n}h',
  3606: '{n}m',
  3331: 'w',
  3527: 'y',
  3738: '{t}|{a}|{b}|{c}',
});
proxy.init();
MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, null, showNotice);

beforeEach(() => {
  vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(1000);
  giveModels({
    family: model,
    familyProxy: proxy,
    friends: { isInMyBlacklist: (id: string) => id === 'foe' },
    settings: { isOn: () => false },
    tips: { showTip },
    assist: { toLink },
    user: { id: 'me', lv: 40, userData: { power: 500 }, data: { commonData } },
  });
  // Leaving first makes the next call a real change of guild even if the last test ended in
  // 'ours', so nothing of its state is carried over.
  become('', 0);
  become('ours', 1);
  hear(family.SC853_FamilyInfoSchema, {
    familyInfo: { familyId: 'ours', lv: 1, familyMoney: 900, notice: 'old', applyZhandouli: 5 },
  });
  // Must come last, or the calls made by this preparation would count in the tests. It clears only
  // the records; the mocked clock keeps returning 1000.
  vi.clearAllMocks();
});

test('members stand online first, then by position, power and money; changes keep that order', () => {
  // 'away' holds position 1 but is offline, so he comes last. 'me' leads with power 9; 'rich' and
  // 'poor' tie at 5 and `count` decides. Rank 0 is no member and is dropped.
  hear(family.SC857_FamilyMemberSchema, {
    familyData: [
      { id: 'away', rank: 1, status: 9 },
      { id: 'poor', rank: 6, power: 5 },
      { id: 'rich', rank: 6, power: 5, count: 1 },
      { id: 'me', rank: 6, power: 9 },
      { id: 'none', rank: 0 },
    ],
  });
  expect([model.memberDatas?.map(({ id }) => id), model.myOffice]).toEqual([
    ['me', 'rich', 'poor', 'away'],
    6,
  ]);
  // Type 1 removes a member and type 2 updates one: four members become three, and the player's
  // own new position reaches the guild record.
  hear(family.SC904_NoticeMemberInfoChangeSchema, { type: 1, familyData: { id: 'away' } });
  hear(family.SC904_NoticeMemberInfoChangeSchema, { type: 2, familyData: { id: 'me', name: 'I', rank: 1 } });
  expect(model.myFamily).toMatchObject({ count: 3, name: 'I', myOffice: 1 });
});

// The clock stands at 1000, the player at level 40 with power 500. The rows fix the precedence: a
// running bar beats a full guild, that beats unmet demands, and those beat an application already
// made. Limits are inclusive: level 40 and power 500 suffice, and a bar until 1000 is over.
test.each([
  [2000, { count: 20 }, 'PUNISH'],
  [1000, { count: 20, applyLevel: 41, apply: true }, 'FULL'],
  [0, { applyZhandouli: 501, apply: true }, 'CAN_NOT'],
  [0, { applyLevel: 40, apply: true }, 'IS_APPLY'],
  [0, { applyZhandouli: 500 }, 'NONE'],
])('barred until %i, a guild with %o is %s', (backFamilyTime, guild, status) => {
  model.backFamilyTime = backFamilyTime;
  expect(model.getApplyStatus(create(family.FamilyInfoSchema, { lv: 1, ...guild }))).toBe(status);
});

test('who is appointed has his new rights before he has seen the members', () => {
  // Without a list there is no member row to update, so the own record has to be changed on its
  // own.
  model.memberDatas = undefined;
  hear(family.SC904_NoticeMemberInfoChangeSchema, { type: 2, familyData: { id: 'me', name: 'I', rank: 1 } });
  expect(model.myFamily).toMatchObject({ name: 'I', myOffice: 1 });
});

test('positions are offered by right; only the own one is asked about', () => {
  // The player holds position 1. A member at 4 can be given any of the six but his present one;
  // for the member at 1 there is nothing to offer.
  expect([4, 1].map((position) => model.getMemberPositionOptions(position))).toEqual([[1, 2, 3, 5, 6], []]);
  // Giving position 3 is sent at once. Giving away the player's own position 1 asks first: a no
  // sends nothing, a yes sends a request with the id alone.
  model.optFamilyPosition('a', 'A', 6, 3);
  model.optFamilyPosition('b', 'B', 6, 1);
  answer(false);
  expect(sent()).toEqual([{ id: 'a', type: 3 }]);
  answer(true);
  expect(sent().at(-1)).toEqual({ id: 'b' });
  // Heard of although no member list has come.
  become('ours', 2);
  // At position 2 the player can offer only what lies below his own, less the 6 that the member
  // already has.
  expect(model.getMemberPositionOptions(6)).toEqual([3, 4, 5]);
  // Array elements are evaluated from left to right, so the attempt has run before its tip is
  // read.
  expect([model.optFamilyPosition('b', 'B', 6, 2), showTip.mock.lastCall?.[0]]).toEqual([
    false,
    FamilyTip.MAY_NOT_TRANSFER,
  ]);
});

test('a change of the guild takes what is present, also funds of 0', () => {
  // An empty `info` and fields that are not set leave the record as it was.
  hear(family.SC905_NoticeFamilyInfoChangeSchema, { info: '', count: 0 });
  expect(model.myFamily).toMatchObject({ familyMoney: 900, notice: 'old', applyZhandouli: 5 });
  // Here the zeros are set explicitly and must be taken over, so a check for truthiness would lose
  // them.
  hear(family.SC905_NoticeFamilyInfoChangeSchema, { lv: 2, money: 0, info: 'new', applyZhandouli: 0 });
  expect(model.myFamily).toMatchObject({ lv: 2, familyMoney: 0, notice: 'new', applyZhandouli: 0 });
  expect([showTip.mock.calls, showNotice.mock.calls]).toEqual([[[FamilyTip.UPGRADED]], [[true, 22]]]);
});

test('another guild forgets members, rights and notices, and is told; without a record no reply throws', () => {
  hear(family.SC857_FamilyMemberSchema, { familyData: [{ id: 'me', rank: 1 }] });
  const left = vi.fn();
  MessageManager.on(EventEnum.FAMILY_LEFT, null, left);
  become('theirs', 6);
  // 'theirs' has sent no record yet, so there are no rights even though the position is known.
  expect([model.memberDatas, left.mock.calls.length, model.hasRight(1)]).toEqual([undefined, 1, false]);
  expect(showNotice.mock.calls).toEqual([
    [false, 20],
    [false, 22],
  ]);
  // These replies find no guild record. They must neither throw nor create one.
  hear(family.SC854_FamilyNoticeUpdateSchema, { result: 1, info: 'x' });
  hear(family.SC857_FamilyMemberSchema, { familyData: [{ id: 'me', rank: 6 }] });
  hear(family.SC866_FamilyAutoSchema, { type: 1 });
  hear(family.SC925_FamilyModifyNameSchema, { name: 'x' });
  expect(model.myFamily).toBeUndefined();
});

test('what the guild tells a newcomer before his membership has come is kept', () => {
  become('', 0);
  // The record arrives while the player still counts as having no guild; the membership that
  // follows must not wipe it.
  hear(family.SC853_FamilyInfoSchema, { familyInfo: { familyId: 'ours', lv: 1 } });
  hear(family.SC884_FamilyWelcomeSchema, { familyName: 'ours' });
  become('ours', 6);
  expect([model.familyWelcomeInfo?.familyName, model.myOffice]).toEqual(['ours', 6]);
});

test('invitations count once, are refused one by one, and all go once the player has a guild', () => {
  become('', 0);
  // The repeated 'a' counts once, which leaves three invitations; refusing 'a' makes two.
  for (const id of ['a', 'a', 'b', 'c']) hear(family.SC874_NoticebeInviteSchema, { id, realId: 'host' });
  proxy.familyInviteClickHandler();
  answer(false);
  expect(dots.Family_Invite).toBe(2);
  proxy.familyInviteClickHandler();
  become('ours', 6);
  expect(dots.Family_Invite).toBe(0);
  // The question about 'b' was still open when the guild came. A late yes yields the IN_FAMILY tip
  // and the same answer type 2 as a refusal; 'c' goes without any answer.
  answer(true);
  expect(sent().map(({ type, id }) => [type, id])).toEqual([
    [2, 'a'],
    [2, 'b'],
  ]);
  expect([dots.Family_Invite, showTip.mock.lastCall?.[0]]).toEqual([0, FamilyTip.IN_FAMILY]);
});

test('who is shunned invites no more', () => {
  become('', 0);
  for (const realId of ['host', 'foe']) hear(family.SC874_NoticebeInviteSchema, { id: 'a', realId });
  // The blacklist knows 'foe'. Once it is announced only the invitation from 'host' is left, and
  // no refusal has been sent.
  MessageManager.event(EventEnum.FRIEND_LSIT_INIT);
  expect([dots.Family_Invite, model.inviteFamilyInfo, sent()]).toMatchObject([1, [{ realId: 'host' }], []]);
});

test('who has switched invitations off refuses them unasked', () => {
  become('', 0);
  vi.spyOn(Global.model.settings, 'isOn').mockImplementation(
    (key) => key === SetType.keys.FORBID_INVITED_TO_SOCIETY,
  );
  hear(family.SC874_NoticebeInviteSchema, { id: 'a', realId: 'host' });
  expect(sent()).toMatchObject([{ type: InvitationAnswer.REFUSE, id: 'a', realId: 'host' }]);
  expect([model.inviteFamilyInfo, showTip.mock.calls]).toEqual([[], []]);
});

test('only a task that was just taken closes the window and walks', () => {
  const taken = { familyTaskIds: ['7'], taskData: { id: '7' } };
  // The first reply only tells how things stand, the second repeats it and the third has no task.
  // The fourth alone goes from a known lack of a task to having one.
  for (const reply of [taken, taken, { familyTaskIds: ['7'] }])
    hear(family.SC872_FamilyTaskInfoSchema, reply);
  expect(toLink).not.toHaveBeenCalled();
  hear(family.SC872_FamilyTaskInfoSchema, taken);
  expect([toLink.mock.lastCall?.[0], hide.mock.calls]).toEqual([70, [['Family']]]);
});

test('empty packets and claimed rewards come last', () => {
  // The packet of time 3 is the newest but has no value left, so it follows the others, which run
  // from new to old.
  const packets = [{ time: 3 }, { time: 1, value: 1 }, { time: 2, value: 1 }];
  hear(family.SC894_FamilyRedPacketInfoSchema, { hongbaoDataList: packets });
  expect(model.hongbaoList?.map(({ time }) => time)).toEqual([2, 1, 3]);
  // With a value of 20, row 2 can be claimed (1), row 3 needs 30 (0), and row 1 is already claimed
  // (2) and moves to the end.
  hear(family.SC912_FamilyGongXiangPrizeGetSchema, {
    myVal: 20,
    rewardVo: { id: 1, status: RewardStatusEnum.RECEIVE },
  });
  expect(model.familyShareArr.map((row) => [row.id, row.rewardState(model.curfamilyShareValue)])).toEqual([
    [2, 1],
    [3, 0],
    [1, 2],
  ]);
});

test('numbers and lines as the windows show them', () => {
  // 'w' counts ten thousands and 'y' hundred millions; exactly 100,000,000 is still written in
  // 'w'.
  expect([9999, 10_000, 100_000_000, 123_456_789].map((power) => model.convertPower(power))).toEqual([
    '9999',
    '1w',
    '10000w',
    '1.23y',
  ]);
  // Minutes up to 60, then whole hours up to 1440 minutes, that is 24 hours.
  expect([0, 60, 61, 1440, 1441].map(offlineText)).toEqual(['on', '60m', '1h', '24h', 'long']);
  // The slash is the sign for ten: 25 becomes '2/5', and a leading 1 is left out, so 11 is '/1'.
  expect([9, 10, 11, 20, 25, 100].map(convertFontImg)).toEqual(['9', '/', '/1', '2/', '2/5', '10/']);
  // Each pair gives the number from which a price holds: nothing before the 2nd, 5 from the 2nd to
  // the 4th, 10 from the 5th.
  expect([1, 2, 4, 5].map((n) => refreshCost('consumGold;2,5;5,10', n).amount)).toEqual([0, 5, 5, 10]);
  // The angle brackets are stripped from the name, and '2' is looked up as the position 'vice'. An
  // unknown type gives an empty line.
  const appointed = { time: 0, type: FamilyEventType.CHANGE_POSITION, pars: ['<img>', 'B', '2'] };
  expect([eventText(appointed).split('|').slice(1), eventText({ ...appointed, type: 99 })]).toEqual([
    ['img', 'B', 'vice'],
    '',
  ]);
});

test('a guild task is due while one is accepted, and after the first of the day until all are done', () => {
  const whole = new WholeModel();
  Object.defineProperty(whole, 'familyConfig', { value: { familyTaskCount: '3' } });
  // Assigns to the same instance, so state adds up from call to call: the third is false because 3
  // of 3 are done, although `isCompleteOnceTask` is still true.
  const isDue = (state: Partial<WholeModel>) => Object.assign(whole, state).isShowOnMain();
  expect([
    isDue({ familyTaskCount: 0 }),
    isDue({ familyTaskCount: 2, isCompleteOnceTask: true }),
    isDue({ familyTaskCount: 3 }),
    isDue({ curTaskData: create(TaskDataSchema) }),
  ]).toEqual([false, true, false, true]);
  become('', 0);
  expect(whole.isShowOnMain()).toBe(false);
});
