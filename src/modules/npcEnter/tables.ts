import { nested } from '../../core/tables/derived';
import { i8, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** `type` of an NPC's entry. */
export const EntryKind = { TRANSFER: 1, COPY: 2, EXCHANGE: 3 } as const;

export const FIRES = 3;
/** `type` of message 2626. */
export const LIGHT_NEXT = 0;

export const TIP_NO_EXCHANGE_LEFT = 129;
export const TIP_HEALTHY = 191;

/** One of the holy fires, from 1. */
export class FireBossVo extends record(
  {
    id: i8,
    /** Percent. */
    rate: i8,
    /** Items and counts; the first is what a try costs. */
    consume: str,
  },
  { consumeParam: (row) => nested(row.consume) },
) {}

export const npcEnterTables = {
  fireBossVos: byKey('map_fireBoss_1', FireBossVo),
  fireBossRows: byKey('map_fireBoss_2', TbValue),
};

/** Of the setting "NpcAddHp": a level, a number that nobody reads, and the fee from that level on. */
export function healingFee(setting: string, level: number): number {
  const [from, , fee = 0] = setting.split(';').map(Number);
  return level >= from ? fee : 0;
}
