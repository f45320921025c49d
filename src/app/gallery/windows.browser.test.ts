import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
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
import { glyphs } from '../../kit/text/GlyphAtlas';
import { timer } from '../../kit/time/Timer';
import { ShortcutarItem } from '../../modules/bottomBar/quickBar/ShortcutarItem';
import { DailyLogicManager } from '../../modules/daily/DailyLogicManager';
import { TipManager } from '../../modules/tips/TipManager';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { UIModule } from '../../ui/frame/UIModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { MainBtnBase } from '../../ui/main/MainBtnBase';
import {
  heardBy,
  type Leftovers,
  periodsOf,
  stillListening,
  stillTicking,
  wearOut,
} from '../../ui/testing/leftovers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { AutoPlay } from '../../world/auto/AutoPlay';
import { SceneModel } from '../../world/scene/SceneModel';
import { gameContributions, gameModels, tellFeatures } from '../game/features';
import { answersOf } from './answersOf';
import { asked } from './asked';
import { atEdges, newsIn, subjectOf } from './atEdges';
import { edgesNear } from './edge';
import { followsOfCalls, followsOfEvent, followsOfMessage, followsOfRows, hearers } from './followsOf';
import { followsOfLogin } from './followsOfLogin';
import { loadMainScreen } from './mainScreen';
import { ModelsAsNow } from './modelsAsNow';
import { listen, nameOf, type Opening, openings, pressAll } from './pressed';
import { fillHands, obey } from './samplePlayer';
import { answerAll, ask, spoken, tellSamples, turnAnswers } from './spokenRealm';
import { standWithoutGame } from './standWithoutGame';
import { loading, settled, until } from './waiting';
import { hideSample, loadWindowSamples, showSample, type WindowSample } from './windowSamples';
import { hiddenOf, placesOf, wordsOf } from './wordsOf';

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
// They would come late, into the notes of another window.
vi.spyOn(TipManager.prototype, 'showLeftBottomTip').mockResolvedValue();
vi.spyOn(TipManager.prototype, 'showHudNotice').mockResolvedValue();
// It would announce what begins at noon.
vi.spyOn(DailyLogicManager.prototype, 'startDailyCheck').mockReturnValue();
// Nobody presses anything here for long, and some windows don't open for who is away.
vi.spyOn(AutoPlay.prototype, 'isAway', 'get').mockReturnValue(false);
// In another state he would escort a cart, and may do nothing else then.
vi.spyOn(SceneModel.prototype, 'isInYaBiao', 'get').mockReturnValue(false);
tellFeatures('prepare');
tellFeatures('start');
vi.spyOn(ClientSocket, 'send').mockImplementation(ask);
await tellSamples();

let time = 1e7;
async function frames() {
  const loaded = () => until(() => !loading && !loader.isBusy);
  await loaded();
  answerAll();
  await loaded();
  for (let i = 0; i < 3; i++) timer.update((time += 500));
  stage.draw();
}

const { listeners } = MessageManager.dispatcher;
/** While no window has been opened yet. */
const hearing = new Map(listeners);

// What the first frames bring is no work of a window.
await frames();
// Each finds the same, whatever was pressed in others.
const asNow = new ModelsAsNow([], { ...Global.model, 'red dots': HongdianManager.instance['_values'] });
const marksAsNow = new ModelsAsNow([], {
  dots: HongdianManager.instance,
  notices: Global.model.tabBase.tbNoticeButtonData,
});
const stored = { ...localStorage };
const standing = Object.values(layers).map((layer) => [layer, [...layer.children]] as const);
beforeEach(() => {
  forgetWindows();
  asNow.bringBack();
  marksAsNow.bringBack();
  localStorage.clear();
  Object.assign(localStorage, stored);
});

/** The main screen's buttons and skills come and go with what has opened, whatever window stands there. */
const isOfWindow = (part: object) => !(part instanceof MainBtnBase || part instanceof ShortcutarItem);
const stillAtWork = () => [...stillListening(isOfWindow), ...stillTicking()];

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
  obey(sample.commands ?? []);
  const shown = showSample(name, sample);
  await until(() => {
    const isShown = !loading && shown()?.isShow;
    // Some open with the realm's answer.
    if (!loading && !isShown) answerAll();
    return isShown;
  });
  return shown()!;
}

