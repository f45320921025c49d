/*
 * Checks that a version table survives packing and reading back, once through the global state
 * that takes it over and once against bytes laid out by hand. The tests share one Global, so
 * entries loaded by the first are still there for the second, which therefore looks for a key of
 * its own.
 */
import { zlibSync } from 'fflate';
import { expect, test } from 'vitest';
import { hex } from '../../kit/testing/hex';
import { Global } from '../Global';
import { readVersionTable, writeVersionTable } from './VersionTable';

test('reads back what was written and fills the engine’s addresses', () => {
  // 4,000,000,000 lies above 2^31, so a signed read would bring it back negative.
  const versions = { 'a.png': 7, '/root.json': 3, '/assets/role/x.txt': 9, '/res/图.png': 4_000_000_000 };
  Global.initVersion(writeVersionTable({ versions, defaultVersion: 345 }));
  expect(Global.versions).toEqual(versions);
  expect(Global.version).toBe('345');
  // Only the key under "/assets/" appears here, without that prefix.
  expect(Global.engineVersions).toEqual({ 'role/x.txt': 'role/x.txt?v=9' });
});

test('a damaged table changes nothing', () => {
  const { version } = Global;
  const table = writeVersionTable({ versions: { '/b': 1 }, defaultVersion: 1 });
  expect(() => Global.initVersion(table.subarray(0, -6))).toThrow();
  expect([Global.version, Global.versions['/b']]).toEqual([version, undefined]);
});

test('a name takes 255 bytes at most', () => {
  const write = (file: string) => () => writeVersionTable({ versions: { [file]: 1 }, defaultVersion: 1 });
  // The character takes three bytes in UTF-8: 85 of them fill the 255 that a one-byte length can
  // tell.
  expect(write('图'.repeat(85))).not.toThrow();
  expect(write(`${'图'.repeat(85)}x`)).toThrow('exceeds 255 bytes');
});

test('a table of hand-written bytes', () => {
  const bytes = hex`
    00000002                                    # folders
    03 'res' 0001  00000102 05 'a.png'          # name, files; version, name
    00 0001  80000003 01 'b'
    00000004                                    # the version of all others
  `;
  expect(readVersionTable(zlibSync(bytes))).toEqual({
    versions: { 'res/a.png': 258, b: 2 ** 31 + 3 },
    defaultVersion: 4,
  });
});
