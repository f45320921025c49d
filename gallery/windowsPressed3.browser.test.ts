/*
 * Hands showPart part 2, counted from 0, of the same two modules.
 */
import { showPart } from './parts';

await showPart(
  2,
  () => import('./windowPresses'),
  () => import('./windowNews'),
);
