import type { NavEdge } from './NavEdge';

/** A triangle of the mesh, on the left of its three half-edges. */
export class NavFace {
  private static INC = 0;
  readonly id = NavFace.INC++;
  /** Place in the mesh's store, -1 outside it. Searches keep their notes on faces in arrays by this number. */
  slot = -1;
  edge!: NavEdge;
  /** False for the two faces that stand for the outside of the mesh. */
  isReal = true;
}
