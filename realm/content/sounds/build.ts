// Music and sound effects.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import { tunes } from './tunes';
import type { work } from './writer';

/**
 * Used twice by each job: as its listed source and as the module handed to the workshop.
 */
const writer = new URL('./writer.ts', import.meta.url);

const job = (name: string, what: Parameters<typeof work>[0]): Job => ({
  name,
  sources: [writer],
  run: () => workshop.run<typeof work>(writer, 'work', what),
});

/**
 * The last job's empty object names no tune.
 */
export const jobs = () => [...Object.keys(tunes).map((tune) => job(tune, { tune })), job('effects', {})];
