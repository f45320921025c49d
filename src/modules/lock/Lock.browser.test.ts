/*
 * Slides the lock's knob with a scripted mouse and counts the presses that reach the stage, before
 * and after it opens.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { pointer, testStage } from '../../kit/testing/stage';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Lock } from './Lock';

const stage = await testStage();
const mouse = pointer(stage);

beforeAll(() => fakeContent());

test('a locked screen is touched by nobody until its knob is at the end', () => {
  const pressed = vi.fn();
  const unlocked = vi.fn();
  stage.on('down', null, pressed);
  const lock = new Lock(unlocked);
  lock.show();
  mouse.click({ x: 40, y: 40 });
  const from = lock.suo.localToGlobal(lock.suo.width / 2, lock.suo.height / 2);
  mouse.down(from);
  mouse.move({ x: from.x + 600, y: from.y });
  // The move goes far beyond the knob's travel, so it stops at 133, past the 123 that opens.
  // Nothing happens yet all the same: the position is judged on release.
  expect([pressed.mock.calls.length, unlocked.mock.calls.length]).toEqual([0, 0]);
  mouse.up({ x: from.x + 600, y: from.y });
  expect(unlocked).toHaveBeenCalledOnce();
  mouse.click({ x: 40, y: 40 });
  expect(pressed).toHaveBeenCalledOnce();
});
