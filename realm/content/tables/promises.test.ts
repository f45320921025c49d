// What the tables promise, the realm can keep. That all which they name exists, the build holds (`references.ts`).
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { AttInfoVo } from '../../../src/core/attributes/AttributeModel';
import { GameEnum } from '../../../src/core/GameEnum';
import {
  costKinds,
  type Entry,
  idOf,
  type Kinds,
  moneyTypes,
  type Params,
  readCost,
  readEntries,
  readRewards,
  rewardKinds,
  standsFor,
} from '../../../src/core/helpers/goods';
import { groupBy } from '../../../src/core/helpers/groupBy';
import { PropTypeEnum } from '../../../src/core/PropTypeEnum';
import { attributes } from '../../../src/core/tables/derived';
import { byKey, type TableUse } from '../../../src/core/tables/readLater';
import type { RecordClass, Row } from '../../../src/core/tables/record';
import { skillLevels } from '../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { TaskConditionType as Condition } from '../../../src/core/tasks/TaskConditionType';
import { DAY, MINUTE, SECOND } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { dailyTables } from '../../../src/modules/daily/tables';
import { openActivityTables } from '../../../src/modules/openActivity/tables';
import { recycleTables } from '../../../src/modules/recycle/tables';
import { STONE } from '../../../src/modules/recycle/terms';
import { type ShopVo, shopTables } from '../../../src/modules/shop/tables';
import { skillTables } from '../../../src/modules/skill/tables';
import { tipTableUses } from '../../../src/modules/tips/tables';
import { TipKind } from '../../../src/modules/tips/terms';
import { userTables } from '../../../src/modules/user/tables';
import type { TbSubActivity } from '../../../src/ui/activity/TbSubActivity';
import { sceneTables } from '../../../src/world/scene/tables';
import { codeOf, found } from '../../server/audit/sources';
import { CERTAIN, dropTable } from '../../server/drops/DropVo';
import { COIN_BAG } from '../items';
import { allRows } from './build';
import { derivedFrom } from './derived';
import { commonLoot } from './drops';
import { inWords } from './inWords';
import { levelWords } from './rebirths';
import { powerRateOf } from './rows/attributes';
import { perGold } from './worth';

/**
 * Awaited at the top level, since lists such as `codeColumns` and `asked` are built from the rows
 * while the file loads, before a test runs.
 */
const tables = await allRows();
/**
 * Uses the table's name for the lookup and its class for the type of the rows. A name that is not
 * in the map gives an empty list and no error, so several tests also expect a least number of
 * finds.
 */
const rowsIn = <C extends RecordClass>({ name }: TableUse<unknown, C>) =>
  (tables.get(name)?.rows ?? []) as readonly Row<C>[];

const attributeTable = byKey('unlike_serverConfig_3', AttInfoVo);
const goods = [...rowsIn(propsTables.itemVos), ...rowsIn(propsTables.equipVos)];

/**
 * Matches a whole id, such as "I1001" or "_E1001", but not "I1001,5". `SOME_ITEMS` is meant for
 * JSON, where it finds an id with a number behind it, be they one string or two.
 */
const ITEM = /^_?[IE]\d{4,}$/;
const SOME_ITEMS = /"_?[IE]\d{4,}"?,"?\d/;
const WORD = /^[a-z]\w*$/i;
const CODE = /^(e_|M_|consum|check)/;

/**
 * Cuts a value of any shape into its words: "I1001,5;I1002,1" gives I1001, 5, I1002 and 1. Null,
 * an empty string and the number 0 give none, while the text "0" is kept.
 */
