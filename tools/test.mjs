// `npm test`: installs what is missing, then checks types and style and runs every test.
// With arguments, runs only the tests that match them: `npm test -- src/kit`.
import { bin, ensureBrowser, ensurePackages, ensureProto, run } from './ensure.mjs';

ensurePackages();
process.env.CHROMIUM = ensureBrowser();
ensureProto();
const only = process.argv.slice(2);
if (!only.length) {
  run(bin('tsc'), ['--noEmit']);
  run(bin('oxlint'), ['--deny-warnings']);
  run(bin('oxfmt'), ['--check']);
}
run(bin('tsx'), ['realm/content/build.ts']);
run(bin('vitest'), ['run', ...only]);
