import { parentPort } from 'node:worker_threads';
import { models } from './catalogue.ts';
import { groupFiles } from './core/group.ts';
import { roleFiles, type OutputFile } from './core/role.ts';
import { arms, figures } from './sculptors.ts';

async function make(id: string): Promise<OutputFile[]> {
  if (arms[id]) return groupFiles(id, arms[id](), 256);
  const entry = models.find((model) => model.id === id)!;
  return roleFiles(entry, figures[id]!());
}

parentPort!.on('message', async (id: string) => {
  parentPort!.postMessage(await make(id));
});
