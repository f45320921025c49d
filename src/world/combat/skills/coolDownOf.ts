/** In the column `mod` of a skill's level: the faster its caster strikes, the sooner it comes again. */
export const QUICKENED = 'quickened';

/** In milliseconds. */
export const coolDownOf = (cdTime: number, mod = '', attackSpeed = 1) =>
  mod.includes(QUICKENED) ? Math.round(cdTime / (attackSpeed || 1)) : cdTime;
