/*
 * Turns shells into the two files of a boneless model. The shells are packed into one square
 * texture, and the same patches yield both the mesh's texture coordinates and the baked pixels, so
 * the two fit together. Mesh and material are then encoded into the group, while the image stays
 * outside and is found by its path.
 */
import { encodeGroup, ItemType } from '../../../../src/kv3d/files/GroupFile';
import { encodeObj, OBJ_STRIDE } from '../../../../src/kv3d/files/ObjFile';
import { fileSection, imageSection, SectionTag } from '../../../../src/kv3d/files/sections';
import { effectUrl } from '../../particles/effectUrl';
import { pack } from './Atlas';
import { bake } from './Bake';
import { picture, propMaterial, shading, surfaceOf, type OutputFile } from './role';
import type { Shell } from './Shell';

/**
 * Shared by position and rotation, as `transform` is by both items, so neither may be changed in
 * place.
 */
const NOWHERE = { x: 0, y: 0, z: 0 };
/** All items of a group stand at its origin. */
const transform = { position: NOWHERE, scale: { x: 1, y: 1, z: 1 }, rotation: NOWHERE };

/** Writes a thing without bones: its mesh and material inside a group file, its texture beside it. */
export async function groupFiles(
  id: string,
  shells: Shell[],
  { texture, effect }: { texture: number; effect?: string },
): Promise<OutputFile[]> {
  const patches = pack(shells, texture);
  const surface = surfaceOf(patches, texture);
  const pixels = bake(patches, shading(surface), texture, 60);
  const vertices = new Float32Array(surface.positions.length * OBJ_STRIDE);
  // Three floats of position, then two of texture coordinates, from the start of each stride.
  surface.positions.forEach((point, i) => vertices.set([...point, ...surface.uvs[i]!], i * OBJ_STRIDE));
  const [objUrl, materialUrl, image] = [
    `model/${id}.obj`,
    `model/${id}_byte.txt`,
    `model/texture/${id}.webp`,
  ];
  // Indices are stored in 16 bits and would wrap above 65535, so a surface can have at most 65536
  // vertices.
  const obj = encodeObj({
    version: 37,
    name: id,
    vertices,
    indices: Uint16Array.from(surface.indices),
    collisions: [],
  });
  // Items refer to mesh and material by the names given in the sections, so both must use the same
  // strings. An effect adds a second item and sets `isGroup`.
  const group = encodeGroup({
    version: 4,
    images: imageSection([{ name: image }]),
    meshes: fileSection(SectionTag.OBJS_TYPE, [{ name: objUrl, bytes: obj }]),
    materials: fileSection(SectionTag.MATERIAL_TYPE, [{ name: materialUrl, bytes: propMaterial(image) }]),
    particles: fileSection(SectionTag.PARTICLE_TYPE),
    isGroup: !!effect,
    items: [
      { types: ItemType.PREFAB_TYPE, transform, objUrl, materialUrl, materialInfoArr: null },
      ...(effect ? [{ types: ItemType.SCENE_PARTICLE_TYPE, transform, particleUrl: effectUrl(effect) }] : []),
    ],
  });
  return [
    { path: `model/${id}_base.txt`, data: group },
    { path: image, data: await picture(pixels, texture, image) },
  ];
}
