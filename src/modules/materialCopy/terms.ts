import type { Allowance } from '../noble/tables';
import type { TbMaterialCopy } from './tables';

/** The window of what a dungeon or a sweep pays. */
export const COPY_SETTLE_SWEEP = 'CopySettle_sweep';

/** The nobility's column that limits the purchases of each material dungeon. */
export const copyWithNoble: Readonly<Record<string, Allowance | undefined>> = {
  F400: 'treasure1Copy',
  F401: 'weaponGod2',
  F402: 'treasure2Copy',
  F403: 'goldCopy',
  F404: 'weaponGod1',
};

/** The last of a dungeon's levels up to which all are met. The first is always taken. */
export function currentLevel<L>(levels: readonly L[], isMet: (level: L) => boolean): L | undefined {
  const closed = levels.findIndex((level, i) => i > 0 && !isMet(level));
  return levels.at(closed < 0 ? -1 : closed - 1);
}

/** In place of a dungeon's id: all of them. */
export const ALL_COPIES = 'all';

/** The privilege card's right to sweep. */
export const SWEEPING = 10;

export type Reward = readonly [itemId: string, count: number];

/** What so many victories on a level pay. */
export const rewardsOf = ({ rewardArr }: TbMaterialCopy, victories: number): Reward[] =>
  rewardArr.map(([itemId, count = '1']) => [itemId, Number(count) * victories]);
