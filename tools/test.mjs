// `npm test`: installs what is missing, then checks types and style and runs every test.
// With arguments, runs only the tests that match them: `npm test -- src/kit`.
import { bin, ensureBrowser, ensurePackages, ensureProto, run, runTogether } from './ensure.mjs';

ensurePackages();
process.env.CHROMIUM = ensureBrowser();
ensureProto();
const only = process.argv.slice(2);
const checks = [
  [bin('tsc'), '--noEmit'],
  [bin('oxlint'), '--deny-warnings'],
  [bin('oxfmt'), '--check'],
];
await runTogether([bin('tsx'), 'realm/content/build.ts'], ...(only.length ? [] : checks));
run(bin('vitest'), ['run', ...only]);
