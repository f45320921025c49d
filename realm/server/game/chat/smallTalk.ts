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
  '好啊好啊，吃过没？',
  '哟，稀客！',
  '来得正好，茶还是热的。',
  '我刚还在想，今天怎么这么安静。',
  '见过少侠。我手上有油，就不抱拳了。',
  '你好，你的马也好。',
  '哎，在呢！刚才打了个盹。',
  '失敬失敬，方才没认出来。',
  '好着呢，就是腿有点酸。',
  '少侠这一声，我精神多了。',
  '天涯何处不相逢，何况就这么几张地图。',
  '嘿，我正想找个人打招呼。',
  '托福，今天还没躺下过。',
  '哪阵风把你吹来的？我这边只有沙子。',
  '好久不见！……我们见过吧？',
  '少侠安好，剑也安好。',
  '在的在的，先让我把这口包子咽下去。',
  '哎呀，有人理我了！',
];

/** To all else that is said to one of them in private: whatever it was, this is no wrong answer, and promises nothing. */
const excuses = [
  '手头正忙，先不聊了。',
  '这会儿顾不上说话，见谅。',
  '正赶路呢，少侠保重。',
  '等我先喘口气。',
  '回头再聊，我这边正热闹。',
  '哎，说来话长，下回吧。',
  '马在闹脾气，我先哄哄它。',
  '先不说了，面要坨了。',
  '等等，有只狼在看我。',
  '嘘，我正躲着呢。',
  '这事得坐下来说，可我这会儿坐不下来。',
  '风太大，听岔了一半，另一半也没听清。',
  '两只手都占着，改日细聊。',
  '正排队买包子，快轮到我了。',
  '话到嘴边，被一只蝙蝠吓回去了。',
  '正数钱呢，一说话又得从头数。',
  '刚煎上药，走不开。',
  '在树上呢，不敢松手。',
  '迷路了，先让我找找北。',
  '师父看着呢，不让闲聊。',
  '鞋里进了石子，容我先坐下。',
  '正跟老板娘讲价，到要紧关头了。',
  '前面那只太凶，我先专心跑。',
  '我嘴笨，剑也笨，先去练练。',
];

/** The same in a guild or a team whose other members are all of the realm's own people. */
const acknowledgements = [
  '看到了，我这边也正打着。',
  '收到，手头还有点事。',
  '辛苦了，少侠自己当心。',
  '在呢，眼前这几只可真吵。',
  '少侠有这份心就好。',
  '看见了，给你竖个大拇指。',
  '在，就是腾不出手。',
  '看见了，刚才差点打错了。',
  '打着打着，天都黑了。',
  '有你这句话，我又能多打两只。',
  '你先忙，我这边还有一窝。',
  '收到。哎哟，又来一只！',
  '听着呢，剑也听着呢。',
  '在的，刚才低头捡东西。',
  '我一边打一边看的，字都是歪的。',
  '你那边热闹，我这边也不冷清。',
  '哈哈，这话我得跟师父学学。',
  '我也在，就是离得有点远。',
  '刚才听见有人叫我，原来是你。',
  '吓我一跳，还以为是怪在说话。',
  '少侠说得对，我记下了。',
  '少侠打字真快，我才打了三个字。',
  '在这儿呢，背靠着墙，稳得很。',
  '听见了听见了，震得我药都洒了。',
];

/** To a call for help there: none of them comes, and says so. */
const refusals = [
  '心去了，腿没去成。',
  '隔着两座山呢，少侠多保重。',
  '去不了，替你求个平安。',
  '药都喝完了，帮不上忙，惭愧。',
  '我来只会添乱，少侠自己撑住。',
  '腿短路远，替你喊两声：加油！',
  '走不开，眼前这几只不答应。',
  '我这点本事，去了也是躺着。',
  '远水救不了近火，少侠快跑！',
  '去不成，师父把我的剑没收了。',
];
const CALL = /快来|来人|来个|来帮|过来|跟我来|(?<!谢.*)帮(我|忙)|救|支援|集合|help/i;

/** How many lines they have said. */
const talk = (game: GameServer) => game.keep('smallTalk', () => ({ turn: 0 }));
/** What is next of each list. */
const decks = onePer((_game: GameServer) => new Map<readonly string[], number>());
const talking = new WeakSet<GameServer>();
/** The line of theirs behind which they have answered last in each room: one answer between two lines is enough. */
const answeredAt = onePer((_game: GameServer) => new Map<string, number>());

/** The order stays, and so does who says what: each line rests for as long as it can, and is his own when it comes again. */
function nextRemark(game: GameServer) {
  const residents = residentsOf(game);
  const place = talk(game).turn++ % remarks.length;
  return spokenBy(residents[(place * STRIDE) % residents.length], remarks[place]);
}

/** All of a list have their turn before one of them is said again, whoever says it, and to whom. */
function nextOf(game: GameServer, sentences: readonly string[]): string {
  const place = decks(game).get(sentences) ?? talk(game).turn;
  decks(game).set(sentences, place + 1);
  return sentences[place % sentences.length];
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

/** What one of them knows of it, in his own words; a greeting has its like. Each may be called by his name. */
function answerOf(resident: Player, text: string) {
  const line = text.replace(resident.common.name, '');
  const known = answerTo(line);
  if (!known) return { small: isGreeting(line) ? greetings : undefined };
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
  const { known, small = isAlone ? (CALL.test(text) ? refusals : acknowledgements) : undefined } = answerOf(
    resident,
    text,
  );
  const mayChat = !!named || answeredAt(game).get(keyOf(room)) !== turn;
  const answer = known ?? (small && mayChat ? nextOf(game, small) : undefined);
  if (!answer) return;
  if (!known) answeredAt(game).set(keyOf(room), turn);
  const line = spokenBy(resident, `${harmless(common.name)}，${answer}`);
  game.clock.after(3 * TYPING, () => say(game, room, line));
}

export function answerWhisper(resident: Player, player: Player, text: string) {
  const { game } = player;
  const { known, small = excuses } = answerOf(resident, text);
  const answer = known ?? nextOf(game, small);
  const line = { ...spokenBy(resident, answer), channel: ChatChannelEnum.SECRET, targetId: player.id };
  game.clock.after(TYPING, () => sayInPrivate(player, { ...line, time: game.now() }));
}
