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

/**
 * To all else that is said to one of them in private, or in a guild or team whose other members are all of the realm's own people.
 * Whoever speaks stays where he is: nobody who has called for help is to wait for him.
 */
const excuses = [
  '看见了，我这边走不开，少侠当心。',
  '在树上呢，不敢松手。',
  '守着一锅药，今晚哪儿也去不了。',
  '脚崴了，只能动动嘴。',
  '师父罚我抄书，还剩三百遍。',
  '马丢了，我正坐在路边想它。',
  '我在河对岸，船夫睡着了。',
  '被三只野猪围着，哪儿也去不成。',
  '坐着回气呢，一时半会儿起不来。',
  '掌柜让我看店，一步也不能离。',
  '钓着鱼呢，我一动它就跑。',
  '我这点本事，还是待在镇上稳当。',
  '腿短路远，只能替少侠喊一声好。',
  '药喝光了，不敢出门。',
  '天黑了，我怕黑，不出门。',
  '靴子拿去补了，光着脚呢。',
  '正排队买包子，一走就白排了。',
  '在仓库数东西，数到一半走不开。',
  '离得太远，听岔了一半，另一半也没听清。',
  '我娘喊我吃饭，今天不出门了。',
  '前面那只还没打完，走不开。',
  '躲在石头后面呢，一动就露馅。',
  '面刚下锅，人不能走。',
  '跟老板娘讲价呢，我一走她就涨价。',
  '在洞里迷了路，我自己也找不着我。',
  '剑拿去磨了，空着手哪儿也不敢去。',
  '黄历说今日不宜出行，我信。',
  '押着镖呢，只能顺着大路走。',
  '替人看孩子呢，他正揪我胡子。',
  '腿麻了，一时站不起来。',
  '困在桥上了，两头都是鹅。',
  '给马洗澡呢，一身的泡，出不了门。',
  '正写家书，写到伤心处，停不下来。',
  '这会儿坐在屋顶上，梯子叫人搬走了。',
  '正跟一只猫说理，它不肯让路。',
  '昨天睡落枕了，只能朝左走，去不了。',
  '外头下雨，伞在别人手里。',
  '盘缠花光了，坐在门口想办法呢。',
  '一只鹤占了我的马，还不肯下来。',
  '刚答应了师父不惹事，不出门。',
  '磨豆腐呢，驴不干了，我顶着。',
  '贴对联呢，一松手就歪。',
  '茶刚泡上，走开就凉了。',
];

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
  const { known, small = isAlone ? excuses : undefined } = answerOf(resident, text);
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
