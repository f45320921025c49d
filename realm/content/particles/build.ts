// The 3D effects, with the pictures and materials that they share.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './writer';

const writer = new URL('./writer.ts', import.meta.url);

export const jobs = (): Job[] => [
  { name: 'all', sources: [writer], run: () => workshop.run<typeof work>(writer, 'work', undefined) },
];
