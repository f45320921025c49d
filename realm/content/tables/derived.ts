// For tests: what the classes of all rows make of their columns, as client and realm read it.
import { whichOf } from './inWords';
import type { TableRows } from './rows';

/** Answers with more than these are told by the first, the middle and the last row. */
const MANY = 6;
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
  return [...new Set(asked)];
}

/** Table by table: `task_1.beginsChapter true: 10001, 10050`. Some answers need a player, who isn't here. */
export function derivedFrom(tables: ReadonlyMap<string, TableRows>): string[] {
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
        if (!/^(undefined|NaN)/.test(answer)) answers.set(answer, [...(answers.get(answer) ?? []), ids[i]]);
      }
      const all = [...answers];
      const told = all.length > MANY ? [all[0], all[all.length >> 1], all.at(-1)!] : all;
      return told.map(([answer, of]) => `${table}.${question} ${answer}: ${whichOf(of)}`);
    });
  });
}
