export interface HttpGetOptions {
  /** Milliseconds until an unanswered request is given up. */
  timeLimit?: number;
}

/** Why a request gave no answer. Addresses may hold passwords, so the message names no query. */
export class HttpError extends Error {
  constructor(
    readonly reason: 'time' | 'network' | 'status' | 'content',
    address: string,
    detail: string,
    /** HTTP status, when the server answered. */
    readonly status = 0,
  ) {
    super(`${address.split('?')[0]}: ${detail}`);
    this.name = 'HttpError';
  }
}

/** The text that the server answers. Rejects with an `HttpError`. */
export async function httpGet(address: string, { timeLimit = 15_000 }: HttpGetOptions = {}): Promise<string> {
  const signal = AbortSignal.timeout(timeLimit);
  let reply: Response;
  let text: string;
  try {
    reply = await fetch(address, { signal, cache: 'no-store' });
    text = await reply.text();
  } catch {
    if (signal.aborted) throw new HttpError('time', address, `no answer within ${timeLimit} ms`);
    throw new HttpError('network', address, 'the server cannot be reached');
  }
  if (!reply.ok) throw new HttpError('status', address, `the server answered ${reply.status}`, reply.status);
  return text;
}

/** The JSON value that the server answers. Rejects with an `HttpError`. */
export async function httpGetJson<T = unknown>(address: string, options?: HttpGetOptions): Promise<T> {
  const text = await httpGet(address, options);
  try {
    return JSON.parse(text) as T;
  } catch {
    throw new HttpError('content', address, 'the answer is not JSON', 200);
  }
}
