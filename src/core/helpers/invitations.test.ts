/*
 * Plays one queue of invitations through from first to last and compares what it shows, asks and
 * answers. The notices and the tip dialog are replaced by functions that write to one log, so the
 * order between them is checked, too. Each step works on what the steps before it left in the
 * queue.
 */
import { expect, test, vi } from 'vitest';
import { MessageManager } from '../MessageManager';
import * as notices from '../notices';
import { giveModels } from '../testModels';
import { InvitationQueue } from './InvitationQueue';

test('invitations wait behind their button, are asked one after another, and go once the player is spoken for', () => {
  const log: string[] = [];
  vi.spyOn(notices, 'showNotice').mockImplementation((kind) => void log.push(`button ${kind}`));
  vi.spyOn(notices, 'hideNotice').mockImplementation((kind) => void log.push(`no button ${kind}`));
  let answer: (yes: boolean) => void;
  const showTip = (tip: number, done: typeof answer, ...values: string[]) => {
    log.push(`${tip} ${values}?`);
    // Holds the callback of the latest question only: answering Ann brings up Bob's, so the next
    // answer is his.
    answer = done;
  };
  giveModels({ tips: { showTip } });
  const queue = new InvitationQueue<string>({
    notice: 5,
    // Ann and Art share the key "A", and Art is never asked.
    keyOf: (name) => name[0],
    question: (name) => [31, name, 'team'],
    answer: (name, yes) => void log.push(`${name} ${yes ? 'yes' : 'no'}`),
  });
  const step = (act: () => void) => {
    act();
    // Empties the log, so each step reports only its own entries.
    return log.splice(0).join(', ');
  };
  // Asking an empty queue must log nothing, or it would show up in the first step.
  queue.ask();
  const steps = [
    step(() => ['Ann', 'Bob', 'Art', 'Cid', 'Dan'].forEach((name) => queue.add(name))),
    step(() => queue.ask()),
    step(() => answer(false)),
    step(() => answer(true)),
    step(() => queue.drop((name) => name === 'Cid')),
    // It comes to nothing.
    step(() => queue.ask()),
    step(() => queue.clear()),
    step(() => queue.ask()),
  ];
  expect(steps).toEqual([
    'button 5, button 5, button 5, button 5, button 5',
    '31 Ann,team?',
    'Ann no, button 5, 31 Bob,team?',
    'Bob yes, button 5',
    'button 5',
    '31 Dan,team?',
    'no button 5',
    '',
  ]);
  MessageManager.dispatcher.offAll();
});
