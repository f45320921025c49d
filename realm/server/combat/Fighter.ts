import type { Place } from '../../../src/core/helpers/tiles';
import type { Player } from '../Player';
import type { SceneMap } from '../scene/SceneMap';
import type { Sprite } from '../scene/Sprite';
import type { Skill } from './Skill';

/** What a blow is worked out from. Shares are fractions: 0.1 is 10%. */
export interface Stats {
  minAttack: number;
  maxAttack: number;
  minDefense: number;
  maxDefense: number;
  /** Shares of the damage that it deals more, and takes less. */
  bonus?: number;
  reduction?: number;
  critChance?: number;
  /** The share of the other's defence that it ignores. */
  piercing?: number;
  /** Points: added to every blow, added to a critical one, and taken off a critical one. */
  extraDamage?: number;
  critDamage?: number;
  critDefense?: number;
}

/** Who can cast and be hit: a player, a monster, a pet. */
export interface Fighter {
  readonly id: string;
  readonly sprite: Sprite;
  readonly map: SceneMap;
  /** Who answers for it: the player himself, or its owner. */
  readonly player?: Player;
  /** Its camp; empty for none. Those of one camp spare each other. */
  readonly group?: string;
  readonly isBoss?: boolean;
  /** Setting these tells nobody: see `strike`. */
  hp: number;
  mp: number;
  readonly maxHp: number;
  readonly isDead: boolean;
  /** When each skill is ready again. */
  readonly cooldowns: Map<string, number>;
  /** Its plain attack, which some buffs leave to it. */
  readonly attackId?: string;
  /** The skill that it chants, since when, from where and where to, in map pixels. */
  chant?: { skill: Skill; since: number; from: Place; point: Place };

  /** At the level that it has learned; nothing for a skill that it does not know. */
  skill(id: string): Skill | undefined;
  statsAgainst(other: Pick<Fighter, 'player' | 'isBoss'>): Stats;
}
