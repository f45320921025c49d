import type { NavConstraintSegment } from './NavConstraintSegment';

/** The walls that came into the mesh together: an obstacle's outline or the map's border. */
export class NavConstraintShape {
  private static INC = 0;
  readonly id = NavConstraintShape.INC++;
  readonly segments: NavConstraintSegment[] = [];
}
