/*
 * Writes one row for each jump on the maps, with its two ends as tiles and the leap as a script of
 * timed steps; maps without jumps add nothing.
 */
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import type { Spot } from '../../maps/ground/Field';
import { TILE } from '../../maps/WalkGrid';
import { rows } from '../rows';

/** Milliseconds on the ground before the leap, and map pixels per millisecond in the air. */
const TAKE_OFF = 200;
const SPEED = 0.6;

const tile = (spot: Spot) => spot.map((pixel) => Math.floor(pixel / TILE));

export default [
  rows(
    sceneTables.mapCfgPointArray,
    maps.flatMap(({ id, jumps = [] }) =>
      jumps.map(({ from, to }) => {
        // The landing moves to the middle of its tile: index 4 becomes 4.5 tiles.
        const landing = tile(to).map((at) => (at + 0.5) * TILE);
        // 300 pixels take 500 ms.
        const time = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / SPEED);
        const jumpStr = `jump_start,${TAKE_OFF};jump,${landing.join()},${time};jump_end`;
        return { mapId: id, startPos: tile(from).join(), endPos: tile(to).join(), jumpStr };
      }),
    ),
  ),
];
