// `npm test`: installs what is missing, then checks types and style and runs every test.
// With arguments, runs only the tests that match them: `npm test -- src/kit`.
// `npm run quick`: what touches the last changes; with arguments, all tests that need no browser and match them.
// `npm run accept`: reruns what failed last, takes the notes as they are now, and shows what is different in them.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { bin, ensureBrowser, ensurePackages, ensureProto, fail, root, run, runTogether } from './ensure.mjs';

const [first, ...rest] = process.argv.slice(2);
const isQuick = first === '--quick';
const only = isQuick ? rest : process.argv.slice(2);
const git = (...args) => execFileSync('git', args, { cwd: root, encoding: 'utf8' });

function accept() {
  // `tellFailures.ts` writes it.
  const list = join(root, 'build/failed.json');
  if (!existsSync(list)) fail('Nothing has failed since it was last accepted.');
  const { files, names, env } = JSON.parse(readFileSync(list, 'utf8'));
  // It would fail with nothing to put aside.
  const before = git('diff', 'HEAD', '--name-only') ? git('stash', 'create').trim() : 'HEAD';
  rmSync(list);
  // Also when something fails that is no note.
  process.once('exit', () => {
    run('git', ['--no-pager', 'diff', '--word-diff', '-U1', before]);
    console.log('These notes are taken. What you did not mean: git checkout the file.');
  });
  run(bin('vitest'), ['run', '-u', '-t', names, ...files], { env: { ...process.env, ...env } });
}

ensurePackages();
if (!isQuick || !only.length) process.env.CHROMIUM = ensureBrowser();
ensureProto();
const checks = {
  'types, see above; to check only them: npm run types': [bin('tsc'), '--noEmit'],
  'lint, see above; to check only that: npm run lint': [bin('oxlint'), '--deny-warnings'],
  'format; to mend it: npm run format': [bin('oxfmt'), '--check'],
};
await runTogether({
  'content, see above; to build only that: npm run content': [bin('tsx'), 'realm/content/build.ts'],
  ...(only.length ? {} : checks),
});
if (first === '--accept') accept();
else if (!isQuick) run(bin('vitest'), ['run', ...only]);
else if (only.length) run(bin('vitest'), ['run', '--project', 'logic*', ...only]);
else {
  const { about, filters, env, left } = JSON.parse(
    execFileSync(bin('tsx'), ['tools/quick.ts'], { cwd: root }),
  );
  console.log(about);
  // Also when a test has failed.
  process.once('exit', () => {
    if (left.length)
      console.log(`This change may touch what takes minutes, too: npm test -- ${left.join(' ')}`);
  });
  if (filters.length) run(bin('vitest'), ['run', ...filters], { env: { ...process.env, ...env } });
}
