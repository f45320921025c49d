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
    /** What else he is compared with others by now, each under a name of its own. */
    contests?(player: Player): Record<string, Standing>;
  }
}

const PLACES = 100;

export interface Ranked {
  player: Player;
  counter: number;
  value: number;
}

/** Since when he has stood where he stands, by ranking or contest. */
const reached = (player: Player) =>
  player.keep('reached', (): Record<string, { standing: string; since: number } | undefined> => ({}));

/** A moment of the realm; 0 if he stood there before anybody looked. */
export const reachedAt = (player: Player, name: string | number): number => reached(player)[name]?.since ?? 0;

/** Which of two equals is in front: a player, and of players who got there first. */
export const inFront = (a: Player, b: Player, name: string | number): number =>
  Number(isResident(a)) - Number(isResident(b)) || reachedAt(a, name) - reachedAt(b, name);

/** Whatever has changed for him may have changed his places. The realm's own people win none. */
export function noteStandings(player: Player) {
  if (isResident(player)) return;
  const { game } = player;
  const standings = game.look(() => [
    ...game
      .hooks('rankings')
      .flatMap((measures) => Object.entries(measures))
      .map(([name, measure]) => [name, measure(player)] as const),
    ...game.hooks('contests').flatMap((contests) => Object.entries(contests(player))),
  ]);
  const noted = reached(player);
  for (const [name, now] of standings) {
    const standing = typeof now === 'number' ? String(now) : `${now.counter} ${now.value}`;
    const last = noted[name];
    if (last?.standing !== standing) noted[name] = { standing, since: last ? game.now() : 0 };
  }
}

/** The best first. Empty for a kind that no feature measures. */
export function rankingOf(game: GameServer, kind: RankingTypeEnum): Ranked[] {
  const measure = game.firstAnswer('rankings', (measures) => measures[kind]);
  if (!measure) return [];
  return game.look(() =>
    game.characters
      .map((player) => {
        const standing = measure(player);
        return { player, ...(typeof standing === 'number' ? { counter: standing, value: 0 } : standing) };
      })
      .filter(({ counter }) => counter > 0)
      .sort((a, b) => b.counter - a.counter || b.value - a.value || inFront(a.player, b.player, kind))
      .slice(0, PLACES),
  );
}
