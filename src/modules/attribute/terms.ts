/** Settings: which pieces others see. */
export const FASHION_WEAPON_VISIBLE = 61;
export const FASHION_CLOTH_VISIBLE = 62;
export const FASHION_WING_VISIBLE = 63;
