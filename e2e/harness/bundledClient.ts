import { existsSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { inject } from 'vitest';

/** Answers the folder of the client that stories play, once it is there. */
export async function bundledClient(): Promise<string> {
  const folder = inject('client');
  while (!existsSync(folder)) await pause(100);
  return folder;
}
