/*
 * Checks the links and the geometry of a mesh against each other and describes the first rule that
 * is broken. The checks run from vertices over edges, faces and constraint segments to the number
 * of faces, and the first failure ends them. The helpers for edges and segments return only the
 * end of a sentence, which `findFault` puts behind the name of the culprit.
 */
import type { NavConstraintSegment } from './NavConstraintSegment';
import type { NavEdge } from './NavEdge';
import type { NavFace } from './NavFace';
import { NavGeom2D } from './NavGeom2D';
import type { NavMesh } from './NavMesh';

/** The first thing that is wrong with a mesh, or null. Slow: for tests and for looking into a strange path. */
export function findFault(mesh: NavMesh): string | null {
  const { vertices, faces, edges, constraintShapes } = mesh;
  for (const vertex of vertices) {
    if (vertex.edge.slot < 0 || vertex.edge.originVertex !== vertex) return `${vertex} has a foreign edge`;
  }
  for (const edge of edges.vector) {
    const fault = faultOfEdge(edge);
    if (fault) return `${edge} ${fault}`;
  }
  for (const face of faces.vector) {
    if (face.edge.leftFace !== face) return `face ${face.id} has a foreign edge`;
    if (face.isReal && !isCounterClockwise(face)) return `face ${face.id} is turned over`;
  }
  for (const segment of constraintShapes.flatMap((shape) => shape.segments)) {
    const fault = faultOfSegment(segment);
    if (fault) return `${segment} ${fault}`;
  }
  // Euler's formula for a triangulated sphere, which the mesh is with its outside.
  return faces.vector.length === 2 * vertices.length - 4 ? null : 'the mesh has holes';
}

function faultOfEdge(edge: NavEdge): string | null {
  const { oppositeEdge: back, nextLeftEdge: next } = edge;
  if (back.oppositeEdge !== edge || back.slot < 0) return 'has no opposite';
  // Three steps along `nextLeftEdge` must come back to the start.
  if (next.nextLeftEdge.nextLeftEdge !== edge || next.leftFace !== edge.leftFace) return 'has no triangle';
  if (next.originVertex !== edge.destinationVertex) return 'leads nowhere';
  if (edge.isConstrained !== back.isConstrained) return 'is half a wall';
  // `>` binds tighter than `!==`, so the flag is compared with whether the list has entries.
  if (edge.isConstrained !== edge.fromConstraintSegments.length > 0) return 'mistakes itself for a wall';
  // A wall must stay where it was laid, so its edges needn't be Delaunay.
  if (!edge.isReal || edge.isConstrained) return null;
  // In needle-thin faces rounding may put one half in the wrong.
  return NavGeom2D.isDelaunay(edge) || NavGeom2D.isDelaunay(back) ? null : 'is not Delaunay';
}

function isCounterClockwise({ edge }: NavFace) {
  // This is the corner opposite `edge`; a result of 0 fails too.
  const { x, y } = edge.prevLeftEdge.originVertex.pos;
  return NavGeom2D.getRelativePosition(x, y, edge) > 0;
}

function faultOfSegment(segment: NavConstraintSegment): string | null {
  const { edges } = segment;
  if (edges.length === 0) return 'is empty';
  for (let i = 0; i < edges.length; i++) {
    if (edges[i].slot < 0 || !edges[i].fromConstraintSegments.includes(segment)) return 'has a foreign edge';
    // Each edge must start at the very vertex where the one before it ended.
    if (i > 0 && edges[i - 1].destinationVertex !== edges[i].originVertex) return 'is torn';
  }
  return null;
}
