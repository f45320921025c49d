type Class = new () => object;

const table = new Map<string, Class>();

/** Classes by name: views under their dotted names, windows under theirs. A later registration replaces the earlier. */
export const classes = {
  register(name: string, type: Class) {
    table.set(name, type);
  },
  has(name: string) {
    return table.has(name);
  },
  get(name: string): Class | undefined {
    return table.get(name);
  },
  /** Makes an instance; undefined for a name that nobody registered. */
  create<T = object>(name: string): T | undefined {
    const type = table.get(name);
    return type && (new type() as T);
  },
  names(): string[] {
    return [...table.keys()];
  },
};
