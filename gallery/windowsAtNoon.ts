// For tests: every window of the game at noon, with a realm that answers as its samples say.
import { beforeEach, expect, vi } from 'vitest';
import { tellFeatures } from '../src/app/game/features';
import { Global } from '../src/core/Global';
import { MessageManager } from '../src/core/MessageManager';
import { serverClock } from '../src/core/ServerClock';
import { loader } from '../src/kit/load/Loader';
import { testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { DailyLogicManager } from '../src/modules/daily/DailyLogicManager';
import { TipManager } from '../src/modules/tips/TipManager';
import { ClientSocket } from '../src/net/ClientSocket';
import { AppModule } from '../src/ui/AppModule';
import { UIModule } from '../src/ui/frame/UIModule';
import { HongdianManager } from '../src/ui/hongdian/HongdianManager';
import { layers } from '../src/ui/layers';
import type { UIBase } from '../src/ui/UIBase';
import { UIManager } from '../src/ui/UIManager';
import { AutoPlay } from '../src/world/auto/AutoPlay';
import { SceneModel } from '../src/world/scene/SceneModel';
import { isNoted } from './isNoted';
import { loadMainScreen } from './mainScreen';
import { ModelsAsNow } from './modelsAsNow';
import { areFew, part, PARTS } from './parts';
import { obey, withoutSum } from './samplePlayer';
import { answerAll, ask, tellSamples } from './spokenRealm';
import { standWithoutGame } from './standWithoutGame';
import { loading, until } from './waiting';
import { hideSample, loadWindowSamples, showSample, type WindowSample } from './windowSamples';
// It notes how layouts are made, from the first on.
import './wordsOf';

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
// An answer would open the whole main screen, as soon as its code has come.
vi.spyOn(UIManager, 'showMainUI').mockReturnValue();
// In another state he would escort a cart, and may do nothing else then.
vi.spyOn(SceneModel.prototype, 'isInYaBiao', 'get').mockReturnValue(false);
tellFeatures('prepare');
tellFeatures('start');
vi.spyOn(ClientSocket, 'send').mockImplementation(ask);
await tellSamples();

let time = 1e7;
export async function frames() {
  const loaded = () => until(() => !loading && !loader.isBusy);
  await loaded();
  answerAll();
  await loaded();
  for (let i = 0; i < 3; i++) timer.update((time += 500));
  stage.draw();
}

export const { listeners } = MessageManager.dispatcher;
/** While no window has been opened yet. */
export const hearing = new Map(listeners);

// What the first frames bring is no work of a window.
await frames();
// Each finds the same, whatever was pressed in others.
export const asNow = new ModelsAsNow([], {
  ...Global.model,
  'red dots': HongdianManager.instance['_values'],
});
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

export async function* turnPages(window: UIBase, wait = 0) {
  const pages = window instanceof UIModule ? window.getCommonModule().pages : [undefined];
  for (const page of pages) {
    if (window instanceof UIModule) window.listIndex = page!;
    await frames();
    timer.update((time += wait));
    yield window.getView()!;
  }
}

export async function openSample(name: string, sample: WindowSample): Promise<UIBase> {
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

/** Shows the open page, or a window without any, as if he had just come to it. */
export async function showAnew(window: UIBase, name: string, sample: WindowSample) {
  if (window instanceof UIModule) window.listIndex += 0;
  else {
    hideSample(window);
    showSample(name, sample);
  }
  await frames();
}

/** Whatever was chosen or typed in a window stays there: each is made anew, so that no note hangs on others. */
export function forgetWindows() {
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
export async function opensAnyway(name: string, sample: WindowSample): Promise<boolean> {
  await frames();
  const shown = showSample(name, sample);
  await frames();
  const isOpen = !!shown()?.isShow;
  hideSample(shown());
  return isOpen;
}

const wanted = new RegExp(String(import.meta.env.ONLY).replaceAll(',', '|'), 'i');
export const mainScreen = await loadMainScreen();
export const allSamples = Object.entries({ ...(await loadWindowSamples()), ...mainScreen });
const windowOf = ([name, { of }]: [string, WindowSample]) => of ?? name;
/** What was pressed in a window is still so in the next sample of it, so they come together. */
const chosen = new Set(allSamples.filter(([name]) => wanted.test(name)).map(windowOf));
const windows = new Set([...chosen].filter((_, i) => areFew || i % PARTS === part));
// What is only reached by clicks or with the realm's help is left to the tour.
export const isLeftOut = ({ clicks, needsRealm }: WindowSample) => !!clicks || !!needsRealm;
export const samples = allSamples.filter((sample) => windows.has(windowOf(sample)) && !isLeftOut(sample[1]));

export async function isAsNoted(file: string, lines: readonly string[], fault: string) {
  if (!lines.length && !isNoted(file)) return;
  await expect(
    withoutSum(lines.map((line) => `${line}\n`).join('')),
    `${fault} Is it meant? Then npm run accept`,
  ).toMatchFileSnapshot(file);
}

export const lastingOf = ([first = [], ...looks]: readonly string[][]) =>
  first.filter((line) => looks.every((look) => look.includes(line)));
