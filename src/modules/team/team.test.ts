import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import * as msg from '#proto/team';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { TeamEnum, TeamTip as Tip } from './TeamEnum';
import { TeamModel } from './TeamModel';
import { TeamProxy } from './TeamProxy';

// Vitest hoists this above the imports, so the module is already replaced when the model loads it.
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue() {} } },
}));

const { REFUSE, MANUAL, AUTO } = TeamEnum.MODE;
const team = TeamModel.instance;
const teamProxy = TeamProxy.instance;
const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
/**
 * The second argument is the callback of a question; a test answers by calling it.
 */
const showTip = vi.fn<(id: number, answer?: ((yes: boolean) => void) | null) => void>();
/**
 * The player data of the entity 'near'. The model writes the teamId here, which lets tests see
 * whether he carries the team.
 */
const near = { teamId: '' };
/**
 * Between tests only the mode is set back. Names added to foes stay, so a later test should use
 * others.
 */
const state = { mode: MANUAL as string, hasNotice: false, foes: ['foe'] };
MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, null, (isShown) => (state.hasNotice = isShown));
/**
 * Strings, as the game settings hold them: a player needs level 10, and a team takes 5.
 */
const gameSet: Record<string, string> = { teamlv: '10', teamPM: '5' };

giveModels({
  autoPlay: {},
  team,
  teamProxy,
  tips: { showTip },
  user: { id: 'me', lv: 20, data: {}, getGameSetVo: (key: string) => ({ value: gameSet[key] }) },
  scene: {},
  settings: { getData: () => state.mode, isOn: () => false },
  friends: { isInMyBlacklist: (id: string) => state.foes.includes(id) },
  entityMgr: {
    // Everybody but 'far' is in sight, yet only 'near' has data of his own to look up.
    hasEntity: (id: string) => id !== 'far',
    getEntity: (id: string) => id === 'near' && { dataInfo: { player: near } },
  },
});

/**
 * The brackets reach the private handler. Fields that are left out get the protobuf defaults, so
 * update({}) has an empty teamId and empty lists.
 */
const update = (fields: MessageInitShape<typeof msg.SC556_UpdateTeamMemberMsgSchema>) =>
  teamProxy['onMembers'](create(msg.SC556_UpdateTeamMemberMsgSchema, fields));
const members = (...ids: string[]) => update({ teamId: 't', teamlist: ids.map((id) => ({ id })) });
const invite = (chrId: string) => teamProxy['onInvitation'](create(msg.SC557_InviteTeamSchema, { chrId }));
const apply = (chrId: string) => teamProxy['onApplication'](create(msg.SC551_ApplyForTeamSchema, { chrId }));
/**
 * Only the fields of each request are kept, so the schema it was sent with is not compared.
 */
const sent = () => send.mock.calls.map(([, fields]) => fields);
const told = () => showTip.mock.calls.map(([id]) => id);

beforeEach(() => {
  // Before the mocks are cleared, so that nothing the reset calls is counted in the test.
  team.reset();
  state.mode = MANUAL;
  vi.clearAllMocks();
});

test.for([
  [REFUSE, 'near', 0],
  [AUTO, 'near', 1],
  [AUTO, 'foe', 0],
] as const)('in the mode %s, the invitation of %s is answered at once with %i', ([mode, chrId, type]) => {
  state.mode = mode;
  invite(chrId);
  expect([sent(), state.hasNotice]).toMatchObject([[{ chrId, type }], false]);
});

test('waiting invitations are asked once each, and go when he is in a team', () => {
  ['a', 'b', 'a', 'c'].forEach(invite);
  expect(state.hasNotice).toBe(true);
  teamProxy.teamInviteClickHandler();
  // lastCall is read anew on each round: answering 'a' brings up the question about 'b', which
  // then is the last call.
  for (const yes of [false, true]) showTip.mock.lastCall![1]!(yes);
  expect(sent()).toMatchObject([
    { chrId: 'a', type: 0 },
    { chrId: 'b', type: 1 },
  ]);
  // That team may have filled up.
  expect(state.hasNotice).toBe(true);
  // A list with a teamId clears the queue, and with it the invitation of 'c', which was never
  // answered.
  members('b', 'me');
  expect(state.hasNotice).toBe(false);
});

