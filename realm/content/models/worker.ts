/*
 * Sculpts models on a worker thread: a message brings an id, and the answer is the list of its
 * files.
 */
import { parentPort } from 'node:worker_threads';
import { models } from './catalogue';
import { groupFiles } from './core/group';
import { roleFiles, type OutputFile } from './core/role';
import { arms, figures } from './sculptors';

async function make(id: string): Promise<OutputFile[]> {
  if (arms[id]) return groupFiles(id, arms[id](), 256);
  // Arms have returned by now; other ids must be in both `models` and `figures`.
  const entry = models.find((model) => model.id === id)!;
  return roleFiles(entry, figures[id]!());
}

parentPort!.on('message', async (id: string) => {
  parentPort!.postMessage(await make(id));
});
