/** What a file is made into. */
export type FileKind = 'bytes' | 'json' | 'text' | 'picture';

export interface FileRequest {
  readonly address: string;
  readonly kind: FileKind;
  /** Past the browser's own cache, too. */
  readonly fresh: boolean;
  /** Milliseconds of silence after which it is given up. */
  readonly stallTime: number;
}

export type FetchFile = (
  request: FileRequest,
  signal: AbortSignal,
  progress: (fraction: number) => void,
) => Promise<unknown>;

/** The server won't give the file, or gives something else: asking again changes nothing. */
export class RefusedError extends Error {}

/** Bytes. */
const SMALL = 64 * 1024;

/** One attempt at a file, in the page or in a worker. */
export const fetchFile: FetchFile = async ({ address, kind, fresh, stallTime }, signal, progress) => {
  signal.throwIfAborted();
  const stop = new AbortController();
  const cancel = () => stop.abort(signal.reason);
  const stalled = () => stop.abort(new Error('the server fell silent'));
  let stall = setTimeout(stalled, stallTime);
  signal.addEventListener('abort', cancel);
  try {
    const reply = await fetch(address, { signal: stop.signal, cache: fresh ? 'reload' : 'default' });
    if (!reply.ok) {
      const text = `${reply.status} ${reply.statusText}`;
      throw reply.status < 500 && reply.status !== 408 && reply.status !== 429
        ? new RefusedError(text)
        : new Error(text);
    }
    const size = Number(reply.headers.get('Content-Length'));
    // To watch the bytes come costs more than all the rest: a small file comes in one piece.
    if (size && size <= SMALL) return await read(reply, kind);
    let received = 0;
    const counted = reply.body?.pipeThrough(
      new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
        transform(chunk, output) {
          clearTimeout(stall);
          stall = setTimeout(stalled, stallTime);
          received += chunk.byteLength;
          // The size counts compressed bytes where the server compresses.
          if (size) progress(Math.min(received / size, 1));
          output.enqueue(chunk);
        },
      }),
    );
    return await read(new Response(counted, { headers: reply.headers }), kind);
  } finally {
    clearTimeout(stall);
    signal.removeEventListener('abort', cancel);
  }
};

async function read(reply: Response, kind: FileKind): Promise<unknown> {
  try {
    return await parse(reply, kind);
  } catch (error) {
    const isUnreadable =
      error instanceof SyntaxError || (error instanceof DOMException && error.name === 'InvalidStateError');
    throw isUnreadable ? new RefusedError(String(error)) : error;
  }
}

async function parse(reply: Response, kind: FileKind): Promise<unknown> {
  if (kind === 'json') return reply.json();
  if (kind === 'text') return reply.text();
  if (kind === 'bytes') return reply.arrayBuffer();
  // In the form in which textures need it.
  return createImageBitmap(await reply.blob(), { premultiplyAlpha: 'premultiply' });
}
