// For tests: what a window or a message has called for arrives when it does.
import { expect, vi } from 'vitest';
import { EventEnum } from '../src/core/EventEnum';
import { MessageManager } from '../src/core/MessageManager';

/** What is there already comes a few steps later all the same. */
const STEPS = 8;

/** Files and code on their way. */
export let loading = 0;
MessageManager.on(EventEnum.WINDOWS_LOADING, null, (count) => (loading = count));

/** What a window throws while it loads reaches no caller, and would be waited for in vain. */
let fail: (reason: unknown) => void = () => {};
addEventListener('unhandledrejection', ({ reason }) => fail(reason));

export const until = (isSo: () => unknown) =>
  Promise.race([
    vi.waitFor(() => expect(isSo()).toBeTruthy(), { interval: 5 }),
    new Promise<never>((_, reject) => (fail = reject)),
  ]);

/** Nothing is waited for unless it is on its way. */
export async function settled() {
  for (let i = 0; i < STEPS; i++) await Promise.resolve();
  if (!loading) return;
  await until(() => !loading);
  await settled();
}
