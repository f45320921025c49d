// Two small scenes in the 3D engine's own format, and some models. Only the page for scenes shows them.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './sceneFiles';

const writer = new URL('./sceneFiles.ts', import.meta.url);

export const jobs = (): Job[] => [
  { name: 'all', sources: [writer], run: () => workshop.run<typeof work>(writer, 'work', undefined) },
];
