import * as family from '#proto/family';
import { MINUTE } from '../../../../src/core/timeUnits';
import { FamilyTip, HongbaoRecordType } from '../../../../src/modules/family/terms';
import { tell } from '../../amounts';
import { on } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import {
  demandGuild,
  type Guild,
  guildChanged,
  guildOf,
  guildSetting,
  playingMembersOf,
} from '../../rules/guilds';
import { splitPacket } from '../../rules/redPackets';
import { type Terms, trade } from '../../rules/trade';

const SHARES = 10;
/** Between two takings of one player from one packet. The client's count-down holds less than 100 minutes. */
const PACKET_WAIT = 30 * MINUTE;
const KEPT_PACKETS = 20;
const KEPT_RECORDS = 20;

interface Packet {
  id: string;
  name: string;
  allValue: number;
  time: number;
  /** Those that are left. */
  shares: number[];
  /** When each who has taken may take again. */
  nextTimes: Record<string, number | undefined>;
}

interface Table {
  lastId: number;
  packets: Packet[];
  records: { time: number; type: number; name: string; money: number }[];
}

/** Of all guilds in one, as older realms have them. */
const oldTables = (game: GameServer) =>
  game.keep<Record<string, Table | undefined>>('guildPackets', () => ({}));
const keyOf = (guildId: string) => `guildPackets ${guildId}`;
const tableOf = (game: GameServer, { id }: Guild) =>
  game.keep<Table>(keyOf(id), () => oldTables(game)[id] ?? { lastId: 0, packets: [], records: [] });

/** As much as he takes goes into `extra`, for the day on which he tops up. */
const today = (player: Player) => player.daily('guildPackets', () => ({ taken: 0, extra: 0 }));
const roomToday = (player: Player) => Number(guildSetting('dayHongbaoMax')) - today(player).taken;
const isGold = () => guildSetting('hongbaoMoneyType') === '1';
const money = (count: number): Terms => [{ of: isGold() ? 'gold' : 'bindMoney', count }];
const pay = (player: Player, count: number) => trade(player, [], money(count));
const waitsFor = ({ id, game }: Player, packet: Packet) => (packet.nextTimes[id] ?? 0) > game.now();

export function forgetPackets(game: GameServer, guildId: string) {
  game.store.kept.delete(keyOf(guildId));
}

function note({ game, common }: Player, table: Table, type: number, money: number) {
  table.records = [...table.records, { time: game.now(), type, name: common.name, money }].slice(
    -KEPT_RECORDS,
  );
}

/** In a member's name; it costs him nothing. */
export function givePacket(giver: Player, amount: number) {
  const { game, common } = giver;
  const guild = guildOf(giver);
  if (!guild || amount <= 0) return;
  const table = tableOf(game, guild);
  const { packets } = table;
  const shares = splitPacket(game, amount, SHARES);
  packets.push({
    id: String(++table.lastId),
    name: common.name,
    allValue: amount,
    time: game.now(),
    shares,
    nextTimes: {},
  });
  // The oldest of the empty ones makes room, or else the oldest.
  if (packets.length > KEPT_PACKETS) {
    const empty = packets.findIndex((one) => !one.shares.length);
    packets.splice(Math.max(empty, 0), 1);
  }
  note(giver, table, HongbaoRecordType.GIVEN, amount);
  // Who has the window open sees it come.
  for (const member of playingMembersOf(game, guild)) showPackets(member, guild);
  guildChanged(game, guild);
}

/** How many packets he can take from now, with what tops them up. */
export function countPackets(player: Player, guild: Guild): number {
  const { packets } = tableOf(player.game, guild);
  const open = packets.filter((one) => one.shares.length && !waitsFor(player, one));
  return (roomToday(player) > 0 ? open.length : 0) + Number(hasExtra(player));
}

function showPackets(player: Player, guild: Guild) {
  const { packets, records } = tableOf(player.game, guild);
  player.send(family.SC894_FamilyRedPacketInfoSchema, {
    hongbaoDataList: packets.map(({ shares, nextTimes, ...packet }) => ({
      ...packet,
      value: shares.reduce((sum, share) => sum + share, 0),
      nextTime: nextTimes[player.id],
    })),
    recordList: records,
    hongbaoDayNum: today(player).taken,
    extraNumPool: today(player).extra,
  });
}

function take(player: Player, guild: Guild, id: string) {
  const { game } = player;
  const table = tableOf(game, guild);
  const packet = table.packets.find((one) => one.id === id);
  if (!packet?.shares.length) return tell(player, FamilyTip.PACKET_EMPTY);
  if (roomToday(player) <= 0) return tell(player, FamilyTip.PACKET_LIMIT, isGold() ? '元宝' : '铜钱');
  if (waitsFor(player, packet)) return tell(player, FamilyTip.PACKET_WAITS);
  const amount = Math.min(packet.shares[0], roomToday(player));
  if (!pay(player, amount)) return;
  // What the day's limit leaves of a share stays in the packet.
  if ((packet.shares[0] -= amount) === 0) packet.shares.shift();
  packet.nextTimes[player.id] = game.now() + PACKET_WAIT;
  today(player).taken += amount;
  today(player).extra += amount;
  note(player, table, HongbaoRecordType.TAKEN, amount);
  player.send(family.SC897_FamilyRedPacketReceiveSchema, {
    robValue: amount,
    additional: today(player).extra,
  });
  guildChanged(game, guild);
  awaitPackets(player, guild);
}

/** The red dot hears of each from which he may take again. */
export function awaitPackets(player: Player, guild: Guild) {
  const waits = tableOf(player.game, guild).packets.filter((packet) => waitsFor(player, packet));
  const next = Math.min(...waits.map(({ nextTimes }) => nextTimes[player.id]!));
  player.setAlarm('guild packets', next, () => awaitPackets(player, guild));
}

const extraNeeds = () => Number(guildSetting('hongbaoExtraRechargeCondition'));
/** Without the top-up it lapses at midnight. */
const hasExtra = (player: Player) => today(player).extra > 0 && player.state.everyDayRecharge >= extraNeeds();
export const extraOf = (player: Player) => (hasExtra(player) ? money(today(player).extra) : []);

function takeExtra(player: Player) {
  const needed = extraNeeds();
  if (player.state.everyDayRecharge < needed) tell(player, FamilyTip.SHORT_OF_TOP_UP, needed);
  else if (!today(player).extra) tell(player, FamilyTip.NO_EXTRA);
  else if (pay(player, today(player).extra)) today(player).extra = 0;
}

/** Each request is followed by the packets as they are then. */
function answer(player: Player, work?: (guild: Guild) => void) {
  const guild = demandGuild(player);
  if (!guild) return;
  work?.(guild);
  showPackets(player, guild);
}

export const packetMessages = [
  on(family.CS894_FamilyRedPacketInfoSchema, (player) => answer(player)),
  on(family.CS897_FamilyRedPacketReceiveSchema, (player, { id }) =>
    answer(player, (guild) => take(player, guild, id)),
  ),
  on(family.CS896_FamilyRedPacketReceiveExtraSchema, (player) => answer(player, () => takeExtra(player))),
];
