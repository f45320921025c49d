import type { MessageInitShape } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import {
  ItemChangeSource,
  ItemContainerTypeEnum,
  type ItemInfoSchema,
  SC308_ItemChangeSchema,
} from '#proto/item';
import { areAlike, cellsFor, type Load, usedUpFirst } from '../../../src/core/helpers/room';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import type { ItemVo } from '../../../src/core/tables/ItemVo';
import { ItemContainControl } from '../../../src/modules/bag/ItemContainControl';
import { propsTables } from '../../../src/modules/bag/tables';
import { STORE_CELLS } from '../../../src/modules/treasure/terms';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { rowsOf } from '../tables';

const { BACKPACK, WAREHOUSE, LotteryStore, HeroEquip1, NULL } = ItemContainerTypeEnum;

/** A stack or a piece, as it is kept. */
export interface Held {
  realId: string;
  id: string;
  count: number;
  bind: boolean;
  star?: number;
  /** The moment at which it vanishes. */
  expires?: number;
}

/** A stack or a piece, and where it lies. */
export interface Cell extends Held {
  container: number;
  position: number;
}

export interface Gift {
  id: string;
  count?: number;
  bind?: boolean;
  star?: number;
  /** Milliseconds until it vanishes. */
  lasts?: number;
}

interface Kept {
  /** By container and cell, or slot. */
  places: Record<number, Record<number, Held | undefined> | undefined>;
  lastId: number;
}

type ItemMessage = MessageInitShape<typeof ItemInfoSchema>;
const ITEM = 1;
const EQUIPMENT = 2;
const CHANGEABLE = ['container', 'position', 'id', 'count', 'bind', 'star'] as const;

export const itemTemplate = (id: string): ItemVo | undefined => rowsOf(propsTables.itemVos)[id];
export const equipTemplate = (id: string): EquipVo | undefined => rowsOf(propsTables.equipVos)[id];
const isEquipment = (id: string) => id.startsWith('E');

export const templateOf = (id: string) => (isEquipment(id) ? equipTemplate(id) : itemTemplate(id));

const nothingHeld = (): Kept => ({ places: {}, lastId: 0 });

/**
 * What a player holds. Every change is a `transaction`: it answers whether it went through, and then the client is
 * told of all that came, went or moved in it; otherwise nothing has happened.
 */
export class Inventory {
  /** Why the bag changes, while a transaction runs. */
  private _source: ItemChangeSource | undefined;

  constructor(private readonly _player: Player) {}

  private get _kept(): Kept {
    return this._player.keep('inventory', nothingHeld);
  }

  /** The player's first visit: nothing was ever worn. */
  get isNew(): boolean {
    return !this._kept.places[HeroEquip1];
  }

  at(container: number, position: number): Held | undefined {
    return this._kept.places[container]?.[position];
  }

  /** The cells of a container that hold something, in order. */
  cells(container: number): [position: number, held: Held][] {
    const cells = Object.entries(this._kept.places[container] ?? {}) as [string, Held][];
    return cells.map(([position, held]) => [Number(position), held]);
  }

  /** In the bag, unless told otherwise. Every cost of every offer asks for it after each change, so it makes no lists. */
  count(id: string, container: number = BACKPACK): number {
    const cells = this._kept.places[container] ?? {};
    let sum = 0;
    for (const position in cells) if (cells[position]!.id === id) sum += cells[position]!.count;
    return sum;
  }

  /** Whether the bag takes all of that, once what is paid has gone. */
  hasRoom(gains: readonly Load[], costs: readonly Load[] = []): boolean {
    const bag = this.all([BACKPACK]);
    return cellsFor(gains, bag, stackSize, costs) <= this.size(BACKPACK) - bag.length;
  }

  /** Whether such a piece is worn, in any rebirth level. */
  wears(id: string): boolean {
    const { places } = this._kept;
    return ItemContainControl.hero1EquipContainer.some((container) =>
      Object.values(places[container] ?? {}).some((held) => held?.id === id),
    );
  }

  /** Whether he has something of such a template, wherever it lies. Shops ask it for many goods, so it makes no copies. */
  holds(isSuch: (id: string) => boolean): boolean {
    return Object.values(this._kept.places).some((cells) =>
      Object.values(cells ?? {}).some((held) => !!held && isSuch(held.id)),
    );
  }

