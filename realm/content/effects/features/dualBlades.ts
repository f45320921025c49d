/*
 * Keys hovering emblems by their place in two tables, blades from blade1 and souls from 22001, so
 * reordering rows renames effects.
 */
import { blades, souls } from '../../tables/bladeLooks';
import { hovering } from '../hovering';

const FOLDER = 'assets/WeaponCut';
const FIRST_SOUL = 22_001;

export const effects = Object.fromEntries([
  ...blades.map((look, i) => [`blade${i + 1}`, hovering(look, look.tint, FOLDER)]),
  ...souls.map((look, i) => [FIRST_SOUL + i, hovering(look, look.tint, FOLDER)]),
]);
