import { addOnce, removeFrom } from './lists';
import type { NavConstraintSegment } from './NavConstraintSegment';
import type { NavEdge } from './NavEdge';
import { NavPoint2D } from './NavPoint2D';

export class NavVertex {
  private static INC = 0;
  readonly id = NavVertex.INC++;
  readonly pos: NavPoint2D;
  /** One of the half-edges that start here. */
  edge!: NavEdge;
  /** The constraint segments that pass through or end here. */
  fromConstraintSegments: NavConstraintSegment[] = [];

  constructor(x = 0, y = 0) {
    this.pos = new NavPoint2D(x, y);
  }

  addFromConstraintSegment(segment: NavConstraintSegment) {
    addOnce(this.fromConstraintSegments, segment);
  }

  removeFromConstraintSegment(segment: NavConstraintSegment) {
    removeFrom(this.fromConstraintSegments, segment);
  }

  toString() {
    return `ver_id ${this.id}`;
  }
}
