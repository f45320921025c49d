// Where a player stands in the arena, what he has left of the day, and the season.
import { RankingTypeEnum } from '#proto/base';
import { midnightOf, mondayOf } from '../../../../src/core/helpers/days';
import { readEntries } from '../../../../src/core/helpers/goods';
import { DAY, SECOND } from '../../../../src/core/timeUnits';
import { arenaTables } from '../../../../src/modules/arena/tables';
import type { ArenaSetting } from '../../../../src/modules/arena/terms';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { DailyChallenges } from '../../rules/DailyChallenges';
import { did } from '../../rules/deeds';
import { itemPairs } from '../../rules/itemPairs';
import { award, letterOf, post } from '../../rules/post';
import { rankingOf } from '../../rules/rankings';
import { isResident } from '../../rules/residents';
import { rowsOf } from '../../tables';

declare module '../../rules/deeds' {
  interface Deeds {
    arena: { isWon: boolean };
  }
}

const DAYS_OF_A_SEASON = 7;
const noRoom = { title: '竞技场奖励', content: '这是你在竞技场切磋所得的奖励，请查收。' };

export const setting = (key: ArenaSetting) => rowsOf(arenaTables.tbArenaConfigData)[key].content;

const levels = () => rowsOf(arenaTables.tbArenaLevelData);
const beginner = () => ({ id: 1, star: 0, winCount: 0, seasonAllCount: 0 });

export const standingOf = (player: Player) => player.keep('arena', beginner);
export const levelOf = (player: Player) => levels()[standingOf(player).id];

/** His challenges today, with the fights that he has fought, and those rewards for their number that he has claimed. */
class ArenaDay extends DailyChallenges<{ fights: number; claimed: number[] }> {
  constructor(player: Player) {
    const recovery = Number(setting('replyCountTime')) * SECOND;
    super(player, 'arenaDay', { free: Number(setting('challengeNumber')), recovery });
  }

  get fights(): number {
    return this.today.fights ?? 0;
  }

  get claimed(): readonly number[] {
    return this.today.claimed ?? [];
  }

  noteFight() {
    this.today.fights = this.fights + 1;
  }

  noteClaim(fights: number) {
    this.today.claimed = [...this.claimed, fights];
  }
}

export const today = (player: Player) => new ArenaDay(player);

export function spendChallenge(player: Player) {
  today(player).take();
  awaitRecovery(player);
}

/** The red dot hears of the first challenge that comes back. */
export function awaitRecovery(player: Player) {
  player.setAlarm('arena recovery', today(player).nextAt || Infinity);
}

/** A win is a star, and with all stars lit the next stage. */
function rise(player: Player) {
  const standing = standingOf(player);
  const stage = levelOf(player);
  const next = levels()[stage.id + 1];
  if (standing.star < stage.star) standing.star++;
  else if (next) Object.assign(standing, { id: next.id, star: 1 });
}

/** Where so many wins lead who never loses. */
export function stageAfter(wins: number): number {
  const stages = Object.values(levels());
  let left = wins;
  return (stages.find(({ star }) => (left -= star) <= 0) ?? stages.at(-1)!).id;
}

/** A loss takes a star, but never the tier. */
function fall(player: Player) {
  const standing = standingOf(player);
  const stage = levelOf(player);
  const last = levels()[stage.id - 1];
  if (standing.star > 0) standing.star--;
  else if (last?.level === stage.level) Object.assign(standing, { id: last.id, star: last.star - 1 });
}

/** Counts a fight and pays it, unless he has run away. Answers the rewards as pairs. */
export function record(player: Player, outcome: 'won' | 'lost' | 'left'): string[] {
  const isWon = outcome === 'won';
  const standing = standingOf(player);
  const loot = isWon ? levelOf(player).winLootId : levelOf(player).failLootId;
  standing.seasonAllCount++;
  standing.winCount += Number(isWon);
  today(player).noteFight();
  if (isWon) rise(player);
  else fall(player);
  did(player, { kind: 'arena', isWon });
  if (outcome === 'left') return [];
  award(player, itemPairs(loot), noRoom);
  return loot.split(';');
}

const nextEnd = (game: GameServer) => midnightOf(mondayOf(game.now()), DAYS_OF_A_SEASON);

export const seasonOf = (game: GameServer) => game.keep('arenaSeason', () => ({ end: nextEnd(game) }));

/** Now; or the season's last second, as long as it is over but not settled. */
export const seasonTime = (game: GameServer) => Math.min(game.now(), seasonOf(game).end - SECOND);

/** The first is 1. */
export const seasonDay = (game: GameServer) =>
  DAYS_OF_A_SEASON - Math.floor((seasonOf(game).end - seasonTime(game)) / DAY);

/** Once it is over: mails to all who have fought, by tier and by place, and everybody begins anew. */
export function settleSeason(game: GameServer) {
  const season = seasonOf(game);
  if (game.now() < season.end) return;
  const ranking = rankingOf(game, RankingTypeEnum.ARENARANK);
  season.end = nextEnd(game);
  ranking.forEach(({ player }, i) => {
    const row = rowsOf(arenaTables.tbArenaRankData)[i + 1];
    const letter = row && letterOf(row.email);
    if (letter && !isResident(player)) post(player, letter);
  });
  const fought = game.look(() => game.characters.filter((one) => standingOf(one).seasonAllCount));
  for (const player of fought) {
    const { lvTxt, awardType, awardParam } = levelOf(player);
    const content = `本赛季已经结束，少侠的段位是${lvTxt}。特此奉上奖励。`;
    post(player, { title: '竞技场赛季奖励', content, reward: readEntries(awardType, awardParam) });
    Object.assign(standingOf(player), beginner());
  }
}
