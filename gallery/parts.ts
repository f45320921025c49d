// For tests: all windows take a page minutes, so some pages share them.
import { test } from 'vitest';

export const PARTS = 3;
/** Those that are chosen by `ONLY` are left to the first page. */
export const areFew = !!import.meta.env.ONLY;
export let part = 0;

/** Each of `loads` brings tests, which show the windows of this part. */
export async function showPart(number: number, ...loads: (() => Promise<unknown>)[]) {
  part = number;
  if (number && areFew) test.skip('the first page shows them', () => {});
  else for (const load of loads) await load();
  // A file without a test would fail.
  if (areFew && !number) test.skip('some have nothing to press or to hear', () => {});
}
