// Routes on a map of 400 × 400 tiles with 300 obstacles, on the navigation mesh and with A* on the tile grid.
import { createRequire } from 'node:module';
import { GameFindPath } from '../src/world/nav/GameFindPath';
import { outlineToSegments, traceOutlines } from '../src/world/nav/traceOutlines';

const SIZE = 400;
const OBSTACLES = 300;
/**
 * Side of a tile in the units of the mesh. Maps and trips are kept in tiles.
 */
const TILE = 25;
const ROUTES = 100;

/** What is used of the package `pathfinding`, which has no types. */
interface GridSearch {
  Grid: new (matrix: number[][]) => { clone(): object };
  AStarFinder: new (options: { diagonalMovement: number }) => {
    findPath(x1: number, y1: number, x2: number, y2: number, grid: object): number[][];
  };
  DiagonalMovement: { OnlyWhenNoObstacles: number };
}
/**
 * The package is loaded with require, and the cast is unchecked: the interface above has to match
 * it.
 */
const gridSearch = createRequire(import.meta.url)('pathfinding') as GridSearch;

/**
 * The fixed seed gives the same map and trips in each run, so figures can be compared. The first
 * draw makes it 48271, and random(375) answers 271. One more call anywhere changes all that is
 * drawn after it. The products stay below 2 ** 53 and are therefore exact.
 */
let seed = 1;
const random = (limit: number) => {
  seed = (seed * 48271) % 2147483647;
  return seed % limit;
};

/**
 * Answers rows[y][x], with 1 for a blocked tile. Obstacles may overlap.
 */
function makeMap() {
  const rows = Array.from({ length: SIZE }, () => Array.from({ length: SIZE }, () => 0));
  for (let i = 0; i < OBSTACLES; i++) {
    // Corners go up to 374 and sides from 3 to 22, so the last tile is at most 395 and no obstacle
    // leaves the map.
    const [left, top, width, height] = [random(SIZE - 25), random(SIZE - 25), 3 + random(20), 3 + random(20)];
    for (let y = top; y < top + height; y++) rows[y].fill(1, left, left + width);
  }
  return rows;
}

/** Pairs of free tiles at least or at most that many tiles apart. */
function makeTrips(rows: number[][], isLong: boolean) {
  const trips: { start: { x: number; y: number }; end: { x: number; y: number } }[] = [];
  while (trips.length < ROUTES) {
    const start = { x: random(SIZE), y: random(SIZE) };
    const end = { x: random(SIZE), y: random(SIZE) };
    const distance = Math.hypot(start.x - end.x, start.y - end.y);
    if (rows[start.y][start.x] || rows[end.y][end.x]) continue;
    // The distance is the straight line, not the route. Pairs between 40 and 250 are dropped and
    // drawn again.
    if (isLong ? distance > 250 : distance < 40) trips.push({ start, end });
  }
  return trips;
}

/** Microseconds per item, the first round being left out as a warm-up. */
function time<T>(items: readonly T[], run: (item: T) => void, rounds: number) {
  items.forEach(run);
  const start = performance.now();
  for (let i = 0; i < rounds; i++) items.forEach(run);
  return ((performance.now() - start) * 1000) / (rounds * items.length);
}

export async function run(): Promise<Record<string, string | number>> {
  const rows = makeMap();
  const outlines = traceOutlines((x, y) => rows[y][x] === 1, SIZE, SIZE);
  const coordinates = outlines.map((outline) => outlineToSegments(outline, TILE));
  const finder = new GameFindPath(TILE);
  // The single item makes this the time of one build. The mesh of the last round is the one that
  // the routes below run on.
  const build = time([0], () => finder.init({ columns: SIZE, rows: SIZE, coordinates }), 10);

  // A tile other than 0 is blocked for this package too, so both searches see the same obstacles.
  const grid = new gridSearch.Grid(rows);
  const { OnlyWhenNoObstacles } = gridSearch.DiagonalMovement;
  const astar = new gridSearch.AStarFinder({ diagonalMovement: OnlyWhenNoObstacles });
  const figures: Record<string, string | number> = { 'build the mesh (ms)': round(build / 1000) };
  for (const name of ['far', 'near']) {
    // Both searches get the same trips, which is what makes the ratio below meaningful.
    const trips = makeTrips(rows, name === 'far');
    const mesh = time(trips, ({ start, end }) => finder.findPath(start, end), 20);
    // A search marks the grid that it runs on, so each needs a fresh copy; making it is not counted.
    let onGrid = 0;
    for (const { start, end } of trips) {
      const copy = grid.clone();
      const begin = performance.now();
      astar.findPath(start.x, start.y, end.x, end.y, copy);
      // Dividing each time by the number of trips adds up to the average: 100 trips of 500 µs give
      // 500.
      onGrid += ((performance.now() - begin) * 1000) / trips.length;
    }
    figures[`${name} route on the mesh (µs)`] = round(mesh);
    figures[`${name} route with pathfinding on the grid (µs)`] = round(onGrid);
    figures[`${name} routes, times faster`] = round(onGrid / mesh);
  }

  // Corners up to 396 leave room for the 3 tiles of the obstacle, up to 399.
  const places = Array.from({ length: 200 }, () => [random(SIZE - 3), random(SIZE - 3)]);
  const obstacle = time(
    places,
    ([x, y]) => {
      const outline = outlineToSegments([x, y, x + 3, y, x + 3, y + 3, x, y + 3], TILE);
      // Taking the obstacle out at once leaves the mesh free for the next place. The figure covers
      // both steps and the making of the outline.
      const shape = finder.mesh!.insertConstraintShape(outline);
      finder.mesh!.deleteConstraintShape(shape);
    },
    5,
  );
  figures['add and lift an obstacle (µs)'] = round(obstacle);
  return figures;
}

/**
 * Keeps three significant digits: 1234.5 becomes 1230 and 0.012345 becomes 0.0123.
 */
function round(value: number) {
  return Number(value.toPrecision(3));
}
