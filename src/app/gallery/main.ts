// A page for development: shows any view or window by its name. It is not part of the build.
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Node } from '../../kit/display/Node';
import { loader } from '../../kit/load/Loader';
import { createStage, stage } from '../../kit/stage/Stage';
import { addLayers } from '../../ui/layers';
import { UIManager } from '../../ui/UIManager';
import { registerWindows, windows } from '../../ui/windows';
import { gameWindows } from '../game/features';
import { startWindows } from '../startup/startWindows';
import { exhibit, loadViews } from './exhibits';
import { registerFigures } from './figures';
import { bringSamplePlayer } from './samplePlayer';
import { windowSamples } from './windowSamples';

/**
 * The names stand in the order of the variables, and the page must hold one of each.
 */
const [panel, search, list] = ['aside', 'input', 'ul'].map((name) =>
  document.querySelector<HTMLElement>(name)!,
);

loader.basePath = '/web/';
const canvas = document.querySelector('canvas')!;
await createStage({ canvas, designWidth: 1280, designHeight: 720, background: '#39424a' });
stage.start();
addLayers();
// The game has these before its first window opens.
const shared = ['Common', 'GameMain', 'ButtonTitle'].map((name) => `${loader.atlasPath}${name}.atlas`);
await loader.load(shared);
const tables = await loader.load('assets/data/all.data', { type: 'bytes' });
if (tables) {
  Global.initTable(tables);
  Lang.parser();
}
bringSamplePlayer();
// Where both have a window of the same name, the later spread wins, so the game's replaces that of
// the start.
registerWindows({ ...startWindows, ...gameWindows });
registerFigures();
const views = await loadViews();

let shown: Node | undefined;

function open(name: string) {
  // An exhibit is held only by `shown`, so it is destroyed here; windows are left to the manager.
  shown?.destroy();
  shown = undefined;
  UIManager.hideAllUI();
  // A registered window goes before a view of the same name. Without a name the stage is just
  // emptied.
  if (windows.has(name)) UIManager.show(name, windowSamples[name]);
  else if (name) shown = exhibit(name);
  for (const link of list.querySelectorAll('a'))
    link.toggleAttribute('aria-current', link.textContent === name);
  document.title = name || 'Gallery';
}

function showList(words: string) {
  // Each word must occur somewhere in the name, in any order and case: "shop main" finds
  // "MainShopView". A blank search yields one empty part, which every name contains, so all are
  // listed.
  const parts = words.toLowerCase().split(/\s+/);
  const names = [...windows.keys(), ...views].filter((name) =>
    parts.every((part) => name.toLowerCase().includes(part)),
  );
  list.replaceChildren(
    ...names.map((name) => {
      const link = Object.assign(document.createElement('a'), { textContent: name, href: `?view=${name}` });
      link.addEventListener('click', (event) => {
        // The link keeps a real address, but following it would load the page anew. `pushState`
        // fires no `popstate`, hence the call of `open` by hand.
        event.preventDefault();
        history.pushState(null, '', link.href);
        open(name);
      });
      const item = document.createElement('li');
      item.append(link);
      return item;
    }),
  );
}

/**
 * Read afresh at each call, as the address changes with every link and step through the history.
 */
const wanted = () => new URLSearchParams(location.search).get('view') ?? '';

search.addEventListener('input', () => showList((search as HTMLInputElement).value));
window.addEventListener('popstate', () => open(wanted()));
window.addEventListener('keydown', (event) => {
  if (event.key !== 'Tab') return;
  event.preventDefault();
  panel.hidden = !panel.hidden;
});

showList('');
panel.hidden = !!wanted();
open(wanted());
// Set only once everything awaited above is loaded and the first `open` has returned; an error
// before that leaves it unset.
document.documentElement.dataset.ready = 'true';
