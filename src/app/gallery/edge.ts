// For tests: what follows where two things that a feature's code compares are just equal. `tools/edges.ts` has it ask here.

/** With the feature of each. */
const compared = new Map<string, string>();
let equal = '';

/** `edge` tells it in words, "receiveCount is 0", and `ifEqual` what is so then. */
export function compare(feature: string, edge: string, ifEqual: boolean, isSo: boolean): boolean {
  if (isSo === ifEqual) return isSo;
  if (edge === equal) return ifEqual;
  compared.set(edge, feature);
  return isSo;
}

/** Where something else would have been so, since the last call. */
export function edgesNear(feature?: string): string[] {
  const near = [...compared].flatMap(([edge, of]) => (!feature || of === feature ? edge : []));
  compared.clear();
  return near;
}

/** Both are equal there until the next call. */
export const standAt = (edge = '') => void (equal = edge);
