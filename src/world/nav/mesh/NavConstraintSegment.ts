import type { NavConstraintShape } from './NavConstraintShape';
import type { NavEdge } from './NavEdge';

/** A straight piece of wall: a chain of mesh edges from its first end to its last. */
export class NavConstraintSegment {
  private static INC = 0;
  readonly id = NavConstraintSegment.INC++;
  fromShape: NavConstraintShape | null = null;
  /** In order and all in the segment's direction; never both halves of one edge. */
  readonly edges: NavEdge[] = [];

  addEdge(edge: NavEdge) {
    if (!this.edges.includes(edge) && !this.edges.includes(edge.oppositeEdge)) this.edges.push(edge);
  }

  toString() {
    return `seg_id ${this.id}`;
  }
}
