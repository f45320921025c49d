// For tests: what the models hold, so that it can be brought back, or what has changed be told.
import { Global } from '../src/core/Global';
import { Node } from '../src/kit/display/Node';
import { UIBase } from '../src/ui/UIBase';
import { isHidden } from './hidden';
import { inWords } from './inWords';

type Fields = Record<string, unknown>;

/** Tables stay as they are, and what is shown is its window's own. */
const isState = (value: unknown): value is object =>
  typeof value === 'object' &&
  !!value &&
  !(value instanceof Node || value instanceof UIBase || ArrayBuffer.isView(value)) &&
  !('readFromByte' in value || Object.isFrozen(value));

function copyOf(one: object): object {
  if (one instanceof Map) return new Map(one);
  if (one instanceof Set) return new Set(one);
  return Array.isArray(one) ? [...one] : { ...one };
}

function bringBack(one: object, copy: object) {
  if (one instanceof Map) {
    one.clear();
    for (const [key, value] of copy as typeof one) one.set(key, value);
  } else if (one instanceof Set) {
    one.clear();
    for (const value of copy as typeof one) one.add(value);
  } else {
    if (Array.isArray(one)) one.length = (copy as typeof one).length;
    for (const key of Object.keys(one)) if (!(key in copy)) delete (one as Fields)[key];
    Object.assign(one, copy);
  }
}

const partsOf = (one: object): [unknown, unknown][] => {
  if (one instanceof Set) return [...one].map((value) => [value, true]);
  return one instanceof Map ? [...one] : Object.entries(one);
};

/** Looked at most often, so nothing is made for it. */
function isAsBefore(one: object, copy: object): boolean {
  if (one instanceof Map || one instanceof Set) {
    if (one.size !== (copy as typeof one).size) return false;
    const isMap = one instanceof Map;
    for (const key of one.keys())
      if (!(copy as typeof one).has(key) || (isMap && one.get(key) !== (copy as typeof one).get(key)))
        return false;
    return true;
  }
  let count = 0;
  for (const key in one) {
    if (!(key in copy) || !Object.is((one as Fields)[key], (copy as Fields)[key])) return false;
    count++;
  }
  for (const _ in copy) count--;
  return !count;
}

/** Nobody else may know by what name it holds something: then that it does is enough. */
const keyIn = (one: object, key: unknown) => (isHidden(one, key) ? '' : inWords(key));

/** What it holds now and didn't, by keys; of what has gone the key alone. */
function newsOf(one: object, copy: object): string[] {
  const [now, before] = [new Map(partsOf(one)), new Map(partsOf(copy))];
  return [...new Set([...now.keys(), ...before.keys()])].flatMap((key) => {
    if (now.get(key) === before.get(key)) return [];
    return `${keyIn(one, key)} ${now.has(key) ? inWords(now.get(key), true) : 'is gone'}`.trim();
  });
}

/** All that the models hold when this is made. */
export class ModelsAsNow {
  private readonly _copies = new Map<object, object>();
  private readonly _paths = new Map<object, string>();

  /** `except` names models that hold more than a state; not `isDeep`, only what each holds itself counts. */
  constructor(except: readonly string[] = [], models: object = Global.model, isDeep = true) {
    for (const [name, model] of Object.entries(models))
      if (!except.includes(name) && isState(model) && !this._paths.has(model)) this._paths.set(model, name);
    // Grows while it is walked.
    for (const [one, path] of this._paths) {
      this._copies.set(one, copyOf(one));
      if (!isDeep) continue;
      for (const [key, value] of partsOf(one))
        for (const part of [key, value])
          if (isState(part) && !this._paths.has(part))
            this._paths.set(part, `${path} ${keyIn(one, key)}`.trim());
    }
  }

  /** What one of the models holds, at any depth. */
  partsOf(model: object): object[] {
    const path = this._paths.get(model);
    return [...this._paths].flatMap(([one, of]) => (of.startsWith(`${path} `) ? [one] : []));
  }

  /** Answers a line for each part that had changed: "shop limitShopCount: SHOP_1 3". */
  bringBack(): string[] {
    const changes: string[] = [];
    for (const [one, copy] of this._copies) {
      if (isAsBefore(one, copy)) continue;
      const news = newsOf(one, copy).join(', ');
      if (news) changes.push(`${this._paths.get(one)}: ${news}`);
      bringBack(one, copy);
    }
    return changes;
  }
}
