// `npm run build`: the client as static files in build/client/. Arguments go to Vite: `-- --outDir DIR`.
import { bin, ensurePackages, ensureProto, run } from './ensure.mjs';

ensurePackages();
ensureProto();
run(bin('vite'), ['build', ...process.argv.slice(2)]);
