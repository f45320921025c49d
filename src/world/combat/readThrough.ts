type Borrowed<T, K extends keyof T> = Readonly<Pick<T, K>>;

/** A class that has some fields of the object in its field `from` as getters of its own: nothing is copied. */
export function readThrough<
  A extends unknown[],
  I extends object,
  F extends keyof I,
  const K extends keyof I[F],
>(type: new (...args: A) => I, from: F, names: readonly K[]) {
  for (const name of names) {
    Object.defineProperty(type.prototype, name, {
      get(this: I) {
        return this[from][name];
      },
    });
  }
  return type as new (...args: A) => I & Borrowed<I[F], K>;
}
