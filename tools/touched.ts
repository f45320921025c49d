// What a change touches, read out of the code: the tests that lean on it, the stories that speak its words, its windows.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { UIEnum } from '../src/ui/UIEnum';

const IMPORT = /^(?:import|export)\s+(?!type\s)(?:[\w\s{},*$]+?from\s+)?'([^']+)'/gm;
/** Some tests load what they try only once it has been built. */
const LATE_IMPORT = /\bawait import\('([^']+)'\)/g;
/** An entry of a feature's door: its key, and the file that it opens. */
const OPENED = /(?:\[(UIEnum\.)?(\w+)\]|(\w+)): async[^]*?\bimport\('([^']+)'\)/g;
/** A part of the main screen in a feature's door. */
const PART = /\bload: async \(\) =>\s*\(await [^;]*?\)\)?\.(\w+)/g;
/** An entry of a feature's samples that is shown by class. */
const SHOWN = /^ {2}(\w+): (?:(?!^ {2}\w)[^])*?\btype: (\w+)/gm;
const STORY = /^e2e\/\w+\.test\.ts$/;
/** These go through all windows, or play for hours. */
const WALKS = /^e2e\/(tour|rough\w+|promises|links|calendar|lasting|lostLine|evening|missing|built)\./;
/** A folder of which all files are loaded. */
const FOLDER = /\bnew URL\('([./\w]+\/)', import\.meta\.url\)|'([./\w]+\/)\*\.ts'/g;
/** What is read while a test runs, instead of imported. */
const READ: Record<string, RegExp | undefined> = {
  'realm/server/audit/sources.ts': /^(src|realm\/server)\//,
};
/** So is what every test of the realm plays with: of these, only those that speak of a change are near it. */
const PLAYED: Record<string, RegExp> = {
  'realm/server/loadFeatures.ts': /^realm\/server\/game\/(\w+|\w+\/index)\.ts$/,
  'realm/server/tables.ts': /^realm\/content\/tables\//,
};

/** How much a word counts: of what has changed, of its feature, and of all together who use it. */
const [OWN, AROUND, USERS] = [3, 1, 1];
const MOST_STORIES = 5;
/** How near those that run come to the best of them. */
export const NEAR = 1 / 3;
/** Who uses a file: what more features share belongs to none. */
const MOST_OWNERS = 3;
/** Those that play with a realm take up to minutes each. */
const MOST_PLAYING = 6;
/** Of so many features that one says little of another. */
const MIXED = 'realm/server/game';

const isTest = (file: string) => file.endsWith('.test.ts');
const wordsOf = (text: string) =>
  new Set(text.replace(/^import [^;]*;$/gm, '').match(/[A-Za-z_]\w{3,}|\p{Script=Han}{2,}/gu));
const placesOf = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), ({ index }) => index);

/** All code of the project. Reading it takes a second. */
export class Code {
  private readonly _texts = new Map<string, string>();
  private readonly _users = new Map<string, string[]>();
  /** Those that load a file only when they need it. */
  private readonly _openers = new Map<string, string[]>();
  readonly features: readonly string[];
  /** By folder. */
  private readonly _words = new Map<string, Set<string>>();
  /** The number of folders that speak a word. */
  private readonly _spread = new Map<string, number>();

