/** Somebody on whom a test may wait. */
export interface Living {
  /** Milliseconds for which he has really run while nothing that he asked for was on its way. */
  readonly lived: number;
}

/** Of that time: what has not come by then will not come. A busy machine takes as much longer as it needs. */
const PATIENCE = 20_000;
/** Milliseconds between tries, when a test waits for nobody who could tell whether he runs. */
const BLIND_PATIENCE = 60_000;

/** All on whom the test waits, beside its own process. */
export const living = new Set<Living>();

// Also while a test has made up its own.
const { setTimeout } = globalThis;
/** In a page: where none comes, nobody has got anything drawn or decoded either. */
const frame: (next: () => void) => unknown = globalThis.requestAnimationFrame ?? queueMicrotask;

/** Answers a question: whether anybody has yet to live for so long from now on, or from when he has come. */
export function patience(time = PATIENCE): () => boolean {
  const ends = new Map<Living, number>();
  const isPatient = () => {
    for (const one of living) if (!ends.has(one)) ends.set(one, one.lived + time);
    return [...living].some((one) => one.lived < ends.get(one)!);
  };
  isPatient();
  return isPatient;
}

/** Tries until it throws no more. Gives up with what it threw last, once everybody has lived through enough. */
export async function persist<T>(attempt: () => T | Promise<T>, interval = 50): Promise<T> {
  const isPatient = patience();
  for (let paused = 0; ; paused += interval) {
    try {
      return await attempt();
    } catch (error) {
      if (!isPatient() && (living.size || paused >= BLIND_PATIENCE)) throw error;
    }
    await new Promise((next) => setTimeout(next, interval));
    await new Promise<void>((next) => frame(next));
  }
}
