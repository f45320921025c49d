// Stories play the client as one file, made once for a run: from its sources it would be a thousand requests a page.
import { mkdirSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the bundle. */
    client: string;
  }
}

const root = join(import.meta.dirname, '../..');

/** Every module stays within reach of `Player.use`, and still runs only once somebody imports it. */
const modules = `globalThis.clientModules = import.meta.glob([
  '/{src,gallery}/**/*.ts', '!**/*.test.ts', '!**/*.d.ts', '!**/testing/**', '!**/test[A-Z]*.ts', '!/src/app/Main.ts', '!/gallery/main.ts',
]);`;

const escaped = (letter: string) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`;

export async function bundleClient(outDir: string) {
  await build({
    root,
    logLevel: 'error',
    plugins: [
      {
        name: 'modules-by-path',
        enforce: 'pre',
        transform: { filter: { id: /src\/app\/Main\.ts$/ }, handler: (code) => `${modules}\n${code}` },
        // A script of plain letters takes half the memory, and is read sooner.
        generateBundle(_, files) {
          for (const file of Object.values(files))
            if (file.type === 'chunk') file.code = file.code.replace(/[^\0-\x7f]/g, escaped);
        },
      },
    ],
    build: {
      outDir,
      minify: false,
      modulePreload: false,
      reportCompressedSize: false,
      rolldownOptions: { output: { codeSplitting: false, comments: false } },
    },
  });
}

/** Begins it, and lets the other tests run meanwhile. */
export default function setup(project: TestProject) {
  mkdirSync(join(root, 'build'), { recursive: true });
  const folder = mkdtempSync(join(root, 'build/play-'));
  const [unfinished, client] = ['unfinished', 'client'].map((name) => join(folder, name));
  const making = bundleClient(unfinished).then(
    () => renameSync(unfinished, client),
    (error) => {
      console.error(error);
      process.exit(1);
    },
  );
  project.provide('client', client);
  return async () => {
    await making;
    rmSync(folder, { recursive: true });
  };
}
