import { unzlibSync } from 'fflate';
import { ByteStream } from '../kit/bytes/ByteStream';

export class ByteUtils {
  /** Inflates a zlib stream into a big-endian byte stream. */
  static decompress(data: ArrayBuffer | Uint8Array): ByteStream {
    return new ByteStream(unzlibSync(data instanceof Uint8Array ? data : new Uint8Array(data)), false);
  }

  /** Reads a text such as "1,2;3" as [["1", "2"], ["3"]]. */
  static readStringArray(bytes: ByteStream, outer = ';', inner = ','): string[][] {
    return bytes
      .readString()
      .split(outer)
      .map((part) => part.split(inner));
  }

  /** An unsigned 64-bit number, exact up to 2^53. */
  static readQword(bytes: ByteStream): number {
    const first = bytes.readU32();
    const second = bytes.readU32();
    return bytes.littleEndian ? second * 2 ** 32 + first : first * 2 ** 32 + second;
  }
}
