// Who and what stands on the maps, where one can walk there, and what models and effects are made from. Nobody else notices
// when two of them change places.
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { maps, walkGrid } from './maps';
import { variants } from './models/catalogue';
import { allEffects } from './particles/writer';
import { type Gatherable, gatherables } from './tables/tasks/gatherables';

/** Painted ground is seen by who changes it, and tried by nobody. */
const PAINTED =
  /^(width|height|seed|layers|rises|ramps|waters|ways|clearings|things|scatter|beams|lights|mists|roof|closed)$/;

function say(value: unknown): string {
  if (typeof value === 'function') return value.name || '…';
  if (Array.isArray(value)) return value.length ? `[${value.map(say).join(' ')}]` : '';
  if (!value || typeof value !== 'object') return String(value ?? '');
  return Object.entries(value)
    .map(([name, part]) => `${name} ${say(part)}`)
    .join(', ');
}

const onMaps = () =>
  maps.flatMap((map) =>
    Object.entries(map)
      .filter(([part]) => part !== 'id' && !PAINTED.test(part))
      .flatMap(([part, list]) =>
        (Array.isArray(list) && typeof list[0] === 'object' ? list : [list]).map(
          (one) => say(one) && `${map.id} ${part}: ${say(one)}`,
        ),
      ),
  );

/** What players find, seek and pick up there. */
const toGather = () =>
  Object.values<Gatherable>(gatherables).map((one) => {
    const { mapId, says: _, ...thing } = one;
    return `${mapId} gatherables: ${say(thing)}`;
  });

/** Tiles along each side of a letter. */
const SPAN = 2;

/** Each ground from above: blocked, open, safe, or hidden behind something. Behind each line, how many tiles of it are alike. */
function waysOf(map: (typeof maps)[number]): string[] {
  const { columns, rows, walkTypes, transparents, pathAreas, clientAreas, serverAreas } = walkGrid(map);
  const signOf = (at: number) =>
    walkTypes[at] <= 0 ? '#' : transparents[at] ? ':' : serverAreas[at] ? 's' : '.';
  return Array.from({ length: rows / SPAN }, (_, line) => {
    const alike = new Map<string, number>();
    let picture = '';
    for (let at = line * SPAN * columns; at < (line + 1) * SPAN * columns; at++) {
      const kind = [signOf(at), walkTypes[at], pathAreas[at], clientAreas[at], serverAreas[at]].join();
      alike.set(kind, (alike.get(kind) ?? 0) + 1);
      if (at < (line * SPAN + 1) * columns && (at % columns) % SPAN === 0) picture += signOf(at);
    }
    const number = String(line * SPAN).padStart(3, '0');
    return `${map.resource} ${number} ${picture} ${[...alike.values()].join(' ')}`;
  });
}
const grounds = () => new Map(maps.map((map) => [map.resource, map])).values();

/** Of each layer its picture, and what tells that it is as large, quick and colourful as before. */
const inEffects = async () =>
  Array.from(await allEffects(), ([name, layers]) => {
    const say = ({ picture, material, item }: (typeof layers)[number]) => {
      const all = JSON.stringify([material, item], (_, part) =>
        typeof part === 'number' ? Number(part.toPrecision(4)) : part,
      );
      return `${picture.name} ${createHash('md5').update(all).digest('hex').slice(0, 6)}`;
    };
    return `${name}: ${layers.map(say).join(', ')}`;
  });

test.each([
  ['maps/maps', () => [...onMaps(), ...toGather()]],
  ['maps/ways', () => Array.from(grounds(), waysOf).flat()],
  ['particles/effects', inEffects],
  ['models/variants', () => variants.map(({ id, ...variant }) => `${id}: ${say(variant)}`)],
])('what %s.txt tells changes only on purpose', async (file, tell) => {
  const lines = (await tell())
    .filter(Boolean)
    .sort()
    .map((line) => `${line}\n`);
  await expect(lines.join(''), 'Is it meant? Then npm run accept').toMatchFileSnapshot(`${file}.txt`);
});
