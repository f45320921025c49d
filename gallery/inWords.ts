// For tests: a value as one reads it.
import { Dictionary } from '../src/core/Dictionary';
import { MINUTE } from '../src/core/timeUnits';
import { Node } from '../src/kit/display/Node';
import { timer } from '../src/kit/time/Timer';
import { UIBase } from '../src/ui/UIBase';
import { GameEntity } from '../src/world/entity/GameEntity';
import { isHidden } from './hidden';

/**
 * MOST caps the items of a list and the fields of an object; DEPTH is how many levels of nesting
 * are read.
 */
const MOST = 8;
const DEPTH = 4;

const idOf = ({ id, ID }: { id?: unknown; ID?: unknown }) =>
  ['number', 'string'].includes(typeof (id ?? ID)) ? String(id ?? ID) : undefined;

/** The stage's time is another in each run. */
function numberInWords(value: number): string {
  // Only a value above a minute can be a time, so small counts stay numbers. One 1500 past the
  // timer reads "now and 1500", the same in each run.
  const wait = Math.round(value - timer.now());
  if (value > MINUTE && Math.abs(wait) < MINUTE) return `now${wait ? ` and ${wait}` : ''}`;
  // NaN becomes empty and so drops out of an object's fields; 0.30000000000000004 reads 0.3.
  return Number.isNaN(value) ? '' : String(Math.round(value * 1000) / 1000);
}

/** Of what has an id, that is enough, unless it `isWhole`: then only of a table's row. */
export function inWords(value: unknown, isWhole = false, depth = DEPTH): string {
  if (typeof value === 'number') return numberInWords(value);
  if (['string', 'boolean', 'bigint'].includes(typeof value)) return String(value);
  if (typeof value !== 'object' || !value || !depth) return '';
  // What is shown has its own tests.
  if (value instanceof Node || value instanceof UIBase) return value.constructor.name;
  if (value instanceof GameEntity) return value.key;
  if (value instanceof Dictionary)
    return inWords(new Map(value.keys.map((key, i) => [key, value.values[i]])), isWhole, depth);
  // Whole maps are told with their values as an object is; otherwise the keys are enough.
  if (value instanceof Map && isWhole) return inWords(Object.fromEntries(value), isWhole, depth);
  if (value instanceof Map || value instanceof Set) return inWords([...value.keys()], isWhole, depth);
  if (Array.isArray(value)) {
    const words = value.slice(0, MOST).map((one) => inWords(one, isWhole, depth - 1));
    // Empty items keep their place between the others, but a list of nothing but empty ones is
    // empty itself.
    return words.some(Boolean) ? `[${words.join(' ')}]` : '';
  }
  const isRow = 'readFromByte' in value;
  if (!isWhole || isRow) {
    const id = idOf(value);
    if (id !== undefined || isRow) return id ?? '';
  }
  // Empty fields go before the cut to MOST, so they never crowd out telling ones. A hidden key is
  // left out, but its value still shows.
  const words = Object.entries(value).flatMap(([key, one]) => {
    const text = key.startsWith('$') ? '' : inWords(one, isWhole, depth - 1);
    if (!text) return [];
    return isHidden(value, key) ? text : `${key}:${text}`;
  });
  return words.length ? `{${words.slice(0, MOST).join(' ')}}` : '';
}
