// For tests: so that each window finds the same, whatever has been pressed in others before it.
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { UIBase } from '../../ui/UIBase';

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

/** Notes all that the models hold. Answers what makes it so again. */
export function modelsAsNow(): () => void {
  const held = new Set(Object.values(Global.model).filter(isState));
  const copies = new Map<object, object>();
  // Grows while it is walked.
  for (const one of held) {
    copies.set(one, copyOf(one));
    const parts = one instanceof Map || one instanceof Set ? [...one].flat() : Object.values(one);
    for (const part of parts) if (isState(part)) held.add(part);
  }
  return () => copies.forEach((copy, one) => bringBack(one, copy));
}
