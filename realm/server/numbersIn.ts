/** A property of a character: they stand in any order. */
const isProperty = (value: unknown): value is { type: number; value: number } =>
  typeof value === 'object' && !!value && 'type' in value && 'value' in value;

/** For tests: every number of a record, by where it stands. */
export function numbersIn(value: unknown, path = '', found = new Map<string, number>()): Map<string, number> {
  if (typeof value === 'number') found.set(path, value);
  else if (isProperty(value)) found.set(path.replace(/\d+$/, `type ${value.type}`), value.value);
  else if (value && typeof value === 'object')
    for (const [key, inner] of Object.entries(value)) numbersIn(inner, `${path}.${key}`, found);
  return found;
}
