// The frame animations that windows play on buttons, items and signs.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './painter';

const painter = new URL('./painter.ts', import.meta.url);

export const jobs = (): Job[] => [
  { name: 'all', sources: [painter], run: () => workshop.run<typeof work>(painter, 'work', undefined) },
];
