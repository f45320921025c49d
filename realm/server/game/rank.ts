import { RankingTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import * as rank from '#proto/rank';
import { worshipped } from '../../../src/modules/rank/terms';
import { propertyOf, tell } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { rankingOf } from '../rules/rankings';
import { trade } from '../rules/trade';
import { playerInfoOf } from './viewPlayer';

declare module '../rules/deeds' {
  interface Deeds {
    worship: { ranking: RankingTypeEnum };
  }
}

const TIP_NONE_LEFT = 35;
const TIP_DETHRONED = 21_290;
const COINS_PER_LEVEL = 100;

/** The rankings whose first he has worshipped today. */
const honoured = (player: Player) =>
  player.daily('worship', () => ({ kinds: [] as RankingTypeEnum[] })).kinds;

export const worshipsLeft = (player: Player, kind: RankingTypeEnum) =>
  Number(worshipped.includes(kind) && !honoured(player).includes(kind));

export const rankings: Feature['rankings'] = {
  [RankingTypeEnum.PLAYERPOWER]: ({ state }) => state.power,
  [RankingTypeEnum.PLAYERLV]: ({ common }) => common.lv,
  [RankingTypeEnum.FENGHAO]: (player) => propertyOf(player, PropertyType.fengHaoId),
};

function worship(player: Player, kind: RankingTypeEnum, id: string) {
  if (!worshipsLeft(player, kind)) return tell(player, TIP_NONE_LEFT);
  if (rankingOf(player.game, kind)[0]?.player.id !== id) return tell(player, TIP_DETHRONED);
  if (!trade(player, [], [{ of: 'bindMoney', count: COINS_PER_LEVEL * player.common.lv }])) return;
  honoured(player).push(kind);
  did(player, { kind: 'worship', ranking: kind });
}

export const messages = [
  on(rank.CS750_ShowRankingSchema, (player, { type }) => {
    const ranking = rankingOf(player.game, type);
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
  }),

  on(rank.CS749_RankMoBaiAwardSchema, (player, { type, id }) => {
    worship(player, type, id);
    player.send(rank.SC749_RankMoBaiAwardSchema, { rankType: type, moBaiCount: worshipsLeft(player, type) });
  }),
];
