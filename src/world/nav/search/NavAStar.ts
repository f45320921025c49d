import { IteratorFromFaceToInnerEdges } from '../mesh/IteratorFromFaceToInnerEdges';
import type { NavEdge } from '../mesh/NavEdge';
import type { NavFace } from '../mesh/NavFace';
import { NavGeom2D } from '../mesh/NavGeom2D';
import type { NavMesh } from '../mesh/NavMesh';
import type { NavPoint2D } from '../mesh/NavPoint2D';
import { NavVertex } from '../mesh/NavVertex';
import { OpenList } from './OpenList';

/**
 * Finds a corridor of faces from one position to another that crosses no wall and, for a walker with a radius, no gap
 * that is too narrow. Each edge is crossed where the way from the one before it to the target is shortest; the cost of
 * a face is the length of the line so far.
 */
export class NavAStar {
  mesh: NavMesh | null = null;
  private _radius = 0;
  private _diameterSquared = 0;

  private readonly _open = new OpenList();
  /** The number of the current search; a face whose mark below is another was not met in it yet. */
  private _search = 0;
  // Notes on the faces, by their place in the mesh's store. They are kept from search to search.
  private _openedIn = new Int32Array(0);
  private _closedIn = new Int32Array(0);
  private _costs = new Float64Array(0);
  /** Where a face was entered. */
  private _entryX = new Float64Array(0);
  private _entryY = new Float64Array(0);
  /** The edge through which a face was entered; the face before it is on its left. */
  private readonly _entries: (NavEdge | null)[] = [];
  private readonly _near = new Set<NavEdge>();
  private _innerEdges = new IteratorFromFaceToInnerEdges();

  get radius() {
    return this._radius;
  }

  set radius(value: number) {
    this._radius = value;
    this._diameterSquared = 4 * value * value;
  }

  /**
   * Appends the edges to cross, each with the face before it on its left; none when both positions share a face. False
   * when there is no way, and from a position right at a vertex, which belongs to no face.
   */
  findPath(fromX: number, fromY: number, toX: number, toY: number, resultListEdges: NavEdge[]): boolean {
    const mesh = this.mesh;
    if (!mesh) return false;
    const location = NavGeom2D.locatePosition(fromX, fromY, mesh);
    if (location instanceof NavVertex) return false;
    const start = NavGeom2D.faceOf(location);
    const target = NavGeom2D.faceOf(NavGeom2D.locatePosition(toX, toY, mesh));
    if (!start || !target || !this.search(start, target, fromX, fromY, toX, toY)) return false;

    for (let edge = this._entries[target.slot]; edge; edge = this._entries[edge.leftFace.slot]) {
      resultListEdges.push(edge);
    }
    resultListEdges.reverse();
    return true;
  }

  private search(start: NavFace, target: NavFace, fromX: number, fromY: number, toX: number, toY: number) {
    const faces = this.mesh!.faces.vector;
    this.startSearch(faces.length);
    const { _open: open, _openedIn: openedIn, _closedIn: closedIn, _costs: costs, _entries: entries } = this;
    const innerEdges = this._innerEdges;
    const search = this._search;
    const { _entryX: entryX, _entryY: entryY } = this;
    open.add(start.slot, 0);
    openedIn[start.slot] = search;
    costs[start.slot] = 0;
    entries[start.slot] = null;
    entryX[start.slot] = fromX;
    entryY[start.slot] = fromY;

    while (!open.isEmpty) {
      const current = open.take();
      const face = faces[current];
      if (face === target) return true;
      closedIn[current] = search;
      const entry = entries[current];
      const x = entryX[current];
      const y = entryY[current];

      innerEdges.fromFace = face;
      for (let edge = innerEdges.next(); edge; edge = innerEdges.next()) {
        if (edge.isConstrained) continue;
        const next = edge.rightFace.slot;
        if (closedIn[next] === search) continue;
        if (entry && this._radius > 0 && !this.isWalkableByRadius(entry, edge)) continue;

        const a = edge.originVertex.pos;
        const b = edge.oppositeEdge.originVertex.pos;
        const share = crossingOf(a, b, x, y, toX, toY);
        const nextX = a.x + (b.x - a.x) * share;
        const nextY = a.y + (b.y - a.y) * share;
        const cost = costs[current] + length(nextX - x, nextY - y);
        const estimate = cost + length(toX - nextX, toY - nextY);
        if (openedIn[next] !== search) open.add(next, estimate);
        else if (estimate < open.costOf(next)) open.lower(next, estimate);
        else continue;
        openedIn[next] = search;
        costs[next] = cost;
        entries[next] = edge;
        entryX[next] = nextX;
        entryY[next] = nextY;
      }
    }
    return false;
  }

