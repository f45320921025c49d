/**
 * A stop of a route: the map, its tile, and how many pixels away from it one may stop. On the way to a teleport the
 * last value is the map that it leads to.
 */
export type Waypoint = readonly [mapId: string, x: number, y: number, standDis: number | string];
