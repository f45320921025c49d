// For tests: what the rows of all tables say, show, cost, give and lead to, in words, a line for each.
import type { Named, Row } from '../../../src/core/tables/record';
import { TbSkill } from '../../../src/core/tables/TbSkill';
import { propsTables } from '../../../src/modules/bag/tables';
import { decodeClientPar, type Timeline } from '../../../src/world/combat/skills/SkillClientPar';
import { ActionKind } from '../../../src/world/combat/skills/SkillDisplayActionVO';
import { targets } from './references';
import type { TableRows } from './rows';

type Tables = ReadonlyMap<string, TableRows>;

/** Kinds and looks are numbers, too. */
const KIND =
  /^((is|can|auto)[A-Z].*)$|icon|skin|show|link|type|map|label|state|sex|(^|[a-z])trace|btn|avatar|jobs?$|moneyType/i;
/** Whoever changes a place or a size sees it. */
const PLACE = /scal|offset|anchor|points?$|position|^pos$|coordinate|sort|index/i;
const WORD = /[A-Za-z\p{Script=Han}]/u;
/** They have a place for each flower, or all goods of a gear's level: `loot.txt` tells what is their own. */
const LEFT_OUT = /^(map_mapEffect_1|monster_drop_1)$/;
/** Its ids are places in a map's list: whoever is new there moves the others. Those that name one tell who it is. */
const BY_PLACE = 'monster_monsterRespawn_1';
/** Two texts seldom begin alike; of the rest of one, only its figures are a promise. */
const BEGINNING = 12;
const FIGURES = /\d[\d,.]*|[一二两三四五六七八九十]+(?=[次分秒层倍件枚颗块点元天份张])/g;
/** Of a ladder, which follows a formula, each tenth step tells its figures. */
const STEP = 10;
/** Bounties follow one, too: each step is a board, and the last digit a place on it. */
const BOUNTIES = 'task_bounty_1';
/** Where rows have no ids, more of them are a ladder: nobody writes so many by hand. */
const MANY = 100;
/** Rows that say the same are told together. */
const FEW = 3;

/** Many are told by the first and the last. */
const whichOf = (ids: readonly string[]) => (ids.length > FEW ? `${ids[0]} … ${ids.at(-1)}` : ids.join(', '));

const kindOf = new Map<number, string>(Object.entries(ActionKind).map(([kind, type]) => [type, kind]));

/** How a skill is aimed and shown, a line for each moment: in one line, one figure among hundreds is overlooked. */
function showOf({ id, name, clientPar }: Row<typeof TbSkill>): string[] {
  if (!clientPar) return [];
  const { actionCommand = [], chantCommand = [], ...aim } = decodeClientPar(clientPar, id ?? '');
  const tell = (part: string, timeline: Timeline) =>
    timeline.map((moment) => {
      const { type = 0, enterPar, pars } = moment ?? {};
      return `${part} ${kindOf.get(type)} ${JSON.stringify(pars)}: ${enterPar} ms`;
    });
  const told = [`aim ${JSON.stringify(aim)}`, ...tell('chant', chantCommand), ...tell('cast', actionCommand)];
  return told.map((line) => `${name}, ${line}`);
}

/** Of what a row pays, each part begins with its kind. */
function valueOf(row: object, column: string): unknown {
  const value: unknown = Reflect.get(row, column);
  const kinds: unknown = column === 'rewardPars' && Reflect.get(row, 'rewardIF');
  return Array.isArray(value) && Array.isArray(kinds) ? value.map((part, i) => [kinds[i], part]) : value;
}

const plain = (text: string) => text.replace(/<[^>]*>|\\n/g, '');
const short = (text: string) =>
  text.length > BEGINNING
    ? [`${text.slice(0, BEGINNING)}…`, ...(text.slice(BEGINNING).match(FIGURES) ?? [])].join(' ')
    : text;

/** By the id of whatever has one, its name. */
function namesOf(tables: Tables): (of: Named | undefined, id: string) => string {
  const nameOf = (row: object): unknown =>
    ['name', 'label', 'title', 'monstermodelid'].map((one) => Reflect.get(row, one)).find(Boolean);
  const byId = ([{ name }, column = 'id']: readonly [{ readonly name: string }, column?: string]) =>
    new Map(tables.get(name)?.rows.map((row) => [String(Reflect.get(row, column)), nameOf(row)]));
  const known = new Map(Object.entries(targets).map(([what, target]) => [what, byId(target)]));
  const goods = new Map([...byId([propsTables.itemVos]), ...byId([propsTables.equipVos])]);
  return (of, id) => {
    const name = known.get(of ?? '')?.get(id) ?? goods.get(id.replace(/^_/, '')) ?? id;
    return plain(String((of === 'spawn' && known.get('monster')?.get(String(name))) || name));
  };
}

