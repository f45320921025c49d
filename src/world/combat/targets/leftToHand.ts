import { BuffType } from '../../../core/BuffType';

/** So many times his attack is the health of a boss above his strength. */
const MATCH = 60;

export interface Boss {
  readonly hp: string;
  readonly buffVisible: readonly string[];
}

/**
 * Whether the automatic fight leaves it to the player to get out of what a boss marks. It never does so by itself then, and
 * always else: the warnings, the boss's pages and the hero follow from this alone. The realm's own newcomer asks, too.
 */
export const isLeftToHand = ({ hp, buffVisible }: Boss, attack: number) =>
  buffVisible.includes(BuffType.LORD) || Number(hp) > attack * MATCH;
