/** Where the engine tells of what went wrong; its host puts its own function here. */
export const output = { write: (text: string) => console.warn(text) };

/** Tells of something that failed; the place it was meant for stays empty, and the engine goes on. */
export function logProblem(what: string, error?: unknown) {
  output.write(error === undefined ? what : `${what}: ${error instanceof Error ? error.message : error}`);
}

/** Runs somebody else's function; when that fails, the next one still gets its turn. */
export function guard<A extends unknown[]>(what: string, fun: (...args: A) => void, ...args: A) {
  try {
    fun(...args);
  } catch (error) {
    logProblem(what, error);
    console.error(error);
  }
}

/** Makes something out of a file; one that can't be read is told of and counts as missing. */
export function attempt<T>(what: string, make: () => T) {
  try {
    return make();
  } catch (error) {
    logProblem(what, error);
    return null;
  }
}
