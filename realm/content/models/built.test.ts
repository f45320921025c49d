// What becomes of models on their way into a file: some of each kind tell it of all.
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { groupBy } from '../../../src/core/helpers/groupBy';
import type { ClipFile } from '../../../src/kv3d/files/ClipFile';
import { decodeGroup } from '../../../src/kv3d/files/GroupFile';
import { decodeObj } from '../../../src/kv3d/files/ObjFile';
import { decodeRole } from '../../../src/kv3d/files/RoleFile';
import { contentFolder } from '../building/folders';
import { models, weapons } from './catalogue';

/**
 * Takes the files as they lie in the assets folder and builds none, so the models must be written
 * there beforehand; a missing file throws and fails the test.
 */
const read = (path: string) => new Uint8Array(readFileSync(join(contentFolder, 'assets', path)));

/** Finer ones are noise. */
const STEPS = 100;
/**
 * JSON.stringify also visits the items of an array returned here, so numbers from typed arrays are
 * scaled twice: 0.1234 becomes 12, then 1200. The first rounding has dropped the noise by then, so
 * 0.1234 and 0.1191 still give the same digest.
 */
const inSteps = (_: string, part: unknown) =>
  ArrayBuffer.isView(part)
    ? Array.from(part as Float32Array, (value) => Math.round(value * STEPS))
    : typeof part === 'number'
      ? Math.round(part * STEPS)
      : part;
const digest = (value: unknown) =>
  createHash('md5').update(JSON.stringify(value, inSteps)).digest('hex').slice(0, 6);

/**
 * Fields not named here land in `rest`, so a new one in the clip changes the digest too.
 */
function sayClip({ inLoop, frames, bones, nameHeight, ...rest }: ClipFile): string {
  return `${frames.length} frames from ${inLoop}, name at ${nameHeight}, ${digest([frames, bones, rest])}`;
}

function sayModel(id: string): string[] {
  const { skin, actions, ...rest } = decodeRole(read(`role/${id}_base.txt`));
  const { tittleHeight, hitBox, meshes, sockets } = skin;
  return [
    `${id}: name at ${tittleHeight.toFixed(1)}, hit within ${hitBox.x} ${hitBox.y}, ${digest(rest)}`,
    ...meshes.map(({ geometry, bindPosAry, ...look }) => {
      const { vertices, indices } = geometry;
      // Three indices make a face. `look` is written without `inSteps`, so its numbers show
      // unrounded.
      return `  ${indices.length / 3} faces ${digest([vertices, indices, bindPosAry])}, ${JSON.stringify(look)}`;
    }),
    ...sockets.map(({ name, boneName, ...place }) => `  ${name} at ${boneName} ${digest(place)}`),
    ...actions.map(({ name, clip }) => `  ${name}: ${sayClip(clip)}`),
  ];
}

function sayWeapon(id: number | string): string[] {
  const { meshes, materials, items } = decodeGroup(read(`model/${id}_base.txt`));
  return [
    `${id}: ${JSON.stringify(items)}`,
    ...meshes.entries.map(({ name, bytes }) => {
      const { vertices, indices } = decodeObj(bytes);
      return `  ${name}: ${indices.length / 3} faces ${digest([vertices, indices])}`;
    }),
    ...materials.entries.map(({ name, bytes }) => `  ${name}: ${digest(bytes)}`),
  ];
}

test('models get into their files otherwise only on purpose', async () => {
  // Takes the first two of each kind. Originals precede variants in `models` and each kind has at
  // least two, so a new variant leaves the snapshot alone, while reordering a list can change it.
  const some = [...groupBy(models, ({ kind }) => kind).values()].flatMap((all) => all.slice(0, 2));
  const lines = [...some.flatMap(({ id }) => sayModel(id)), ...sayWeapon(weapons[0]!.id)];
  // The comparison is asynchronous: without `await` the test could end before a mismatch is
  // reported.
  await expect(`${lines.join('\n')}\n`, 'Is it meant? Then npm run accept').toMatchFileSnapshot('built.txt');
});
