// What the tables promise, the realm can keep. That all which they name exists, the build holds (`references.ts`).
import { expect, test } from 'vitest';
import {
  costKinds,
  type Entry,
  type Kinds,
  type Money,
  moneyTypes,
  type Params,
  readEntries,
  rewardKinds,
  standsFor,
} from '../../../src/core/helpers/goods';
import type { TableUse } from '../../../src/core/tables/readLater';
import type { RecordClass, Row } from '../../../src/core/tables/record';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { TaskConditionType as Condition } from '../../../src/core/tasks/TaskConditionType';
import { propsTables } from '../../../src/modules/bag/tables';
import { dailyTables } from '../../../src/modules/daily/tables';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { codeOf, found } from '../../server/audit/sources';
import { dropTable } from '../../server/drops/DropVo';
import { allRows } from './build';

const tables = await allRows();
const rowsIn = <C extends RecordClass>({ name }: TableUse<unknown, C>) =>
  (tables.get(name)?.rows ?? []) as readonly Row<C>[];

const ITEM = /^_?[IE]\d{4,}$/;
const SOME_ITEMS = /"_?[IE]\d{4,}"?,"?\d/;
const WORD = /^[a-z]\w*$/i;
const CODE = /^(e_|M_|consum|check)/;

/** Pieces of equipment bring stones, of which only the number is told. */
const ONLY_COUNTS = ['item_recycle_1'];

