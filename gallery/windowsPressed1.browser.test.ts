/*
 * Hands showPart part 0, the first, of the presses and news.
 */
import { showPart } from './parts';

await showPart(
  0,
  () => import('./windowPresses'),
  () => import('./windowNews'),
);
