import type { RedPacketData, SC2617_RedPacketRecordInfo } from '#proto/redpacket';
import { Dictionary } from '../../core/Dictionary';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { readLater } from '../../core/tables/readLater';
import { PacketSetting, packetTables } from './tables';

export const NOT_GRABBED = -1;

/** The red packets that officials hand out, as the server has told of them. */
export class PositionRedpacketModel extends readLater(packetTables) {
  /** What was grabbed in the packet's window, while that is open. */
  goldnum = NOT_GRABBED;
  /** The packets that are open, in the order in which they came. */
  readonly allRedPacketkey = new Dictionary<string, boolean>();
  /** What is left to grab; without any, no packet drops. */
  surplus = 0;
  currentInfo: RedPacketData | undefined;
  record: SC2617_RedPacketRecordInfo | undefined;
  /** From this amount on a grab is a lucky one, as in the packet that was grabbed last. */
  liminum = Infinity;

  /** Grabs a day. */
  get max(): number {
    return gameSetNumber(PacketSetting.GRABS, 0);
  }

  /** "2/3"; `count` is of the day's own grabs, below 0 as long as bought ones are left beside all of them. */
  grabsLeftText(count: number): string {
    const left = this.max - count;
    return `${left}/${Math.max(this.max, left)}`;
  }
}
