import { unzlibSync, zlibSync } from 'fflate';
import { FileFormatError } from './FileFormatError';

const encoder = new TextEncoder();

/** Bytes added beyond what a write needs, so that a run of small writes seldom grows the storage. */
const BUFFER_EXT_SIZE = 1024;

export interface Vector4 {
  x: number;
  y: number;
  z: number;
  w: number;
}

/**
 * Reads and writes the engine's binary files, which are little-endian throughout.
 * A read past the end throws a FileFormatError.
 */
export class Velk3dByteArray {
  position = 0;
  private _bytes: Uint8Array<ArrayBuffer>;
  private _view: DataView;
  private _length: number;

  constructor(source?: ArrayBuffer | Uint8Array<ArrayBuffer>) {
    this._bytes = source instanceof ArrayBuffer ? new Uint8Array(source) : (source ?? new Uint8Array());
    this._view = viewOf(this._bytes);
    this._length = this._bytes.length;
  }

  /** The storage. Where this array covers only part of it, the first byte lies at `bufferOffset`. */
  get buffer() {
    return this._bytes.buffer;
  }

  get bufferOffset() {
    return this._bytes.byteOffset;
  }

  get length() {
    return this._length;
  }

  set length(length: number) {
    const bytes = new Uint8Array(length);
    bytes.set(this._bytes.subarray(0, Math.min(length, this._length)));
    this._bytes = bytes;
    this._view = viewOf(bytes);
    this._length = length;
  }

  get bytesAvailable() {
    return this._length - this.position;
  }

  /** What the array holds, as a copy. */
  toBytes() {
    return this._bytes.slice(0, this._length);
  }

  readInt() {
    return this._view.getInt32(this.take(4), true);
  }
  readUnsignedInt() {
    return this._view.getUint32(this.take(4), true);
  }
  /** The next int, without moving on. */
  getInt() {
    const value = this.readInt();
    this.position -= 4;
    return value;
  }
  readShort() {
    return this._view.getInt16(this.take(2), true);
  }
  readByte() {
    return this._view.getInt8(this.take(1));
  }
  readBoolean() {
    return this._view.getUint8(this.take(1)) !== 0;
  }
  readFloat() {
    return this._view.getFloat32(this.take(4), true);
  }
  /** A real from -scale to scale, kept in two bytes. */
  readFloatTwoByte(scale: number) {
    return (this._view.getInt16(this.take(2), true) / 32767) * scale;
  }
  /** A real from 0 to 1, kept in one byte. Both ends are exact, so that a full bone weight stays full. */
  readFloatOneByte() {
    return (this._view.getInt8(this.take(1)) + 128) / 255;
  }
  readVector3D(withW = false): Vector4 {
    return {
      x: this.readFloat(),
      y: this.readFloat(),
      z: this.readFloat(),
      w: withW ? this.readFloat() : 1,
    };
  }
  readUTF() {
    return this.readUTFBytes(this._view.getUint16(this.take(2), true));
  }
  readUTFBytes(length: number) {
    const start = this.take(length);
    return decodeUtf8(this._bytes, start, start + length);
  }
  /** Copies the next bytes into another array, which must have room for them. */
  readBytes(target: Velk3dByteArray, offset: number, length: number) {
    const start = this.take(length);
    target._bytes.set(this._bytes.subarray(start, start + length), offset);
  }
  /** Inflates the zlib block that follows behind its length. */
  readZipped() {
    const packed = this.readBlock(this.readCount(1));
    try {
      return new Velk3dByteArray(unzlibSync(packed) as Uint8Array<ArrayBuffer>);
    } catch (error) {
      throw new FileFormatError(`a damaged zlib block before byte ${this.position} (${error})`);
    }
  }
  /** The next bytes, as a copy that doesn't keep the whole file in memory. */
  readBlock(length: number) {
    const start = this.take(length);
    return this._bytes.slice(start, start + length);
  }
  skip(length: number) {
    this.take(length);
  }
  /** A count of things of at least `size` bytes each; a count that the rest of the file can't hold is an error. */
  readCount(size: number) {
    const count = this.readInt();
    if (count * size > this.bytesAvailable) {
      throw new FileFormatError(
        `a count of ${count} at byte ${this.position - 4}, but only ${this.bytesAvailable} bytes follow`,
      );
    }
    return Math.max(count, 0);
  }

