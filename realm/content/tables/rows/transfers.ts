/*
 * Lists where a transfer sets the player down, for people, hunting grounds and things to gather,
 * and which ground suits which levels. Both tables use the ground's id, which ties an automatic
 * hunt to its landing place.
 */
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import { rows } from '../rows';
import { huntingGrounds } from '../tasks/branch';
import { gatherables } from '../tasks/gatherables';
import { hasTransfers, tile } from './maps';

/** Map pixels by which one arrives beside a person, near enough to talk. */
const BESIDE = 25;
/** One fights monsters so many levels below one's own. */
const MARGIN = 3;
/**
 * The upper end of the last range.
 */
const HIGHEST = 9999;

const transfer = (id: string | number, mapID: string, at: readonly [number, number]) => ({
  id: String(id),
  mapID,
  places: tile(at).join(),
});

/**
 * One ground per id; of duplicates the later one stays.
 */
const grounds = [...new Map(huntingGrounds.map((ground) => [ground.id, ground])).values()];
/**
 * Leaves out single monsters and keeps one ground per level.
 */
const common = [...new Map(grounds.filter(({ count }) => count > 1).map((one) => [one.level, one])).values()];

/**
 * Grounds of levels 10 and 18 give "1,20" and "21,9999". The ranges join without gaps while the
 * grounds stand in ascending order of level.
 */
export default [
  rows(sceneTables.transferData, [
    ...maps
      .filter(hasTransfers)
      .flatMap((map) => map.npcs.map(({ id, at: [x, y] }) => transfer(id, map.id, [x + BESIDE, y + BESIDE]))),
    ...grounds.map(({ id, mapId, at }) => transfer(id, mapId, at)),
    ...Object.values(gatherables).map(({ id, mapId, spots }) => transfer(id, mapId, spots[0])),
  ]),
  rows(
    sceneTables.hangUpData,
    common.map(({ id, level, link }, i) => ({
      id: `${i ? level + MARGIN : 1},${common[i + 1] ? common[i + 1].level + MARGIN - 1 : HIGHEST}`,
      transferId: id,
      linkIdS: String(link),
    })),
  ),
];
