/*
 * Opens one sample window after another, turns through its pages, and gathers what is too small to
 * press or read and which texts are misplaced. Samples that need clicks or commands are passed
 * over. Time stands still but for `settle`, which waits for loading, moves the timer on and draws,
 * so it has to run before each measuring. The test fails on any path that isn't a key of `known`.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../src/core/EventEnum';
import { MessageManager } from '../src/core/MessageManager';
import { loader } from '../src/kit/load/Loader';
import { testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { misplacedTexts } from './misplacedTexts';
import { standWithoutGame } from './standWithoutGame';
import { tooSmall } from './thumbSizes';

/** What may stay small, and why. */
const known: Record<string, string> = {
  'panle_list > ECTreeItem': 'a tree of many rows, each nearly as wide as the page',
  'box_ui > chooser > box_zsbtns > type': 'eight tabs in the height of a page',
  'list1 > list_link > type': 'links under each other, in a guide that is read',
  'list2 > list_link > type': 'links under each other, in a guide that is read',
  'list2 > txt_input': 'the window for commands, which no player sees',
  attrName: 'words that rise from a mount',
  attrNum: 'and their figures',
  'list > Box': 'lines of a tooltip, which do nothing',
  'box_ui > box_stage > box_icon2 > img_tip': 'what an empty slot of the runes waits for, below it',
};

const stage = await testStage();
// Drawing still runs through all its calls, but the GPU fills no pixels: only places and sizes are
// measured here.
stage.renderer.gl.enable(stage.renderer.gl.RASTERIZER_DISCARD);
await standWithoutGame();
/**
 * Imported only now, since this module loads its samples while it is evaluated, and a static
 * import would run before the stage and the tables are there.
 */
const { close, openWhole, pages, stops, turnTo } = await import('./tourGuide');

let time = 1e7;
let loading = 0;
MessageManager.on(EventEnum.WINDOWS_LOADING, null, (count) => (loading = count));

async function settle() {
  const isBusy = () => !!loading || loader.isBusy;
  await vi.waitFor(() => expect(isBusy()).toBe(false), { interval: 5 });
  for (let i = 0; i < 3; i++) timer.update((time += 500));
  stage.draw();
}

test('on a phone every control fits a thumb, and every text can be read', async () => {
  const found = new Map<string, string>();
  const measure = (name: string) => {
    // The main screen below a window is none of its texts.
    const misplaced = stage.children.flatMap((layer) => layer.children.flatMap(misplacedTexts));
    // Keyed by path, so a part shared by several windows is reported once, with the window
    // measured last.
    for (const { path, what } of [...tooSmall(), ...misplaced]) found.set(path, `${what} (${name})`);
  };
  // What is only reached by clicks or with the realm's help has the same parts.
  for (const { name, clicks, commands } of stops) {
    if (clicks.length || commands.length) continue;
    await openWhole(name);
    await settle();
    measure(name);
    // The first page has been measured above, as the one taken to be open.
    for (const page of pages().slice(1)) {
      turnTo(page);
      await settle();
      measure(name);
    }
    close();
  }
  // Paths must match whole; an entry then reads "path: 13 × 13 (window)".
  const news = [...found].filter(([path]) => !(path in known)).map((entry) => entry.join(': '));
  expect(news.sort()).toEqual([]);
});
