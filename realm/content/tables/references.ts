// Content that names what doesn't exist is found here, while it is built: a misspelt id, or what went with a feature
// that was taken away.
import { mailTables } from '../../../src/core/tables/EmailVo';
import type { Named } from '../../../src/core/tables/record';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../src/modules/bag/tables';
import { userTables } from '../../../src/modules/user/tables';
import { NoticeAction } from '../../../src/ui/main/noticeButtons';
import { buffTable } from '../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { sceneTables } from '../../../src/world/scene/tables';
import type { TableRows } from './rows';

type Tables = ReadonlyMap<string, TableRows>;

/** The table whose rows are meant, and its column if that isn't "id". */
export const targets: Record<Named, readonly [{ readonly name: string }, column?: string]> = {
  activity: [sharedTables.tbMainActivityData],
  buff: [buffTable],
  item: [propsTables.itemVos],
  link: [userTables.linkVos],
  mail: [mailTables.emailVo],
  map: [sharedTables.tbMapPublicData],
  menuButton: [sharedTables.tbMainMenuData],
  monster: [sceneTables.monsterTemps],
  npc: [sceneTables.npcVos],
  sideTask: [sharedTables.tbZhiXianTaskData],
  skill: [sharedTables.tbSkillData],
  spawn: [sceneTables.mosterresPawn],
  system: [sharedTables.tbSysOpenData],
  task: [userTables.taskVos],
  text: [{ name: 'language_1' }],
  topUp: [userTables.topUpVo, 'index'],
  transfer: [sceneTables.transferData],
};

/** Items and equipment are known by the form of their ids, wherever they stand; a "_" marks the unbound form. */
const ITEM = /(?<!\w)_?([IE]\d\w{3,})(?!\w)/g;
/** What may be one without its letter, or with another: "0200001", "10200001". */
const MISSPELT = /(?<!\w)_?(\w?\d{7,8})(?!\w)/g;
const NOTHING = ['', '0', '-1'];

const columnOf = (rows: readonly object[] = [], column = 'id') =>
  new Set(rows.map((row) => String(Reflect.get(row, column))));

const partsOf = (value: unknown) => [value].flat(2).flatMap((part) => String(part).split(/[;,#|]/));
const isWord = (id: string) => !/\d/.test(id);

/** The ids in a value that are not among those known. */
function unknownIn(value: unknown, known: Set<string>): string[] {
  const unknown = partsOf(value).filter((id) => !known.has(id) && !NOTHING.includes(id));
  // Where ids are numbers, a word beside them is a picture or a parameter.
  return unknown.length && ![...known].some(isWord) ? unknown.filter((id) => !isWord(id)) : unknown;
}

/** "shop_2 SHOP_I0200001, itemId: there is no item I0200001" */
export function missingNames(tables: Tables): string[] {
  const idsOf = ({ name }: { name: string }, column?: string) => columnOf(tables.get(name)?.rows, column);
  const known = Object.fromEntries(
    Object.entries(targets).map(([what, [table, column]]) => [what, idsOf(table, column)]),
  );
  for (const action of Object.values(NoticeAction)) known.link.add(String(action));
  const items = known.item;
  for (const id of idsOf(propsTables.equipVos)) items.add(id);
  const isAlmostItem = (id: string) =>
    ['I', 'E'].some((letter) => items.has(letter + id) || items.has(letter + id.slice(1))) &&
    !Object.values(known).some((ids) => ids.has(id));

  const missing = new Set<string>();
  for (const [table, { type, rows }] of tables) {
    const [first] = Object.keys(type.fields);
    for (const row of rows) {
      for (const [column, { names }] of Object.entries(type.fields)) {
        const value: unknown = Reflect.get(row, column);
        if (!value) continue;
        const tell = (what: string, id: string) =>
          missing.add(`${table} ${Reflect.get(row, first)}, ${column}: there is no ${what} ${id}`);
        const text = JSON.stringify(value);
        for (const [, id] of text.matchAll(ITEM)) if (!items.has(id)) tell('item', id);
        if (typeof value !== 'number')
          for (const [, id] of text.matchAll(MISSPELT)) if (isAlmostItem(id)) tell('item', id);
        if (names) for (const id of unknownIn(value, known[names])) tell(names, id);
      }
    }
  }
  return [...missing];
}
