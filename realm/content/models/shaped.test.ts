// What each model is made of is read here by who only listens, instead of baking it.
import { createHash } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import type { Figure } from './core/Figure';
import type { Shell } from './core/Shell';

/**
 * The mocks below leave here what a painter hands over, and the test reads it straight after.
 * There is room for one model only, so the jobs must run one after another.
 */
let made: Partial<Figure> & { shells: Shell[] };
vi.mock('./core/role', () => ({
  roleFiles: (_: unknown, figure: Figure) => ((made = figure), []),
  sharedMaterials: () => [],
}));
vi.mock('./core/group', () => ({ groupFiles: (_: unknown, shells: Shell[]) => ((made = { shells }), []) }));
vi.mock('./core/dye', () => ({
  dyed: (shells: Shell[], dye: string, isWhole = false) =>
    shells.map((one) => ({ ...one, dye: [dye, isWhole] })),
}));

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

/** Paints nothing, notes every stroke, and answers every question with itself. */
function listener(strokes: string[]): unknown {
  // The target is a function because only then can the proxy be called. Used as a number it counts
  // as 1, so `p.w / count` with 11 feathers gives 1/11.
  const deaf: unknown = new Proxy(() => 1, {
    get: (_, name) => {
      if (name === Symbol.toPrimitive) return () => 1;
      if (name === Symbol.iterator) return () => [][Symbol.iterator]();
      strokes.push(String(name));
      return deaf;
    },
    // A setter trap must answer true or the assignment throws in a module; push returns the new
    // length, which is above 0.
    set: (_, name, value) => strokes.push(`${String(name)}=${isPlain(value) ? value : ''}`) > 0,
    apply: (_, __, values: unknown[]) => {
      // A function among the values has no JSON and leaves an empty entry; it is not run.
      for (const value of values)
        if (value !== deaf) strokes.push(isPlain(value) ? String(value) : JSON.stringify(value));
      return deaf;
    },
  });
  return deaf;
}

const digest = (text: string) => createHash('md5').update(text).digest('hex').slice(0, 6);

/**
 * JSON leaves out `at`, as it is a function; the shape shows up in `placeOf` instead.
 */
function looksOf(shells: readonly Shell[]): string {
  const strokes: string[] = [];
  for (const { paint, ...shell } of shells) {
    paint(listener(strokes) as never);
    strokes.push(JSON.stringify(shell));
  }
  return digest(strokes.join());
}

/** Finer ones are noise. */
const STEPS = 1000;
/**
 * Rounds numbers at any depth: 0.12345 becomes 123, so tiny differences in floating point don't
 * change the digest.
 */
const inSteps = (value: unknown) =>
  JSON.stringify(value, (_, part) => (typeof part === 'number' ? Math.round(part * STEPS) : part));

/** From its right to its left, its front to its back, and its foot to its head, in centimetres. */
function placeOf(shells: readonly Shell[]): string {
  // Takes the points of the grid that the shell names itself. Mirrored halves are not added, so a
  // wing shows its modelled side only.
  const points = shells.flatMap(({ at, us, vs }) => us.flatMap((u) => vs.map((v) => at(u, v))));
  const rangeOf = (axis: number) => {
    const values = points.map((point) => point[axis]!);
    return [Math.min(...values), Math.max(...values)].map(Math.round).join(' to ');
  };
  return [0, 1, 2].map(rangeOf).join(', ');
}

test('the shape and the colours of models change only on purpose', async () => {
  const { jobs } = await import('./build');
  const { makeModel, makeWeapon } = await import('./painter');
  const lines: string[] = [];
  for (const { name, facts } of jobs()) {
    if (!facts) continue;
    await ('entry' in (facts as object) ? makeModel : makeWeapon)(facts as never);
    // Weapons bring shells alone, so clips and sockets fall back to empty.
    const { shells, clips = {}, sockets = [] } = made;
    const mirrored = shells.filter(({ mirror }) => mirror).length;
    lines.push(
      `${name}: ${shells.length} parts, ${mirrored} of them twice, ${placeOf(shells)}, painted ${looksOf(shells)}`,
      ...Object.entries(clips).map(
        ([clip, { poses, loop }]) =>
          `  ${clip}: ${poses.length} poses${loop ? ', again and again' : ''}, moved ${digest(inSteps(poses))}`,
      ),
      ...sockets.map(
        ({ name: socket, bone, offset }) =>
          `  ${socket} at ${bone} ${offset.map((way) => way.toFixed(1)).join(' ')}`,
      ),
    );
  }
  // The file snapshot is compared asynchronously; without the await the test could end before it
  // fails.
  await expect(`${lines.join('\n')}\n`, 'Is it meant? Then npm run accept').toMatchFileSnapshot('shaped.txt');
});
