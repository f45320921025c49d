/*
 * Reads and writes a model file: images, meshes and materials as sections, then two addresses, a
 * flag and, if the flag is set, a light. `decodeModel` and `encodeModel` must keep the same order,
 * since each part is found only by where the previous one ended.
 */
import { at, bool, record, utf, vector3, type ValueOf } from '../../files/fields';
import { readSection, section, type Section } from '../../files/sections';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';

const light = record({ ambientColor: vector3, sunColor: vector3, sunDirect: vector3 });

/** What follows a model's three sections. */
const model = record({ objUrl: utf, materialUrl: utf, hasLight: bool });

/** One mesh with its material, as windows show it. */
export interface ModelFile {
  images: Section;
  meshes: Section;
  materials: Section;
  objUrl: string;
  materialUrl: string;
  light: ValueOf<typeof light> | null;
}

function readModelEnd(byte: Velk3dByteArray) {
  // The flag only tells whether a light follows; it is dropped from the result, where null says
  // the same.
  const { hasLight, ...end } = model.read(byte, 0);
  return { ...end, light: hasLight ? at('light', () => light.read(byte, 0)) : null };
}

export function decodeModel(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>, wholeImages = false): ModelFile {
  return at('model', () => {
    const byte = new Velk3dByteArray(bytes);
    // Properties are evaluated from top to bottom, and each read moves the position in `byte`, so
    // their order here is the file's order.
    return {
      images: readSection(byte, wholeImages),
      meshes: section.read(byte, 0),
      materials: section.read(byte, 0),
      ...readModelEnd(byte),
    };
  });
}

export function encodeModel(file: ModelFile) {
  const byte = new Velk3dByteArray();
  for (const part of [file.images, file.meshes, file.materials]) section.write(byte, part, 0);
  // The flag is derived from `light`, so it can't disagree with the block written next.
  model.write(byte, { ...file, hasLight: file.light !== null }, 0);
  if (file.light) light.write(byte, file.light, 0);
  return byte.toBytes();
}
