import type { AttackResultEnum } from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import type { Player } from '../Player';
import type { Fighter } from './Fighter';
import type { Monster } from './Monster';
import type { Skill } from './Skill';

/** A skill that was let go. Places are map pixels. */
export interface Cast {
  caster: Fighter;
  skill: Skill;
  /** Where the caster stood, and what he aimed at. */
  origin: Place;
  point: Place;
  /** Whom he had selected. */
  chosenId?: string;
  /** The caster himself for a skill that needs no target. */
  targets: Fighter[];
  /** By how much the caster's branches strengthen it; 1 without any. */
  power: number;
}

/** One change of somebody's health. */
export interface Hit {
  caster: Fighter;
  target: Fighter;
  skillId: string;
  buffId?: string;
  trapId?: string;
  /** The damage; below 0 for a heal. */
  amount: number;
  /** What that has really taken from the target, once it has landed. */
  lost: number;
  kind: AttackResultEnum;
}

declare module '../feature' {
  interface Feature {
    /** Finds who else casts at a player's word, such as his pet. */
    casters?(player: Player, id: string): Fighter | undefined;
    /** False forbids the cast. */
    mayCast?(fighter: Fighter, skill: Skill): boolean;
    /** Overrules camps, PK modes and safe areas; nothing leaves it to them. */
    mayAttack?(attacker: Fighter, target: Fighter): boolean | undefined;
    /** The player has to fell that kind of monster. */
    hunts?(player: Player, monsterId: string): boolean;
    /** He has come to what his task has him gather: nobody falls upon him there. */
    gathers?(player: Player): boolean;
    /** Before damage is taken: it may change `amount` and `kind`. */
    softens?(hit: Hit): void;
    /** The clients have been told of it. */
    struck?(hit: Hit): void;
    /** After the cast's hits and deaths: the time for what else the skill does (`Skill.effects`). */
    cast?(cast: Cast): void;
    /** A player or a monster. */
    died?(victim: Fighter, killer: Fighter): void;
    /** Once for a monster, with the player who has hurt it most: the spoils are his. */
    slain?(monster: Monster, player: Player): void;
    /** A player stands again: where he fell, or elsewhere. */
    revived?(player: Player, isWhereHeFell: boolean): void;
  }
}
