// Tests of how windows look, and that they leave nothing behind.
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventEnum } from '../src/core/EventEnum';
import { MessageManager } from '../src/core/MessageManager';
import { SECOND } from '../src/core/timeUnits';
import { Dialog } from '../src/kit/display/Dialog';
import { Node } from '../src/kit/display/Node';
import { timer } from '../src/kit/time/Timer';
import { ShortcutarItem } from '../src/modules/bottomBar/quickBar/ShortcutarItem';
import { ClientSocket } from '../src/net/ClientSocket';
import { MainBtnBase } from '../src/ui/main/MainBtnBase';
import { TickingLabel } from '../src/ui/main/TickingLabel';
import {
  heardBy,
  isWithin,
  type Leftovers,
  stillListening,
  stillTicking,
  wearOut,
} from '../src/ui/testing/leftovers';
import { UIBase } from '../src/ui/UIBase';
import { UIEnum } from '../src/ui/UIEnum';
import { asked } from './asked';
import { AT_LIMIT, atEdges, newsIn, restlessIn, subjectOf } from './atEdges';
import { edgesNear } from './edge';
import { noteWaits } from './pressed';
import { fillHands } from './samplePlayer';
import { turnAnswers } from './spokenRealm';
import { stretchTexts } from './stretchTexts';
import { hideSample, type WindowSample } from './windowSamples';
import {
  frames,
  isAsNoted,
  lastingOf,
  mainScreen,
  openSample,
  opensAnyway,
  samples,
  showAnew,
  turnPages,
} from './windowsAtNoon';
import { hiddenOf, placesOf, wordsOf } from './wordsOf';

/** A leak shows in a few rounds. Many are for the windows that stand for the kinds of all others. */
const FEW_ROUNDS = 5;
const MANY_ROUNDS = 100;
const wornHard: string[] = [UIEnum.ALERT, UIEnum.BAG, UIEnum.CREATE_ROLE, UIEnum.LOADING];

/** The main screen's buttons and skills come and go with what has opened, whatever window stands there. */
const isOfWindow = (part: object) => !(part instanceof MainBtnBase || part instanceof ShortcutarItem);
/** A time under a button of the main screen goes on while it is off the stage. */
const isMeant = (one: string) => one.startsWith(TickingLabel.name);
const stillAtWork = () => [...stillListening(isOfWindow), ...stillTicking().filter((one) => !isMeant(one))];

/** They hear the same in every window. */
const OF_FRAME = /^(BackStack|CommonModule) /;

function scaleOf(view: Node): string[] {
  if (view.destroyed) return [];
  const scale = view instanceof Dialog ? view.clientScale : view.scale;
  return scale === 1 ? [] : [`${Math.round(scale * 100)} % as large as drawn`];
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
    const stretch = 2 * (looks.length % 2);
    stretchTexts(stretch);
    const { calls } = vi.mocked(ClientSocket.send).mock;
    const before = calls.length;
    const look: string[] = [];
    const waits: [what: string, whose: unknown][] = [];
    const stop = noteWaits((...wait) => waits.push(wait));
    const waitsOf = (shown: UIBase) => {
      const own = waits.splice(0).filter(([, whose]) => isWithin(shown, whose));
      return [...new Set(own.map(([what]) => what))].sort();
    };
    window = await openSample(name, sample);
    const wait = stretch && SECOND / 2;
    for await (const view of turnPages(window, wait))
      look.push(
        ...scaleOf(view),
        ...wordsOf(view),
        ...new Set([...hiddenOf(view), ...placesOf(view)]),
        ...heardBy(window).filter((line) => !OF_FRAME.test(line)),
        ...waitsOf(window),
      );
    stop();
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
  stretchTexts(0);
  return [...growing, ...stillAtWork().filter((one) => !known.includes(one))];
}

/** What each page says where two things that its feature compares are just equal, if that is something else. */
async function* looksAtEdges(name: string, sample: WindowSample) {
  const window = await openSample(name, sample);
  for await (const view of turnPages(window)) {
    async function lookAnew() {
      await showAnew(window, name, sample);
      return [...new Set(window.isShow ? [...wordsOf(view), ...hiddenOf(view)] : ['it stays closed'])];
    }
    edgesNear();
    const usual = await lookAnew();
    const edges = edgesNear(sample.feature);
    const restless = restlessIn(usual, edges.length ? await lookAnew() : usual);
    const sure = (look: readonly string[]) => look.filter((line) => !restless.has(subjectOf(line)));
    const newsOf = (look: readonly string[]) => newsIn(sure(look), sure(usual));
    for (const look of await atEdges(lookAnew, (one) => newsOf(one).length > 0, edges))
      yield [`${AT_LIMIT}:`, ...newsOf(look)].join('\n  ');
  }
  hideSample(window);
  await frames();
}

test.for(samples)('opening and closing %s leaves nothing behind', async ([name, sample]) => {
  const [looks, richLooks, otherLooks, emptyLooks, requests]: string[][][] = [[], [], [], [], []];
  // What belongs to the main screen hears some things for good, once it is made.
  if (name in mainScreen) hideSample(await openSample(name, sample));
  const rounds = wornHard.includes(name) ? MANY_ROUNDS : FEW_ROUNDS;
  expect(await leaks(name, sample, rounds, looks, requests)).toEqual([]);
  const edges: string[] = [];
  for await (const line of looksAtEdges(name, sample)) edges.push(line);
  fillHands();
  await leaks(name, sample, 2, richLooks);
  onTestFinished(() => turnAnswers());
  turnAnswers('other');
  if (await opensAnyway(name, sample)) await leaks(name, sample, 2, otherLooks);
  turnAnswers('empty');
  if (await opensAnyway(name, sample)) await leaks(name, sample, 2, emptyLooks);
  // By the second all that it shows has arrived.
  const lines = lastingOf(looks.slice(1));
  for (const [heading, others] of [
    ['With plenty of everything:', richLooks],
    ['And in another state:', otherLooks],
    ['And with nothing there:', emptyLooks],
  ] as const) {
    const news = lastingOf(others).filter((line) => !lines.includes(line) && !lines.includes(`  ${line}`));
    if (news.length) lines.push(heading, ...news.map((line) => `  ${line}`));
  }
  lines.push(...edges);
  await isAsNoted(`looks/${name}.txt`, lines, `${name} says something else.`);
  const known = lastingOf(requests);
  await isAsNoted(`asked/${name}.txt`, known, `${name} asks for something else when it opens.`);
});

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
