/*
 * Opens red packets at fixed times of the day in the name of someone who holds a post, and lets
 * players grab shares of them. A timer plans the next opening, fills the packet, gives the first
 * shares to residents, announces it and removes it when its time is over. Open packets are shared
 * by the whole game, while grabs left and the record belong to the player. A grab pays through a
 * trade before the share is removed, and then the list, the amount and, if needed, a new
 * announcement go out.
 */
import {
  CS2614_RedPacketInfoSchema,
  CS2615_GetRedPacketSchema,
  CS2617_RedPacketRecordInfoSchema,
  CS2618_RedPacketBuyCountSchema,
  SC2614_RedPacketInfoSchema,
  SC2615_GetRedPacketSchema,
  SC2616_RedPacketStaticSchema,
  SC2617_RedPacketRecordInfoSchema,
} from '#proto/redpacket';
import { GameEnum } from '../../../src/core/GameEnum';
import { midnightOf } from '../../../src/core/helpers/days';
import {
  PACKET_OF_MONEY,
  PacketSetting,
  packetTables,
  priceOfGrab,
  TIP_PACKET_GONE,
} from '../../../src/modules/positionRedpacket/tables';
import { userTables } from '../../../src/modules/user/tables';
import { Schedule } from '../../content/tables/rows/positionRedpacket';
import { tell } from '../amounts';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { DailyChallenges } from '../rules/DailyChallenges';
import { chance } from '../rules/draws';
import { splitPacket } from '../rules/redPackets';
import { residentsOf } from '../rules/residents';
import { demandOpen, isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_NO_GRAB_LEFT = 22_110;
/** So many of the realm's own people are quicker than any player. */
const EARLY_BIRDS = 3;
const RECORDED = 50;

interface Packet {
  uid: string;
  /** The owner's post, which is also the packet's kind. */
  post: number;
  ownerId: string;
  shares: number[];
  grabs: { id: string; name: string; amount: number }[];
}

/**
 * State of the whole game. The last id is kept apart from the open packets, so emptying the list
 * does not start the numbering again.
 */
const desk = (game: GameServer) =>
  game.keep('officialPackets', (): { lastId: number; open: Packet[] } => ({ lastId: 0, open: [] }));
const free = () => Number(setting(PacketSetting.GRABS));
/**
 * Built anew for each question, so the counts have to live with the player and not in this object.
 */
const grabsOf = (player: Player) => new DailyChallenges(player, 'officialPackets', { free: free() });
const record = (player: Player) =>
  player.keep('officialPackets', () => ({ total: 0, amounts: [] as number[] }));

const setting = (key: string) => rowsOf(userTables.gameSet)[key].value;
/**
 * Gives undefined for a post without a row, which is how the draw of an owner leaves out people
 * who hold no such post.
 */
const kindOf = (post: number) => rowsOf(packetTables.OfficialRedPacket)[post];
const packetOf = ({ game }: Player, uid: string) => desk(game).open.find((one) => one.uid === uid);
const grabOf = (player: Player, { grabs }: Packet) => grabs.find(({ id }) => id === player.id);
const mayTake = (player: Player, packet: Packet) => packet.shares.length > 0 && !grabOf(player, packet);
/** The client's limit is fixed, so a grab that is bought takes one off the count. */
const countOf = (player: Player) => free() - grabsOf(player).left;
const postOf = ({ state }: Player) => state.xiangYaoId;

/**
 * Players whose office system is still closed hear nothing. An expired packet is never shown as
 * one to take, even if shares remain in it.
 */
function announce(player: Player, packet: Packet, timeOut = false) {
  if (!isOpen(player, GameEnum.ID_VIP_OFFICE)) return;
  player.send(SC2616_RedPacketStaticSchema, {
    uid: packet.uid,
    static: !timeOut && mayTake(player, packet),
    residueNum: grabsOf(player).left,
    timeOut,
  });
}

function announceToAll(game: GameServer, packet: Packet, timeOut = false) {
  for (const player of game.players.values()) announce(player, packet, timeOut);
}

/**
 * Takes the first share, the one that a grab has looked at and paid just before. Without shares it
 * changes nothing. It pays no money itself, so residents get an entry in the list and no more.
 */
function takeShare(taker: Player, packet: Packet) {
  const amount = packet.shares.shift();
  if (amount) packet.grabs.push({ id: taker.id, name: taker.common.name, amount });
}

/** In the name of somebody who holds a post; the realm pays. */
function openPacket(game: GameServer) {
  const residents = residentsOf(game);
  const pick = (count: number) => Math.floor(chance(game) * count);
  const holders = [...residents, ...game.players.values()].filter((one) => kindOf(postOf(one)));
  // Without any holder the index is 0 in an empty list, so the owner is undefined and no packet
  // opens.
  const owner = holders.at(pick(holders.length));
  if (!owner) return;
  const { id: post, amount, count } = kindOf(postOf(owner));
  const uid = String(++desk(game).lastId);
  const packet: Packet = {
    uid,
    post,
    ownerId: owner.id,
    shares: splitPacket(game, amount, count),
    grabs: [],
  };
  // Picks where a run of three neighbours in the list begins. Taking three off the length keeps
  // the run from reaching past the end.
  const first = pick(residents.length - EARLY_BIRDS);
  // The residents take their shares before the packet is listed and announced, so no player can
  // come before them.
  for (const resident of residents.slice(first, first + EARLY_BIRDS)) takeShare(resident, packet);
  desk(game).open.push(packet);
  announceToAll(game, packet);
  game.clock.after(Schedule.LASTS, () => {
    // Filters by uid, as other packets may have opened meanwhile. The timer still holds the packet
    // itself, so its end can be announced after the removal.
    desk(game).open = desk(game).open.filter((one) => one.uid !== uid);
    announceToAll(game, packet, true);
  });
}

function planPacket(game: GameServer) {
  const { PERIOD, OFFSET } = Schedule;
  const first = midnightOf(game.now()) + OFFSET;
  // Finds the next slot strictly after now. If the period were an hour and the offset 20 minutes,
  // 09:19 would give floor(8.98) + 1 = 9 periods after 00:20, which is 09:20, and at 09:20 sharp
  // the result would be 10:20. Before the first slot the floor is -1, which gives the first slot
  // itself.
  game.clock.at(first + (Math.floor((game.now() - first) / PERIOD) + 1) * PERIOD, () => {
    // The next slot is planned first, so the chain goes on whether or not anybody is online to get
    // a packet now.
    planPacket(game);
    if (game.players.size) openPacket(game);
  });
}

/** Packets do not outlast a restart. */
export function start(game: GameServer) {
  desk(game).open = [];
  planPacket(game);
}

/**
 * Sends the open packets to one player with his present number of grabs. It serves as well at the
 * change of day and after a purchase, when that number changes.
 */
export function ready(player: Player) {
  for (const packet of desk(player.game).open) announce(player, packet);
}

export const newDay = ready;

/**
 * An unknown or expired packet is answered too, with no info in it.
 */
function showPacket(player: Player, packet: Packet | undefined) {
  const owner = packet && player.game.character(packet.ownerId);
  player.send(SC2614_RedPacketInfoSchema, {
    info: owner && {
      uid: packet.uid,
      id: packet.post,
      param: String(packet.post),
      name: owner.common.name,
      sex: owner.data.sex,
      count: countOf(player),
      list: packet.grabs.map(({ name, amount }) => ({ key: name, value: amount })),
    },
  });
}

function showRecord(player: Player) {
  const { total, amounts } = record(player);
  player.send(SC2617_RedPacketRecordInfoSchema, {
    totalMoney: total,
    moneyRecordList: amounts,
    count: countOf(player),
    todayBuyCount: grabsOf(player).bought,
  });
}

/** Who comes too late gets 0, and keeps his grab. */
function grab(player: Player, uid: string) {
  const packet = packetOf(player, uid);
  if (!packet) return tell(player, TIP_PACKET_GONE);
  if (!demandOpen(player, GameEnum.ID_VIP_OFFICE)) return;
  // Looks at the next share without removing it, so a failed check or trade leaves the packet as
  // it was.
  const [count] = packet.shares;
  // False when the packet is empty or he has already taken from it. Both cases skip the payment
  // and go on to the answers.
  const isNew = !!count && !grabOf(player, packet);
  if (isNew) {
    if (grabsOf(player).left <= 0) return tell(player, TIP_NO_GRAB_LEFT);
    const { type } = kindOf(packet.post);
    const of = type === PACKET_OF_MONEY ? 'bindMoney' : 'gold';
    // Nothing is recorded until the money has been given: a failed trade costs him neither the
    // share nor a grab.
    if (!trade(player, [], [{ of, count }])) return;
    takeShare(player, packet);
    grabsOf(player).take();
    const { total, amounts } = record(player);
    // Newest first, and the oldest amounts fall off beyond 50. The total goes on counting them.
    Object.assign(record(player), {
      total: total + count,
      amounts: [count, ...amounts].slice(0, RECORDED),
    });
  }
  // In this order: the window draws the list with the amount.
  showPacket(player, packet);
  // Who grabs again is told his earlier amount. Without an entry the value is undefined, which the
  // message carries as 0.
  player.send(SC2615_GetRedPacketSchema, { num: grabOf(player, packet)?.amount });
  // The grab that took the last share tells everybody, since the packet can no longer be taken
  // from.
  if (isNew && !packet.shares.length) announceToAll(player.game, packet);
}

function buyGrab(player: Player) {
  // The price depends on how many he has bought today, and is undefined once no further purchase
  // is offered.
  const price = priceOfGrab(setting(PacketSetting.PURCHASES), grabsOf(player).bought);
  if (price === undefined || !demandOpen(player, GameEnum.ID_VIP_OFFICE)) return;
  if (!trade(player, [{ of: 'gold', count: price }], [])) return;
  // Added after the payment, so a failed trade gives no grab.
  grabsOf(player).add(1);
  ready(player);
}

export const messages = [
  on(CS2614_RedPacketInfoSchema, (player, { uid }) => showPacket(player, packetOf(player, uid))),
  on(CS2615_GetRedPacketSchema, (player, { uid }) => grab(player, uid)),
  on(CS2617_RedPacketRecordInfoSchema, showRecord),
  on(CS2618_RedPacketBuyCountSchema, (player) => {
    buyGrab(player);
    // Sent after a refused purchase as well, so the window gets the true counts either way.
    showRecord(player);
  }),
];

export const commands: Feature['commands'] = {
  /** "@packet": an official's red packet opens now. */
  packet({ game }) {
    // Leaves the timetable alone, and succeeds even when nobody holds a post.
    openPacket(game);
    return true;
  },
};
