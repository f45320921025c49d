// The main line. `realm/server/audit/newcomer.test.ts` plays the first evening's part of it.
import { gatherables } from './gatherables';
import type { FirstStep, Step } from './Step';
import { theDream } from './theDream';
import { theSeal } from './theSeal';
import { theSeven } from './theSeven';

/** The first evening's. */
export const story: FirstStep[] = [...theSeal, ...theDream];

const parts: Step[][] = [story, ...theSeven.map(({ steps }) => steps)];
export const mainLine = parts.flat();

/** By evening, the id of the step behind which its chapter is over; more may be told there. */
export const chapterEnds: string[] = parts.map((steps) => {
  const [end, ...others] = steps.filter(({ endsChapter }) => endsChapter);
  if (!end || others.length)
    throw new Error(`One step behind "${steps[0].title}" has to be its \`endsChapter\``);
  return String(end.id);
});

/** By the id of a step and what he has chosen before, the one that takes its place. */
export const turns: Record<string, Record<string, string> | undefined> = Object.fromEntries(
  mainLine.map(({ id, after = {} }) => [id, idsIn(after)]),
);

/** By the id of a step, which evening's it is: the first is 0. */
export const eveningOf: Record<string, number | undefined> = Object.fromEntries(
  parts.flatMap((steps, evening) =>
    steps.flatMap(({ id }) => [id, ...Object.values(turns[id] ?? {})].map((one) => [one, evening])),
  ),
);

/** By the id of a step, the time that he has from each thing that he finds to the next. */
export const haste: Record<string, [seconds: number, late: string] | undefined> = Object.fromEntries(
  mainLine.map(({ id, find }) => [id, find?.within]),
);

function idsIn(after: NonNullable<Step['after']>): Record<string, string> {
  const things = Object.keys(after) as (keyof typeof after)[];
  return Object.fromEntries(things.map((thing) => [gatherables[thing].id, String(after[thing]!.id)]));
}

/** The last task of each part, and the first of the next, and for which level that is. */
export const sequels: Record<string, { first: string; level: number } | undefined> = Object.fromEntries(
  theSeven.flatMap(({ level, steps }, i) => {
    const last = parts[i].at(-1)!;
    const ids = [String(last.id), ...Object.values(turns[last.id] ?? {})];
    return ids.map((id) => [id, { first: String(steps[0].id), level }]);
  }),
);

/**
 * By the id of a step that the line has no more, the one that stood before it: whoever is still at the first goes on behind the
 * second. An entry stays for good, for nobody knows when a player comes back, and it keeps the id from meaning something else.
 */
export const goneSteps: Record<string, string | undefined> = {
  10032: '10031',
  10034: '10033',
  10035: '10033',
  10036: '10033',
  10037: '10033',
  10051: '10050',
};

/** The id of the main task with that title, for the rows of other features: `task: mainTask('灰狼成群')`. */
export function mainTask(title: string): string {
  const step = mainLine.find((one) => one.title === title);
  if (!step) throw new Error(`There is no main task "${title}"`);
  return String(step.id);
}
