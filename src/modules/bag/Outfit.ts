import type { Attribute } from '../../core/attributes/AttributeModel';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { SuitVo } from '../../core/tables/SuitVo';

/** A suit's `canCheckHigh` when any piece of a member's grade, or a higher one, stands in for the member. */
const ANY_AS_HIGH = '1';
const MOST_COPIES = 10;

type ById<T> = Readonly<Record<string | number, T | undefined>>;

export interface SuitTables {
  readonly equipVos: ById<EquipVo>;
  readonly suitVos: ById<SuitVo>;
}

/** The slot at which each member of a suit is worn, if it is. */
type Copy = (number | undefined)[];

/** Whether a piece counts as that member of a suit. */
export function countsAs(
  piece: EquipVo | undefined,
  member: EquipVo | undefined,
  canCheckHigh: string,
): boolean {
  if (!piece || !member) return false;
  return piece.id === member.id || (canCheckHigh === ANY_AS_HIGH && piece.phase >= member.phase);
}

/** The suits that a piece belongs to. */
export const suitsOf = (piece?: EquipVo): number[] => (piece?.suitId[0] ? piece.suitId.map(Number) : []);

/** What somebody wears in one container, and the suits that it makes. The realm asks it, too. */
export class Outfit {
  constructor(
    private readonly _worn: ById<{ readonly id: string }>,
    private readonly _tables: SuitTables,
  ) {}

  /** Whether a member is worn at one of the slots. Without slots the very piece counts wherever it is. */
  wears(id: string, slots: readonly number[] = [], canCheckHigh = '0'): boolean {
    const isAnywhere = !slots.length && canCheckHigh !== ANY_AS_HIGH;
    const places = isAnywhere ? Object.keys(this._worn).map(Number) : slots;
    return places.some((slot) => countsAs(this.pieceAt(slot), this._tables.equipVos[id], canCheckHigh));
  }

  isActive(suitId: number | string): boolean {
    const suit = this._tables.suitVos[suitId];
    if (!suit) return false;
    return (
      suit.equipIds.filter((id) => this.wears(id, this.slotsOf(id), suit.canCheckHigh)).length >= suit.count
    );
  }

  /** The active suits of the worn pieces, without those that a higher one supersedes. */
  get activeSuits(): SuitVo[] {
    const named = new Set(this.pieces.flatMap(suitsOf));
    const active = [...named].filter((id) => this.isActive(id));
    return withoutCovered(active, this._tables).flatMap((id) => this._tables.suitVos[id] ?? []);
  }

  /** Only the pieces in a range of slots, both ends included: one set, such as the zodiac's. */
  within(firstSlot: number, lastSlot: number): Outfit {
    const isInside = (slot: number) => slot >= firstSlot && slot <= lastSlot;
    const worn = Object.entries(this._worn).filter(([slot]) => isInside(Number(slot)));
    return new Outfit(Object.fromEntries(worn), this._tables);
  }

  /** The templates of the worn pieces, in the order of their slots. */
  get pieces(): EquipVo[] {
    return Object.keys(this._worn).flatMap((slot) => this.pieceAt(Number(slot)) ?? []);
  }

  /** The plain attributes of the pieces and of their active suits, not yet added up. */
  get propertys(): Attribute[] {
    return [...this.pieces, ...this.activeSuits].flatMap(({ propertys }) => propertys);
  }

  /**
   * For each member 1 when it is worn, else 0. Members with several slots allow several copies of a suit: this tells
   * of the one that covers the slot, or else of the first that is incomplete.
   */
  statesAt(suitId: number | string, slot: number): number[] {
    const suit = this._tables.suitVos[suitId];
    if (!suit) return [];
    const closed: Copy = [];
    let copy: Copy = [];
    for (let attempt = 0; attempt < MOST_COPIES; attempt++) {
      copy = this.completeColumn(suit, closed) ?? this.gather(suit, closed, (slots) => slots);
      if (copy.includes(slot) || copy.includes(undefined)) break;
      closed.push(...copy);
    }
    return copy.map((place) => (place === undefined ? 0 : 1));
  }

  /** A whole copy in the members' first slots, or in their second ones, and so on. */
  private completeColumn(suit: SuitVo, closed: Copy): Copy | undefined {
    const columns = Math.max(...suit.equipIds.map((id) => this.slotsOf(id).length));
    for (let column = 0; column < columns; column++) {
      const copy = this.gather(suit, closed, (slots) => [slots[column] || slots[0]]);
      if (!copy.includes(undefined)) return copy;
    }
    return undefined;
  }

  private gather(suit: SuitVo, closed: Copy, choose: (slots: readonly number[]) => readonly number[]): Copy {
    const copy: Copy = [];
    const isFree = (slot: number) => !copy.includes(slot) && !closed.includes(slot);
    for (const id of suit.equipIds)
      copy.push(
        choose(this.slotsOf(id)).find((slot) => isFree(slot) && this.wears(id, [slot], suit.canCheckHigh)),
      );
    return copy;
  }

  private pieceAt(slot: number): EquipVo | undefined {
    return this._tables.equipVos[this._worn[slot]?.id ?? ''];
  }

  private slotsOf(id: string): readonly number[] {
    return this._tables.equipVos[id]?.poss ?? [];
  }
}

/** Where the list holds that suit, or one that it supersedes; -1 when it holds neither. */
export function placeOfCovered(list: readonly number[], suitId: number, tables: SuitTables): number {
  const place = list.indexOf(suitId);
  const covered = tables.suitVos[suitId]?.coverID;
  return place < 0 && covered ? placeOfCovered(list, Number(covered), tables) : place;
}

/** Adds a suit, in the place of one that it supersedes. */
export function addSuit(list: number[], suitId: number, tables: SuitTables) {
  const place = placeOfCovered(list, suitId, tables);
  list[place < 0 ? list.length : place] = suitId;
}

/** Sorts the given list, as texts: the tables number a suit above those that it supersedes. */
export function withoutCovered(list: number[], tables: SuitTables): number[] {
  if (list.length < 2) return list;
  const kept: number[] = [];
  for (const id of list.sort((a, b) => String(a).localeCompare(String(b)))) addSuit(kept, id, tables);
  return kept;
}
