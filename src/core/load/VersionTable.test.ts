import { expect, test } from 'vitest';
import { Global } from '../Global';
import { writeVersionTable } from './VersionTable';

test('reads back what was written and fills the engine’s addresses', () => {
  const versions = { 'a.png': 7, '/root.json': 3, '/assets/role/x.txt': 9, '/res/图.png': 4_000_000_000 };
  Global.initVersion(writeVersionTable({ versions, defaultVersion: 345 }));
  expect(Global.versions).toEqual(versions);
  expect(Global.version).toBe('345');
  expect(Global.engineVersions).toEqual({ 'role/x.txt': 'role/x.txt?v=9' });
});

test('a damaged table changes nothing', () => {
  const { version } = Global;
  const table = writeVersionTable({ versions: { '/b': 1 }, defaultVersion: 1 });
  expect(() => Global.initVersion(table.subarray(0, -6))).toThrow();
  expect([Global.version, Global.versions['/b']]).toEqual([version, undefined]);
});
