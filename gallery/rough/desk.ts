// Which windows are open, and what is left when they have closed.
import { Global } from '../../src/core/Global';
import { MessageManager } from '../../src/core/MessageManager';
import { dialogs } from '../../src/kit/display/DialogManager';
import { Node } from '../../src/kit/display/Node';
import { stage } from '../../src/kit/stage/Stage';
import { UIModule } from '../../src/ui/frame/UIModule';
import { layers } from '../../src/ui/layers';
import { stillListening } from '../../src/ui/testing/leftovers';
import { UIBase } from '../../src/ui/UIBase';
import { UIEnum } from '../../src/ui/UIEnum';
import { UIManager } from '../../src/ui/UIManager';
import { MouseService } from '../../src/world/scene/MouseService';
import { open as openSample } from '../tourGuide';
import { pathOf, tap } from './finger';
import { quiet, wait } from './time';

/** A window of the tour, and the page of its frame. */
export interface Place {
  name: string;
  page?: number;
}

/** Milliseconds between two looks at a screen that is not free yet, and how many there are. */
const LOOK = 1000;
const MOST_LOOKS = 40;
const BESIDE_ALL = { x: -1000, y: -1000 };

const shown = new Set<UIBase>();
/** All that he has ever opened, with their pages. */
const met = new Set<UIBase>();
const samples = new Map<string, () => UIBase | undefined>();

MessageManager.on(UIBase.SHOW, shown, (window) => shown.add(window));
MessageManager.on(UIBase.HIDE, shown, (window) => shown.delete(window));

const isRevival = ({ name }: UIBase) => name === UIEnum.RELIVE || name === UIEnum.FIELD_BOSS_REVIVE;

/** They come and go with the world's state, and are not the player's to close. */
const isOfTheWorld = (window: UIBase) =>
  isRevival(window) ||
  window.name === UIEnum.LOADING ||
  (!window.name && layers.layHudContainer.contains(window.getView()));

export function openWindows(): UIBase[] {
  const open = [...shown].filter((window) => window.isShow && !isOfTheWorld(window));
  for (const window of open) met.add(window);
  return open;
}

export function windowOf({ name }: Place): UIBase | undefined {
  const window = samples.get(name)?.();
  return window?.getView()?.onStage ? window : undefined;
}

/** Some windows tell other numbers by `curPage`. */
export const isAt = (place: Place) =>
  place.page === undefined || windowOf(place)?.['_curPage'] === place.page + 1;

export async function turnTo(place: Place) {
  const window = windowOf(place);
  if (!(window instanceof UIModule) || isAt(place)) return;
  window.listIndex = place.page!;
  await quiet();
}

/** Answers the pages of its frame; nothing when it does not stay open. */
export async function open(place: Place): Promise<readonly number[] | undefined> {
  samples.set(place.name, openSample(place.name));
  await quiet();
  const window = windowOf(place);
  if (!(window instanceof UIModule)) return window && [];
  await turnTo(place);
  return window.getCommonModule().pages;
}

const isDead = () => !!Global.model.entityMgr.getMainChar()?.dataInfo?.death;

/** As a tap beside it does. A window may be waiting for this no before it closes. */
function refuseQuestion() {
  if (UIManager.isShow(UIEnum.ALERT)) dialogs.topmost?.close('side');
}

export function closeAll() {
  refuseQuestion();
  for (const window of [...samples.values()].map((sample) => sample())) {
    if (!window || (isRevival(window) && isDead())) continue;
    met.add(window);
    window.hide();
  }
  samples.clear();
  for (const window of openWindows().reverse()) window.hide();
  refuseQuestion();
  dialogs.closeAll();
}

function obstacle(): string | undefined {
  const middle = stage.hitAt(stage.width / 2, stage.height / 2);
  if (isDead()) return 'the player stays dead';
  if (!Global.model.world.ground?.contains(middle)) return `the map lies under ${pathOf(middle)}`;
  if (UIManager.mainParts.isCovered) return 'the main screen stays hidden';
  return MouseService.isClick ? undefined : 'the map takes no taps';
}

/** A closed window that still hears of something may open again, or waste time. */
export function refuseListeners() {
  const closed = [...met].filter((window) => !window.isShow);
  const left = stillListening((one) =>
    closed.some((window) => one === window || (one instanceof Node && window.getView()?.contains(one))),
  );
  if (left.length) throw new Error(`Closed, but ${[...new Set(left)].join(', ')}`);
}

/** Closes every window, also those that come up meanwhile, until the player has map and main screen back. */
export async function clear() {
  for (let look = 0; look < MOST_LOOKS; look++) {
    closeAll();
    // It closes the main screen's menus, and keeps the screen from locking itself in all the time that is skipped.
    tap(BESIDE_ALL);
    await quiet();
    if (!obstacle()) return refuseListeners();
    await wait(LOOK);
  }
  throw new Error(`All windows are closed, but ${obstacle()}`);
}
