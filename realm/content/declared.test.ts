// Who and what stands on the maps, and what models are made from. Nobody else notices when two of them change places.
import { expect, test } from 'vitest';
import { maps } from './maps';
import { variants } from './models/catalogue';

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

test.each([
  ['maps/maps', onMaps],
  ['models/variants', () => variants.map(({ id, ...variant }) => `${id}: ${say(variant)}`)],
])('what %s.txt tells changes only on purpose', async (file, tell) => {
  const lines = tell()
    .filter(Boolean)
    .sort()
    .map((line) => `${line}\n`);
  await expect(lines.join(''), 'Is it meant? Then npm run quick -- content/declared -u').toMatchFileSnapshot(
    `${file}.txt`,
  );
});