/** The counts that have grown between the second round and the last, and what goes on for ever. */
async function leaks(
  name: string,
  sample: WindowSample,
  rounds: number,
  looks: string[][] = [],
  requests: string[][] = [],
) {
  // Those of earlier windows have failed there.
  const known = stillAtWork();
  let window: UIBase | undefined;
  async function open() {
    // So what runs by itself, or hangs on a font, is another each time.
    stretch = 2 * (looks.length % 2);
    glyphs.version++;
    const { calls } = vi.mocked(ClientSocket.send).mock;
    const before = calls.length;
    window = await openSample(name, sample);
    const look: string[] = [];
    const wait = stretch && SECOND / 2;
    for await (const view of turnPages(window, wait))
      look.push(
        ...wordsOf(view),
        ...new Set([...hiddenOf(view), ...placesOf(view)]),
        `hears ${heardBy(window).join(' ')}`,
        ...[...periodsOf(window)].map((period) => `does something every ${period}`),
      );
    looks.push(look);
    requests.push([...new Set(calls.slice(before).map(([schema, fields]) => asked(schema, fields)))]);
    return window;
  }
  async function grown() {
    const [early, late] = await wearOut({ open, close: () => hideSample(window), frames }, rounds);
    return (Object.keys(late) as (keyof Leftovers)[]).filter((count) => late[count] > early[count]);
  }
  // A page whose code arrives late grows the counts once. A leak goes on growing them.
  const growing = (await grown()).length ? await grown() : [];
  stretch = 0;
  return [...growing, ...stillAtWork().filter((one) => !known.includes(one))];
}

/** Whatever was chosen or typed in a window stays there: each is made anew, so that no note hangs on others. */
function forgetWindows() {
  hideSample();
  for (const [name, window] of Object.entries(UIManager.allModuleInstance)) {
    if (window) window.name = '';
    delete UIManager.allModuleInstance[name];
  }
  AppModule.getInstance().hideAllView();
  AppModule.getInstance()['_views'].clear();
  // Hints and parts of the main screen would take the taps that are meant for it.
  for (const [layer, own] of standing)
    for (const node of layer.children.filter((one) => !own.includes(one))) layer.removeChild(node);
}

/** In another state, some don't. */
async function opensAnyway(name: string, sample: WindowSample): Promise<boolean> {
  await frames();
  const shown = showSample(name, sample);
  await frames();
  const isOpen = !!shown()?.isShow;
  hideSample(shown());
  return isOpen;
}

const wanted = new RegExp(String(import.meta.env.ONLY).replaceAll(',', '|'), 'i');
const mainScreen = await loadMainScreen();
const allSamples = Object.entries({ ...(await loadWindowSamples()), ...mainScreen });
const windowOf = ([name, { of }]: [string, WindowSample]) => of ?? name;
/** What was pressed in a window is still so in the next sample of it, so they come together. */
const windows = new Set(allSamples.filter(([name]) => wanted.test(name)).map(windowOf));
// What is only reached by clicks or with the realm's help is left to the tour.
const isLeftOut = ({ clicks, needsRealm }: WindowSample) => !!clicks || !!needsRealm;
const samples = allSamples.filter((sample) => windows.has(windowOf(sample)) && !isLeftOut(sample[1]));

const models = Object.keys(gameModels).filter((name) => !/^tabBase$|Proxy$|Manager$/.test(name));

const { itemVos, equipVos } = Global.model.props;
/** One thing of each kind. */
const things = [itemVos, equipVos].flatMap((vos) =>
  [...groupBy(Object.values(vos), ({ subType }) => subType).values()].map(([{ id }]) => id),
);

const notes = Object.keys(import.meta.glob('./*/*.txt'));
/** What has nothing to tell needs no file, but must not fall silent. */
async function isAsNoted(file: string, lines: readonly string[], fault: string, window?: string) {
  if (!lines.length && !notes.includes(`./${file}`)) return;
  const only = window ? `'^${window}$'` : 'none';
  await expect(
    lines.map((line) => `${line}\n`).join(''),
    `${fault} Is it meant? Then ONLY=${only} npm test -- gallery/windows -u`,
  ).toMatchFileSnapshot(file);
}

