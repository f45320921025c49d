import { Trace } from '../../../core/Trace';
import { removeFrom } from './lists';
import { NavConstants } from './NavConstants';
import { NavConstraintSegment } from './NavConstraintSegment';
import { NavConstraintShape } from './NavConstraintShape';
import type { NavEdge } from './NavEdge';
import { NavGeom2D } from './NavGeom2D';
import { NavPoint2D } from './NavPoint2D';
import type { NavVertex } from './NavVertex';
import { Triangulation } from './Triangulation';

const crossing = new NavPoint2D();

/**
 * The ground of one map, in map pixels: a triangulation with the walls as constrained edges, which no path crosses.
 * Walls come as shapes of straight segments, four numbers each (x1, y1, x2, y2), and may cross, touch and overlap.
 */
export class NavMesh extends Triangulation {
  private static INC = 0;
  readonly id = NavMesh.INC++;
  readonly constraintShapes: NavConstraintShape[] = [];

  insertConstraintShape(coordinates: readonly number[]): NavConstraintShape {
    const shape = new NavConstraintShape();
    for (let i = 0; i + 3 < coordinates.length; i += 4) {
      const segment = this.insertConstraintSegment(
        coordinates[i],
        coordinates[i + 1],
        coordinates[i + 2],
        coordinates[i + 3],
      );
      if (!segment) continue;
      segment.fromShape = shape;
      shape.segments.push(segment);
    }
    this.constraintShapes.push(shape);
    return shape;
  }

  /** Null when nothing of the segment lies on the map or both ends fall on one vertex. */
  insertConstraintSegment(x1: number, y1: number, x2: number, y2: number): NavConstraintSegment | null {
    const clipped = this.clip(x1, y1, x2, y2);
    if (!clipped) return null;
    const start = this.insertVertex(clipped[0], clipped[1]);
    const end = this.insertVertex(clipped[2], clipped[3]);
    if (!start || !end || start === end) return null;

    const segment = new NavConstraintSegment();
    for (let vertex = start; vertex !== end;) {
      const edge = this.edgeTowards(vertex, end);
      // Every step has to come nearer to the end, or the walk might never get there.
      if (!edge || distanceSquared(edge.destinationVertex, end) >= distanceSquared(vertex, end)) {
        Trace.warn(`a wall from ${x1}, ${y1} to ${x2}, ${y2} ends early in the navigation mesh`);
        break;
      }
      this.constrain(edge, segment);
      vertex = edge.destinationVertex;
    }
    this.restoreAsDelaunay();
    return segment.edges.length > 0 ? segment : null;
  }

  deleteConstraintShape(shape: NavConstraintShape) {
    for (const segment of shape.segments) this.deleteConstraintSegment(segment);
    shape.segments.length = 0;
    removeFrom(this.constraintShapes, shape);
  }

  deleteConstraintSegment(segment: NavConstraintSegment) {
    const vertices = [segment.edges[0].originVertex, ...segment.edges.map((edge) => edge.destinationVertex)];
    for (const edge of segment.edges) {
      edge.removeFromConstraintSegment(segment);
      if (edge.fromConstraintSegments.length === 0) this.setConstrained(edge, false);
    }
    for (const vertex of vertices) vertex.removeFromConstraintSegment(segment);
    for (const vertex of vertices) this.deleteVertex(vertex);
    this.restoreAsDelaunay();
  }

  /** The part of a segment on the map, or null. */
  private clip(x1: number, y1: number, x2: number, y2: number): [number, number, number, number] | null {
    let from = 0;
    let to = 1;
    for (const [start, length, size] of [
      [x1, x2 - x1, this.width],
      [y1, y2 - y1, this.height],
    ]) {
      if (length === 0) {
        if (start < 0 || start > size) return null;
        continue;
      }
      const atZero = -start / length;
      const atSize = (size - start) / length;
      from = Math.max(from, Math.min(atZero, atSize));
      to = Math.min(to, Math.max(atZero, atSize));
    }
    if (!(from <= to)) return null;
    // Rounding must not put a clipped end back outside.
    const x = (t: number) => Math.min(Math.max(x1 + t * (x2 - x1), 0), this.width);
    const y = (t: number) => Math.min(Math.max(y1 + t * (y2 - y1), 0), this.height);
    return [x(from), y(from), to < 1 ? x(to) : x2, to < 1 ? y(to) : y2];
  }

