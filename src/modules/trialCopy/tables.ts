/*
 * Declares the feature's two tables, the trials and a list of text parameters, each with its row
 * type.
 */
import { str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbTrialCopy } from './TbTrialCopy';

export class TbParam extends record({ id: str, param: str }) {}

export const trialCopyTables = {
  tbTrialCopyData: byKey('map_trialCopy_1', TbTrialCopy),
  tbTrialConfigData: byKey('vip_trialConfig_1', TbParam),
};
