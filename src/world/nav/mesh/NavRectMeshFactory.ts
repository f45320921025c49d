import { NavConstants } from './NavConstants';
import { NavConstraintSegment } from './NavConstraintSegment';
import { NavConstraintShape } from './NavConstraintShape';
import { NavMesh } from './NavMesh';
import { NavVertex } from './NavVertex';

/** How far the mesh's frame lies outside the map, in pixels. */
const FRAME = 1000 * NavConstants.EPSILON;

/**
 * Makes the empty mesh of a map: a frame of two triangles around the map, two more that stand for everything outside
 * (so that one can turn all the way around every vertex), and the map's own border as a wall.
 */
export class NavRectMeshFactory {
  static buildRectangle(width: number, height: number, mesh = new NavMesh(width, height)): NavMesh {
    const topLeft = new NavVertex(-FRAME, -FRAME);
    const topRight = new NavVertex(width + FRAME, -FRAME);
    const bottomRight = new NavVertex(width + FRAME, height + FRAME);
    const bottomLeft = new NavVertex(-FRAME, height + FRAME);
    mesh.vertices.push(topLeft, topRight, bottomRight, bottomLeft);

    const top = mesh.addEdge(topLeft, topRight);
    const right = mesh.addEdge(topRight, bottomRight);
    const bottom = mesh.addEdge(bottomRight, bottomLeft);
    const left = mesh.addEdge(bottomLeft, topLeft);
    const inner = mesh.addEdge(topRight, bottomLeft);
    const outer = mesh.addEdge(topLeft, bottomRight);
    mesh.addFace(inner.oppositeEdge, top.oppositeEdge, left.oppositeEdge);
    mesh.addFace(inner, bottom.oppositeEdge, right.oppositeEdge);
    mesh.addFace(bottom, left, outer).isReal = false;
    mesh.addFace(right, outer.oppositeEdge, top).isReal = false;
    outer.isReal = outer.oppositeEdge.isReal = false;

    const border = new NavConstraintShape();
    for (const side of [top, right, bottom, left]) {
      const segment = new NavConstraintSegment();
      segment.fromShape = border;
      border.segments.push(segment);
      side.originVertex.edge = side;
      mesh.constrain(side, segment);
    }
    mesh.constraintShapes.push(border);

    const w = width;
    const h = height;
    mesh.insertConstraintShape([0, 0, w, 0, w, 0, w, h, w, h, 0, h, 0, h, 0, 0]);
    return mesh;
  }
}
