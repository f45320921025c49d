/*
 * Takes chat lines from clients and gives them the history of a channel. A line is checked for
 * channel, level and wait, then cut and cleaned, and goes either to a room or to one other player;
 * residents are given the chance to answer in both cases. The time from which a player may write
 * again is kept per channel and set only after a line has been said. Private lines that a dead
 * connection lost are held back for the player's return, and rooms long silent are cleared at
 * midnight.
 */
import {
  ChatChannelEnum,
  type CS202_Chat,
  CS202_ChatSchema,
  CS206_getChatMessageSchema,
  SC202_ChatSchema,
  SC203_PushMessageSchema,
  SC206_getChatMessageSchema,
} from '#proto/chat';
import { DAY } from '../../../../src/core/timeUnits';
import { chatTables } from '../../../../src/modules/chat/tables';
import {
  closedBecause,
  intervalOf,
  isHighEnough,
  levelsOf,
  MAX_LENGTH,
  type Settings,
} from '../../../../src/modules/chat/terms';
import { harmless } from '../../../../src/modules/chat/tokens';
import { userTables } from '../../../../src/modules/user/tables';
import { refuse, resultOf } from '../../amounts';
import { on } from '../../feature';
import type { GameServer } from '../../GameServer';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import {
  histories,
  historyOf,
  type Line,
  roomOf,
  say,
  sayInPrivate,
  spokenBy,
  whispersOf,
} from '../../rules/chat';
import { meets } from '../../rules/conditions';
import { isAbout, shuns } from '../../rules/friends';
import { isResident } from '../../rules/residents';
import { rowsOf } from '../../tables';
import { answerAll, answerWhisper, greet } from './smallTalk';

const { WORD, FAMILY, TEAM, SECRET } = ChatChannelEnum;

const TIP_TOO_SOON = 43;
const TIP_EMPTY = 44;
const TIP_CLOSED = 18001;
const TIP_LEVEL_TO_WRITE = 18002;
const TIP_NOT_IN_GROUP = 18003;
const TIP_NOBODY = 18004;

/** A room that has been silent for so long is forgotten: its team or guild may be gone. */
const FORGOTTEN_AFTER = 7 * DAY;

const writable: readonly ChatChannelEnum[] = [WORD, FAMILY, TEAM, SECRET];
const settings: Settings = (key) => rowsOf(userTables.gameSet)[key]?.value;

/** By channel: from when on the player may write again. */
const freeAt = (player: Player) => player.keep<Record<number, number | undefined>>('chatFreeAt', () => ({}));

/** Private lines that have gone into a dead connection, until he is back. */
const unheard = onePer((_player: Player): Line[] => []);

function isOpenTo(player: Player, channel: ChatChannelEnum): boolean {
  const row = rowsOf(chatTables.channels)[channel];
  return !!row && row.forceClose !== 1 && meets(player, row.visibleCondition, row.visibleParam);
}

/**
 * Runs from channel to level to wait, and only the first check that fails sends its tip. It
 * changes nothing: the wait is set by the caller of `write`.
 */
function mayWrite(player: Player, channel: ChatChannelEnum): boolean {
  const now = player.game.now();
  if (
    !writable.includes(channel) ||
    !isOpenTo(player, channel) ||
    closedBecause(now, settings) !== undefined
  ) {
    return refuse(player, TIP_CLOSED);
  }
  if (!isHighEnough({ lv: player.common.lv, vipLv: player.data.vipLv }, channel, settings)) {
    return refuse(player, TIP_LEVEL_TO_WRITE, levelsOf(channel, settings)[0]);
  }
  const left = (freeAt(player)[channel] ?? 0) - now;
  // Rounded up, so that the tip never says 0 seconds while the line is still refused: 200 ms left
  // are told as 1.
  return left <= 0 || refuse(player, TIP_TOO_SOON, Math.ceil(left / 1000));
}

function whisper(player: Player, targetId: string, content: string): boolean {
  const target = player.game.character(targetId);
  // An unknown id, oneself and a player who isn't there all get the same tip.
  if (!target || target === player || !isAbout(target)) return refuse(player, TIP_NOBODY);
  const line = { ...spokenBy(player, content), channel: SECRET, targetId, time: player.game.now() };
  // The writer gets his line before the target is looked at, so it looks the same to him whether
  // he is shunned or not.
  sayInPrivate(player, line);
  if (isResident(target)) answerWhisper(target, player, content);
  // Who is shunned is not told so.
  else if (!shuns(target, player)) {
    sayInPrivate(target, line);
    // Runs only for a line that did not get through; `ready` sends it later.
    target.ifMissed(() => unheard(target).push(line));
  }
  return true;
}

/** Of the request only the text, the channel and the target's id count. */
function write(player: Player, { content: written, channel, targetId }: CS202_Chat): boolean {
  if (!mayWrite(player, channel)) return false;
  // The cut counts UTF-16 units and may split a pair, so lone halves are removed after it; whole
  // emoji stay, as the `u` flag reads them as one character. Trimming comes last, because cleaning
  // may leave spaces at the ends.
  const content = harmless(written.slice(0, MAX_LENGTH).replace(/\p{Surrogate}/gu, '')).trim();
  if (!content) return refuse(player, TIP_EMPTY);
  if (channel === SECRET) return whisper(player, targetId, content);
  const room = roomOf(player, channel);
  if (!room) return refuse(player, TIP_NOT_IN_GROUP);
  say(player.game, room, spokenBy(player, content));
  answerAll(player, room, content);
  return true;
}

export const messages = [
  on(CS202_ChatSchema, (player, request) => {
    const { channel } = request;
    const isSaid = write(player, request);
    // A refused line costs no wait. The interval is in seconds, the clock in milliseconds.
    if (isSaid) freeAt(player)[channel] = player.game.now() + intervalOf(channel, settings) * 1000;
    player.send(SC202_ChatSchema, { result: resultOf(isSaid) });
  }),

  on(CS206_getChatMessageSchema, (player, { channel, num }) => {
    greet(player);
    const room = roomOf(player, channel);
    // Private talk has no room; its lines are kept with the player himself.
    const said = room ? historyOf(player.game, room) : channel === SECRET ? whispersOf(player).lines : [];
    // The check is needed because `slice(-0)` would give the whole history, and a negative number
    // would turn into a start index: -3 would give all but the first three.
    player.send(SC206_getChatMessageSchema, { chatChannelMessage: num > 0 ? said.slice(-num) : [] });
  }),
];

export function ready(player: Player) {
  // `splice(0)` empties the list as it hands the lines out, so a later login doesn't send them
  // again.
  for (const line of unheard(player).splice(0)) player.send(SC203_PushMessageSchema, line);
}

export function midnight(game: GameServer) {
  const all = histories(game);
  for (const [key, lines] of Object.entries(all)) {
    // The last line is the newest, so its time stands for the room. A room without lines counts as
    // time 0 and goes too. Deleting inside the loop is fine, as `Object.entries` has made its own
    // list.
    if ((lines?.at(-1)?.time ?? 0) < game.now() - FORGOTTEN_AFTER) delete all[key];
  }
}
