/** A place on the plan of a map: map pixels across and down, as they would lie if all ground were level. */
export type Spot = readonly [x: number, y: number];

/** A point of an outline or line, with the line's own width there. */
export type Waypoint = readonly [x: number, y: number, width?: number];

export type Shape =
  /** A closed outline, rounded unless `sharp`. */
  | { area: Waypoint[]; sharp?: boolean }
  /** A band along a bending line; every point may give its own width. */
  | { line: Waypoint[]; width: number; sharp?: boolean }
  | { circle: Spot; radius: number };

/** Pixels per cell, and how far from an edge distances are known. */
const CELL = 16;
const REACH = 240;
/** The plan goes on beyond the map, because raised ground is seen further up. */
const MARGIN = 640;

/** For every point of the plan, how deep it lies inside a shape in pixels; negative outside. */
export class Field {
  readonly columns: number;
  readonly rows: number;
  readonly depth: Float32Array;

  constructor(width: number, height: number, shapes: Shape[] = []) {
    this.columns = Math.ceil((width + MARGIN * 2) / CELL) + 2;
    this.rows = Math.ceil((height + MARGIN * 2) / CELL) + 2;
    this.depth = new Float32Array(this.columns * this.rows).fill(-REACH);
    for (const shape of shapes) this.add(shape);
  }

  at(x: number, y: number) {
    const fx = (x + MARGIN) / CELL;
    const fy = (y + MARGIN) / CELL;
    let column = fx | 0;
    let row = fy | 0;
    if (column < 0 || fx < 0) column = 0;
    else if (column > this.columns - 2) column = this.columns - 2;
    if (row < 0 || fy < 0) row = 0;
    else if (row > this.rows - 2) row = this.rows - 2;
    const u = fx - column;
    const v = fy - row;
    const at = row * this.columns + column;
    const d = this.depth;
    const top = d[at] + (d[at + 1] - d[at]) * u;
    const below = at + this.columns;
    const bottom = d[below] + (d[below + 1] - d[below]) * u;
    return top + (bottom - top) * v;
  }

  private add(shape: Shape) {
    if ('circle' in shape) {
      const [x, y] = shape.circle;
      this.band([
        [x, y, shape.radius * 2],
        [x + 0.1, y, shape.radius * 2],
      ]);
    } else if ('line' in shape) {
      const points = shape.line.map(([x, y, width]): [number, number, number] => [
        x,
        y,
        width ?? shape.width,
      ]);
      this.band(shape.sharp ? points : smooth(points, false));
    } else {
      const points = shape.area.map(([x, y]): [number, number, number] => [x, y, 0]);
      this.fill(shape.sharp ? points : smooth(points, true));
    }
  }

  private band(points: [number, number, number][]) {
    for (let i = 1; i < points.length; i++) {
      this.near(points[i - 1], points[i], (at, distance, width) => {
        const depth = width / 2 - distance;
        if (depth > this.depth[at]) this.depth[at] = depth;
      });
    }
  }

  private fill(points: [number, number, number][]) {
    const edge = new Float32Array(this.depth.length).fill(REACH);
    for (let i = 0; i < points.length; i++) {
      this.near(points[i], points[(i + 1) % points.length], (at, distance) => {
        if (distance < edge[at]) edge[at] = distance;
      });
    }
    for (let row = 0; row < this.rows; row++) {
      const y = row * CELL - MARGIN;
      const crossings: number[] = [];
      for (let i = 0; i < points.length; i++) {
        const [x0, y0] = points[i];
        const [x1, y1] = points[(i + 1) % points.length];
        if (y0 <= y !== y1 <= y) crossings.push(x0 + ((y - y0) / (y1 - y0)) * (x1 - x0));
      }
      crossings.sort((a, b) => a - b);
      let next = 0;
      for (let column = 0; column < this.columns; column++) {
        while (next < crossings.length && crossings[next] <= column * CELL - MARGIN) next++;
        const at = row * this.columns + column;
        const depth = next & 1 ? edge[at] : -edge[at];
        if (depth > this.depth[at]) this.depth[at] = depth;
      }
    }
  }

  /** Visits the cells within reach of a line piece with their distance from it and its width there. */
  private near(
    [x0, y0, w0]: [number, number, number],
    [x1, y1, w1]: [number, number, number],
    visit: (at: number, distance: number, width: number) => void,
  ) {
    const reach = REACH + Math.max(w0, w1) / 2;
    const left = Math.max(0, Math.floor((Math.min(x0, x1) - reach + MARGIN) / CELL));
    const right = Math.min(this.columns - 1, Math.ceil((Math.max(x0, x1) + reach + MARGIN) / CELL));
    const top = Math.max(0, Math.floor((Math.min(y0, y1) - reach + MARGIN) / CELL));
    const bottom = Math.min(this.rows - 1, Math.ceil((Math.max(y0, y1) + reach + MARGIN) / CELL));
    const dx = x1 - x0;
    const dy = y1 - y0;
    const length = dx * dx + dy * dy || 1;
    for (let row = top; row <= bottom; row++) {
      const y = row * CELL - MARGIN - y0;
      for (let column = left; column <= right; column++) {
        const x = column * CELL - MARGIN - x0;
        const t = Math.min(1, Math.max(0, (x * dx + y * dy) / length));
        const [ax, ay] = [x - t * dx, y - t * dy];
        visit(row * this.columns + column, Math.sqrt(ax * ax + ay * ay), w0 + (w1 - w0) * t);
      }
    }
  }
}

/** Rounds a line through its points (Catmull-Rom), one point about every 40 pixels. */
export function smooth(points: [number, number, number][], closed: boolean) {
  const count = points.length;
  const pick = (i: number) =>
    closed ? points[(i + count) % count] : points[Math.min(count - 1, Math.max(0, i))];
  const result: [number, number, number][] = [];
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [a, b, c, d] = [pick(i - 1), pick(i), pick(i + 1), pick(i + 2)];
    const steps = Math.max(1, Math.round(Math.hypot(c[0] - b[0], c[1] - b[1]) / 40));
    for (let s = 0; s < steps; s++) {
      const t = s / steps;
      const at = (k: 0 | 1 | 2) =>
        0.5 *
        (2 * b[k] +
          (c[k] - a[k]) * t +
          (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * t * t +
          (3 * b[k] - a[k] - 3 * c[k] + d[k]) * t * t * t);
      result.push([at(0), at(1), at(2)]);
    }
  }
  if (!closed) result.push(points[count - 1]);
  return result;
}
