import type { RankingTypeEnum } from '#proto/base';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { isResident } from './residents';

/** `value` decides between equal counters. Who has a counter of 0 is not ranked. */
export type Standing = number | { counter: number; value: number };

declare module '../feature' {
  interface Feature {
    /** What the feature's rankings go by. It is asked of all characters, also of those who are away. */
    rankings?: Partial<Record<RankingTypeEnum, (player: Player) => Standing>>;
  }
}

const PLACES = 100;

export interface Ranked {
  player: Player;
  counter: number;
  value: number;
}

/** The best first; of equals, players lead, and of these the older character. */
export function rankBy(game: GameServer, measure: (player: Player) => Standing): Ranked[] {
  const all = game.look(() =>
    game.characters.map((player) => {
      const standing = measure(player);
      return { player, ...(typeof standing === 'number' ? { counter: standing, value: 0 } : standing) };
    }),
  );
  return all
    .filter(({ counter }) => counter > 0)
    .sort(
      (a, b) =>
        b.counter - a.counter ||
        b.value - a.value ||
        Number(isResident(a.player)) - Number(isResident(b.player)),
    )
    .slice(0, PLACES);
}

/** Empty for a kind that no feature measures. */
export function rankingOf(game: GameServer, kind: RankingTypeEnum): Ranked[] {
  const measure = game.firstAnswer('rankings', (measures) => measures[kind]);
  return measure ? rankBy(game, measure) : [];
}
