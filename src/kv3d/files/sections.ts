import { int, list, record, utf, at, type Field } from './fields';
import { Velk3dByteArray } from './Velk3dByteArray';

/** What begins each section of a container file. */
export const SectionTag = {
  IMG_TYPE: 1,
  OBJS_TYPE: 2,
  MATERIAL_TYPE: 3,
  PARTICLE_TYPE: 4,
  /** Meshes in one zlib block. */
  ZIP_OBJS_TYPE: 5,
} as const;

/** A file inside a container; its name is its address below the engine root. */
export interface SectionEntry {
  name: string;
  bytes: Uint8Array<ArrayBuffer>;
}

/** A picture of a container. Without bytes it is fetched from its own address. */
export interface ImageEntry {
  name: string;
  bytes?: Uint8Array<ArrayBuffer>;
  /** A second picture whose red is the alpha of the first; only for names with ".jpng". */
  alpha?: Uint8Array<ArrayBuffer>;
}

/** An image section has images, any other has entries; one with an unknown tag has neither. */
export interface Section {
  tag: number;
  images: ImageEntry[];
  entries: SectionEntry[];
}

export function imageSection(images: ImageEntry[] = []): Section {
  return { tag: SectionTag.IMG_TYPE, images, entries: [] };
}

export function fileSection(tag: number, entries: SectionEntry[] = []): Section {
  return { tag, images: [], entries };
}

const block: Field<Uint8Array<ArrayBuffer>> = {
  size: 4,
  read: (byte) => byte.readBlock(byte.readCount(1)),
  write(byte, bytes) {
    byte.writeInt(bytes.length);
    byte.writeBlock(bytes);
  },
};

const entries = list<SectionEntry>(record({ name: utf, bytes: block }));

/** "base" files carry their pictures' names only. */
const namedImage: Field<ImageEntry> = {
  size: 6,
  read(byte) {
    const name = byte.readUTF();
    byte.readInt();
    return { name };
  },
  write(byte, image) {
    byte.writeUTF(image.name);
    byte.writeInt(image.bytes?.length ?? 0);
  },
};

const wholeImage: Field<ImageEntry> = {
  size: 6,
  read(byte, version) {
    const name = byte.readUTF();
    if (!name.includes('.jpng')) return { name, bytes: block.read(byte, version) };
    byte.readInt();
    return { name, bytes: block.read(byte, version), alpha: block.read(byte, version) };
  },
  write(byte, image, version) {
    const bytes = image.bytes ?? new Uint8Array();
    byte.writeUTF(image.name);
    if (image.name.includes('.jpng')) {
      const alpha = image.alpha ?? new Uint8Array();
      byte.writeInt(bytes.length + alpha.length + 8);
      block.write(byte, bytes, version);
      block.write(byte, alpha, version);
    } else block.write(byte, bytes, version);
  },
};

const sectionNames: Record<number, string> = {
  [SectionTag.IMG_TYPE]: 'images',
  [SectionTag.OBJS_TYPE]: 'meshes',
  [SectionTag.MATERIAL_TYPE]: 'materials',
  [SectionTag.PARTICLE_TYPE]: 'effects',
  [SectionTag.ZIP_OBJS_TYPE]: 'packed meshes',
};

/** Reads the next section of a container; `wholeImages` tells files that carry their pictures. */
export function readSection(byte: Velk3dByteArray, wholeImages = false): Section {
  const tag = byte.readInt();
  return at(sectionNames[tag] ?? `section ${tag}`, () => {
    if (tag === SectionTag.IMG_TYPE) {
      return imageSection(list(wholeImages ? wholeImage : namedImage).read(byte, 0));
    }
    if (tag === SectionTag.ZIP_OBJS_TYPE) return fileSection(tag, entries.read(byte.readZipped(), 0));
    // Nothing tells how long an unknown section is, so only its tag is taken.
    return fileSection(tag, sectionNames[tag] ? entries.read(byte, 0) : []);
  });
}

export function writeSection(byte: Velk3dByteArray, section: Section, wholeImages = false) {
  int.write(byte, section.tag, 0);
  if (section.tag === SectionTag.IMG_TYPE) {
    list(wholeImages ? wholeImage : namedImage).write(byte, section.images, 0);
  } else if (section.tag === SectionTag.ZIP_OBJS_TYPE) {
    const body = new Velk3dByteArray();
    entries.write(body, section.entries, 0);
    byte.writeZipped(body.toBytes());
  } else if (sectionNames[section.tag]) entries.write(byte, section.entries, 0);
}

/** The section as a field of a container that doesn't carry its pictures. */
export const section: Field<Section> = {
  size: 4,
  read: (byte) => readSection(byte),
  write: (byte, value) => writeSection(byte, value),
};
