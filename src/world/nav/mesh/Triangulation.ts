import { Trace } from '../../../core/Trace';
import { EdgeMap, FaceMap } from './ElementMap';
import { IteratorFromVertexToOutgoingEdges } from './IteratorFromVertexToOutgoingEdges';
import { NavConstants } from './NavConstants';
import { NavEdge } from './NavEdge';
import { NavFace } from './NavFace';
import { NavGeom2D } from './NavGeom2D';
import { NavPoint2D } from './NavPoint2D';
import { NavVertex } from './NavVertex';

const projected = new NavPoint2D();

/**
 * A Delaunay triangulation that changes by five small moves only: split a face or an edge at a new vertex, undo
 * either split, and flip an edge. Each move leaves a whole triangulation with every triangle the right way round, so
 * there is never a hole to fill. Constrained edges are walls and stay where they are.
 */
export class Triangulation {
  readonly vertices: NavVertex[] = [];
  readonly edges = new EdgeMap();
  readonly faces = new FaceMap();
  protected readonly outgoing = new IteratorFromVertexToOutgoingEdges();
  /** The edges of every face that changed since the Delaunay property was last restored. */
  private readonly _edgesToCheck: NavEdge[] = [];

  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  /** The vertex at a position, made when there is none; null outside the rectangle. */
  insertVertex(x: number, y: number): NavVertex | null {
    if (!(x >= 0 && y >= 0 && x <= this.width && y <= this.height)) return null;
    [x, y] = [onLattice(x), onLattice(y)];
    const location = NavGeom2D.locatePosition(x, y, this);
    if (!location || location instanceof NavVertex) return location;
    const vertex =
      location instanceof NavEdge ? this.splitEdge(location, x, y) : this.splitFace(location, x, y);
    this.restoreAsDelaunay();
    return vertex;
  }

  /** Joins a new vertex inside the face to its three corners. */
  splitFace(face: NavFace, x: number, y: number): NavVertex {
    const e1 = face.edge;
    const e2 = e1.nextLeftEdge;
    const e3 = e2.nextLeftEdge;
    const centre = this.addVertex(onLattice(x), onLattice(y));
    const to1 = this.addEdge(centre, e1.originVertex);
    const to2 = this.addEdge(centre, e2.originVertex);
    const to3 = this.addEdge(centre, e3.originVertex);
    this.linkFace(face, to1, e1, to2.oppositeEdge);
    this.addFace(to2, e2, to3.oppositeEdge);
    this.addFace(to3, e3, to1.oppositeEdge);
    centre.edge = to1;
    return centre;
  }

  /**
   * Splits the edge where it comes nearest to the position and joins the new vertex to the two corners aside. Gives an
   * end of the edge when that is where the position lies, and a corner when it leaves no room for another vertex.
   */
  splitEdge(edge: NavEdge, x: number, y: number): NavVertex {
    const { originVertex: start, oppositeEdge: back, destinationVertex: end } = edge;
    if (distanceSquared(start.pos, x, y) <= NavConstants.EPSILON_SQUARED) return start;
    if (distanceSquared(end.pos, x, y) <= NavConstants.EPSILON_SQUARED) return end;

    projected.setTo(x, y);
    NavGeom2D.projectOrthogonaly(projected, edge);
    const [endLeft, leftStart] = [edge.nextLeftEdge, edge.prevLeftEdge];
    const [startRight, rightEnd] = [back.nextLeftEdge, back.prevLeftEdge];
    const middleX = onLattice(projected.x);
    const middleY = onLattice(projected.y);
    for (const side of [endLeft, leftStart, startRight, rightEnd]) {
      if (NavGeom2D.getRelativePosition(middleX, middleY, side) > 0) continue;
      const { originVertex: a, destinationVertex: b } = side;
      return distanceSquared(a.pos, x, y) < distanceSquared(b.pos, x, y) ? a : b;
    }
    const middle = this.addVertex(middleX, middleY);
    const toLeft = this.addEdge(middle, leftStart.originVertex);
    const toRight = this.addEdge(middle, rightEnd.originVertex);
    const toEnd = this.addEdge(middle, end);
    // The old pair of half-edges becomes the first half of the split edge.
    back.originVertex = middle;
    this.linkFace(edge.leftFace, edge, toLeft, leftStart);
    this.linkFace(back.leftFace, back, startRight, toRight.oppositeEdge);
    this.addFace(toEnd, endLeft, toLeft.oppositeEdge);
    this.addFace(toRight, rightEnd, toEnd.oppositeEdge);
    if (end.edge === back) end.edge = toEnd.oppositeEdge;
    middle.edge = toLeft;

    if (edge.isConstrained) {
      this.setConstrained(toEnd, true);
      for (const segment of edge.fromConstraintSegments) {
        toEnd.addFromConstraintSegment(segment);
        middle.addFromConstraintSegment(segment);
        const place = segment.edges.indexOf(edge);
        if (place >= 0) segment.edges.splice(place + 1, 0, toEnd);
        else segment.edges.splice(segment.edges.indexOf(back), 0, toEnd.oppositeEdge);
      }
    }
    return middle;
  }

