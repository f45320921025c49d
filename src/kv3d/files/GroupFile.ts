import { materialInfo, type MaterialParam } from './arrays';
import { at, list, readVersion, record, vector3, type Field } from './fields';
import type { ValueOf } from './fields';
import { readSection, section, type Section } from './sections';
import { Velk3dByteArray } from './Velk3dByteArray';

/** What an item of a group is. */
export const ItemType = {
  /** A mesh with a material. */
  PREFAB_TYPE: 1,
  /** An effect. */
  SCENE_PARTICLE_TYPE: 2,
} as const;

const transform = record({ position: vector3, scale: vector3, rotation: vector3 });

export interface GroupFileItem {
  types: number;
  /** Where the item stands in its group; a lone item has none. */
  transform?: ValueOf<typeof transform>;
  objUrl?: string;
  materialUrl?: string;
  materialInfoArr?: MaterialParam[] | null;
  particleUrl?: string;
}

/** Meshes and effects that belong together: a weapon, a glow, something on the ground. */
export interface GroupFile {
  version: number;
  images: Section;
  meshes: Section;
  materials: Section;
  particles: Section;
  /** True when the items are placed; otherwise there is exactly one. */
  isGroup: boolean;
  items: GroupFileItem[];
}

const item = (placed: boolean): Field<GroupFileItem> => ({
  size: 4 + (placed ? transform.size : 0),
  read(byte, version) {
    const item: GroupFileItem = { types: byte.readInt() };
    if (placed) item.transform = transform.read(byte, version);
    if (item.types === ItemType.PREFAB_TYPE) {
      item.objUrl = byte.readUTF();
      item.materialUrl = byte.readUTF();
      item.materialInfoArr = version >= 4 ? materialInfo.read(byte, version) : null;
    } else if (item.types === ItemType.SCENE_PARTICLE_TYPE) item.particleUrl = byte.readUTF();
    return item;
  },
  write(byte, item, version) {
    byte.writeInt(item.types);
    if (placed) transform.write(byte, item.transform!, version);
    if (item.types === ItemType.PREFAB_TYPE) {
      byte.writeUTF(item.objUrl!);
      byte.writeUTF(item.materialUrl!);
      if (version >= 4) materialInfo.write(byte, item.materialInfoArr ?? null, version);
    } else if (item.types === ItemType.SCENE_PARTICLE_TYPE) byte.writeUTF(item.particleUrl!);
  },
});

/** What follows a group's four sections. */
function readGroupItems(byte: Velk3dByteArray, version: number) {
  const isGroup = byte.readBoolean();
  const items = at('items', () =>
    isGroup ? list(item(true)).read(byte, version) : [item(false).read(byte, version)],
  );
  return { isGroup, items };
}

/** `wholeImages` tells a file that carries its pictures. */
export function decodeGroup(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>, wholeImages = false): GroupFile {
  return at('group', () => {
    const byte = new Velk3dByteArray(bytes);
    const version = readVersion(byte);
    return {
      version,
      images: readSection(byte, wholeImages),
      meshes: section.read(byte, version),
      materials: section.read(byte, version),
      particles: section.read(byte, version),
      ...readGroupItems(byte, version),
    };
  });
}

export function encodeGroup(group: GroupFile) {
  const byte = new Velk3dByteArray();
  byte.writeInt(group.version);
  for (const part of [group.images, group.meshes, group.materials, group.particles]) {
    section.write(byte, part, group.version);
  }
  byte.writeBoolean(group.isGroup);
  if (group.isGroup) list(item(true)).write(byte, group.items, group.version);
  else item(false).write(byte, group.items[0]!, group.version);
  return byte.toBytes();
}
