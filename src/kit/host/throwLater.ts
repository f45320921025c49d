/**
 * Hands an error to the page's error handler without stopping whoever caught it: one failing callback must not
 * keep the others of a frame, a frame message or a download from running.
 */
export function throwLater(error: unknown): void {
  queueMicrotask(() => {
    throw error;
  });
}
