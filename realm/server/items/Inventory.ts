import type { MessageInitShape } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import {
  ItemChangeSource,
  ItemContainerTypeEnum,
  type ItemInfoSchema,
  SC308_ItemChangeSchema,
} from '#proto/item';
import { EquipVo } from '../../../src/core/tables/EquipVo';
import { ItemVo } from '../../../src/core/tables/ItemVo';
import type { Player } from '../Player';
import { table } from '../tables';

const { BACKPACK, WAREHOUSE, LotteryStore, NULL } = ItemContainerTypeEnum;

/** A stack or a piece, as it is kept. */
export interface Held {
  realId: string;
  id: string;
  count: number;
  bind: boolean;
  /** The moment at which it vanishes. */
  expires?: number;
}

export interface Gift {
  id: string;
  count?: number;
  bind?: boolean;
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

export const itemTemplate = (id: string): ItemVo | undefined => table('item_item_1', ItemVo)[id];
export const equipTemplate = (id: string): EquipVo | undefined => table('item_equip_1', EquipVo)[id];
const isEquipment = (id: string) => id.startsWith('E');

/**
 * What a player holds. Every change is a `transaction`: it answers whether it went through, and then the client is
 * told of all that came, went or moved in it; otherwise nothing has happened.
 */
export class Inventory {
  private readonly _kept: Kept;
  private _expiry: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly _player: Player) {
    this._kept = _player.keep('inventory', () => ({ places: {}, lastId: 0 }));
  }

  /** The player's first visit: nothing was ever held. */
  get isNew(): boolean {
    return !this._kept.lastId;
  }

  at(container: number, position: number): Held | undefined {
    return this._kept.places[container]?.[position];
  }

  /** The cells of a container that hold something, in order. */
  cells(container: number): [position: number, held: Held][] {
    const cells = Object.entries(this._kept.places[container] ?? {}) as [string, Held][];
    return cells.map(([position, held]) => [Number(position), held]);
  }

  count(id: string): number {
    return this.cells(BACKPACK).reduce((sum, [, held]) => (held.id === id ? sum + held.count : sum), 0);
  }

  messages(container: number): ItemMessage[] {
    return this.cells(container).map(([position, held]) => message(container, position, held));
  }

  /** Puts gifts into the bag, onto stacks that are there first. */
  give(...gifts: Gift[]): boolean {
    return this.transaction(() => gifts.every((gift) => this.add(gift)));
  }

  /** Runs a change that answers whether it can be; if not, all is as before and the client hears the reason. */
  transaction(
    change: () => boolean,
    source: ItemChangeSource = ItemChangeSource.NONE,
    refusal = '',
  ): boolean {
    const before = structuredClone(this._kept);
    if (!change()) {
      Object.assign(this._kept, before);
      this._player.send(SC308_ItemChangeSchema, { result: ResultTypeEnum.FAILURE, source, msg: refusal });
      return false;
    }
    this._player.send(SC308_ItemChangeSchema, {
      result: ResultTypeEnum.SUCCESS,
      source,
      ...difference(before, this._kept),
    });
    this.watchExpiry();
    return true;
  }

  // ---------------------------------------------------------------- inside a transaction

  set(container: number, position: number, held: Held | undefined) {
    const places = (this._kept.places[container] ??= {});
    if (held) places[position] = held;
    else delete places[position];
  }

  /** Adds to the bag; false when it is full. */
  add({ id, count = 1, bind = true, lasts }: Gift): boolean {
    const expires = lasts && Date.now() + lasts;
    for (let left = count; left > 0;) {
      const held: Held = {
        realId: `${++this._kept.lastId}`,
        id,
        count: left,
        bind,
        ...(expires && { expires }),
      };
      held.count = Math.min(left, stackSize(id));
      left -= held.count;
      if (!this.stow(BACKPACK, held)) return false;
    }
    return true;
  }

