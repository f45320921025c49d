/*
 * Places the living effects, such as mist, petals and spray, on the maps. The effects are worked
 * out once for each ground, partly from the things that stand on it and partly from the fixed
 * places in the air. Each map then takes a copy of the list of its ground, so maps on the same
 * ground show the same effects.
 */
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import { Terrain } from '../../maps/ground/Terrain';
import { grounds } from '../../maps/layout/layouts';
import type { MapLayout } from '../../maps/layout/MapLayout';
import { spots } from '../../maps/layout/spots';
import { rows } from '../rows';

/** The effect that brings each kind of painted thing to life. */
const ofThings: Record<string, string | undefined> = {
  campfire: 'campfire',
  brazier: 'brazier',
  burner: 'incense',
  peach: 'petals',
  waterfall: 'spray',
  greatShroom: 'spores',
};

/** What hangs in the air, by the name of the ground; places are map pixels. */
const inTheAir: Record<string, Record<string, string> | undefined> = {
  xishan: {
    egrets: '3400,2650 6600,3720',
    mist: '1300,1680 2550,2650 4200,2660 6300,3650 6900,3800 5150,1500',
    fireflies: '1250,1750 900,2560 5000,1650 6300,1900 2250,1250',
  },
  qingye: {
    egrets: '4200,3500 1500,950',
    mist: '3750,3500 4600,3750 4450,3200 1500,950 6850,1950 2800,5150 5600,2400',
    fireflies: '4180,3650 3350,4050 650,2650 2200,3100 4750,2200 2900,4750 1900,2450',
  },
  dreamWild: {
    egrets: '4000,3500 6700,950',
    mist: '4450,3500 3600,3750 3750,3200 6700,950 1350,1950 5400,5150 2600,2400',
    fireflies: '4020,3650 4850,4050 5990,3100 3450,2200 5300,4750 6300,2450 1700,4300',
  },
  altar: { mist: '200,1100 2360,1100 1280,1950', fireflies: '700,520 1860,520 1280,1700' },
  lair: { caveMist: '1280,700 700,1500 1860,1500' },
  dreamCave: { caveMist: '4556,1150 1856,1100 1936,3350 3256,800' },
  youdong: {
    caveMist: '3150,2750 3900,2800 2100,1150 4800,1100 4720,3350 3400,800 1500,2480',
    fireflies: '3500,2780 1000,3550',
    spores: '5550,2650 5350,3750',
  },
};

function effectsOf(layout: MapLayout) {
  const terrain = new Terrain(layout);
  const atThings = layout.things.flatMap(({ kind, x, y, z }) => {
    const effectName = ofThings[kind];
    // Lifts the effect by the height of the thing: y 1000 at height 40 becomes 960. A z of 0
    // counts as given; only without a z is the terrain asked. Kinds without an effect add nothing.
    return effectName ? { effectName, x, y: Math.round(y - (z ?? terrain.height(x, y))) } : [];
  });
  // These places are used as written, with no height taken off. A ground without an entry gets
  // none.
  const free = Object.entries(inTheAir[layout.resource] ?? {}).flatMap(([effectName, places]) =>
    spots(places).map(([x, y]) => ({ effectName, x, y })),
  );
  return [...atThings, ...free];
}

const byGround = new Map(grounds.map((layout) => [layout.resource, effectsOf(layout)]));

/**
 * Numbers start at 1 on each map, so the third effect of map 1001 is 1001_3. A new thing on a
 * ground shifts the numbers after it.
 */
export default [
  rows(
    sceneTables.sceneEffects,
    maps.flatMap(({ id, resource }) =>
      (byGround.get(resource) ?? []).map((effect, i) => ({ id: `${id}_${i + 1}`, mapid: id, ...effect })),
    ),
  ),
];
