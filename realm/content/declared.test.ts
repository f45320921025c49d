// Who and what stands on the maps, and what models and effects are made from. Nobody else notices when two of them change
// places.
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { maps } from './maps';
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
  ['particles/effects', inEffects],
  ['models/variants', () => variants.map(({ id, ...variant }) => `${id}: ${say(variant)}`)],
])('what %s.txt tells changes only on purpose', async (file, tell) => {
  const lines = (await tell())
    .filter(Boolean)
    .sort()
    .map((line) => `${line}\n`);
  await expect(lines.join(''), 'Is it meant? Then npm run quick -- content/declared -u').toMatchFileSnapshot(
    `${file}.txt`,
  );
});