const wordsIn = (value: unknown) =>
  [value].flat(3).flatMap((part) => (part ? String(part).split(/[;,#|]/) : []));

/** Several packs in one column have a "#" between them; a single entry may be cut into its parts. */
function asParams(value: unknown): Params {
  // A missing value becomes an empty string, and the packs of one column become entries of one
  // list.
  if (!Array.isArray(value)) return String(value ?? '').replaceAll('#', ';');
  // Two strings can be one entry or two. ['I1001', '5'] is an id with its count and is joined to
  // "I1001,5"; ['I1001,5', 'I1002,1'] fails the anchored `ITEM` and stays a list.
  return value.length === 2 && ITEM.test(value[0]) && Number(value[1]) ? value.join() : value;
}

/** The columns of codes, each with that of its parameters, which always stands next. */
const codeColumns = [...tables].flatMap(([name, { type, key, rows }]) =>
  Object.keys(type.fields).flatMap((column, i, columns) => {
    // Pairs each column with the next one in the order of the class's fields, so moving a field
    // there changes which parameters a code is read with.
    const pairs = rows.map((row) => [column, columns[i + 1]].map((one) => Reflect.get(row, one)));
    const words = [...new Set(wordsIn(pairs.map(([codes]) => codes)))];
    // A column is taken for codes if one of its words begins like a code, or if an item with a
    // count shows up in the pair. The second way finds codes that have none of the known
    // beginnings.
    const areCodes =
      column !== key && (words.some((word) => CODE.test(word)) || SOME_ITEMS.test(JSON.stringify(pairs)));
    // A single word that is a number, an item id or a piece of prose rules the column out, so
    // plain lists of goods are not read as codes.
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
  // Guards the guesswork above: if the patterns no longer recognised the columns, the list of
  // unknown words would be empty too, and the test would pass without having looked at anything.
  expect(codeColumns.length).toBeGreaterThan(100);
  expect(unknown).toEqual([]);
});

/**
 * Ids are turned into strings because they are compared with parts cut out of text, and a `Set`
 * holds 5 and "5" apart.
 */
const idsOf = (use: TableUse<unknown>) => new Set(rowsIn(use).map((row) => String(Reflect.get(row, 'id'))));
/** The codes that ask for something by its id. */
const subjects: Record<string, Set<string> | undefined> = {
  checkTask: idsOf(userTables.taskVos),
  checkSys: idsOf(sharedTables.tbSysOpenData),
  checkSystemOpen: idsOf(sharedTables.tbSysOpenData),
  checkActivity: idsOf(dailyTables.huodongVos),
};

/**
 * Judges one entry that `readEntries` has paired up. For the codes in `subjects` it is enough that
 * the first part is an id of the right table.
 */
function isWhole({ kind, parts: [first, second] }: Entry): boolean {
  if (subjects[kind]) return subjects[kind].has(first);
  // A kind that is both a cost and a reward is read as a cost.
  const of = costKinds[kind] ?? rewardKinds[kind];
  // An item has its id first and its count second; for other goods the amount stands first.
  const count = Number(of === 'item' ? second : first);
  // A kind that is neither cost nor reward passes here; its name is the matter of the test before.
  // A cost may be 0, a reward may not: "I1001,0" is whole as a price and wrong as a gift. A count
  // left out is NaN and fails for both.
  return !of || ((of !== 'item' || ITEM.test(first)) && (count > 0 || (!!costKinds[kind] && count === 0)));
}

test('every cost, reward and condition tells what and how many', () => {
  const wrong = codeColumns.flatMap(({ name, pairs }) =>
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

/** Of every row that asks for something: what it asks, and whom or what that is about. */
const asked = [...tables].flatMap(([table, { type, rows }]) => {
  // The tables name these columns differently, so they are found by pattern. Where two columns
  // match, the first in the order of the fields is taken.
  const columns = Object.keys(type.fields);
  const kind = columns.find((column) => /^(conditiontype|taskSubType|task_type|type)$/.test(column));
  // The subject stands before the number, or in a column of its own.
  const both = columns.find((column) => /^(conditionpars|task_condition|pars?)$/.test(column));
  const params = both ?? columns.find((column) => /^(extraParam|taskParam)$/.test(column));
  const link = columns.find((column) => /^link(id)?$/i.test(column));
  // Without a kind or parameters the table asks for nothing that could be compared.
  if (!kind || !params) return [];
  return rows.map((row) => {
    const parts = wordsIn(Reflect.get(row, params));
    // In a shared column "1001,5" has the subject 1001, but a lone "5" is just the number and
    // gives no subject. In a column of its own, one part is enough to be the subject.
    const subject = parts.length > (both ? 1 : 0) ? parts[0] : '';
    const leadsTo: unknown = link && Reflect.get(row, link);
    return {
      table,
      id: Reflect.get(row, columns[0]),
      type: Number(Reflect.get(row, kind)),
      subject,
      leadsTo,
    };
  });
});

test('whom or what a task is about exists', () => {
  // Rows without a subject, and types that have no entry in `aims`, are passed over.
  const wrong = asked.filter(({ type, subject }) => subject && aims[type] && !aims[type].has(subject));
  expect(wrong).toEqual([]);
});

test('tasks of one table that ask for the same lead to the same place', () => {
  // Rows without a link are left out first, so one task may have a link while its like has none.
  // The table is part of the key: two tables may lead to different places for the same thing.
  const alike = groupBy(
    asked.filter(({ leadsTo }) => leadsTo),
    ({ table, type, subject }) => `${table} ${type} ${subject}`,
  );
  const places = Array.from(alike, ([what, tasks]) => ({
    what,
    to: [...new Set(tasks.map(({ leadsTo }) => String(leadsTo)))],
  }));
  expect(places.length).toBeGreaterThan(80);
  expect(places.filter(({ to }) => to.length > 1)).toEqual([]);
});

test('a link to goods that a row names leads to what the row asks for, or to a box that may hold it', () => {
  // What each link shows, by the link's id as text, since the links named in rows are cut out of
  // text as well.
  const shown = new Map(
    rowsIn(userTables.linkVos).map((link) => [String(link.id), wordsIn(link.otherParams)]),
  );
  // What using an item may bring, by the item's id. Counts are among the words too, but do no
  // harm, as they are compared with ids.
  const boxes = new Map(rowsIn(propsTables.itemVos).map((box) => [box.id, wordsIn(box.useMagicPropar)]));
  const led = [...tables].flatMap(([table, { rows }]) => {
    // Each link of a row is kept with the ids found anywhere in that row's JSON, its own id
    // included, so it does not matter which column names the goods.
    const named = rows.flatMap((row) => {
      const ids: string[] = JSON.stringify(row).match(/[IE]\d{3,}/g) ?? [];
      const links = Object.entries(row).filter(([column]) => /^link(id)?s?$/i.test(column));
      return links.flatMap(([, value]) => wordsIn(value)).map((link) => ({ link, ids }));
    });
    // The later steps of a ladder may ask for something else.
    return Array.from(
      groupBy(named, ({ link }) => link),
      ([link, all]) => ({
        table,
        link,
        goods: (shown.get(link) ?? []).filter((word) => ITEM.test(word)),
        ids: all.flatMap(({ ids }) => ids),
      }),
    );
  });
  // Events lead to what one needs for them, and pay with something else.
  const toGoods = led.filter(({ table, goods }) => goods.length && !table.startsWith('activities_'));
  // `good` is what the link shows, `ids` are what the rows name. It fits if it is one of them, or
  // if it is a box with one of them inside.
  const isNamed = (good: string, ids: string[]) =>
    ids.some((id) => id === good || boxes.get(good)?.includes(id));
  expect(toGoods.length).toBeGreaterThan(2);
  // The rows of a table that share a link are judged together, and one fitting good is enough.
  expect(
    toGoods
      .filter(({ goods, ids }) => !goods.some((good) => isNamed(good, ids)))
      .map(({ table, link }) => `${table} ${link}`),
  ).toEqual([]);
});

test('every item that the realm gives or takes by rules of its own exists', () => {
  const items = new Set(goods.map(({ id }) => id));
  // Takes ids that stand alone between quotes. A leading underscore stays outside the group, so
  // '_I1001' is looked up as I1001.
  const named = found(codeOf('realm/server'), /['"`]_?([IE]\d{4,})['"`]/g);
  expect(named).not.toEqual([]);
  expect(named.filter((id) => !items.has(id))).toEqual([]);
});

test('every tip that is told has its words', () => {
  const tips = idsOf(tipTableUses.tips);
  const told = ['src', 'realm/server'].flatMap((folder) =>
    found(codeOf(folder, { onlyUsed: true }), /\b(TIP_(?!DELAY)\w+ = \d[\d_]*);/g),
  );
  expect(told.length).toBeGreaterThan(100);
  // Leaves the bare number of each find: "TIP_SOLD = 12_034" loses its name with the equals sign,
  // then the underscore, and is looked up as 12034.
  expect(told.filter((one) => !tips.has(one.replace(/.* = |_/g, '')))).toEqual([]);
});

test('every question can be answered with yes', () => {
  const YES = [1, 3];
  const questions = rowsIn(tipTableUses.tips).filter(({ type }) => type === TipKind.ALERT);
  // A question without `btnFlag` counts as 0 and is reported. The right flag alone does not do
  // either: the button also needs its label.
  const mute = questions.filter(({ btnFlag = 0, yesLabel }) => !YES.includes(btnFlag) || !yesLabel);
  expect(mute.map(({ content }) => content)).toEqual([]);
});

test('a tip, a text, a link or a system has one name for one id, wherever it can be imported', () => {
  // Joined by a line break, so that the `^` of the pattern also finds a constant on the first line
  // of the second folder.
  const code = ['src', 'realm'].map((folder) => codeOf(folder)).join('\n');
  // Collects the numbers by name. A constant exported twice with the same number is fine, and
  // 20_102 is the same as 20102; two different numbers under one name are reported.
  const ids = new Map<string, Set<string>>();
  for (const [, name, id] of code.matchAll(
    /^export const ((?:TIP|TEXT|LINK|ID)_\w+|\w+_(?:LINK|SYSTEM)) = ([\d_]+);/gm,
  ))
    ids.set(name, (ids.get(name) ?? new Set()).add(id.replaceAll('_', '')));
  expect(ids.size).toBeGreaterThan(100);
  expect([...ids].filter(([, all]) => all.size > 1)).toEqual([]);
});

test('a tip that all features may tell has no namesake in one of them', () => {
  // The common tips are those exported here, the others below are constants private to their file;
  // `^export const` and `^const` with the flag `m` keep them apart.
  const common = ['src/core', 'realm/server/rules'].flatMap((folder) =>
    found(codeOf(folder), /^export const (TIP_\w+ = [\d_]+);/gm),
  );
  const nameOf = (tip: string) => tip.split(' ')[0];
  const names = new Set(common.map(nameOf));
  // A known name as a sample, to show that the pattern still finds the exported tips.
  expect(names).toContain('TIP_BOUGHT');
  const tips = ['src', 'realm/server'].flatMap((folder) =>
    found(codeOf(folder), /^const (TIP_\w+ = [\d_]+);/gm),
  );
  // Name and number are compared as one text. A private tip may repeat a common one exactly, but
  // the same name with another number, or with its digits grouped differently, is reported.
  expect(tips.filter((tip) => names.has(nameOf(tip)) && !common.includes(tip))).toEqual([]);
});

/** They speak of other things than their own row, or of steps that have ids. */
const OF_OTHERS =
  /^(tip|language|strategy|skill_skills|activities_main|fenghao|fuli|huoyuedu|zhanling|task_task)_\d+\.|\.des$/;
/**
 * Leads from the words of a level back to its number, for levels 1 to 600. It has to reach as high
 * as the texts do: words that it lacks become "undefined级", which has no digits to check.
 */
const ALL_LEVELS = new Map(Array.from({ length: 600 }, (_, i) => [levelWords(i + 1), i + 1]));
/** Days are kept as such, or in a smaller unit. */
const UNITS = [1, 24, DAY / MINUTE, DAY / SECOND, DAY];

test('a level, a nobility or a number of days that a row tells in words is also what it asks for', () => {
  const isText = (value: unknown) => typeof value === 'string' && /\p{Script=Han}/u.test(value);
  const found = [...tables].flatMap(([table, { key, rows }]) =>
    rows.flatMap((row) => {
      // The key is left out, or the digits of a row's own id could pass for what it asks.
      const columns = Object.entries(row).filter(([column]) => column !== key);
      // The numbers of all columns that are not prose, each as a full run of digits: a 7 within 17
      // does not count as 7.
      const asked: string[] =
        JSON.stringify(columns.filter(([, value]) => !isText(value))).match(/\d+/g) ?? [];
      return columns.flatMap(([column, text]) => {
        if (!isText(text) || OF_OTHERS.test(`${table}.${column}`)) return [];
        // Turns a level told by rebirths into the plain one first, since otherwise its last digits
        // alone would be taken for the level.
        const inLevels = String(text).replace(/\d+转\d+级/g, (words) => `${ALL_LEVELS.get(words)}级`);
        // Each figure is tried in all `UNITS`: "7天" is kept if the row has 7, 168 hours, 10080
        // minutes, 604800 seconds, or the same in the unit of `DAY`. Markup between the rank's
        // name and its number is skipped.
        return Array.from(
          inLevels.matchAll(/(?:贵宾|VIP)(?:<[^>]*>)?(\d+)|(\d+)(?:级|天)/g),
          ([, rank, count]) => ({
            what: `${table}.${column}: ${text}`,
            isKept: UNITS.some((unit) => asked.includes(String(Number(rank ?? count) * unit))),
          }),
        );
      });
    }),
  );
  expect(found.length).toBeGreaterThan(80);
  expect(found.filter(({ isKept }) => !isKept).map(({ what }) => what)).toEqual([]);
});

test('an attribute that a row names with a figure is one that it raises', () => {
  // Cuts the ending only where exactly two characters stand before it: "生命上限" becomes "生命", as
  // texts say it, while longer names stay whole.
  const short = (name = '') => name.replace(/(?<=^..)(上限|加成|提升)$/, '');
  const names = new Map(rowsIn(attributeTable).map(({ id = '', attName }) => [id, short(attName)]));
  // A name counts as told with a figure if at most three characters lie between them, none of them
  // a digit, comma or full stop. "生命 +100" is found; a number in the next clause is not.
  const told = new RegExp(`(${[...new Set(names.values())].join('|')})[^\\d，。、]{0,3}\\d`, 'g');
  const found = [...tables].flatMap(([table, { rows }]) =>
    rows.flatMap((row) => {
      const values = Object.values(row);
      // A column raises attributes if all its words are ids of attributes. One other word, and the
      // column is taken for something else.
      const raised = values.flatMap((value) => {
        const words = wordsIn(value);
        return words.every((word) => names.has(word)) ? words.map((word) => names.get(word)) : [];
      });
      // Rows that raise nothing have no texts to check. Markup is cut out, because a colour code
      // between name and figure would part them or bring digits of its own.
      const texts = raised.length ? values.map((value) => String(value).replace(/<[^>]*>/g, '')) : [];
      return texts.flatMap((text) =>
        Array.from(text.matchAll(told), ([, name]) => ({
          what: `${table}: ${text}`,
          isKept: raised.includes(name),
        })),
      );
    }),
  );
  expect(found.length).toBeGreaterThan(20);
  expect(found.filter(({ isKept }) => !isKept).map(({ what }) => what)).toEqual([]);
});

test('whatever is shown as a book to wear can be worn', () => {
  const shown = rowsIn(propsTables.itemVos).filter(({ subType }) => subType === PropTypeEnum.SKILL_SECRET);
  // Equal sets hold both ways: an item shown as a book needs its row among those to wear, and such
  // a row needs its item.
  expect(new Set(shown.map(({ id }) => id))).toEqual(idsOf(skillTables.tbSecretItemData));
});

test('what a piece’s tooltip says of its recycling is what that brings', () => {
  const [told, paid] = [rowsIn(recycleTables.recycle), rowsIn(recycleTables.recycleNew)];
  const wrong = rowsIn(propsTables.equipVos).filter(({ subType, phase, posStr, rct = 0, quality }) => {
    if (subType !== GameEnum.NOMAL_EQUIP) return false;
    // The words are found by the piece's phase and the first of its positions. If there are none,
    // `words` is undefined and the piece is reported.
    const words = told.find(({ lv, pos }) => lv === phase && pos?.includes(posStr!.split(';')[0]))?.reward;
    // The payment goes by other columns, `rct` and quality. A piece without such a row stops the
    // test with an error here. A reward of [500, 2] has to be told as 500, the id of `STONE`, and
    // 2.
    const [money, stones] = paid.find((row) => row.lv === rct && row.quality === quality)!.reward!;
    return words?.join() !== `${money},${STONE},${stones}`;
  });
  expect(wrong.map(({ name }) => name)).toEqual([]);
});

test('a column that is named after an id says whose', () => {
  // The endings that point to another table. A field that has one must carry `names`, or stand
  // among the exceptions below.
  const ofOthers = /(item|equip|monster|boss|npc|map|link|sys|skill|buff|transfer|language)_?ids?$/i;
  const unmarked = [...tables].flatMap(([name, { type }]) =>
    Object.entries(type.fields)
      .filter(([column, { names }]) => ofOthers.test(column) && !names)
      .map(([column]) => `${name}.${column}`),
  );
  // A switch; a skill among items; items with counts, beside a picture; and a skill with its level behind it.
  const others = ['map_public_1.enterMapID', 'Set_1.itemId', 'map_tongtianta_4.itemid'];
  // The whole list is compared, in the order of tables and fields. An exception that gets its mark
  // must therefore leave the list.
  expect(unmarked).toEqual([...others, 'player_playerInitial_2.skillid']);
});

/** They pay whoever has won, and for nothing else. */
const PAYING_AT_THE_END: (number | undefined)[] = [
  GameEnum.MAP_COPY_TYPE_ARENA,
  GameEnum.MAP_COPY_TYPE_TRIAL,
];

test('every monster leaves something, but for the bosses of dungeons, who are paid for by these', () => {
  const droppers = new Set(rowsIn(dropTable).map(({ monsterId }) => monsterId));
  const dungeons = new Map(rowsIn(sceneTables.mapCfgClient).map(({ id, copyType }) => [id, copyType]));
  const kinds = new Map(rowsIn(sceneTables.monsterTemps).map((kind) => [kind.id, kind]));
  // Goes by where monsters are placed, so a kind that stands on no map need not leave anything.
  const poor = rowsIn(sceneTables.mosterresPawn).flatMap(({ mapid, monstermodelid: id }) => {
    // A placed monster without a kind ends the test with an error at this line.
    const { name, title } = kinds.get(id)!;
    const dungeon = dungeons.get(mapid);
    // In the dungeons named above all monsters are excused, in others just those titled "boss". A
    // map without a `copyType` is no dungeon, and its bosses must leave something.
    const isPaid = dungeon && (title === 'boss' || PAYING_AT_THE_END.includes(dungeon));
    return droppers.has(id) || isPaid ? [] : `${id} ${name}`;
  });
  expect([...new Set(poor)]).toEqual([]);
  // Both bounds default to 0, so a drop that omits one is reported; what holds is 1 ≤ least ≤
  // most.
  expect(rowsIn(dropTable).filter(({ least = 0, most = 0 }) => least < 1 || most < least)).toEqual([]);
});

/** A discount may take four fifths; what is further off has lost a digit. */
const FAR = 7;
/** The one in the middle. */
const usual = (values: readonly number[] = []) => values.toSorted((a, b) => a - b)[values.length >> 1];
/** They are rarer than what their feature sells beside them, or come by the dozen. */
const ofTheirOwn = ['麒麟冰卵', '乌骓缰绳', '风卷残云秘卷', '神饰宝匣', '神女泪', '止血草'];

test('no passive skill makes one stronger than all others do', () => {
  const powers = rowsIn(skillLevels).flatMap(({ id, mainMagicId = '', mainMagicPar = '' }) => {
    // Ids and values are two lists in the same order. Weighing each value by its attribute's rate
    // makes skills comparable that raise different things.
    const power = attributes(mainMagicId.split(';'), mainMagicPar.split(';')).reduce(
      (sum, { key, value }) => sum + powerRateOf(key) * value,
      0,
    );
    // Levels without such attributes are left out, as their zeros would pull the middle down.
    return power ? [{ id, power }] : [];
  });
  // Of an even number the upper of the two in the middle is taken: powers of 10, 20, 30 and 40
  // give 30, and what exceeds 210 is reported.
  const middle = usual(powers.map(({ power }) => power));
  expect(powers.length).toBeGreaterThan(20);
  expect(powers.filter(({ power }) => power > middle * FAR)).toEqual([]);
});

test('a price is of the size of its neighbours', () => {
  const worth = new Map<string, number[]>();
  // Gathers all offers for an id. A price of 0 or NaN is dropped, which lets the callers pass on
  // columns that a row does not have.
  const add = (id: string, gold: number) => gold && worth.set(id, [...(worth.get(id) ?? []), gold]);
  for (const row of [...tables.values()].flatMap(({ rows }) => rows as Record<string, never>[])) {
    // Every table with a known `moneyType` counts as a shop, whatever its name. 300 for 3 pieces,
    // in a money of which 10 make one gold, is 10 gold for each.
    const money = moneyTypes[row.moneyType];
    for (const price of money ? [row.price, row.oldPrice ?? row.oldprice] : [])
      add(row.itemId ?? row.itemid, price / row.count / perGold[money!]);
  }
  // Has to come after the shops, because the worth of the parts is read from what they have put
  // into the map.
  for (const { id = '', consumeitem = [], consumeiteminfo = [] } of rowsIn(propsTables.mixtureitem)) {
    const parts = readEntries(consumeitem, consumeiteminfo).map(({ kind, parts: [first, count] }) =>
      costKinds[kind] === 'item' ? usual(worth.get(first)) * Number(count) : Number(first) / perGold.money,
    );
    // One part of unknown worth makes the sum NaN; it becomes 0 here, and `add` drops it.
    add(id, parts.reduce((sum, gold) => sum + gold) || 0);
  }

  const sold = goods.filter(({ id = '' }) => worth.has(id) && !standsFor(id));
  const isUsual = ({ name = '' }) => !ofTheirOwn.includes(name);
  const wrong = sold.flatMap((good) => {
    const offers = worth.get(good.id!)!;
    // An id begins with what it belongs to.
    const isNeighbour = ({ id, quality }: typeof good) =>
      id!.startsWith(good.id!.slice(0, 4)) && quality === good.quality && id !== good.id;
    // Goods named in `ofTheirOwn` neither have neighbours nor are any, so their odd prices do not
    // move the middle for others.
    const beside = sold.filter((one) => isUsual(good) && isUsual(one) && isNeighbour(one));
    // The middle of the neighbours' own middles, so that a good with many offers weighs no more
    // than one with a single offer. Without neighbours, its offers are compared among themselves.
    const around = beside.length ? usual(beside.map(({ id }) => usual(worth.get(id!)))) : offers[0];
    const sizes = [...offers, around];
    // Offers of 10 and 12 beside neighbours at 80 are reported, as 80 is more than 7 times 10.
    const isFar = Math.max(...sizes) > Math.min(...sizes) * FAR;
    return isFar ? [`${good.id} ${good.name}: ${offers} gold, its like ${around}`] : [];
  });
  expect(wrong, 'Its like have the same beginning of their ids, and the same quality').toEqual([]);
});

/** What the shops ask for one, in gold. */
const pricesOf = (isMeant: (good: Row<typeof ShopVo>) => boolean) =>
  new Map(
    [...rowsIn(shopTables.mallVos), ...rowsIn(shopTables.fastShopVos)]
      .filter((good) => moneyTypes[good.moneyType!] === 'gold' && isMeant(good))
      .map(({ itemId, price = 0, count = 1 }) => [itemId!, price / count]),
  );
/**
 * Limited offers are left out, as the yardstick is what one can pay at usual times. Where an item
 * has several rows the last one stands, and `fastShopVos` come after `mallVos`.
 */
const inShops = pricesOf(({ type }) => type !== GameEnum.LIMIT_SHOP);

test('nothing costs more to make than to buy', () => {
  const pieces = new Map(rowsIn(propsTables.equipVos).map(({ id, subType }) => [id!, subType]));
  // Adds offers that have a `personNum` and no `rate`. They replace the shop's price for the
  // finished piece, while the materials below are still reckoned at `inShops`.
  const prices = new Map([...inShops, ...pricesOf(({ personNum, rate }) => !!personNum && !rate)]);
  for (const { id = '', useMagicProId, useMagicPropar = '' } of rowsIn(propsTables.itemVos)) {
    const held = useMagicPropar.split(';').map((one) => one.split(',')[0]);
    // Out of a chest of several kinds one seldom draws what one wants.
    const isOfOneKind = pieces.has(held[0]) && new Set(held.map((one) => pieces.get(one))).size === 1;
    if (useMagicProId !== 'M_RandomItem' || !isOfOneKind || !inShops.has(id)) continue;
    // Whoever wants a piece can buy the chest, so its price is the most that a piece in it should
    // cost to make. The cheapest of several ways counts.
    for (const piece of held) prices.set(piece, Math.min(inShops.get(id)!, prices.get(piece) ?? Infinity));
  }
  const recipes = rowsIn(propsTables.mixtureitem).flatMap(
    ({ id = '', consumeitem = [], consumeiteminfo = [] }) => {
      // The lesser piece is worn already, and good for nothing else.
      const goods = readCost(consumeitem, consumeiteminfo).filter((one) => !pieces.has(idOf(one)));
      // Adds up in gold: 2 stones at 5 gold and 1000 of a money that goes 100 to the gold make 20.
      // An item that no shop sells adds nothing.
      const cost = goods.reduce(
        (sum, one) =>
          sum +
          one.count * (one.of === 'item' ? (inShops.get(one.id) ?? 0) : 1 / Reflect.get(perGold, one.of)),
        0,
      );
      return prices.has(id) ? [{ id, cost, price: prices.get(id)! }] : [];
    },
  );
  expect(recipes.length).toBeGreaterThan(30);
  // Written as a negation so that a NaN on either side is reported; `cost > price` would let it
  // through.
  expect(recipes.filter(({ cost, price }) => !(cost <= price))).toEqual([]);
});

test('a box of materials is worth its price on average', () => {
  const boxes = rowsIn(propsTables.itemVos).flatMap(
    ({ id = '', name, useMagicProId, useMagicPropar = '' }) => {
      const held = useMagicPropar.split(';').map((one) => one.split(','));
      // A box is judged if all it may hold has a shop price. For others the sum below may be NaN,
      // but is not used.
      const isMeant = useMagicProId === 'M_RandomItem' && held.every(([one]) => inShops.has(one));
      const price = pricesOf(({ rate }) => !rate).get(id) ?? 0;
      const worth = held.reduce((sum, [one, count]) => sum + inShops.get(one)! * Number(count), 0);
      // Each entry is taken as equally likely. With 2 pieces at 10 gold or 4 at 5, both draws are
      // worth 20, so the box may cost up to 20.
      return isMeant ? [{ name, price, mean: worth / held.length }] : [];
    },
  );
  expect(boxes.length).toBeGreaterThan(0);
  expect(boxes.filter(({ price, mean }) => mean < price)).toEqual([]);
});

const worthOf = ({ award = '', awardPar = '' }: Row<typeof TbSubActivity>) =>
  readRewards(award, awardPar).reduce((sum, goods) => {
    const id = idOf(goods);
    // The shop's price comes first, then the rate of the money that the item stands for. With
    // neither, the division by Infinity makes it worth 0, by which the ladders below recognise
    // goods they cannot judge.
    const each = inShops.get(id) ?? 1 / (Reflect.get(perGold, standsFor(id) ?? '') ?? Infinity);
    return sum + each * goods.count;
  }, 0);

/** Tokens are in no shop: one is worth what an event gives for it, at best. */
const inExchange = new Map<string, number>();
// Filled while the file loads, after `worthOf` and before the tests that read it. If 5 tokens
// bring goods worth 100 gold, a token is worth 20; a better exchange raises that.
for (const sub of rowsIn(openActivityTables.tbSubActivityData)) {
  const [id, count] = (sub.completeConditionPar ?? '').split(',');
  if (sub.completeCondition === 'consumItemCondition')
    inExchange.set(id, Math.max(inExchange.get(id) ?? 0, worthOf(sub) / Number(count)));
}

test('a struck price is what the goods cost one by one, and an offer is cheaper', () => {
  const offers = [...tables].flatMap(([name, { rows }]) =>
    (rows as Record<string, never>[]).flatMap((row) => {
      const { price, rewardMagic, rewardParam } = row;
      const struck = row.oldPrice ?? row.oldprice ?? price;
      // Rows without a struck price of their own make no claim, and other moneys are not compared.
      // A missing `moneyType` is read as gold.
      if (struck === price || (moneyTypes[row.moneyType] ?? 'gold') !== 'gold') return [];
      const items: (readonly [string, number])[] = rewardMagic
        ? readEntries(rewardMagic, rewardParam)
            .filter(({ kind }) => rewardKinds[kind] === 'item')
            .map(({ parts: [id, count] }) => [id, Number(count)])
        : [[row.itemId ?? row.itemid, row.count]];
      // Goods in neither map make the sum NaN. No comparison with NaN holds, so for such an offer
      // what remains is that its price is below the struck one.
      const alone = items.reduce(
        (sum, [id, count]) => sum + (inShops.get(id) ?? inExchange.get(id) ?? NaN) * count,
        0,
      );
      return [{ what: `${name} ${row.name ?? row.shopId}`, price, struck, alone }];
    }),
  );
  expect(offers.length).toBeGreaterThan(10);
  // For goods of 100 gold, a struck 100 with a price of 80 is right; a struck 120 is reported, and
  // so is a price of 100.
  expect(offers.filter(({ price, struck, alone }) => price >= struck || struck > alone)).toEqual([]);
});

test('an event gives more with each step of a ladder, and sells below the prices of the shops', () => {
  const ladders = [
    ...groupBy(
      rowsIn(openActivityTables.tbSubActivityData),
      (sub) => `${sub.mainId} ${sub.completeCondition}`,
    ),
  ];
  const isSold = (name: string) => name.endsWith(' consumGold');
  const offers = ladders.filter(([name]) => isSold(name)).flatMap(([, subs]) => subs);
  // The mall sells coins by the bag.
  const perCoin = inShops.get(COIN_BAG)! / 10_000 - 1 / perGold.bindMoney;
  // `worthOf` has already counted coins at the rate of exchange. `perCoin` is what a coin from the
  // bag costs beyond that, so adding it per coin brings them to the mall's price.
  const inMall = (sub: (typeof offers)[number]) =>
    readRewards(sub.award ?? '', sub.awardPar ?? '').reduce(
      (sum, goods) => sum + (standsFor(idOf(goods)) === 'bindMoney' ? goods.count * perCoin : 0),
      worthOf(sub),
    );
  // `completeConditionPar` is the price and must lie below the mall's; `otherparam` is the mall's
  // price as the event tells it, and may be off by 1 for rounding.
  const wrongOffers = offers.filter(
    (sub) =>
      Number(sub.completeConditionPar) >= inMall(sub) || Math.abs(Number(sub.otherparam) - inMall(sub)) > 1,
  );
  expect(offers.length).toBeGreaterThan(5);
  expect(wrongOffers).toEqual([]);

  const wrongLadders = ladders.flatMap(([name, subs]) => {
    const worths = subs.map(worthOf);
    // The places of a ranking begin with the first.
    const rising = worths[0] < worths[worths.length - 1] ? worths : worths.toReversed();
    // A group with an empty condition has a name that ends in a space and is no ladder. Purchases
    // and exchanges are left out too, as are groups with a step worth 0.
    const isLadder = /\w$/.test(name) && !name.includes(' consum') && worths.every(Boolean);
    // Each step must be worth more than the one before: 10, 20, 20 is reported.
    return isLadder && rising.some((worth, i) => i > 0 && worth <= rising[i - 1])
      ? [`${name}: ${worths}`]
      : [];
  });
  expect(wrongLadders).toEqual([]);
});

/** By monster, what it leaves besides what any may leave, and how likely. */
function ownLoot(): string[] {
  const monsters = rowsIn(sceneTables.monsterTemps);
  // What any monster may leave, over the levels of all of them. It is taken out below, so that a
  // change to the common loot does not rewrite the line of each monster.
  const common = new Set(monsters.flatMap(({ lv = 0 }) => commonLoot(lv)).flatMap(([items]) => items));
  const names = new Map([...goods, ...monsters].map(({ id, name }) => [id, name]));
  const loot = new Map<string, string[]>();
  const say = (ids: readonly string[]) => ids.map((id) => names.get(id) ?? '').join(' ');
  for (const { monsterId = '', itemIds = [], chance = 0, least, most } of rowsIn(dropTable)) {
    const own = itemIds.filter((id) => !common.has(id));
    const count = most === 1 ? '' : ` ×${least}-${most}`;
    const told = own.length ? [`${say(own)}${count} ${(100 * chance) / CERTAIN}%`] : [];
    // Several rows of one monster are gathered in one line. It is set even if `told` is empty, so
    // a monster with nothing but common loot still keeps its line.
    loot.set(monsterId, [...(loot.get(monsterId) ?? []), ...told]);
  }
  return Array.from(loot, ([id, own]) => `${id} ${say([id])}: ${own.join(', ')}`);
}

/** What was wrong from its first day is found by its neighbours, or by who reads the new line. */
test.each([
  ['loot', ownLoot],
  ['rows', () => inWords(tables, readFileSync(join(import.meta.dirname, 'rows.txt'), 'utf8'))],
  ['derived', () => derivedFrom(tables)],
])('what stands in %s.txt changes only on purpose', async (file, tell) => {
  // Sorted, so that moving rows about in the tables changes nothing in the file. Each line ends
  // with a break, and a change shows as single lines.
  const lines = tell()
    .sort()
    .map((line) => `${line}\n`);
  await expect(lines.join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot(`${file}.txt`);
});
