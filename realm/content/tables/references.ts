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
const targets: Record<Named, readonly [{ readonly name: string }, column?: string]> = {
  activity: [sharedTables.tbMainActivityData],
  buff: [buffTable],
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
const ITEM = /(?<!\w)_?([IE]\d{4,})(?!\w)/g;
const NOTHING = ['', '0', '-1'];

const columnOf = (rows: readonly object[] = [], column = 'id') =>
  new Set(rows.map((row) => String(Reflect.get(row, column))));

const partsOf = (value: unknown) => [value].flat(2).flatMap((part) => String(part ?? '').split(/[;,#|]/));
const isWord = (id: string) => !/\d/.test(id);

/** "shop_2 SHOP_I0200001, itemId: there is no item I0200001" */
export function missingNames(tables: Tables): string[] {
  const known = new Map(
    Object.entries(targets).map(([what, [{ name }, column]]) => [
      what,
      columnOf(tables.get(name)?.rows, column),
    ]),
  );
  for (const action of Object.values(NoticeAction)) known.get('link')!.add(String(action));
  const { itemVos, equipVos } = propsTables;
  const items = new Set([itemVos, equipVos].flatMap(({ name }) => [...columnOf(tables.get(name)?.rows)]));
  const missing = new Set<string>();
  for (const [table, { type, rows }] of tables) {
    const columns = Object.entries(type.fields);
    for (const row of rows) {
      const tell = (column: string, what: string, id: string) =>
        missing.add(`${table} ${Reflect.get(row, columns[0][0])}, ${column}: there is no ${what} ${id}`);
      for (const [column, { names }] of columns) {
        const value: unknown = Reflect.get(row, column);
        if (!value) continue;
        for (const [, id] of JSON.stringify(value).matchAll(ITEM))
          if (!items.has(id)) tell(column, 'item', id);
        if (!names) continue;
        const ids = known.get(names)!;
        // Where ids are numbers, a word beside them is a picture or a parameter.
        const mayHaveWords = ![...ids].some(isWord);
        for (const id of partsOf(value))
          if (!NOTHING.includes(id) && !ids.has(id) && !(mayHaveWords && isWord(id))) tell(column, names, id);
      }
    }
  }
  return [...missing];
}
