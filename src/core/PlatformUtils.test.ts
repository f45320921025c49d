/*
 * Checks by sample host names which ones count as local.
 */
import { expect, test } from 'vitest';
import { PlatformUtils } from './PlatformUtils';

// Of the 172 range only second parts 16 to 31 are private, so 15 and 32 fall outside.
test.each([
  ['localhost', true],
  ['127.0.0.1', true],
  ['[::1]', true],
  ['10.0.3.7', true],
  ['192.168.2.5', true],
  ['172.15.0.9', false],
  ['172.16.0.9', true],
  ['172.31.0.9', true],
  ['172.32.0.9', false],
  ['10.0.3.7.example.com', false],
  ['game.example.com', false],
])('%s is this machine or a neighbour: %s', (host, isNear) => {
  expect(PlatformUtils.isLocalHost(host)).toBe(isNear);
});
