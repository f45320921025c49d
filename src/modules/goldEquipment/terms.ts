/** Its windows. */
export const GOLD_EQUIPMENT = 'GoldEquipment';
export const OTHER_GOLD_EQUIPMENT = 'GoldEquipment_other';
export const GoldEquipmentActivation = 'GoldEquipment_activation';

/** Its red dots: the realm tells of a set that can be raised, the page finds the pieces that one has a place for. */
export const RAISE_DOT = 'GoldEquipment_raise';
export const FILL_DOT = 'GoldEquipment_fill';

/** The systems of the sets, by their type. */
export const goldSystems = [151, 152, 153, 154] as const;

/** What a stone does that no gold body needs any more: it is paid for. */
export const HAND_IN_STONE = 'M_HandInStone';
export const TIP_STONE_NEEDED = 24_123;