const wordsIn = (value: unknown) =>
  [value].flat(3).flatMap((part) => (part ? String(part).split(/[;,#|]/) : []));

/** Several packs in one column have a "#" between them; a single entry may be cut into its parts. */
function asParams(value: unknown): Params {
  if (!Array.isArray(value)) return String(value ?? '').replaceAll('#', ';');
  return value.length === 2 && ITEM.test(value[0]) && Number(value[1]) ? value.join() : value;
}

/** The columns of codes, each with that of its parameters, which always stands next. */
const codeColumns = [...tables].flatMap(([name, { type, key, rows }]) =>
  Object.keys(type.fields).flatMap((column, i, columns) => {
    const pairs = rows.map((row) => [column, columns[i + 1]].map((one) => Reflect.get(row, one)));
    const words = [...new Set(wordsIn(pairs.map(([codes]) => codes)))];
    const areCodes =
      column !== key && (words.some((word) => CODE.test(word)) || SOME_ITEMS.test(JSON.stringify(pairs)));
    const isList = words.every((word) => WORD.test(word) && !ITEM.test(word));
    return areCodes && isList ? [{ name: `${name}.${column}`, table: name, words, pairs }] : [];
  }),
);

test('the code knows every kind of cost, reward and condition', () => {
  const spoken = new Set(['src', 'realm/server'].flatMap((folder) => codeOf(folder).match(/\w+/g) ?? []));
  // The code may put a number at the end.
  const isKnown = (word: string) => spoken.has(word) || spoken.has(word.replace(/\d$/, ''));
  const unknown = codeColumns.flatMap(({ name, words }) =>
    words.filter((word) => !isKnown(word)).map((word) => `${name}: ${word}`),
  );
  expect(codeColumns.length).toBeGreaterThan(100);
  expect(unknown).toEqual([]);
});

const idsOf = (use: TableUse<unknown>) => new Set(rowsIn(use).map((row) => String(Reflect.get(row, 'id'))));
/** The codes that ask for something by its id. */
const subjects: Record<string, Set<string> | undefined> = {
  checkTask: idsOf(userTables.taskVos),
  checkSys: idsOf(sharedTables.tbSysOpenData),
  checkSystemOpen: idsOf(sharedTables.tbSysOpenData),
  checkActivity: idsOf(dailyTables.huodongVos),
};

function isWhole({ kind, parts: [first, second] }: Entry): boolean {
  if (subjects[kind]) return subjects[kind].has(first);
  const of = costKinds[kind] ?? rewardKinds[kind];
  const count = Number(of === 'item' ? second : first);
  return !of || ((of !== 'item' || ITEM.test(first)) && (count > 0 || (!!costKinds[kind] && count === 0)));
}

test('every cost, reward and condition tells what and how many', () => {
  const wrong = codeColumns
    .filter(({ table }) => !ONLY_COUNTS.includes(table))
    .flatMap(({ name, pairs }) =>
      pairs
        .flatMap(([codes, params]) => readEntries(asParams(codes) as Kinds, asParams(params)))
        .filter((entry) => !isWhole(entry))
        .map(({ kind, parts }) => `${name}: ${kind} ${parts}`),
    );
  expect([...new Set(wrong)]).toEqual([]);
});

/** Whom or what a task is about, by its `TaskConditionType`. */
const aims: Record<number, Set<string> | undefined> = {
  [Condition.TALK]: idsOf(sceneTables.npcVos),
  [Condition.KILL]: idsOf(sceneTables.monsterTemps),
  [Condition.ZHI_XIAN_KILL]: idsOf(sceneTables.monsterTemps),
  [Condition.GATHER]: idsOf(sceneTables.caijiTemplate),
  [Condition.COPY]: idsOf(sharedTables.tbMapPublicData),
  [Condition.GAIN]: idsOf(propsTables.itemVos),
  [Condition.SPEND]: idsOf(propsTables.itemVos),
};

test('whom or what a task is about exists', () => {
  const wrong = [...tables].flatMap(([name, { type, rows }]) => {
    const columns = Object.keys(type.fields);
    const kind = columns.find((column) => /^(conditiontype|taskSubType|task_type|type)$/.test(column));
    // The subject stands before the number, or in a column of its own.
    const both = columns.find((column) => /^(conditionpars|task_condition|pars?)$/.test(column));
    const params = both ?? columns.find((column) => /^(extraParam|taskParam)$/.test(column));
    if (!kind || !params) return [];
    return rows.flatMap((row) => {
      const parts = wordsIn(Reflect.get(row, params));
      const known = aims[Number(Reflect.get(row, kind))];
      const isWrong = parts[0] && parts.length > (both ? 1 : 0) && known && !known.has(parts[0]);
      return isWrong ? `${name} ${Reflect.get(row, columns[0])}: ${parts[0]}` : [];
    });
  });
  expect(wrong).toEqual([]);
});

test('every item that the realm gives or takes by rules of its own exists', () => {
  const items = new Set([propsTables.itemVos, propsTables.equipVos].flatMap((use) => [...idsOf(use)]));
  const named = found(codeOf('realm/server'), /['"`]_?([IE]\d{4,})['"`]/g);
  expect(named).not.toEqual([]);
  expect(named.filter((id) => !items.has(id))).toEqual([]);
});

test('a column that is named after an id says whose', () => {
  const ofOthers = /(monster|boss|npc|map|link|sys|skill|buff|transfer|language)_?ids?$/i;
  const unmarked = [...tables].flatMap(([name, { type }]) =>
    Object.entries(type.fields)
      .filter(([column, { names }]) => ofOthers.test(column) && !names)
      .map(([column]) => `${name}.${column}`),
  );
  // A switch; and a skill with its level behind it.
  expect(unmarked).toEqual(['map_public_1.enterMapID', 'player_playerInitial_2.skillid']);
});

test('every monster outside the dungeons leaves something', () => {
  const dungeons = rowsIn(sceneTables.mapCfgClient).filter(({ copyType }) => copyType);
  const droppers = new Set(rowsIn(dropTable).map(({ monsterId }) => monsterId));
  const kinds = rowsIn(sceneTables.mosterresPawn)
    .filter(({ mapid }) => !dungeons.some(({ id }) => id === mapid))
    .map(({ monstermodelid }) => monstermodelid);
  const poor = rowsIn(sceneTables.monsterTemps).filter(({ id }) => kinds.includes(id) && !droppers.has(id));
  expect(poor.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
  expect(rowsIn(dropTable).filter(({ least = 0, most = 0 }) => least < 1 || most < least)).toEqual([]);
});

/** What one gold buys of the others, by and large. */
const perGold: Record<Money, number> = {
  gold: 1,
  bindMoney: 600,
  money: 600,
  heavenlyCoin: 5,
  familyMoney: 10,
  points: 1.5,
};

/** A discount may take four fifths; what is further off has lost a digit. */
const FAR = 7;
/** They are rarer than what their feature sells beside them, or come by the dozen. */
const ofTheirOwn = ['麒麟冰卵', '乌骓缰绳', '风卷残云秘卷', '神饰宝匣', '神女泪', '止血草'];

test('a price is of the size of its neighbours', () => {
  const worth = new Map<string, number[]>();
  const add = (id: string, gold: number) => gold && worth.set(id, [...(worth.get(id) ?? []), gold]);
  const usual = (prices: number[] = []) => prices.toSorted((a, b) => a - b)[prices.length >> 1];
  for (const row of [...tables.values()].flatMap(({ rows }) => rows as Record<string, never>[])) {
    const money = moneyTypes[row.moneyType];
    for (const price of money ? [row.price, row.oldPrice ?? row.oldprice] : [])
      add(row.itemId ?? row.itemid, price / row.count / perGold[money!]);
  }
  const { itemVos, equipVos, mixtureitem } = propsTables;
  for (const { id = '', consumeitem = [], consumeiteminfo = [] } of rowsIn(mixtureitem)) {
    const parts = readEntries(consumeitem, consumeiteminfo).map(({ kind, parts: [first, count] }) =>
      costKinds[kind] === 'item' ? usual(worth.get(first)) * Number(count) : Number(first) / perGold.money,
    );
    add(id, parts.reduce((sum, gold) => sum + gold) || 0);
  }

  const goods = [...rowsIn(itemVos), ...rowsIn(equipVos)].filter(
    ({ id = '' }) => worth.has(id) && !standsFor(id),
  );
  const isUsual = ({ name = '' }) => !ofTheirOwn.includes(name);
  const wrong = goods.filter((good) => {
    const offers = worth.get(good.id!)!;
    // An id begins with what it belongs to.
    const isNeighbour = ({ id, quality }: typeof good) =>
      id!.startsWith(good.id!.slice(0, 4)) && quality === good.quality && id !== good.id;
    const beside = goods.filter((one) => isUsual(good) && isUsual(one) && isNeighbour(one));
    const sizes = [
      ...offers,
      ...(beside.length ? [usual(beside.map(({ id }) => usual(worth.get(id!))))] : []),
    ];
    return Math.max(...sizes) > Math.min(...sizes) * FAR;
  });
  expect(wrong.map(({ id = '', name }) => `${id} ${name}: ${worth.get(id)} gold`)).toEqual([]);
});
