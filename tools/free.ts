// Finds what nobody has taken yet: `npm run free -- tip 23120`, `npm run free -- place 1002 3300 1950`.
import { maps } from '../realm/content/maps';
import { allRows } from '../realm/content/tables/build';
import { targets } from '../realm/content/tables/references';
import { goneSteps } from '../realm/content/tables/tasks/story';
import { Ground } from '../realm/server/scene/Ground';
import { middleOf, tileOf, tilesBetween } from '../realm/server/scene/places';
import type { Place } from '../src/core/helpers/tiles';
import { propsTables } from '../src/modules/bag/tables';
import { tipTableUses } from '../src/modules/tips/tables';

const SHOWN = 5;
/** Tiles between two people, so that their names stay apart, and around what monsters roam. */
const APART = 6;
const FURTHEST = 60;

/**
 * The keys are the words taken as KIND on the command line. A kind without a column is looked up
 * by `id`, and an entry below the spread replaces one of the same name in `targets`.
 */
const kinds: Record<string, readonly [{ readonly name: string }, column?: string]> = {
  ...targets,
  equipment: [propsTables.equipVos],
  tip: [tipTableUses.tips],
};

/** The first free ids from one on: "I0700001" counts up to "I0700002". */
async function freeIds(kind: string, from: string): Promise<string[]> {
  const [{ name }, column = 'id'] = kinds[kind];
  const rows = (await allRows()).get(name)!.rows;
  // For tasks the keys of `goneSteps` count as taken too, even when no row holds them.
  const gone = kind === 'task' ? Object.keys(goneSteps) : [];
  const taken = new Set([...rows.map((row) => String(Reflect.get(row, column))), ...gone]);
  const [, head, digits] = /^(\D*)(\d+)$/.exec(from)!;
  const free: string[] = [];
  // The start itself is tried first. Padding keeps the width but never cuts: after "I099" comes
  // "I100", after "I99" also "I100".
  for (let n = Number(digits); free.length < SHOWN; n++) {
    const id = head + String(n).padStart(digits.length, '0');
    if (!taken.has(id)) free.push(id);
  }
  return free;
}

/** Places in map pixels where somebody new can stand in full view, the nearest first. */
function freePlaces(mapId: string, x?: string, y?: string): string[] {
  const map = maps.find(({ id }) => id === mapId);
  if (!map) throw new Error(`There is no map ${mapId}, only ${maps.map(({ id }) => id).join()}`);
  const { grid } = Ground.of(map);
  // With only one of the two coordinates the search starts from the map's spawn.
  const centre = tileOf(x && y ? [Number(x), Number(y)] : map.spawn);
  // Beside each tile stands how many tiles to keep away from it. Where a monster's radius spans 4
  // tiles, that is 6 + 4 = 10.
  const taken: [Place, reach: number][] = [
    ...[...map.npcs, ...map.gates].map(({ at }): [Place, number] => [tileOf(at), APART]),
    ...map.monsters.map(({ at, radius }): [Place, number] => [tileOf(at), APART + tileOf([radius, 0]).x]),
  ];
  const isOpen = (at: Place) => !grid.isSolid(at.x, at.y) && !grid.isTransparent(at.x, at.y);
  // Six tiles must be open: three side by side, and the three in the row y + 1.
  const isFree = (at: Place) =>
    [-1, 0, 1].every((dx) => isOpen({ x: at.x + dx, y: at.y }) && isOpen({ x: at.x + dx, y: at.y + 1 })) &&
    taken.every(([other, reach]) => tilesBetween(at, other) >= reach);
  const found: string[] = [];
  for (let ring = 0; ring <= FURTHEST && found.length < SHOWN; ring++) {
    // Walks the square around the centre row by row. In ring 2 it is 5 tiles wide, and i = 7 gives
    // the offset (0, -1), which is nearer than 2 and was tried in ring 1, so the distance check
    // skips it.
    for (let i = 0; i < (2 * ring + 1) ** 2 && found.length < SHOWN; i++) {
      const at = {
        x: centre.x - ring + (i % (2 * ring + 1)),
        y: centre.y - ring + Math.floor(i / (2 * ring + 1)),
      };
      if (tilesBetween(at, centre) !== ring || !isFree(at)) continue;
      // `isFree` reads this list, so the next suggestion keeps its distance from this one as well.
      taken.push([at, APART]);
      const pixels = middleOf(at);
      found.push(`[${Math.round(pixels.x)}, ${Math.round(pixels.y)}]`);
    }
  }
  return found;
}

const [, , kind, first = '', ...rest] = process.argv;
const isKnown = Object.hasOwn(kinds, kind);
if (kind === 'place' && first) console.log(freePlaces(first, ...rest).join('\n') || 'No place is free there');
else if (isKnown && /\d$/.test(first)) console.log((await freeIds(kind, first)).join('\n'));
else if (isKnown) console.log(`npm run free -- ${kind} FIRST_ID`);
else
  console.log(`npm run free -- place MAP [X Y]
npm run free -- KIND FIRST_ID, where a kind is ${Object.keys(kinds).join(', ')}`);
// Ends the process even if something imported would keep it running.
process.exit();