  /** Turns the edge between two faces into the other diagonal of their quadrilateral, which must be convex. */
  flipEdge(edge: NavEdge): NavEdge {
    const back = edge.oppositeEdge;
    const [endLeft, leftStart] = [edge.nextLeftEdge, edge.prevLeftEdge];
    const [startRight, rightEnd] = [back.nextLeftEdge, back.prevLeftEdge];
    const start = edge.originVertex;
    const end = back.originVertex;
    if (start.edge === edge) start.edge = startRight;
    if (end.edge === back) end.edge = endLeft;
    edge.originVertex = rightEnd.originVertex;
    back.originVertex = leftStart.originVertex;
    this.linkFace(edge.leftFace, edge, leftStart, startRight);
    this.linkFace(back.leftFace, back, rightEnd, endLeft);
    return edge;
  }

  /** Flips edges until, walls aside, no vertex lies in the circle around a face next to it. */
  restoreAsDelaunay() {
    const edges = this._edgesToCheck;
    // A proper triangulation needs far fewer flips; the limit guards against rounding in needle-thin faces.
    let flipsLeft = 1000 + 10 * this.edges.vector.length;
    while (edges.length > 0) {
      const edge = edges.pop()!;
      if (edge.slot < 0 || edge.isConstrained || !edge.isReal) continue;
      if (NavGeom2D.isDelaunay(edge) || !NavGeom2D.isConvex(edge)) continue;
      this.flipEdge(edge);
      if (--flipsLeft > 0) continue;
      Trace.warn('the navigation mesh stays short of Delaunay');
      edges.length = 0;
    }
  }

  /**
   * Takes a vertex out, unless a wall starts, ends or branches there; a wall that runs through it is kept. Flips edges
   * away from the vertex until it has only as many as a split makes, then undoes the split.
   */
  deleteVertex(vertex: NavVertex): boolean {
    const around = this.edgesFrom(vertex);
    const walls = around.filter((edge) => edge.isConstrained);
    const isEnd = vertex.fromConstraintSegments.some(
      ({ edges }) => edges[0].originVertex === vertex || edges.at(-1)!.destinationVertex === vertex,
    );
    if (isEnd || walls.length > 2) return false;

    for (let spare = findSpareEdge(around); spare; spare = findSpareEdge(around)) {
      around.splice(around.indexOf(spare), 1);
      this.flipEdge(spare);
    }
    let isOut = false;
    if (around.length === 4) isOut = (walls.length ? walls : around).some((edge) => this.undoSplitEdge(edge));
    else if (walls.length === 0) isOut = this.undoSplitFace(vertex);
    this.restoreAsDelaunay();
    return isOut;
  }

  private undoSplitFace(vertex: NavVertex): boolean {
    const around = this.edgesFrom(vertex);
    if (around.length !== 3) return false;
    const [e1, e2, e3] = around.map((edge) => edge.nextLeftEdge);
    for (const edge of [e1, e2, e3]) edge.originVertex.edge = edge;
    this.removeVertex(vertex, around);
    this.addFace(e1, e2, e3);
    return true;
  }

