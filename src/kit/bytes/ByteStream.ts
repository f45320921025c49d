const utf8 = new TextDecoder();
const encoder = new TextEncoder();

/** A growing buffer of bytes with one position for reading and writing. Little-endian unless told otherwise. */
export class ByteStream {
  position = 0;
  private _bytes: Uint8Array<ArrayBuffer>;
  private _view: DataView;
  private _length: number;

  constructor(
    source: ArrayBuffer | Uint8Array | number = 64,
    public littleEndian = true,
  ) {
    if (typeof source === 'number') {
      this._bytes = new Uint8Array(source);
      this._length = 0;
    } else {
      this._bytes =
        source instanceof ArrayBuffer
          ? new Uint8Array(source)
          : new Uint8Array(source.buffer as ArrayBuffer, source.byteOffset, source.byteLength);
      this._length = this._bytes.length;
    }
    this._view = viewOf(this._bytes);
  }

  get length() {
    return this._length;
  }

  get bytesAvailable() {
    return this._length - this.position;
  }

  clear() {
    this.position = 0;
    this._length = 0;
  }

  /** What was written so far, as a view on the stream's own memory. */
  toBytes() {
    return this._bytes.subarray(0, this._length);
  }

  readU8() {
    return this._view.getUint8(this.take(1));
  }
  readI8() {
    return this._view.getInt8(this.take(1));
  }
  readU16() {
    return this._view.getUint16(this.take(2), this.littleEndian);
  }
  readI16() {
    return this._view.getInt16(this.take(2), this.littleEndian);
  }
  readU32() {
    return this._view.getUint32(this.take(4), this.littleEndian);
  }
  readI32() {
    return this._view.getInt32(this.take(4), this.littleEndian);
  }
  readF64() {
    return this._view.getFloat64(this.take(8), this.littleEndian);
  }
  /** A text behind its length in bytes (u16). */
  readString() {
    return this.readUtf8(this.readU16());
  }
  readUtf8(length: number) {
    return utf8.decode(this.readBytes(length));
  }
  /** A view on the next bytes, not a copy. */
  readBytes(length: number) {
    const start = this.take(length);
    return this._bytes.subarray(start, start + length);
  }

  writeU8(value: number) {
    const start = this.room(1);
    this._view.setUint8(start, value);
  }
  writeI8(value: number) {
    const start = this.room(1);
    this._view.setInt8(start, value);
  }
  writeU16(value: number) {
    const start = this.room(2);
    this._view.setUint16(start, value, this.littleEndian);
  }
  writeI16(value: number) {
    const start = this.room(2);
    this._view.setInt16(start, value, this.littleEndian);
  }
  writeU32(value: number) {
    const start = this.room(4);
    this._view.setUint32(start, value, this.littleEndian);
  }
  writeI32(value: number) {
    const start = this.room(4);
    this._view.setInt32(start, value, this.littleEndian);
  }
  writeF64(value: number) {
    const start = this.room(8);
    this._view.setFloat64(start, value, this.littleEndian);
  }
  writeString(text: string) {
    const bytes = encoder.encode(text);
    if (bytes.length > 0xffff) throw new RangeError(`Text of ${bytes.length} bytes exceeds 65535`);
    this.writeU16(bytes.length);
    this.writeBytes(bytes);
  }
  writeBytes(bytes: Uint8Array) {
    const start = this.room(bytes.length);
    this._bytes.set(bytes, start);
  }

  private take(count: number) {
    const start = this.position;
    if (count < 0 || start + count > this._length) {
      throw new RangeError(`Read of ${count} bytes at ${start} passes the end at ${this._length}`);
    }
    this.position = start + count;
    return start;
  }

  private room(count: number) {
    const start = this.position;
    const end = start + count;
    if (end > this._bytes.length) {
      const grown = new Uint8Array(Math.max(end, this._bytes.length * 2));
      grown.set(this._bytes.subarray(0, this._length));
      this._bytes = grown;
      this._view = viewOf(grown);
    }
    this.position = end;
    if (end > this._length) this._length = end;
    return start;
  }
}

function viewOf(bytes: Uint8Array<ArrayBuffer>) {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
