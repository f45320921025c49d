import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { BrowserContextOptions, Page } from 'playwright';
import type * as core from '../src/core/Global';
import { MISSING } from '../src/kit/host/warnMissing';
import type * as guide from '../src/modules/guide/GuideManager';
import type * as manager from '../src/ui/UIManager';
import type * as autoPlay from '../src/world/auto/AutoPlay';
import { patience } from '../tools/persist';
import { newPage } from './harness/browser';
import { isComplaint } from './harness/complaint';
import { Eyes, type Found, type Wish } from './harness/Eyes';
import { PageLife } from './harness/PageLife';
import { checkNames, hintOn } from './harness/spokenNames';
import { UnseenPage } from './harness/UnseenPage';

export interface Seat extends BrowserContextOptions {
  /** Whether GL draws every frame. It costs several cores; pictures can be taken without it. */
  draws?: boolean;
  /** Whether the page is spared what only a screen needs. Stories are, unless pictures are taken. */
  isUnseen?: boolean;
}

export const shotsFolder = join(import.meta.dirname, '../build/shots');

/** Milliseconds. Many buttons are disabled until the realm has answered; one that stays so is pressed all the same. */
const ANSWER = 4000;

/** Two presses on one spot are a double click unless so many milliseconds lie between them. */
const DOUBLE_CLICK = 350;
const SPOT = 40;

/** Milliseconds between looks whether an answer may still come. */
const LOOK = 1000;

/** Of one look for a node. */
const FRAMES = 30;
/** Looks in which no file was on its way. What a press brings is there after one or two. */
const MOST_LOOKS = 12;
const ADVICE =
  'Has a press been forgotten, or a name misspelt? For what the game takes its time for, there is seeLater.';

const NOT_FOUND = 404;

/**
 * Somebody who plays the client in a browser: sees what is on the stage, clicks and types. Nodes are named by paths
 * such as `Shop > list_goods[2] > btn_buy`: see the README.
 */
export class Player {
  /** All who have sat down, until the story's end takes them out. */
  static readonly present: Player[] = [];

  /** Errors that the page did not catch, and what it missed. */
  readonly errors: string[] = [];

  /** How he gets from the login form into the game after `reload`. */
  comeBack = async () => {};

  private readonly _life: PageLife;
  private _lastPress = { x: 0, y: 0, time: 0 };

  private constructor(
    readonly page: Page,
    private readonly hasTouch = false,
  ) {
    Player.present.push(this);
    this._life = new PageLife(page, (reason) => this.errors.push(reason));
    page.on('pageerror', (error) => {
      const text = String(error.stack ?? error);
      // The development server's own client misses its socket, which tests switch off.
      if (!text.includes('/@vite/client')) this.errors.push(text);
    });
    page.on('console', (message) => this.hear(message.text()));
    // Models, effects and sounds have no control that would miss them.
    page.on('response', (response) => {
      const [, file] = new URL(response.url()).pathname.split('/web/');
      if (file && response.status() === NOT_FOUND) this.hear(`${MISSING}file ${decodeURIComponent(file)}`);
    });
    page.on('dialog', (dialog) => {
      this.errors.push(dialog.message());
      dialog.dismiss().catch(() => {});
    });
  }

  /** Opens the client; with the page of an earlier player, as that one's next visit. */
  static async open(address: string, earlier?: Player): Promise<Player> {
    const player = earlier ? new Player(await earlier.page.context().newPage()) : await Player.sitDown();
    await player.visit(address);
    return player;
  }

  /** Somebody new, with an empty page and a device of their own. */
  static async sitDown({ draws = false, isUnseen, ...device }: Seat = {}): Promise<Player> {
    // Benchmarks and pictures have the page as it is.
    isUnseen ??= !draws && !!process.env.VITEST && !process.env.SHOTS;
    // Some runners of TypeScript leave calls to `__name` in what is sent to the page.
    // A frame within the page stays as the browser makes it.
    const script = `if (top === window) {
      globalThis.__name = (work) => work;
      globalThis.eyes = new (${Eyes})(${draws});
      ${isUnseen ? `globalThis.unseenPage = new (${UnseenPage})();` : ''}
    }`;
    return new Player(await newPage(device, script), device.hasTouch);
  }

  /** From the next visit on, his clock begins at that time, and goes as the page's own; also where that is loaded anew. */
  setClock(time: number) {
    return this.page.addInitScript((first) => {
      // An empty page has no storage.
      if (!location.host) return;
      const start = Number(sessionStorage.getItem('clock')) || first;
      Date.now = () => start + performance.now();
      window.addEventListener('pagehide', () => sessionStorage.setItem('clock', String(Date.now())));
    }, time);
  }

