import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { Node } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { pointer, testStage } from '../../../kit/testing/stage';
import { addLayers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { FriendsChatNewMediator } from './FriendsChatNewMediator';

const sendChat = vi.fn();
const friend = { id: 'bob', name: 'Bob' };
let host: Node;
let chat: FriendsChatNewMediator;

const input = () => chat.getView().input_text;

function say(text: string) {
  input().text = text;
  pointer(stage).click(chat.getView().btn_send.localToGlobal(9, 9));
}

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
  giveModels({
    chat: { getSecretMsgById: () => [], getInterval: () => 0 },
    chatSender: { sendChat },
    friends: { setHasNewMsg() {}, isInMyBlacklist: () => false },
    login: { serverId: '1' },
    user: { id: 'me', lv: 9, getGameSetVo: () => undefined },
  });
  host = stage.addChild(new Node());
  chat = new FriendsChatNewMediator();
});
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
  expect([sendChat.mock.lastCall?.[0].content, input().text]).toEqual(['hello', '']);
  MessageManager.event(outcome);
  // Of another line, said elsewhere.
  MessageManager.event(EventEnum.CHAT_REFUSED);
  expect(input().text).toBe(left);
});

test('what is half written waits for the same friend, but not for another', () => {
  input().text = 'half';
  chat.hide();
  chat.show({ host, friend });
  expect(input().text).toBe('half');
  chat.show({ host, friend: { id: 'ann', name: 'Ann' } });
  expect(input().text).toBe('');
});
