import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';

/** For tests: where a realm may keep its characters until the test is over. */
export function newFile(parent = tmpdir()) {
  mkdirSync(parent, { recursive: true });
  const folder = mkdtempSync(join(parent, 'realm-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return join(folder, 'realm.lmdb');
}