  writeInt(value: number) {
    const start = this.room(4);
    this._view.setInt32(start, value, true);
  }
  writeShort(value: number) {
    const start = this.room(2);
    this._view.setInt16(start, value, true);
  }
  writeByte(value: number) {
    const start = this.room(1);
    this._view.setInt8(start, value);
  }
  writeBoolean(value: boolean) {
    const start = this.room(1);
    this._view.setUint8(start, value ? 1 : 0);
  }
  writeFloat(value: number) {
    const start = this.room(4);
    this._view.setFloat32(start, value, true);
  }
  writeFloatTwoByte(value: number, scale: number) {
    this.writeShort(scale ? clamp(Math.round((value / scale) * 32767), -32767, 32767) : 0);
  }
  writeFloatOneByte(value: number) {
    this.writeByte(clamp(Math.round(value * 255), 0, 255) - 128);
  }
  writeUTF(text: string) {
    const bytes = encoder.encode(text);
    if (bytes.length > 0xffff) throw new RangeError(`A text of ${bytes.length} bytes; 65535 fit`);
    const start = this.room(2);
    this._view.setUint16(start, bytes.length, true);
    this.writeBlock(bytes);
  }
  /** Writes bytes of another array from `offset` on; a length of 0 means all of them. */
  writeBytes(source: Velk3dByteArray, offset = 0, length = 0) {
    if (offset < 0 || length < 0) return;
    const end = length ? Math.min(source._length, offset + length) : source._length;
    if (end > offset) this.writeBlock(source._bytes.subarray(offset, end));
  }
  writeBlock(bytes: Uint8Array) {
    const start = this.room(bytes.length);
    this._bytes.set(bytes, start);
  }

  writeZipped(bytes: Uint8Array) {
    const packed = zlibSync(bytes, { level: 9 });
    this.writeInt(packed.length);
    this.writeBlock(packed);
  }

  /** Moves past the next bytes and returns where they start. */
  private take(size: number) {
    const start = this.position;
    if (size < 0 || start + size > this._length) {
      throw new FileFormatError(
        `${size} bytes wanted at byte ${start}, but the data ends at ${this._length}`,
      );
    }
    this.position = start + size;
    return start;
  }

  /** Makes room for bytes to write, moves past them and returns where they start. May replace the view. */
  private room(size: number) {
    const start = this.position;
    const end = start + size;
    if (end > this._bytes.length) {
      const bytes = new Uint8Array(end + Math.max(BUFFER_EXT_SIZE, this._length));
      bytes.set(this._bytes.subarray(0, this._length));
      this._bytes = bytes;
      this._view = viewOf(bytes);
    }
    this._length = Math.max(this._length, end);
    this.position = end;
    return start;
  }
}

function viewOf(bytes: Uint8Array) {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}

function clamp(value: number, low: number, high: number) {
  return value < low ? low : value > high ? high : value;
}

/**
 * Not a TextDecoder: these files drop NULs, and one broken character gives one U+FFFD,
 * where the platform gives one for each byte of an encoded surrogate.
 */
function decodeUtf8(bytes: Uint8Array, start: number, end: number) {
  let text = '';
  let value = 0;
  let missing = 0;
  let lowest = 0;
  for (let i = start; i < end; i++) {
    const byte = bytes[i]!;
    if (missing) {
      if ((byte & 0xc0) === 0x80) {
        value = (value << 6) | (byte & 0x3f);
        if (--missing) continue;
        const valid = value >= lowest && value <= 0x10ffff && (value & ~0x7ff) !== 0xd800;
        text += String.fromCodePoint(valid ? value : 0xfffd);
        continue;
      }
      // The broken character ends here, and this byte begins anew.
      text += '\ufffd';
      missing = 0;
    }
    if (byte < 0x80) {
      if (byte) text += String.fromCharCode(byte);
    } else if (byte >= 0xc2 && byte <= 0xdf) {
      [value, missing, lowest] = [byte & 0x1f, 1, 0x80];
    } else if (byte >= 0xe0 && byte <= 0xef) {
      [value, missing, lowest] = [byte & 0x0f, 2, 0x800];
    } else if (byte >= 0xf0 && byte <= 0xf4) {
      [value, missing, lowest] = [byte & 0x07, 3, 0x10000];
    } else {
      text += '\ufffd';
    }
  }
  return missing ? text + '\ufffd' : text;
}
