import { beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { MessageManager } from '../../core/MessageManager';
import { serverClock } from '../../core/ServerClock';
import { SECOND } from '../../core/timeUnits';
import { Node } from '../../kit/display/Node';
import { TextNode } from '../../kit/display/TextNode';
import { loader } from '../../kit/load/Loader';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { DailyLogicManager } from '../../modules/daily/DailyLogicManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIModule } from '../../ui/frame/UIModule';
import { type Leftovers, stillListening, stillTicking, wearOut } from '../../ui/testing/leftovers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { AutoPlay } from '../../world/auto/AutoPlay';
import { gameModels, tellFeatures } from '../game/features';
import { answersOf } from './answersOf';
import { modelsAsNow } from './modelsAsNow';
import { listen, pressAll } from './pressed';
import { fillHands } from './samplePlayer';
import { answerAll, ask, tellSamples } from './spokenRealm';
import { standWithoutGame } from './standWithoutGame';
import { hideSample, loadWindowSamples, showSample, type WindowSample } from './windowSamples';
import { barsOf, wordsOf } from './wordsOf';

/** A leak shows in a few rounds. Many are for the windows that stand for the kinds of all others. */
const FEW_ROUNDS = 5;
const MANY_ROUNDS = 100;
const wornHard: string[] = [UIEnum.ALERT, UIEnum.BAG, UIEnum.CREATE_ROLE, UIEnum.LOADING];

// Windows tell the day, and some draw what they say.
const NOON = new Date(2027, 0, 6, 12);
vi.setSystemTime(NOON);
vi.spyOn(serverClock, 'now', 'get').mockReturnValue(NOON.getTime());
vi.spyOn(Math, 'random').mockReturnValue(0.5);

const stage = await testStage();
// Every call is made, but no pixel filled in.
stage.renderer.gl.enable(stage.renderer.gl.RASTERIZER_DISCARD);
await standWithoutGame();
// It would announce what begins at noon.
vi.spyOn(DailyLogicManager.prototype, 'startDailyCheck').mockReturnValue();
// Nobody presses anything here for long, and some windows don't open for who is away.
vi.spyOn(AutoPlay.prototype, 'isAway', 'get').mockReturnValue(false);
tellFeatures('prepare');
tellFeatures('start');
vi.spyOn(ClientSocket, 'send').mockImplementation(ask);
await tellSamples();

let time = 1e7;
let loading = 0;
MessageManager.on(EventEnum.WINDOWS_LOADING, null, (count) => (loading = count));

/** What a window throws while it loads reaches no caller, and would be waited for in vain. */
let fail: (reason: unknown) => void = () => {};
addEventListener('unhandledrejection', ({ reason }) => fail(reason));

const until = (isSo: () => unknown) =>
  Promise.race([
    vi.waitFor(() => expect(isSo()).toBeTruthy(), { interval: 5 }),
    new Promise<never>((_, reject) => (fail = reject)),
  ]);

async function frames() {
  const loaded = () => until(() => !loading && !loader.isBusy);
  await loaded();
  answerAll();
  await loaded();
  for (let i = 0; i < 3; i++) timer.update((time += 500));
  stage.draw();
}

// What the first frames bring is no work of a window.
await frames();
// Each finds the same, whatever was pressed in others.
beforeEach(modelsAsNow());

const stillAtWork = () => [...stillListening(), ...stillTicking()];

/** As if another machine's font was as much wider and higher. */
let stretch = 0;
const textNode = TextNode.prototype as unknown as { look: { letterSpacing: number; leading: number } };
const lookOf = Object.getOwnPropertyDescriptor(textNode, 'look')!.get!;
vi.spyOn(textNode, 'look', 'get').mockImplementation(function (this: TextNode) {
  const look = lookOf.call(this) as typeof textNode.look;
  return stretch
    ? { ...look, letterSpacing: look.letterSpacing + stretch, leading: look.leading + stretch }
    : look;
});

async function* turnPages(window: UIBase, wait = 0) {
  const pages = window instanceof UIModule ? window.getCommonModule().pages : [undefined];
  for (const page of pages) {
    if (window instanceof UIModule) window.listIndex = page!;
    await frames();
    timer.update((time += wait));
    yield window.getView()!;
  }
}

async function openSample(name: string, sample: WindowSample): Promise<UIBase> {
  const shown = showSample(name, sample);
  await until(() => !loading && shown()?.isShow);
  return shown()!;
}

/** The counts that have grown between the second round and the last, and what goes on for ever. */
async function leaks(name: string, sample: WindowSample, rounds: number, looks: string[][] = []) {
  // Those of earlier windows have failed there.
  const known = stillAtWork();
  let window: UIBase | undefined;
  async function open() {
    window = await openSample(name, sample);
    const look: string[] = [];
    // So what runs by itself, or hangs on a font, is another each time.
    stretch = looks.length % 2;
    const wait = stretch && SECOND / 2;
    for await (const view of turnPages(window, wait)) look.push(...wordsOf(view), ...barsOf(view));
    looks.push(look);
    return window;
  }
  async function grown() {
    const [early, late] = await wearOut({ open, close: () => hideSample(window), frames }, rounds);
    return (Object.keys(late) as (keyof Leftovers)[]).filter((count) => late[count] > early[count]);
  }
  // A page whose code arrives late grows the counts once. A leak goes on growing them.
  const growing = (await grown()).length ? await grown() : [];
  return [...growing, ...stillAtWork().filter((one) => !known.includes(one))];
}

const wanted = new RegExp(String(import.meta.env.ONLY).replaceAll(',', '|'), 'i');
const allSamples = Object.entries(await loadWindowSamples());
const windowOf = ([name, { of }]: [string, WindowSample]) => of ?? name;
/** What was pressed in a window is still so in the next sample of it, so they come together. */
const windows = new Set(allSamples.filter(([name]) => wanted.test(name)).map(windowOf));
// What is only reached by clicks or with the realm's help is left to the tour.
const samples = allSamples.filter(
  (sample) => windows.has(windowOf(sample)) && !sample[1].clicks && (!sample[1].commands || sample[1].isTold),
);

const models = Object.keys(gameModels).filter((name) => !/^tabBase$|Proxy$|Manager$/.test(name));

const { itemVos, equipVos } = Global.model.props;
/** One thing of each kind. */
const things = [itemVos, equipVos].flatMap((vos) =>
  [...groupBy(Object.values(vos), ({ subType }) => subType).values()].map(([{ id }]) => id),
);

test.for(models)('the model %s answers what it did', async (name) => {
  const stop = listen(() => {});
  const lines = answersOf(Global.model[name as keyof typeof gameModels], things);
  stop();
  if (!lines.length) return;
  await expect(
    `${lines.join('\n')}\n`,
    `${name} says something else to who asks it. Is it meant? Then ONLY=none npm test -- gallery/windows -u`,
  ).toMatchFileSnapshot(`models/${name}.txt`);
});

const lastingOf = (looks: readonly string[][]) =>
  looks[0].filter((line) => looks.every((look) => look.includes(line)));

test.for(samples)('opening and closing %s leaves nothing behind', async ([name, sample]) => {
  const [looks, richLooks]: string[][][] = [[], []];
  expect(await leaks(name, sample, wornHard.includes(name) ? MANY_ROUNDS : FEW_ROUNDS, looks)).toEqual([]);
  fillHands();
  await leaks(name, sample, 2, richLooks);
  const [lines, others] = [looks, richLooks].map(lastingOf);
  const news = others.filter((line) => !lines.includes(line)).map((line) => `  ${line}`);
  await expect(
    `${[...lines, ...(news.length ? ['With plenty of everything:'] : []), ...news].join('\n')}\n`,
    `${name} says something else. Is it meant? Then ONLY='^${name}$' npm test -- gallery/windows -u`,
  ).toMatchFileSnapshot(`looks/${name}.txt`);
});

test.for(samples)('the buttons of %s do what they did', async ([name, sample]) => {
  const window = await openSample(name, sample);
  const lines: string[] = [];
  for await (const view of turnPages(window)) lines.push(...pressAll(view));
  hideSample(window);
  await frames();
  if (!lines.length) return;
  await expect(
    `${lines.join('\n')}\n`,
    `A button of ${name} does something else. Is it meant? Then ONLY='^${name}$' npm test -- gallery/windows -u`,
  ).toMatchFileSnapshot(`presses/${name}.txt`);
});

test('a few rounds find a leak', async () => {
  class Leaky extends UIBase {
    protected override initMdr() {
      this._view = new Node();
    }
    protected override opened() {
      this._view.addChild(new Node()).on('click', this, this.hide);
      timer.loop(1000, {}, () => {});
      timer.loop(1e6, this, this.hide);
      MessageManager.on(EventEnum.BAG_CHANGE, this, this.hide);
    }
  }
  const found = ['listeners', 'timers', 'nodes', 'Leaky hears BAG_CHANGE', 'Leaky has a timer'];
  expect(await leaks('Leaky', { type: Leaky }, FEW_ROUNDS)).toEqual(found);
});