test('who is shunned invites no more', () => {
  ['ann', 'bob'].forEach(invite);
  const shun = (id: string) => {
    state.foes.push(id);
    teamProxy['dropShunned']();
    return state.hasNotice;
  };
  // After 'ann' is shunned 'bob' still waits, so the notice stays; after 'bob' it goes. Neither of
  // them is sent a refusal.
  expect([['ann', 'bob'].map(shun), sent()]).toEqual([[true, false], []]);
});

test('members in sight carry the team until they leave it; seats fill their row', () => {
  members('me');
  members('me', 'near', 'b');
  members('me', 'near', 'b', 'c');
  // The first list tells the player that he joined, the second names 'near' and 'b', the third
  // only 'c'.
  expect([told(), near.teamId]).toEqual([[Tip.I_JOINED, Tip.HE_JOINED, Tip.HE_JOINED, Tip.HE_JOINED], 't']);
  expect(team.getMyTeamData()).toHaveLength(6);
  // Has no teamId, yet the team keeps its own, since removals are handled first.
  update({ removeList: ['near'] });
  expect([team.myTeamId, near.teamId]).toEqual(['t', '']);
});

// Seats come in rows of three. Two members fill up to 3; with three the row is full and a second
// one is added, which makes 6.
test.for([
  [0, 0],
  [2, 3],
  [3, 6],
  [5, 6],
])('%i members stand on %i seats: a full row leaves one to invite the next by', ([count, seats]) => {
  members(...['me', 'a', 'b', 'c', 'd'].slice(0, count));
  expect(team.getMyTeamData()).toHaveLength(seats);
});

test('who comes back to his team is not told that he joins it, but that it has gone on without him', () => {
  // The same id as in the message, so onMembers does not take him for a newcomer. The old list is
  // empty, so 'a' is not announced either.
  Global.model.user.data.teamId = 't';
  members('me', 'a');
  expect(told()).toEqual([]);
  // No teamId while he has a team: this is how he learns that he is out of it.
  update({});
  expect([told(), team.myTeamId]).toEqual([[Tip.I_LEFT], '']);
});

test('applications wait once each and only for the captain; the oldest get the free seats', () => {
  members('me', 'a', 'b');
  ['x', 'y', 'x', 'z'].forEach(apply);
  // Three of five seats are taken, so 'x' and 'y' get the other two and 'z' waits.
  team.answerApplications(team.getAgreeApplyMax(), true);
  expect([sent(), team.applyInfoArr]).toMatchObject([[{ id: 'x' }, { id: 'y' }], [{ chrId: 'z' }]]);
  // Now 'a' comes first and is captain: the waiting application is gone, and that of 'w' is
  // ignored.
  members('a', 'me', 'b');
  apply('w');
  expect(team.applyInfoArr).toEqual([]);
});

// The rows also fix the order of the checks: 'foe' is on the blacklist in both, but with a team he
// is reported as being in one.
test.for([
  ['far', '1', 't2', Tip.NOT_NEARBY],
  ['near', '9', 't2', Tip.HE_IS_TOO_LOW],
  ['foe', '10', 't2', Tip.HE_IS_IN_TEAM],
  ['foe', '10', '', Tip.BLACKLISTED],
] as const)('inviting %s of level %s in the team "%s" ends with tip %i alone', ([id, lv, teamId, tip]) => {
  team.inviteToTeam(lv, id, id, teamId);
  expect([told(), sent()]).toEqual([[tip], []]);
});

test('who has risen and left his team since the friend list came can be invited', () => {
  members('me');
  vi.clearAllMocks();
  // The data of the player in sight wins over what the list says: level 10 and no team, against
  // the '9' and 't2' passed below.
  Object.assign(near, { commonData: { lv: 10 } });
  team.inviteToTeam('9', 'near', 'near', 't2');
  expect(sent()).toMatchObject([{ id: 'near' }]);
});
