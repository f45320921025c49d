// What a node is before anybody has said anything about it: thousands of layouts rely on it.
import { expect, test } from 'vitest';
import '../testing/stage';
import { Node } from './Node';

/** Labels and rich text are text nodes. */
const files = import.meta.glob<Record<string, unknown>>(['./*.ts', '!./*.test.ts', '!./TextNode.ts'], {
  eager: true,
});
const isNode = (one: unknown): one is new () => Node =>
  typeof one === 'function' && !one.length && one.prototype instanceof Node;

/** Whatever may be set: "alpha 1". */
function defaultsOf(node: Node): string[] {
  const told = new Set<string>();
  for (let of: object = node; of !== Object.prototype; of = Object.getPrototypeOf(of) as object)
    for (const [key, { get, set }] of Object.entries(Object.getOwnPropertyDescriptors(of))) {
      // What only follows from the rest may need a stage.
      const value: unknown = /^[$_]/.test(key) || (get && !set) ? undefined : Reflect.get(node, key);
      if (value !== '' && ['number', 'string', 'boolean'].includes(typeof value))
        told.add(`${key} ${String(value)}`);
    }
  return [...told];
}

test('nodes of which nothing is said are as ever', async () => {
  const usual = defaultsOf(new Node());
  const lines = Object.values(files)
    .flatMap((file) => Object.values(file).filter(isNode))
    .map((type) => {
      const own = defaultsOf(new type()).filter((one) => !usual.includes(one));
      return `${type.name}: ${own.join(', ')}\n`;
    });
  await expect(
    [`Node: ${usual.join(', ')}\n`, ...lines].join(''),
    'Is it meant? Then npm run accept',
  ).toMatchFileSnapshot('../../../gallery/defaults.txt');
});
