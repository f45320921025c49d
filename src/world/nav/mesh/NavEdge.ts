import { addOnce, removeFrom } from './lists';
import type { NavConstraintSegment } from './NavConstraintSegment';
import type { NavFace } from './NavFace';
import type { NavVertex } from './NavVertex';

/**
 * A half-edge: one of the two directions of an edge. It has its face on its left (on the screen, y downward); its
 * opposite has the neighbour there.
 */
export class NavEdge {
  private static INC = 0;
  readonly id = NavEdge.INC++;
  /** Place in the mesh's store, -1 outside it. */
  slot = -1;
  originVertex!: NavVertex;
  oppositeEdge!: NavEdge;
  /** The next half-edge around the left face. */
  nextLeftEdge!: NavEdge;
  leftFace!: NavFace;
  /** False only outside the mesh. */
  isReal = true;
  /** Whether a wall runs along the edge. */
  isConstrained = false;
  /** The constraint segments along this edge. Both halves of an edge share one list. */
  fromConstraintSegments: NavConstraintSegment[] = [];

  get destinationVertex() {
    return this.oppositeEdge.originVertex;
  }
  get prevLeftEdge() {
    return this.nextLeftEdge.nextLeftEdge;
  }
  /** The next half-edge out of the same origin, turning through the left face. */
  get rotLeftEdge() {
    return this.nextLeftEdge.nextLeftEdge.oppositeEdge;
  }
  /** The next half-edge out of the same origin, turning through the right face. */
  get rotRightEdge() {
    return this.oppositeEdge.nextLeftEdge;
  }
  get rightFace() {
    return this.oppositeEdge.leftFace;
  }

  addFromConstraintSegment(segment: NavConstraintSegment) {
    addOnce(this.fromConstraintSegments, segment);
  }

  removeFromConstraintSegment(segment: NavConstraintSegment) {
    removeFrom(this.fromConstraintSegments, segment);
  }

  toString() {
    return `edge ${this.originVertex.id} - ${this.destinationVertex.id}`;
  }
}
