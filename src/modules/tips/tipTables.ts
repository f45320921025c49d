/*
 * Gives tips and notices by key, each from its own table.
 */
import { byKey, readLater } from '../../core/tables/readLater';
import { TipBaseVo, TipVo } from '../../core/tables/TipVo';

export const tipTables = new (readLater({
  tips: byKey('tip_1', TipVo),
  notices: byKey('tip_2', TipBaseVo),
}))();
