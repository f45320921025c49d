/*
 * Drives the friend's chat and the pages of the chat window on a real stage, with the real
 * `ChatModel` and a sender that only records. A test writes into an input, clicks the send button,
 * and then raises by hand the event with which the server's answer would arrive. What it checks is
 * the text left in the input, the focus, or the arguments of the last call. The model and the
 * friend's chat are shared by all tests, so targets and drafts outlive a test.
 */
import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ChatChannelMessageSchema } from '#proto/chat';
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { Node } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { pointer, testStage } from '../../../kit/testing/stage';
import { addLayers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { ChatEnum } from '../ChatEnum';
import { ChatModel } from '../ChatModel';
import { channelPages } from './channelPages';
import type { ChatBaseMediator } from './ChatBaseMediator';
import { FriendsChatNewMediator } from './FriendsChatNewMediator';

/**
 * Answers nothing: a line stays without an outcome until the test raises CHAT_RESULT, CHAT_REFUSED
 * or RESUMED.
 */
const sendChat = vi.fn();
const setHasNewMsg = vi.fn();
const friend = { id: 'bob', name: 'Bob' };
const model = ChatModel.instance;
let host: Node;
let chat: FriendsChatNewMediator;

const input = () => chat.getView().input_text;

/**
 * The click goes through the stage at a point inside the button, so the page must be shown and its
 * button within reach.
 */
function say(text: string, page: ChatBaseMediator = chat) {
  page.getView().input_text.text = text;
  pointer(stage).click(page.getView().btn_send.localToGlobal(9, 9));
}

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(model, 'getIputLimit').mockReturnValue({ limit: false, info: '' });
  // Without a wait, one test can send right after another.
  vi.spyOn(model, 'getInterval').mockReturnValue(0);
  giveModels({
    chat: model,
    chatSender: { sendChat },
    friends: { setHasNewMsg, isInMyBlacklist: () => false },
    login: { serverId: '1' },
    user: { id: 'me', lv: 9, getGameSetVo: () => undefined, getroleicon: () => '' },
  });
  host = stage.addChild(new Node());
  chat = new FriendsChatNewMediator();
});
// Bob's draft survives from the test before, so a test that looks at the text writes its own
// first. Passing through another friend makes the last `show` a real change of partner, which
// loads the draft stored for Bob.
beforeEach(() => {
  chat.hide();
  chat.show({ host, friend: { id: 'nobody', name: '' } });
  chat.show({ host, friend });
});

test.for([
  [EventEnum.CHAT_RESULT, ''],
  [EventEnum.CHAT_REFUSED, 'hello'],
  [EventEnum.RESUMED, 'hello'],
] as const)('after %s the input holds "%s"', ([outcome, left]) => {
  say('hello');
  // The input empties on sending, before any outcome is known.
  expect([sendChat.mock.lastCall?.[0].content, input().text]).toEqual(['hello', '']);
  MessageManager.event(outcome);
  // Of another line, said elsewhere.
  MessageManager.event(EventEnum.CHAT_REFUSED);
  // Once the line is settled, a later refusal must change nothing: after CHAT_RESULT, "hello" must
  // not come back.
  expect(input().text).toBe(left);
});

test('a refused line starts no wait', () => {
  // The 30 counts only for "hello". If its wait outlasted the refusal, "again" would be held back
  // and the last call would still carry "hello".
  vi.mocked(model.getInterval).mockReturnValue(30);
  say('hello');
  MessageManager.event(EventEnum.CHAT_REFUSED);
  vi.mocked(model.getInterval).mockReturnValue(0);
  say('again');
  expect(sendChat.mock.lastCall?.[0].content).toBe('again');
});

test('what is half written waits for the same friend, also while the player looks at another', () => {
  input().text = 'half';
  chat.hide();
  chat.show({ host, friend });
  expect(input().text).toBe('half');
  // No `hide` is needed here: `show` sees another id and hides first, while `_friendId` is still
  // Bob's, so "half" is stored under him and not under Ann.
  chat.show({ host, friend: { id: 'ann', name: 'Ann' } });
  expect(input().text).toBe('');
  chat.show({ host, friend });
  expect(input().text).toBe('half');
});

