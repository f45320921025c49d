/*
 * Tests the friends page, its rows and the player menu in a real browser stage, with the server
 * and the window manager replaced by fakes. The friends model is the real one and is shared by all
 * the tests, as is the page, so lists set in one test are still there in the next. Windows never
 * open: `show` only records what was asked for, and the tests read its calls.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { FriendInfoSchema } from '#proto/friend';
import { PlayerInfoSchema } from '#proto/player';
import { TIP_BLACKLISTED } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { line } from '../../kit/host/line';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FriendsMediator } from './FriendsMediator';
import { FriendsModel } from './FriendsModel';
import { OptionsMediator } from './options/OptionsMediator';
import { PeopleItem } from './PeopleItem';

// The stage has to stand before the page is built and put on it.
await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(UIManager, 'hide').mockReturnValue();
const show = vi.spyOn(UIManager, 'show').mockReturnValue();

const friends = FriendsModel.instance;
// The proxy's requests do nothing, so the tests play the server by firing the events themselves.
giveModels({
  friends,
  friendsProxy: { getFriendList() {}, getFriendApplyList() {} },
  chat: { secretMsg: new Map() },
});
const page = new FriendsMediator();
page.parent = stage;

/** The page opens, and the server tells its lists. Gives with whom it opens a chat. */
function open() {
  // Forgets earlier calls but keeps the fake, so that only this opening is counted.
  show.mockClear();
  page.show();
  MessageManager.event(EventEnum.FRIEND_LSIT_INIT);
  return show.mock.calls
    .filter(([name]) => name === UIEnum.FRIEND_CHAT)
    .map(([, params]) => (params as { friend: { id: string } }).friend.id);
}

test('the page opens with its last chat, but not with whom is no friend any more', () => {
  friends.friendList = [create(FriendInfoSchema, { id: 'pal' })];
  open();
  MessageManager.event(EventEnum.SHOW_FRIEND_CHAT, friends.friendList[0]);
  page.hide();
  expect(open()).toEqual(['pal']);
  page.hide();
  // The page still remembers "pal", but he is missing from the list: no chat may open.
  friends.friendList = [];
  expect(open()).toEqual([]);
  page.hide();
});

test('the menu comes where he has pressed, unless he has pressed something else meanwhile', () => {
  const autoPlay = { touchedAt: 1 };
  giveModels({ autoPlay, systemPrem: { checkSysOpen: () => true } });
  friends.friendList = [create(FriendInfoSchema, { id: 'pal' })];
  const pointer = [vi.spyOn(stage, 'mouseX', 'get'), vi.spyOn(stage, 'mouseY', 'get')];
  // Gives both coordinates the same value, so 70 means the point 70, 70.
  const point = (x: number) => pointer.forEach((spy) => spy.mockReturnValue(x));
  let answer!: () => void;
  // Holds the callback back, so that the test chooses when the answer arrives.
  const asked = vi.spyOn(line, 'whenAnswered').mockImplementation((ready) => (answer = ready));
  open();
  // Pressed at 70, with the pointer at 300 by the time of the answer: the menu must still come at
  // 70. In the second round `touchedAt` has gone from 1 to 2 meanwhile, and no menu may come.
  const places = [false, true].map((hasPressed) => {
    show.mockClear();
    point(70);
    MessageManager.event(EventEnum.SHOW_FRIEND_OPEION, stage, friends.friendList[0]);
    point(300);
    if (hasPressed) autoPlay.touchedAt++;
    answer();
    return show.mock.calls.map(([, params]) => (params as { at: object }).at);
  });
  expect(places).toEqual([[{ x: 70, y: 70 }], []]);
  // The later tests need the real pointer and line again.
  for (const spy of [...pointer, asked]) spy.mockRestore();
  page.hide();
});

test('a tap on somebody blacklisted opens no chat', () => {
  const showTip = vi.fn();
  const chat = vi.fn();
  // Online, so that the tip can't come from the check for offline players.
  const foe = create(FriendInfoSchema, { id: 'foe', online: true });
  friends.blackList = [foe];
  giveModels({ tips: { showTip } });
  MessageManager.on(EventEnum.SHOW_FRIEND_CHAT, null, chat);
  const row = new PeopleItem();
  vi.spyOn(row.player, 'show').mockReturnValue();
  row.dataSource = foe;
  // The target is the row and not its button, which would ask for the menu.
  row.event('click', [{ target: row }]);
  expect(showTip).toHaveBeenCalledWith(TIP_BLACKLISTED);
  expect(chat).not.toHaveBeenCalled();
});

test('the menu shows the equipment of whom it is about, not of another, whose record comes late', () => {
  giveModels({
    user: {
      getroleicon: () => '',
      getRoleLvStrByLv: () => '',
      data: { commonData: { familyId: 'ours' } },
    },
    family: { getPositionName: () => '' },
    team: { isMember: (id: string) => id === 'second' },
  });
  const menu = new OptionsMediator();
  menu.parent = stage;
  const player = { ...create(FriendInfoSchema, { id: 'second' }), familyname: '' };
  menu.show({ player, options: ['VIEW_EQUIP'], anchor: stage });
  show.mockClear();
  // The counts add up: the record of "first" opens nothing, that of "second" opens one window.
  const shown = ['first', 'second'].map((id) => {
    MessageManager.event(EventEnum.VIEW_PLAYER_INFO, create(PlayerInfoSchema, { id }));
    return show.mock.calls.length;
  });
  expect(shown).toEqual([0, 1]);

  // What they have together isn't offered again.
  const options = ['VIEW_EQUIP', 'ADD_FRIEND', 'INVITE_TEAM', 'INVITE_FAMILY'] as const;
  // "second" is in the team, so `INVITE_TEAM` falls away. "pal" is a friend of the same guild, so
  // `ADD_FRIEND` and `INVITE_FAMILY` do. He is still in the friend list from the test of the
  // menu's place, which must therefore have run before.
  const offered = [player, { ...player, id: 'pal', familyId: 'ours' }].map((one) => {
    menu.show({ player: one, options, anchor: stage });
    return menu.getView().list_option.array;
  });
  expect(offered).toEqual([
    ['VIEW_EQUIP', 'ADD_FRIEND', 'INVITE_FAMILY'],
    ['VIEW_EQUIP', 'INVITE_TEAM'],
  ]);
  menu.hide();
});
