/** Its windows. */
export const TREASURE_MAP_END = 'Common_treasureMapEnd';
export const TREASURE_MAP_ENTER = 'TreasureMapUse_enter';
export const TREASURE_MAP_USE = 'TreasureMapUse_use';

/** A dig is under way in all but the first. */
export const DigStatus = { NONE: 0, SEEK_TREASURE: 1, WAIT_DIG: 2, DIGGING: 3 } as const;
export type DigStatus = (typeof DigStatus)[keyof typeof DigStatus];

/** Milliseconds. */
export const DIG_TIME = 5000;

export const LINK_MORE_MAPS = 588;

export const TIP_DUG_ENOUGH = 644;
export const TIP_NO_MAP_HERE = 645;

/** The day's maps, and those that were given back. */
export interface Uses {
  readonly cangBaoTuUseCount: number;
  readonly cangBaoTuExtCount: number;
}

/** Whether a map still leads to a treasure today. Only those that the setting "itemId" names are counted. */
export const mayDig = (
  mapId: string,
  { cangBaoTuUseCount, cangBaoTuExtCount }: Uses,
  setting: (key: string) => string,
) =>
  !setting('itemId').split(';').includes(mapId) ||
  cangBaoTuUseCount < Number(setting('maxUse')) ||
  cangBaoTuExtCount !== 0;
