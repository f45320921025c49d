import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { ByteStream } from '../../src/kit/bytes/ByteStream';
import { messageId } from '../../src/net/messageId';

export const CLIENT_HEAD = 13;
export const SERVER_HEAD = 7;

/** A frame for the client: length (i32), type (u8), message id (i16) and body. */
export function writeFrame<T extends DescMessage>(
  schema: T,
  fields?: MessageInitShape<T>,
  id = messageId(schema),
): Uint8Array {
  const body = toBinary(schema, create(schema, fields));
  const frame = new ByteStream(SERVER_HEAD + body.length, false);
  frame.writeI32(SERVER_HEAD + body.length);
  frame.writeU8(3);
  frame.writeI16(id);
  frame.writeBytes(body);
  return frame.toBytes();
}

/**
 * The frames of a client's message: length (u16), type (u8), message id (u16), the client's clock (f64) and body.
 * Answers false when the message is no whole number of frames.
 */
export function readFrames(data: Uint8Array, take: (id: number, body: Uint8Array) => void): boolean {
  const bytes = new ByteStream(data, false);
  while (bytes.bytesAvailable >= CLIENT_HEAD) {
    const length = bytes.readU16();
    if (length < CLIENT_HEAD || length - 2 > bytes.bytesAvailable) return false;
    bytes.readU8();
    const id = bytes.readU16();
    bytes.readF64();
    take(id, bytes.readBytes(length - CLIENT_HEAD));
  }
  return bytes.bytesAvailable === 0;
}
