// Music and sound effects.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './writer';

const writer = new URL('./writer.ts', import.meta.url);

export const jobs = (): Job[] =>
  (['music', 'effects'] as const).map((name) => ({
    name,
    sources: [writer],
    run: () => workshop.run<typeof work>(writer, 'work', name),
  }));
