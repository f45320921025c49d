/*
 * Keeps elements in a dense array and each one's index in its slot, so adding and removing need no
 * search. An element fits in one map at a time, as they all use the same field.
 */
import type { NavEdge } from './NavEdge';
import type { NavFace } from './NavFace';

/** The elements of one kind that a mesh owns, without gaps and in no order. */
class ElementMap<T extends { slot: number }> {
  readonly vector: readonly T[] = [];

  push(element: T) {
    if (element.slot >= 0) throw new Error('重复添加');
    element.slot = (this.vector as T[]).push(element) - 1;
  }

  splice(element: T) {
    if (this.vector[element.slot] !== element) return;
    const last = (this.vector as T[]).pop()!;
    if (last !== element) {
      // The last element fills the gap: removing a from [a, b, c] leaves [c, b].
      (this.vector as T[])[element.slot] = last;
      last.slot = element.slot;
    }
    element.slot = -1;
  }

  dispose() {
    for (const element of this.vector) element.slot = -1;
    (this.vector as T[]).length = 0;
  }
}

export class EdgeMap extends ElementMap<NavEdge> {}
export class FaceMap extends ElementMap<NavFace> {}
