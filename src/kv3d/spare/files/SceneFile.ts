import type { MaterialParam } from '../../files/arrays';
import { at, float, int, readVersion, record, utf, vector3, type Field } from '../../files/fields';
import { FileFormatError } from '../../files/FileFormatError';
import { readSection, section, type Section } from '../../files/sections';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';
import type { Box } from '../math/Box';

/** The first versions with bit lists in the walk grid, and with a terrain block. */
const PACKED_GRID = 25;
const WITH_TERRAIN = 28;

export interface Xyz {
  x: number;
  y: number;
  z: number;
}

export interface Placement extends Xyz {
  scaleX: number;
  scaleY: number;
  scaleZ: number;
  rotationX: number;
  rotationY: number;
  rotationZ: number;
}

/** A piece of the ground, or a building. */
export interface MeshItem extends Placement {
  id: number;
  objsurl: string;
  materialurl: string;
  materialInfoArr?: MaterialParam[] | null;
  lighturl?: string;
  /** It counts as hidden while it stands between the camera and the focus. */
  isPerspective?: boolean;
}

export interface EffectItem extends Placement {
  id: number;
  url: string;
}

/** What a leaf of the quadtree stands for. */
export const LeafType = { BUILDING: 1, EFFECT: 11, GROUND: 14 } as const;

export interface QuadTreeData extends Box {
  data?: (Box & { type: number; id: number })[];
  sun?: QuadTreeData[];
}

/** Its place is measured from its area's origin. */
export interface Probe extends Xyz {
  resultSHVec: Xyz[];
}

export interface ProbeArea {
  /** Its smallest corner. */
  postion: Xyz;
  /** How many probes it has along each axis, and how far they are apart. */
  cubeVec: Xyz;
  betweenNum: number;
  /** By x, then z, then y. */
  posItem: Probe[][][];
}

/** The JSON text at a scene file's end. */
export interface SceneDescription {
  groundItem?: MeshItem[];
  /** The `type` is an `ItemType`. */
  buildItem: ((MeshItem | EffectItem) & { type: number })[];
  /** From 0 to 255. */
  fogColor: Xyz;
  fogDistance: number;
  /** The share of that distance at which the fog begins. */
  fogAttenuation: number;
  gameAngle?: unknown;
  SunNrm: Xyz;
  SunLigth: Xyz;
  AmbientLight: Xyz;
  lightProbeItem?: ProbeArea[] | null;
  quadTreeData?: QuadTreeData;
}

/** A walk grid. Its rows begin at the greatest z. */
export interface AstarDataMesh {
  /** The side of a cell. */
  midu: number;
  /** The corner of smallest x and z. */
  aPos: Xyz;
  width: number;
  height: number;
  /** 0 where a cell is blocked. */
  astarItem: number[][];
  /** 1 for a jump cell; old files have no rows. */
  jumpItem: number[][];
  heightItem: number[][];
}

export interface SceneFile {
  version: number;
  images: Section;
  meshes: Section;
  materials: Section;
  particles: Section;
  astar: AstarDataMesh | undefined;
  /** A `terrainBlock`, inflated. */
  terrain: Uint8Array<ArrayBuffer> | undefined;
  description: SceneDescription;
}

/** A count of bits, then words of 32 that begin with their lowest. */
export const bitList: Field<number[]> = {
  size: 4,
  read(byte) {
    const count = byte.readCount(1 / 8);
    const words = Array.from({ length: Math.ceil(count / 32) }, () => byte.readInt());
    return Array.from({ length: count }, (_, i) => (words[i >> 5]! >>> (i & 31)) & 1);
  },
  write(byte, bits) {
    byte.writeInt(bits.length);
    for (let i = 0; i < bits.length; i += 32) {
      byte.writeInt(bits.slice(i, i + 32).reduce((word, bit, place) => word | (bit ? 1 << place : 0), 0));
    }
  },
};

const gridHead = record({ midu: float, aPos: vector3, width: int, height: int });

