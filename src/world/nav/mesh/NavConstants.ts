export class NavConstants {
  /** Within this distance (map pixels) a point counts as lying on a line or at a vertex. */
  static readonly EPSILON = 0.01;
  static readonly EPSILON_SQUARED = NavConstants.EPSILON ** 2;

  /**
   * Vertices lie on a lattice this fine (map pixels). On it the side tests are exact for maps up to 32,768 pixels,
   * which is what keeps the triangulation sound; it must stay well below EPSILON.
   */
  static readonly LATTICE = 1 / 1024;
}
