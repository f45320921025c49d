import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { CS304_EquipPutOnSchema, CS316_ItemsMoveSchema, ItemContainerTypeEnum } from '#proto/item';
import { EquipVo } from '../../../src/core/tables/EquipVo';
import { ItemVo } from '../../../src/core/tables/ItemVo';
import { messages } from '../game/item';
import type { Player } from '../Player';
import { type Gift, inventoryOf } from './Inventory';

const { BACKPACK, WAREHOUSE, HeroEquip1 } = ItemContainerTypeEnum;

vi.mock('../tables', () => ({
  table: (name: string) => {
    const rows = {
      item_item_1: { I1: { maxNum: 10, quality: 1 }, I2: { maxNum: 10, quality: 3 } },
      item_equip_1: { E1: { posStr: '2', lv: 5 }, E2: { posStr: '2', lv: 1 }, E3: { posStr: '2', jobs: 3 } },
    }[name];
    const type = name === 'item_item_1' ? ItemVo : EquipVo;
    return Object.fromEntries(
      Object.entries(rows ?? {}).map(([id, row]) => [id, Object.assign(new type(), { id, ...row })]),
    );
  },
}));

let player: Player;
let sent: { result: ResultTypeEnum; add: unknown[]; change: unknown[]; remove: unknown[] }[];

/** Cells of the bag: what they hold, and how many. */
const bag = () =>
  inventoryOf(player)
    .cells(BACKPACK)
    .map(([at, { id, count }]) => [at, id, count]);
const give = (...gifts: Gift[]) => inventoryOf(player).give(...gifts);
const ask = (schema: { typeName: string }, message: object) =>
  messages.find((one) => one.schema === schema)!.handle(player, message as never);

beforeEach(() => {
  sent = [];
  const kept: Record<string, unknown> = {};
  player = {
    keep: (name: string, make: () => unknown) => (kept[name] ??= make()),
    state: { packIndex: 3, storeIndex: 2, zhuanshengLv: 0 },
    common: { lv: 1, propertyInfo: [] },
    data: { vocation: 1 },
    send: (schema: { name: string }, fields: never) => schema.name.startsWith('SC308') && sent.push(fields),
  } as never;
});

test('gifts fill stacks first, and what does not fit comes not at all', () => {
  give({ id: 'I1', count: 8 });
  expect(give({ id: 'I1', count: 14 })).toBe(true);
  expect(bag()).toEqual([
    [0, 'I1', 10],
    [1, 'I1', 10],
    [2, 'I1', 2],
  ]);
  expect([sent[1].add.length, sent[1].change.length]).toEqual([2, 1]);
  expect(give({ id: 'I1', count: 5 }, { id: 'I2' })).toBe(false);
  expect([bag().at(-1), sent.at(-1)!.result]).toEqual([[2, 'I1', 2], ResultTypeEnum.FAILURE]);
  // Unbound ones don't mix with bound ones.
  expect(give({ id: 'I1', bind: false })).toBe(false);
});

test('sorting joins stacks and puts equipment and the best first', () => {
  const inventory = inventoryOf(player);
  give({ id: 'I1', count: 4 }, { id: 'I2' }, { id: 'E2' });
  inventory.transaction(() => (inventory.sort(BACKPACK), true));
  expect(bag().map(([, id]) => id)).toEqual(['E2', 'I2', 'I1']);
});

test('things swap places with what lies there, and only their owner can move them', () => {
  const inventory = inventoryOf(player);
  give({ id: 'I1' }, { id: 'I2' });
  const [, { realId }] = inventory.cells(BACKPACK)[0];
  const move = (more: object) =>
    ask(CS316_ItemsMoveSchema, {
      ...create(CS316_ItemsMoveSchema, {
        itemContainerType: BACKPACK,
        targetItemContainerType: BACKPACK,
        realId,
        targetPosition: 1,
      }),
      ...more,
    });
  move({ realId: 'somebody else' });
  move({ targetItemContainerType: HeroEquip1 });
  move({ targetItemContainerType: WAREHOUSE, targetPosition: 2 });
  expect(bag().map(([, id]) => id)).toEqual(['I1', 'I2']);
  move({});
  expect(bag().map(([, id]) => id)).toEqual(['I2', 'I1']);
});

test.each([
  ['fits', 'E2', 2, true],
  ['needs a higher level', 'E1', 2, false],
  ['is for another job', 'E3', 2, false],
  ['belongs elsewhere', 'E2', 1, false],
])('a piece that %s', (_name, id, position, isWorn) => {
  const inventory = inventoryOf(player);
  give({ id });
  const [[, { realId }]] = inventory.cells(BACKPACK);
  ask(CS304_EquipPutOnSchema, { heroIndex: HeroEquip1, position, realId });
  expect(inventory.at(HeroEquip1, position)?.realId === realId).toBe(isWorn);
  expect(bag()).toHaveLength(isWorn ? 0 : 1);
});

test('what lasts for a while only vanishes in time', () => {
  vi.useFakeTimers();
  give({ id: 'I1', lasts: 60_000 }, { id: 'I2' });
  vi.advanceTimersByTime(59_000);
  expect(bag()).toHaveLength(2);
  vi.advanceTimersByTime(1500);
  vi.useRealTimers();
  expect([bag().map(([, id]) => id), sent.at(-1)!.remove.length]).toEqual([['I2'], 1]);
});