  constructor(root: string) {
    const files = ['src', 'gallery', 'realm', 'tools', 'e2e'].flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
        .filter((name) => name.endsWith('.ts'))
        .map((name) => `${folder}/${name.replaceAll('\\', '/')}`),
    );
    for (const file of files) this._texts.set(file, readFileSync(join(root, file), 'utf8'));
    this.features = [...new Set(files.flatMap((file) => /^src\/modules\/(\w+)\//.exec(file)?.[1] ?? []))];
    for (const file of files) {
      for (const needed of this.needsOf(file))
        this._users.set(needed, [...(this._users.get(needed) ?? []), file]);
      if (isTest(file)) continue;
      for (const [, target] of this._texts.get(file)!.matchAll(LATE_IMPORT)) {
        const opened = this.fileOf(file, target);
        this._openers.set(opened, [...(this._openers.get(opened) ?? []), file]);
      }
      const folder = this.featureOf(file) ?? dirname(file);
      const known = this._words.get(folder) ?? [];
      this._words.set(folder, new Set([...known, ...wordsOf(this._texts.get(file)!)]));
    }
    for (const words of this._words.values())
      for (const word of words) this._spread.set(word, (this._spread.get(word) ?? 0) + 1);
  }

  get files(): string[] {
    return [...this._texts.keys()];
  }

  textOf(file: string): string {
    return this._texts.get(file) ?? '';
  }

  /** By the name of its folder, or of the file in the realm. */
  featureOf(file: string): string | undefined {
    const [, name = ''] =
      /^(?:src\/modules|realm\/server\/game|.*\/(?:rows|atlases))\/(\w+)/.exec(file) ?? [];
    // Some are called "magicbox".
    const isOf = (feature: string) => name.toLowerCase().startsWith(feature.toLowerCase());
    return this.features.filter(isOf).sort((a, b) => b.length - a.length)[0];
  }

  /** Its own; or those of who imports it, if these are few. */
  featuresOf(file: string): string[] {
    const own = this.featureOf(file);
    if (own) return [own];
    const users = (this._users.get(file) ?? []).filter((user) => !isTest(user));
    const features = [...new Set(users.flatMap((user) => this.featureOf(user) ?? []))];
    return features.length <= MOST_OWNERS ? features : [];
  }

  /** What a file names so. */
  private fileOf(file: string, target: string): string {
    const path = join(dirname(file), target);
    return [`${path}.ts`, `${path}/index.ts`].find((one) => this._texts.has(one)) ?? path;
  }

  private needsOf(file: string): string[] {
    const text = this._texts.get(file)!;
    const late = file.endsWith('.test.ts') ? text.matchAll(LATE_IMPORT) : [];
    const named = [...text.matchAll(IMPORT), ...late].map(([, target]) => {
      if (target.startsWith('#proto/')) return `proto/${target.slice(7)}.proto`;
      return this.fileOf(file, target);
    });
    const folders = Array.from(text.matchAll(FOLDER), ([, url, glob]) => join(dirname(file), url ?? glob));
    const isRead = (one: string) => READ[file]?.test(one) || folders.includes(`${dirname(one)}/`);
    const hasMore = READ[file] || folders.length;
    return hasMore ? [...named, ...this.files.filter((one) => isRead(one) && !isTest(one))] : named;
  }

  /** Set `hasPlayed` for those who only play with all that the realm has. */
  private usersOf(files: readonly string[], hasPlayed = false): Set<string> {
    const users = new Set(files);
    // A set's loop also visits what is added to it on the way.
    for (const file of users) {
      for (const user of this._users.get(file) ?? []) users.add(user);
      if (hasPlayed && !isTest(file))
        for (const [player, what] of Object.entries(PLAYED)) if (what.test(file)) users.add(player);
    }
    return users;
  }

  /**
   * Those near these files, then what else imports them, directly or not; of the realm's, which all lean on each other, the
   * ones that speak most of these files. No stories.
   */
  testsOf(files: readonly string[]): string[] {
    const near = this.nearTestsOf(files);
    const readers = Object.keys(READ).flatMap((file) => this._users.get(file) ?? []);
    const others = [...this.usersOf(files, true)].filter(
      (file) => isTest(file) && !STORY.test(file) && !near.includes(file),
    );
    const isPlaying = (file: string) => file.startsWith('realm/') && !readers.includes(file);
    const score = this.scorerFor(files);
    const playing = others
      .filter(isPlaying)
      .map((file) => ({ file, score: score(this.textOf(file)) }))
      .sort((a, b) => b.score - a.score);
    const best = Math.max(...[...near, ...others].map((file) => score(this.textOf(file))));
    const leaning = playing.filter((one) => one.score > best * NEAR).slice(0, MOST_PLAYING);
    return [...near, ...leaning.map(({ file }) => file), ...others.filter((file) => !isPlaying(file))];
  }

  /** Those that stand beside them, and those of the client that import one of them themselves. */
  nearTestsOf(files: readonly string[]): string[] {
    // What stands in a part's folder is often tried by the feature's own test, above it, and content by that of its kind.
    const above = /^(src\/modules\/\w+|realm\/content\/\w+)\//;
    const folders = files.flatMap((file) => [dirname(file), above.exec(file)?.[1]]);
    const isBeside = (file: string) => dirname(file) !== MIXED && folders.includes(dirname(file));
    const isUser = (file: string) =>
      file.startsWith('src/') && files.some((one) => this._users.get(one)?.includes(file));
    return this.files.filter((file) => isTest(file) && !STORY.test(file) && (isBeside(file) || isUser(file)));
  }

  /** What many folders speak tells nothing. */
  private weightOf(word: string): number {
    return Math.log(this._words.size / (this._spread.get(word) ?? this._words.size)) ** 2;
  }

  /** How much a text speaks of what these files do. */
  private scorerFor(files: readonly string[]): (text: string) => number {
    const weights = new Map<string, number>();
    const note = (words: Iterable<string> = [], weight = 0) => {
      for (const word of words) weights.set(word, Math.max(weights.get(word) ?? 0, weight));
    };
    for (const file of files) {
      note(wordsOf(this.textOf(file)), OWN);
      const owners = this.featuresOf(file);
      for (const owner of owners.length ? owners : [dirname(file)]) note(this._words.get(owner), AROUND);
      const users = (this._users.get(file) ?? []).filter((user) => !isTest(user));
      for (const user of users) note(wordsOf(this.textOf(user)), USERS / Math.sqrt(users.length));
    }
    return (text) => {
      const words = wordsOf(text);
      let sum = 0;
      for (const word of words) sum += (weights.get(word) ?? 0) * this.weightOf(word);
      return sum / Math.sqrt(words.size);
    };
  }

  /** Those that speak most of what these files do, the best first, and all beside that one; as "e2e/shop.test.ts:16". */
  storiesOf(files: readonly string[]): string[] {
    const score = this.scorerFor(files);
    const ranked = [...this._texts]
      .filter(([file]) => STORY.test(file) && !WALKS.test(file))
      .flatMap(([file, text]) =>
        placesOf(text, /^test[.(]/gm).map((start, i, all) => ({
          file,
          place: `${file}:${text.slice(0, start).split('\n').length}`,
          score: score(text.slice(start, all[i + 1])),
        })),
      )
      .sort((a, b) => b.score - a.score);
    const [best] = ranked;
    return ranked
      .filter((one, i) => one.file === best.file || (i < MOST_STORIES && one.score > best.score * NEAR))
      .map(({ place }) => place);
  }

  /** What a feature's door opens, by that list of it: the names, and the files of their code. */
  private openedBy(feature: string, list: 'windows' | 'pages'): { name: string; file: string }[] {
    const door = `src/modules/${feature}/feature.ts`;
    const [, rows = ''] =
      RegExp(`^export const ${list} = \\{([^]*?)\\};$`, 'm').exec(this.textOf(door)) ?? [];
    const code = [...this._texts].filter(([file]) => file.startsWith(`src/modules/${feature}/`));
    const all = code.map(([, text]) => text).join('\n');
    return Array.from(rows.matchAll(OPENED)).flatMap(([, isShared, key, plain, target]) => {
      const name = isShared
        ? String(UIEnum[key as keyof typeof UIEnum])
        : (plain ?? RegExp(`\\b${key} = '(\\w+)'`).exec(all)?.[1]);
      return name ? { name, file: this.fileOf(door, target) } : [];
    });
  }

  /** What a feature's samples show by class, as its door knows no name for it: the names, and the files of their code. */
  private samplesOf(feature: string): { name: string; file: string }[] {
    const samples = this.files.filter(
      (file) => file.startsWith(`src/modules/${feature}/`) && file.endsWith('.sample.ts'),
    );
    return samples.flatMap((sample) => {
      const text = this.textOf(sample);
      const [, rows = ''] = /^export const windowSamples\b.* = \{([^]*?)^\};$/m.exec(text) ?? [];
      return Array.from(rows.matchAll(SHOWN), ([, name, type]) => {
        const [, target] = RegExp(`^import \\{[^}]*\\b${type}\\b[^}]*\\} from '(.+)'`, 'm').exec(text) ?? [];
        return { name, file: target ? this.fileOf(sample, target) : sample };
      });
    });
  }

  /** What it adds to the main screen goes by the names of the classes, as their files do. */
  private partsOf(feature: string): { name: string; file: string }[] {
    const folder = `src/modules/${feature}/`;
    const [, rows = ''] =
      /^export const mainParts\b.* = \[([^]*?)^\];$/m.exec(this.textOf(`${folder}feature.ts`)) ?? [];
    return Array.from(rows.matchAll(PART), ([, name]) => {
      const file = this.files.find((one) => one.startsWith(folder) && one.endsWith(`/${name}.ts`));
      return { name, file: file ?? `${folder}feature.ts` };
    });
  }

  /** The windows in which shared code is seen: one of each feature, and first those that are nearest to it. */
  windowsWith(files: readonly string[]): string[] {
    const windows = new Map(
      this.features.flatMap((feature) =>
        this.openedBy(feature, 'windows').map(({ name, file }) => [file, { name, feature }] as const),
      ),
    );
    const found = new Map<string, string>();
    for (const file of this.showersOf(files)) {
      const window = windows.get(file);
      if (window && !found.has(window.feature)) found.set(window.feature, window.name);
    }
    return [...found.values()];
  }

  /** All code in which these files may be seen, the nearest first. */
  private showersOf(files: readonly string[]): Set<string> {
    const users = new Set(files);
    // A set's loop also visits what is added to it on the way.
    for (const file of users)
      for (const user of [...(this._users.get(file) ?? []), ...(this._openers.get(file) ?? [])])
        if (!isTest(user)) users.add(user);
    return users;
  }

  /** The windows of a feature and those that show a page of it, first those in which `files` are seen. */
  windowsOf(feature: string, files: readonly string[] = []): string[] {
    const pages = this.openedBy(feature, 'pages').map(({ name }) => name);
    const hosts = pages.flatMap((page) =>
      [...this._texts].flatMap(([file, text]) =>
        text.includes(`lentPage('${page}')`) ? (this.featureOf(file) ?? []) : [],
      ),
    );
    const showers = [...this.showersOf(files)];
    const distance = ({ file }: { file: string }) => showers.indexOf(file) + 1 || Infinity;
    const own = [...this.openedBy(feature, 'windows'), ...this.samplesOf(feature), ...this.partsOf(feature)];
    return [
      ...new Set([
        ...own.sort((a, b) => distance(a) - distance(b) || 0).map(({ name }) => name),
        ...hosts.filter((host) => host !== feature).flatMap((host) => this.windowsOf(host)),
      ]),
    ];
  }
}
