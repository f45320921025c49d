// What is written and shown on each picture is read here by who only listens, instead of painting.
import type { SKRSContext2D } from '@napi-rs/canvas';
import { expect, test, vi } from 'vitest';
import type { Lettering } from './paint/lettering';
import type { Emblem } from './parts/emblems';

/**
 * The mock factories below are moved above the imports, so what they share with the test has to be
 * hoisted too.
 */
const { heard, deaf } = vi.hoisted(() => {
  const heard = new Set<string>();
  const canvas = { width: 100, height: 100, getContext: () => deaf };
  /** Draws nothing, and answers every question with itself. */
  const deaf: unknown = new Proxy(() => 1, {
    // Turning it into a number gives 1, so painting code can calculate with whatever the context
    // answers instead of failing on the conversion.
    get: (_, name) => (name === 'canvas' ? canvas : name === Symbol.toPrimitive ? () => 1 : deaf),
    // A refused assignment would throw in strict mode, and painters set fillStyle and the like all
    // the time.
    set: () => true,
    apply: () => deaf,
  });
  return { heard, deaf };
});

vi.mock('@napi-rs/canvas', async (original) => ({
  ...(await original<object>()),
  createCanvas: (width: number, height: number) => ({ width, height, getContext: () => deaf }),
}));
vi.mock('./paint/lettering', () => {
  const write = (_: unknown, { text }: Lettering) => heard.add(text);
  return { write, engrave: write, textWidth: (_: unknown, text: string, size: number) => text.length * size };
});
vi.mock('./paint/ornaments', async (original) => ({
  ...(await original<object>()),
  stamp: (_: unknown, shape: string) => heard.add(shape),
}));
vi.mock('./parts/emblems', () => ({
  emblem: (_: unknown, { shape, of }: Emblem) => heard.add(`${shape} of ${of.join(' ')}`),
  turbulence: () => {},
}));
// The shape is still called, since it may write or stamp something that has to be heard.
vi.mock('./paint/relief', () => ({
  raise: (g: SKRSContext2D, _: unknown, shape: (g: SKRSContext2D) => void) => shape(g),
  emboss: () => {},
}));
vi.mock('./parts/surfaces');
vi.mock('./parts/portrait');
vi.mock('./paintings/landscape');
vi.mock('./paintings/scenes');

test('what is written and shown on pictures changes only on purpose', async () => {
  const { planOrders } = await import('./orders');
  const { picturesFor } = await import('./painter');
  const { paintings } = await import('./paintings');
  const lines: string[] = [];
  const { captions } = await import('./captions');
  // Of what layouts ask for only the words: the rest is drawn from its name.
  const asked = Object.keys(captions).map((name) => `${name.includes('/') ? '' : 'Common/'}${name}.png`);
  const pictures = asked.map((path) => ({ path, control: '' }));
  const orders = await planOrders({ pictures, atlases: [] }, Object.keys(paintings));
  for (const order of orders)
    for (const [path, { w, h, states = 1, paint }] of Object.entries(await picturesFor(order))) {
      if (path.includes('/tab/gray')) continue;
      // All pictures share one set, so it is emptied before each; the states of one picture add to
      // the same line, where repeated words count once.
      heard.clear();
      for (let state = 0; state < states; state++) paint(deaf as SKRSContext2D, w, h, state);
      if (heard.size) lines.push(`${path}: ${[...heard].join(', ')}\n`);
    }
  // Sorting keeps the snapshot the same when orders or their pictures merely change places.
  await expect(lines.sort().join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot('painted.txt');
});
