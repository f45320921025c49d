// Tests of what an open window makes of what the realm tells it.
import { test } from 'vitest';
import { Global } from '../src/core/Global';
import { HongdianManager } from '../src/ui/hongdian/HongdianManager';
import { heardBy } from '../src/ui/testing/leftovers';
import { Turns } from '../src/ui/Turns';
import { UIEnum } from '../src/ui/UIEnum';
import { passFailures, restlessIn, subjectOf } from './atEdges';
import { ModelsAsNow } from './modelsAsNow';
import { allNews, type News } from './newsFor';
import { listen } from './pressed';
import { settled } from './waiting';
import { hideSample, type WindowSample } from './windowSamples';
import { frames, isAsNoted, openSample, samples, showAnew, turnPages } from './windowsAtNoon';
import { hiddenOf, wordsOf } from './wordsOf';

const [MOST_BRIEF, MOST_LINES] = [2, 8];

/** With what the sample has brought. */
const modelsAsNow = () =>
  new ModelsAsNow([], {
    ...Global.model,
    dots: HongdianManager.instance,
    notices: Global.model.tabBase.tbNoticeButtonData,
  });

const countOf = (lines: readonly string[], one: string) => lines.filter((line) => line === one).length;

/** Lines that stand there more or less often than before, and "not" those that have gone with nothing in their place. */
function changesIn(now: readonly string[], before: readonly string[]): string[] {
  const told = [...new Set(now)].flatMap((line) => {
    const [count, former] = [countOf(now, line), countOf(before, line)];
    if (count === former) return [];
    if (count > 1) return `${line}, ${count} times`;
    return former ? `${line}, once` : line;
  });
  const subjects = new Set(now.map(subjectOf));
  const gone = [...new Set(before)].filter((line) => !subjects.has(subjectOf(line)));
  return [...told, ...gone.map((line) => `not ${line}`)];
}

/** What changes in what the window shows, at once and later; and what it does then. */
async function changesBy({ happen, always }: News, look: () => string[], usual: readonly string[]) {
  const done: string[] = [];
  const stops = [listen((what) => done.push(what)), passFailures()];
  try {
    happen();
    await settled();
  } catch {
    done.push('fails');
  }
  const soon = look();
  await frames();
  for (const stop of stops) stop();
  const later = look();
  const brief = [...new Set(soon)].filter((line) => !usual.includes(line) && !later.includes(line));
  const changes = [
    ...brief.slice(0, MOST_BRIEF).map((line) => `for a moment ${line}`),
    ...changesIn(later, usual).slice(0, MOST_LINES),
  ];
  const own = [...new Set(done)].filter((what) => !`${always}\n`.includes(`\n  ${what}\n`));
  return changes.length ? [...own, ...changes] : [];
}

async function newsOf(name: string, sample: WindowSample): Promise<string[]> {
  const found = new Map<string, Set<string>>();
  const newsFor = await allNews();
  // What was told has begun one that nobody ends, and some windows would wait for that.
  Turns.isFighting = () => false;
  const window = await openSample(name, sample);
  for await (const view of turnPages(window)) {
    async function begin() {
      await showAnew(window, name, sample);
      // Some ask for more once they know the first.
      await frames();
    }
    const lookAtAll = () => (window.isShow ? [...wordsOf(view), ...hiddenOf(view)] : ['it is closed']);
    await begin();
    const models = modelsAsNow();
    const first = lookAtAll();
    await frames();
    const restless = restlessIn(first, lookAtAll());
    const look = () => lookAtAll().filter((line) => !restless.has(subjectOf(line)));
    let usual = look();
    const events = heardBy(window).flatMap((line) => line.split(' hears ')[1].split(' '));
    for (const news of newsFor(events)) {
      const changes = (await changesBy(news, look, usual)).join('\n  ');
      models.bringBack();
      if (!changes) continue;
      found.set(changes, (found.get(changes) ?? new Set()).add(news.words));
      await begin();
      usual = look();
    }
  }
  hideSample(window);
  await frames();
  return [...found].map(([changes, words]) => `${[...words].join(', ')}:\n  ${changes}`);
}

/** It shows once in a page's life. */
const isLasting = ([name]: [string, WindowSample]) => name !== UIEnum.CREATE_ROLE;

test.for(samples.filter(isLasting))('%s shows what it is told while it is open', async ([name, sample]) => {
  const lines = await newsOf(name, sample);
  await isAsNoted(`news/${name}.txt`, lines, `${name} makes something else of what it is told.`);
});
