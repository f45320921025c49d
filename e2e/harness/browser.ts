import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright';
import { HANGING, testBrowser, without } from '../../tools/chromium';
import { kept } from './kept';

/** What a player listens to in his page. */
const HEARD = [
  'console',
  'crash',
  'dialog',
  'pageerror',
  'request',
  'requestfailed',
  'requestfinished',
  'response',
  'websocket',
];
const viewport = { width: 1280, height: 720 };
/** Milliseconds. A page that cannot be emptied by then is closed. */
const EMPTYING = 20_000;

/**
 * A story is over before the slower compilers pay. The one beside the page's thread would compile a script that the page
 * still knows. Benchmarks have all of them.
 */
const forStories = ['--js-flags=--no-opt', without('ScriptStreaming')];

/** By its page, the script that a plain device begins with. */
const plain = new Map<Page, string>();

export function startBrowser(): Promise<Browser> {
  if (kept.browser) return kept.browser;
  const args = process.env.VITEST ? [...testBrowser.args, ...forStories] : testBrowser.args;
  const browser = launch(args);
  const forget = () => {
    kept.browser = undefined;
    kept.idle = [];
  };
  browser.then((one) => one.on('disconnected', forget), forget);
  return (kept.browser = browser);
}

async function launch(args: string[]): Promise<Browser> {
  const browser = await chromium.launch({ ...testBrowser, args });
  const devTools = await browser.newBrowserCDPSession();
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  kept.processId = processInfo.find(({ type }) => type === 'browser')?.id;
  await devTools.detach();
  return browser;
}

/** Ends a page that hangs, if need be with the whole browser. Whoever waits for it hears the reason. */
export async function discard(page: Page, reason: string) {
  const { processId } = kept;
  const isFrozen = setTimeout(() => processId && process.kill(processId, 'SIGKILL'), EMPTYING);
  await page
    .context()
    .close({ reason })
    .catch(() => {});
  clearTimeout(isFrozen);
}

/** An empty page on a device of its own, without storage. The script runs in it before any other. */
export async function newPage(device: BrowserContextOptions, script: string): Promise<Page> {
  const isPlain = !Object.keys(device).length;
  const at = isPlain ? kept.idle.findIndex((one) => one.script === script) : -1;
  let [page] = at < 0 ? [] : kept.idle.splice(at, 1).map((one) => one.page);
  if (!page) {
    const context = await (await startBrowser()).newContext({ viewport, ...device });
    context.setDefaultTimeout(HANGING);
    await context.addInitScript(script);
    page = await context.newPage();
  }
  if (isPlain) plain.set(page, script);
  return page;
}

/**
 * Everybody leaves: pages that go on running would slow the next test. Who comes next gets a plain page emptied, and with
 * it the client's compiled script, which is half of his way in.
 */
export async function closePages() {
  const idle = new Set(kept.idle.map(({ page }) => page.context()));
  const used = ((await kept.browser)?.contexts() ?? []).filter((context) => !idle.has(context));
  await Promise.all(
    used.map(async (context) => {
      const [page, ...others] = context.pages();
      const script = plain.get(page);
      await Promise.all(others.map((other) => other.close()));
      if (script && (await empty(page))) kept.idle.push({ page, script });
      else await context.close();
    }),
  );
  plain.clear();
}

/** Nothing is left of who has played there but what the browser has read. Answers whether that worked. */
async function empty(page: Page): Promise<boolean> {
  const { origin } = new URL(page.url());
  const context = page.context();
  for (const event of HEARD) page.removeAllListeners(event);
  const work = async () => {
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    // A small file of the same server: the process stays.
    await page.goto(`${origin}/game_config.json`);
    await page.evaluate(() => sessionStorage.clear());
    const devTools = await context.newCDPSession(page);
    await devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
    await devTools.detach();
    await context.clearCookies();
    await page.setViewportSize(viewport);
    return true;
  };
  const late = new Promise<false>((giveUp) => setTimeout(giveUp, EMPTYING, false));
  return Promise.race([work().catch(() => false), late]);
}

export async function closeBrowser() {
  await (await kept.browser)?.close();
}
