import { i8, list, str } from './fieldTypes';
import { record } from './record';

/** A level of the experience dungeon. */
export class ExpCopyBase extends record(
  {
    id: i8,
    checkmagic: str,
    /** Level that the player needs. */
    checklv: str,
    monsterId: str,
    reward: list(';'),
  },
  {
    /** The reward entries by their first part. */
    score: (row): Record<string, string[]> =>
      Object.fromEntries(row.reward.map((entry) => entry.split(',')).map((parts) => [parts[0], parts])),
  },
) {}
