import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright';
import type { Node } from '../src/kit/display/Node';
import type { Stage } from '../src/kit/stage/Stage';

interface Found {
  /** Middle of the node, in page pixels. */
  x: number;
  y: number;
  text: string;
}

const browserArguments = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'];
let browser: Promise<Browser> | undefined;

export async function closeBrowser() {
  await (await browser)?.close();
  browser = undefined;
}

/** Everybody leaves: pages that go on drawing would slow the next test. */
export async function closePages() {
  for (const context of (await browser)?.contexts() ?? []) await context.close();
}

/** Somebody who plays the client in a browser: sees what is on the stage, clicks and types. */
export class Player {
  /** Errors that the page did not catch. */
  readonly errors: string[] = [];

  private constructor(
    readonly page: Page,
    private readonly hasTouch = false,
  ) {
    page.on('pageerror', (error) => {
      const text = String(error.stack ?? error);
      // The development server's own client misses its socket, which tests switch off.
      if (!text.includes('/@vite/client')) this.errors.push(text);
    });
    page.on('dialog', (dialog) => {
      this.errors.push(dialog.message());
      void dialog.dismiss();
    });
  }

  /** Opens the client; with the page of an earlier player, as that one's next visit. */
  static async open(address: string, earlier?: Player): Promise<Player> {
    const player = earlier ? new Player(await earlier.page.context().newPage()) : await Player.sitDown();
    await player.page.goto(address);
    return player;
  }

  /** Somebody new, with an empty page and a device of their own. */
  static async sitDown(device: BrowserContextOptions = {}): Promise<Player> {
    browser ??= chromium.launch({
      executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
      args: browserArguments,
    });
    const context = await (await browser).newContext({ viewport: { width: 1280, height: 720 }, ...device });
    return new Player(await context.newPage(), device.hasTouch);
  }

  /** Runs in the page with a module of the client: `player.use('/src/core/Global.ts', (m) => m.Global.isLocal)`. */
  use<M, T, A = undefined>(path: string, work: (module: M, argument: A) => T, argument?: A): Promise<T> {
    // As text: the test runner would rewrite an import that stands in a function.
    const call = `(${work.toString()})(module, ${JSON.stringify(argument)})`;
    return this.page.evaluate(`import(${JSON.stringify(path)}).then((module) => ${call})`);
  }

  /** The topmost visible node of that name, if there is one. */
  find(name: string): Promise<Found | undefined> {
    return this.use(
      '/src/kit/stage/Stage.ts',
      ({ stage }: { stage?: Stage }, wanted: string) => {
        const search = (node: Node): Node | undefined => {
          if (!node.visible) return undefined;
          if (node.name === wanted) return node;
          for (let i = node.children.length - 1; i >= 0; i--) {
            const found = search(node.children[i]);
            if (found) return found;
          }
          return undefined;
        };
        const node = stage && search(stage);
        if (!node) return undefined;
        const { x, y } = node.localToGlobal(node.width / 2, node.height / 2);
        const { text: plain, html = plain } = node as { text?: unknown; html?: unknown };
        // The text of a button is a node, too: that would bring half the stage along.
        const text = typeof html === 'string' ? html : '';
        const scale = parseFloat(stage.canvas.style.width) / stage.width;
        // On a portrait page the stage lies a quarter turn.
        if (stage.turned) return { x: window.innerWidth - y * scale, y: x * scale, text };
        return { x: x * scale, y: y * scale, text };
      },
      name,
    );
  }

  /** Waits until such a node shows; with a text, until it says that. */
  async see(name: string, timeout = 30_000, text?: string): Promise<Found> {
    for (const end = Date.now() + timeout; Date.now() < end; await this.page.waitForTimeout(100)) {
      // Nothing answers while the page loads anew.
      const found = await this.find(name).catch(() => undefined);
      if (found && (text === undefined || found.text === text)) return found;
    }
    throw new Error(`${name} did not show ${text ?? ''} within ${timeout} ms`);
  }

  /** Answers the connection's box, once it says that, with its first button. */
  async confirm(text: string) {
    await this.see('html_txt', 30_000, text);
    await this.click('box_sure');
  }

  async click(name: string) {
    const { x, y } = await this.see(name);
    await (this.hasTouch ? this.page.touchscreen.tap(x, y) : this.page.mouse.click(x, y));
  }

  async type(name: string, text: string) {
    await this.click(name);
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.type(text);
  }

  /** From the login form into the game, with a new account and character. */
  async enterAsNewcomer(account: string, password = 'secret1') {
    await this.click('btn_goRegister');
    await this.type('input_accountReg', account);
    await this.type('input_passwordReg', password);
    await this.click('btn_register');
    await this.see('btn_enter');
    await this.click('btn_enter');
    await this.click('btn_enterGame');
    await this.makeCharacter();
    await this.see('layUiContainer', 60_000);
  }

  /** With the name that is proposed. */
  async makeCharacter() {
    await this.see('img_start');
    while (!(await this.see('lb_name')).text) await this.page.waitForTimeout(50);
    await this.click('img_start');
  }
}
