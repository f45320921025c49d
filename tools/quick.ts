// For `npm run quick`: chooses what touches the change since the last commit, or right after one, that commit. Written as
// JSON for `test.mjs`.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Code, NEAR } from './touched';

const root = join(import.meta.dirname, '..');
/** Code that deals with whoever stands on a map. */
const WORLD = /^src\/(kv3d|core|world)\/|^src[^]*\/world\//;
/** What is noted of the client, by the files that it leans on, or what they import. */
const GALLERY: Record<string, RegExp> = {
  // It also asks every model, and tells it every message. Where windows ask, a realm answers.
  'gallery/windows': /^(src|realm\/server)\//,
  // What all layouts hold, in seconds.
  'src/modules/views': /^src\/(kit|ui|modules)\//,
  'gallery/widgets': /^src\/(kit|ui)\//,
  'gallery/mainScreen': /^src\/(kit|core|ui|modules)\//,
  'gallery/scene': WORLD,
  'gallery/played': WORLD,
};
/** Minutes without a word from any page, or a pause in any other test: then it is in an endless loop. Whole runs are more patient. */
const SILENCE = 3;
/** They go through all windows; with `ONLY`, through some. */
const WALKS = ['tour', 'promises', 'roughReplies', 'roughUpheavals'].map((name) => `e2e/${name}.test.ts`);
/** More take longer than a minute. */
const MOST_WINDOWS = 8;
/** Of all that show shared code. */
const MOST_USERS = 4;
const SHARED = /^src\/(kit|core|ui)\//;
/** What all features stand on is often tried in a page by a test of another folder of its part. */
const PART = /^src\/(kit|kv3d|core|net|ui|world)\//;
const REQUESTS = 'audit/randomRequests';
/** The audits that take seconds, by the words of the realm's code that they watch over. */
const SHORT: Record<string, RegExp> = {
  'audit/anew': /\b(daily|weekly|newDay)\b/,
  'audit/away': /\b(post|newDay|midnight)\b/,
  'audit/firstDots': /\bredDots\b/,
  'audit/growth': /\b(attributes|canRaise)\b/,
  'audit/limits': /\b(daily|weekly)\b/,
};
/** What requests bring is noted here, by kind. */
const REQUEST_NOTES = 'realm/server/audit/requests/';
const FEATURES = 'realm/server/game/';
/** The audits that take minutes, by such words in the change itself, or its files. */
const LONG: Record<string, RegExp> = {
  'audit/killed': /\b(store|save|transaction)\b/,
  'audit/newcomer':
    /\b(monsters?|damage|exp)\b|content\/(maps\/(layout|places)|tables\/(tasks|gearTiers|figures|drops|rows\/(equipment|levels)))\b/,
  'audit/progress': /\b(keep|daily|weekly|Ladder|Collection)\b/,
  'audit/redDots': /\b(redDots|canRaise|canPay)\b/,
  'audit/uninvited': /\b(demand\w*|isOpen|death|isInPk|isDungeon|hasRoom)\b/,
};
/** Nobody plays by them. */
const ASIDE = /^(docs|bench|tools)\/|\.(md|test\.ts)$/;
const BROWSER = '.browser.test.ts';

const git = (...args: string[]) => execFileSync('git', args, { cwd: root, encoding: 'utf8' });
const linesOf = (text: string) => text.split('\n').filter(Boolean);
const read = (file: string) => (existsSync(join(root, file)) ? readFileSync(join(root, file), 'utf8') : '');
const unique = <T>(list: readonly T[]) => [...new Set(list)];

const fresh = linesOf(git('ls-files', '--others', '--exclude-standard'));
const since = git('status', '--porcelain') ? ['HEAD'] : ['HEAD~1', 'HEAD'];
const files = [...linesOf(git('diff', '--name-only', '--no-renames', ...since)), ...fresh];
const played = files.filter((file) => !ASIDE.test(file));
const inRealm = played.filter((file) => file.startsWith('realm/'));
// With the function around each, which stands behind the "@@".
const lines = git('diff', '-U0', ...since, '--', ...inRealm, 'none').match(/^([-+]|@@ ).*$/gm) ?? [];
const realmNews = [...inRealm, ...lines, ...inRealm.filter((file) => fresh.includes(file)).map(read)].join(
  '\n',
);

