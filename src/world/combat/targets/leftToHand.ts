import { BuffType } from '../../../core/BuffType';

/** So many times his attack is the health of a boss above his strength. */
const MATCH = 60;

export interface Boss {
  readonly hp: string;
  readonly buffVisible: readonly string[];
}

/** The trait that tells how a boss strikes, and how one escapes it. Who has none marks no ground. */
export const mannerOf = ({ buffVisible }: Boss) => buffVisible.find((key) => key.startsWith(BuffType.MANNER));

/**
 * Whether the automatic fight leaves it to the player to get out of what a boss marks. It never does so by itself then, and
 * always else: the warnings, the boss's pages and the hero follow from this alone. The realm's own newcomer asks, too.
 */
export const isLeftToHand = (boss: Boss, attack: number) =>
  boss.buffVisible.includes(BuffType.LORD) || (!!mannerOf(boss) && Number(boss.hp) > attack * MATCH);
