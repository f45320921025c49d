/** Its windows. */
export const FIRE_BOSS = 'FireBoss';
export const BLOOD_RETURN = 'BloodReturn';
