import { attributes } from '../../core/tables/derived';
import { i32, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A level of nobility; level 0 is everybody's. */
export class NobleVo extends record(
  {
    lv: u32,
    /** Gold from all top-ups that reaches it. */
    needRecharge: u32,
    magicName: str,
    magicPar: str,

    // Further entries that may be bought in a day: rare and abyss bosses, dungeons, the arena.
    worldBuy: i32,
    abyssBuy: i32,
    expCopy: i32,
    goldCopy: i32,
    treasure1Copy: i32,
    treasure2Copy: i32,
    weaponGod1: i32,
    weaponGod2: i32,
    arenaBuy: i32,

    // What it allows, unless 0: fights in the arena without watching, the exchange of the treasure hunt (which no window
    // offers yet), and its store.
    arenaCanQuick: i32,
    digPrecious: u32,
    lotteryPackages: u32,
  },
  { propertys: (row) => attributes(row.magicName, row.magicPar) },
) {}

/** The columns of daily purchases, by the number that other tables call them. */
export const copyWithNoble = [
  undefined,
  'worldBuy',
  'abyssBuy',
  'expCopy',
  'goldCopy',
  'treasure1Copy',
  'treasure2Copy',
  'weaponGod1',
  'weaponGod2',
  'arenaBuy',
] as const;

export type Allowance = NonNullable<(typeof copyWithNoble)[number]>;

export const MAX_NOBLE_LV = 15;

export const nobleTables = {
  /** By level. */
  NobleConfigObj: byKey('vip_guizuConfig_1', NobleVo, 'lv'),
};
