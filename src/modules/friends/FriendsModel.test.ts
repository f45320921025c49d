/*
 * Checks how the friends model and proxy turn server answers into requests, timers and the red
 * dot, and how time away is worded. One `friends` instance, the `dots` record and the `kept`
 * setting are shared, so state left by one test reaches the next; only the last test builds a
 * model of its own. Requests are observed through a spy on `ClientSocket.send`, dots through a
 * mocked manager.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import {
  FriendInfoSchema,
  RelationshipEnum,
  SC601_AddRelationSchema,
  SC610_FriendListSchema,
} from '#proto/friend';
import { Global } from '../../core/Global';
import { formatOfflineDate } from '../../core/helpers/formatOfflineDate';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { FriendsModel } from './FriendsModel';
import { FriendsProxy } from './FriendsProxy';
import { FriendsModel as WholeModel } from './spare/FriendsModel';
import { friendDots } from './terms';

/**
 * Vitest lifts `vi.mock` above the imports, so the record its factory writes to has to be hoisted
 * as well.
 */
const dots = vi.hoisted((): Record<string, number> => ({}));
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue: (key: string, value: number) => (dots[key] = value) } },
}));
vi.mock('../../core/Lang', () => ({
  Lang: { get: (id: number) => ({ 1070: 'd', 1071: 'h', 1072: 'm' })[id] ?? '' },
}));

const friends = FriendsModel.instance;
const getFriendApplyList = vi.fn<() => void>();
/**
 * Stands for the stored setting in memory: what the model writes is what it reads back later.
 */
let kept = '';
const gameSetting = { getData: () => kept, setData: (_key: number, value: string) => (kept = value) };
giveModels({ systemPrem: { checkSysOpen: () => true }, friendsProxy: { getFriendApplyList }, gameSetting });

test('who is blacklisted stays a friend until the blacklist has taken him', () => {
  const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  const proxy = new FriendsProxy();
  const { FRIEND, BLACKLIST } = RelationshipEnum;
  giveModels({
    friends,
    user: { data: { commonData: { name: '我' } } },
    tips: { showTip() {} },
  });
  // Reduces each request to its schema name and `type`, so that order and kind can be compared at
  // once.
  const asked = () =>
    send.mock.calls.map(([schema, fields]) => [schema.name, (fields as { type?: number })?.type]);
  friends.setLists(create(SC610_FriendListSchema, { friendList: [{ id: 'pal', name: '甲' }] }));
  proxy.addFriend('甲', BLACKLIST);
  const answer = (result: ResultTypeEnum) =>
    proxy['onAdded'](create(SC601_AddRelationSchema, { result, type: BLACKLIST, name: '甲' }));
  // After a refusal the blacklist request must still be the only one; the friendship is deleted
  // only on success.
  answer(ResultTypeEnum.FAILURE);
  expect(asked()).toEqual([['CS601_AddRelation', BLACKLIST]]);
  answer(ResultTypeEnum.SUCCESS);
  expect(asked()[1]).toEqual(['CS603_DeleteRelation', FRIEND]);
  send.mockRestore();
});

test('the list of applications is asked for again only for a moment still to come', () => {
  const once = vi.spyOn(timer, 'once').mockReturnValue();
  // A list of one application whose `offlineTime` is the given moment.
  const at = (offlineTime: number) => [create(FriendInfoSchema, { offlineTime })];
  friends.setApplications(at(Global.serverTime - 1));
  expect([once.mock.calls, getFriendApplyList.mock.calls]).toEqual([[], []]);
  friends.setApplications(at(Global.serverTime + 60_000));
  expect(once).toHaveBeenCalledOnce();
});

test('the dot counts applications and unread lines, but not those of the open chat or a stranger', () => {
  friends.setLists(create(SC610_FriendListSchema, { friendList: [{ id: 'open' }, { id: 'other' }] }));
  // Clears the application left by the test before, which would otherwise add 1 to each count.
  friends.setApplications([]);
  friends._checkId = 'open';
  friends.setHasNewMsg('open', true);
  friends.setHasNewMsg('stranger', true);
  expect(dots[friendDots.messages]).toBe(0);
  for (const lines of [1, 2]) {
    friends.setHasNewMsg('other', true);
    expect(dots[friendDots.messages]).toBe(lines);
  }
  // One application and no unread lines for `other` make 1.
  friends.setApplications([create(FriendInfoSchema)]);
  friends.setHasNewMsg('other', false);
  expect(dots[friendDots.messages]).toBe(1);

  // He closes the page without having read it.
  friends.setHasNewMsg('other', true);
  // Drops the count from memory only, unlike `setHasNewMsg` with false, so that `recallUnread` and
  // a new list can bring the dot back to 1.
  Reflect.deleteProperty(friends.hasNewMsgById, 'other');
  friends.setApplications([]);
  expect(dots[friendDots.messages]).toBe(0);
  friends.recallUnread();
  friends.setLists(create(SC610_FriendListSchema, { friendList: [{ id: 'other' }] }));
  expect(dots[friendDots.messages]).toBe(1);
});

test('time away is told in its largest whole unit, and minutes are rounded up', () => {
  // 3,599,999 ms is just short of an hour, so it rounds up to 60m; 7,199,999 ms is just short of
  // two, and whole hours give 1h.
  expect([0, 1, 3_599_999, 7_199_999, 86_400_000].map((ms) => formatOfflineDate(ms))).toEqual([
    '',
    '1m',
    '60m',
    '1h',
    '1d',
  ]);
});

test('the blacklist is told from friends and strangers', () => {
  const whole = new WholeModel();
  whole.setLists(create(SC610_FriendListSchema, { friendList: [{ id: 'a' }], blackList: [{ id: 'b' }] }));
  // An id on neither list gives -1.
  expect(['a', 'b', 'c'].map((id) => whole.getRelation(id))).toEqual([
    RelationshipEnum.FRIEND,
    RelationshipEnum.BLACKLIST,
    -1,
  ]);
});
