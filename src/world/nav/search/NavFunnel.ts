import type { NavEdge } from '../mesh/NavEdge';
import { NavGeom2D } from '../mesh/NavGeom2D';

/** An end of the path, or a corner of the corridor that the path may have to bend around. */
class Corner {
  x = 0;
  y = 0;
  /** 1 when the walker has the corner on the left, -1 on the right, 0 for the ends of the path. */
  side = 0;
  /** The distance to keep. */
  radius = 0;
  /** The first and the last of the corridor's edges that end here. */
  firstEdge = 0;
  lastEdge = 0;
  /** Whether the path bends around it, as far as known. */
  isTouched = false;
}

/** The place at which the string passes an end of an edge. */
class Pin {
  x = 0;
  y = 0;
  corner!: Corner;
}

/** Objects that every search uses anew. */
class Pool<T> {
  private readonly _items: T[] = [];
  private _used = 0;
  constructor(private readonly _create: () => T) {}

  take(): T {
    if (this._used === this._items.length) this._items.push(this._create());
    return this._items[this._used++];
  }

  reset() {
    this._used = 0;
  }
}

/** An arc around a corner is drawn with as many points as lie on it of this many on the full circle. */
const SAMPLES_PER_CIRCLE = 16;
const SAMPLE_ANGLE = (2 * Math.PI) / SAMPLES_PER_CIRCLE;

/** How often corners are added and dropped before the path is taken as it is; it settles in one or two rounds. */
const MAX_ROUNDS = 4;

/**
 * Pulls a string tight through a corridor of faces and leads it around the corners that it touches in arcs of the
 * walker's radius. Where a gap or an end of the path leaves less room, the walker passes a corner as far off as fits.
 */
export class NavFunnel<T> {
  private _radius = 0;
  private readonly _corners = new Pool(() => new Corner());
  private readonly _pins = new Pool(() => new Pin());
  /** The left and the right end of each edge to cross. */
  private readonly _left: Corner[] = [];
  private readonly _right: Corner[] = [];

  constructor(private readonly _pointCreateFunction: (x: number, y: number) => T) {}

  get radius() {
    return this._radius;
  }

  set radius(value: number) {
    this._radius = Math.max(value, 0);
  }

  /** `edges` are the edges to cross, each with the face before it on its left. Appends the path, both ends included. */
  findPath(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    edges: readonly NavEdge[],
    resultPath: T[],
  ) {
    this._corners.reset();
    this._pins.reset();
    const start = this.addCorner(fromX, fromY, 0, -1);
    const goal = this.addCorner(toX, toY, 0, edges.length);
    this.layCorridor(edges, start, goal);
    let path = this.pullString(start, goal);
    if (this._radius > 0) {
      for (let round = 0; round < MAX_ROUNDS; round++) {
        dropLooseCorners(path);
        const checked = [start];
        for (let i = 1; i < path.length; i++) this.bendAroundCorners(path[i - 1], path[i], checked);
        if (checked.length === path.length) break;
        path = checked;
      }
    }
    this.draw(path, resultPath);
  }

  private addCorner(x: number, y: number, side: number, edge: number): Corner {
    const corner = this._corners.take();
    corner.x = x;
    corner.y = y;
    corner.side = side;
    corner.radius = side === 0 ? 0 : this._radius;
    corner.firstEdge = corner.lastEdge = edge;
    corner.isTouched = false;
    return corner;
  }

  private layCorridor(edges: readonly NavEdge[], start: Corner, goal: Corner) {
    this._left.length = this._right.length = 0;
    let left: Corner | null = null;
    let right: Corner | null = null;
    for (const edge of edges) {
      // A start on the first edge has crossed it already.
      if (!left && NavGeom2D.getRelativePosition2(start.x, start.y, edge) === 0) continue;
      // Whoever goes from an edge's left face to its right face has the destination on the left.
      const { x: leftX, y: leftY } = edge.destinationVertex.pos;
      const { x: rightX, y: rightY } = edge.originVertex.pos;
      const index = this._left.length;
      if (left?.x !== leftX || left.y !== leftY) left = this.addCorner(leftX, leftY, 1, index);
      if (right?.x !== rightX || right.y !== rightY) right = this.addCorner(rightX, rightY, -1, index);
      this._left.push(left);
      this._right.push(right);
      const halfGap = distance(left, right) / 2;
      for (const corner of [left, right]) {
        corner.lastEdge = index;
        if (this._radius === 0) continue;
        corner.radius = Math.min(corner.radius, halfGap, distance(corner, start), distance(corner, goal));
      }
    }
  }

  /** The corners that the tight string touches when it crosses each edge at a distance from both ends. */
  private pullString(start: Corner, goal: Corner): Corner[] {
    const path = [start];
    // The string's last fixed point, then the pins that bound it to either side from there.
    const left = [this.addPin(start, start)];
    const right = [left[0]];
    const add = (pin: Pin, near: Pin[], far: Pin[], side: number) => {
      while (far.length > 1 && direction(far[0], far[1], pin) === -side) {
        far.shift();
        near.length = 0;
        near.push(far[0]);
        if (path[path.length - 1] !== far[0].corner) path.push(far[0].corner);
      }
      while (near.length > 1 && direction(near[near.length - 2], near[near.length - 1], pin) !== side)
        near.pop();
      near.push(pin);
    };
    for (let i = 0; i < this._left.length; i++) {
      add(this.addPin(this._left[i], this._right[i]), left, right, 1);
      add(this.addPin(this._right[i], this._left[i]), right, left, -1);
    }
    add(this.addPin(goal, goal), left, right, 1);
    for (const { corner } of left) {
      if (path[path.length - 1] !== corner) path.push(corner);
    }
    for (const corner of path) corner.isTouched = true;
    return path;
  }

