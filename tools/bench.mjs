// `npm run bench`: prints what the client costs. With names, only those: `npm run bench -- nav windows`.
import { bin, ensureBrowser, ensurePackages, ensureProto, run } from './ensure.mjs';

ensurePackages();
process.env.CHROMIUM = ensureBrowser();
ensureProto();
run(bin('tsx'), ['realm/content/build.ts']);
run(bin('tsx'), ['bench/run.ts', ...process.argv.slice(2)]);
