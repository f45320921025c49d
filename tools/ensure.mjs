// Installs what a fresh clone lacks. Plain JavaScript: it runs before anything is installed.
import { execFileSync, spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..');

/** Ends the command with one sentence that says what a person has to do. */
export function fail(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) fail(`${command} could not be started: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

/**
 * Runs commands side by side, and goes on when all have succeeded. Each stands under the line that tells of its failure:
 * at the end, where nobody has to look for it.
 */
export async function runTogether(commands) {
  const ends = Object.entries(commands).map(
    ([failure, [command, ...args]]) =>
      new Promise((end) => {
        spawn(command, args, { cwd: root, stdio: 'inherit' })
          .on('error', (error) => fail(`${command} could not be started: ${error.message}`))
          .on('close', (code) => end(code === 0 ? [] : [failure]));
      }),
  );
  const failures = (await Promise.all(ends)).flat();
  if (failures.length) fail(['What failed:', ...failures].join('\n  '));
}

export const bin = (name) =>
  join(root, 'node_modules', '.bin', process.platform === 'win32' ? `${name}.cmd` : name);

function hashOf(file) {
  return createHash('sha256')
    .update(readFileSync(join(root, file)))
    .digest('hex');
}

/** Installs the packages when node_modules is missing or older than the lock file says. */
export function ensurePackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Node.js 20.19 or later is needed; this is ${process.versions.node}.`);
  }
  const stamp = join(root, 'node_modules', '.installed');
  const lock = hashOf('package-lock.json');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages …');
  // `ci` starts from nothing; over an existing folder `install` brings in what changed and leaves the rest usable.
  const command = existsSync(join(root, 'node_modules')) ? 'install' : 'ci';
  const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';
  const result = spawnSync(npm, [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (result.status !== 0) fail(`The packages could not be installed: npm ${command} failed, see above.`);
  mkdirSync(dirname(stamp), { recursive: true });
  // A copy of the folder may share its files by hard links: it must not be told that it has the new packages.
  rmSync(stamp, { force: true });
  writeFileSync(stamp, lock);
}

/** Generates the message types when a schema file is newer than they are. */
export function ensureProto() {
  run(process.execPath, [join(root, 'tools', 'proto.mjs'), '--if-changed']);
}

function findOnPath(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name);
      if (existsSync(file) && statSync(file).isFile()) return file;
    }
  }
  return undefined;
}

/** The shell comes first: without windows of its own, it costs the tests a tenth less. */
const chromiumNames = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
/** Of Debian. Others have only the second. */
const chromiumPackages = ['chromium-headless-shell', 'chromium'];

function hasChineseFont() {
  const list = findOnPath('fc-list');
  return !list || execFileSync(list, [':lang=zh', 'file'], { encoding: 'utf8' }).trim() !== '';
}

/** Finds Chromium and a Chinese font, and asks the system's package manager for what is missing. */
export function ensureBrowser() {
  const missing = (chromium = 'chromium') => {
    const packages = [];
    if (!(process.env.CHROMIUM || findOnPath(...chromiumNames))) packages.push(chromium);
    if (!hasChineseFont()) packages.push('fonts-noto-cjk');
    return packages;
  };
  const apt = findOnPath('apt-get');
  if (missing().length && apt && process.getuid?.() === 0) {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    spawnSync(apt, ['update', '-qq'], { stdio: 'inherit', env });
    for (const chromium of chromiumPackages) {
      const wanted = missing(chromium);
      if (!wanted.length) break;
      console.log(`Installing ${wanted.join(' and ')} …`);
      spawnSync(apt, ['install', '-y', '-qq', ...wanted], { stdio: ['ignore', 'ignore', 'inherit'], env });
    }
  }
  const still = missing();
  if (still.length) {
    fail(
      `The browser tests need ${still.join(' and ')}: install ${still.length > 1 ? 'them' : 'it'} with your ` +
        'package manager, or set CHROMIUM to the path of a Chromium or Chrome.',
    );
  }
  return process.env.CHROMIUM ?? findOnPath(...chromiumNames);
}
