// What client and realm must agree on about recycling.

import { GameEnum } from '../../core/GameEnum';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import type { EquipVo } from '../../core/tables/EquipVo';

/** The person who recycles, and the privileges to do without him and to have it done by itself. */
export const RECYCLER = 1001;
export const REMOTE_RECYCLING = 8;
export const AUTO_RECYCLING = 21;

/** The best quality that it takes of what its owner may still want to wear. */
const RECYCLED_QUALITY = 3;

/** What lies there and won't be worn goes whatever its quality: nothing else would take it, and it would fill his bag for good. */
export const isRecyclable = (template: EquipVo | undefined, isIdle = false): boolean =>
  template?.subType === GameEnum.NOMAL_EQUIP && (isIdle || template.quality <= RECYCLED_QUALITY);

/** What recycling gives beside money. */
export const STONE = 'I3309001';

export interface Proceeds {
  readonly money: number;
  readonly stones: number;
}

/** The table of rewards, by rebirth level and quality. */
type Rewards = Readonly<
  Record<string, { rewardname: readonly string[]; reward: readonly string[] } | undefined>
>;

/** `bonus` is the share that the VIP level adds. Pieces without a row bring nothing. */
export function proceedsOf(pieces: readonly EquipVo[], table: Rewards, bonus: number): Proceeds {
  const rows = pieces.flatMap(({ rct, quality }) => table[`${rct}_${quality}`] ?? []);
  const total = (kind: string) => {
    const sum = rows.reduce(
      (all, row) => all + (parseInt(row.reward[row.rewardname.indexOf(kind)], 10) || 0),
      0,
    );
    return NumberUtils.cut(sum * (1 + bonus));
  };
  return { money: total('e_AddMoney'), stones: total('e_AddPlayerExp') };
}
