// `npm start`: installs and builds what is missing, then runs the realm, which serves the game.
import { spawn } from 'node:child_process';
import { bin, ensurePackages, ensureProto, root, run } from './ensure.mjs';

ensurePackages();
ensureProto();
run(bin('tsx'), ['realm/content/build.ts']);

const realm = spawn(process.execPath, ['--import', 'tsx', 'realm/server/main.ts'], {
  cwd: root,
  stdio: 'inherit',
  env: { DEVELOPMENT: '1', ...process.env },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => realm.kill(signal));
realm.on('exit', (code) => process.exit(code ?? 1));
