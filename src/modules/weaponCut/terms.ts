/** Its window. */
export const WEAPONCUT = 'WeaponCut';
