/*
 * Describes the rows of the activity icon table, in which `sysID` refers to a system, and offers
 * it as `tbActivityIconData`.
 */
import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TbActivityIcon extends record({ id: str, sysID: names('system', i32), iconSkin: str }) {}

export const systemOpenTables = {
  tbActivityIconData: byKey('activities_icon_1', TbActivityIcon),
};
