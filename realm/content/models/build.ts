import { availableParallelism } from 'node:os';
import type { WriteFile } from '../build';
import { typescriptWorker } from '../typescriptWorker';
import { models, weapons } from './catalogue';
import { sharedMaterials, type OutputFile } from './core/role';

/** Models every character and weapon of the catalogue, several at a time. */
export async function build(write: WriteFile) {
  const writeAll = (files: OutputFile[]) => {
    for (const { path, data } of files) write(`assets/${path}`, data);
  };
  writeAll(sharedMaterials());
  const waiting = [...models.map(({ id }) => id), ...weapons.map(({ id }) => String(id))];
  const threads = Math.min(availableParallelism(), waiting.length);
  await Promise.all(Array.from({ length: threads }, () => work(waiting, writeAll)));
}

/** One thread that takes the next model until none is left. */
function work(waiting: string[], writeAll: (files: OutputFile[]) => void) {
  return new Promise<void>((resolve, reject) => {
    const worker = typescriptWorker(new URL('./worker.ts', import.meta.url));
    const next = () => {
      const id = waiting.shift();
      if (id) worker.postMessage(id);
      else void worker.terminate().then(() => resolve());
    };
    worker.on('message', (files: OutputFile[]) => {
      writeAll(files);
      next();
    });
    worker.on('error', reject);
    next();
  });
}
