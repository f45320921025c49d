import type { ByteStream } from '../../kit/bytes/ByteStream';
import { ByteUtils as Used } from '../ByteUtils';

/** `ByteUtils` with those that the game doesn't call. */
export class ByteUtils extends Used {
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
