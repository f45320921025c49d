import { Trace } from '../../../core/Trace';
import { Geom2D } from './Geom2D';
import { IteratorFromFaceToInnerEdges } from './IteratorFromFaceToInnerEdges';
import { IteratorFromVertexToHoldingFaces } from './IteratorFromVertexToHoldingFaces';
import { NavConstants } from './NavConstants';
import { NavEdge } from './NavEdge';
import type { NavFace } from './NavFace';
import { NavPoint2D } from './NavPoint2D';
import { NavRandGenerator } from './NavRandGenerator';
import { NavVertex } from './NavVertex';
import type { Triangulation } from './Triangulation';

/** What lies at a position: a vertex, an edge (the half whose left face holds the position) or a face. */
export type Location = NavVertex | NavEdge | NavFace;

/**
 * In a needle-thin face both sides are near far away from their common corner, so a position counts as being at the
 * corner only within this distance of it.
 */
const CORNER_SQUARED = NavConstants.EPSILON_SQUARED * 16;

/** No straight way crosses as many faces: a guard against rounding at positions off the mesh's lattice. */
const MAX_STRAIGHT_STEPS = 100_000;

const random = new NavRandGenerator();
const holdingFaces = new IteratorFromVertexToHoldingFaces();
const innerEdges = new IteratorFromFaceToInnerEdges();
const circumcenter = new NavPoint2D();

/** Geometry on the navigation mesh. */
export class NavGeom2D extends Geom2D {
  /** On which side of a half-edge a position lies: 1 is the side of its left face. */
  static getRelativePosition(x: number, y: number, edge: NavEdge) {
    const from = edge.originVertex.pos;
    const to = edge.oppositeEdge.originVertex.pos;
    return Geom2D.getDirection(from.x, from.y, to.x, to.y, x, y);
  }

  /** The same, but within EPSILON of the edge's line counts as on it. */
  static getRelativePosition2(x: number, y: number, edge: NavEdge) {
    const from = edge.originVertex.pos;
    const to = edge.oppositeEdge.originVertex.pos;
    return Geom2D.getDirection2(from.x, from.y, to.x, to.y, x, y);
  }

  static isInFace(x: number, y: number, face: NavFace): Location | null {
    const e1 = face.edge;
    const e2 = e1.nextLeftEdge;
    const e3 = e2.nextLeftEdge;
    const isInside =
      NavGeom2D.getRelativePosition(x, y, e1) >= 0 &&
      NavGeom2D.getRelativePosition(x, y, e2) >= 0 &&
      NavGeom2D.getRelativePosition(x, y, e3) >= 0;
    if (!isInside) return null;
    const near1 = isNearLine(x, y, e1);
    const near2 = isNearLine(x, y, e2);
    const near3 = isNearLine(x, y, e3);
    if (near1 && near3 && isAtVertex(x, y, e1.originVertex)) return e1.originVertex;
    if (near1 && near2 && isAtVertex(x, y, e2.originVertex)) return e2.originVertex;
    if (near2 && near3 && isAtVertex(x, y, e3.originVertex)) return e3.originVertex;
    if (near1) return e1;
    if (near2) return e2;
    if (near3) return e3;
    return face;
  }

  /** What lies at a position of the mesh; null outside. Starts near it and walks towards it from face to face. */
  static locatePosition(x: number, y: number, mesh: Triangulation): Location | null {
    holdingFaces.fromVertex = sampleNearVertex(x, y, mesh.vertices);
    let face = holdingFaces.next();
    // On a constrained mesh the walk may run in a circle; it can't be longer than the number of faces.
    for (let steps = mesh.faces.vector.length; face?.isReal && steps > 0; steps--) {
      const exit = exitTowards(x, y, face);
      if (!exit) return NavGeom2D.isInFace(x, y, face);
      face = exit.rightFace;
    }
    if (!face?.isReal) return null;
    for (const any of mesh.faces.vector) {
      const location = any.isReal ? NavGeom2D.isInFace(x, y, any) : null;
      if (location) return location;
    }
    Trace.warn(`no face of the navigation mesh holds ${x}, ${y}`);
    return null;
  }

  /** The face of a location; for a vertex, one of those around it. */
  static faceOf(location: Location | null): NavFace | null {
    if (location instanceof NavVertex) return location.edge.leftFace;
    return location instanceof NavEdge ? location.leftFace : location;
  }

  /** Whether a wall or the mesh's border comes within the radius of a position. */
  static isCircleIntersectingAnyConstraint(
    x: number,
    y: number,
    radius: number,
    mesh: Triangulation,
  ): boolean {
    if (x <= 0 || y <= 0 || x >= mesh.width || y >= mesh.height) return true;
    const face = NavGeom2D.faceOf(NavGeom2D.locatePosition(x, y, mesh));
    if (!face) return true;
    const radiusSquared = radius * radius;
    const seen = new Set([face]);
    // Grows while it is walked: every face that the circle reaches.
    for (const reached of seen) {
      innerEdges.fromFace = reached;
      for (let side = innerEdges.next(); side; side = innerEdges.next()) {
        const a = side.originVertex.pos;
        const b = side.destinationVertex.pos;
        if (Geom2D.distanceSquaredPointToSegment(x, y, a.x, a.y, b.x, b.y) <= radiusSquared) {
          if (side.isConstrained) return true;
          seen.add(side.rightFace);
        }
      }
    }
    return false;
  }

