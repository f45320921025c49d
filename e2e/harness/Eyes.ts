import type { Button } from '../../src/kit/display/Button';
import type { List } from '../../src/kit/display/List';
import type { Node } from '../../src/kit/display/Node';
import type { Stage } from '../../src/kit/stage/Stage';
import type * as user from '../../src/modules/user/UserProxy';
import type * as socket from '../../src/net/ClientSocket';
import type * as login from '../../src/net/login/LoginProxy';
import type * as app from '../../src/ui/AppModule';
import type * as manager from '../../src/ui/UIManager';
import type * as model from '../../src/ui/UiModel';

export interface Found {
  /** Middle of the node, in page pixels. */
  x: number;
  y: number;
  /** What it says itself; for a button or a box, what stands in it. */
  text: string;
  skin: string;
  disabled: boolean;
  selected: boolean;
  /** Rows of a list; visible children of anything else. */
  length: number;
}

/** What is waited for. With `clickable`, the node stands still and nothing lies over it. */
export interface Wish {
  path: string;
  text?: string | RegExp;
  clickable?: boolean;
  gone?: boolean;
}

/** What a story knows of the page it runs in. */
declare global {
  const eyes: Eyes;
  /** The client's modules by path, in the bundle that stories play. */
  var clientModules: Record<string, () => Promise<unknown>> | undefined;
}

/**
 * The part of `Player` that lives in the page. It gets there as text, before the client: it can import types only.
 */
export class Eyes {
  private stage: Stage | undefined;
  private windows: (typeof manager & typeof model & typeof app) | undefined;
  private lastDraw = 0;
  /** Those of the 3D engine that are on their way. */
  private requests = 0;
  /** The path of what is to be pressed next. */
  private aim = '';
  private hasMissed = false;
  /** Who has waited for what he presses does not lose the press to what has come since. */
  private hasLooked = false;
  private isTooEarly: Stage['pointer']['isTooEarly'] = () => false;
  /** Runs once the realm has answered all that was asked until now. */
  private whenAnswered = (ready: () => void) => ready();

  /** Without `draws`, the client still prepares some frames a second, but GL fills in nothing. */
  constructor(public draws: boolean) {
    const gl = WebGL2RenderingContext.prototype;
    const calls = [
      'clear',
      'drawArrays',
      'drawElements',
      'drawArraysInstanced',
      'drawElementsInstanced',
    ] as const;
    const isOn = () => this.draws;
    for (const name of calls) {
      const call = gl[name];
      gl[name] = function (this: WebGL2RenderingContext, ...values: unknown[]) {
        if (isOn()) Reflect.apply(call, this, values);
      };
    }
    const { send } = XMLHttpRequest.prototype;
    const count = (change: number) => (this.requests += change);
    XMLHttpRequest.prototype.send = function (body) {
      count(1);
      this.addEventListener('loadend', () => count(-1));
      send.call(this, body);
    };
    // On a busy machine a server that is slow to answer is not out.
    const { timeout } = AbortSignal;
    AbortSignal.timeout = (time) => timeout.call(AbortSignal, 10 * time);
    window.addEventListener('pointerdown', (press) => this.guard(press), { capture: true });
  }

  /** Since it was found, something may have moved or come over it: such a press reaches nobody. */
  private guard(press: PointerEvent) {
    if (!this.aim) return;
    const at = this.stage!.fromPage(press.clientX, press.clientY);
    this.hasMissed = !this.all(this.aim).some((node) => {
      const { x, y } = this.middleOf(node);
      const reach = Math.max(4, Math.min(node.width, node.height) / 2);
      return Math.hypot(x - at.x, y - at.y) < reach && !this.coverOf(node, at);
    });
    this.aim = '';
    if (this.hasMissed) press.stopImmediatePropagation();
  }

  /** Whether the last press has gone astray. */
  missed(): boolean {
    const { hasMissed } = this;
    this.aim = '';
    this.hasMissed = false;
    return hasMissed;
  }

  async load<M>(path: string): Promise<M> {
    if (!globalThis.clientModules) return this.import(path);
    if (!clientModules?.[path]) throw new Error(`The client has no module ${path}`);
    return (await clientModules[path]()) as M;
  }

