// For tests in a browser: `commands.askRealm` has a realm of their own answer all that pages ask.
import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { BrowserCommand } from 'vitest/node';
import { ZONE } from './chromium.ts';

/** A message's number and, in base 64, its body. */
export interface Frame {
  id: number;
  body: string;
  /** What it answers, if others of its kind answer the same with other words. */
  to?: string;
}

const REALM = join(import.meta.dirname, '../realm/server/audit/answering.ts');
const MOST_BYTES = 64 * 1024 * 1024;

export const askRealm: BrowserCommand<[]> = async (): Promise<Frame[]> => {
  const run = promisify(execFile)(process.execPath, ['--import', 'tsx', REALM], {
    maxBuffer: MOST_BYTES,
    env: { ...process.env, TZ: ZONE },
  });
  return JSON.parse((await run).stdout);
};

declare module 'vitest/browser' {
  interface BrowserCommands {
    askRealm(): Promise<Frame[]>;
  }
}
