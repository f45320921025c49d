import { type Browser, type BrowserContextOptions, chromium } from 'playwright';

/** WebGL without a graphics card, as in a test machine. */
export const softwareGl = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
];

let browser: Promise<Browser> | undefined;

export function startBrowser(): Promise<Browser> {
  return (browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: softwareGl,
  }));
}

/** A device of its own: no storage, no cache. */
export async function newDevice(device: BrowserContextOptions) {
  return (await startBrowser()).newContext({ viewport: { width: 1280, height: 720 }, ...device });
}

/** Everybody leaves: pages that go on running would slow the next test. */
export async function closePages() {
  await Promise.all(((await browser)?.contexts() ?? []).map((context) => context.close()));
}

export async function closeBrowser() {
  await (await browser)?.close();
  browser = undefined;
}
