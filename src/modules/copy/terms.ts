import type { Allowance } from '../noble/tables';

/** The nobility's column that limits the purchases of each material dungeon. */
export const copyWithNoble: Readonly<Record<string, Allowance | undefined>> = {
  F400: 'treasure1Copy',
  F401: 'weaponGod2',
  F402: 'treasure2Copy',
  F403: 'goldCopy',
  F404: 'weaponGod1',
};

/** In place of a material dungeon's id: all of them. */
export const ALL_COPIES = 'all';

/** The last of a dungeon's levels up to which all are met. The first is always taken. */
export function currentLevel<L>(levels: readonly L[], isMet: (level: L) => boolean): L | undefined {
  const closed = levels.findIndex((level, i) => i > 0 && !isMet(level));
  return levels.at(closed < 0 ? -1 : closed - 1);
}

/** Milliseconds: the two limits of a level together. */
export function timeLimitOf({ conditionTime }: { conditionTime: string }): number {
  const [first = 0, second = 0] = conditionTime.split(',').map((part) => parseInt(part) || 0);
  return first + second;
}

/** Seconds by which a wave of the experience dungeon is announced. */
export const WAVE_WARNING = 5;
