// Whole evenings of players, on a clock that runs as fast as the machine allows: with an even seed somebody's first, with an
// odd one his second to seventh. `EVENINGS=20 SEED=5 SIDE=4`: how many, from which seed on, and how many side by side;
// `MINUTES=30` ends them sooner, and `KEEP=1` takes the client and the past evenings of the last run.
import { fork } from 'node:child_process';
import { existsSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundleClient } from '../e2e/harness/bundle';
import { BEGINNING, type EveningReport, type PhotographedFinding } from '../e2e/harness/Evening';
import { arrive } from '../realm/server/audit/arrive';
import { playEvening as play, sleepUntilNext } from '../realm/server/audit/playEvening';
import { testRealm } from '../realm/server/testRealm';
import { groupBy } from '../src/core/helpers/groupBy';
import { MINUTE } from '../src/core/timeUnits';
import type { Figures } from './run';

export const isLong = true;

const { EVENINGS = 8, SEED = 1, SIDE = 7, KEEP } = process.env;
const folder = join(import.meta.dirname, '../build/bench-evenings');
const worker = join(import.meta.dirname, 'eveningPage.ts');

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1];

/** "Talk × 12, Alert × 3" */
function commonest(words: readonly string[], most: number): string {
  const counts = [...groupBy(words, (word) => word)].map(([word, all]) => [word, all.length] as const);
  return counts
    .toSorted(([, a], [, b]) => b - a)
    .slice(0, most)
    .map(([word, count]) => `${word} × ${count}`)
    .join(', ');
}

/** By what they tell, without their numbers: the seeds of those that had it. */
const known = new Map<string, Set<number>>();

/** Each kind of finding is told once with its steps. */
function tellFinding(seed: number, { what, steps, picture }: PhotographedFinding) {
  const kind = what.replace(/\d+/g, '0').slice(0, 200);
  const seeds = known.get(kind);
  known.set(kind, (seeds ?? new Set()).add(seed));
  if (!seeds) console.log(`    ! ${seed}: ${what}\n        ${[...steps, picture ?? ''].join('\n        ')}`);
}

const LAST = 7;
const eveningOf = (seed: number) => (seed % 2 ? 2 + ((seed >> 1) % (LAST - 1)) : 1);
const pastBefore = (evening: number) => join(folder, `before-${evening}.json`);

/** Somebody comes every evening. Notes what the realm keeps of him before each of the later ones. */
function playPast(last: number) {
  if (last === 1 || existsSync(pastBefore(last))) return;
  const hero = arrive(testRealm({ stoppedAt: BEGINNING }), 1);
  for (let evening = 1; evening < last; evening++) {
    const began = hero.now;
    play(hero, evening === 1);
    sleepUntilNext(hero, began, () => {
      hero.player.save();
      const { state, kept } = hero.player.character;
      writeFileSync(pastBefore(evening + 1), JSON.stringify({ state, kept }));
    });
  }
}

/** Answers nothing when the process has died. */
function playEvening(seed: number): Promise<EveningReport | undefined> {
  const evening = eveningOf(seed);
  const child = fork(worker, [folder, String(seed), String(evening), pastBefore(evening)]);
  return new Promise((resolve) => {
    child.on('message', ({ finding, report }: { finding?: PhotographedFinding; report?: EveningReport }) => {
      if (finding) tellFinding(seed, finding);
      if (report) resolve(report);
    });
    child.on('exit', () => resolve(undefined));
  });
}

export async function run(): Promise<Figures> {
  if (!KEEP) await bundleClient(folder);
  const reports: EveningReport[] = [];
  const seeds = Array.from({ length: Number(EVENINGS) }, (_, i) => Number(SEED) + i);
  playPast(Math.max(...seeds.map(eveningOf)));
  const started = Date.now();
  const sit = async () => {
    for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
      const report = await playEvening(seed);
      if (!report) {
        console.log(`    ${seed}: ended without a report`);
        continue;
      }
      const { lv, minutes, lastTask, deaths, findings } = report;
      const counts = `${deaths.length} deaths, ${findings.length} findings`;
      const which = `${seed} (evening ${eveningOf(seed)})`;
      console.log(`    ${which}: level ${lv} in ${minutes} minutes, "${lastTask}", ${counts}`);
      reports.push(report);
    }
  };
  await Promise.all(Array.from({ length: Number(SIDE) }, sit));

  const newcomers = reports.filter(({ seed }) => eveningOf(seed) === 1);
  const tens = [...new Set(newcomers.flatMap(({ levels }) => Object.keys(levels)))].map(Number);
  const sum = (key: keyof EveningReport['rhythm']) =>
    reports.reduce((total, { rhythm }) => total + rhythm[key], 0);
  const played = sum('walking') + sum('fighting') + sum('reading') + sum('standing');
  const share = (key: keyof EveningReport['rhythm']) => `${((100 * sum(key)) / played).toFixed()} %`;
  const popups = reports.flatMap((report) => report.popups);
  for (const [kind, having] of [...known].toSorted(([, a], [, b]) => b.size - a.size))
    console.log(`    ${having.size} ×  ${kind.split('\n')[0]}  (${[...having].slice(0, 6).join(', ')})`);
  return {
    'evenings, and without a finding': `${reports.length}, ${reports.filter(({ findings }) => !findings.length).length}`,
    'hours played': (played / MINUTE / 60).toFixed(1),
    'times as fast as life': (played / (Date.now() - started)).toFixed(),
    'minutes to level (median)': tens
      .map((ten) => `${ten}: ${median(newcomers.flatMap(({ levels }) => levels[ten] ?? []))}`)
      .join(', '),
    'fighting, walking, reading, standing': [
      share('fighting'),
      share('walking'),
      share('reading'),
      share('standing'),
    ].join(', '),
    'popups an hour': `${(popups.length / (played / MINUTE / 60)).toFixed()}: ${commonest(popups, 60)}`,
    'deaths an evening': (reports.flatMap(({ deaths }) => deaths).length / reports.length).toFixed(1),
    'by whom, at which level': commonest(
      reports.flatMap(({ deaths }) => deaths),
      12,
    ),
  };
}