  /**
   * Goes straight from a position in `face` to another and answers with the face there; null when a wall is in the way,
   * be it only touched at its end.
   */
  static goStraight(fromX: number, fromY: number, toX: number, toY: number, face: NavFace): NavFace | null {
    for (let steps = 0; steps < MAX_STRAIGHT_STEPS; steps++) {
      let isThere = true;
      let exit: NavEdge | null = null;
      innerEdges.fromFace = face;
      for (let edge = innerEdges.next(); edge; edge = innerEdges.next()) {
        if (NavGeom2D.getRelativePosition(toX, toY, edge) >= 0) continue;
        isThere = false;
        const a = edge.originVertex.pos;
        const b = edge.destinationVertex.pos;
        const isBetween =
          Geom2D.getDirection(fromX, fromY, toX, toY, a.x, a.y) < 0 &&
          Geom2D.getDirection(fromX, fromY, toX, toY, b.x, b.y) > 0;
        if (isBetween) exit = edge;
      }
      if (isThere) return face;
      // Without an exit the way leads right through a vertex, and vertices are the ends of walls.
      if (!exit || exit.isConstrained) return null;
      face = exit.rightFace;
    }
    return null;
  }

  /**
   * Whether the far vertex of the right face stays out of the circle around the left face. One on the circle does,
   * also after rounding: else the two diagonals of a square would take turns for ever.
   */
  static isDelaunay(edge: NavEdge): boolean {
    const a = edge.originVertex.pos;
    const b = edge.destinationVertex.pos;
    const left = edge.nextLeftEdge.destinationVertex.pos;
    const right = edge.oppositeEdge.nextLeftEdge.destinationVertex.pos;
    const { x, y } = Geom2D.getCircumcenter(left.x, left.y, a.x, a.y, b.x, b.y, circumcenter);
    const radiusSquared = (left.x - x) ** 2 + (left.y - y) ** 2;
    const distanceSquared = (right.x - x) ** 2 + (right.y - y) ** 2;
    return !(distanceSquared < radiusSquared * (1 - 1e-9));
  }

  /** Whether the two faces at an edge form a strictly convex quadrilateral. */
  static isConvex(edge: NavEdge): boolean {
    const left = edge.nextLeftEdge.destinationVertex.pos;
    const right = edge.oppositeEdge.nextLeftEdge.destinationVertex.pos;
    const a = edge.originVertex.pos;
    const b = edge.destinationVertex.pos;
    return (
      Geom2D.getDirection(left.x, left.y, right.x, right.y, b.x, b.y) > 0 &&
      Geom2D.getDirection(right.x, right.y, left.x, left.y, a.x, a.y) > 0
    );
  }

  /** Moves the point at right angles onto the edge's line, possibly beyond its ends. */
  static projectOrthogonaly(point: NavPoint2D, edge: NavEdge) {
    const a = edge.originVertex.pos;
    const b = edge.destinationVertex.pos;
    Geom2D.projectOrthogonalyOnSegment(point.x, point.y, a.x, a.y, b.x, b.y, point);
  }

  static distanceSquaredVertexToEdge(vertex: NavVertex, edge: NavEdge) {
    const a = edge.originVertex.pos;
    const b = edge.destinationVertex.pos;
    return Geom2D.distanceSquaredPointToSegment(vertex.pos.x, vertex.pos.y, a.x, a.y, b.x, b.y);
  }
}

function isNearLine(x: number, y: number, edge: NavEdge) {
  const a = edge.originVertex.pos;
  const b = edge.destinationVertex.pos;
  return Geom2D.distanceSquaredPointToLine(x, y, a.x, a.y, b.x, b.y) <= NavConstants.EPSILON_SQUARED;
}

function isAtVertex(x: number, y: number, { pos }: NavVertex) {
  return (pos.x - x) ** 2 + (pos.y - y) ** 2 <= CORNER_SQUARED;
}

/** The nearest of as many drawn vertices as the cube root of their number. */
function sampleNearVertex(x: number, y: number, vertices: readonly NavVertex[]): NavVertex {
  random.seed = 10 * x + 4 * y;
  random.rangeMin = 0;
  random.rangeMax = vertices.length - 1;
  let nearest = vertices[0];
  let smallest = Infinity;
  for (let samples = Math.cbrt(vertices.length); samples > 0; samples--) {
    const vertex = vertices[random.next()];
    const distance = (vertex.pos.x - x) ** 2 + (vertex.pos.y - y) ** 2;
    if (distance < smallest) {
      smallest = distance;
      nearest = vertex;
    }
  }
  return nearest;
}

/** The first side of a face that the position lies beyond; null when the face holds the position. */
function exitTowards(x: number, y: number, face: NavFace): NavEdge | null {
  const e1 = face.edge;
  if (NavGeom2D.getRelativePosition(x, y, e1) < 0) return e1;
  const e2 = e1.nextLeftEdge;
  if (NavGeom2D.getRelativePosition(x, y, e2) < 0) return e2;
  const e3 = e2.nextLeftEdge;
  return NavGeom2D.getRelativePosition(x, y, e3) < 0 ? e3 : null;
}
