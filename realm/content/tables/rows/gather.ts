import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import { rows } from '../rows';
import { type Gatherable, GATHER_TIME, gatherables } from '../tasks/gatherables';
import { tile } from './maps';

/** The client takes whoever has the id of a plant for one. */
const people = new Set(maps.flatMap(({ npcs }) => npcs.map(({ id }) => String(id))));
for (const { id, name } of Object.values<Gatherable>(gatherables))
  if (people.has(id)) throw new Error(`One of the people has the id ${id} of ${name}`);

export default [
  rows(
    sceneTables.caijiTemplate,
    Object.values<Gatherable>(gatherables).map(({ id, looks = id, name, title, mapId, spots }) => ({
      id,
      name,
      title,
      mapId,
      resId: looks,
      time: GATHER_TIME,
      roleActionEffect: 'gathering',
      posStr: tile(spots[0]).join(),
      transferId: Number(id),
      ishow: true,
    })),
  ),
  // What he finds there, by the id of where he looks, below 0.
  rows(
    sceneTables.bubbing,
    Object.values<Gatherable>(gatherables).flatMap(({ id, says }) =>
      says ? { id: -Number(id), typeinfo: says } : [],
    ),
  ),
];
