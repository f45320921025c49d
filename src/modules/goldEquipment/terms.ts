/** Its windows. */
export const GOLD_EQUIPMENT = 'GoldEquipment';
export const OTHER_GOLD_EQUIPMENT = 'GoldEquipment_other';
