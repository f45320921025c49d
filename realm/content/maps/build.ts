// The maps: ground pictures and mini maps, walk grids and trigger files.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import type { gridFile } from './grids';
import { gridPath, maps } from './index';
import { grounds } from './layout/layouts';
import type { MapLayout, Scenery } from './layout/MapLayout';
import { triggerFile } from './triggerFile';

/**
 * Named twice below: as a source of each grid job and as the module whose `gridFile` the workshop
 * is asked to run.
 */
const grids = new URL('./grids.ts', import.meta.url);

/**
 * Two jobs for each ground and one for the triggers of all maps: 3 grounds would give 7.
 */
export const jobs = (): Job[] => [
  ...grounds.flatMap((layout) => [paintingJob(sceneryOf(layout)), gridJob(layout)]),
  {
    name: 'triggers',
    sources: [new URL(import.meta.url)],
    run: (write) => {
      for (const map of maps) write(`res/scene/trigger/${map.id}.json`, JSON.stringify(triggerFile(map)));
    },
  },
];

/** Who lives on a map and where one may walk is no part of its painting. */
function sceneryOf(layout: MapLayout): Scenery {
  // The `satisfies` below demands every key of Scenery, optional ones too, so a new field that
  // isn't copied here fails to compile.
  const { resource, width, height, seed, roof, layers, rises, ramps, waters } = layout;
  const { things, scatter, clearings, ways, lights, mists, beams } = layout;
  return {
    resource,
    width,
    height,
    seed,
    roof,
    layers,
    rises,
    ramps,
    waters,
    things,
    scatter,
    clearings,
    ways,
    lights,
    mists,
    beams,
  } satisfies Record<keyof Scenery, unknown>;
}

function paintingJob(scenery: Scenery): Job {
  return {
    name: scenery.resource,
    sources: [new URL('./paintMap.ts', import.meta.url)],
    facts: scenery,
    // Imported only when the job runs, so that listing the jobs doesn't load the painter.
    run: async (write) => (await import('./paintMap')).paintMap(scenery, workshop, write),
  };
}

function gridJob(layout: MapLayout): Job {
  // Beside the scenery, the facts name what else the grid is made from: `closed` and `objects`
  // block tiles, `spawn` and `jumps` begin the walking regions, `safe` and `triggers` mark areas.
  const { resource, spawn, safe, closed, jumps, triggers, objects } = layout;
  return {
    name: `${resource} grid`,
    sources: [grids],
    facts: [sceneryOf(layout), spawn, safe, closed, jumps, triggers, objects],
    run: async (write) =>
      write(gridPath(layout), await workshop.run<typeof gridFile>(grids, 'gridFile', layout)),
  };
}