/**
 * Table by table: `arena_4 2220 … 2233: 铁臂罗汉, sex 0`. What most rows of a table share is told once. What was told so
 * `before` stays so for longer: one row more near a limit would change the lines of all others.
 */
export function inWords(tables: Tables, before: string): string[] {
  const nameOf = namesOf(tables);
  const shared = new Map(
    Array.from(before.matchAll(/^(\w+), mostly: (.*)$/gm), ([, table, words]) => [table, `, ${words}, `]),
  );
  return [...tables].flatMap(([table, { type, key, rows }]) => {
    if (LEFT_OUT.test(table)) return [];
    const keys = key?.split('_') ?? [];
    const isSkills = type === TbSkill;
    const columns = Object.entries(type.fields).filter(
      ([column]) => !keys.includes(column) && !PLACE.test(column) && !(isSkills && column === 'clientPar'),
    );
    const idOf = (row: object) => keys.map((one) => Reflect.get(row, one)).join(' ');
    const say = (row: object, [column, { names }]: (typeof columns)[number]) => {
      const value = valueOf(row, column);
      const text = plain(typeof value === 'object' ? JSON.stringify(value) : String(value ?? ''));
      if (/\p{Script=Han}/u.test(text)) return short(text);
      const isTold = names || KIND.test(column) || tellsFigures(row);
      const parts = text.split(/[[\]";,#|{}]+/).filter((part) => isTold || WORD.test(part));
      return parts
        .map((part) => nameOf(names, part))
        .join(' ')
        .trim();
    };
    const isLong = keys.length > 0 || rows.length > MANY;
    const isLadder =
      table === BOUNTIES || (isLong && table !== BY_PLACE && !/\p{Script=Han}/u.test(JSON.stringify(rows)));
    /** NaN for whoever is known by a word: on no step, he always tells his figures. */
    const stepOf = (id: string) => Number(table === BOUNTIES ? id.slice(2, -1) : id);
    const tellsFigures = (row: object) =>
      !isLadder || (keys.length > 0 && !(stepOf(String(Reflect.get(row, keys.at(-1)!))) % STEP));
    const said = rows.map((row) => columns.map((column) => say(row, column)));
    const usual = columns.map(([column], i) => {
      const counts = new Map<string, number>();
      for (const words of said) counts.set(words[i], (counts.get(words[i]) ?? 0) + 1);
      const shareOf = (word: string) =>
        shared.get(table)?.includes(`, ${column} ${word}, `) ? 1 / 4 : 3 / 4;
      return [...counts].find(([word, count]) => count > rows.length * shareOf(word) && count > 1)?.[0] ?? '';
    });
    const tell = (words: string[], but: string[]) =>
      words
        .map((word, i) => (word === but[i] ? '' : `${columns[i][0]} ${word || 'nothing'}`))
        .filter(Boolean)
        .join(', ');
    const alike = new Map<string, { line: string; ids: string[] }>();
    for (const [i, words] of said.entries()) {
      const line = tell(words, usual);
      const id = idOf(rows[i]);
      // The first and the last number tell which are meant; of words, each tells only of itself.
      const group = /\d/.test(id) ? line : `${line} ${id}`;
      if (line) alike.set(group, { line, ids: [...(alike.get(group)?.ids ?? []), id] });
    }
    const hasIds = keys.length > 0 && table !== BY_PLACE;
    const which = (ids: string[]) => (hasIds ? ` ${whichOf(ids)}` : ids.length > 1 ? ` ×${ids.length}` : '');
    const mostly = tell(
      usual,
      usual.map(() => ''),
    );
    return [
      ...(mostly ? [`${table}, mostly: ${mostly}`] : []),
      ...Array.from(alike.values(), ({ line, ids }) => `${table}${which(ids)}: ${line}`),
      ...(isSkills ? rows.flatMap((row) => showOf(row).map((line) => `${table} ${idOf(row)} ${line}`)) : []),
    ];
  });
}