  async find(path: string): Promise<Found | undefined> {
    await this.open();
    const [node] = this.all(path);
    return node && this.describe(node);
  }

  /** Answers with the node once the wish is met, or with what is in the way after so many frames. */
  async waitFor(wish: Wish, frames: number): Promise<Found | string | undefined> {
    let before: Found | undefined;
    let left = frames;
    let isAnswered: boolean | undefined;
    this.hasLooked = false;
    for (; ; left -= await this.frame()) {
      await this.open();
      const outcome = this.check(wish);
      this.hasLooked = typeof outcome !== 'string';
      if (!outcome) return undefined;
      if (typeof outcome !== 'string') {
        const moved = before ? Math.hypot(outcome.x - before.x, outcome.y - before.y) : Infinity;
        if (!wish.clickable) return outcome;
        if (moved < 1) {
          this.aim = wish.path;
          return outcome;
        }
        before = outcome;
      }
      // On a busy machine a page has its frames long before the realm has its turn.
      if (left <= 0 && isAnswered === undefined) {
        isAnswered = false;
        this.whenAnswered(() => (isAnswered = true));
      }
      if (isAnswered) return typeof outcome === 'string' ? outcome : 'it keeps moving';
    }
  }

  /** Everything that can be read in a node. */
  async read(path: string): Promise<string[]> {
    await this.open();
    const [node] = this.all(path);
    return node ? this.texts(node) : [];
  }

  /** Waits until nothing has been on its way for some frames, and for so many milliseconds. */
  async settle(quietTime: number) {
    const { loader } = await this.load<{ loader: { isBusy: boolean } }>('/src/kit/load/Loader.ts');
    for (
      let since = performance.now(), frames = 0;
      frames < 3 || performance.now() - since < quietTime;
      frames++
    ) {
      await this.frame();
      if (loader.isBusy || this.requests) [since, frames] = [performance.now(), 0];
    }
  }

  /** Draws one whole frame, and gives it as a PNG in base 64. */
  async picture(): Promise<string> {
    await this.open();
    const { stage, draws } = this;
    if (!stage) return '';
    this.draws = true;
    stage.draw();
    // Drawing tells which pictures show, and more may have come by the time that these are ready. Some never end.
    for (let rounds = 0; rounds < 3 && globalThis.unseenPage?.owes; rounds++) {
      await unseenPage!.develop();
      stage.draw();
    }
    this.draws = draws;
    return stage.canvas.toDataURL().split(',')[1];
  }

  /**
   * Answers how many frames an unseen page would have had meanwhile. Without a graphics card, one that is drawn takes as
   * long as many others.
   */
  async frame(): Promise<number> {
    const start = performance.now();
    await new Promise(requestAnimationFrame);
    const [pace, most] = [16, 30];
    return this.draws ? Math.min(Math.max(1, (performance.now() - start) / pace), most) : 1;
  }

  async pass(frames: number) {
    for (let left = frames; left > 0;) left -= await this.frame();
  }

  /** The visible nodes that a path means, the topmost first. */
  all(path: string): Node[] {
    let nodes: Node[] = this.stage ? [this.stage] : [];
    for (const step of path.split(' > ')) {
      const [, name, index] = /^(.*?)(?:\[(\d+|".*")\])?$/.exec(step)!;
      const matches = this.matcher(name);
      nodes = nodes.flatMap((node) => this.search(node, matches));
      if (index) nodes = nodes.flatMap((node) => this.pick(node, index) ?? []);
    }
    return nodes;
  }

  /** The first step of the path that leads nowhere. */
  private missingIn(path: string): string {
    const steps = path.split(' > ');
    const at = steps.findIndex((_, i) => !this.all(steps.slice(0, i + 1).join(' > ')).length);
    return `${steps.slice(0, at).join(' > ') || 'the page'} shows no ${steps[at]}`;
  }

