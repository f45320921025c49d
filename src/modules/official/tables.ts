import { nested } from '../../core/tables/derived';
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** What the kills for a rank are counted by. */
export const KillType = { MONSTER: 1, BOSS: 2 } as const;

/** An official rank. Its red packet is earned by kills, and with it comes the next rank. */
export class RedPacketVo extends record(
  {
    id: i32,
    /** "九品·亭长" */
    name: str,
    level: i32,
    /** Types of monsters and their kills: "1,200;2,1". */
    kills: str,
    rewardMagic: str,
    rewardParam: str,
  },
  {
    needs: (row) =>
      row.kills
        ? nested(row.kills).map(([type, count]) => ({ type: Number(type), count: Number(count) }))
        : [],
  },
) {
  /** What its packet still asks for, of the kills since the rank was reached. */
  missing(kills: Readonly<Record<string, number | undefined>>) {
    return this.needs.filter(({ type, count }) => (kills[type] ?? 0) < count);
  }
}

/** Everybody's, also while the server names none. */
export const FIRST_RANK = 1;

export const officialTables = { redPacketVo: byKey('hongbao_1', RedPacketVo) };