  /** What he waits for afterwards lets the page take its time; Playwright's own wait for it would count seconds. */
  async visit(address: string) {
    await this.page.goto(address, { waitUntil: 'commit' });
  }

  /** His page may go on with somebody else. */
  leave() {
    this._life.end();
  }

  /** Takes note of a line of the log, if it tells of something missing. */
  hear(line: string) {
    if (isComplaint(line) && !this.errors.includes(line)) this.errors.push(line);
  }

  // ---------------------------------------------------------------- look

  /** The topmost visible node of that path, as it is now. */
  async find(path: string): Promise<Found | undefined> {
    checkNames(path);
    return this.page.evaluate((wanted) => eyes.find(wanted), path);
  }

  /** Waits until such a node shows; with a text, until it says just that, or something that fits the pattern. */
  async see(path: string, text?: string | RegExp): Promise<Found> {
    return (await this.waitFor({ path, text }))!;
  }

  /** Waits longer: the game takes its time for a walk, a countdown, the end of a fight. */
  async seeLater(path: string, text?: string | RegExp): Promise<Found> {
    return (await this.waitFor({ path, text }, Infinity))!;
  }

  /** Waits until these words stand anywhere: in a label, a rich text, a tip. */
  seeText(words: string): Promise<Found> {
    return this.see(`"${words}"`);
  }

  async seeGone(path: string) {
    await this.waitFor({ path, gone: true }, Infinity);
  }

  /** All texts inside a node, once it shows. */
  async read(path: string): Promise<string[]> {
    await this.see(path);
    return this.page.evaluate((wanted) => eyes.read(wanted), path);
  }

  /** Waits until the pictures that were asked for are there. */
  async settle() {
    // For a picture, also until what pops up or fades in has arrived.
    await this.page.evaluate((quietTime) => eyes.settle(quietTime), process.env.SHOTS ? 350 : 50);
  }

  /** With `SHOTS=1`, writes what he sees to `build/shots/<name>.png`. Without, it costs nothing. */
  async shot(name: string) {
    if (!process.env.SHOTS) return;
    await this.settle();
    await this.savePicture(name);
  }

  async savePicture(name: string): Promise<string> {
    const file = join(shotsFolder, `${name}.png`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await this.page.evaluate(() => eyes.picture()), 'base64');
    return file;
  }

  // ---------------------------------------------------------------- act

  /** Presses each in turn, once it shows, stands still and lies under nothing else. */
  async click(...paths: string[]) {
    for (const path of paths)
      await this.press(path, ({ x, y }) =>
        this.hasTouch ? this.page.touchscreen.tap(x, y) : this.page.mouse.click(x, y),
      );
  }

  /** Pulls it with the mouse to a point of the page. */
  drag(path: string, to: { x: number; y: number }) {
    const { mouse } = this.page;
    return this.press(path, async ({ x, y }) => {
      await mouse.move(x, y);
      await mouse.down();
      await mouse.move(to.x, to.y, { steps: 4 });
      await mouse.up();
    });
  }

  private async keepApart({ x, y }: Found) {
    const last = this._lastPress;
    const early = last.time + DOUBLE_CLICK - Date.now();
    if (early > 0 && Math.hypot(x - last.x, y - last.y) < SPOT) await this.page.waitForTimeout(early);
  }

  /** Again, if it was no longer there when the press came. */
  private async press(path: string, act: (at: Found) => Promise<void>) {
    const reach = async () => (await this.waitFor({ path, clickable: true }))!;
    for (const hasHope = patience(); ;) {
      let found = await reach();
      // From when it shows: its window may have been long in coming.
      const isPatient = patience(ANSWER);
      while (found.disabled && isPatient()) found = await reach();
      await this.keepApart(found);
      await act(found);
      this._lastPress = { x: found.x, y: found.y, time: Date.now() };
      if (!(await this.hasMissed())) return;
      if (!hasHope()) throw new Error(`${path} was gone from its place whenever it was pressed`);
    }
  }

  private async hasMissed(): Promise<boolean> {
    try {
      return await this.page.evaluate(() => eyes.missed());
    } catch (error) {
      // A press may load the page anew.
      if (this.page.isClosed()) throw error;
      return false;
    }
  }

  async type(path: string, text: string) {
    await this.click(path);
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.type(text);
  }

  /** Answers the connection's box, once it says that, with its first button. */
  async confirm(text: string) {
    await this.seeLater('html_txt', text.replace(/<[^>]*>/g, ''));
    await this.click('box_sure');
  }

