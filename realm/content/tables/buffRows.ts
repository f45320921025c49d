import type { Row } from '../../../src/core/tables/record';
import {
  type BufferConfigPropertyProxy,
  buffTable,
} from '../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { buffResColumn } from '../../../src/world/combat/buff/BuffRes';
import { rows, type TableRows } from './rows';

/** What a buff does in the realm, where that is not to add attributes; with the order of its values. */
export const BuffEffect = {
  /** The share of its carrier's health that it holds; the share of each blow that it takes, below 1. */
  SHIELD: 'shield',
  /** Percent of the caster's attack; milliseconds between two blows; the skill that they count as. */
  POISON: 'poison',
  /** Percent of its carrier's health; milliseconds between two doses; the skill that they count as. */
  HEAL: 'heal',
} as const;

/** The `skillBuffType` of buffs that end with their carrier's death. */
export const OF_A_FIGHT = 1;

export interface BuffFacts {
  id: string;
  name: string;
  /** One of `buffIcons`. */
  icon: string;
  /** Rich text. */
  des: string;
  /** Milliseconds; without, it has no end. */
  lasts?: number;
  /** What each stack adds to a player, by the keys of `PropertyType`. */
  attributes?: Record<string, number>;
  /** Or one of `BuffEffect`, with its values. */
  does?: [effect: string, ...values: number[]];
  /** Its 3D effect, and what it forbids: `{ bufferEffect: 'ef/buff/stun', canMove: false }`. */
  res?: Parameters<typeof buffResColumn.write>[0];
  /** It ends with death, and others see its icon. */
  ofAFight?: boolean;
  /** Columns that differ from the usual. */
  row?: Row<typeof BufferConfigPropertyProxy>;
}

export function buffRows(buffs: readonly BuffFacts[]): TableRows {
  return rows(
    buffTable,
    buffs.map(({ id, name, icon, des, lasts = -1, attributes = {}, does, res, ofAFight, row }) => ({
      id,
      buffName: name,
      icon,
      des,
      lasttime: String(lasts),
      effectFirstMagic: does?.[0] ?? Object.keys(attributes).join(';'),
      effectFirstMagicParam: (does?.slice(1) ?? Object.values(attributes)).join(';'),
      displayParStr: buffResColumn.write({ canJump: res?.canMove ?? true, ...res }),
      needShow: 1,
      showToOther: ofAFight ? 1 : 0,
      skillBuffType: ofAFight ? OF_A_FIGHT : 0,
      ...row,
    })),
  );
}
