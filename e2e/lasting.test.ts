// The short form of `npm run bench -- lasting`. It compares counts: the heap's size and times depend on the machine.
import { expect, test } from 'vitest';
import type * as display from '../src/kit/display/Node';
import type * as kit from '../src/kit/stage/Stage';
import type * as time from '../src/kit/time/Timer';
import { UIEnum } from '../src/ui/UIEnum';
import { huntingGrounds, Outing } from './harness/Outing';
import { type Counts, takeStock } from './harness/takeStock';
import { openRealm } from './playAs';

const realm = await openRealm();

/** Pools and caches grow whenever a fight needs more than any before; a leak grows in every round. */
const MOST_ROUNDS = 12;

const grown = (before: Counts, after: Counts) =>
  (Object.keys(after) as (keyof Counts)[]).filter((count) => after[count] > before[count]);

test('hunts, map switches and windows leave nothing behind', async () => {
  const outing = await Outing.begin(realm);
  const { player } = outing.playing;
  const stocks: Counts[] = [];
  const round = async () => {
    await outing.hunt(huntingGrounds[0]);
    for (const window of [UIEnum.BAG, UIEnum.SHOP]) await outing.lookInto(window);
    stocks.unshift((await outing.rest()).counts);
    return stocks[0];
  };

  let growing = Object.keys(await round());
  while (growing.length && stocks.length < MOST_ROUNDS) {
    await round();
    growing = grown(stocks[1], stocks[0]).filter((count) => growing.includes(count));
  }
  expect(growing, JSON.stringify(stocks.toReversed())).toEqual([]);

  // What is held off the stage is found.
  await player.page.evaluate(async () => {
    const { Node } = await eyes.load<typeof display>('/src/kit/display/Node.ts');
    const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
    const { timer } = await eyes.load<typeof time>('/src/kit/time/Timer.ts');
    const { gl } = stage.renderer;
    for (let i = 0; i < 1000; i++) {
      const buffer = gl.createBuffer();
      gl.bindBuffer(gl.COPY_READ_BUFFER, buffer);
      timer.loop(60_000, new Node().on('click', buffer, Date.now), Date.now);
    }
  });
  expect(grown(stocks[0], (await takeStock(player)).counts)).toEqual(
    expect.arrayContaining(['glObjects', 'listeners', 'timers', 'nodes']),
  );
});
