/*
 * Two hovering emblems for the same folder, differing in shape, materials and tint.
 */
import { hovering } from '../hovering';

export const effects = {
  chest: hovering({ shape: 'open-treasure-chest', of: ['wood', 'gold'] }, '#ffb02e', 'assets/FirstTopUp'),
  gift: hovering({ shape: 'present', of: ['ruby', 'gold'] }, '#ff7a4a', 'assets/FirstTopUp'),
};
