// `PROFILE=1` names those who take most, in the benchmarks that have it; the browser's tools read the rest in build/.

/** What the browser tells of a function in a profile of its time. */
interface TimedNode {
  readonly callFrame: { readonly functionName: string };
  readonly hitCount?: number;
}

interface Profile {
  readonly nodes: readonly TimedNode[];
  /** Microseconds. */
  readonly startTime: number;
  readonly endTime: number;
  readonly samples?: readonly number[];
}

const NAMED = 25;

/** Milliseconds by function, for each of so many rounds. */
export function timesOf(
  { nodes, startTime, endTime, samples = [] }: Profile,
  rounds: number,
): [string, number][] {
  const step = (endTime - startTime) / 1000 / samples.length / rounds;
  return nodes.map(({ callFrame, hitCount = 0 }) => [callFrame.functionName, hitCount * step]);
}

export function printTop(unit: string, shares: readonly [name: string, share: number][]) {
  const byName = new Map<string, number>();
  for (const [name, share] of shares) byName.set(name, (byName.get(name) ?? 0) + share);
  const top = [...byName].sort((a, b) => b[1] - a[1]).slice(0, NAMED);
  for (const [name, share] of top) console.log(`    ${share.toFixed(2)} ${unit}  ${name}`);
}
