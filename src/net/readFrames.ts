const HEAD_LENGTH = 7;

/**
 * Splits a WebSocket message from the server into its frames: length (i32, this head included), type (u8),
 * message id (i16) and body, big-endian. A frame never goes on in the next message, so what is cut short, or
 * claims an impossible length, ends the reading.
 */
export function readFrames(data: ArrayBuffer, take: (id: number, body: Uint8Array) => void) {
  const view = new DataView(data);
  let start = 0;
  while (start + HEAD_LENGTH <= data.byteLength) {
    const length = view.getInt32(start);
    if (length < HEAD_LENGTH || start + length > data.byteLength) return;
    take(view.getInt16(start + 5), new Uint8Array(data, start + HEAD_LENGTH, length - HEAD_LENGTH));
    start += length;
  }
}