  /** Loads the page anew; who came by `playAs` is back in the world afterwards. */
  async reload() {
    await this.page.reload({ waitUntil: 'commit' });
    await this.comeBack();
  }

  /** From the login form into the game, with a new account and character: he stands before the begin-game screen. */
  async enterAsNewcomer(account: string, password = 'secret1') {
    await this.click('btn_goRegister');
    await this.type('input_accountReg', account);
    await this.type('input_passwordReg', password);
    await this.click('btn_register', 'box_sure', 'btn_enter', 'btn_enterGame');
    await this.makeCharacter();
    await this.seeWorld();
  }

  /** Until the page is loaded anew, his character does nothing by itself when it is left alone. */
  async keepStill() {
    await this.page.evaluate(async () => {
      const { AutoPlay } = await eyes.load<typeof autoPlay>('/src/world/auto/AutoPlay.ts');
      Object.defineProperty(AutoPlay.prototype, 'autoTask', { get: () => false, set() {} });
      AutoPlay.prototype.defend = () => {};
    });
  }

  /** Until the page is loaded anew, no guide shows. */
  async keepUnguided() {
    await this.use('/src/modules/guide/GuideManager.ts', ({ GuideManager }: typeof guide) => {
      GuideManager.prototype.onShowGuide = () => {};
    });
  }

  /** With the name that is proposed. */
  async makeCharacter() {
    await this.see('lb_name', /./);
    await this.click('img_start');
  }

  /** Waits until the loading screen has made way for the world. */
  async seeWorld() {
    await this.seeLater('layHudContainer');
    await this.seeGone('img_load');
  }

  // ---------------------------------------------------------------- behind the screen

  /** Runs in the page with a module of the client: `player.use('/src/core/Global.ts', (m) => m.Global.isLocal)`. */
  use<M, T, A = undefined>(
    path: string,
    work: (module: M, argument: A) => T,
    argument?: A,
  ): Promise<Awaited<T>> {
    const call = `(${work.toString()})(module, ${JSON.stringify(argument)})`;
    return this.answer(`eyes.load(${JSON.stringify(path)}).then((module) => ${call})`);
  }

  /** Runs in the page with the client's models: `player.ask((model) => model.user.lv)`. */
  ask<T, A = undefined>(
    work: (model: typeof core.Global.model, argument: A) => T,
    argument?: A,
  ): Promise<Awaited<T>> {
    const call = `(${work.toString()})(Global.model, ${JSON.stringify(argument)})`;
    return this.answer(`eyes.load('/src/core/Global.ts').then(({ Global }) => ${call})`);
  }

  /** What the page says to a question; or an error that repeats it, if the page lives on without a word. */
  private answer<T>(question: string): Promise<T> {
    const isPatient = patience();
    // Made here, where it knows who has asked.
    const silence = new Error(`The page never answered: ${question}`);
    return new Promise((resolve, reject) => {
      const watch = setInterval(() => isPatient() || reject(silence), LOOK);
      this.page
        .evaluate<T>(question)
        .then(resolve, reject)
        .finally(() => clearInterval(watch));
    });
  }

  /** Opens a window without its button, and waits until it shows. */
  async show(name: string, params?: unknown) {
    await this.use(
      '/src/ui/UIManager.ts',
      ({ UIManager }: typeof manager, call) => void Reflect.apply(UIManager.show, UIManager, call),
      params === undefined ? [name] : [name, params],
    );
    await this.see(name);
  }

  private async waitFor(wish: Wish, mostLooks = MOST_LOOKS): Promise<Found | undefined> {
    checkNames(wish.path);
    let looks = 0;
    for (const isPatient = patience(); ;) {
      let mayCome = true;
      const outcome = await this.page
        .evaluate(([one, frames]) => eyes.waitFor(one, frames), [wish, FRAMES] as const)
        .catch(({ message }: Error) => {
          // Nothing answers while the page loads anew.
          mayCome = !this.page.isClosed() && /context was destroyed|Failed to fetch/.test(message);
          looks = 0;
          return message;
        });
      if (typeof outcome !== 'string') return outcome;
      if (!this._life.isLoading) looks++;
      if (mayCome && looks < mostLooks && isPatient()) continue;
      const wanted = `${wish.path}${wish.text ? ` to say ${wish.text}` : ''}${wish.gone ? ' to go' : ''}`;
      const advice = looks < mostLooks ? [] : [hintOn(outcome), ADVICE];
      const lines = [`Waited for ${wanted}, but ${outcome}`, ...advice, ...this.errors];
      throw new Error(lines.filter(Boolean).join('\n'));
    }
  }
}
