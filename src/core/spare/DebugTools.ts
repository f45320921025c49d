/*
 * Writes an object as one line of text, going down through nested arrays and objects.
 */
import { DebugTools as Used } from '../debug/DebugTools';

/** `DebugTools` with a look into any object. */
export class DebugTools extends Used {
  static trackObject(value: object): string {
    return `trackObject==>${flat(value)}`;
  }
}

/** "a:1,b[2,{c:3}]" */
function flat(value: object): string {
  const part = (item: unknown, plain: string) => {
    if (Array.isArray(item)) return `[${flat(item)}]`;
    // Null is an "object" to typeof, so it is ruled out first and printed like a plain value: { a:
    // null } gives "a:null".
    return item !== null && typeof item === 'object' ? `{${flat(item)}}` : plain + String(item);
  };
  if (Array.isArray(value)) return value.map((item) => part(item, '')).join(',');
  return Object.entries(value)
    .map(([key, item]) =>
      typeof item === 'object' && item !== null ? key + part(item, '') : part(item, `${key}:`),
    )
    .join(',');
}
