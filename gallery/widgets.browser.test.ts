// What all windows are made of, as it is drawn.
import { expect, test, vi } from 'vitest';
import { serverClock } from '../src/core/ServerClock';
import { HOUR } from '../src/core/timeUnits';
import { loader } from '../src/kit/load/Loader';
import { testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { Figures } from '../src/world/entity/figure/Figures';
import { drawnOf } from './drawnOf';
import { exhibit, loadViews } from './exhibits';
import { standWithoutGame } from './standWithoutGame';
import { stretchTexts } from './stretchTexts';
import { loading, until } from './waiting';

const NOON = new Date(2027, 0, 6, 12);
// Date, server time and chance are all fixed, so that what a view draws from them is the same on
// every run.
vi.setSystemTime(NOON);
vi.spyOn(serverClock, 'now', 'get').mockReturnValue(NOON.getTime());
vi.spyOn(Math, 'random').mockReturnValue(0.5);

// Others look each time whether it has come by now.
vi.spyOn(Figures.prototype, 'arrived').mockResolvedValue(true);

const shared = import.meta.glob(['/src/ui/**/*.ts', '!/src/ui/{spare,testing}/**', '!**/*.{test,sample}.ts']);
/**
 * The same files once more, as text, to search them for views; the patterns are repeated because
 * `import.meta.glob` takes only literals.
 */
const code = import.meta.glob<string>(
  ['/src/ui/**/*.ts', '!/src/ui/{spare,testing}/**', '!**/*.{test,sample}.ts'],
  { query: '?raw', import: 'default' },
);
const texts = await Promise.all(Object.values(code).map((load) => load()));
/**
 * Finds the views that shared code names itself: a call such as `view('ui.some.Box')` yields
 * `ui.some.Box`.
 */
const ownViews = texts.flatMap((text) =>
  Array.from(text.matchAll(/(?:[vV]iew|dialog)\(\s*'(ui\.[\w.]+)'/g), ([, name]) => name),
);
const stage = await testStage();
loader.basePath = '/web/';
await standWithoutGame();
await Promise.all(Object.values(shared).map((load) => load()));
const scenes = (await loadViews()).filter((name) => name.startsWith('widget.'));
const names = [...ownViews, ...scenes].sort();

/** Each begins at the same moment, for what turns or glows. */
const ROUND = HOUR;
let time = 0;
async function linesOf(name: string): Promise<string[]> {
  // Goes on to the next full round, never back: after a view that ended at ROUND + 48, floor gives
  // 1, and the next begins at 2 * ROUND.
  time = (Math.floor(time / ROUND) + 1) * ROUND;
  timer.update(time);
  const view = exhibit(name);
  await until(() => !loading && !loader.isBusy);
  for (let i = 0; i < 3; i++) timer.update((time += 16));
  stage.draw();
  const lines = [...drawnOf(view)].map((words) => words.join(', '));
  view.destroy();
  return lines;
}

/** Numbers that hang on the machine's font tell nothing. */
const sureOf = (line: string, other = '') => {
  // Compares word by word: "w 80" against "w 96" becomes "w ~", while equal words keep their
  // figures. Only the first run of digits in a word is replaced, and without a counterpart every
  // word with digits loses them.
  const others = other.split(' ');
  return line
    .split(' ')
    .map((word, i) => (word === others[i] ? word : word.replace(/\d+/, '~')))
    .join(' ');
};

test.for(names)('%s is drawn as noted', async (name) => {
  const lines = await linesOf(name);
  // Drawn a second time with wider and higher text, so that whatever moves along with the font
  // differs between the two. The stretch goes back to 0 before the next view is drawn.
  stretchTexts(2);
  const others = await linesOf(name);
  stretchTexts(0);
  const note = lines.map((line, i) => `${sureOf(line, others[i])}\n`).join('');
  await expect(
    note,
    'Shared code draws this otherwise. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`drawn/${name}.txt`);
});
