import { removeFrom } from '../mesh/lists';
import type { NavConstraintShape } from '../mesh/NavConstraintShape';
import { NavMesh as Used } from '../mesh/NavMesh';

/** An obstacle with a placement of its own, kept in the mesh while it moves. */
export interface NavObstacle {
  /** Four numbers per segment, in the obstacle's own frame. */
  coordinates: readonly number[];
  matrix: { transformX(x: number, y: number): number; transformY(x: number, y: number): number };
  /** Brings the matrix up to date with the placement. */
  updateMatrixFromValues(): void;
  /** Set by the owner when the obstacle moved. */
  hasChanged: boolean;
  constraintShape: NavConstraintShape | null;
}

/** `NavMesh` with obstacles that move. */
export class NavMesh extends Used {
  readonly objects: NavObstacle[] = [];

  insertObject(object: NavObstacle) {
    this.deleteObject(object);
    this.place(object);
    this.objects.push(object);
  }

  deleteObject(object: NavObstacle) {
    if (!object.constraintShape) return;
    this.deleteConstraintShape(object.constraintShape);
    object.constraintShape = null;
    removeFrom(this.objects, object);
  }

  /** Moves the walls of all obstacles that changed. */
  updateObjects() {
    for (const object of this.objects) {
      if (!object.hasChanged) continue;
      if (object.constraintShape) this.deleteConstraintShape(object.constraintShape);
      this.place(object);
      object.hasChanged = false;
    }
  }

  /** Inserts the segments of a text of numbers separated by ";". */
  buildFromRecord(rec: string) {
    const numbers = rec.split(';').map(Number);
    for (let i = 0; i + 3 < numbers.length; i += 4) {
      this.insertConstraintSegment(numbers[i], numbers[i + 1], numbers[i + 2], numbers[i + 3]);
    }
  }

  dispose() {
    this.vertices.length = 0;
    this.edges.dispose();
    this.faces.dispose();
    this.constraintShapes.length = 0;
    this.objects.length = 0;
  }

  private place(object: NavObstacle) {
    object.updateMatrixFromValues();
    const { coordinates, matrix } = object;
    const placed: number[] = [];
    for (let i = 0; i + 1 < coordinates.length; i += 2) {
      const [x, y] = [coordinates[i], coordinates[i + 1]];
      placed.push(matrix.transformX(x, y), matrix.transformY(x, y));
    }
    object.constraintShape = this.insertConstraintShape(placed);
  }
}
