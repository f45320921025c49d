// `npm test`: installs what is missing, then checks types and style and runs every test.
// With arguments, runs only the tests that match them: `npm test -- src/kit`.
// `npm run quick`: what touches the last changes; with arguments, all tests that need no browser and match them.
import { execFileSync } from 'node:child_process';
import { bin, ensureBrowser, ensurePackages, ensureProto, root, run, runTogether } from './ensure.mjs';

const [first, ...rest] = process.argv.slice(2);
const isQuick = first === '--quick';
const only = isQuick ? rest : process.argv.slice(2);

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
if (!isQuick) run(bin('vitest'), ['run', ...only]);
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
