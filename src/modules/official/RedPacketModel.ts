import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { FIRST_RANK, officialTables, type RedPacketVo } from './tables';

/** The ladder of official ranks, and the player's kills towards the next. */
export class RedPacketModel extends readLater(officialTables) {
  /** By type of monster. */
  kills: Record<string, number | undefined> = {};

  get rank(): number {
    return Global.model.user.userData?.xiangYaoId || FIRST_RANK;
  }

  getRedPacketVoByLv(id: number | string): RedPacketVo | undefined {
    return this.redPacketVo[id];
  }

  /** The first type of monster of which the rank's packet still asks for kills; 0 for none, and at the top. */
  getNotCompleteBossType(): number {
    if (!this.getRedPacketVoByLv(this.rank + 1)) return 0;
    return this.getRedPacketVoByLv(this.rank)?.missing(this.kills)[0]?.type ?? 0;
  }

  isComplete(): boolean {
    return !this.getNotCompleteBossType();
  }
}
