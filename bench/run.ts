// Runs the benchmarks one after another and prints their figures.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

/** Figures by their name, with their unit in it: "script per frame (ms)". */
export type Figures = Record<string, string | number>;

const only = process.argv.slice(2);
const files = readdirSync(import.meta.dirname).filter(
  (name) => name.endsWith('.ts') && !['run.ts', 'openPage.ts'].includes(name) && !name.endsWith('Page.ts'),
);
for (const file of files.sort()) {
  const name = file.replace('.ts', '');
  if (only.length && !only.includes(name)) continue;
  const bench = (await import(pathToFileURL(join(import.meta.dirname, file)).href)) as {
    run?: () => Promise<Figures>;
    /** It takes so long that it runs only when it is named. */
    isLong?: boolean;
  };
  if (!bench.run || (bench.isLong && !only.length)) continue;
  console.log(`\n${name}`);
  for (const [figure, value] of Object.entries(await bench.run())) console.log(`  ${figure}: ${value}`);
}
process.exit(0);
