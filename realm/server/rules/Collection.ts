import type { GameServer } from '../GameServer';

interface Index {
  /** The oldest first. */
  ids: string[];
  lastId: number;
}

/**
 * What belongs to the realm and grows with the number of its players, such as the guilds. Each part is kept by itself,
 * so that who changes one writes no other.
 */
export class Collection<Part extends { readonly id: string }> {
  constructor(
    private readonly _name: string,
    /** Where older realms have all parts in one list. */
    private readonly _formerly: string,
  ) {}

  all(game: GameServer): Part[] {
    return this.index(game).ids.map((id) => this.get(game, id)!);
  }

  get(game: GameServer, id: string): Part | undefined {
    if (!this.index(game).ids.includes(id)) return undefined;
    return game.keep<Part>(this.keyOf(id), () => {
      throw new Error(`${this.keyOf(id)} is lost`);
    });
  }

  /** It has never held anything. */
  isNew(game: GameServer): boolean {
    return !this.index(game).lastId;
  }

  /** A number that no other part has ever had. */
  newNumber(game: GameServer): number {
    return ++this.index(game).lastId;
  }

  add(game: GameServer, part: Part) {
    this.index(game).ids.push(part.id);
    game.store.kept.set(this.keyOf(part.id), part);
  }

  remove(game: GameServer, id: string) {
    const index = this.index(game);
    index.ids = index.ids.filter((one) => one !== id);
    // Not if the transaction fails.
    game.turn.later(() => game.store.kept.delete(this.keyOf(id)));
  }

  private keyOf(id: string): string {
    return `${this._name} ${id}`;
  }

  private index(game: GameServer): Index {
    const index = game.keep<Index>(this._name, () => ({ ids: [], lastId: 0 }));
    const { [this._formerly]: parts, ...rest } = index as Index & Record<string, Part[] | undefined>;
    if (parts) {
      for (const part of parts) game.store.kept.set(this.keyOf(part.id), part);
      game.store.kept.set(this._name, { ...rest, ids: parts.map(({ id }) => id) });
      return this.index(game);
    }
    return index;
  }
}
