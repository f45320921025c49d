// The realm's own people talk a little, as long as somebody reads it.
import { ChatChannelEnum } from '#proto/chat';
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import { faceToken, linkToken } from '../../../../src/modules/chat/tokens';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { historyOf, nameLink, record, type Room, say, sayTo, spokenBy, systemLineTo } from '../../rules/chat';
import { residentsOf } from '../../rules/residents';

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
  '有没有同路的？结个伴，路上也好有个照应。',
  `打了半天，就掉了这个：${linkToken(ChatEnum.PARAM_TYPE.ITEM, 'I0200001')}`,
  '劝各位一句，行囊满了记得清，我漏捡了一地。',
  `又精进了一层，离高手只差九十九层了${faceToken(3)}`,
  '听说洞里那位又醒了，谁敢去瞧瞧？',
  '酒馆的说书先生又卖关子，急死人了。',
  `江湖路远，诸位保重${faceToken(7)}`,
  '磨刀不误砍柴工，先把本事练好再说。',
];

const answers = [
  `幸会幸会${faceToken(1)}`,
  '正赶路呢，回头再聊。',
  '少侠说得是！',
  `改日请你喝酒${faceToken(3)}`,
];

/** How many lines they have said. */
const talk = (game: GameServer) => game.keep('smallTalk', () => ({ turn: 0 }));
const talking = new WeakSet<GameServer>();

function nextRemark(game: GameServer) {
  const residents = residentsOf(game);
  const turn = talk(game).turn++;
  return spokenBy(residents[(turn * STRIDE) % residents.length], remarks[turn % remarks.length]);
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

export function answerWhisper(resident: Player, player: Player) {
  const { game } = player;
  const answer = answers[player.visit('whispers', () => ({ count: 0 })).count++ % answers.length];
  const line = { ...spokenBy(resident, answer), channel: ChatChannelEnum.SECRET, targetId: player.id };
  game.clock.after(TYPING, () => sayTo([player], line));
}
