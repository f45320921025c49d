import type { Player } from '../Player';

export interface PlayerDamage {
  readonly player: Player;
  readonly damage: number;
  /** From 1. */
  readonly rank: number;
}

export interface GuildDamage {
  readonly familyId: string;
  readonly damage: number;
  readonly rank: number;
  /** With their places inside the guild. */
  readonly members: readonly PlayerDamage[];
}

/** Of equal sums, the one who struck first stays in front. */
const ranked = <T extends { damage: number }>(entries: T[]) =>
  entries.sort((a, b) => b.damage - a.damage).map((entry, i) => ({ ...entry, rank: i + 1 }));

/** The damage of a fight, by player. Every monster has one; a fight that outlasts a monster keeps its own. */
export class DamageLedger extends Map<Player, number> {
  add(player: Player, damage: number) {
    this.set(player, (this.get(player) ?? 0) + damage);
  }

  /** The greatest first. */
  ranking(counts: (player: Player) => boolean = () => true): PlayerDamage[] {
    return ranked([...this].flatMap(([player, damage]) => (counts(player) ? { player, damage } : [])));
  }

  /** By the guilds that they are in now; who has none is left out. */
  byGuild(): GuildDamage[] {
    const guilds = new Set(Array.from(this.keys(), ({ common }) => common.familyId).filter(Boolean));
    return ranked(
      Array.from(guilds, (familyId) => {
        const members = this.ranking(({ common }) => common.familyId === familyId);
        return { familyId, members, damage: members.reduce((sum, { damage }) => sum + damage, 0) };
      }),
    );
  }

  /** Another ledger, in which each one's damage counts for whom he fights. */
  creditedTo(beneficiaryOf: (player: Player) => Player): DamageLedger {
    const credited = new DamageLedger();
    for (const [player, damage] of this) credited.add(beneficiaryOf(player), damage);
    return credited;
  }
}
