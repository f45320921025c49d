// The realm's own people talk a little, as long as somebody reads it.
import { ChatChannelEnum } from '#proto/chat';
import { faceToken, harmless } from '../../../../src/modules/chat/tokens';
import { GREETING } from '../../../content/tables/rows/chat';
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
import { answerTo, isCall, isGreeting, isThanks } from './knowledge';
import { remarks } from './remarks';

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
 * To who calls for help, and to all else that is said to one of them in private, or in a guild or team whose other members are all
 * of the realm's own people. Nobody is to wait for him, who only strolls about: he tells why he doesn't fight. Where he is he
 * leaves out, as he may stand beside the player.
 */
const excuses = [
  '少侠当心，我这点本事只会添乱。',
  '师父说了，今日不许我与人动手。',
  '打架费衣裳，我就这一身。',
  '刚吃饱，一动手就岔气。',
  '昨天闪了腰，走路还行，打架不成。',
  '我答应过我娘，不跟人打架。',
  '黄历说今日不宜动武，我信。',
  '今天只想散散步，少侠莫怪。',
  '新靴子磨脚，走不快，别等我。',
  '剑诀我只记得头一句，第二句是什么来着？',
  '我见血就晕，连西瓜都不敢切。',
  '少侠先请，我负责喝彩。',
  '上回帮忙，帮得人家多躺了三天。',
  '我这剑是借的，说好了不许磕着。',
  '掌柜说了，再砸坏东西要我赔。',
  '药都喝光了，剩个瓶子壮胆。',
  '胳膊还酸着，昨天替人搬了一天书。',
  '我修的是轻功，只会跑。',
  '算命的说我今日宜动口，不宜动手。',
  '我一紧张就打嗝，会把它们都招来。',
  '落枕了，只看得见左边。',
  '少侠厉害，哪里用得着我。',
  '我练的是龟息功，动作快了就不灵。',
  '我正跟自己打赌，今天一次架也不打。',
  '欠着三个人的人情没还，不敢再添。',
  '我这人有个毛病，一拔剑就想家。',
  '刚学会收剑，还没学会拔。',
  '腿肚子在抽筋，少侠多保重。',
  '我属兔的，胆子随它。',
  '武功秘籍背到一半，一打岔又得从头来。',
  '昨晚没睡好，看什么都是两个。',
  '我家祖训：看热闹，别凑热闹。',
  '嗓子还行，力气没了，给你喊两声吧。',
  '我许了愿要吃素，它们身上有肉味。',
  '我心里正乱着，砍谁都不准。',
  '少侠别看我穿得威风，都是吓人用的。',
  '手心出汗，剑老往外溜。',
  '牙疼，咬不得牙，使不上劲。',
  '我命里缺胆，攒了半辈子还没攒够。',
  '鼻子痒，一动手就打喷嚏。',
];

/** To who calls his own guild's people for help: they come to whom a rare boss or one of the abyss is too strong for, once he calls them there. */
const promises = [
  '只管去，稀有首领打不过就点“求援”，自有同门赶来。',
  '遇上深渊首领，动了手再点“求援”，我们认得路。',
  '同门不会看着你倒下：在稀有首领跟前点“求援”。',
  '稀有、深渊首领的事好说，到时点一下“求援”，总有人来。',
];

/** To who thanks one of them, or praises him: whether he has done anything or not, and without a word of what he will do. */
const modesties = [
  '哪里哪里，是少侠自己的本事。',
  '客气客气。',
  '少侠言重了，我脸都红了。',
  '该我谢少侠才是。',
  '不敢当，不敢当。',
  '少侠这么一说，我今天的饭都香了。',
  '别谢我，谢你自己那把剑。',
  '江湖儿女，不说这个。',
  '少侠太客气，我都不知道手往哪放了。',
  '这话我爱听，容我记在本子上。',
  '彼此彼此。',
  '有少侠这句话，今天没白过。',
];

/** How many lines they have said. */
const talk = (game: GameServer) => game.keep('smallTalk', () => ({ turn: 0 }));
/** What is next of each list. */
const decks = onePer((_game: GameServer) => new Map<readonly string[], number>());
const talking = new WeakSet<GameServer>();
/** The line of theirs behind which they have last returned a greeting in each room, or made an excuse: one of each is enough. */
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

/** In which visit the player was welcomed last. */
const greeted = onePer((_player: Player): { visitName?: string } => ({}));

/** A client that asks for the history shows the chat: its player is welcomed, once a visit, and the talk begins. */
export function greet(player: Player) {
  const { game } = player;
  const visit = player.visit('chat', () => ({ isGreeted: false }));
  if (visit.isGreeted) return;
  visit.isGreeted = true;
  for (let ago = historyOf(game, world).length ? 0 : EARLIER; ago > 0; ago--) {
    record(game, world, { ...nextRemark(game), time: game.now() - ago * PAUSE });
  }
  // A connection that was lost and taken up again is no new visit.
  if (greeted(player).visitName !== player.visitName) systemLineTo(player, GREETING, nameLink(player));
  greeted(player).visitName = player.visitName;
  if (!talking.has(game)) goOn(game);
}

/**
 * What one of them knows of it, in his own words; a greeting has its like. Each may be called by his name. Whoever is
 * `addressed` returns thanks, and declines all else.
 */
function answerOf(resident: Player, player: Player, text: string, addressed: boolean) {
  const line = text.replace(resident.common.name, '');
  const known = answerTo(line);
  const rest = addressed ? (isThanks(line) ? modesties : excuses) : undefined;
  const { familyId } = player.common;
  const help = familyId && resident.common.familyId === familyId ? promises : excuses;
  if (!known) return { small: isGreeting(line) ? greetings : isCall(line) ? help : rest };
  const [before, after] = manners[residentsOf(resident.game).indexOf(resident) % manners.length];
  return { known: before + known + after };
}

/**
 * Whoever of those in the room is named answers, else the next. Once between two lines of their own they return a greeting, and
 * decline a call, or whatever else the only player of a guild or team says.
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
  const { known, small } = answerOf(resident, player, text, isAlone);
  const kind = `${keyOf(room)} ${small === greetings}`;
  const mayChat = !!named || answeredAt(game).get(kind) !== turn;
  const answer = known ?? (small && mayChat ? nextOf(game, small) : undefined);
  if (!answer) return;
  if (!known) answeredAt(game).set(kind, turn);
  const line = spokenBy(resident, `${harmless(common.name)}，${answer}`);
  game.clock.after(3 * TYPING, () => say(game, room, line));
}

export function answerWhisper(resident: Player, player: Player, text: string) {
  const { game } = player;
  const { known, small = excuses } = answerOf(resident, player, text, true);
  const answer = known ?? nextOf(game, small);
  const line = { ...spokenBy(resident, answer), channel: ChatChannelEnum.SECRET, targetId: player.id };
  game.clock.after(TYPING, () => sayInPrivate(player, { ...line, time: game.now() }));
}
