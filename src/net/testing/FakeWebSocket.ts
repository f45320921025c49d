import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { messageId } from '../messageId';

/** Stands for the browser's WebSocket: a test opens, ends and reads each connection itself. */
export class FakeWebSocket {
  static readonly OPEN = 1;
  static readonly CLOSED = 3;
  /** Every connection that was begun, the newest last. */
  static all: FakeWebSocket[] = [];

  static get last(): FakeWebSocket {
    return this.all.at(-1)!;
  }

  readyState = 0;
  /** Message ids of the frames that were sent. */
  readonly sent: number[] = [];
  readonly frames: Uint8Array[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: (() => void) | null = null;

  constructor(readonly url: string) {
    FakeWebSocket.all.push(this);
  }

  send(frame: Uint8Array) {
    this.frames.push(frame.slice());
    this.sent.push(new DataView(frame.buffer, frame.byteOffset).getUint16(3));
  }

  close() {
    this.readyState = FakeWebSocket.CLOSED;
  }

  open() {
    this.readyState = FakeWebSocket.OPEN;
    this.onopen?.();
  }

  /** As a browser does: an error comes with a close. */
  fail() {
    this.close();
    this.onerror?.();
    this.onclose?.();
  }

  drop() {
    this.close();
    this.onclose?.();
  }

  receive(...frames: Uint8Array[]) {
    this.onmessage?.({ data: joined(frames).buffer });
  }
}

/** A frame as the server writes it. `length` may lie. */
export function serverFrame(
  id: number,
  body: Uint8Array | number[] = [],
  length = 7 + body.length,
): Uint8Array {
  const frame = new Uint8Array(7 + body.length);
  const view = new DataView(frame.buffer);
  view.setInt32(0, length);
  view.setInt16(5, id);
  frame.set(body, 7);
  return frame;
}

export function messageFrame<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>): Uint8Array {
  return serverFrame(messageId(schema), toBinary(schema, create(schema, fields)));
}

export function joined(parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const all = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let position = 0;
  for (const part of parts) {
    all.set(part, position);
    position += part.length;
  }
  return all;
}
