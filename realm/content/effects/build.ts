// The frame animations that windows play on buttons, items and signs.
import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { work } from './painter';

const painter = new URL('./painter.ts', import.meta.url);
const features = new URL('./features/', import.meta.url);

/**
 * A job covers one list of effects, so a change in one feature's file leaves the other lists
 * alone.
 */
const job = (list: URL): Job => ({
  name: basename(list.pathname, '.ts'),
  sources: [painter, list],
  // Only the list's address goes to the thread, because the argument is copied and paint functions
  // can't be.
  run: () => workshop.run<typeof work>(painter, 'work', list.href),
});

export const jobs = (): Job[] => [
  job(new URL('./effects.ts', import.meta.url)),
  ...readdirSync(features).map((file) => job(new URL(file, features))),
];
