/** Asked before an exchange that takes gold as well. */
export const TIP_EXCHANGE = 51_133;

/** Its windows. */
export const FIRE_BOSS = 'FireBoss';
export const BLOOD_RETURN = 'BloodReturn';
