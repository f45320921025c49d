// The page's side of the tour, `e2e/tour.test.ts`.
import type { Node } from '../src/kit/display/Node';
import { loader } from '../src/kit/load/Loader';
import { stage } from '../src/kit/stage/Stage';
import { CommonEffect } from '../src/ui/effects/CommonEffect';
import { UIModule } from '../src/ui/frame/UIModule';
import { HongdianManager } from '../src/ui/hongdian/HongdianManager';
import { hasRedDot } from '../src/ui/hongdian/redDot';
import type { UIBase } from '../src/ui/UIBase';
import { loadMainScreen } from './mainScreen';
import { hideSample, loadWindowSamples, showSample } from './windowSamples';

/** Milliseconds. */
const [POLL_TIME, PATIENCE] = [10, 10_000];

const samples = await loadWindowSamples();
let shown: () => UIBase | undefined = () => undefined;

/** Some are shown by the gallery alone, and the main screen's parts stand there anyway. */
export const allNames = Object.keys({ ...(await loadWindowSamples(true)), ...(await loadMainScreen(true)) });

/** Of each sample, what can leave the page. `path` finds its window. */
export const stops = Object.entries(samples).map(
  ([
    name,
    { type, of = name, commands = [], clicks = [], tabs = [], veteranOnly = false, isMadeUp = false },
  ]) => ({
    name,
    path: type?.name ?? of,
    commands,
    clicks,
    tabs,
    veteranOnly,
    isMadeUp,
  }),
);

/** Answers how to find the window, which may still be on its way. */
export function open(name: string) {
  return (shown = showSample(name, samples[name]));
}

/** Answers once it shows with all its pictures and has been drawn, also while the stage's frames stand still. */
export async function openWhole(name: string) {
  open(name);
  for (const end = performance.now() + PATIENCE; performance.now() < end;) {
    if (shown()?.isShow && !loader.isBusy) break;
    await new Promise((next) => setTimeout(next, POLL_TIME));
  }
  stage.frame(performance.now());
}

/** The open window, if it has a frame with tabs. */
function tabbed() {
  const window = shown();
  return window instanceof UIModule && window.isShow ? window : undefined;
}

/** The pages of the open window's frame, if it has one. */
export function pages(): number[] {
  return [...(tabbed()?.getCommonModule().pages ?? [])];
}

export function turnTo(page: number) {
  const window = tabbed();
  if (window) window.listIndex = page;
}

/** The open page's tab has a red dot, but the page shows neither another nor a glow that would tell why. */
export function isLitInVain(): boolean {
  const window = tabbed();
  if (!window) return false;
  const { view, pages, selectedIndex } = window.getCommonModule();
  if (!HongdianManager.instance.checkIsShowHongDian(`${window.name}_${pages[selectedIndex]}`)) return false;
  return !isMarked(view.box_ui) && !isMarked(view.box_context);
}

function isMarked(node: Node): boolean {
  return node.visible && (node instanceof CommonEffect || hasRedDot(node) || node.children.some(isMarked));
}

export function close() {
  hideSample(shown());
}
