import { readLater } from '../../core/tables/readLater';
import { npcEnterTables } from './tables';

export class NpcEnterModel extends readLater(npcEnterTables) {
  /** The holy fires that burn. */
  fireBossFireCount = 0;
  /** Exchanges that are left today, at the NPC who was asked last. */
  npcExchangeTime = 0;

  get fireBossConfig(): Record<string, string | undefined> {
    return Object.fromEntries(Object.values(this.fireBossRows).map(({ id, value }) => [id, value]));
  }
}