test('who has chosen whom to write to writes at once; who only opens the page does not', () => {
  expect(input().focus).toBe(false);
  chat.hide();
  chat.show({ host, friend, isChosen: true });
  expect(input().focus).toBe(true);
  chat.hide();
  const page = new channelPages[ChatEnum.CHANNEL.SECRET]!(host);
  const isWriting = [true, false].map((isTargetChosen) => {
    // The page resets this flag as soon as it has read it, so it has to be set before each `show`.
    model.isTargetChosen = isTargetChosen;
    page.show();
    const { focus } = page.getView().input_text;
    page.hide();
    return focus;
  });
  expect(isWriting).toEqual([true, false]);
});

test('a line that was taken after the chat had closed does not wait to be sent again', () => {
  say('bye');
  chat.hide();
  // On closing, "bye" was stored as unsent, with a listener for one result. That result swaps the
  // draft for what the input held at closing, which was nothing.
  MessageManager.event(EventEnum.CHAT_RESULT);
  chat.show({ host, friend });
  expect(input().text).toBe('');
});

test('what is half written outlives the window, unless the player turns to another', () => {
  const { SECRET, WORLD } = ChatEnum.CHANNEL;
  Object.assign(model, { targetId: 'bob', targetName: 'Bob' });
  const half = { [WORLD]: 'half', [SECRET]: '/Bob half' };
  const pages = [WORLD, SECRET].map((channel) => {
    const page = new channelPages[channel]!(host);
    page.show();
    page.getView().input_text.text = half[channel];
    page.hide();
    return page;
  });
  const reopened = () =>
    pages.map((page) => {
      // The text is read after `hide`, as the view keeps it while closed.
      page.show();
      page.hide();
      return page.getView().input_text.text;
    });
  // A changed target alone, as when somebody else writes, leaves the begun line to Bob as it is.
  Object.assign(model, { targetId: 'ann', targetName: 'Ann' });
  expect(reopened()).toEqual(['half', '/Bob half']);
  // Now the player has chosen Ann himself. She differs from the target the private page remembers,
  // so its input is reset to her prefix; the world page has no target and keeps its line.
  model.isTargetChosen = true;
  expect(reopened()).toEqual(['half', '/Ann ']);
});

test('a private line goes to whom it names, also when another has written since it was begun', () => {
  chat.hide();
  Object.assign(model, { targetId: 'bob', targetName: 'Bob' });
  const page = new channelPages[ChatEnum.CHANNEL.SECRET]!(host);
  page.show();
  // The model now points to Ann, but the text still begins with the prefix made for Bob, so `send`
  // puts the remembered target back before it reads the line.
  Object.assign(model, { targetId: 'ann', targetName: 'Ann' });
  say('/Bob hello', page);
  expect(sendChat.mock.lastCall?.[0]).toMatchObject({ content: 'hello', targetId: 'bob', targetName: 'Bob' });
  expect(page.getView().input_text.text).toBe('/Bob ');
  page.hide();
});

test('a page that stands open shows what the history brings, and what was said in private is read there', () => {
  chat.hide();
  const { SECRET, WORLD } = ChatEnum.CHANNEL;
  const said = { content: 'hi', senderId: 'ann', senderName: 'Ann', chatIdParams: [] };
  const line = (channel: number, time: number) =>
    create(ChatChannelMessageSchema, { ...said, channel, time });
  const [world, secret] = [WORLD, SECRET].map((channel) => new channelPages[channel]!(host));
  world.show();
  model.addHistory([line(WORLD, 1), line(WORLD, 2)]);
  MessageManager.event(EventEnum.GET_CHAT_MSG);
  expect(world['_panel'].length).toBe(2);
  world.hide();

  secret.show();
  const pushed = line(SECRET, 3);
  // The same line offered twice is taken once.
  expect([model.addMsg(pushed), model.addMsg(pushed)]).toEqual([true, false]);
  MessageManager.event(EventEnum.CHAT_PUSH_MSG, pushed);
  // The open private page clears the dot of every partner in the model when a line is pushed, and
  // Ann is the last one cleared.
  expect(setHasNewMsg.mock.calls.at(-1)).toEqual(['ann', false]);
  secret.hide();
});