  /**
   * An edge from `vertex` that runs along the straight way to `end`, as far as the next vertex or wall on it. Where the
   * mesh has none, the edges in between are flipped out of the way. Null when the mesh allows no such edge.
   */
  private edgeTowards(vertex: NavVertex, end: NavVertex): NavEdge | null {
    let crossed: NavEdge | null = null;
    this.outgoing.fromVertex = vertex;
    for (let edge = this.outgoing.next(); edge; edge = this.outgoing.next()) {
      if (isOnWay(edge.destinationVertex, vertex, end)) return edge;
      const across = edge.nextLeftEdge;
      if (
        sideOfWay(across.originVertex, vertex, end) < 0 &&
        sideOfWay(across.destinationVertex, vertex, end) > 0
      ) {
        crossed = across;
      }
    }

    const inBetween: NavEdge[] = [];
    while (crossed && inBetween.length < this.edges.vector.length) {
      if (crossed.isConstrained) {
        const [a, b] = [vertex.pos, end.pos];
        const [c, d] = [crossed.originVertex.pos, crossed.destinationVertex.pos];
        if (!NavGeom2D.intersections2segments(a.x, a.y, b.x, b.y, c.x, c.y, d.x, d.y, crossing)) return null;
        return this.join(vertex, this.splitEdge(crossed, crossing.x, crossing.y), inBetween);
      }
      inBetween.push(crossed);
      const beyond: NavEdge = crossed.rotRightEdge;
      const farVertex = beyond.destinationVertex;
      if (isOnWay(farVertex, vertex, end)) return this.join(vertex, farVertex, inBetween);
      crossed = sideOfWay(farVertex, vertex, end) > 0 ? beyond : beyond.nextLeftEdge;
    }
    return null;
  }

  /** Flips the edges between two vertices until one of them joins both. */
  private join(from: NavVertex, to: NavVertex, inBetween: NavEdge[]): NavEdge | null {
    // An edge whose faces form no convex quadrilateral has to wait for the others: at most once around for each.
    for (let turns = (inBetween.length + 1) ** 2; inBetween.length > 0 && turns > 0; turns--) {
      const edge = inBetween.shift()!;
      if (NavGeom2D.isConvex(edge)) this.flipEdge(edge);
      const { originVertex, destinationVertex } = edge;
      if (sideOfWay(originVertex, from, to) * sideOfWay(destinationVertex, from, to) < 0)
        inBetween.push(edge);
    }
    this.outgoing.fromVertex = from;
    for (let edge = this.outgoing.next(); edge; edge = this.outgoing.next()) {
      if (edge.destinationVertex === to) return edge;
    }
    return null;
  }

  /** Puts a wall along an edge, as the next piece of a segment. */
  constrain(edge: NavEdge, segment: NavConstraintSegment) {
    this.setConstrained(edge, true);
    edge.addFromConstraintSegment(segment);
    segment.addEdge(edge);
    edge.originVertex.addFromConstraintSegment(segment);
    edge.destinationVertex.addFromConstraintSegment(segment);
  }
}

function distanceSquared(a: NavVertex, b: NavVertex) {
  return (a.pos.x - b.pos.x) ** 2 + (a.pos.y - b.pos.y) ** 2;
}

/** 1 for a vertex left of the way from one vertex to another, -1 right of it. */
function sideOfWay(vertex: NavVertex, from: NavVertex, to: NavVertex) {
  return NavGeom2D.getDirection(from.pos.x, from.pos.y, to.pos.x, to.pos.y, vertex.pos.x, vertex.pos.y);
}

/** Whether a vertex is the end of a way or lies on it. */
function isOnWay({ pos }: NavVertex, from: NavVertex, to: NavVertex) {
  const [a, b] = [from.pos, to.pos];
  const isAhead = (pos.x - a.x) * (b.x - a.x) + (pos.y - a.y) * (b.y - a.y) > 0;
  const distance = NavGeom2D.distanceSquaredPointToSegment(pos.x, pos.y, a.x, a.y, b.x, b.y);
  return isAhead && distance <= NavConstants.EPSILON_SQUARED;
}
