import { SKIN_STRIDE } from '../files/RoleFile';
import type { BoneTable } from './BoneTable';

/** Where a vertex names its bones, and how much each moves it. */
const [BONES, WEIGHTS] = [5, 9];

/** The places of a mesh's vertices in the first frame of a clip, as the skinning program works them out but for the side of x. */
export function posedVertices(vertices: Float32Array, { quat, pos }: BoneTable): Float32Array {
  const places = new Float32Array((vertices.length / SKIN_STRIDE) * 3);
  for (let from = 0, to = 0; from < vertices.length; from += SKIN_STRIDE, to += 3) {
    const [x, y, z] = [vertices[from]!, vertices[from + 1]!, vertices[from + 2]!];
    for (let i = 0; i < 4; i++) {
      const weight = vertices[from + WEIGHTS + i]!;
      if (!weight) continue;
      const bone = vertices[from + BONES + i]!;
      const [a, b, c, w] = [quat[bone * 4]!, quat[bone * 4 + 1]!, quat[bone * 4 + 2]!, quat[bone * 4 + 3]!];
      const tx = 2 * (b * z - c * y);
      const ty = 2 * (c * x - a * z);
      const tz = 2 * (a * y - b * x);
      places[to]! += weight * (x + w * tx + b * tz - c * ty + pos[bone * 3]!);
      places[to + 1]! += weight * (y + w * ty + c * tx - a * tz + pos[bone * 3 + 1]!);
      places[to + 2]! += weight * (z + w * tz + a * ty - b * tx + pos[bone * 3 + 2]!);
    }
  }
  return places;
}
