// `npm run stories` tells which stories play each feature, `npm run stories -- wing` only those of one. The list is read
// out of the code: a story plays the features whose own names it speaks.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { codeOf } from '../realm/server/audit/sources';
import { UIEnum } from '../src/ui/UIEnum';

const root = join(import.meta.dirname, '..');
const LAYERS = ['kit', 'kv3d', 'core', 'net', 'ui', 'world', 'app'];
/** A story that speaks a feature's names less often than so much of the first one's only passes through. */
const IN_PASSING = 1 / 4;

const [, , only] = process.argv;
const wordsIn = (text: string) => new Set(text.match(/\w{4,}|\p{Script=Han}{3,}/gu));
const features = readdirSync(join(root, 'src/modules'), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

/** Its rows, for what they say to players. */
function rowsFor(feature: string): string {
  const file = join(root, 'realm/content/tables/rows', `${feature}.ts`);
  return existsSync(file) ? readFileSync(file, 'utf8').replace(/^import [^;]*;$/gm, '') : '';
}

/** By word, the one feature that speaks it; nothing for what several say. */
const owners = new Map<string, string>();
const shared = wordsIn(LAYERS.map((layer) => codeOf(`src/${layer}`)).join());
for (const feature of features) {
  const code = codeOf(`src/modules/${feature}`) + rowsFor(feature);
  for (const word of wordsIn(code)) owners.set(word, shared.has(word) || owners.has(word) ? '' : feature);
}
for (const feature of features) {
  const door = readFileSync(join(root, 'src/modules', feature, 'feature.ts'), 'utf8');
  const windows = door.matchAll(/\[UIEnum\.(\w+)\]:/g);
  for (const [, key] of windows) owners.set(String(UIEnum[key as keyof typeof UIEnum]), feature);
}

/** How many names of each feature a story speaks. */
function playedIn(file: string, text: string): Map<string, number> {
  const named = features.filter((feature) => file === `${feature}.test.ts`);
  const imported = Array.from(text.matchAll(/(?:src\/modules|server\/game)\/(\w+)/g), ([, name]) => name);
  const spoken = Array.from(text.matchAll(/'[^'\n]*'|`[^`]*`/g), ([words]) => words).join();
  const windows = Array.from(
    text.matchAll(/UIEnum\.(\w+)/g),
    ([, key]) => UIEnum[key as keyof typeof UIEnum],
  );
  const counts = new Map<string, number>();
  for (const name of [
    ...named,
    ...imported,
    ...[...wordsIn(spoken), ...windows].map((word) => owners.get(String(word)) ?? ''),
  ])
    counts.set(name, (counts.get(name) ?? 0) + 1);
  return counts;
}

const stories = readdirSync(join(root, 'e2e')).filter((file) => file.endsWith('.test.ts'));
const played = stories.map((file) => {
  const text = readFileSync(join(root, 'e2e', file), 'utf8');
  return { path: `e2e/${file.replace('.test.ts', '')}`, text, counts: playedIn(file, text) };
});

for (const feature of only ? features.filter((name) => name === only) : features) {
  const ranked = played
    .map(({ path, counts }) => ({ path, count: counts.get(feature) ?? 0 }))
    .filter(({ count }) => count)
    .sort((a, b) => b.count - a.count);
  const main = ranked.filter(({ count }) => count >= ranked[0].count * IN_PASSING);
  // A small feature may have no words of its own, but is called by its name.
  const called = played.filter(({ text }) => RegExp(`\\b${feature}`).test(text));
  const paths = (main.length ? main : called).map(({ path }) => path);
  console.log(`${feature.padEnd(20)} ${paths.join(' ') || 'only the tour'}`);
}
if (only && !features.includes(only)) console.log(`There is no feature ${only}`);