  /**
   * Pins the string at the corner's distance from it, on the way to the other end of the edge; a little closer, so that
   * both pins in a gap that just fits don't fall together.
   */
  private addPin(corner: Corner, towards: Corner): Pin {
    const pin = this._pins.take();
    const share = corner.radius === 0 ? 0 : (0.99 * corner.radius) / distance(corner, towards);
    pin.x = corner.x + (towards.x - corner.x) * share;
    pin.y = corner.y + (towards.y - corner.y) * share;
    pin.corner = corner;
    return pin;
  }

  /** Appends `to`, after those corners on the way there that the straight line would pass too closely. */
  private bendAroundCorners(from: Corner, to: Corner, path: Corner[]) {
    const line = tangent(from, to);
    let closest: Corner | null = null;
    let deepest = 0.001;
    const last = Math.min(to.lastEdge, this._left.length - 1);
    for (let i = Math.max(from.firstEdge, 0); i <= last; i++) {
      for (const corner of [this._left[i], this._right[i]]) {
        if (corner.isTouched) continue;
        const { fromX, fromY, toX, toY } = line;
        const off = NavGeom2D.distanceSquaredPointToSegment(corner.x, corner.y, fromX, fromY, toX, toY);
        const depth = corner.radius - Math.sqrt(off);
        if (!(depth > deepest)) continue;
        deepest = depth;
        closest = corner;
      }
    }
    if (closest) {
      closest.isTouched = true;
      this.bendAroundCorners(from, closest, path);
      this.bendAroundCorners(closest, to, path);
    } else {
      path.push(to);
    }
  }

  private draw(path: readonly Corner[], resultPath: T[]) {
    const create = this._pointCreateFunction;
    const goal = path[path.length - 1];
    resultPath.push(create(path[0].x, path[0].y));
    for (let i = 1; i < path.length - 1; i++) {
      const corner = path[i];
      const { toX, toY } = tangent(path[i - 1], corner);
      resultPath.push(create(toX, toY));
      if (corner.radius === 0) continue;
      const { fromX, fromY } = tangent(corner, path[i + 1]);
      this.smoothAngle(corner, toX, toY, fromX, fromY, resultPath);
      resultPath.push(create(fromX, fromY));
    }
    resultPath.push(create(goal.x, goal.y));
  }

  /** Appends the points of an arc around a corner, without its ends. */
  private smoothAngle(
    corner: Corner,
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    resultPath: T[],
  ) {
    const { x, y, side, radius } = corner;
    const chord = 2 * radius * Math.sin(SAMPLE_ANGLE / 2);
    if (Math.hypot(toX - fromX, toY - fromY) <= chord) return;
    // Counted in samples, in the walker's turning direction: counter-clockwise around a corner on the left.
    const from = (side * Math.atan2(y - fromY, fromX - x)) / SAMPLE_ANGLE;
    let to = (side * Math.atan2(y - toY, toX - x)) / SAMPLE_ANGLE;
    if (to < from) to += SAMPLES_PER_CIRCLE;
    for (let sample = Math.floor(from) + 1; sample < to; sample++) {
      const angle = side * sample * SAMPLE_ANGLE;
      resultPath.push(this._pointCreateFunction(x + radius * Math.cos(angle), y - radius * Math.sin(angle)));
    }
  }
}

/** Drops the corners around which the string would have to bend away from them. */
function dropLooseCorners(path: Corner[]) {
  for (let i = 1; i < path.length - 1;) {
    const before = tangent(path[i - 1], path[i]);
    const after = tangent(path[i], path[i + 1]);
    const turn = Math.sign(after.x * before.y - after.y * before.x);
    if (turn === path[i].side) {
      i++;
    } else {
      path[i].isTouched = false;
      path.splice(i, 1);
      i = Math.max(i - 1, 1);
    }
  }
}

/** The line that touches the circles around two corners, each on the walker's side, and its direction x, y. */
function tangent(a: Corner, b: Corner) {
  const length = distance(a, b);
  const dx = (b.x - a.x) / length;
  const dy = (b.y - a.y) / length;
  const sine = Math.max(-1, Math.min((b.side * b.radius - a.side * a.radius) / length, 1));
  const cosine = Math.sqrt(1 - sine * sine);
  const x = cosine * dx - sine * dy;
  const y = cosine * dy + sine * dx;
  return {
    x,
    y,
    fromX: a.x - a.side * a.radius * y,
    fromY: a.y + a.side * a.radius * x,
    toX: b.x - b.side * b.radius * y,
    toY: b.y + b.side * b.radius * x,
  };
}

function distance(a: Corner, b: Corner) {
  return Math.sqrt((a.x - b.x) ** 2 + (a.y - b.y) ** 2);
}

function direction(a: Pin, b: Pin, c: Pin) {
  return NavGeom2D.getDirection(a.x, a.y, b.x, b.y, c.x, c.y);
}
