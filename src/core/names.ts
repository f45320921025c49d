/**
 * An enumeration whose values are its names: `names(['IDLE'])` gives `{ IDLE: 'IDLE' }`.
 * Logs and dumps then show the name, and a misspelt member does not compile.
 */
export function names<const T extends readonly string[]>(list: T): { readonly [K in T[number]]: K } {
  return Object.fromEntries(list.map((name) => [name, name])) as { [K in T[number]]: K };
}