const walkGrid: Field<AstarDataMesh | undefined> = {
  size: 1,
  read(byte, version) {
    if (!byte.readBoolean()) return undefined;
    const head = gridHead.read(byte, version);
    const { width, height } = head;
    if (width < 1 || height < 1 || width * height * 2 > byte.bytesAvailable) {
      throw new FileFormatError(`${width} x ${height} cells before byte ${byte.position}`);
    }
    const rows = (cell: (row: number, column: number) => number) =>
      Array.from({ length: height }, (_, row) =>
        Array.from({ length: width }, (_, column) => cell(row, column)),
      );
    if (version < PACKED_GRID) {
      const astarItem = rows(() => byte.readFloat());
      return { ...head, astarItem, jumpItem: [], heightItem: rows(() => byte.readFloat()) };
    }
    const scale = byte.readFloat();
    const walkable = bitList.read(byte, version);
    // Only walkable cells have a bit here.
    const jumps = bitList.read(byte, version).values();
    const astarItem = rows((row, column) => walkable[row * width + column] ?? 0);
    const jumpItem = rows((row, column) => (astarItem[row]![column] && jumps.next().value) || 0);
    return { ...head, astarItem, jumpItem, heightItem: rows(() => byte.readShort() / scale) };
  },
  write(byte, grid, version) {
    byte.writeBoolean(!!grid);
    if (!grid) return;
    gridHead.write(byte, grid, version);
    const [walkable, heights] = [grid.astarItem.flat(), grid.heightItem.flat()];
    if (version < PACKED_GRID) return [...walkable, ...heights].forEach((value) => byte.writeFloat(value));
    const scale = Math.floor(32767 / heights.reduce((most, one) => Math.max(most, Math.abs(one)), 1));
    const jumps = grid.jumpItem.flat();
    byte.writeFloat(scale);
    bitList.write(byte, walkable, version);
    bitList.write(
      byte,
      walkable.flatMap((isWalkable, i) => (isWalkable ? [jumps[i] ?? 0] : [])),
      version,
    );
    for (const height of heights) byte.writeShort(Math.round(height * scale));
  },
};

const packedTerrain: Field<Uint8Array<ArrayBuffer> | undefined> = {
  size: 0,
  read(byte, version) {
    if (version < WITH_TERRAIN) return undefined;
    if (byte.getInt()) return byte.readZipped().toBytes();
    byte.readInt();
    return undefined;
  },
  write(byte, block, version) {
    if (version < WITH_TERRAIN) return;
    if (block) byte.writeZipped(block);
    else byte.writeInt(0);
  },
};

const json: Field<SceneDescription> = {
  size: 4,
  read: (byte) => JSON.parse(byte.readUTFBytes(byte.readCount(1))),
  write(byte, description) {
    const bytes = new TextEncoder().encode(JSON.stringify(description));
    byte.writeInt(bytes.length);
    byte.writeBlock(bytes);
  },
};

/** What follows a scene's pictures. */
const scene = record({
  meshes: section,
  materials: section,
  particles: section,
  reserved: int,
  astar: walkGrid,
  terrain: packedTerrain,
  description: json,
});

export function decodeScene(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>, wholeImages = false): SceneFile {
  return at('scene', () => {
    const byte = new Velk3dByteArray(bytes);
    const version = readVersion(byte);
    const images = readSection(byte, wholeImages);
    const { reserved: _, ...file } = scene.read(byte, version);
    return { version, images, ...file };
  });
}

export function encodeScene(file: SceneFile) {
  const byte = new Velk3dByteArray();
  byte.writeInt(file.version);
  section.write(byte, file.images, file.version);
  scene.write(byte, { ...file, reserved: 0 }, file.version);
  return byte.toBytes();
}

/** Which three of the four ground pictures meet in a texel, by its key. */
export const layerKeys = [
  [0, 1, 2],
  [0, 1, 3],
  [0, 2, 3],
  [1, 2, 3],
] as const;

export interface TerrainTile {
  x: number;
  y: number;
  width: number;
  height: number;
  /** Column by column: a key of `layerKeys`, and the first two weights from -128 to 127. */
  texels: Int8Array;
}

export interface TerrainBlock {
  cellNumX: number;
  cellNumZ: number;
  /** Along z first. */
  tiles: TerrainTile[];
  /** The address of the four ground pictures, two by two. */
  atlas: string;
}

const tileHead = record({ x: int, y: int, width: int, height: int });

export const terrainBlock: Field<TerrainBlock> = {
  size: 10,
  read(byte, version) {
    const [cellNumX, cellNumZ] = [byte.readInt(), byte.readInt()];
    const tiles: TerrainTile[] = [];
    for (let i = 0; i < cellNumX * cellNumZ; i++) {
      const head = tileHead.read(byte, version);
      const texels = new Int8Array(byte.readBlock(head.width * head.height * 3).buffer);
      if (texels.some((key, k) => k % 3 === 0 && !layerKeys[key]))
        throw new FileFormatError('信息索引没有编入');
      tiles.push({ ...head, texels });
    }
    return { cellNumX, cellNumZ, tiles, atlas: utf.read(byte, version) };
  },
  write(byte, { cellNumX, cellNumZ, tiles, atlas }, version) {
    byte.writeInt(cellNumX);
    byte.writeInt(cellNumZ);
    for (const tile of tiles) {
      tileHead.write(byte, tile, version);
      byte.writeBlock(Uint8Array.from(tile.texels));
    }
    utf.write(byte, atlas, version);
  },
};

export function encodeTerrain(block: TerrainBlock) {
  const byte = new Velk3dByteArray();
  terrainBlock.write(byte, block, 0);
  return byte.toBytes();
}
