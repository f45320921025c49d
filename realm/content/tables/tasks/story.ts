// The main line. `realm/server/audit/newcomer.test.ts` plays all of it.
import type { Step } from './Step';
import { theDream } from './theDream';
import { theSeal } from './theSeal';

export const story: Step[] = [...theSeal, ...theDream];

/** The id of the main task with that title, for the rows of other features: `task: mainTask('灰狼成群')`. */
export function mainTask(title: string): string {
  const step = story.find((one) => one.title === title);
  if (!step) throw new Error(`There is no main task "${title}"`);
  return String(step.id);
}
