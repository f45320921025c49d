import { Vector2D } from '../../math/Vector2D';

interface Step {
  readonly x: number;
  readonly y: number;
  /** The way so far, and that plus the least that is left. */
  readonly cost: number;
  readonly estimate: number;
  readonly before: Step | null;
}

const ways = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => ({ x, y }))).filter(({ x, y }) => x || y);

const keyOf = ({ x, y }: { readonly x: number; readonly y: number }) => `${x},${y}`;

/** A shortest way from cell to cell, both included, in eight directions and past no blocked corner. The start may be blocked. */
export function searchCells(from: Vector2D, to: Vector2D, isFree: (x: number, y: number) => boolean) {
  const step = (x: number, y: number, cost: number, before: Step | null): Step => {
    return { x, y, cost, estimate: cost + Math.hypot(to.x - x, to.y - y), before };
  };
  const stepsFrom = (x: number, y: number) =>
    ways.filter((way) => !way.x || !way.y || (isFree(x + way.x, y) && isFree(x, y + way.y)));
  /** The most promising last. */
  const open = [step(from.x, from.y, 0, null)];
  const closed = new Set<string>();
  // From the other end, a cell at a time: a goal that is walled in is known long before the whole grid has been searched.
  const around = [to];
  const seen = new Set([keyOf(to)]);
  for (let here; (here = open.pop());) {
    const { x, y } = here;
    if (x === to.x && y === to.y) return cellsUpTo(here);
    if (closed.has(keyOf(here))) continue;
    closed.add(keyOf(here));
    const cell = around.pop();
    if (!cell && !seen.has(keyOf(from))) return null;
    for (const way of cell ? stepsFrom(cell.x, cell.y) : []) {
      const next = new Vector2D(cell!.x + way.x, cell!.y + way.y);
      const isStart = next.x === from.x && next.y === from.y;
      if (seen.has(keyOf(next)) || !(isStart || isFree(next.x, next.y))) continue;
      seen.add(keyOf(next));
      around.push(next);
    }
    for (const way of stepsFrom(x, y)) {
      const [nextX, nextY] = [x + way.x, y + way.y];
      if (!isFree(nextX, nextY) || closed.has(`${nextX},${nextY}`)) continue;
      const next = step(nextX, nextY, here.cost + Math.hypot(way.x, way.y), here);
      open.splice(open.findLastIndex(({ estimate }) => estimate >= next.estimate) + 1, 0, next);
    }
  }
  return null;
}

function cellsUpTo(last: Step) {
  const cells: Vector2D[] = [];
  for (let step: Step | null = last; step; step = step.before) cells.push(new Vector2D(step.x, step.y));
  return cells.reverse();
}
