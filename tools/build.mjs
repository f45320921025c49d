// `npm run build`: the client as static files in build/client/.
import { bin, ensurePackages, ensureProto, run } from './ensure.mjs';

ensurePackages();
ensureProto();
run(bin('vite'), ['build']);
