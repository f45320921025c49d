import { numeric, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A named setting of the lucky boom. */
export class BigBoomVo extends record({ id: str, value: numeric }) {}

/** The day's most drops, the seconds until a drop claims itself, and the energy that makes one count. */
export type BoomSetting = 'dayMaxCount' | 'popUpCloseCd' | 'ringProgress';

export const luckyBoomTables = { BigBoom: byKey('item_daBao_1', BigBoomVo) };
