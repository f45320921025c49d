// The realm's own people talk a little, as long as somebody reads it.
import { ChatChannelEnum } from '#proto/chat';
import { faceToken, harmless } from '../../../../src/modules/chat/tokens';
import type { GameServer } from '../../GameServer';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import {
  historyOf,
  isIn,
  keyOf,
  nameLink,
  record,
  type Room,
  say,
  sayInPrivate,
  spokenBy,
  systemLineTo,
} from '../../rules/chat';
import { residentsOf } from '../../rules/residents';
import { answerTo, isGreeting } from './knowledge';
import { remarks } from './remarks';

const TEMPLATE_WELCOME = 3;
/** Between two lines of theirs, and before the answer to a private one. */
const PAUSE = 90_000;
const TYPING = 2000;
/** Lines that a new realm has heard already. */
const EARLIER = 2;
/** Counting in such steps, neighbours do not speak in a row. */
const STRIDE = 7;

const world: Room = { channel: ChatChannelEnum.WORD };

/** Before and after what somebody knows: each has his own way. */
const manners: [before: string, after: string][] = [
  ['', '。'],
  ['我刚去过，', '。'],
  ['这个我知道：', `${faceToken(1)}`],
  ['听老人家说，', '，不会错。'],
  ['巧了，我也问过。', '。'],
];

const greetings = [
  '幸会幸会！',
  `少侠好${faceToken(1)}`,
  '有礼了！',
  `来了啊，坐${faceToken(3)}`,
  '久仰久仰！',
  '少侠今日气色不错。',
];

/** To all else that is said to one of them in private: whatever it was, this is no wrong answer, and promises nothing. */
const excuses = [
  '手头正忙，先不聊了。',
  '这会儿顾不上说话，见谅。',
  '正赶路呢，少侠保重。',
  '等我先喘口气。',
  '回头再聊，我这边正热闹。',
  '哎，说来话长，下回吧。',
];

/** The same in a guild or a team whose other members are all of the realm's own people. */
const acknowledgements = [
  '看到了，我这边也正打着。',
  '收到，手头还有点事。',
  '辛苦了，少侠自己当心。',
  '在呢在呢，先顾着眼前这几只。',
  '少侠有这份心就好，我先忙完。',
  '听见了，等我喝口药。',
];

/** How many lines they have said. */
const talk = (game: GameServer) => game.keep('smallTalk', () => ({ turn: 0 }));
const talking = new WeakSet<GameServer>();
/** The line of theirs behind which they have answered last in each room: one answer between two lines is enough. */
const answeredAt = onePer((_game: GameServer) => new Map<string, number>());

/** The order stays, and so does who says what: each line rests for as long as it can, and is his own when it comes again. */
function nextRemark(game: GameServer) {
  const residents = residentsOf(game);
  const place = talk(game).turn++ % remarks.length;
  return spokenBy(residents[(place * STRIDE) % residents.length], remarks[place]);
}

function goOn(game: GameServer) {
  talking.add(game);
  game.clock.after(PAUSE, () => {
    if (!game.players.size) return void talking.delete(game);
    say(game, world, nextRemark(game));
    goOn(game);
  });
}

/** A client that asks for the history shows the chat: its player is welcomed, once a visit, and the talk begins. */
export function greet(player: Player) {
  const { game } = player;
  const visit = player.visit('chat', () => ({ isGreeted: false }));
  if (visit.isGreeted) return;
  visit.isGreeted = true;
  for (let ago = historyOf(game, world).length ? 0 : EARLIER; ago > 0; ago--) {
    record(game, world, { ...nextRemark(game), time: game.now() - ago * PAUSE });
  }
  systemLineTo(player, TEMPLATE_WELCOME, nameLink(player));
  if (!talking.has(game)) goOn(game);
}

/** What one of them knows of it, in his own words, or else his greeting. Each may be called by his name. */
function answerOf(resident: Player, text: string, turn: number) {
  const line = text.replace(resident.common.name, '');
  const known = answerTo(line);
  if (!known) return { greeting: isGreeting(line) ? greetings[turn % greetings.length] : undefined };
  const [before, after] = manners[residentsOf(resident.game).indexOf(resident) % manners.length];
  return { known: before + known + after };
}

/**
 * Whoever of those in the room is named answers, else the next. A greeting they return once between two lines of their own, and
 * so often somebody hears the only player of a guild or team.
 */
export function answerAll(player: Player, room: Room, text: string) {
  const { game, common } = player;
  const { turn } = talk(game);
  if (!talking.has(game)) return;
  const isHere = (one: Player) => isIn(one, room);
  const residents = residentsOf(game).filter(isHere);
  if (!residents.length) return;
  const named = residents.find((one) => text.includes(one.common.name));
  const asked = ++player.visit('spoken', () => ({ count: 0 })).count;
  const resident = named ?? residents[(turn * STRIDE + asked) % residents.length];
  const isAlone = !!room.id && ![...game.players.values()].some((one) => one !== player && isHere(one));
  const { known, greeting } = answerOf(resident, text, turn);
  const small = greeting ?? (isAlone ? acknowledgements[asked % acknowledgements.length] : undefined);
  if (!known) {
    if (!small || (!named && answeredAt(game).get(keyOf(room)) === turn)) return;
    answeredAt(game).set(keyOf(room), turn);
  }
  const line = spokenBy(resident, `${harmless(common.name)}，${known ?? small}`);
  game.clock.after(3 * TYPING, () => say(game, room, line));
}

export function answerWhisper(resident: Player, player: Player, text: string) {
  const { game } = player;
  const turn = player.visit('whispers', () => ({ count: 0 })).count++;
  const { known, greeting } = answerOf(resident, text, turn);
  const answer = known ?? greeting ?? excuses[turn % excuses.length];
  const line = { ...spokenBy(resident, answer), channel: ChatChannelEnum.SECRET, targetId: player.id };
  game.clock.after(TYPING, () => sayInPrivate(player, { ...line, time: game.now() }));
}
