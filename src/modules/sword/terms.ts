import type { Read } from '../../core/tables/readLater';
import { soulSlots, type swordTables } from './tables';

/** Its windows. */
export const SWORD_TIP = 'Tipscommon_sword';
export const SWORD_RATE_UP = 'Tipscommon_swordRateUp';
export const SWORD_ITEM = 'Sword_item';
export const SWORD_RESOLVE = 'Sword_resolve';

/** The soul slots that a sword of that quality opens. */
export const openSlots = (rows: Read<typeof swordTables>['swordPosOpenVos'], quality: number) =>
  soulSlots.filter((slot) => rows[slot]?.needGod <= quality);
