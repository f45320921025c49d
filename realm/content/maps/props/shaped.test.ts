// What stands on the maps, before it is painted.
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { type Mesh, VERTEX } from '../mesh/Mesh';
import { thingKey } from './key';
import { kinds } from './kinds';
import { meshOf } from './meshOf';

/** Of a unit; of the colours, of full light. Finer ones are noise. */
const STEPS = 100;

/** From its left to its right, its front to its back, and its foot to its head; and all of it in short. */
function shapeOf({ vertices, triangles, materials }: Mesh): string {
  const steps = new Int32Array(vertices.length);
  const ranges = [0, 1, 2].map(() => [Infinity, -Infinity]);
  for (let at = 0; at < steps.length; at++) {
    steps[at] = Math.round(vertices[at] * STEPS);
    const range = ranges[at % VERTEX];
    if (!range) continue;
    range[0] = Math.min(range[0], vertices[at]);
    range[1] = Math.max(range[1], vertices[at]);
  }
  const hash = createHash('md5').update(steps);
  for (const part of [triangles, materials]) hash.update(Int32Array.from(part));
  const place = ranges.map((range) => range.map(Math.round).join(' to ')).join(', ');
  return `${materials.length} faces, ${place}, ${hash.digest('hex').slice(0, 6)}`;
}

test('houses, trees and rocks change their shape and colours only on purpose', async () => {
  const lines = Object.entries(kinds).flatMap(([kind, { variants }]) =>
    Array.from({ length: variants }, (_, variant) => {
      const key = thingKey({ kind, variant, x: 0, y: 0 });
      return `${key}: ${shapeOf(meshOf(key))}\n`;
    }),
  );
  await expect(lines.join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot('shaped.txt');
});