  /** Every piece that is worn, of all rebirth levels. */
  get worn(): Cell[] {
    return this.all(ItemContainControl.hero1EquipContainer);
  }

  /** Copies of all that the containers hold; of every container, unless some are named. */
  all(containers: readonly number[] = Object.keys(this._kept.places).map(Number)): Cell[] {
    const { places } = this._kept;
    const all: Cell[] = [];
    for (const container of containers) {
      const cells = places[container] ?? {};
      for (const position in cells) all.push({ ...cells[position]!, container, position: Number(position) });
    }
    return all;
  }

  messages(container: number): ItemMessage[] {
    return this.all([container]).map((cell) => this.message(cell));
  }

  /** Puts gifts into the bag, onto stacks that are there first. */
  give(...gifts: Gift[]): boolean {
    return this.transaction(() => gifts.every((gift) => this.add(gift)));
  }

  /**
   * Runs a change that answers whether it can be. If not, or if it throws, all is as before: items, money and whatever
   * the player keeps; and nobody hears what was sent meanwhile. One transaction may hold others, also another player's.
   */
  transaction(change: () => boolean, source: ItemChangeSource = ItemChangeSource.NONE): boolean {
    const { game, state, character } = this._player;
    const attempt = () => game.turn.attempt([state, character.kept], change);
    if (this._source !== undefined) {
      this._source ||= source;
      return attempt();
    }
    return game.turn.run(() => {
      const before = this.all();
      this._source = source;
      try {
        const isDone = attempt();
        if (isDone) this.tellChanges(before, this._source);
        return isDone;
      } finally {
        this._source = undefined;
      }
    });
  }

  private tellChanges(before: Cell[], source: ItemChangeSource) {
    const old = new Map(before.map((cell) => [cell.realId, cell]));
    const add: ItemMessage[] = [];
    const change: ItemMessage[] = [];
    for (const cell of this.all()) {
      const was = old.get(cell.realId);
      old.delete(cell.realId);
      if (!was) add.push(this.message(cell));
      else if (CHANGEABLE.some((field) => was[field] !== cell[field])) {
        const oldItemContainerType = was.container === cell.container ? NULL : was.container;
        change.push({ ...this.message(cell), oldItemContainerType, oldPosition: was.position });
      }
    }
    const remove = [...old.values()].map((cell) => this.message(cell));
    const player = this._player;
    player.changed();
    // Sorting is answered also when all was in order.
    const isSame = !add.length && !change.length && !remove.length;
    if (isSame && !source) return;
    player.send(SC308_ItemChangeSchema, { result: ResultTypeEnum.SUCCESS, source, add, change, remove });
    if (isSame) return;
    player.game.turn.mustSave();
    this.watchExpiry();
  }

  private message({ container, expires, ...held }: Cell): ItemMessage {
    return {
      ...held,
      type: itemTypeOf(held.id),
      itemContainerType: container,
      dispearTime: expires ? Math.max(1, expires - this._player.game.now()) : 0,
    };
  }

  // ---------------------------------------------------------------- inside a transaction

  set(container: number, position: number, held: Held | undefined) {
    const places = (this._kept.places[container] ??= {});
    if (held) places[position] = held;
    else delete places[position];
  }

  /** Makes new items, in the bag unless told otherwise. False when it is full, or for what does not exist. */
  add({ id, count = 1, bind = true, star, lasts }: Gift, container: number = BACKPACK): boolean {
    if (!templateOf(id) || !isCount(count)) return false;
    const more = { ...(star && { star }), ...(lasts && { expires: this._player.game.now() + lasts }) };
    for (let left = count; left > 0; left -= stackSize(id)) {
      const held = { realId: this.newId(), id, count: Math.min(left, stackSize(id)), bind, ...more };
      if (!this.stow(container, held)) return false;
    }
    did(this._player, { kind: 'gain', id, count });
    return true;
  }

  /** A new piece, worn from the start. */
  wear(container: number, slot: number, id: string) {
    this.set(container, slot, { realId: this.newId(), id, count: 1, bind: true });
    did(this._player, { kind: 'gain', id, count: 1 });
  }

