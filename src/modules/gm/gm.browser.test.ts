import { expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { ChatSender } from '../chat/ChatSender';
import { chatWords } from './feature';
import { fillCommand } from './fillCommand';

// The fourth case keeps an empty middle value and inserts "$&" literally. The fifth fails because
// a filled-in value still contains a brace; the last passes since "{0}" alone takes the whole
// text.
test.each([
  ['@skills', 'x', '@skills'],
  ['@item {0} {1}', 'I1,5', '@item I1 5'],
  ['@item {0} {1}', 'I1', undefined],
  ['{2}-{1}-{0}', 'a,,$&', '$&--a'],
  ['@item {0}', '{1}', undefined],
  ['{0}', 'a,{b', 'a,{b'],
])('the command "%s" with "%s"', (template, params, expected) => {
  expect(fillCommand(template, params)).toBe(expected);
});

test('debug words stay on the client or go on as well; any other line is sent whole', async () => {
  contributions.chatWords = chatWords;
  const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  const stopAll = vi.fn();
  const autoPlay = { autoTask: true, stopAll };
  giveModels({ autoPlay, tips: { showTip() {} } });
  const lines = ['@autoTask#1', '@teleport 1002', '@autoTasks', 'constructor'].map((content) => ({
    content,
    targetName: '甲',
  }));
  for (const line of lines) new ChatSender().sendChat(line);
  expect(send.mock.calls.map(([, line]) => line)).toEqual(lines.slice(1));
  expect(stopAll).toHaveBeenCalledOnce();
  // Waited for, because the word's code is loaded on first use.
  await vi.waitFor(() => expect(autoPlay.autoTask).toBe(false));
});
