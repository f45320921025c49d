// The realm's own people talk a little, as long as somebody reads it.
import { ChatChannelEnum } from '#proto/chat';
import { STONE } from '../../../../src/core/commonItems';
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import { faceToken, harmless, linkToken } from '../../../../src/modules/chat/tokens';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import {
  historyOf,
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

const TEMPLATE_WELCOME = 3;
/** Between two lines of theirs, and before the answer to a private one. */
const PAUSE = 75_000;
const TYPING = 2000;
/** Lines that a new realm has heard already. */
const EARLIER = 2;
/** Counting in such steps, neighbours do not speak in a row. */
const STRIDE = 7;

const world: Room = { channel: ChatChannelEnum.WORD };

const remarks = [
  `今日天气不错，正宜出门闯荡${faceToken(1)}`,
  '初来乍到，各位前辈多多关照！',
  `刚才差点倒在半路，幸亏跑得快${faceToken(12)}`,
  '一个人赶路，连个说话的都没有，只好数树。',
  `打了半天，就掉了这个：${linkToken(ChatEnum.PARAM_TYPE.ITEM, STONE)}`,
  '劝各位一句，行囊满了记得清，我漏捡了一地。',
  `又精进了一层，离高手只差九十九层了${faceToken(3)}`,
  '听说洞里那位又醒了，我还是绕着走。',
  '酒馆的说书先生又卖关子，急死人了。',
  `江湖路远，诸位保重${faceToken(7)}`,
  '磨刀不误砍柴工，先把本事练好再说。',
  '昨夜梦见自己会飞，醒来还在喂马。',
  `谁家的灵宠这么黏人，跟着我走了半条街${faceToken(5)}`,
  '布商柳娘又进新料子了，我的荷包在哭。',
  '别问我路，我也是跟着前面那位走的。',
  '一转身，怪没了，东西也没了。',
  '黑风寨那帮人，嗓门比本事大。',
  `今天手气不错，改天请诸位喝茶${faceToken(2)}`,
  '老树下乘凉，比打坐还舒坦。',
  '有人说红圈里是福地，我信了，我躺了。',
  '草花蛇不可怕，可怕的是一窝。',
  '进了宗门才知道，扫地也是一门功夫。',
  '铁匠老石的锤子声，隔三条街都听得见。',
  '出门忘带金创药，是江湖第一大忌。',
  `刚换了身行头，走路都带风${faceToken(4)}`,
  '镇长李伯又在讲他年轻时候的事了。',
  '山里起雾了，各位走慢些。',
  '打坐半日，悟了：该吃饭了。',
  '我那匹马，认路的本事比我强。',
  '有没有见过会发光的石头？我捡了一块普通的。',
  '前面的少侠留步，你的剑好亮！',
  '今日宜狩猎，忌逞强。',
  '幽洞里真冷，下回得多穿一件。',
  '药师白芷说我火气旺，给我开了一副黄连。',
  `终于轮到我拜见首领了，它也终于轮到我了${faceToken(9)}`,
  '马夫阿青说，骑马莫追风，追风容易摔。',
  '谁把我晾在桥头的鞋穿走了？',
  '练了一天，招式没记住，名字倒背熟了。',
  '西山的月亮，真是一夜比一夜圆。',
  '押镖的兄弟们辛苦，路上让一让。',
  '把背包理清了，心里也跟着亮堂。',
  '听说书人讲到紧要处，茶都凉了。',
  '人在江湖，饭要按时吃。',
];

/** Before and after what somebody knows: each has his own way. */
const manners: [before: string, after: string][] = [
  ['', '。'],
  ['我刚去过，', '。'],
  ['这个我知道：', `${faceToken(1)}`],
  ['听老人家说，', '，不会错。'],
  ['巧了，我也问过。', '。'],
];

const greetings = ['幸会幸会！', `少侠好${faceToken(1)}`];

/** To all else that is said to one of them in private: whatever it was, this is no wrong answer, and promises nothing. */
const excuses = ['手头正忙，先不聊了。', '这会儿顾不上说话，见谅。', '正赶路呢，少侠保重。'];

/** How many lines they have said. */
const talk = (game: GameServer) => game.keep('smallTalk', () => ({ turn: 0 }));
const talking = new WeakSet<GameServer>();
/** The line of theirs behind which they have answered last: one answer between two lines is enough. */
const answeredAt = new WeakMap<GameServer, number>();

/** They say everything once, and then again in another order, which no hour repeats: their number is a prime. */
function remarkAt(turn: number): number {
  const round = Math.floor(turn / remarks.length);
  const step = 1 + ((round * STRIDE) % (remarks.length - 1));
  return (turn * step + round) % remarks.length;
}

function nextRemark(game: GameServer) {
  const residents = residentsOf(game);
  const turn = talk(game).turn++;
  return spokenBy(residents[(turn * STRIDE) % residents.length], remarks[remarkAt(turn)]);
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

/** In the words of one of them, each of whom may be called by his name; nothing for what he doesn't understand. */
function answerOf(resident: Player, text: string, turn: number) {
  const line = text.replace(resident.common.name, '');
  const known = answerTo(line);
  const [before, after] = manners[residentsOf(resident.game).indexOf(resident) % manners.length];
  if (known) return before + known + after;
  return isGreeting(line) ? greetings[turn % greetings.length] : undefined;
}

/** Whoever is named answers, else the next. A greeting they return once between two lines of their own. */
export function answerAll(player: Player, text: string) {
  const { game, common } = player;
  const { turn } = talk(game);
  if (!talking.has(game)) return;
  const residents = residentsOf(game);
  const named = residents.find((one) => text.includes(one.common.name));
  const asked = ++player.visit('spoken', () => ({ count: 0 })).count;
  const resident = named ?? residents[(turn * STRIDE + asked) % residents.length];
  const answer = answerOf(resident, text, turn);
  const isSmall = !!answer && greetings.includes(answer);
  if (!answer || (isSmall && !named && answeredAt.get(game) === turn)) return;
  if (isSmall) answeredAt.set(game, turn);
  const line = spokenBy(resident, `${harmless(common.name)}，${answer}`);
  game.clock.after(3 * TYPING, () => say(game, world, line));
}

export function answerWhisper(resident: Player, player: Player, text: string) {
  const { game } = player;
  const turn = player.visit('whispers', () => ({ count: 0 })).count++;
  const answer = answerOf(resident, text, turn) ?? excuses[turn % excuses.length];
  const line = { ...spokenBy(resident, answer), channel: ChatChannelEnum.SECRET, targetId: player.id };
  game.clock.after(TYPING, () => sayInPrivate(player, { ...line, time: game.now() }));
}
