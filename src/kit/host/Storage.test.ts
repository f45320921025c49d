/*
 * Runs the same steps over a store that works, one that refuses writes and none at all: the caller
 * must see no difference.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { storage } from './Storage';

afterEach(() => vi.unstubAllGlobals());

function browserStore(full = false) {
  const texts = new Map<string, string>();
  return {
    texts,
    getItem: (key: string) => texts.get(key) ?? null,
    removeItem: (key: string) => texts.delete(key),
    setItem(key: string, text: string) {
      if (full) throw new DOMException('full', 'QuotaExceededError');
      texts.set(key, text);
    },
  };
}

test.each([
  ['with a browser store', browserStore()],
  ['with a full one', browserStore(true)],
  ['without any', undefined],
])('keeps texts %s', (_, store) => {
  vi.stubGlobal('localStorage', store);
  // Written past `storage`, this stays in the full store when `set` fails. Reading must therefore
  // prefer the copy in memory, and `remove` must clear both places.
  store?.texts.set('a', 'earlier');
  storage.set('a', '');
  expect(storage.get('a')).toBe('');
  storage.remove('a');
  expect(storage.get('a')).toBeUndefined();
});
