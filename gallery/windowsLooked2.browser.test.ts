/*
 * Hands showPart part 1, counted from 0, of the window looks.
 */
import { showPart } from './parts';

await showPart(1, () => import('./windowLooks'));
