/** One step along a tile border for each direction, clockwise on the screen: right, down, left, up. */
const STEP_X = [1, 0, -1, 0];
const STEP_Y = [0, 1, 0, -1];

/**
 * Traces the borders between blocked and free tiles as closed polygons, in tile corners: [x0, y0, x1, y1, …],
 * the last corner joined to the first. Obstacles run clockwise on the screen, holes in them counter-clockwise, so
 * blocked ground always lies on the right. Only true corners are listed, and no polygon visits a corner twice:
 * obstacles or holes that touch at a corner come out as polygons of their own.
 *
 * The outside of the grid counts as free, so an obstacle at the map's edge is closed along that edge.
 */
export function traceOutlines(
  blocked: (column: number, row: number) => boolean,
  columns: number,
  rows: number,
): number[][] {
  const width = columns + 1;
  const exits = borderExits(blocked, columns, rows);
  const outlines: number[][] = [];
  // The corners walked since the start, and where each of them stands in that list (-1: not on the way).
  const way: number[] = [];
  const placeOnWay = new Int32Array(width * (rows + 1)).fill(-1);

  for (let start = 0; start < exits.length; start++) {
    let direction = 0;
    let corner = start;
    while (exits[corner] !== 0) {
      placeOnWay[corner] = way.length;
      way.push(corner);

      // Two ways on exist only where obstacles touch: turning right stays with the same one.
      direction = [direction + 1, direction, direction + 3].find((d) => exits[corner] & (1 << (d & 3)))! & 3;
      exits[corner] &= ~(1 << direction);
      corner += STEP_X[direction] + STEP_Y[direction] * width;

      const seen = placeOnWay[corner];
      if (seen < 0) continue;
      const loop = way.splice(seen);
      for (const passed of loop) placeOnWay[passed] = -1;
      outlines.push(cornersOnly(loop, width));
    }
  }
  return outlines;
}

/** The four-numbers-per-side form of an outline (x1, y1, x2, y2, …) that map files and the navigation mesh take. */
export function outlineToSegments(outline: readonly number[], tileSize: number): number[] {
  const segments: number[] = [];
  for (let i = 0; i < outline.length; i += 2) {
    const next = (i + 2) % outline.length;
    segments.push(outline[i], outline[i + 1], outline[next], outline[next + 1]);
  }
  return segments.map((value) => value * tileSize);
}

/** For each tile corner, the directions (one bit each) in which a border leaves it with blocked ground on its right. */
function borderExits(
  blocked: (column: number, row: number) => boolean,
  columns: number,
  rows: number,
): Uint8Array {
  const width = columns + 1;
  const isBlocked = (column: number, row: number) =>
    column >= 0 && row >= 0 && column < columns && row < rows && blocked(column, row);
  const exits = new Uint8Array(width * (rows + 1));
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      if (!blocked(column, row)) continue;
      const corner = row * width + column;
      if (!isBlocked(column, row - 1)) exits[corner] |= 1;
      if (!isBlocked(column + 1, row)) exits[corner + 1] |= 2;
      if (!isBlocked(column, row + 1)) exits[corner + width + 1] |= 4;
      if (!isBlocked(column - 1, row)) exits[corner + width] |= 8;
    }
  }
  return exits;
}

/** Drops the corners at which a loop goes straight on. */
function cornersOnly(loop: readonly number[], width: number): number[] {
  const outline: number[] = [];
  for (let i = 0; i < loop.length; i++) {
    const corner = loop[i];
    const before = loop[(i + loop.length - 1) % loop.length];
    const after = loop[(i + 1) % loop.length];
    if (corner - before !== after - corner) outline.push(corner % width, Math.floor(corner / width));
  }
  return outline;
}
