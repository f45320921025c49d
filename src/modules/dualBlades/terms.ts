/** Its window. */
export const DUAL_BLADES = 'DualBlades';

/** The system of the dual blades. */
export const ID_DUAL_BLADES = 15_171;
