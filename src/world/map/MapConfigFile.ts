import { zlibSync } from 'fflate';
import { ByteUtils } from '../../core/ByteUtils';
import { ByteStream } from '../../kit/bytes/ByteStream';

/** Walk types of the grid. Everything below NORMAL_CANGO is blocked; the type also picks a walker's motion. */
export const CellType = {
  NORMAL_STOP: 0,
  NORMAL_CANGO: 1,
  WALK_CANGO: 2,
  DEEPWATER_CANGO: 3,
  WATERS_CANGO: 4,
  SANDY_CANGO: 5,
  STAIRS_CANGO: 6,
  SNEAK_CANGO: 7,
  BI_ZOU_CANGO: 8,
  CUISI_CANGO: 9,
  RUSH_CANGO: 10,
  CRASH_CANGO: 11,
  SLIDE_CANGO: 12,
  LAYER_PATH_TRANSPARENT: 13,
} as const;

/** Server areas with a meaning of their own. Kept clear of the walk types, which share debug colours. */
export const MapAreaId = { SAFE_AREAID: 100 } as const;

/** The walk grid of one map. The cell lists hold `columns` × `rows` values, row by row from the top. */
export interface MapConfig {
  version: number;
  /** Size in map pixels. */
  width: number;
  height: number;
  columns: number;
  rows: number;
  walkTypes: Int8Array;
  /** Not 0 where a character is drawn half-transparent. */
  transparents: Uint8Array;
  /** The connected walking region of each tile, negative where there is none. */
  pathAreas: Int16Array;
  clientAreas: Int16Array;
  serverAreas: Int16Array;
  /** Obstacle outlines, each a flat list of segments x1, y1, x2, y2 in map pixels. */
  coordinates: number[][];
}

const OUTLINES = 1;
const HEADER_BYTES = 20;
const CELL_BYTES = 8;

export function readMapConfig(file: Uint8Array): MapConfig {
  const stream = ByteUtils.decompress(file);
  stream.littleEndian = true;
  const version = stream.readI32();
  const width = stream.readI32();
  const height = stream.readI32();
  const columns = stream.readI32();
  const rows = stream.readI32();
  const count = columns * rows;
  if (columns < 0 || rows < 0 || count * CELL_BYTES > stream.bytesAvailable) {
    throw new RangeError(`Map grid of ${columns} x ${rows} tiles is longer than its file`);
  }
  const config: MapConfig = {
    version,
    width,
    height,
    columns,
    rows,
    walkTypes: new Int8Array(count),
    transparents: new Uint8Array(count),
    pathAreas: new Int16Array(count),
    clientAreas: new Int16Array(count),
    serverAreas: new Int16Array(count),
    coordinates: [],
  };
  for (let i = 0; i < count; i++) {
    config.walkTypes[i] = stream.readI8();
    config.transparents[i] = stream.readU8();
    config.pathAreas[i] = stream.readI16();
    config.clientAreas[i] = stream.readI16();
    config.serverAreas[i] = stream.readI16();
  }
  // Sections of other kinds have no body, so the next tag follows at once.
  while (stream.bytesAvailable) if (stream.readI16() === OUTLINES) config.coordinates = readOutlines(stream);
  return config;
}

function readOutlines(stream: ByteStream) {
  const groups: number[][] = [];
  for (let left = stream.readI16(); left > 0; left--) {
    const numbers: number[] = [];
    for (let n = stream.readI16(); n > 0; n--) numbers.push(stream.readI16());
    groups.push(numbers);
  }
  return groups;
}

export function writeMapConfig(config: MapConfig): Uint8Array {
  const count = config.columns * config.rows;
  const stream = new ByteStream(HEADER_BYTES + count * CELL_BYTES);
  for (const value of [config.version, config.width, config.height, config.columns, config.rows]) {
    stream.writeI32(value);
  }
  for (let i = 0; i < count; i++) {
    stream.writeI8(config.walkTypes[i]);
    stream.writeU8(config.transparents[i]);
    stream.writeI16(config.pathAreas[i]);
    stream.writeI16(config.clientAreas[i]);
    stream.writeI16(config.serverAreas[i]);
  }
  if (config.coordinates.length) {
    stream.writeI16(OUTLINES);
    stream.writeI16(checked(config.coordinates.length));
    for (const group of config.coordinates) {
      stream.writeI16(checked(group.length));
      for (const value of group) stream.writeI16(checked(value));
    }
  }
  return zlibSync(stream.toBytes(), { level: 9 });
}

/** Outline numbers have 16 bits: a larger one would come back as another place on the map. */
function checked(value: number) {
  if (value < -0x8000 || value > 0x7fff) throw new RangeError(`${value} does not fit the map's outlines`);
  return value;
}
