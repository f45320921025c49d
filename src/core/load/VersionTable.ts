import { zlibSync } from 'fflate';
import { ByteStream } from '../../kit/bytes/ByteStream';
import { ByteUtils } from '../ByteUtils';

/** The content of "vs.tbl". */
export interface VersionTable {
  /** Version of each file; a key is the folder, "/" and the file name, or the name alone. */
  versions: Record<string, number>;
  /** Of every file without an entry. */
  defaultVersion: number;
}

export function readVersionTable(data: ArrayBuffer | Uint8Array): VersionTable {
  const bytes = ByteUtils.decompress(data);
  const versions: Record<string, number> = {};
  for (let folders = bytes.readI32(); folders > 0; folders--) {
    const folder = bytes.readUtf8(bytes.readU8());
    for (let files = bytes.readI16(); files > 0; files--) {
      const version = bytes.readU32();
      const file = bytes.readUtf8(bytes.readU8());
      versions[folder ? `${folder}/${file}` : file] = version;
    }
  }
  return { versions, defaultVersion: bytes.readU32() };
}

export function writeVersionTable({ versions, defaultVersion }: VersionTable): Uint8Array {
  const folders = new Map<string, [file: string, version: number][]>();
  for (const [key, version] of Object.entries(versions)) {
    // A file at the root keeps its slash in the name: an empty folder adds none.
    const cut = Math.max(key.lastIndexOf('/'), 0);
    const folder = key.slice(0, cut);
    if (!folders.has(folder)) folders.set(folder, []);
    folders.get(folder)!.push([cut ? key.slice(cut + 1) : key, version]);
  }
  const bytes = new ByteStream(4096, false);
  bytes.writeI32(folders.size);
  for (const [folder, files] of folders) {
    if (files.length > 0x7fff) throw new RangeError(`${folder} holds ${files.length} files, 32767 at most`);
    writeName(bytes, folder);
    bytes.writeI16(files.length);
    for (const [file, version] of files) {
      bytes.writeU32(version);
      writeName(bytes, file);
    }
  }
  bytes.writeU32(defaultVersion);
  return zlibSync(bytes.toBytes());
}

function writeName(bytes: ByteStream, name: string) {
  const text = new TextEncoder().encode(name);
  if (text.length > 0xff) throw new RangeError(`"${name}" exceeds 255 bytes`);
  bytes.writeU8(text.length);
  bytes.writeBytes(text);
}
