/** Windows that no other feature opens. */
export const GET_EQUIPMENTCOLLECTION_RESULT = 'EquipmentCollection_result';
export const EQUIPMENT_COLLECTION = 'EquipmentCollection';

/** The kind of equipment of the guards (`subType` of `EquipVo`). */
export const GUARD_EQUIP = '406';
