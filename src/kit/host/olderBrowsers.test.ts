/*
 * Compares the replacements with the built-in methods: it takes the results of the built-in ones,
 * deletes them, loads the module and runs the same calls again. The built-in ones are put back at
 * the end, whatever the outcome.
 */
import { expect, test, vi } from 'vitest';

test('what an older browser lacks does what newer ones have', async () => {
  const list = [3, 1, 2];
  const use = () => [
    list.toReversed(),
    list.toSorted(),
    list.toSorted((a, b) => b - a),
    list.toSpliced(1, 1),
    list.toSpliced(1, 0, 7, 8),
    list.with(-1, 9),
    list.with(0, 9),
    list.findLast((one) => one > 1),
    list.findLast((one) => one > 3),
    list.findLastIndex((one) => one === 3),
    Object.keys(list),
  ];
  const expected = use();
  const names = ['toReversed', 'toSorted', 'toSpliced', 'with', 'findLast', 'findLastIndex'] as const;
  // Whole descriptors are kept, so that restoring them also brings back that the methods are not
  // enumerable.
  const own = names.map((name) => Object.getOwnPropertyDescriptor(Array.prototype, name)!);
  for (const name of names) Reflect.deleteProperty(Array.prototype, name);
  const { timeout } = AbortSignal;
  Reflect.deleteProperty(AbortSignal, 'timeout');
  try {
    // Without this, a module that was loaded before would not run again, and the deleted methods
    // would stay missing.
    vi.resetModules();
    await import('./olderBrowsers');
    const made = use();
    expect(own.map(({ value }) => value as unknown)).not.toContain(Array.prototype.toSorted);
    // The list is compared too, since none of these methods may change it: `with(-1, 9)` gives 3,
    // 1, 9 in a copy.
    expect([made, list]).toEqual([expected, [3, 1, 2]]);
    expect(AbortSignal.timeout).not.toBe(timeout);
    const signal = AbortSignal.timeout(1);
    await vi.waitUntil(() => signal.aborted);
    expect(signal.reason).toMatchObject({ name: 'TimeoutError' });
  } finally {
    AbortSignal.timeout = timeout;
    names.forEach((name, i) => Object.defineProperty(Array.prototype, name, own[i]));
  }
});
