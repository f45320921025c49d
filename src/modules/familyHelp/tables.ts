/*
 * Gives `FamilyHelpModel` its `helpSet`, whose settings are looked up by key.
 */
import { byKey } from '../../core/tables/readLater';
import { TbValue } from '../../core/tables/simpleRecords';

export const familyHelpTables = {
  helpSet: byKey('family_familyHelp_1', TbValue),
};
