/*
 * Paints the login picture in layers on one sheet: first the mountains with three level peaks,
 * then buildings, trees, cranes and the swordsman on top, and last a shading of the whole. The
 * stands serve both the rock and what is placed on it, so moving one moves both together.
 */
import type { Canvas } from '../paint/board';
import { moods, mountains } from './landscape';
import { crane, pagoda, pavilion, petals, pine, plumBranch, swordsman } from './scenery';
import { shaded } from './scenes';

const [w, h] = [1920, 1080];

/** A swordsman on a lone peak asks the moon: the first thing that a player sees. */
export function loginScene(): Canvas {
  const mood = moods.moonrise;
  // All in parts of the height, x too: 1.6 for the tower is 1728 pixels.
  const hero = { x: 0.37, top: 0.575, width: 0.12, near: 0.97 };
  const tower = { x: 1.6, top: 0.6, width: 0.085, near: 0.66 };
  const hut = { x: 0.66, top: 0.56, width: 0.06, near: 0.4 };
  const moon = { x: 1.47, y: 0.285, r: 0.122 };
  const sheet = mountains(w, h, { mood, seed: 1, moon, stands: [hero, tower, hut] });
  const g = sheet.getContext('2d');

  pagoda(g, tower.x * h, tower.top * h + 6, 1.75, { fog: 0.22 });
  pine(g, tower.x * h - 40, tower.top * h + 14, 0.5, { flip: true, seed: 8, dark: '#1a2c33' });
  pavilion(g, hut.x * h, hut.top * h + 4, 1, { fog: 0.42 });

  crane(g, 1336, 452, 1.2, { lift: 1.05, tone: '#f6f3e4' });
  crane(g, 1432, 506, 0.88, { lift: 0.62, tone: '#e6e8df' });
  crane(g, 1346, 546, 0.72, { lift: 1.15, tone: '#dfe4dd' });

  const top = hero.top * h;
  pine(g, hero.x * h - 62, top + 44, 1.5, { flip: true, seed: 4 });
  swordsman(g, hero.x * h + 22, top + 7, 1.72);

  plumBranch(g, w + 20, 40, 400, Math.PI * 0.9, { seed: 58 });
  petals(g, w, h, 46, 12);

  return shaded(sheet, 0.72);
}