  /** A new piece, worn from the start. */
  wear(container: number, slot: number, id: string) {
    this.set(container, slot, { realId: `${++this._kept.lastId}`, id, count: 1, bind: true });
  }

  /** Takes from a cell. */
  take(container: number, position: number, count: number): boolean {
    const held = this.at(container, position);
    if (!held || held.count < count) return false;
    if (held.count === count) this.set(container, position, undefined);
    else held.count -= count;
    return true;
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
    return { [BACKPACK]: packIndex, [WAREHOUSE]: storeIndex, [LotteryStore]: 200 }[container] ?? 0;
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
  watchExpiry(tell = true) {
    this.rest();
    const limited = [BACKPACK, WAREHOUSE].flatMap((container) =>
      this.cells(container).flatMap(([position, { expires }]) =>
        expires ? [{ container, position, expires }] : [],
      ),
    );
    const over = limited.filter(({ expires }) => expires <= Date.now());
    const remove = () => {
      for (const { container, position } of over) this.set(container, position, undefined);
      return true;
    };
    if (over.length && tell) {
      this.transaction(remove);
      return;
    }
    remove();
    const next = Math.min(...limited.map(({ expires }) => expires)) - Date.now();
    // Longer waits overflow the timer.
    if (next < 2 ** 31) this._expiry = setTimeout(() => this.watchExpiry(), next);
  }

  /** The player has left. */
  rest() {
    clearTimeout(this._expiry);
  }
}

/** As many as one cell holds. */
const stackSize = (id: string) => (isEquipment(id) ? 1 : itemTemplate(id)?.maxNum || 1);

/** Moves as many from one stack to another of the same kind as that takes. */
function pour(from: Held, to: Held) {
  if (from === to || from.id !== to.id || from.bind !== to.bind || from.expires !== to.expires) return;
  const moved = Math.min(from.count, stackSize(to.id) - to.count);
  if (moved <= 0) return;
  to.count += moved;
  from.count -= moved;
}

function rank({ id }: Held): number {
  const quality = (isEquipment(id) ? equipTemplate(id) : itemTemplate(id))?.quality ?? 0;
  return (isEquipment(id) ? 100 : 0) + quality;
}

function message(container: number, position: number, held: Held): ItemMessage {
  const { realId, id, count, bind, expires = 0 } = held;
  return {
    realId,
    id,
    count,
    bind,
    type: isEquipment(id) ? EQUIPMENT : ITEM,
    itemContainerType: container,
    position,
    dispearTime: expires && Math.max(1, expires - Date.now()),
  };
}

/** What came, went and changed between two states. */
function difference(before: Kept, after: Kept) {
  const old = index(before);
  const news = index(after);
  const add: ItemMessage[] = [];
  const change: ItemMessage[] = [];
  for (const [realId, { container, position, held }] of news) {
    const item = message(container, position, held);
    const was = old.get(realId);
    if (!was) add.push(item);
    else if (was.container !== container || was.position !== position || was.held.count !== held.count) {
      const oldItemContainerType = was.container === container ? NULL : was.container;
      change.push({ ...item, oldItemContainerType, oldPosition: was.position });
    }
  }
  const remove = [...old]
    .filter(([realId]) => !news.has(realId))
    .map(([, { container, position, held }]) => message(container, position, held));
  return { add, change, remove };
}

function index({ places }: Kept) {
  const found = new Map<string, { container: number; position: number; held: Held }>();
  for (const [container, cells] of Object.entries(places))
    for (const [position, held] of Object.entries(cells ?? {}))
      if (held) found.set(held.realId, { container: Number(container), position: Number(position), held });
  return found;
}

const inventories = new WeakMap<Player, Inventory>();

/** `inventoryOf(player).give({ id: 'I0100001', count: 5 })` */
export function inventoryOf(player: Player): Inventory {
  let inventory = inventories.get(player);
  if (!inventory) inventories.set(player, (inventory = new Inventory(player)));
  return inventory;
}
