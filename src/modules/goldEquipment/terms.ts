/** Its windows. */
export const GOLD_EQUIPMENT = 'GoldEquipment';
export const OTHER_GOLD_EQUIPMENT = 'GoldEquipment_other';
export const GoldEquipmentActivation = 'GoldEquipment_activation';

/** The systems of the sets, by their type. */
export const goldSystems = [151, 152, 153, 154] as const;
