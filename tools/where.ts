// `npm run where -- mail` tells where the parts of a feature are, and `npm run where` those of all. Any name does: the
// feature's, that of a file, a message or a window of it, or what players call it.
import { basename, join } from 'node:path/posix';
import { Code } from './touched';

const code = new Code(join(import.meta.dirname, '..'));
const ROWS = 'realm/content/tables/rows/';
const ATLASES = 'realm/content/pictures/atlases/';
/** Everybody has something of these. */
const OF_ALL = ['Common', 'GameMain', 'NewGameMain', 'ButtonTitle', 'base', 'common'];
/** Of the features that only speak a word, those that do it most. */
const MOST_GUESSES = 3;
const CALLED = 10;

const found = (text: string, pattern: RegExp) =>
  [...new Set(Array.from(text.matchAll(pattern), ([, group]) => group))].filter(
    (name) => !OF_ALL.includes(name),
  );

function partsOf(feature: string): Record<string, string[]> {
  const folder = `src/modules/${feature}/`;
  const own = code.files.filter((file) => file.startsWith(folder));
  const text = own.map((file) => code.textOf(file)).join('\n');
  const windows = code.windowsOf(feature);
  const handlers = RegExp(
    `\\bon\\((\\w+\\.)?(${found(text, /\b(CS\d+_\w+Schema)\b/g).join('|') || 'none'})\\b`,
  );

  const drawn = found(text, /\b(\w+)\/\w+\.png/g);
  const rows = code.files.filter((file) => file.startsWith(ROWS));
  const named = rows.filter((file) => code.featureOf(file) === feature);
  const reading = ['tables', ''].map((file) =>
    rows.filter((one) => code.textOf(one).includes(`/modules/${feature}/${file}`)),
  );
  return {
    client: [folder],
    realm: code.files.filter(
      (file) =>
        /^realm\/server\/game\/.*(?<!\.test)\.ts$/.test(file) &&
        (code.featureOf(file) === feature || handlers.test(code.textOf(file))),
    ),
    rows: [named, ...reading].find((files) => files.length) ?? [],
    pictures: code.files.filter(
      (file) =>
        file.startsWith(ATLASES) &&
        (code.featureOf(file) === feature || drawn.includes(basename(file, '.ts'))),
    ),
    messages: found(text, /'#proto\/(\w+)'/g).map((name) => `proto/${name}.proto`),
    windows,
    stories: code.storiesOf(own),
  };
}

const wanted = process.argv[2]?.toLowerCase() ?? '';
const parts = new Map(code.features.map((feature) => [feature, partsOf(feature)]));
const isCalledSo = (part: string) => basename(part).toLowerCase().split('.')[0] === wanted;
let named = code.features.filter((feature) => !wanted || feature.toLowerCase() === wanted);
if (!named.length)
  named = code.features.filter((feature) => Object.values(parts.get(feature)!).flat().some(isCalledSo));
if (!named.length) {
  /** How often it speaks the word, for its size; what it calls something so counts most. */
  const timesIn = (feature: string) => {
    const own = code.files.filter((file) => file.startsWith(`src/modules/${feature}/`));
    const text = [...own, ...parts.get(feature)!.rows]
      .map((file) => code.textOf(file).toLowerCase())
      .join('\n');
    const count = (word: string) => text.split(word).length - 1;
    return (count(wanted) + CALLED * count(`'${wanted}'`)) / Math.sqrt(text.length);
  };
  const times = new Map(code.features.map((feature) => [feature, timesIn(feature)]));
  named = code.features
    .filter((feature) => times.get(feature))
    .sort((a, b) => times.get(b)! - times.get(a)!)
    .slice(0, MOST_GUESSES);
}
for (const feature of named) {
  console.log(feature);
  for (const [kind, places] of Object.entries(parts.get(feature)!))
    if (places.length) console.log(`  ${kind.padEnd(9)} ${places.join(' ')}`);
}
if (!named.length) console.log(`Nobody speaks of ${wanted}`);
