/*
 * Shows the rankings and lets a player worship whoever stands first in one of them, for a reward.
 * The values that players are ranked by are given at the top; both requests read the finished
 * order through rankingOf. The day's record of worshipped kinds ties the rest together: worship
 * adds to it, while the shown page, the answer and the red dot all derive from it what is left.
 */
import { RankingTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import * as rank from '#proto/rank';
import { TIP_NONE_LEFT_TODAY } from '../../../src/core/commonWords';
import { GameEnum } from '../../../src/core/GameEnum';
import { worshipped, WORSHIP_GIFTS } from '../../../src/modules/rank/terms';
import { userTables } from '../../../src/modules/user/tables';
import { propertyOf, tell } from '../amounts';
import { type Feature, on, onQuestion } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { rankingOf } from '../rules/rankings';
import { demandOpen, isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { playerInfoOf } from './viewPlayer';

/**
 * Adds the deed to the shared interface, so that did accepts it with its ranking.
 */
declare module '../rules/deeds' {
  interface Deeds {
    worship: { ranking: RankingTypeEnum };
  }
}

const TIP_DETHRONED = 21_290;

/** The rankings whose first he has worshipped today. */
const honoured = (player: Player) =>
  player.daily('worship', () => ({ kinds: [] as RankingTypeEnum[] })).kinds;

/**
 * Gives 1 or 0: one worship a day for each kind in the worshipped list, and none for other kinds.
 */
const worshipsLeft = (player: Player, kind: RankingTypeEnum) =>
  Number(worshipped.includes(kind) && !honoured(player).includes(kind));

export const rankings: Feature['rankings'] = {
  [RankingTypeEnum.PLAYERPOWER]: ({ state }) => state.power,
  [RankingTypeEnum.PLAYERLV]: ({ common }) => common.lv,
  [RankingTypeEnum.FENGHAO]: (player) => propertyOf(player, PropertyType.fengHaoId),
};

function showRanking(player: Player, type: RankingTypeEnum) {
  const ranking = rankingOf(player.game, type);
  // The index counts from 1; a player who is not in the ranking gets 0, since findIndex then gives
  // -1. An empty ranking has no playerInfo.
  player.send(rank.SC750_ShowRankingSchema, {
    type,
    rankInfo: ranking.map(({ player: { id, common }, ...standing }) => ({
      id,
      name: common.name,
      ...standing,
    })),
    playerInfo: ranking.length ? playerInfoOf(ranking[0].player) : undefined,
    index: ranking.findIndex((one) => one.player === player) + 1,
    moBaiCount: worshipsLeft(player, type),
  });
}

function worship(player: Player, kind: RankingTypeEnum, id: string) {
  if (!demandOpen(player, GameEnum.ID_RANK)) return;
  if (!worshipsLeft(player, kind)) return tell(player, TIP_NONE_LEFT_TODAY);
  // The client names whom it saw in first place. An empty ranking ends here too, as undefined
  // never equals the id.
  if (rankingOf(player.game, kind)[0]?.player.id !== id) {
    // His page shows the one before, and would ask for him again.
    showRanking(player, kind);
    return tell(player, TIP_DETHRONED);
  }
  const gifts = rowsOf(userTables.gameSet)[WORSHIP_GIFTS].value.split(';');
  // Entries are split by semicolons, their parts by commas: "a,1,2" becomes kind "a" with parts
  // "1" and "2". This inner kind is a reward's and hides the ranking's only within the callback.
  const reward = gifts.map((gift) => gift.split(',')).map(([kind, ...parts]) => ({ kind, parts }));
  if (!trade(player, [], reward)) return;
  // Marked only once the reward is paid, so a failed trade does not use up the day's worship.
  honoured(player).push(kind);
  did(player, { kind: 'worship', ranking: kind });
}

export const messages = [
  onQuestion(rank.CS750_ShowRankingSchema, (player, { type }) => showRanking(player, type)),

  on(rank.CS749_RankMoBaiAwardSchema, (player, { type, id }) => {
    // Whether it succeeded or was refused, the answer below carries the count as it stands
    // afterwards.
    worship(player, type, id);
    player.send(rank.SC749_RankMoBaiAwardSchema, { rankType: type, moBaiCount: worshipsLeft(player, type) });
  }),
];

export const redDots = (player: Player) => ({
  PeakRank_0: isOpen(player, GameEnum.ID_RANK) && worshipsLeft(player, RankingTypeEnum.PLAYERPOWER) > 0,
});
