import { BinaryReader } from '@bufbuild/protobuf/wire';

/** Bytes of a text that may come again; longer ones are sentences. */
const LONGEST = 32;
/** A power of two. */
const PLACES = 1024;

/** Bytes of the longest body that is read without a reader of its own. */
const ROOM = 8192;

/** The latest short texts, each at the place that its letters lead to. */
const recent = Array.from({ length: PLACES }, () => '');

/** The body of a message. Most of its texts are ids, which come again and again: they are not made anew. */
export class MessageBytes extends BinaryReader {
  private static readonly _common = new MessageBytes(new Uint8Array(ROOM));

  /** Until the next call: a reader takes more memory than most messages, so short ones share it. */
  static of(body: Uint8Array): MessageBytes {
    if (body.length > ROOM) return new MessageBytes(body);
    const { _common: common } = this;
    common._bytes.set(body);
    common.pos = 0;
    common.len = body.length;
    return common;
  }

  declare len: number;

  private constructor(private readonly _bytes: Uint8Array) {
    super(_bytes);
  }

  override string(strict?: boolean): string {
    const start = this.pos;
    const length = this.uint32();
    const end = this.pos + length;
    if (length <= LONGEST && end <= this.len) {
      const place = this.placeOf(end);
      if (this.isNext(recent[place], end)) {
        this.pos = end;
        return recent[place];
      }
      this.pos = start;
      return (recent[place] = super.string(strict));
    }
    this.pos = start;
    return super.string(strict);
  }

  private placeOf(end: number): number {
    let hash = 0;
    for (let i = this.pos; i < end; i++) hash = (hash * 31 + this._bytes[i]) | 0;
    return hash & (PLACES - 1);
  }

  /** Texts with other letters than ASCII's never are: they have more bytes than letters. */
  private isNext(text: string, end: number): boolean {
    const { pos, _bytes: bytes } = this;
    if (text.length !== end - pos) return false;
    for (let i = pos; i < end; i++) if (bytes[i] > 127 || bytes[i] !== text.charCodeAt(i - pos)) return false;
    return true;
  }
}
