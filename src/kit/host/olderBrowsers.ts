// Browsers that stay at version 94 to 109, as on Windows 7 and in the web views of many phones, lack a few methods of
// arrays. The first import of the page: without them no event is told.

type Method = (this: unknown[], ...args: never[]) => unknown;

const methods: Record<string, Method> = {
  toReversed() {
    return [...this].reverse();
  },
  toSorted(compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
  toSpliced(...args: [start: number, count: number, ...added: unknown[]]) {
    const copy = [...this];
    copy.splice(...args);
    return copy;
  },
  with(index: number, value: unknown) {
    const copy = [...this];
    copy[index < 0 ? index + copy.length : index] = value;
    return copy;
  },
  findLast(fits: (value: unknown, index: number, all: unknown[]) => unknown) {
    return this[this.findLastIndex(fits)];
  },
  findLastIndex(fits: (value: unknown, index: number, all: unknown[]) => unknown) {
    let index = this.length - 1;
    while (index >= 0 && !fits(this[index], index, this)) index--;
    return index;
  },
};

for (const [name, value] of Object.entries(methods)) {
  // Not to be seen by whoever goes through an array's keys.
  if (!(name in Array.prototype))
    Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true });
}

AbortSignal.timeout ??= (ms) => {
  const controller = new AbortController();
  setTimeout(() => controller.abort(new DOMException('timed out', 'TimeoutError')), ms);
  return controller.signal;
};

export {};
