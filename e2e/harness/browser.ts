import { type Browser, type BrowserContextOptions, chromium } from 'playwright';
import { HANGING, testBrowser } from '../../tools/chromium';

let browser: Promise<Browser> | undefined;

export function startBrowser(): Promise<Browser> {
  return (browser ??= chromium.launch(testBrowser));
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
