// A page for development: shows any view or window by its name. It is not part of the build.
import type { Node } from '../src/kit/display/Node';
import { createStage, stage } from '../src/kit/stage/Stage';
import { exhibit, loadViews } from './exhibits';
import { registerFigures } from './figures';
import { standWithoutGame } from './standWithoutGame';
import { hideSample, loadWindowSamples, showSample } from './windowSamples';

/**
 * The names stand in the order of the constants; the page must hold all three elements.
 */
const [panel, search, list] = ['aside', 'input', 'ul'].map((name) =>
  document.querySelector<HTMLElement>(name)!,
);

const canvas = document.querySelector('canvas')!;
await createStage({ canvas, designWidth: 1280, designHeight: 720, background: '#39424a' });
stage.start();
await standWithoutGame();
registerFigures();
const views = await loadViews();
const samples = await loadWindowSamples();

let shown: Node | undefined;
let shownWindow: ReturnType<typeof showSample> | undefined;

function open(name: string) {
  // Whatever is open goes first, be it a view or a window. A sample wins over a view of the same
  // name, and an empty name just clears the stage.
  shown?.destroy();
  shown = undefined;
  hideSample(shownWindow?.());
  if (name in samples) shownWindow = showSample(name, samples[name]);
  else if (name) shown = exhibit(name);
  for (const link of list.querySelectorAll('a'))
    link.toggleAttribute('aria-current', link.textContent === name);
  document.title = name || 'Gallery';
}

function showList(words: string) {
  // Every part must occur, in any order and case. An empty search gives one empty part, which all
  // names include, so all are listed.
  const parts = words.toLowerCase().split(/\s+/);
  const names = [...Object.keys(samples), ...views].filter((name) =>
    parts.every((part) => name.toLowerCase().includes(part)),
  );
  list.replaceChildren(
    ...names.map((name) => {
      const link = Object.assign(document.createElement('a'), { textContent: name, href: `?view=${name}` });
      link.addEventListener('click', (event) => {
        // The page must not load anew. As `pushState` fires no `popstate`, the view is opened
        // here; back and forward go through the listener below.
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

const wanted = () => new URLSearchParams(location.search).get('view') ?? '';

search.addEventListener('input', () => showList((search as HTMLInputElement).value));
window.addEventListener('popstate', () => open(wanted()));
window.addEventListener('keydown', (event) => {
  if (event.key !== 'Tab') return;
  event.preventDefault();
  panel.hidden = !panel.hidden;
});

// The links must exist before `open` can mark the current one.
showList('');
panel.hidden = !!wanted();
open(wanted());
// Set last, so whoever waits for it finds the first view already opened.
document.documentElement.dataset.ready = 'true';