  /** Whether the walker, having entered a face through one edge, can leave it through another. */
  isWalkableByRadius(entry: NavEdge, exit: NavEdge): boolean {
    // The walker turns around the corner that both edges share, and must fit between it and what lies opposite.
    const inner = entry.oppositeEdge;
    const isNext = inner.nextLeftEdge === exit;
    const corner = isNext ? exit.originVertex : exit.destinationVertex;
    const c = corner.pos;
    const a = (isNext ? entry.destinationVertex : entry.originVertex).pos;
    const b = (isNext ? exit.destinationVertex : exit.originVertex).pos;
    const toA = squared(c.x - a.x, c.y - a.y);
    const toB = squared(c.x - b.x, c.y - b.y);
    if ((c.x - a.x) * (b.x - a.x) + (c.y - a.y) * (b.y - a.y) <= 0) return toA >= this._diameterSquared;
    if ((c.x - b.x) * (a.x - b.x) + (c.y - b.y) * (a.y - b.y) <= 0) return toB >= this._diameterSquared;

    const third = isNext ? inner.prevLeftEdge : inner.nextLeftEdge;
    if (!this.isNearerThanDiameter(corner, third)) return true;
    if (third.isConstrained || toA < this._diameterSquared || toB < this._diameterSquared) return false;
    // Beyond the third side, look for a wall that comes too near. The set grows while it is walked.
    this._near.clear();
    this._near.add(third.oppositeEdge);
    for (const entered of this._near) {
      for (const side of [entered.nextLeftEdge, entered.prevLeftEdge]) {
        if (!this.isNearerThanDiameter(corner, side)) continue;
        if (side.isConstrained) return false;
        this._near.add(side.oppositeEdge);
      }
    }
    return true;
  }

  dispose() {
    this.mesh = null;
    this._entries.length = 0;
    this._near.clear();
    this._innerEdges = new IteratorFromFaceToInnerEdges();
  }

  private isNearerThanDiameter(vertex: NavVertex, edge: NavEdge) {
    return NavGeom2D.distanceSquaredVertexToEdge(vertex, edge) < this._diameterSquared;
  }

  private startSearch(faceCount: number) {
    this._search++;
    this._open.reset(faceCount);
    if (faceCount <= this._costs.length) return;
    this._openedIn = new Int32Array(faceCount * 2);
    this._closedIn = new Int32Array(faceCount * 2);
    this._costs = new Float64Array(faceCount * 2);
    this._entryX = new Float64Array(faceCount * 2);
    this._entryY = new Float64Array(faceCount * 2);
  }
}

/**
 * Where the shortest way from one position over an edge to another crosses it: 0 at `a`, 1 at `b`. When both lie on one
 * side, it turns there as a ray does at a mirror.
 */
function crossingOf(a: NavPoint2D, b: NavPoint2D, x: number, y: number, toX: number, toY: number): number {
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  const off = Math.abs((x - a.x) * dy - (y - a.y) * dx);
  const toOff = Math.abs((toX - a.x) * dy - (toY - a.y) * dx);
  const along = (x - a.x) * dx + (y - a.y) * dy;
  const toAlong = (toX - a.x) * dx + (toY - a.y) * dy;
  const crossing = off + toOff > 0 ? (along * toOff + toAlong * off) / (off + toOff) : toAlong;
  return Math.min(Math.max(crossing / squared(dx, dy), 0), 1);
}

function squared(x: number, y: number) {
  return x * x + y * y;
}

function length(x: number, y: number) {
  return Math.sqrt(x * x + y * y);
}
