// For tests: what follows where two things that the code compares are just equal. `tools/edges.ts` has it ask here.

/** With the feature of each. */
const compared = new Map<string, string>();
/** The same of what is no feature's, with the files: it would tell the same everywhere, so only who asks for a file hears it. */
const shared = new Map<string, Set<string>>();
let equal = '';

const OF_FEATURE = /^modules\/(\w+)/;

/** `edge` tells it in words, "receiveCount is 0", and `ifEqual` what is so then. */
export function compare(file: string, edge: string, ifEqual: boolean, isSo: boolean): boolean {
  if (isSo === ifEqual) return isSo;
  if (edge === equal) return ifEqual;
  const feature = OF_FEATURE.exec(file)?.[1];
  if (feature) compared.set(edge, feature);
  else shared.set(edge, (shared.get(edge) ?? new Set()).add(file));
  return isSo;
}

/** Where something else would have been so, since the last call. */
export function edgesNear(feature?: string): string[] {
  const near = [...compared].flatMap(([edge, of]) => (!feature || of === feature ? edge : []));
  compared.clear();
  return near;
}

/** The same in one file that is no feature's. */
export function edgesNearIn(file: string): string[] {
  const near = [...shared].flatMap(([edge, files]) => (files.has(file) ? edge : []));
  shared.clear();
  return near;
}

/** Both are equal there until the next call. */
export const standAt = (edge = '') => void (equal = edge);
