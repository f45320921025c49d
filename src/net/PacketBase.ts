import { DebugTools } from '../core/debug/DebugTools';
import { Trace } from '../core/Trace';
import { ByteStream } from '../kit/bytes/ByteStream';
import type { ClientSocket } from './ClientSocket';

/** The length travels in 16 bits. */
const MAX_LENGTH = 0xffff;
/** A frame that carries a body, also when the body is empty. */
const WITH_BODY = 3;

/** A frame on its way to the server: its length (u16), type (u8), message id (u16), time in ms (f64) and body. */
export class PacketBase {
  readonly bytes = new ByteStream(64, false);

  constructor(
    readonly id: number,
    body: Uint8Array,
  ) {
    this.writeHead();
    this.bytes.writeBytes(body);
  }

  private writeHead() {
    const { bytes } = this;
    bytes.writeU16(0);
    bytes.writeU8(WITH_BODY);
    bytes.writeU16(this.id);
    // The client's own clock, not the estimate of the server's.
    bytes.writeF64(Date.now());
  }

  /** Refuses a frame whose length does not fit: the server would take its rest for other frames. */
  send(socket: ClientSocket) {
    const { id, bytes } = this;
    const { length } = bytes;
    if (length > MAX_LENGTH) {
      Trace.error(`协议：${id}长度${length}超过${MAX_LENGTH}，未发送`);
      return;
    }
    bytes.position = 0;
    bytes.writeU16(length);
    DebugTools.trackProto(true, id, length);
    socket.send(id, bytes.toBytes());
  }
}
