/*
 * Runs the store against the real Web Crypto and IndexedDB of a browser. Failures show as
 * undefined and not as rejections, because both methods catch whatever goes wrong.
 */
import { expect, test, vi } from 'vitest';
import { secretStore } from './SecretStore';

test('protects a text under a key of this browser that scripts cannot read', async () => {
  const secret = (await secretStore.protect('pässwort*1'))!;
  // The plain part of the password would show here if the text were merely encoded.
  expect(atob(secret)).not.toContain('sswort');
  // Each call draws a new iv, so equal texts give different secrets.
  expect(await secretStore.protect('pässwort*1')).not.toBe(secret);
  expect(await secretStore.reveal(secret)).toBe('pässwort*1');

  // The next visit starts without the key in memory and finds it in the browser's store.
  vi.resetModules();
  const next = (await import('./SecretStore')).secretStore;
  // The spy still decrypts; it is there to catch the key, the second argument of the call.
  const exported = vi.spyOn(crypto.subtle, 'decrypt');
  expect(await next.reveal(secret)).toBe('pässwort*1');
  const key = exported.mock.calls[0][1];
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow();
});

test('reveals nothing of a changed or foreign text', async () => {
  const secret = (await secretStore.protect('a'))!;
  // The end of a secret belongs to the authentication tag, so decryption rejects it. The condition
  // makes sure that the replacement differs from what was there.
  const changed = secret.slice(0, -4) + (secret.endsWith('AAAA') ? 'BBBB' : 'AAAA');
  expect(await Promise.all([changed, 'clear text', ''].map((text) => secretStore.reveal(text)))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('protects nothing where the browser offers no encryption', async () => {
  vi.spyOn(crypto, 'subtle', 'get').mockReturnValue(undefined as unknown as SubtleCrypto);
  expect(await secretStore.protect('a')).toBeUndefined();
  vi.restoreAllMocks();
});
