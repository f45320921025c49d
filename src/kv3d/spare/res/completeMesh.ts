import { OBJ_STRIDE, type ObjFile } from '../../files/ObjFile';
import { attribute } from '../../gl/fixedPrograms';
import { Vector3D } from '../../math/Vector3D';
import { ObjMesh, type ObjData } from '../../res/ObjData';

const completed = new WeakSet<ObjData>();

/**
 * Gives a mesh what its file may lack, for all who show it: normals out of its triangles, and its texture
 * coordinates as those of the light map.
 */
export function completeMesh(mesh: ObjData) {
  if (!(mesh instanceof ObjMesh) || completed.has(mesh)) return;
  completed.add(mesh);
  const { lists, indices } = mesh.file;
  const positions = lists?.vertices ?? column(mesh.file, 0, 3);
  const uvs = lists?.uvs ?? column(mesh.file, 3, 2);
  const lightuvs = lists?.lightuvs.length ? lists.lightuvs : uvs;
  const normals = lists?.normals.length ? lists.normals : normalsOf(positions, indices);
  const streams = [positions, uvs, lightuvs, normals, lists?.tangents ?? [], lists?.bitangents ?? []].flatMap(
    (values, slot) => (values.length ? [attribute(slot, slot === 1 || slot === 2 ? 2 : 3, values)] : []),
  );
  // A new vertex array: the old one has its buffers in another order.
  mesh.destory();
  mesh._setBuffer(streams, indices);
}

function column({ vertices }: ObjFile, offset: number, width: number) {
  return [...vertices!].filter((_, i) => i % OBJ_STRIDE >= offset && i % OBJ_STRIDE < offset + width);
}

/** Of each vertex the mean of its triangles' normals, the larger ones counting more. */
export function normalsOf(positions: readonly number[], indices: ArrayLike<number>) {
  const at = (index: number) => new Vector3D(...positions.slice(index * 3, index * 3 + 3));
  const sums = Array.from({ length: positions.length / 3 }, () => new Vector3D());
  for (let i = 0; i < indices.length; i += 3) {
    const corners = [indices[i]!, indices[i + 1]!, indices[i + 2]!] as const;
    const first = at(corners[0]);
    const { x, y, z } = at(corners[1]).subtract(first).cross(at(corners[2]).subtract(first));
    for (const corner of corners) sums[corner]!.addByNum(x, y, z);
  }
  return sums.flatMap((sum) => {
    sum.normalize();
    return [sum.x, sum.y, sum.z];
  });
}
