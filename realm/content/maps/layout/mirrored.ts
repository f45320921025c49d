/*
 * Flips a whole layout about its vertical middle line by turning each x into width minus x, and
 * returns a new layout without changing the one passed in. Small helpers mirror one point, one
 * shape or one placed thing, and the returned object applies them field by field. Gates, npcs,
 * monsters, triggers and objects come back empty, so a caller must add its own. The dream maps
 * build on this result and then override id, resource, name and seed, which are carried over as
 * they were.
 */
import type { Shape, Spot, Waypoint } from '../ground/Field';
import type { MapLayout } from './MapLayout';

/** The bare land as a mirror shows it, with left and right changed. Nobody lives there yet. */
export function mirrored(layout: MapLayout): MapLayout {
  // Mirroring twice gives the old x back. In a land 8192 wide, x 700 becomes 7492.
  const spot = ([x, y]: Spot): Spot => [layout.width - x, y];
  // The rest holds y and the point's own width, if it has one: 6980,1900,260 becomes
  // 1212,1900,260.
  const waypoint = ([x, ...rest]: Waypoint): Waypoint => [layout.width - x, ...rest];
  // The key tells which sort of shape it is, and an area is what remains. Points keep their order,
  // so an outline that ran clockwise now runs the other way round.
  const shape = (one: Shape): Shape => {
    if ('circle' in one) return { ...one, circle: spot(one.circle) };
    if ('line' in one) return { ...one, line: one.line.map(waypoint) };
    return { ...one, area: one.area.map(waypoint) };
  };
  // Without shapes the very same object comes back, shared with the source layout, so it must not
  // be changed in place.
  const shaped = <T extends { shapes?: Shape[] }>(one: T): T =>
    one.shapes ? { ...one, shapes: one.shapes.map(shape) } : one;
  const placed = <T extends { at: Spot }>(one: T): T => ({ ...one, at: spot(one.at) });
  // The third number is a height here, not a width, and stays as it is.
  const end = ([x, y, z]: readonly [number, number, number]) => [layout.width - x, y, z] as const;

  // The spread comes first so that the fields below win; a new field that holds positions would
  // slip through unmirrored until it is added here. Islands and fords need their own lines because
  // shaped turns nothing but shapes. A turned thing turns the other way, 57 to -57, while a
  // missing yaw stays missing.
  return {
    ...layout,
    spawn: spot(layout.spawn),
    gates: [],
    npcs: [],
    monsters: [],
    triggers: [],
    objects: [],
    jumps: layout.jumps?.map(({ from, to }) => ({ from: spot(from), to: spot(to) })),
    safe: layout.safe.map(shape),
    closed: layout.closed.map(shape),
    layers: layout.layers.map(shaped),
    rises: layout.rises.map(shaped),
    ramps: layout.ramps.map((ramp) => ({ ...ramp, from: end(ramp.from), to: end(ramp.to) })),
    waters: layout.waters.map((water) => ({
      ...shaped(water),
      islands: water.islands?.map(shape),
      fords: water.fords?.map(shape),
    })),
    things: layout.things.map((thing) => ({
      ...thing,
      x: layout.width - thing.x,
      yaw: thing.yaw && -thing.yaw,
    })),
    scatter: layout.scatter.map(shaped),
    clearings: layout.clearings?.map(([x, y, radius]) => [layout.width - x, y, radius] as const),
    ways: layout.ways?.map(shape),
    lights: layout.lights.map(placed),
    mists: layout.mists?.map(placed),
    beams: layout.beams?.map(placed),
  };
}