  private check({ path, text, clickable, gone }: Wish): Found | string | undefined {
    const nodes = this.all(path);
    if (gone) return nodes.length ? 'it is still there' : undefined;
    if (!this.stage) return 'the client has not begun';
    if (!nodes.length)
      // The topmost first: a long list is cut short.
      return `${this.missingIn(path)}. To be read: ${this.texts(this.stage).reverse().join(' | ')}`;
    const says = (node: Node) =>
      typeof text === 'string' ? this.textOf(node) === text : (text?.test(this.textOf(node)) ?? true);
    const saying = nodes.filter(says);
    if (!saying.length) return `it says "${this.textOf(nodes[0])}"`;
    const free = clickable ? saying.find((node) => this.isInView(node) && !this.coverOf(node)) : saying[0];
    if (free && clickable) {
      const { x, y } = this.middleOf(free);
      if (this.isTooEarly(x, y)) return 'something has just come or gone there';
    }
    if (free) return this.describe(free);
    const cover = this.coverOf(saying[0]);
    return cover ? `it lies under ${this.pathOf(cover)}` : 'it lies off the screen';
  }

  private matcher(name: string): (node: Node) => boolean {
    if (name.startsWith('"')) return (node) => this.ownText(node).includes(name.slice(1, -1));
    const view = this.windowOf(name)?.getView();
    const isKind = (one: object | null): boolean =>
      !!one && (one.constructor.name === name || isKind(Object.getPrototypeOf(one)));
    return (node) => node.name === name || node === view || isKind(node);
  }

  private windowOf(name: string) {
    if (!this.windows) return undefined;
    const { UIManager, UiModel, AppModule } = this.windows;
    const byClass = [...AppModule.getInstance()['_views']].find(([type]) => type.name === name)?.[1];
    return UIManager.allModuleInstance[name] ?? UiModel.allMdr[name] ?? byClass;
  }

  private search(node: Node, matches: (node: Node) => boolean, found: Node[] = []): Node[] {
    if (!node.visible) return found;
    if (matches(node)) found.push(node);
    else for (let i = node.children.length - 1; i >= 0; i--) this.search(node.children[i], matches, found);
    return found;
  }

  /** A cell of a list, which is scrolled into view, or a child of anything else: by number or by what it says. */
  private pick(node: Node, index: string): Node | undefined {
    const list = 'getCell' in node ? (node as List) : undefined;
    const shown = () => list?.cells ?? node.children.filter(({ visible }) => visible);
    const reveal = (at: number) => {
      const cell = list!.getCell(at);
      const middle = cell?.localToGlobal(cell.width / 2, cell.height / 2);
      const inList = middle && node.globalToLocal(middle.x, middle.y);
      if (at < list!.length && !(inList && node.hitTest(inList.x, inList.y))) list!.scrollTo(at);
      return list!.getCell(at);
    };
    if (!index.startsWith('"')) return list ? reveal(Number(index)) : shown()[Number(index)];
    const says = (cell?: Node) => !!cell && this.textOf(cell).includes(index.slice(1, -1));
    if (!list) return shown().find(says);
    const inView = list.array.findIndex((_, at) => says(list.getCell(at)));
    const at = inView >= 0 ? inView : list.array.findIndex((_, at) => says(reveal(at)));
    return at >= 0 ? reveal(at) : undefined;
  }

  private middleOf(node: Node) {
    return node.localToGlobal(node.width / 2, node.height / 2);
  }

  private isInView(node: Node): boolean {
    const { x, y } = this.middleOf(node);
    return x >= 0 && y >= 0 && x < this.stage!.width && y < this.stage!.height;
  }

  /** What would get a click there instead, because it is drawn later. */
  private coverOf(node: Node, { x, y } = this.middleOf(node)): Node | undefined {
    const hit = this.stage!.hitAt(x, y);
    if (node.contains(hit) || hit.contains(node)) return undefined;
    let shared = hit.parent!;
    while (!shared.contains(node)) shared = shared.parent!;
    const order = (one: Node) => shared.children.findIndex((child) => child.contains(one));
    return order(hit) > order(node) ? hit : undefined;
  }

