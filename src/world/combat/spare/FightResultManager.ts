import { FightResultManager as Used } from '../results/FightResultManager';
import { FightResultPool } from '../results/FightResultPool';

/** `FightResultManager` with the kills that wait for their blow. */
export class FightResultManager extends Used {
  /** Takes out the first waiting record of somebody whom the player has killed, and answers his key. */
  static getDeathId(id: string): string {
    const records = FightResultPool.Instance.getResult(id) ?? [];
    const index = records.findIndex(({ isMainCharSource, death }) => isMainCharSource && death);
    return index < 0 ? '' : records.splice(index, 1)[0].targetId;
  }
}
