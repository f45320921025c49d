import type { NavEdge } from './NavEdge';
import type { NavFace } from './NavFace';
import type { NavVertex } from './NavVertex';

/** Yields the real faces around a vertex, counter-clockwise on the screen, then null. */
export class IteratorFromVertexToHoldingFaces {
  private _last: NavEdge | null = null;
  private _next: NavEdge | null = null;

  set fromVertex(vertex: NavVertex) {
    this._last = vertex.edge;
    this._next = vertex.edge;
  }

  next(): NavFace | null {
    while (this._next) {
      const face: NavFace = this._next.leftFace;
      this._next = this._next.rotLeftEdge;
      if (this._next === this._last) this._next = null;
      if (face.isReal) return face;
    }
    return null;
  }
}
