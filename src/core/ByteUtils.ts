import { unzlibSync } from 'fflate';
import { ByteStream } from '../kit/bytes/ByteStream';

export class ByteUtils {
  /** Inflates a zlib stream into a big-endian byte stream. Throws when it is cut short or damaged. */
  static decompress(data: ArrayBuffer | Uint8Array): ByteStream {
    const packed = new ByteStream(data, false);
    const bytes = unzlibSync(packed.readBytes(packed.length));
    // The inflater itself does not look at the checksum at the end.
    packed.position = Math.max(packed.length - 4, 0);
    if (packed.readU32() !== adler32(bytes)) throw new Error('The compressed data is damaged');
    return new ByteStream(bytes, false);
  }
}

function adler32(bytes: Uint8Array): number {
  let a = 1;
  let b = 0;
  for (let start = 0; start < bytes.length;) {
    // So many steps fit into 32 bits.
    for (const end = Math.min(start + 3800, bytes.length); start < end; start++) b += a += bytes[start];
    a %= 65521;
    b %= 65521;
  }
  return b * 65536 + a;
}