test.for(models)('the model %s answers what it did', async (name) => {
  const model = Global.model[name as keyof typeof gameModels];
  const stop = listen(() => {});
  onTestFinished(stop);
  const lines = await answersOf(model, asNow.partsOf(model), things);
  await isAsNoted(`models/${name}.txt`, lines, `${name} says something else to who asks it.`);
});

const lastingOf = ([first = [], ...looks]: readonly string[][]) =>
  first.filter((line) => looks.every((look) => look.includes(line)));

/** What each page says where two things that its feature compares are just equal, if that is something else. */
async function* looksAtEdges(name: string, sample: WindowSample) {
  const window = await openSample(name, sample);
  for await (const view of turnPages(window)) {
    async function showAnew() {
      if (window instanceof UIModule) window.listIndex += 0;
      else {
        hideSample(window);
        showSample(name, sample);
      }
      await frames();
      return new Set(window.isShow ? [...wordsOf(view), ...hiddenOf(view)] : ['it stays closed']);
    }
    edgesNear();
    const usual = await showAnew();
    const edges = edgesNear(sample.feature);
    // What goes on by itself says something else each time.
    const again = edges.length ? await showAnew() : usual;
    const restless = [...usual, ...again]
      .filter((line) => !usual.has(line) || !again.has(line))
      .map(subjectOf);
    const sure = (look: Iterable<string>) => [...look].filter((line) => !restless.includes(subjectOf(line)));
    const newsOf = (look: Iterable<string>) => newsIn(sure(look), sure(usual));
    for (const [edge, look] of await atEdges(showAnew, (one) => newsOf(one).length > 0, edges))
      yield [`${edge}:`, ...newsOf(look)].join('\n  ');
  }
  hideSample(window);
  await frames();
}

test.for(samples)('opening and closing %s leaves nothing behind', async ([name, sample]) => {
  const [looks, richLooks, otherLooks, requests]: string[][][] = [[], [], [], []];
  // What belongs to the main screen hears some things for good, once it is made.
  if (name in mainScreen) hideSample(await openSample(name, sample));
  const rounds = wornHard.includes(name) ? MANY_ROUNDS : FEW_ROUNDS;
  expect(await leaks(name, sample, rounds, looks, requests)).toEqual([]);
  const edges: string[] = [];
  for await (const line of looksAtEdges(name, sample)) edges.push(line);
  fillHands();
  await leaks(name, sample, 2, richLooks);
  turnAnswers(true);
  onTestFinished(() => turnAnswers(false));
  if (await opensAnyway(name, sample)) await leaks(name, sample, 2, otherLooks);
  // By the second all that it shows has arrived.
  const lines = lastingOf(looks.slice(1));
  for (const [heading, others] of [
    ['With plenty of everything:', richLooks],
    ['And in another state:', otherLooks],
  ] as const) {
    const news = lastingOf(others).filter((line) => !lines.includes(line) && !lines.includes(`  ${line}`));
    if (news.length) lines.push(heading, ...news.map((line) => `  ${line}`));
  }
  lines.push(...edges);
  await isAsNoted(`looks/${name}.txt`, lines, `${name} says something else.`, name);
  const known = lastingOf(requests);
  await isAsNoted(`asked/${name}.txt`, known, `${name} asks for something else when it opens.`, name);
});

/**
 * Each has been looked at by itself, so another look tells something only of a pop-up that is shown with something here, and
 * wasn't there.
 */
const isKnown = ({ name, data }: Opening) =>
  allSamples.some(([own, sample]) => {
    const { type, of = own, params } = sample;
    if (name !== (type ? nameOf(type) : of) || isLeftOut(sample)) return false;
    return params || !name.includes('_') || data.every((one) => one === undefined);
  });

/** What stands in all that was to open, and what its own buttons do. */
async function* opened(): AsyncGenerator<string> {
  // Grows while it is walked.
  for (const [name, opening] of openings) {
    if (isKnown(opening)) continue;
    const shown = opening.show();
    await frames();
    const window = shown();
    const view = window?.isShow && window.getView();
    if (view) {
      yield `${name}:`;
      for (const line of [...wordsOf(view), ...(await pressAll(view, settled))])
        yield line.replace(/^/gm, '  ');
    }
    window?.hide();
    await frames();
  }
}

/** They begin with what was chosen last, in whatever window. */
const REMEMBERING = ['CarnivalTarget', 'NewTehui', 'TurnplateActivity'];