const code = new Code(root);
const near = code.nearTestsOf(files);
const parts = files.flatMap((file) => PART.exec(file)?.[0] ?? []);
const isNear = (test: string) => near.includes(test) || parts.some((part) => test.startsWith(part));
const isAudit = (file: string) =>
  [REQUESTS, REQUEST_NOTES, ...Object.keys({ ...SHORT, ...LONG })].some((audit) => file.includes(audit));
const tests = code
  .testsOf(files)
  .filter((file) => !isAudit(file) && (!file.endsWith(BROWSER) || isNear(file)));
const stories = [
  ...files.filter((file) => /^e2e\/\w+\.test\.ts$/.test(file)),
  ...(played.length ? code.storiesOf(played) : []),
];
const features = unique(played.flatMap((file) => code.featuresOf(file)));
const shared = played.filter((file) => SHARED.test(file));
const windows = unique([
  ...features.flatMap((feature) => code.windowsOf(feature, played)),
  ...code.windowsWith(shared).slice(0, MOST_USERS),
]).slice(0, MOST_WINDOWS);
const isSeen = windows.length > 0 || played.length > inRealm.length;
const requestsIn = (list: readonly string[]) =>
  unique(list.flatMap((file) => read(file).match(/\bCS\d+_\w+(?=Schema)/g) ?? []));
const requests = requestsIn(inRealm);
/** All that these features are asked. */
const asked = requestsIn(
  code.files.filter((file) => file.startsWith(FEATURES) && features.includes(code.featureOf(file) ?? '')),
);
const rules = inRealm.filter((file) => /^realm\/(server|content\/tables)\//.test(file));
/** How often a test's notes tell of them. */
const tellings = (test: string) =>
  Array.from(read(test).matchAll(/'(\w+)'/g), ([, name]) => read(`${REQUEST_NOTES}${name}.txt`))
    .flatMap((note) => note.match(/^CS\d+_\w+/gm) ?? [])
    .filter((name) => asked.includes(name)).length;
const noting = code.files
  .filter((file) => file.startsWith(REQUEST_NOTES) && file.endsWith('.test.ts'))
  .map((file) => ({ file, tellings: tellings(file) }));
// What many features share is noted with each.
const most = Math.max(...noting.map((one) => one.tellings));
const audits = rules.length
  ? [
      ...Object.keys(SHORT).filter((audit) => rules.some((file) => SHORT[audit].test(read(file)))),
      ...noting.filter((one) => one.tellings >= most * NEAR).map(({ file }) => file),
    ]
  : [];
const gallery = Object.keys(GALLERY).filter((name) =>
  played.some((file) => GALLERY[name].test(`${file}\n${read(file)}`)),
);

console.log(
  JSON.stringify({
    about: [
      `Changed files: ${files.length}. Tests that lean on them: ${tests.length}.`,
      `Stories: ${stories.join(' ') || 'none'}`,
      `Windows: ${windows.join(' ') || 'none'}`,
    ].join('\n'),
    filters: [
      ...tests,
      ...stories,
      ...(files.some((file) => file.endsWith('.md')) ? ['tools/examples'] : []),
      ...audits,
      ...(isSeen ? gallery : []),
      ...(windows.length ? WALKS : []),
      ...(requests.length ? [REQUESTS] : []),
    ],
    env: {
      QUICK: '1',
      NEAR: tests.join(),
      ONLY: windows.map((name) => `^${name}$`).join() || (isSeen ? 'none' : ''),
      // A few would tell little of what all windows are made of.
      ...(shared.length ? { SHOWN: '' } : {}),
      SILENCE: String(SILENCE),
      LOOP_LIMIT: String(SILENCE * 60),
      KINDS: requests.join(),
    },
    left: Object.keys(LONG).filter((audit) => LONG[audit].test(realmNews)),
  }),
);
