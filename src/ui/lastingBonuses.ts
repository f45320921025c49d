import type { Attribute, ShownAttribute } from '../core/attributes/AttributeModel';
import { merged } from '../core/tables/derived';

/** Something that gives the player a lasting bonus. The list of buffs tells of it. */
export interface LastingBonus {
  holds(): boolean;
  /** For the placeholder of its title. */
  level?(): number;
  attributes(): ShownAttribute[];
}

/** A bonus that holds as long as its list has attributes. */
export function granting(list: () => readonly Attribute[] | undefined): LastingBonus {
  return { holds: () => !!list()?.length, attributes: () => merged(list() ?? []) };
}

declare module '../core/contributions' {
  interface Contributions {
    /** By the ids of their display rows, which are those of `BuffType.PLAYER_BUFF`. */
    lastingBonuses: Record<string, LastingBonus>;
    /** Figures of buffs that only their feature knows, by the attribute that they raise. */
    buffFigures: Record<string, () => string>;
    /** The buff that lies on whoever is in a kind of dungeon. */
    copyBuffs: Record<number, () => string | undefined>;
  }
}
