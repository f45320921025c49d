// For tests: what the classes of all rows make of their columns, as client and realm read it.
import { Global } from '../../../src/core/Global';
import { midnightOf } from '../../../src/core/helpers/days';
import { modelFacade } from '../../../src/core/ModelFacade';
import type { TableRows } from './rows';

/** Of more answers than these, the first and the last are told. */
const MANY = 6;
/** Of more rows that answer the same, only the first is told: where they end, the next ones begin. */
const FEW = 3;
const LONGEST = 120;

function inShort(value: unknown): string {
  const text = (typeof value === 'object' ? JSON.stringify(value) : String(value)) ?? '';
  return text.length > LONGEST ? `${text.slice(0, LONGEST)}…` : text;
}

/** All that a row of that class answers without being told more. */
function questionsTo(type: TableRows['type']): string[] {
  const asked: string[] = [];
  for (let of = type.prototype as object; of !== Object.prototype; of = Object.getPrototypeOf(of) as object)
    for (const [name, { get, value }] of Object.entries(Object.getOwnPropertyDescriptors(of)))
      if (get || (name !== 'constructor' && typeof value === 'function' && !(value as Function).length))
        asked.push(name);
  // What comes next hangs on the day and the time zone.
  return [...new Set(asked)].filter((name) => !name.startsWith('next'));
}

/**
 * Stands for a player of whom nothing is known. Whatever is asked of him answers with the question, so that one reads what a row
 * would ask: `user.getRoleLvStrByLv(30)`.
 */
function anybody(way = ''): unknown {
  return new Proxy(() => {}, {
    get: (_, name) => {
      if (name === Symbol.toPrimitive) return () => way;
      if (name === 'toJSON') return () => way;
      if (typeof name === 'symbol') return undefined;
      // As the value of a getter it is no method of the row.
      if (name === 'call') return () => anybody(way);
      return anybody(way ? `${way}.${name}` : name);
    },
    // The number before somebody's later words is that of a task.
    has: () => way === 'user.taskVos',
    apply: (_, _this, given: unknown[]) => anybody(`${way}(${given.map(String).join()})`),
  });
}

/** Table by table: `task_1.beginsChapter true: 10001, 10050`. Moments are left out. */
export function derivedFrom(tables: ReadonlyMap<string, TableRows>): string[] {
  const nobody: unknown = Object.getPrototypeOf(modelFacade);
  Object.setPrototypeOf(modelFacade, new Proxy({}, { get: (_, name) => anybody(String(name)) }));
  // What is still to come today hangs on the hour.
  Global.serverTime = midnightOf(Date.now());
  try {
    return answersOf(tables);
  } finally {
    Global.serverTime = Date.now();
    Object.setPrototypeOf(modelFacade, nobody as object);
  }
}

function answersOf(tables: ReadonlyMap<string, TableRows>): string[] {
  return [...tables].flatMap(([table, { type, key, rows }]) => {
    const full = rows.map((row) => Object.assign(new type(), row));
    const ids = rows.map(
      (row, i) =>
        key
          ?.split('_')
          .map((one) => Reflect.get(row, one))
          .join(' ') ?? `row ${i}`,
    );
    return questionsTo(type).flatMap((question) => {
      const answers = new Map<string, string[]>();
      for (const [i, row] of full.entries()) {
        let answer = '';
        try {
          const found: unknown = Reflect.get(row, question);
          answer = inShort(typeof found === 'function' ? found.call(row) : found);
        } catch {
          continue;
        }
        if (!/^(undefined|NaN)|\d{13}/.test(answer))
          answers.set(answer, [...(answers.get(answer) ?? []), ids[i]]);
      }
      const all = [...answers];
      const told = all.length > MANY ? [all[0], all.at(-1)!] : all;
      const which = (of: string[]) => (of.length > FEW ? `${of[0]} …` : of.join(', '));
      return told.map(([answer, of]) => `${table}.${question} ${answer}: ${which(of)}`);
    });
  });
}
