import { mkdirSync, writeFileSync } from 'node:fs';
import { relative } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import type { Reporter, SerializedError, TestCase, TestModule, TestSuite } from 'vitest/node';

declare module 'vitest' {
  interface TaskMeta {
    /** Files that show what a failed story has seen. */
    pictures?: string[];
  }
}

const LINES = 5;
const WIDTH = 400;
/** Of what has gone, and of what has come. */
const DIFFERENCES = 3;

const short = (file: string) => relative(process.cwd(), file);
const placeOf = ({ file, line }: { file: string; line: number }) => `${short(file)}:${line}`;
/** Of the game or the realm, not of a test or what it leans on. */
const isTested = ({ file }: { file: string }) => /^(src|realm)\/(?!.*test)/i.test(short(file));

/** Of a note, the message tells only that it differs. */
function differencesIn(diff: unknown): string[] {
  const lines = stripVTControlCharacters(String(diff ?? '')).split('\n');
  return [/^- (?!Expected$)/, /^\+ (?!Received$)/].flatMap((side) =>
    lines.filter((line) => side.test(line)).slice(0, DIFFERENCES),
  );
}

/** What went wrong, in a few lines that lead to the place. */
export function tellError(
  { message = '', diff, stacks = [] }: Partial<SerializedError>,
  file: string,
): string {
  const step = stacks.find((frame) => frame.file === file) ?? stacks[0];
  const thrower = stacks.find(isTested);
  const place = [
    step ? placeOf(step) : short(file),
    ...(thrower && thrower !== step ? [`from ${placeOf(thrower)}`] : []),
  ];
  // To a lost browser's name Playwright adds all that it has logged.
  const [words] = message.split('Browser logs:');
  // It may hold several errors, each with its stack, of which the first line is enough.
  const isFrame = (line = '') => /^ +at /.test(line);
  const lines = words
    .split('\n')
    .filter((line, i, all) => line.trim() && !(isFrame(line) && isFrame(all[i - 1])));
  const told = [...lines.slice(0, LINES), ...differencesIn(diff)].map(
    (line) => `    ${line.slice(0, WIDTH)}`,
  );
  return [`  at ${place.join(', ')}`, ...told].join('\n');
}

function tell(
  one: TestModule | TestSuite | TestCase,
  errors: readonly SerializedError[],
  more: string[] = [],
): string {
  const file = one.type === 'module' ? one.moduleId : one.module.moduleId;
  const name = one.type === 'module' ? short(file) : `${short(file)} > ${one.fullName}`;
  return [name, ...errors.map((error) => tellError(error, file)), ...more].join('\n');
}

function tellTest(test: TestCase): string {
  const pictures = (test.meta().pictures ?? []).map((file) => `    picture: ${short(file)}`);
  return tell(test, test.result().errors ?? [], pictures);
}

function* failures(modules: readonly TestModule[]): Generator<string> {
  for (const module of modules) {
    if (module.errors().length) yield tell(module, module.errors());
    for (const suite of module.children.allSuites())
      if (suite.errors().length) yield tell(suite, suite.errors());
    // The first is the one that ran when its process ended; the others never began.
    const [unfinished] = module.children.allTests('pending');
    if (unfinished)
      yield tell(unfinished, [{ message: 'It never ended: it loops, or its process has died' }]);
    for (const test of module.children.allTests('failed')) yield tellTest(test);
  }
}

/** It is asked for without what stands here between a suite and its test. */
const patternOf = (fullName: string) =>
  fullName.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&').replaceAll(' > ', ' (> )?');

/** For `npm run accept`. */
function writeDown(modules: readonly TestModule[]) {
  const failed = modules.filter((module) => !module.ok());
  if (!failed.length) return;
  const names = failed.flatMap((module) => {
    const tests = [...module.children.allTests('failed')];
    // All of it, if it could not even begin.
    return tests.length ? tests.map(({ fullName }) => `^${patternOf(fullName)}$`) : [''];
  });
  const { ONLY, SHOWN } = process.env;
  const list = {
    files: failed.map(({ moduleId }) => short(moduleId)),
    names: names.join('|'),
    env: { ONLY, SHOWN },
  };
  mkdirSync('build', { recursive: true });
  writeFileSync('build/failed.json', JSON.stringify(list));
}

/** At the very end: whoever scrolls back no further finds what failed, where, and what it looked like. A quick run tells it at once, too. */
export const tellFailures: Reporter = {
  onTestCaseResult(test) {
    if (process.env.QUICK && test.result().state === 'failed') console.log(`\n${tellTest(test)}\n`);
  },
  onTestRunEnd(modules, unhandled) {
    writeDown(modules);
    const told = [
      ...failures(modules),
      ...unhandled.map((error) => `Outside of a test\n${tellError(error, '')}`),
    ];
    // As the details do, which would end behind it otherwise.
    if (told.length) console.error(`\nWhat failed (${told.length}):\n\n${told.join('\n\n')}\n`);
  },
};
