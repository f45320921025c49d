import { fileSection, imageSection, SectionTag } from '../files/sections';
import type { AstarDataMesh, SceneDescription, SceneFile } from '../spare/files/SceneFile';

const grey = { x: 1, y: 1, z: 1 };

/** A scene with nothing in it but what is given. */
export const makeScene = (
  own: Partial<SceneFile> = {},
  description: Partial<SceneDescription> = {},
): SceneFile => ({
  version: 28,
  images: imageSection(),
  meshes: fileSection(SectionTag.OBJS_TYPE),
  materials: fileSection(SectionTag.MATERIAL_TYPE),
  particles: fileSection(SectionTag.PARTICLE_TYPE),
  astar: undefined,
  terrain: undefined,
  description: {
    buildItem: [],
    fogColor: grey,
    fogDistance: 100,
    fogAttenuation: 0.5,
    SunNrm: grey,
    SunLigth: grey,
    AmbientLight: grey,
    ...description,
  },
  ...own,
});

/** A grid at the origin with cells of 10: "#" is blocked, "j" a jump cell, a digit a height. */
export function makeGrid(...rows: string[]): AstarDataMesh {
  const cells = (value: (mark: string) => number) => rows.map((row) => [...row].map(value));
  return {
    midu: 10,
    aPos: { x: 0, y: 0, z: 0 },
    width: rows[0]!.length,
    height: rows.length,
    astarItem: cells((mark) => Number(mark !== '#')),
    jumpItem: cells((mark) => Number(mark === 'j')),
    heightItem: cells((mark) => Number(mark) || 0),
  };
}
