import { Global } from '../src/core/Global';
import { dialogs } from '../src/kit/display/DialogManager';
import { AppModule } from '../src/ui/AppModule';
import { layers } from '../src/ui/layers';
import { Turns } from '../src/ui/Turns';
import type { UIBase, WindowClass } from '../src/ui/UIBase';
import { UIManager } from '../src/ui/UIManager';
import { windows } from '../src/ui/windows';

/** How the gallery, the leak test and the tour get to see a window. A registered one that needs nothing needs none. */
export interface WindowSample {
  /** Whose it is, by its folder. Nobody needs to say it. */
  feature?: string;
  /** For a window that is shown by class. */
  type?: WindowClass;
  /** For one more look at a registered window: its name. */
  of?: string;
  /** What it is shown with. */
  params?: () => unknown;
  /** On the tour, the realm gets these first. */
  commands?: string[];
  /** It shows only once the realm has obeyed; of what that brings, the leak test has things for his bag. */
  needsRealm?: boolean;
  /** On the tour, these paths are pressed once it shows. */
  clicks?: string[];
  /** On the tour, paths of lists or boxes whose cells work as tabs. The frame's tabs and a `Tab` are found anyway. */
  tabs?: string[];
  /** What it offers is only the sample's word, which the realm doesn't know. */
  isMadeUp?: boolean;
  /** It makes no sense to a newcomer, who leaves it out. */
  veteranOnly?: boolean;
  /** It closes at once unless a story sets the scene for it, so it is left to the stories. */
  storiesOnly?: boolean;
  /** Its scene is set by changing what only a realm may say, so no player of one is shown it. */
  withoutRealm?: boolean;
}

/** What a file `….sample.ts` may export as `windowSamples`: by the window's registered name, or any other. */
export type WindowSamples = Record<string, WindowSample>;

const files = import.meta.glob<{ windowSamples?: WindowSamples }>('/src/**/*.sample.ts');
const doors = import.meta.glob<{ windows?: object }>('/src/modules/*/feature.ts');
const folderOf = (path: string) => path.split('/').at(-2);

/** Every registered window, and what the features add. Some can't be shown here, and only `hasAll` names them, too. */
export async function loadWindowSamples(hasAll = false): Promise<WindowSamples> {
  const all: WindowSamples = Object.fromEntries([...windows.keys()].map((name) => [name, {}]));
  for (const [path, load] of Object.entries(doors))
    for (const name in (await load()).windows) all[name] = { feature: folderOf(path) };
  for (const [path, load] of Object.entries(files))
    for (const [name, sample] of Object.entries((await load()).windowSamples ?? {}))
      all[name] = { feature: folderOf(path), ...sample };
  const isShown = ({ storiesOnly, withoutRealm }: WindowSample) =>
    hasAll || (!storiesOnly && !(withoutRealm && Global.isSocketConnect));
  return Object.fromEntries(Object.entries(all).filter(([, sample]) => isShown(sample)));
}

let shown: () => UIBase | undefined = () => undefined;

// A sample waits for no turn: that comes with time, which may stand still here, and by then some are no news any more.
const take = Turns.take.bind(Turns);
Turns.take = (popup, show, ...terms) => (popup === shown() ? show() : take(popup, show, ...terms));

/** Opens it whether or not the player has unlocked it. Answers how to find the window, which may still be on its way. */
export function showSample(
  name: string,
  { type, of = name, params }: WindowSample,
): () => UIBase | undefined {
  if (type) {
    const page = AppModule.getInstance().viewOf(type);
    // A page keeps the frame that showed it last, and that is closed by now.
    if (page.parent && !page.parent.onStage) page.parent = layers.layUiContainer;
    shown = () => page;
    AppModule.getInstance().showView(type, params?.());
    return shown;
  }
  shown = () => UIManager.allModuleInstance[of];
  const { checkFunction } = UIManager;
  UIManager.checkFunction = undefined;
  Reflect.apply(UIManager.show, UIManager, [of, params?.()]);
  UIManager.checkFunction = checkFunction;
  return shown;
}

/** Closes a sample, and whatever it has opened. */
export function hideSample(window?: UIBase) {
  window?.hide();
  UIManager.hideAllUI();
  dialogs.closeAll();
}
