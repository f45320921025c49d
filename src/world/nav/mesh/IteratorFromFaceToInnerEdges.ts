/*
 * Follows the ring of nextLeftEdge links from the face's own edge until it closes.
 */
import type { NavEdge } from './NavEdge';
import type { NavFace } from './NavFace';

/** Yields the three half-edges of a face, then null. */
export class IteratorFromFaceToInnerEdges {
  private _last: NavEdge | null = null;
  private _next: NavEdge | null = null;

  set fromFace(face: NavFace) {
    this._last = face.edge;
    this._next = face.edge;
  }

  next(): NavEdge | null {
    const result = this._next;
    if (!result) return null;
    // Read ahead, so relinking the returned edge afterwards doesn't change the following step.
    this._next = result.nextLeftEdge === this._last ? null : result.nextLeftEdge;
    return result;
  }
}
