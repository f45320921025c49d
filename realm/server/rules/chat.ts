// Who hears what. A feature tells its news with `systemLine`; what should scroll across the screen is a notice.
import type { MessageInitShape } from '@bufbuild/protobuf';
import { ChatChannelEnum, type ChatChannelMessageSchema, SC203_PushMessageSchema } from '#proto/chat';
import { KEPT_LINES, KEPT_WHISPERS } from '../../../src/modules/chat/terms';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

const { WORD, SYSTEM, FAMILY, TEAM } = ChatChannelEnum;

export type Line = Omit<MessageInitShape<typeof ChatChannelMessageSchema>, '$typeName'>;

/** Those who share a channel: everybody, or the guild or team of that id. */
export interface Room {
  readonly channel: ChatChannelEnum;
  readonly id?: string;
}

export const everybody: Room = { channel: SYSTEM };

/** Nothing where the player is in no such group, and for channels that are no rooms. */
export function roomOf({ common, data }: Player, channel: ChatChannelEnum): Room | undefined {
  if (channel === WORD || channel === SYSTEM) return { channel };
  const id = channel === FAMILY ? common.familyId : channel === TEAM ? data.teamId : '';
  return id ? { channel, id } : undefined;
}

/** The last lines of all rooms, oldest first. */
export const histories = (game: GameServer) =>
  game.keep<Record<string, Line[] | undefined>>('chat', () => ({}));

export const keyOf = ({ channel, id = '' }: Room) => `${channel}:${id}`;

export const historyOf = (game: GameServer, room: Room): readonly Line[] =>
  histories(game)[keyOf(room)] ?? [];

/** A line in somebody's name. Its content must be harmless already. */
export function spokenBy({ id, common, data, character }: Player, content: string): Line {
  const { name, lv } = common;
  const { sex, vocation, vipLv, nobleLv } = data;
  return {
    content,
    senderId: id,
    senderName: name,
    serverId: character.serverId,
    sex,
    vocation,
    lv,
    vipLv,
    nobleLv,
  };
}

/** Keeps a line for those who ask later. */
export function record(game: GameServer, room: Room, line: Line) {
  histories(game)[keyOf(room)] = [...historyOf(game, room), { ...line, channel: room.channel }].slice(
    -KEPT_LINES,
  );
}

/** Whether he hears what is said there. */
export function isIn(player: Player, { channel, id }: Room): boolean {
  const own = roomOf(player, channel);
  return !!own && own.id === id;
}

export function say(game: GameServer, room: Room, said: Line) {
  const line = { ...said, channel: room.channel, time: game.now() };
  record(game, room, line);
  for (const player of game.players.values())
    if (isIn(player, room)) player.send(SC203_PushMessageSchema, line);
}

/** To him alone; it is not kept. */
export const sayTo = (player: Player, line: Line) =>
  player.send(SC203_PushMessageSchema, { ...line, time: player.game.now() });

/** The last private lines that he has said or heard, oldest first. */
export const whispersOf = (player: Player) => player.keep('whispers', () => ({ lines: [] as Line[] }));

/** One side of a private talk: he finds it again at his next visit. */
export function sayInPrivate(hearer: Player, line: Line) {
  hearer.send(SC203_PushMessageSchema, line);
  const kept = whispersOf(hearer);
  kept.lines = [...kept.lines, line].slice(-KEPT_WHISPERS);
}

/** A row of the table "chat_2", and what fills its placeholders. */
type Told = [template: number, ...params: (string | number)[]];

const told = ([chatId, ...params]: Told): Line => ({ chatId, chatIdParams: params.map(String) });

/** `systemLine(game, everybody, 31, nameLink(player), itemId)`; a guild hears `roomOf(member, FAMILY)`. */
export const systemLine = (game: GameServer, room: Room, ...what: Told) => say(game, room, told(what));

/** A line in one player's system channel. */
export const systemLineTo = (player: Player, ...what: Told) =>
  sayTo(player, { ...told(what), channel: SYSTEM });

/** What fills a "{player}". */
export const nameLink = ({ id, common }: Player) => `${common.name},${id}`;
