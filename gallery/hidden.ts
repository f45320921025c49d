// For tests: the names that only a class itself may use. `tools/edges.ts` has each file tell them here, so that no note holds one.

const hidden = new Map<string, ReadonlySet<string>>();

export function hide(classes: readonly string[], names: readonly string[]) {
  for (const name of classes) hidden.set(name, new Set(names));
}

export function isHidden(one: object, name: unknown): boolean {
  if (typeof name !== 'string') return false;
  for (let of = one; of && of !== Object.prototype; of = Object.getPrototypeOf(of) as object)
    if (hidden.get(of.constructor?.name)?.has(name)) return true;
  return name.startsWith('_');
}