test.for(samples.filter(([name]) => !REMEMBERING.includes(name)))(
  'the buttons of %s do what they did',
  async ([name, sample]) => {
    const press = async (andOpened = false) => {
      forgetWindows();
      openings.clear();
      const window = await openSample(name, sample);
      const found: string[] = [];
      for await (const view of turnPages(window)) found.push(...(await pressAll(view, settled)));
      if (andOpened) for await (const line of opened()) found.push(line);
      hideSample(window);
      await frames();
      return found;
    };
    const lines = await press(true);
    asNow.bringBack();
    fillHands();
    // It shows once in a page's life.
    const showsAgain = name !== UIEnum.CREATE_ROLE;
    const richLines = showsAgain && (await opensAnyway(name, sample)) ? await press() : [];
    asNow.bringBack();
    turnAnswers(true);
    onTestFinished(() => turnAnswers(false));
    const otherLines = showsAgain && (await opensAnyway(name, sample)) ? await press() : [];
    for (const [heading, others] of [
      ['With plenty of everything:', richLines],
      ['And in another state:', otherLines],
    ] as const) {
      // A list that has scrolled hands out its rows in another order.
      const news = others.filter((line) => !lines.includes(line)).sort();
      if (news.length) lines.push(heading, ...news.map((line) => line.replace(/^/gm, '  ')));
    }
    await isAsNoted(`presses/${name}.txt`, lines, `A button of ${name} does something else.`, name);
  },
);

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

/** Tables have the content's own tests, and a question is asked only once. */
const HELD_ELSEWHERE = ['tables', 'serverQuestions'];
/** It opens its window or not by what was open before. */
const FOLLOWS_WINDOWS = 'GoldRewardProxy';

/** One is waited for; of the others follows what has its turn. */
const BY_TURN: string[] = [EventEnum.WINDOWS_LOADING, EventEnum.POWER_CHANGED, EventEnum.UPDATE_TASK];

const doings: [folder: string, name: string, tell: () => string[] | Promise<string[]>][] = [
  ...[...hearers()]
    .filter(([name]) => name !== FOLLOWS_WINDOWS)
    .map(
      ([name, ids]) =>
        [
          'heard',
          name,
          async () => {
            const lines: string[] = [];
            for (const id of ids)
              lines.push(...(await followsOfMessage(id, spoken(id).slice(0, 2), asNow, settled)));
            return lines;
          },
        ] as const,
    ),
  [
    'heard',
    'messages',
    () =>
      [...hearers()]
        .map(
          ([name, ids]) =>
            `${name}: ${ids
              .map((id) => ClientSocket.SCPROTOLIST.get(id)!.name)
              .sort()
              .join(' ')}`,
        )
        .sort(),
  ],
  ...Object.keys(gameModels).map(
    (name) =>
      [
        'called',
        name,
        () => followsOfCalls(Global.model[name as keyof typeof gameModels], asNow, settled),
      ] as const,
  ),
  ...Object.entries(gameContributions)
    .filter(([name]) => !HELD_ELSEWHERE.includes(name))
    .map(([name, rows]) => ['added', name, () => followsOfRows(rows, asNow, settled)] as const),
  ...[...hearing.keys()]
    .filter((type) => !BY_TURN.includes(type))
    .map((type) => ['fired', type, () => followsOfEvent(type, asNow, settled)] as const),
  [
    'fired',
    'events',
    () =>
      [...hearing]
        .map(([type, list]) => {
          const names = list.map(({ caller }) => (caller as object)?.constructor.name ?? 'a feature');
          return `${type}, heard by ${names.sort().join(', ')}`;
        })
        .sort(),
  ],
  // The last: what they begin goes on.
  ...(['load', 'enter'] as const).map(
    (moment) => ['fired', `at ${moment}`, () => followsOfLogin(moment, asNow, settled)] as const,
  ),
].map(([...one]) => one as [string, string, () => string[] | Promise<string[]>]);

test.for(doings)('what is %s by %s has the same consequences', async ([folder, name, tell]) => {
  listeners.clear();
  for (const [type, list] of hearing) listeners.set(type, list);
  const lines = await tell();
  await isAsNoted(
    `${folder}/${name}.txt`,
    lines,
    `Something else follows from what is ${folder} by ${name}.`,
  );
});