  private describe(node: Node): Found {
    const stage = this.stage!;
    const middle = this.middleOf(node);
    const [x, y] = [middle.x / stage.pageScale, middle.y / stage.pageScale];
    const { skin = '', selected = false } = node as Partial<Found>;
    const disabled = node.disabled || ('isAwaiting' in node && (node as Button).isAwaiting);
    const { length } = 'getCell' in node ? (node as List) : node.children.filter(({ visible }) => visible);
    // On a portrait page the stage lies a quarter turn.
    const place = stage.turned ? { x: window.innerWidth - y, y: x } : { x, y };
    return { ...place, text: this.textOf(node), skin, disabled, selected, length };
  }

  private ownText(node: Node): string {
    // The text of a button is a node, and asking for it makes one.
    if ('label' in node) return '';
    const { text, html, value } = node as { text?: unknown; html?: unknown; value?: unknown };
    if (typeof html === 'string') return html.replace(/<[^>]*>/g, '').replaceAll('&nbsp;', ' ');
    if (typeof text === 'string') return text;
    return 'sheet' in node ? String(value ?? '') : '';
  }

  private texts(node: Node): string[] {
    if (!node.visible) return [];
    const own = this.ownText(node);
    return own || 'prompt' in node ? [own] : node.children.flatMap((child) => this.texts(child));
  }

  private textOf(node: Node): string {
    return this.texts(node).join(' ');
  }

  private pathOf(node: Node): string {
    const own = node.name || node.constructor.name;
    return node.parent?.parent ? `${this.pathOf(node.parent)} > ${own}` : own;
  }

  /** Finds the stage, once the client has made it. */
  private async open() {
    if (this.stage) return;
    const scripts = performance.getEntriesByType('resource').map(({ name }) => name);
    const hasSources = !!globalThis.clientModules || scripts.some((name) => name.includes('/src/'));
    // The built client has lost its names, but one of the files that it has loaded exports the stage.
    const paths = hasSources
      ? ['/src/kit/stage/Stage.ts']
      : scripts.filter((name) => /assets\/.*\.js$/.test(name));
    const modules = await Promise.all(
      paths.map((path) => this.load<Record<string, Stage | undefined>>(path)),
    );
    const stage = modules
      .flatMap(Object.values)
      .find((value?: Stage) => value?.name === 'stage' && value.pointer);
    if (!stage) return;
    if (hasSources) {
      this.windows = {
        ...(await this.load<typeof app>('/src/ui/AppModule.ts')),
        ...(await this.load<typeof manager>('/src/ui/UIManager.ts')),
        ...(await this.load<typeof model>('/src/ui/UiModel.ts')),
      };
      await this.trustRealm();
    }
    if (this.stage) return;
    this.spareDraws((this.stage = stage));
    const { pointer } = stage;
    this.isTooEarly = pointer.isTooEarly.bind(pointer);
    pointer.isTooEarly = (x: number, y: number) => !this.hasLooked && this.isTooEarly(x, y);
  }

  /** On a busy machine a realm that says nothing for ten seconds is not out: what was asked of it would be lost. */
  private async trustRealm() {
    const { ClientSocket } = await this.load<typeof socket>('/src/net/ClientSocket.ts');
    const { LoginProxy } = await this.load<typeof login>('/src/net/login/LoginProxy.ts');
    const { UserProxy } = await this.load<typeof user>('/src/modules/user/UserProxy.ts');
    const { onError } = ClientSocket.prototype as unknown as { onError(): void };
    ClientSocket.prototype['onError'] = function () {
      if (this['main']?.['socket']?.readyState === WebSocket.CONNECTING) return;
      // The client would come back by itself, and so quietly that no story would notice.
      if (this.connected)
        setTimeout(() => {
          throw new Error('The client gives up a line that is open');
        });
      onError.call(this);
    };
    this.whenAnswered = (ready) => LoginProxy.instance.whenAnswered(ready);
    LoginProxy.prototype['onNetworkError'] = UserProxy.prototype['onLoginLost'] = () => {};
  }

  private spareDraws(stage: Stage) {
    const draw = stage.draw.bind(stage);
    const pause = 500;
    stage.draw = () => {
      if (!this.draws && performance.now() - this.lastDraw < pause) return;
      draw();
      this.lastDraw = performance.now();
    };
  }

  /** As text: the test runner would rewrite an import that stands in a function. */
  private import<M>(path: string): Promise<M> {
    return new Function('path', 'return import(path)')(path) as Promise<M>;
  }
}
