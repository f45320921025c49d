import { i32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** `type` of a packet of bound money; any other holds gold. */
export const PACKET_OF_MONEY = 1;

/** A kind of red packet. */
export class OfficialRedPacketVo extends record({
  id: i32,
  /** Shares. */
  count: i32,
  /** From this amount on a grab is a lucky one. */
  specialnum: i32,
  type: i32,
  /** What its shares add up to. */
  amount: i32,
}) {}

export const packetTables = { OfficialRedPacket: byKey('hongbao_3', OfficialRedPacketVo) };

/** Keys of the game's settings: grabs a day; and how many more can be bought, at which prices ("2;10,20"). */
export const PacketSetting = { GRABS: 'GetHongBaoNumber', PURCHASES: 'officeRedPacketBuy' } as const;

/** In gold, after so many purchases of the day; nothing once no more are sold. */
export function priceOfGrab(setting: string, bought: number): number | undefined {
  const [limit, list = ''] = setting.split(';');
  const prices = list.split(',');
  return bought < Number(limit) ? Number(prices[bought] ?? prices.at(-1)) : undefined;
}

/** Of the packet's window and the record's. */
export const packetSize = { width: 430, height: 560 } as const;
export const TIP_PACKET_GONE = 593;
