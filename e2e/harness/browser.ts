import { type Browser, type BrowserContextOptions, chromium } from 'playwright';
import { HANGING, testBrowser } from '../../tools/chromium';

let browser: Promise<Browser> | undefined;

export function startBrowser(): Promise<Browser> {
  // A story is over before the slowest of the compilers pays. Benchmarks have all of them.
  const args = process.env.VITEST ? [...testBrowser.args, '--js-flags=--no-opt'] : testBrowser.args;
  return (browser ??= chromium.launch({ ...testBrowser, args }));
}

/** A device of its own: no storage, no cache. */
export async function newDevice(device: BrowserContextOptions) {
  const context = await (
    await startBrowser()
  ).newContext({ viewport: { width: 1280, height: 720 }, ...device });
  context.setDefaultTimeout(HANGING);
  return context;
}

/** Everybody leaves: pages that go on running would slow the next test. */
export async function closePages() {
  await Promise.all(((await browser)?.contexts() ?? []).map((context) => context.close()));
}

export async function closeBrowser() {
  await (await browser)?.close();
  browser = undefined;
}
