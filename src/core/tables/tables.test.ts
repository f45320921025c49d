import { zlibSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { hex } from '../../kit/testing/hex';
import { TipVo } from '../../modules/tips/TipVo';
import { TableStore } from '../spare/TableStore';
import { flag, i16, i32, i8, list, str, u16, u32 } from './fieldTypes';
import { record } from './record';
import { writeTable, writeTables } from './writeTable';

class TbSword extends record({ id: i32, name: str, gems: list(','), lv: i8, isRare: flag, cost: u32 }) {
  get title() {
    return `${this.name} +${this.lv}`;
  }
}

function storeWith(rows: Parameters<typeof writeTable<typeof TbSword>>[2]) {
  const store = new TableStore();
  store.load(writeTables([['npc_1', writeTable('npc_1', TbSword, rows)]]));
  return store;
}

const rows = [
  { id: 7, name: '青锋剑', gems: ['1', '2'], lv: -3, isRare: true, cost: 2 ** 32 - 1 },
  { id: 2, lv: 127 },
  { id: 7, name: 'later', lv: 1 },
];

test('a written table is read back, once', () => {
  const store = storeWith(rows);
  const swords = store.toArray('npc_1', TbSword)!;
  expect(swords.map((sword) => ({ ...sword }))).toEqual([
    rows[0],
    { id: 2, name: '', gems: [''], lv: 127, isRare: false, cost: 0 },
    { id: 7, name: 'later', gems: [''], lv: 1, isRare: false, cost: 0 },
  ]);
  expect(swords[0].title).toBe('青锋剑 +-3');
  expect(store.toArray('npc_1', TbSword)).toBeUndefined();
});

test('records are found by one field or several, the later of two alike', () => {
  const byId = storeWith(rows).toObject('npc_1', TbSword)!;
  expect([Object.keys(byId), byId[7].name]).toEqual([['2', '7'], 'later']);
  expect(Object.keys(storeWith(rows).toObject('npc_1', TbSword, 'id_lv')!)).toEqual(['7_-3', '2_127', '7_1']);
  const inOrder = storeWith(rows).toDictionary('npc_1', TbSword)!;
  expect([inOrder.keys, inOrder.get(7)?.name, inOrder.get('7')]).toEqual([[7, 2], 'later', undefined]);
});

test('the writer names what the format cannot hold', () => {
  const write = (row: object) => () => writeTable('npc_1', TbSword, [{ id: 1 }, row]);
  expect(write({ id: 5, lv: 128 })).toThrow('Table npc_1, row 2 (5), field lv: 128');
  expect(write({ cost: -1 })).toThrow('field cost');
  expect(write({ id: 1.5 })).toThrow('field id');
  expect(write({ name: '字'.repeat(21846) })).toThrow('field name');
  expect(write({ gems: ['1,2'] })).toThrow('field gems');
  const writeRows = (length: number) => () =>
    writeTable(
      'npc_1',
      record({ isRare: flag }),
      Array.from({ length }, () => ({})),
    );
  expect(writeRows(65_535)).not.toThrow();
  expect(writeRows(65_536)).toThrow('65536 rows');
});

test.each<[string, (file: Uint8Array) => Uint8Array]>([
  ['cut short', (file) => file.subarray(0, -12)],
  ['of which only the head has arrived', (file) => file.subarray(0, 2)],
  ['with a wrong byte', (file) => file.with(file.length >> 1, file[file.length >> 1] ^ 1)],
])('a container %s adds nothing', (_name, damage) => {
  const store = new TableStore();
  const file = writeTables([
    ['npc_1', writeTable('npc_1', TbSword, rows)],
    ['tip_1', new Uint8Array(9)],
  ]);
  expect(() => store.load(damage(file))).toThrow();
  expect(store.names).toEqual([]);
});

test('records of many columns stay compact objects', () => {
  const fields = Object.fromEntries(Array.from({ length: 60 }, (_, i) => [`f${i}`, i % 2 ? i16 : u16]));
  const Wide = record(fields);
  const one = new Wide();
  expect(one).toBeInstanceOf(Wide);
  expect(Object.keys(one)).toHaveLength(60);
});

test('a container of hand-written bytes', () => {
  const store = new TableStore();
  const bytes = hex`
    0005 'tip_1' 00000018 0001      # name, length, rows
    02df 01 0006 '确定' 02 03       # id, type, content, box, buttons
    0001 'y' 0001 'n' 0001 'l'      # captions of yes and no, link
    0005 'npc_1' 00000014 0001
    fffffffe 0001 'a' 0003 '1,2' fd 01 80000001
  `;
  store.load(zlibSync(bytes));
  expect(store.toArray('tip_1', TipVo)).toEqual([
    {
      id: 735,
      type: 1,
      content: '确定',
      defaultTrue: 2,
      btnFlag: 3,
      yesLabel: 'y',
      noLabel: 'n',
      yesLink: 'l',
    },
  ]);
  expect(store.toArray('npc_1', TbSword)).toEqual([
    { id: -2, name: 'a', gems: ['1', '2'], lv: -3, isRare: true, cost: 2 ** 31 + 1 },
  ]);
});

test('a table that is absent, empty or taken is warned of, once', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const store = new TableStore();
  store.load(
    writeTables([
      ['tip_2', writeTable('tip_2', TipVo, [])],
      ['sound_1', writeTable('sound_1', TipVo, [{}])],
    ]),
  );
  for (const name of ['horse_3', 'horse_3', 'tip_2', 'sound_1', 'sound_1'] as const) store.take(name);
  expect(warn.mock.calls.flat()).toEqual([
    'Missing: table horse_3',
    'Missing: table tip_2',
    'Twice: table sound_1',
  ]);
  warn.mockRestore();
});
