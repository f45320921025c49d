// `npm test`: installs what is missing, then checks types and style and runs every test.
// With arguments, runs only the tests that match them: `npm test -- src/kit`.
// `npm run quick`: only the tests that need neither a browser nor minutes, and no other check. Once the realm differs from
// the last commit, also the audits that nobody loses what he has.
import { spawnSync } from 'node:child_process';
import { bin, ensureBrowser, ensurePackages, ensureProto, run, runTogether } from './ensure.mjs';

const args = process.argv.slice(2);
const isQuick = args[0] === '--quick';
const quick = () => {
  const { stdout } = spawnSync('git', ['status', '--porcelain', 'realm/server'], { encoding: 'utf8' });
  return ['--project', 'logic*', ...(stdout ? ['--project', 'keeping'] : []), ...args.slice(1)];
};
const only = isQuick ? quick() : args;

ensurePackages();
if (!isQuick) process.env.CHROMIUM = ensureBrowser();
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
run(bin('vitest'), ['run', ...only]);
