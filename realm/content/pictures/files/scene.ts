/*
 * Gives two ground shadows and a glowing name picture for each map, whose id becomes the file name
 * and whose name becomes the lettering.
 */
import { maps } from '../../maps';
import { caption, sized } from '../parts/makers';
import { shadowSpot } from '../parts/scene';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'assets/base/shadow.png': sized(72, 76, shadowSpot),
  /** Below an escort cart. */
  'assets/base/fw.png': sized(320, 150, shadowSpot),
  ...Object.fromEntries(
    maps.map(({ id, name }) => [`assets/mapTitleName/${id}.png`, caption(name, 30, { glow: '#ffb45c' })]),
  ),
};
