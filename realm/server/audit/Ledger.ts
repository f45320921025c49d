import { type Counted, standIns } from '../../../src/core/helpers/goods';
import type { Feature } from '../feature';
import type { GameServer } from '../GameServer';
import { inventoryOf, isCount, stackSize, templateOf } from '../items/Inventory';
import { purseOf } from '../rules/purses';
import { isResident } from '../rules/residents';

/** Experience is never held, a bonus ends by itself, and the others lie with features, which may fill them in their own ways. */
const UNCOUNTED: readonly Counted[] = ['exp', 'activity', 'familyFunds', 'expBonus'];
const counted = (Object.keys(standIns) as Counted[]).filter((of) => !UNCOUNTED.includes(of));

/** Holds what all characters have against what the rules have given and taken. */
export class Ledger {
  /** How often anything was gained, and spent. */
  gains = 0;
  spendings = 0;
  private readonly _booked = new Map<string, number>();

  /** Hears the deeds; it goes into the realm that is audited. */
  readonly feature: Feature = {
    happened: (_player, deed) => {
      if (deed.kind !== 'gain' && deed.kind !== 'spend') return;
      const count = deed.kind === 'gain' ? deed.count : -deed.count;
      this._booked.set(deed.id, (this._booked.get(deed.id) ?? 0) + count);
      if (count > 0) this.gains++;
      else this.spendings++;
    },
  };

  /** Starts the books with what is there. */
  open(game: GameServer) {
    this.gains = this.spendings = 0;
    this._booked.clear();
    for (const [id, count] of holdings(game).totals) this._booked.set(id, count);
  }

  /** There may be less than was booked, since a market holds goods for a while; never more. */
  faults(game: GameServer): string[] {
    const { totals, faults } = holdings(game);
    for (const [id, count] of totals) {
      const more = count - (this._booked.get(id) ?? 0);
      if (more > 0) faults.push(`${more} of ${id} came from nowhere`);
    }
    return faults;
  }
}

function holdings(game: GameServer) {
  const totals = new Map<string, number>();
  const realIds = new Set<string>();
  const faults: string[] = [];
  const add = (id: string, count: number) => totals.set(id, (totals.get(id) ?? 0) + count);
  for (const player of game.characters) {
    // What the realm's own people have grows with them, each midnight.
    for (const of of isResident(player) ? [] : counted) {
      const held = purseOf(player, of)?.held(player) ?? 0;
      if (held !== 0 && !isCount(held)) faults.push(`${player.id} has ${held} of ${of}`);
      add(standIns[of], held);
    }
    for (const { id, realId, count, position } of inventoryOf(player).all()) {
      const isSound = templateOf(id) && isCount(count) && count <= stackSize(id) && isCount(position + 1);
      if (!isSound || realIds.has(realId))
        faults.push(`${player.id} has ${count} of ${id} as ${realId} at ${position}`);
      realIds.add(realId);
      add(id, count);
    }
  }
  return { totals, faults };
}