  /** Uses up or destroys so many of a cell. */
  take(container: number, position: number, count: number): boolean {
    const held = this.at(container, position);
    if (!held || !isCount(count) || held.count < count) return false;
    if (held.count === count) this.set(container, position, undefined);
    else held.count -= count;
    did(this._player, { kind: 'spend', id: held.id, count });
    return true;
  }

  /** Takes so many of a cell out whole, to be stowed elsewhere: nothing is used up. */
  takeOut(container: number, position: number, count: number): Held | undefined {
    const held = this.at(container, position);
    if (!held || !isCount(count) || held.count < count) return undefined;
    if (held.count === count) {
      this.set(container, position, undefined);
      return { ...held };
    }
    held.count -= count;
    return { ...held, realId: this.newId(), count };
  }

  /** Uses up so many of a template from the bag. */
  remove(id: string, count: number): boolean {
    const stacks = this.all([BACKPACK]).filter((cell) => cell.id === id);
    stacks.sort(usedUpFirst);
    let left = count;
    for (const { position, count: held } of stacks) {
      const taken = Math.min(left, held);
      if (this.take(BACKPACK, position, taken)) left -= taken;
    }
    return left === 0;
  }

  /** No two stacks of the realm share an id, so they can change hands as they are. */
  private newId(): string {
    return `${this._player.id}-${++this._kept.lastId}`;
  }

  /** Puts a stack onto others of its kind, and what is left into the first free cell. */
  stow(container: number, held: Held): boolean {
    for (const [, other] of this.cells(container)) {
      if (!held.count) return true;
      pour(held, other);
    }
    if (!held.count) return true;
    const position = this.freeCell(container);
    if (position === undefined) return false;
    this.set(container, position, held);
    return true;
  }

  freeCell(container: number): number | undefined {
    for (let position = 0; position < this.size(container); position++)
      if (!this.at(container, position)) return position;
    return undefined;
  }

  size(container: number): number {
    const { packIndex, storeIndex } = this._player.state;
    return { [BACKPACK]: packIndex, [WAREHOUSE]: storeIndex, [LotteryStore]: STORE_CELLS }[container] ?? 0;
  }

  /** Joins stacks and brings all into order: equipment, then items, the best of each first. */
  sort(container: number) {
    const all = this.cells(container).map(([, held]) => held);
    this._kept.places[container] = {};
    const sorted = all.sort((a, b) => rank(b) - rank(a) || (a.id < b.id ? -1 : Number(a.id > b.id)));
    for (const held of sorted) this.stow(container, held);
  }

  // ---------------------------------------------------------------- what lasts for a while only

  /** Removes what has expired, now and whenever the next thing does. */
  watchExpiry() {
    this._player.cancelAlarm('items');
    const { game, isOnline } = this._player;
    const limited = this.all([BACKPACK, WAREHOUSE]).filter(({ expires }) => expires);
    if (!limited.length || !isOnline) return;
    const remove = () =>
      this.transaction(() =>
        this.all([BACKPACK, WAREHOUSE])
          .filter(({ expires }) => expires && expires <= game.now())
          .every(({ container, position, count }) => this.take(container, position, count)),
      );
    const next = Math.min(...limited.map(({ expires }) => expires!));
    if (next <= game.now() && this._source === undefined) remove();
    else this._player.setAlarm('items', next, () => this.watchExpiry());
  }
}

/** A whole number above 0, as counts must be. */
export const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;

export const itemTypeOf = (id: string) => (isEquipment(id) ? EQUIPMENT : ITEM);

/** As many as one cell holds. */
export const stackSize = (id: string) => (isEquipment(id) ? 1 : itemTemplate(id)?.maxNum || 1);

/** Moves as many from one stack to another of the same kind as that takes. */
function pour(from: Held, to: Held) {
  if (from === to || !areAlike(from, to)) return;
  const moved = Math.min(from.count, stackSize(to.id) - to.count);
  if (moved <= 0) return;
  to.count += moved;
  from.count -= moved;
}

function rank({ id }: Held): number {
  const quality = templateOf(id)?.quality ?? 0;
  return (isEquipment(id) ? 100 : 0) + quality;
}

/** `inventoryOf(player).give({ id: 'I0100001', count: 5 })` */
export const inventoryOf = onePer((player: Player) => new Inventory(player));
