import type { NavEdge } from '../mesh/NavEdge';
import { NavGeom2D } from '../mesh/NavGeom2D';
import type { NavMesh } from '../mesh/NavMesh';
import { NavAStar } from './NavAStar';
import { NavFunnel } from './NavFunnel';

/** Finds walking paths on a navigation mesh, in map pixels. */
export class NavPathFinder<T> {
  private readonly _astar = new NavAStar();
  private readonly _funnel: NavFunnel<T>;
  private readonly _edges: NavEdge[] = [];

  constructor(pointCreateFunction: (x: number, y: number) => T) {
    this._funnel = new NavFunnel(pointCreateFunction);
  }

  get mesh() {
    return this._astar.mesh;
  }

  set mesh(value: NavMesh | null) {
    // What is left of the last search would keep the whole old mesh alive.
    this.dispose();
    this._astar.mesh = value;
  }

  /**
   * Fills `resultPath` with the points from start to target for a walker of the given radius; it stays empty when there
   * is no way or the target is too close to a wall.
   */
  findPath(startX: number, startY: number, toX: number, toY: number, resultPath: T[], radius = 0) {
    resultPath.length = 0;
    if (!this.mesh) throw new Error('Mesh missing');
    if (NavGeom2D.isCircleIntersectingAnyConstraint(toX, toY, radius, this.mesh)) return;
    this._astar.radius = radius;
    this._funnel.radius = radius;
    this._edges.length = 0;
    if (!this._astar.findPath(startX, startY, toX, toY, this._edges)) return;
    this._funnel.findPath(startX, startY, toX, toY, this._edges, resultPath);
  }

  dispose() {
    this._astar.dispose();
    this._edges.length = 0;
  }
}
