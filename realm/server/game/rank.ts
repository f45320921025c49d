import { RankingTypeEnum } from '#proto/base';
import { CS750_ShowRankingSchema, SC750_ShowRankingSchema } from '#proto/rank';
import { on } from '../feature';
import type { Player } from '../Player';

const PLACES = 100;

/** What each ranking goes by. Any other is empty. */
const measures = new Map<RankingTypeEnum, (player: Player) => number>([
  [RankingTypeEnum.PLAYERPOWER, ({ state }) => state.power],
]);

/** Of equals, the older character leads. */
function rowsBy(measure: (player: Player) => number, all: readonly Player[]) {
  return all
    .map((one) => ({ id: one.character.id, name: one.common.name, counter: measure(one) }))
    .sort((a, b) => b.counter - a.counter)
    .slice(0, PLACES);
}

export const messages = [
  on(CS750_ShowRankingSchema, (player, { type }) => {
    const measure = measures.get(type);
    const rankInfo = measure ? rowsBy(measure, player.game.characters) : [];
    const index = rankInfo.findIndex(({ id }) => id === player.character.id) + 1;
    player.send(SC750_ShowRankingSchema, { type, rankInfo, index });
  }),
];
