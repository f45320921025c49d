// Skill files of the 3D engine, one of each type, and their sound. Only the page for effects plays them.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './skillFiles';

const writer = new URL('./skillFiles.ts', import.meta.url);

export const jobs = (): Job[] => [
  { name: 'all', sources: [writer], run: () => workshop.run<typeof work>(writer, 'work', undefined) },
];