  /** Takes out the vertex that `edge` leaves, when the edge goes straight on behind it. */
  private undoSplitEdge(edge: NavEdge): boolean {
    const vertex = edge.originVertex;
    const around = [edge, edge.rotLeftEdge, edge.rotLeftEdge.rotLeftEdge, edge.rotRightEdge];
    const [endLeft, leftStart, startRight, rightEnd] = around.map((one) => one.nextLeftEdge);
    const [end, left, start, right] = around.map((one) => one.destinationVertex);
    const isLeftOf = (a: NavVertex, b: NavVertex, c: NavVertex) =>
      NavGeom2D.getDirection(a.pos.x, a.pos.y, b.pos.x, b.pos.y, c.pos.x, c.pos.y) > 0;
    const isStraight = isLeftOf(start, end, left) && isLeftOf(end, start, right);
    if (!isStraight || around[2].isConstrained !== edge.isConstrained) return false;

    const joined = this.addEdge(start, end);
    for (const one of [endLeft, leftStart, startRight, rightEnd]) one.originVertex.edge = one;
    if (edge.isConstrained) {
      const before = around[2].oppositeEdge;
      this.setConstrained(joined, true);
      for (const segment of edge.fromConstraintSegments) {
        joined.addFromConstraintSegment(segment);
        const place = segment.edges.indexOf(before);
        if (place >= 0) segment.edges.splice(place, 2, joined);
        else segment.edges.splice(segment.edges.indexOf(edge.oppositeEdge), 2, joined.oppositeEdge);
      }
    }
    this.removeVertex(vertex, around);
    this.addFace(joined, endLeft, leftStart);
    this.addFace(joined.oppositeEdge, startRight, rightEnd);
    return true;
  }

  protected setConstrained(edge: NavEdge, isConstrained: boolean) {
    edge.isConstrained = isConstrained;
    edge.oppositeEdge.isConstrained = isConstrained;
    if (!isConstrained) this._edgesToCheck.push(edge);
  }

  private edgesFrom(vertex: NavVertex): NavEdge[] {
    const edges: NavEdge[] = [];
    this.outgoing.fromVertex = vertex;
    for (let edge = this.outgoing.next(); edge; edge = this.outgoing.next()) edges.push(edge);
    return edges;
  }

  protected addVertex(x: number, y: number): NavVertex {
    const vertex = new NavVertex(x, y);
    this.vertices.push(vertex);
    return vertex;
  }

  /** Makes both halves of an edge; the faces that it belongs to link it. */
  addEdge(from: NavVertex, to: NavVertex): NavEdge {
    const edge = new NavEdge();
    const back = new NavEdge();
    edge.originVertex = from;
    back.originVertex = to;
    edge.oppositeEdge = back;
    back.oppositeEdge = edge;
    back.fromConstraintSegments = edge.fromConstraintSegments;
    this.edges.push(edge);
    this.edges.push(back);
    return edge;
  }

  /** Makes the face on the left of three edges that follow each other. */
  addFace(e1: NavEdge, e2: NavEdge, e3: NavEdge): NavFace {
    const face = new NavFace();
    this.faces.push(face);
    this.linkFace(face, e1, e2, e3);
    return face;
  }

  private linkFace(face: NavFace, e1: NavEdge, e2: NavEdge, e3: NavEdge) {
    e1.nextLeftEdge = e2;
    e2.nextLeftEdge = e3;
    e3.nextLeftEdge = e1;
    e1.leftFace = e2.leftFace = e3.leftFace = face;
    face.edge = e1;
    this._edgesToCheck.push(e1, e2, e3);
  }

  /** Drops a vertex with all edges and faces around it. */
  private removeVertex(vertex: NavVertex, around: NavEdge[]) {
    for (const edge of around) {
      this.faces.splice(edge.leftFace);
      this.edges.splice(edge);
      this.edges.splice(edge.oppositeEdge);
    }
    this.vertices.splice(this.vertices.indexOf(vertex), 1);
  }
}

function onLattice(coordinate: number) {
  return Math.round(coordinate / NavConstants.LATTICE) * NavConstants.LATTICE;
}

function distanceSquared(pos: NavPoint2D, x: number, y: number) {
  return (x - pos.x) ** 2 + (y - pos.y) ** 2;
}

/** An edge that its vertex can lose by a flip: not the last between two walls, nor one of the last three. */
function findSpareEdge(around: NavEdge[]): NavEdge | undefined {
  if (around.length <= 3) return undefined;
  return around.find(
    (edge) =>
      !edge.isConstrained &&
      !(edge.rotLeftEdge.isConstrained && edge.rotRightEdge.isConstrained) &&
      NavGeom2D.isConvex(edge),
  );
}
