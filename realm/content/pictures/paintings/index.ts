import type { Canvas } from '../paint/board';
import { moods, mountains } from './landscape';

/** Big pictures, each painted by a worker of its own; .jpg where nothing shines through. */
export const paintings: Record<string, () => Canvas> = {
  'bigImage/LoginGame/bg.jpg': () => mountains(1920, 1080, { mood: moods.moonrise, seed: 1 }),
};
