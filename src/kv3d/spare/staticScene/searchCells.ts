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

/** A shortest way from cell to cell, both included, in eight directions and past no blocked corner. The start may be blocked. */
export function searchCells(from: Vector2D, to: Vector2D, isFree: (x: number, y: number) => boolean) {
  const step = (x: number, y: number, cost: number, before: Step | null): Step => {
    return { x, y, cost, estimate: cost + Math.hypot(to.x - x, to.y - y), before };
  };
  /** The most promising last. */
  const open = [step(from.x, from.y, 0, null)];
  const closed = new Set<string>();
  for (let here; (here = open.pop());) {
    const { x, y } = here;
    if (x === to.x && y === to.y) return cellsUpTo(here);
    if (closed.has(`${x},${y}`)) continue;
    closed.add(`${x},${y}`);
    for (const way of ways) {
      const [nextX, nextY] = [x + way.x, y + way.y];
      const isCut = way.x && way.y && !(isFree(nextX, y) && isFree(x, nextY));
      if (isCut || !isFree(nextX, nextY) || closed.has(`${nextX},${nextY}`)) continue;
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
