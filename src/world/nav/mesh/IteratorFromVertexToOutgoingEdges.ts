import type { NavEdge } from './NavEdge';
import type { NavVertex } from './NavVertex';

/** Yields the real half-edges that leave a vertex, counter-clockwise on the screen, then null. */
export class IteratorFromVertexToOutgoingEdges {
  private _last: NavEdge | null = null;
  private _next: NavEdge | null = null;

  set fromVertex(vertex: NavVertex) {
    this._last = vertex.edge;
    this._next = vertex.edge;
    // A vertex without an edge is a broken mesh.
    if (!this._next) throw new Error('aaa');
    while (!this._next.isReal) this._next = this._next.rotLeftEdge;
  }

  next(): NavEdge | null {
    const result = this._next;
    if (!result) return null;
    let edge: NavEdge | null = result;
    do {
      edge = edge.rotLeftEdge;
      if (edge === this._last) edge = null;
    } while (edge && !edge.isReal);
    this._next = edge;
    return result;
  }
}
