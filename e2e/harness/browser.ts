import { type Browser, type BrowserContextOptions, chromium } from 'playwright';
import { testBrowser } from '../../tools/chromium';

let browser: Promise<Browser> | undefined;

export function startBrowser(): Promise<Browser> {
  return (browser ??= chromium.launch(testBrowser));
}

/** A device of its own: no storage, no cache. */
export async function newDevice(device: BrowserContextOptions) {
  const context = await (
    await startBrowser()
  ).newContext({ viewport: { width: 1280, height: 720 }, ...device });
  // Playwright's own limits count seconds.
  context.setDefaultTimeout(0);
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
